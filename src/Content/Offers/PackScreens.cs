/*
 * Builds the level pack card for two places, the panel of offers and the shop, and the popup of
 * the base's pack. AddLevelPack makes the card and returns its buy button unwired, because the two
 * places handle a purchase differently: the panel goes through its canvas, the shop through the
 * card itself. The methods also hand the widgets to the controllers that show, hide and fill them.
 */
using Gameplay.NewRoomEnemyConfig.UI;
using UI.ConfigTogglers;

namespace Grimhold.Content;

/// <summary>The level pack on the panel of offers and in the shop, and the base's pack.</summary>
internal static class PackScreens
{
    /// <summary>
    /// From the top, the showcase of 470, a gap of 14 and the piles of 196 take 680; the price
    /// button adds 160 from the bottom. That makes 840 of the 900, and the rest goes to the
    /// margins.
    /// </summary>
    private const float CardHeight = 900;
    private const float ShowcaseHeight = 470;
    private const float PilesHeight = 196;

    public static void FillPanel(
        UIMenu menu, PopupFrame popup, SpecialOfferLevelPackController packs, SpecialOfferHubButton hub)
    {
        // As with the special offer, the canvas must already be on the menu when this runs.
        var canvas = menu.Require<CanvasSpecialOfferLevelPack>();
        var (card, buy) = AddLevelPack(popup.Stacked(fills: true).Body);
        (canvas.LevelPack, hub._levelPackOfferPanelObject) = (card, card.Object);

        packs.specialOfferButton = buy.Object.Add(new SpecialOfferButton { PriceText = buy.Label });
        buy.OnClick.Wire(canvas, it => it.OnPurchase());
        popup.Close.OnClick.Wire(hub, it => it.OnSpecialOfferHubCloseClicked());

        var view = popup.Body.AddOfferBanner();
        popup.Object.Add(new SpecialOffersPanel { _specialOfferButton = view, _specialOfferLevelPackButton = buy });
        // AddOfferBanner returns the banner's view button and not the banner, so the banner's
        // object is found by climbing up from the button.
        popup.Object.Add(new OfferButtons { _hubOfferViews = [view.FindAbove<SpecialOfferBanner>(true)!.Object] });
    }

    public static void FillShopSection(Column section, ShopSpecialOfferLevelController carousel)
    {
        // The carousel receives this one card and the arrows, so paging has to refill the card and
        // not switch between several. The section itself starts hidden, and the carousel holds its
        // object.
        var (card, buy) = AddLevelPack(section);
        buy.OnClick.Wire(card, it => it.OnBuyClicked());

        var previous = card.AddIconButton("Previous", Icons.ArrowLeft).At(Anchor.BottomLeft, 40, 44);
        var next = card.AddIconButton("Next", Icons.ArrowRight).At(Anchor.BottomRight, -40, 44);
        previous.OnClick.Wire(carousel, it => it.ShowPrevious());
        next.OnClick.Wire(carousel, it => it.ShowNext());

        (carousel.shopSectionContent, carousel.shopSpecialOfferLevelPack) = (section.Hidden().Object, card);
        (carousel.previousButton, carousel.nextButton) = (previous.Object, next.Object);
    }

    public static void BuildBasePack(ShopSpecialOfferBasePack screen)
    {
        var body = screen.AsPopup("product_base_pack", height: 1160).Body;
        var showcase = body.AddShowcase(Palette.Teal, raysSize: 1000).AlongTop(560, sides: 4);
        screen.chestImage = showcase.AddIcon("Chest", Icons.Chest, 360).At(Anchor.Top, 0, -40);
        // This picture covers nearly the same spot as the chest, so the screen should show one or
        // the other.
        screen.NoInventoryDock = showcase.AddIcon("Upgrades", Icons.Upgrade, 340).At(Anchor.Top, 0, -50).Object;
        screen.Text = showcase.AddParagraph("Text", "").AlongBottom(130, 16, sides: 30);
        screen.Text.Style = TextStyles.Amount;
        // The offset of 584 is the showcase's 560 plus a gap of 24, and must follow if that height
        // changes.
        screen.specialOfferLevelPackMenuLootDatas = body.AddRow("Loot").AlongTop(PilesHeight, 584, 4).AddPiles();

        var buy = body.AddPriceTag();
        buy.OnClick.Wire(screen, it => it.OnBuyClicked());
        (screen.PurchaseButton, screen.priceText) = (buy, buy.Label);
    }

    private static (ShopSpecialOfferLevelPack Card, TextButton Buy) AddLevelPack(SceneComponent parent)
    {
        var card = parent.AddCard("Level pack").Sized(ShopSection.Width, CardHeight);
        var offer = card.Rect.AddElement("Offer").Stretch(new Padding(16, 14, 16, 30));
        // The rays are shifted by 190, the same as the weapon below, so that they turn behind it.
        // The texts take the left half: 360 wide around -200, they end at -20, and the weapon
        // begins at 10.
        var showcase = offer.AddShowcase(Palette.Sky, raysSize: 1000, raysX: 190).AlongTop(ShowcaseHeight);
        var weapon = showcase.AddIcon("Weapon", null, 360).On(Anchor.Center, 190, 20);
        weapon.Object.Add(new PopIn { From = 0.3f });

        var texts = showcase.Rect.AddElement("Texts").Sized(360, ShowcaseHeight).On(Anchor.Center, -200);
        var title = texts.AddParagraph("Title", "").AlongTop(200, 30);
        title.Style = TextStyles.Button;
        // The label belongs to the card and not to the offer element, so it can stay visible while
        // the whole offer, price button included, is hidden.
        var soon = card.AddLabel("Soon", "", TextStyles.Heading).Stretch(40);
        var buy = offer.AddPriceTag();

        return (card.Object.Add(new ShopSpecialOfferLevelPack
        {
            availableContent = offer.Object,
            availableTitle = title,
            soonContent = soon.Object,
            soonTitle = soon,
            priceText = buy.Label,
            weaponImage = weapon,
            weaponName = texts.AddLabel("Name", "", TextStyles.Amount).AlongBottom(60, 120),
            weaponDPSText = texts.AddLabel("Power", "", TextStyles.Amount with { Color = Palette.Gold })
                .AlongBottom(60, 56),
            specialOfferLevelPackMenuLootDatas = offer.AddRow("Loot").AlongTop(PilesHeight, ShowcaseHeight + 14)
                .AddPiles(),
        }), buy);
    }
}
