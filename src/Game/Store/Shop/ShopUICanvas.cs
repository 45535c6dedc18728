namespace Grimhold.Store;

/// <summary>The pages of the shop.</summary>
public enum ShopSubMenu
{
    Store = 0,
    Skin = 1,
    Resource = 2,
    Inventory = 3,
    Base = 4,
}

/// <summary>Stand-in for the shop's canvas: no scene holds one.</summary>
public sealed class ShopUICanvas : SceneComponent;

/// <summary>Stand-in for the way into the shop from another screen: nothing opens.</summary>
public sealed class LegacyShopUtil : StandIn<LegacyShopUtil>
{
    /// <summary>Takes the page and how far it is scrolled.</summary>
    public Action<ShopSubMenu, float> ShowAboveUIFrame { get; set; } = static (_, _) => { };
}
