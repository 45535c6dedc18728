/*
 * Lays out two offer screens from the same parts: a stage with skins, a row of items under it and
 * a price button at the bottom. The fill methods create the widgets and hand them to the
 * controllers and screens, which hold the references and supply the blank pictures and texts.
 * FillSpecialOffer works on a menu that is already wired to an offer, while BuildSkinsOffer turns
 * a screen into its own popup.
 */
namespace Grimhold.Content;

/// <summary>The special offer and the skins offer: skins on a stage, the other items below, and one price.</summary>
internal static class OfferScreens
{
    public const float Height = 1440;

    /// <summary>
    /// The stage and the items stack from the top: 720, a gap of 24, then 290, which ends at 1034.
    /// The price button takes another 160 from the bottom, so a change to one height must leave
    /// room for the others within Height.
    /// </summary>
    private const float StageHeight = 720;
    private const float ItemsHeight = 290;

    public static void FillSpecialOffer(
        UIMenu menu, PopupFrame popup, SpecialOfferController offer, SpecialOfferMenuController view)
    {
        // The canvas must be on the menu by the time this runs. OffersContent adds it after its
        // call to AddMenu.
        var canvas = menu.Require<CanvasSpecialOffer>();
        var stage = AddStage(popup);
        stage.Rect.AddElement("Gems").Sized(240).At(Anchor.Left, 30, -60).AddHeap(Icons.Gem, 5);
        stage.Rect.AddElement("Coins").Sized(240).At(Anchor.Right, -30, -60).AddHeap(Icons.Coin, 6);

        // With its text the portrait is 480 + 160 = 640 high, and at 16 from the bottom it still
        // fits the stage of 720.
        view.Skin = AddSkin(stage, size: 480, width: 330);
        view.Skin.Object.Rect.At(Anchor.Bottom, 0, 16);
        view.Items = AddItems(popup);
        canvas._timerView = stage.AddOfferClock().At(Anchor.TopLeft, 24, -20).Object;

        var buy = popup.Body.AddPriceTag();
        // The button component gets the label as its price text, and the offer keeps the
        // component, so the price can be written without a search for the widget.
        offer.specialOfferButton = buy.Object.Add(new SpecialOfferButton { PriceText = buy.Label });
        buy.OnClick.Wire(canvas, it => it.OnPurchase());
        popup.Close.OnClick.Wire(canvas, it => it.Close());
    }

    public static void BuildSkinsOffer(SkinsOfferScreen screen)
    {
        var popup = screen.AsPopup("product_offerskins", Height);
        var stage = AddStage(popup);
        var skins = stage.AddRow("Skins", spacing: 4, Anchor.Bottom).AlongBottom(600, 16);
        // A portrait of 420 + 160 = 580 fits the row's height of 600.
        screen._skinDescriptions = [AddSkin(skins, size: 420, width: 266)];
        screen._items = AddItems(popup);
        stage.AddOfferClock().At(Anchor.TopLeft, 24, -20);

        screen._purchaseButton = popup.Body.AddStorePurchase("Buy");
        // The store's button brings its own purchase handling, so it only takes on the look and
        // place of a price tag here, and no click is wired.
        var buy = screen._purchaseButton.Require<TextButton>().AsPriceTag();
        var seal = buy.AddImage("Discount", Skin.Plate, Palette.Red).Sized(190, 88).On(Anchor.TopRight, 0, -20);
        seal.Transform.LocalEuler = new Vector3(0, 0, -10);
        screen._discountLabel = seal.AddLabel("Amount", "", TextStyles.Button).Stretch(14, 4, 14, 10);
    }

    private static Image AddStage(PopupFrame popup)
    {
        // It opens by itself, so the way out must be plain to see.
        popup.Close.Sized(144, 148);

        var stage = popup.Body.AddShowcase(OfferWidgets.Purple, raysSize: 1200).AlongTop(StageHeight, sides: 4);
        stage.Rect.AddEffect("Twinkle", Effects.ScreenTwinkle).Running();
        return stage;
    }

    private static SkinPortrait AddSkin(SceneComponent parent, float size, float width)
    {
        // The strip under the picture that holds the name and the bonus bar. The frame grows by
        // it, and the owned mark is raised by it to sit on the picture's lower right corner.
        const float textHeight = 160;

        var frame = parent.Object.AddElement("Skin").Sized(width, size + textHeight);
        var icon = frame.AddIcon("Picture", null, size).At(Anchor.Top);
        icon.Object.Add(new PopIn { From = 0.3f });
        return frame.Add(new SkinPortrait
        {
            Icon = icon,
            Name = frame.AddLabel("Name", "", TextStyles.Amount).AlongBottom(56, 100, sides: 6),
            Bonus = frame.AddBonusBar().Require<ShopSkinBonusDescriptionBar>(),
            OwnedMark = frame.AddIcon("Owned", Icons.Check, 90).At(Anchor.BottomRight, -10, textHeight).Object,
        });
    }

    private static SpecialOfferDescriptionsController AddItems(PopupFrame popup)
    {
        var row = popup.Body.AddRow("Items", spacing: 10).AlongTop(ItemsHeight, StageHeight + 24, sides: 4);
        (row.FillsAlong, row.FillsAcross) = (true, true);

        var slot = row.AddImage("Item", Skin.Slot);
        var item = slot.Object.Add(new SpecialOfferButtonDescription
        {
            descriptionText = slot.AddParagraph("Text", "").AlongBottom(92, 14, sides: 14),
            specialOfferButtonDatas =
            [
                Picture(SpecialOfferItemType.NoAds, Icons.NoAds, count: 1),
                Picture(SpecialOfferItemType.Gems, Icons.Gem, count: 3),
                Picture(SpecialOfferItemType.Coins, Icons.Coin, count: 3),
            ],
        });
        item.descriptionText.Style = TextStyles.Heading with { Size = 38 };
        return row.Object.Add(new SpecialOfferDescriptionsController { specialOfferButtonDescriptions = [item] });

        // Makes the heap for one type of item. The three heaps lie on the same spot of the slot,
        // so no more than one may be visible at a time; the returned data ties a heap to its type
        // for that choice.
        SpecialOfferButtonData Picture(SpecialOfferItemType type, Sprite icon, int count)
        {
            var heap = slot.Rect.AddElement($"{type}").Sized(180).At(Anchor.Top, 0, -14);
            heap.Transform.LocalScale = new Vector3(0.9f);
            heap.AddHeap(icon, count);
            return new(type, heap.Object);
        }
    }
}
