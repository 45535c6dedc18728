namespace Grimhold.Store;

/// <summary>Stand-in for the skins of the shop: none is owned.</summary>
public sealed class ShopSkinsController : StandIn<ShopSkinsController>
{
    public readonly SkinBonus damageSkinBonus = new(), speedSkinBonus = new(), resourcesSkinBonus = new();

    public ShopSkin? currShopSkin;
}

/// <summary>A look of the hero.</summary>
public sealed class ShopSkin
{
    public string key = "";
}

/// <summary>The factor that owned skins put on one stat.</summary>
public sealed class SkinBonus
{
    public float bonusMul = 1;
}
