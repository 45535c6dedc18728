/*
 * Sets when the lucky wheel gives its next free spin, and can make the wheel count as not
 * introduced. Both options use RestoreFreeSpinIn, where 0 seconds means now.
 */
namespace Grimhold.Debug;

public sealed partial class SROptions
{
    private const string LuckyWheelCategory = "LuckyWheel";

    [Option(LuckyWheelCategory, 100)]
    public int FreeSpinRestoreSeconds { get; set; } = 30;

    [Option(LuckyWheelCategory, 100)]
    public void SetRestoreTime() => RestoreFreeSpinIn(FreeSpinRestoreSeconds);

    [Option(LuckyWheelCategory, 100)]
    public void ResetIntroduction()
    {
        RestoreFreeSpinIn(0);
        Service<LuckyWheelManager>()?.Data.SetIntroduced(false);
    }

    private static void RestoreFreeSpinIn(int seconds)
    {
        if (Service<LuckyWheelManager>() is not { } wheel) return;

        // Stored first, so that the timer and the signal's listeners find the new time.
        wheel.Data.SetFreeSpinRestoreTime(Service<ITimeProvider>()!.Instant.AddSeconds(seconds));
        wheel.AwaitFreeTimer();
        Service<SignalBus>()!.Fire<LuckyWheelSignals.LuckyWheelFreeSpinUpdatedSignal>();
    }
}
