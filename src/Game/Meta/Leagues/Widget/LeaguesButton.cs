namespace Grimhold.Meta;

/// <summary>
/// Opens the leagues, and receives the stars that the player earns. It is locked while they are on their way.
/// </summary>
public sealed class LeaguesButton : SceneComponent
{
    private const float StarSeconds = 1.5f;

    [Authored] public Button _button = null!;
    [Authored] public StarParticleAnimation _starParticleAnimation = null!;
    [Authored] public WidgetSlide _widgetSlide = null!;

    /// <summary>Real seconds for which it stays over an open screen.</summary>
    [Authored] public float _exitDelay = 2.8f;

    [Inject] private readonly UIManager _uiManager = null!;
    [Inject] private readonly ActionQueue _actionQueue = null!;
    [Inject] private readonly LeagueStateHandler _leagueStateHandler = null!;
    [Inject] private readonly LeagueManager _leagueManager = null!;

    private int _runningAnimations;

    private bool IsPromotionUnseen => _leagueManager.IsIntroduced && _leagueStateHandler.IsPlayerLeagueUpdated();

    protected override void OnWake() => _button.OnClick.Add(Open);

    protected override void OnEnabled()
    {
        _button.Interactable = true;
        _leagueStateHandler.OnUpdateStart += OnUpdateStart;
        _leagueManager.OnConfirmLeagueUp += OnConfirmLeagueUp;
        LeagueStateHandler.OnScoreChange += OnScoreChange;
    }

    // A promotion earned by finishing a world is shown in the scene that follows.
    protected override void OnStarted()
    {
        if (IsPromotionUnseen) ShowStars(isOverUi: false, stars: 0).Forget();
    }

    protected override void OnDisabled()
    {
        _leagueStateHandler.OnUpdateStart -= OnUpdateStart;
        _leagueManager.OnConfirmLeagueUp -= OnConfirmLeagueUp;
        LeagueStateHandler.OnScoreChange -= OnScoreChange;
    }

    private void Open()
    {
        if (!_leagueManager.Config.IsActive) _uiManager.TryOpen<IBaseLeaderboardScreen>();
        else if (_leagueManager.IsIntroduced) _uiManager.TryOpen<ILeaguesPanel>();
    }

    private void OnUpdateStart()
    {
        _button.Interactable = false;
        FreeWithoutAnswer().Forget();
    }

    /// <summary>The animation waits for the server. The button does not.</summary>
    private async Task FreeWithoutAnswer()
    {
        await Wait.RealSeconds(StarSeconds, LifeToken);
        if (_runningAnimations == 0) _button.Interactable = true;
    }

    private void OnConfirmLeagueUp(bool isConfirmingLeagueUp) => _button.Interactable = !isConfirmingLeagueUp;

    private void OnScoreChange(bool isOverUi, int scoreChange, StarUpgradeType starUpgradeType) =>
        ShowStars(isOverUi, scoreChange).Forget();

    // An update without stars may still bring a promotion, which waits for the stars that have earned it.
    private async Task ShowStars(bool isOverUi, int stars)
    {
        _runningAnimations++;
        if (stars > 0 && isOverUi)
        {
            _widgetSlide.WidgetEnter(() => _starParticleAnimation.PlayParticles(stars));
            await Wait.RealSeconds(_exitDelay, LifeToken);
            _widgetSlide.WidgetExit();
        }
        else
        {
            if (stars > 0) ShowInPlace(stars);
            await Wait.RealSeconds(StarSeconds, LifeToken);
        }

        if (--_runningAnimations > 0) return;

        _button.Interactable = true;
        await Wait.Until(() => !_actionQueue.IsActive && ScreenOwner.IsTurnFree, LifeToken);
        if (IsPromotionUnseen) Open();
    }

    private void ShowInPlace(int stars)
    {
        _widgetSlide.ResetPosition();
        _starParticleAnimation.PlayParticles(stars);
    }
}
