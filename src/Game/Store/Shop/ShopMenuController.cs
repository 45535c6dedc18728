namespace Grimhold.Store;

/// <summary>Opens the shop for the scene's own buttons. It is queued behind any menu that is on screen.</summary>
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

/// <summary>Opens the shop on top of the screen or menu that asks for it.</summary>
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
