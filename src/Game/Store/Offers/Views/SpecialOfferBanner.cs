/*
 * Redraws itself from SpecialOfferController when it is enabled and at each onUpdate while it
 * stays enabled. Refresh takes items and skins from SkinsOfferHandler while the skins offer is
 * active, and otherwise from the controller's target offer.
 */
namespace Grimhold.Store;

/// <summary>Advertises whichever offer has its turn, in the shop and on the panel of offers.</summary>
public sealed class SpecialOfferBanner : SceneComponent
{
    [Authored] public Label Title = null!;
    [Authored] public Label Amounts = null!;

    /// <summary>Further entries are copied from the first one as needed.</summary>
    [Authored] public List<Image> SkinIcons = [];

    private static SpecialOfferController Offer => SpecialOfferController.instance;

    public void Open() => Offer.OpenMenu(over: true);

    protected override void OnEnabled()
    {
        Offer.onUpdate += Refresh;
        // Updates raised while the banner was disabled did not reach it, so it catches up here.
        Refresh();
    }

    /// <summary>
    /// The controller may be gone already when the banner is disabled, as at the end of a scene.
    /// </summary>
    protected override void OnDisabled() => Offer?.onUpdate -= Refresh;

    private void Refresh()
    {
        var isSkinsOffer = Offer.IsSkinsOfferActive;
        var items = isSkinsOffer ? SkinsOfferHandler.GetOffers() : Offer.targetData.offerDatas;
        var skins = isSkinsOffer
            ? SkinsOfferHandler.GetRewardSkins().Select(ShopSkinsController.instance.GetShopSkinByKey)
            : [Offer.targetShopSkin];

        Title.Text = LocaHelper.GetText(isSkinsOffer ? "product_offerskins" : "offer_special");
        // Items without loot have no amount to show and are left out.
        Amounts.Text = string.Join("  ", items.Where(item => item.Loot is not null).Select(item =>
            SpecialOfferButtonDescription.TextOf(item, useCurrencyIcon: true, disableCurrencyWord: true)));
        // OfType drops null skins, so an offer without a target skin yields an empty list instead
        // of failing on icoSprite.
        SkinIcons.Fill([.. skins.OfType<ShopSkin>()], (icon, skin) => icon.Sprite = skin.icoSprite);
    }
}
