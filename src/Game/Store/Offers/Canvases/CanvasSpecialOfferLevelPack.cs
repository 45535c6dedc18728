/*
 * Opens the level pack's menu and fills it from SpecialOfferLevelPackController, whose button also
 * handles the purchase.
 */
namespace UI.Legacy;

/// <summary>The offer that belongs to the player's present level.</summary>
public sealed class CanvasSpecialOfferLevelPack : SceneComponent
{
    [Authored] public ShopSpecialOfferLevelPack LevelPack = null!;
    [Authored] public UIMenu UIMenu = null!;

    public void Open()
    {
        UIMenu.Open(over: false);
        SpecialOfferLevelPackController.instance.UpdateMenu();
        // Without a current offer the menu is open all the same, and LevelPack is left as it was.
        if (SpecialOfferLevelPackController.instance.currentOffer is { } pack) LevelPack.SetData(pack);
    }

    public void Close() => UIMenu.Close();

    public void OnPurchase() => SpecialOfferLevelPackController.instance.specialOfferButton?.OnPurchase();
}
