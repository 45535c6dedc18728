namespace Grimhold.Gameplay;

/// <summary>One kind of helper character: who it is, how long it stays and what it is worth.</summary>
public sealed class HelperData
{
    public HelperType helperType;
    public Helper helper = null!;

    /// <summary>Without the upgrade system: seconds of a full run at level 1.</summary>
    public int startDuration;

    /// <summary>Without the upgrade system: seconds that each further level adds.</summary>
    public int plusDurationPerUpgrade;

    /// <summary>Seconds of a full run, with all upgrades.</summary>
    public int duration;

    /// <summary>Factor on coins, loot, speed or damage while the helper is active.</summary>
    public float bonusMul = 1;

    public string localizedDescriptionKey = "";
    public Sprite icoSprite = null!;

    public string GetLocalizedDescription() => LocaHelper.GetText(localizedDescriptionKey);
}
