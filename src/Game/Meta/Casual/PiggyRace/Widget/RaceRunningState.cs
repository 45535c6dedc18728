using R3;

namespace Grimhold.Meta;

/// <summary>The widget's view during a race and until its prize is claimed: score, tier and time left.</summary>
public sealed class RaceRunningState : SceneComponent
{
    [Authored] public ProgressTimerView _timer = null!;
    [Authored] public PiggyRaceLinesView _race = null!;
    [Authored] public Label _scoreCountLabel = null!;

    /// <summary>Shown while the prize waits.</summary>
    [Authored] public SceneObject _prizeBadge = null!;

    [Inject] private readonly PiggyRaceManager _piggyRace = null!;

    private IDisposable? _score;

    /// <param name="onEnd">Called when the time of a running race is up.</param>
    public void Show(bool isFinished, Action onEnd)
    {
        _prizeBadge.SetActive(isFinished);
        _timer.Object.SetActive(!isFinished);
        if (!isFinished) _timer.SetCountdown(_piggyRace.GetJoinedStartTime(), _piggyRace.GetJoinedEndTime(), onEnd);
    }

    protected override void OnEnabled()
    {
        _score = _piggyRace.Data.PlayerScoreReactive.Subscribe(score => _scoreCountLabel.SetNumber(score));
        _piggyRace.OnFetched += ShowTier;
    }

    protected override void OnStarted() => ShowTier();

    protected override void OnDisabled()
    {
        _score?.Dispose();
        _piggyRace.OnFetched -= ShowTier;
    }

    private void ShowTier()
    {
        if (_piggyRace.GetLatestData() is { } standings) _race.Show(standings, null);
    }
}

/// <summary>The widget's view between two races.</summary>
public sealed class PiggyRaceAnticipationState : SceneComponent
{
    [Authored] public ProgressTimerView _timer = null!;
}

/// <summary>The widget's view while a race waits for the player to join.</summary>
public sealed class RaceStartedState : SceneComponent;
