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

/// <summary>Stand-in for the shop's canvas: it shows nothing, and no scene holds one.</summary>
public sealed class ShopUICanvas : SceneComponent
{
    static ShopUICanvas() => Statics.OnReset(() => OnOpen = OnClose = null);

    public static event Action? OnOpen;

    public static event Action? OnClose;

    public bool IsActive { get; private set; }

    public void OpenUI(bool isOver)
    {
        IsActive = true;
        OnOpen?.Invoke();
    }

    public void CloseUI()
    {
        IsActive = false;
        OnClose?.Invoke();
    }
}

/// <summary>Stand-in for the way into the shop from another screen: nothing opens.</summary>
public sealed class LegacyShopUtil : StandIn<LegacyShopUtil>
{
    /// <summary>Takes the page and how far it is scrolled.</summary>
    public Action<ShopSubMenu, float> ShowAboveUIFrame { get; set; } = static (_, _) => { };
}
