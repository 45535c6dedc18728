/*
 * Shows that a free spin waits, or the time until the next one, and asks for the wheel to be
 * opened when pressed. UpdateState renews badge, label, countdown and hopping together. It runs on
 * enabling, on a change of the free spin or the language, at the end of the countdown, and when
 * the restore time differs from the one last shown.
 */
using R3;
using static Grimhold.Meta.LuckyWheelSignals;

namespace Grimhold.Meta;

/// <summary>The wheel on the heads-up display. It hops often while a free spin waits, and otherwise seldom.</summary>
public sealed class LuckyWheelWidget : SceneComponent
{
    public const string BounceTrigger = "Bounce";

    [Authored] public Button button = null!;
    [Authored] public ProgressTimerView freeTimer = null!;
    [Authored] public Animator anim = null!;
    [Authored] public SceneObject visibilityContainer = null!;

    /// <summary>Shown while a free spin waits.</summary>
    [Authored] public SceneObject badge = null!;

    [Inject] private readonly SignalBus _signalBus = null!;
    [Inject] private readonly LuckyWheelManager _manager = null!;
    [Inject] private readonly ITimeProvider _timeProvider = null!;

    private IDisposable? _signals;
    private DateTimeOffset _shownRestoreTime;

    public void Select() => _signalBus.Fire<LuckyWheelOpenRequestSignal>();

    public void UpdateState()
    {
        var isFree = _manager.IsFreeSpinAvailable || _manager.IsVipSpinAvailable;
        badge.SetActive(isFree);
        freeTimer.Stop();
        // Stored in both cases, since OnUpdate compares with it and would otherwise refresh again
        // on each frame.
        _shownRestoreTime = _manager.FreeSpinRestoreTime;
        if (isFree) freeTimer.SetLabel(LocaHelper.GetText("general_free"));
        else freeTimer.SetCountdown(_timeProvider.Instant, _shownRestoreTime, UpdateState);

        // Bounce never ends by itself, so without this each refresh would add one more routine to
        // those already hopping.
        StopRoutines();
        Run(Bounce(isFree));
    }

    public void ToggleVisibility(LuckyWheelWidgetToggleVisibilitySignal signal) =>
        visibilityContainer.SetActive(signal.IsVisible);

    protected override void OnWake() => button.OnClick.Add(Select);

    protected override void OnEnabled()
    {
        _signals = Disposable.Combine(
            _signalBus.Subscribe<LuckyWheelFreeSpinUpdatedSignal>(UpdateState),
            _signalBus.Subscribe<LuckyWheelWidgetToggleVisibilitySignal>(ToggleVisibility));
        Localization.languageChanged += UpdateState;
        UpdateState();
    }

    // The date may be put right while the game runs, and the end of the wait with it.
    protected override void OnUpdate()
    {
        if (_manager.FreeSpinRestoreTime != _shownRestoreTime) UpdateState();
    }

    /// <summary>
    /// Undoes what OnEnabled subscribed; otherwise a disabled widget would still be refreshed, and
    /// enabling it again would subscribe it twice.
    /// </summary>
    protected override void OnDisabled()
    {
        _signals?.Dispose();
        Localization.languageChanged -= UpdateState;
    }

    private IEnumerator<Wait> Bounce(bool isFree)
    {
        while (true)
        {
            anim.ResetTrigger(BounceTrigger);
            anim.Trigger(BounceTrigger);
            // The routine keeps the isFree it was started with, so a new pace needs a restart
            // through UpdateState.
            yield return Wait.RealSeconds(isFree ? 5 : Rng.Looks.Float(20, 40));
        }
    }
}
