namespace Grimhold.Store;

/// <summary>Stand-in for the older shop's upgrades: none is bought.</summary>
public sealed class ShopUpgradesController : StandIn<ShopUpgradesController>
{
    /// <summary>The factor that each of them puts on its stat; 1 where there is no entry.</summary>
    public readonly Dictionary<ShopUpgradeType, float> Bonuses = [];

    public float GetCurrentBonus(ShopUpgradeType type) => Bonuses.GetValueOrDefault(type, 1);
}
