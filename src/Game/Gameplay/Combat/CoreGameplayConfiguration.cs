namespace Grimhold.Gameplay;

/// <summary>The remote switches of the core game.</summary>
public sealed class CoreGameplayConfiguration
{
    public bool ShouldPoisonGasStopRegen = true;
    public bool IsPoisonGasDamageActive;

    /// <summary>When off, health comes back only through a perk in the modes that count lives.</summary>
    public bool IsHealthRegenEnabled = true;

    /// <summary>Factor on the damage of poison gas.</summary>
    public float PoisonGasDamageRatio = 1;

    /// <summary>The share of each hit that the hero is spared, from 0 to 1.</summary>
    public float PlayerDamageMitigationRatio;
}
