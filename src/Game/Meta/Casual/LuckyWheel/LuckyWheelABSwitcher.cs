namespace Grimhold.Meta;

/// <summary>Shows its object with the unlocked wheel, or only in a game without the wheel.</summary>
public sealed class LuckyWheelABSwitcher : SceneComponent
{
    /// <summary>True for an object that belongs to the wheel, false for one that the wheel replaces.</summary>
    [Authored] public bool _isEnabledDuringAB;

    [Inject] private readonly SignalBus _signalBus = null!;
    [Inject] private readonly ILuckyWheelUnlockChecker _unlockChecker = null!;

    private IDisposable? _levels;

    protected override void OnStarted()
    {
        if (LuckyWheelManager.Config.IsEnabled && !_unlockChecker.IsUnlocked())
            _levels = _signalBus.Subscribe<LuckyWheelSignals.LuckyWheelUnlockLevelUpdatedSignal>(Apply);
        Apply();
    }

    protected override void OnGone() => _levels?.Dispose();

    private void Apply()
    {
        var (isEnabled, isUnlocked) = (LuckyWheelManager.Config.IsEnabled, _unlockChecker.IsUnlocked());
        Object.SetActive(isEnabled ? _isEnabledDuringAB && isUnlocked : !_isEnabledDuringAB);
        if (isUnlocked) _levels?.Dispose();
    }
}
