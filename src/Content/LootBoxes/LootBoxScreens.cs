/*
 * Registers two popup screens and holds the functions that build them. BuildOpening lays out the
 * backdrop, the place for the box, the texts and the buttons, and hands them to the fields of
 * LootBoxScreen, with a box of LootBoxTemplate as the default view. BuildDropRates makes a
 * scrolling list with one hidden sample section, whose grid holds one hidden sample item from
 * AddItem; the screen receives both through categorySample.
 */
using Meta.Probabilties;
using Zentar.BuiltInTransitions;

namespace Grimhold.Content;

/// <summary>The screen on which a box is opened, and the list of drop rates.</summary>
internal static class LootBoxScreens
{
    private const float CardScale = 0.86f;

    /// <summary>
    /// A card of 300 x 410 at CardScale comes to 258 x 352.6. The grid's cells and the sample item
    /// share this size, so they have to change together.
    /// </summary>
    private static readonly Vector2 ItemSize = new Vector2(300, 410) * CardScale;

    public static void Register()
    {
        ScreenCatalog.Add<LootBoxScreen>(UiLayers.Popups, BuildOpening);
        ScreenCatalog.Add<ProbabilitiesScreen>(UiLayers.Popups, BuildDropRates);
    }

    private static void BuildOpening(LootBoxScreen screen)
    {
        screen.transition = screen.Object.Add<SimpleFadeTransition>();
        screen.Object.Add<Group>();
        screen.Object.Add<PauseOnEnable>();

        screen._bgGradient = screen.Put("Backdrop", new Image()).Stretch();
        // A clear image over the whole screen serves as the button for a tap anywhere. A
        // PressedScale of 1 keeps it from shrinking under the finger.
        screen._bgButton = screen.Put("Anywhere", new Image { Color = Color.Clear }).Stretch().Object
            .Add(new Button { PressedScale = 1 });
        screen._patternGradient = screen.AddRays(1300);
        screen._container = screen.Object.AddElement("Box").Sized(600);
        screen._defaultView = LootBoxTemplate.Build(Palette.PaleWood);

        screen._titleText = screen.AddLabel("Title", "", TextStyles.Banner).Sized(980, 140).At(Anchor.Center, 0, 620);
        screen._infoHeader = screen.AddLabel("Thanks", "loot_box_thanks", TextStyles.Button).Sized(980, 80)
            .At(Anchor.Center, 0, 450).Object;

        // This button and the video button have the same place and size, so only one of them can
        // be shown at a time without covering the other.
        screen._openButton = screen.AddButton("Open", "loot_box_open").Sized(500, 160).At(Anchor.Center, 0, -560);
        screen._rewardedOpenButton = screen.AddVideoPurchase("Video").Sized(500, 160).At(Anchor.Center, 0, -560);
        screen._closeButton = screen.AddCloseButton().At(Anchor.Center, 440, 760);
    }

    private static void BuildDropRates(ProbabilitiesScreen screen)
    {
        var body = screen.AsPopup("loot_box_drop_rates", 1600).Body;
        body.AddParagraph("Note", "loot_box_rates_note").AlongTop(90);
        screen.scroll = body.AddList("Boxes").Stretch(-10, 100, -10, 0);

        var section = screen.scroll.Content.AddStack("Box").Hidden();
        var title = section.AddShopHeading("").Stretch(40, 6, 40, 10);
        var grid = section.AddGrid("Rewards", columns: 3);
        grid.CellSize = ItemSize;
        grid.Object.Add(new FitSize { FitsWidth = false });

        screen.categorySample = section.Object.Add(
            new ProbabilityCategoryView { titleLabel = title, itemSample = AddItem(grid) });
    }

    /// <summary>Name and chance lie on the card's own two bands.</summary>
    private static ProbabilityItemView AddItem(Grid grid)
    {
        var item = grid.Put("Reward", new ProbabilityItemView()).Sized(ItemSize.X, ItemSize.Y).Hidden();
        item.cardContainer = item.Rect.AddElement("Card");
        // Only the container is scaled, so a card put into it shrinks to the item's size, while
        // the two labels, which hang on the item itself, keep their full text size.
        item.cardContainer.Transform.LocalScale = new Vector3(CardScale);
        item.titleLabel = item.AddLabel("Name", "", TextStyles.Caption).AlongTop(52, 22, sides: 24);
        item.chanceLabel = item.AddLabel("Chance", "", TextStyles.Button).AlongBottom(68, 24, sides: 26);
        return item;
    }
}
