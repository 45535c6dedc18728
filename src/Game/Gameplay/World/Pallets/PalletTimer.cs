/*
 * Saves a pallet's elapsed seconds and raises onTimerComplete once they reach the delay. InitTimer
 * has to come first, as it finds the Pallets and the save key that the rest relies on. From then
 * on Count adds one second at a time and CatchUp adds absences; both save and then call
 * CheckComplete. ResetTimer starts the next round from zero.
 */
namespace Grimhold.Gameplay;

/// <summary>Counts the seconds since a pallet was taken, also those that the player spends away.</summary>
public sealed class PalletTimer : SceneComponent
{
    /// <summary>Takes its own two delays, in seconds, in place of those of <see cref="Pallets"/>.</summary>
    [Authored] public bool useCustomRespawnDelay;

    [Authored] public float customRespawnTimeAds, customRespawnTimeFree;
    [Authored] public readonly WiredEvent onTimerComplete = new();

    private Pallets _pallets = null!;
    private string _saveKey = "";

    public double currTimer { get; private set; }

    public bool isComplete { get; private set; }

    public double SecondsLeft => Math.Max(0, (AdsController.instance.isVIP ? FreeDelay : AdsDelay) - currTimer);

    private float FreeDelay => useCustomRespawnDelay ? customRespawnTimeFree : _pallets.respawnTimeFree;

    private float AdsDelay => useCustomRespawnDelay ? customRespawnTimeAds : _pallets.respawnTimeAds;

    public void InitTimer()
    {
        (_pallets, _saveKey) = (FindAbove<Pallets>()!, $"Pallete {Object.SiblingIndex}_{this.WorldName}");
        // Started before CatchUp, which stops it on completion. If a listener then calls
        // ResetTimer, only that new count runs on.
        Run(Count());
        CatchUp();
        _pallets.deltaTimeController.onAfterLostFocus += CatchUp;
    }

    public void ResetTimer()
    {
        StopRoutines();
        isComplete = false;
        Save(0);
        Run(Count());
    }

    public void CheckComplete()
    {
        if (isComplete || SecondsLeft > 0) return;

        StopRoutines();
        // Set before the event, so that a listener can call ResetTimer without its false being
        // overwritten.
        isComplete = true;
        onTimerComplete.Invoke();
    }

    private void CatchUp()
    {
        if (isComplete) return;

        // With nothing saved and delays of 300 and 120, 120 seconds count as elapsed: 180 remain,
        // or 0 for a VIP.
        var saved = WrongDate.AbsenceOrNone(Prefs.GetFloat(_saveKey, FreeDelay));
        Save(saved + _pallets.deltaTimeController.deltaTimeAfterPause);
        CheckComplete();
    }

    private IEnumerator<Wait> Count()
    {
        while (!isComplete)
        {
            yield return Wait.Seconds(1);
            Save(currTimer + 1);
            CheckComplete();
        }
    }

    private void Save(double seconds) => Prefs.SetFloat(_saveKey, (float)(currTimer = seconds));
}
