namespace Grimhold.Store;

/// <summary>What a skin would add to its stat or, once it is owned, what all owned skins add to that stat.</summary>
public sealed class ShopSkinBonusDescriptionBar : SceneComponent
{
    [Authored] public Label titleText = null!;
    [Authored] public Label bonusValueText = null!;
    [Authored] public Image bonusIcoImage = null!;

    public void Show(ShopSkin skin)
    {
        var skins = ShopSkinsController.instance;
        var kind = skins.GetShopSKinDataByType(skin.shopSkinBonusType)!;
        var total = skins.GetSkinBonusByType(skin.shopSkinBonusType).bonusPerc;
        UpdateBar(kind.GetLocalizedBonusTitle(false), skin.bonusValue, total, skin.isPurchased, kind.bonusIcoSprite);
    }

    public void UpdateBar(string title, int bonusPerc, int totalBonusPerc, bool purchased, Sprite icon)
    {
        titleText.Text = title;
        bonusValueText.Text = purchased ? totalBonusPerc.Percent() : $"<color=green>+{bonusPerc.Percent()}</color>";
        bonusIcoImage.Sprite = icon;
    }
}
