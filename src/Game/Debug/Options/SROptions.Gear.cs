/*
 * Unlocks all gear through GearsManager, if there is one.
 */
namespace Grimhold.Debug;

public sealed partial class SROptions
{
    private const string GearCategory = "Gear";

    [Option(GearCategory)]
    public void UnlockAllGear() => GearsManager.Instance?.CHEAT_UnlockAll();
}
