/*
 * Sets the overlay to full opacity on each signal, then fades it out in real time over the
 * signal's duration.
 */
namespace Grimhold.Gameplay;

/// <summary>Flashes the whole screen when a signal asks for it.</summary>
public sealed class CameraFlasher : SceneComponent
{
    [Authored] public Group overlay = null!;

    [Inject] private readonly SignalBus _signalBus = null!;

    private IDisposable? _subscription;
    private Tween? _fade;

    protected override void OnStarted()
    {
        overlay.Alpha = 0;
        _subscription = _signalBus.Subscribe<RequestScreenFlashSignal>(Flash);
    }

    protected override void OnGone() => _subscription?.Dispose();

    private void Flash(RequestScreenFlashSignal signal)
    {
        // An earlier fade that still ran would pull down the alpha set next.
        _fade?.Stop();
        overlay.Alpha = 1;
        _fade = overlay.TweenAlpha(0, signal.Duration).InRealTime();
    }
}
