namespace Grimhold.Content;

/// <summary>
/// Celebrates a finished upgrade over the workshop, and calls the player until he has been there. That includes
/// upgrades that ended while he was in the story or the game was closed.
/// </summary>
internal sealed class WorkshopHerald : IndicatorBuilding
{
    /// <summary>The sum of all levels that the player has been told of.</summary>
    private const string SeenLevelsKey = "base_seen_levels";

    [Inject] private readonly SignalBus _signalBus = null!;
    [Inject] private readonly UIManager _uiManager = null!;

    private IDisposable? _finishes;
    private bool _hasNews;

    protected override string IndicatorId => nameof(WorkshopHerald);

    protected override Sprite IndicatorIcon => Icons.Check;

    private static int TotalLevels => BaseDefence.Tables.GetAllUpgradeTargets().Sum(BaseUpgradeHandler.GetLevel);

    protected override bool IsWaiting() => _hasNews;

    protected override void OnWake()
    {
        _finishes = _signalBus.Subscribe<BaseSignals.IBaseUpgradeFinishedSignal>(Celebrate);
        _uiManager.AddEventForScreen<IBaseUpgradeScreen>(OnScreenEvent.Opening, MarkSeen);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        if (TotalLevels > Prefs.GetInt(SeenLevelsKey, int.MaxValue)) SetNews(true);
        else MarkSeen();
    }

    protected override void OnGone()
    {
        _finishes?.Dispose();
        _uiManager?.RemoveEventForScreen<IBaseUpgradeScreen>(OnScreenEvent.Opening, MarkSeen);
    }

    private void Celebrate()
    {
        Sound.Play(SoundKeys.Upgrade);
        if (_uiManager.IsAnyOpenOfType(ScreenType.Popup))
        {
            if (!_hasNews) MarkSeen();
            return;
        }

        SharedEffects.Play(EffectKeys.RoomConfetti, Transform.Position);
        SetNews(true);
    }

    private void MarkSeen()
    {
        Prefs.SetInt(SeenLevelsKey, TotalLevels);
        SetNews(false);
    }

    private void SetNews(bool hasNews)
    {
        _hasNews = hasNews;
        UIIndicatorsController.instance?.AskForRefresh(instant: true);
    }
}
