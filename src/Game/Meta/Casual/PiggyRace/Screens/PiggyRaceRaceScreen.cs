namespace Grimhold.Meta;

public interface IPiggyRaceRaceScreen : IScreen;

/// <summary>The standings of the last opening, and the newer ones to which the screen moves on.</summary>
public sealed class PiggyRaceRaceScreenProperties(
    PiggyRaceFetchedData originData, PiggyRaceFetchedData? updatedData, bool isFinished) : ScreenPropertiesBase
{
    public readonly PiggyRaceFetchedData OriginData = originData;

    /// <summary>Null when <see cref="OriginData"/> is the newest.</summary>
    public readonly PiggyRaceFetchedData? UpdatedData = updatedData;

    public readonly bool IsFinished = isFinished;

    /// <summary>The ladder has played the change between the two.</summary>
    public bool IsRaceShown;

    public PiggyRaceFetchedData Latest => UpdatedData ?? OriginData;
}

/// <summary>The ladder and the prize table of a race, and the place where its prize is claimed.</summary>
public sealed class PiggyRaceRaceScreen : UIScreen<PiggyRaceRaceScreenProperties>, IPiggyRaceRaceScreen
{
    private const float CountUpSeconds = 0.5f;
    private const float LongestCountStep = 0.1f;
    private const float RestAfterCountUp = 0.5f;
    private const float RewardSeconds = 2;

    [Authored] public PiggyRaceLinesView race = null!;
    [Authored] public PiggyRaceLeaderboardView leaderboard = null!;
    [Authored] public PiggyRaceBankView bank = null!;
    [Authored] public Button claimRewardButton = null!;
    [Authored] public Button switchStateButton = null!;

    /// <summary>Names the view to which that button leads.</summary>
    [Authored] public Label switchStateLabel = null!;

    [Authored] public Button infoButton = null!;

    /// <summary>Shown while the race runs.</summary>
    [Authored] public SceneObject preliminal = null!;

    [Authored] public ProgressTimerView timer = null!;
    [Authored] public SceneObject _scoreContainer = null!;
    [Authored] public Label _scoreLabel = null!;
    [Authored] public Effect _scoreVfx = null!;
    [Authored] public PiggyRaceRewardView _playerReward = null!;
    [Authored] public Label _playerShareLabel = null!;

    [Inject] private readonly PiggyRaceManager _piggyRace = null!;
    [Inject] private readonly PiggyRaceViewController _viewController = null!;
    [Inject] private readonly IPiggyRaceProfiles _profiles = null!;
    [Inject] private readonly RewardManager _rewardManager = null!;

    private State _state;
    private bool _areNumbersUpdated;

    static PiggyRaceRaceScreen() => Statics.OnNewRun(() => OnPiggyFinished = null);

    /// <summary>Raised with the player's place each time that the screen opens on a finished race.</summary>
    public static event Action<int>? OnPiggyFinished;

    public enum State
    {
        Race,
        Leaderboard,
    }

    public override ScreenType ScreenType => ScreenType.Popup;

    public void AddToBank(int value) => bank.AddValue(value).Forget();

    internal static void RaisePiggyFinished(int position) => OnPiggyFinished?.Invoke(position);

    protected override void OnCreated()
    {
        race.OnRaceShownAndUpdated += () => HandleRaceUpdated().Forget();
        switchStateButton.OnClick.Add(SwitchState);
        infoButton.OnClick.Add(() => _viewController.OpenInfoScreen());
        claimRewardButton.OnClick.Add(() => ClaimReward().Forget());
    }

    protected override void OnOpening()
    {
        var isFinished = Properties.IsFinished;
        claimRewardButton.Object.SetActive(isFinished);
        _scoreContainer.SetActive(!isFinished);
        preliminal.SetActive(!isFinished);
        timer.SetCustomLabelFormat(LocaHelper.GetText("piggy_race_time_left"));
        timer.SetCountdown(
            _piggyRace.GetJoinedStartTime(), _piggyRace.GetJoinedEndTime(), isFinished ? null : UI_Close);

        // A finished race has nothing left to play out, and must show what the claim will pay.
        switchStateButton.Interactable = _areNumbersUpdated = Properties.IsRaceShown = isFinished;
        var shown = isFinished ? Properties.Latest : Properties.OriginData;
        bank.SetValue(shown.totalBank);
        UpdatePlayerReward(shown, 0);
        _scoreLabel.SetNumber(ScoreIn(shown));

        if (!isFinished)
        {
            ShowRace();
            return;
        }

        // Building the table is what sets the player's position.
        ShowLeaderboard();
        RaisePiggyFinished(_piggyRace.PlayerPosition);
    }

    protected override void OnClosing()
    {
        timer.Stop();
        race.Hide();
        race.ClearData();
        leaderboard.ClearData();
    }

    private void SwitchState()
    {
        if (_state == State.Leaderboard) ShowRace();
        else ShowLeaderboard();
    }

    private void ShowRace()
    {
        _state = State.Race;
        switchStateLabel.Text = LocaHelper.GetText("piggy_race_prizes");
        leaderboard.Hide();
        if (Properties.IsRaceShown) race.Show(Properties.Latest, null);
        else race.Show(Properties.OriginData, Properties.UpdatedData);
        Properties.IsRaceShown = true;
    }

    private void ShowLeaderboard()
    {
        _state = State.Leaderboard;
        switchStateLabel.Text = LocaHelper.GetText("piggy_race_ladder");
        bank.SetValue(Properties.Latest.totalBank);
        race.Hide();
        leaderboard.Show();
    }

    private async Task HandleRaceUpdated()
    {
        // The ladder reports again whenever the player switches back to it.
        if (_areNumbersUpdated) return;

        switchStateButton.Interactable = _areNumbersUpdated = true;
        await UpdateScore();

        // The prize table has put the new total there already.
        var growth = Properties.Latest.totalBank - bank.CurrentValue;
        if (growth > 0) await bank.AddValue(growth);
        if (Properties.UpdatedData is { } updated) UpdatePlayerReward(updated, RewardSeconds);
    }

    private async Task UpdateScore()
    {
        var (from, to) = (ScoreIn(Properties.OriginData), ScoreIn(Properties.Latest));
        if (to <= from) return;

        _scoreVfx.Stop();
        _scoreVfx.Play();
        var seconds = MathF.Min(CountUpSeconds, (to - from) * LongestCountStep);
        await Tween.Count(from, to, seconds, score => _scoreLabel.SetNumber(score))
            .SetEase(Ease.Linear).InRealTime().EndWith(Object);
        await Wait.RealSeconds(RestAfterCountUp, LifeToken);
    }

    private void UpdatePlayerReward(PiggyRaceFetchedData fetchedData, float duration)
    {
        var row = _piggyRace.GetPlayerRow(fetchedData);
        _playerReward.SetReward(row.rewardValue, containMainPrize: false, duration);
        _playerShareLabel.Text = LocaHelper.GetText("piggy_race_player_share", row.sharePercentage);
    }

    private async Task ClaimReward()
    {
        claimRewardButton.Object.SetActive(false);
        if (!_piggyRace.Data.PendingReward) return;

        // The race is closed in the frame of the grant, so that quitting at the cards cannot bring the prize back.
        var cards = _rewardManager.SaveRewardsWithCardView(
            _piggyRace.GetPrize(Properties.Latest), new(Placement.piggy_race));
        await _piggyRace.Finish();
        DataManager.Instance.SaveNextFrame(localOnly: false);
        await cards;

        // A reload ends the cards, too.
        if (IsGone) return;

        _piggyRace.UpdateState();
        if (!IsStaying) return;

        UI_Close();
        if (_piggyRace.GetState() == PiggyRaceState.Anticipation) _viewController.OpenAnticipationScreen();
    }

    private int ScoreIn(PiggyRaceFetchedData standings) =>
        standings.GetPlayer(_profiles.GetPlayerProfile())?.promotionScoreValue ?? 0;
}
