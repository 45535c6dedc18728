namespace Grimhold.Store;

/// <summary>How the scene's own buttons open the shop: in its turn, after any menu that is on screen.</summary>
public sealed class ShopMenuController : SceneService<ShopMenuController>
{
    [Authored] public ShopUICanvas shop = null!;

    /// <param name="scrollValue">1 is the top of the page, 0 the bottom.</param>
    public void OpenShop(ShopSubMenu page, float scrollValue)
    {
        shop.EnableMenu(page);
        shop.SetMenuScrollValue(scrollValue);
        shop.OpenUI(isOver: false);
    }
}

/// <summary>How a screen or a menu opens the shop over itself.</summary>
public static class LegacyShopUtil
{
    /// <param name="scrollValue">1 is the top of the page, 0 the bottom.</param>
    public static void ShowAboveUIFrame(ShopSubMenu shopMenu, float scrollValue)
    {
        if (UI.Legacy.UIManager.shop is not { } shop) return;

        shop.EnableMenu(shopMenu);
        shop.SetMenuScrollValue(scrollValue);
        shop.OpenUI(isOver: true);
    }
}

/// <summary>The button beside a price that leads to the shelves.</summary>
public sealed class GoToShop : SceneComponent
{
    public void OnClicked() => ShopMenuController.instance.OpenShop(ShopSubMenu.Resource, 0);
}
