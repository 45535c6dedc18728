/*
 * Draws one skin's entry and passes presses to ShopSkinsController, which wears an owned skin or
 * tries to buy one for sale. The result comes back through the controller's events, and each of
 * them redraws the whole entry.
 */
namespace Grimhold.Store;

/// <summary>One skin on the shop's page. It keeps itself up to date while it is shown.</summary>
public sealed class ShopSkinsButton : SceneComponent
{
    [Authored] public ShopSkin skin = null!;

    [Authored] public Image skinIcoImage = null!;
    [Authored] public Label titleText = null!;
    [Authored] public CustomLootBarUI priceLootBarUI = null!;
    [Authored] public ShopSkinBonusDescriptionBar shopSkinBonusDescriptionBar = null!;
    [Authored] public SceneObject BGPurchased = null!, BGLocked = null!, BGUnlocked = null!, PriceParent = null!;

    /// <summary>Says from when on a locked skin is sold.</summary>
    [Authored] public Label unlockLevel = null!;

    [Authored] public SceneObject selectedObject = null!;

    public void OnPressed() => ShopSkinsController.instance.OnShopSkinButtonPressed(skin).Forget();

    public void SetUIData()
    {
        skinIcoImage.Sprite = skin.icoSprite;
        titleText.Text = skin.LocalizedTitle;
        shopSkinBonusDescriptionBar.Show(skin);

        // Exactly one of the three backgrounds is lit. Owning comes first, so a skin given before
        // its world is reached does not look locked.
        var isOffered = skin.IsUnlocked && !skin.isPurchased;
        BGPurchased.SetActive(skin.isPurchased);
        BGLocked.SetActive(!skin.isPurchased && !skin.IsUnlocked);
        BGUnlocked.SetActive(isOffered);
        PriceParent.SetActive(isOffered && skin.canBePurchased);
        selectedObject.SetActive(skin.isSelected);
        // Manual skins are never offered, so their price stays hidden and both labels below keep
        // their text.
        if (skin.skinType == SkinType.Manual) return;

        if (skin.skinType == SkinType.Normal) priceLootBarUI.UpdateBar(skin.GemsPrice);
        else priceLootBarUI.SetCustomText(LocaHelper.GetText("l_special").ToUpperInvariant());

        // With UnlockPrestige 3 and a player at prestige 1, the label shows 2. Once that prestige
        // is reached, it names the world instead.
        unlockLevel.Text = PrestigeController.instance.currPrestiegeLvl < skin.UnlockPrestige
            ? $"{LocaHelper.GetText("l_prestige")} {skin.UnlockPrestige - 1}"
            : $"{LocaHelper.GetText("l_world")} {skin.FirstWorld}";
    }

    protected override void OnEnabled()
    {
        ShopSkinsController.instance.onShopSkinSelected += OnSkinsChanged;
        // Buying raises the selection event before the bonuses are summed, so this later event is
        // what brings the new total.
        ShopSkinsController.instance.onShopSkinPurchased += OnSkinsChanged;
        SetUIData();
    }

    protected override void OnDisabled()
    {
        ShopSkinsController.instance?.onShopSkinSelected -= OnSkinsChanged;
        ShopSkinsController.instance?.onShopSkinPurchased -= OnSkinsChanged;
    }

    /// <summary>
    /// Another skin's change matters here too: it can take the selection away or raise the total of
    /// a shared stat.
    /// </summary>
    private void OnSkinsChanged(ShopSkin changed) => SetUIData();
}
