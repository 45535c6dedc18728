namespace Grimhold.Publisher;

/// <summary>The stat upgrades that are bought at stations.</summary>
public sealed class UpgradeSystemConfig
{
    public bool enabled = true;

    /// <summary>Caps the damage upgrades at the number of the current world.</summary>
    public bool lockWeaponsPerWorld;

    /// <summary>Factor on all upgrade prices.</summary>
    public float priceMultiplication = 1;
}
