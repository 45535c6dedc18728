/*
 * Builds the farm's sheet and the popup of the random draw, and stores the parts in the screens'
 * public members. BuildFarm works alone on a sheet that already brings its group of upgrades.
 * BuildLottery stacks a hint, the farm tabs, a list of prizes and two draw buttons, each from its
 * own private builder, and adds the plate with the results last. Clicks are wired here, to the
 * screen or to the component on the pressed button.
 */
namespace Grimhold.Content;

/// <summary>The screen of a farm, and that of the upgrades which its crop buys in a random draw.</summary>
internal static class FarmScreens
{
    private const float HarvestHeight = 420;
    private const float DrawHeight = 160;

    public static void BuildFarm(FarmNewUpgradePopup screen)
    {
        // The harvest plate needs 420 at the top, and 10 more keep it apart from the upgrades. The
        // call returns the popup and the view of those upgrades, and the screen keeps both.
        var (popup, view) = screen.AsUpgradeSheet("farm_title", HarvestHeight + 10, rows: 2);
        (screen.Menu, screen.UpgradeGroupView) = (popup.Object, view);

        var plate = popup.Body.AddImage("Harvest", Skin.Plate, UpgradeWidgets.Velvet).AlongTop(HarvestHeight, sides: 4);
        var stage = plate.Rect.AddElement("Crop").Sized(300).At(Anchor.Left, 20, 10);
        stage.AddRays(320);
        screen.CurrencyIcon = stage.AddIcon("Icon", null, 220);
        screen.CollectEffect = stage.AddEffect("Burst", Effects.ScreenBurst);

        var side = plate.Rect.AddElement("Store").Stretch(new Padding(340, 30, 36, 30));
        side.AddLabel("Caption", "farm_in_store", TextStyles.Amount).AlongTop(70);
        // One bar serves two members: its filling is the slider and its label the amount to
        // collect.
        var bar = side.AddBar("Fill", Palette.Gold, height: 76).AlongTop(76, 84);
        bar.Label.Style = TextStyles.Amount;
        (screen.Slider, screen.CollectAmount) = (bar.Filling, bar.Label);
        screen.CollectButton = side.AddButton("Collect", "farm_collect", ButtonColor.Orange).AlongBottom(150);
        screen.CollectButton.OnClick.Wire(screen, it => it.OnCollectClicked());
    }

    public static void BuildLottery(NewUpgradeRandomPopup screen)
    {
        screen.Object.Add(new CloseScreenOnWorldRestart());
        var popup = screen.AsPopup("lottery_title", height: 1300);
        popup.Body.AddParagraph("Hint", "lottery_hint").AlongTop(110, sides: 20);

        // The farms lie from 116 to 246 and the list starts at 256. At the bottom the list stops
        // 20 above the draw buttons, so these numbers change together.
        var tabs = popup.Body.AddRow("Farms", spacing: 4).AlongTop(130, 116);
        screen.CurrencyButtons = [AddFarmTab(tabs)];

        var list = popup.Body.AddList("Upgrades");
        list.Stretch(0, 256, 0, DrawHeight + 20);
        screen.ScrollView = list.Object;
        // Sits on the screen's object and not on the list, since its counters come from the
        // popup's wallet outside the list.
        screen.UpgradeGroupView = screen.Object.Add(new NewUpgradeGroupView
        {
            UpgradeElements = [AddPrize(list.Content)],
            CurrencyCounters = [popup.AddWallet()],
        });

        var draws = popup.Body.AddRow("Draws").AlongBottom(DrawHeight);
        screen.SpendOneButton = AddDraw(draws, "One", ButtonColor.Green);
        screen.SpendFiveButton = AddDraw(draws, "Five", ButtonColor.Orange);
        screen.NewUpgradeListDisplayer = AddResults(popup.Body);
    }

    /// <summary>
    /// The text is empty on purpose, as without it AddTab would print the name. The currency's icon
    /// stands in its place, and a click goes to the component and not to the screen.
    /// </summary>
    private static RandomUpgradeCurrencyButton AddFarmTab(Row tabs)
    {
        var tab = tabs.AddTab("Farm", text: "").Sized(276, 130);
        var choice = tab.Object.Add(new RandomUpgradeCurrencyButton
        {
            Button = tab,
            CurrencyIcon = tab.AddIcon("Currency", null, 88).On(Anchor.Center, 0, 8),
            Notification = BaseWidgets.SmallBadge(tab),
        });
        tab.OnClick.Wire(choice, it => it.OnClicked());
        return choice;
    }

    /// <summary>
    /// The note is asked for though it is blank, because its label becomes the prize's description.
    /// The value and the level bar share the area at the end of the card.
    /// </summary>
    private static NewUpgradeElement AddPrize(Rect list)
    {
        var card = list.AddListCard("Prize", null, "", note: " ").Sized(800, 200);
        var levels = card.End.AddBar("Levels", Palette.Gold, height: 44).AlongBottom(44, 40, sides: 20);
        card.Note.Size = 30;
        return card.Object.Add(new NewUpgradeElement
        {
            IconCurrent = card.Icon,
            Title = card.Title,
            Description = card.Note,
            StatsCurrent = card.End.AddLabel("Value", "", TextStyles.Heading with { Size = 50 }).AlongTop(76, 28),
            Slider = levels.Filling,
            Level = levels.Label,
        });
    }

    /// <summary>
    /// The parts stand in a line from the left: the die from 28 to 112, the count to 172, the
    /// currency from 192 to 260 and the price from 264. Widening one means moving those after it.
    /// </summary>
    private static RandomUpgradePurchaseButton AddDraw(Row draws, string name, ButtonColor color)
    {
        var button = draws.AddButton(name, "", color).Sized(410, DrawHeight);
        button.AddIcon("Dice", HubIcons.Die, 84).At(Anchor.Left, 28, 10);
        // The button's own label becomes the price, so it is moved aside and aligned left.
        button.Label.Stretch(264, 16, 24, 32).Align = Anchor.Left;
        var draw = button.Object.Add(new RandomUpgradePurchaseButton
        {
            Button = button,
            QuantityPurchased = button.AddLabel("Count", "", TextStyles.Title).Sized(60, 90).At(Anchor.Left, 112, 10),
            PriceCurrency = button.AddIcon("Currency", null, 68).At(Anchor.Left, 192, 10),
            PriceText = button.Label,
            Notif = BaseWidgets.SmallBadge(button),
        });
        button.OnClick.Wire(draw, it => it.OnClick());
        return draw;
    }

    /// <summary>
    /// The plate lies over the middle of the popup. It is hidden before PopIn and the burst are
    /// added, so both sit on an object that is already switched off.
    /// </summary>
    private static NewUpgradeListDisplayer AddResults(Rect body)
    {
        var plate = body.AddImage("Drawn", Skin.Plate, UpgradeWidgets.Velvet).Sized(820, 230).On(Anchor.Center, 0, -40);
        plate.Hidden().Object.Add(new PopIn { From = 0.3f, Sound = SoundKeys.Upgrade });
        plate.Rect.AddEffect("Burst", Effects.ScreenBurst).Running();

        // Builds a single slot, and the displayer gets it as a list of one.
        var slot = plate.AddRow("Prizes", spacing: 10).Stretch().AddSlot("Prize", null).Sized(146);
        var element = slot.Object.Add(new NewUpgradeListDisplayerElement { Icon = slot.Icon });
        return plate.Object.Add(new NewUpgradeListDisplayer { Elements = [element] });
    }
}
