namespace Grimhold.Store;

/// <summary>A skin as an offer presents it.</summary>
public sealed class SkinPortrait : SceneComponent
{
    [Authored] public Image Icon = null!;
    [Authored] public Label Name = null!;
    [Authored] public ShopSkinBonusDescriptionBar Bonus = null!;
    [Authored] public SceneObject OwnedMark = null!;

    /// <summary>Without a skin it hides.</summary>
    public void Show(ShopSkin? skin)
    {
        Object.SetActive(skin is not null);
        if (skin is null) return;

        (Icon.Sprite, Name.Text) = (skin.icoSprite, skin.LocalizedTitle);
        Bonus.Show(skin);
        OwnedMark.SetActive(skin.isPurchased);
    }
}
