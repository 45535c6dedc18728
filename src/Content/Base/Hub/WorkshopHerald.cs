namespace Grimhold.Content;

/// <summary>Celebrates a finished upgrade over the workshop, and calls the player until he has been there.</summary>
internal sealed class WorkshopHerald : IndicatorBuilding
{
    [Inject] private readonly SignalBus _signalBus = null!;
    [Inject] private readonly UIManager _uiManager = null!;

    private IDisposable? _finishes;
    private bool _hasNews;

    protected override string IndicatorId => nameof(WorkshopHerald);

    protected override Sprite IndicatorIcon => Icons.Check;

    protected override bool IsWaiting() => _hasNews;

    protected override void OnWake()
    {
        _finishes = _signalBus.Subscribe<BaseSignals.IBaseUpgradeFinishedSignal>(Celebrate);
        _uiManager.AddEventForScreen<IBaseUpgradeScreen>(OnScreenEvent.Opening, Forget);
    }

    protected override void OnGone()
    {
        _finishes?.Dispose();
        _uiManager?.RemoveEventForScreen<IBaseUpgradeScreen>(OnScreenEvent.Opening, Forget);
    }

    private void Celebrate()
    {
        Sound.Play(SoundKeys.Upgrade);
        if (_uiManager.IsAnyOpenOfType(ScreenType.Popup)) return;

        SharedEffects.Play(EffectKeys.RoomConfetti, Transform.Position);
        SetNews(true);
    }

    private void Forget() => SetNews(false);

    private void SetNews(bool hasNews)
    {
        _hasNews = hasNews;
        UIIndicatorsController.instance?.AskForRefresh(instant: true);
    }
}
