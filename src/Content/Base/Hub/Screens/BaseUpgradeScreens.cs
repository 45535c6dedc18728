/*
 * Builds the workshop screen and the sheet about a single unit, and stores the parts in the
 * screens' fields. Both start in AddSheet, which makes the popup, and both reserve the same strip
 * at the top for the currencies and the queue. Build then lays the tabs and three pages over the
 * rest, with one private builder for the base page and one for the units page. AddButtons gives
 * the base page and the unit's sheet the same row of buttons. Nothing here fills in game values:
 * labels start empty and the components put on the elements receive them.
 */
using static Grimhold.Base.UnitFrameView;

namespace Grimhold.Content;

/// <summary>The workshop's screen with its three tabs, and the sheet about one unit.</summary>
internal static class BaseUpgradeScreens
{
    private const float SheetHeight = 1660;
    private const float TabsHeight = 116;
    /// <summary>
    /// The space kept for the top panel, 262 + 8 = 270. What follows on either sheet is measured
    /// from it, so a taller panel pushes the rest down.
    /// </summary>
    private const float Head = BaseWidgets.TopPanelHeight + 8;

    /// <summary>
    /// Indexed by the number of a ShardRarity in BuildUnitInfo, so the order must follow the enum.
    /// A rarity without a colour here would throw when the sheet is built.
    /// </summary>
    private static readonly Color[] RarityColors = [0x9AA6C8, Palette.Green, Palette.Sky, Palette.Violet, Palette.Gold];

    public static void Build(BaseUpgradeScreen screen)
    {
        var body = AddSheet(screen, "base_upgrades_title").Body;
        screen._topPanel = body.AddUpgradeTopPanel();

        // The tabs lie from 270 to 386, and the pages begin at 270 + 116 + 8 = 394.
        var tabs = body.AddRow("Tabs", spacing: 0).AlongTop(TabsHeight, Head);
        (tabs.FillsAlong, tabs.FillsAcross) = (true, true);
        screen._baseButton = tabs.AddTab("base_tab_base");
        screen._unitsButton = AddTabWithDot(tabs, "base_tab_units", new() { _isAnyUnitUpgrade = true });
        screen._playerButton = AddTabWithDot(tabs, "base_tab_raider", new() { _isAnyPlayerUpgrade = true });
        // The handlers get the screen as their argument, so the lambdas capture nothing.
        screen._baseButton.OnClick.Wire(screen, it => it.ShowBase());
        screen._unitsButton.OnClick.Wire(screen, it => it.ShowUnits());
        screen._playerButton.OnClick.Wire(screen, it => it.ShowPlayer());

        var pages = body.AddElement("Pages").Stretch(new Padding(0, Head + TabsHeight + 8, 0, 0));
        screen._upgradeBase = AddBasePage(pages);
        screen._upgradeUnits = AddUnitsPage(pages);
        screen._upgradePlayer = pages.AddPlayerUpgrades();
        // All three pages lie in the same place, so they start switched off and one shows only
        // after it has been switched on. This must come after the last page is added, or that page
        // would stay visible.
        foreach (var page in pages.Object.Children) page.SetActive(false);
    }

    public static void BuildUnitInfo(BaseUnitUpgradeInfoScreen screen)
    {
        // The title is empty because the popup's title label is handed to UnitInfoUI below as the
        // unit's name.
        var popup = AddSheet(screen, "");
        screen._topPanel = popup.Body.AddUpgradeTopPanel();

        // The frame ends at 270 + 400 = 670 and the stats start at 682. Changing the height here
        // means changing the 412 further down as well.
        var frame = popup.Body.AddImage("Frame", Skin.Plate).AlongTop(400, Head, sides: 4);
        var stage = frame.Rect.AddElement("Stage").Sized(330).At(Anchor.Left, 16, 20);
        // One set of rays serves every rarity from Rare upwards. The colour map gives the lower
        // ones null instead.
        var rays = stage.AddRays(340).Object;
        var rarity = frame.AddLabel("Rarity", "", TextStyles.Button, Anchor.Left).Stretch(370, 30, 24, 290);
        screen._descriptionLabel = frame.AddParagraph("Description", "", Anchor.TopLeft).Stretch(370, 120, 24, 24);
        screen._descriptionLabel.Style = TextStyles.Caption with { Size = 34 };
        screen._info = frame.Object.Add(new UnitInfoUI
        {
            _titleLabel = popup.Title,
            _illustration = stage.AddIcon("Picture", null, 260),
            _levelLabel = stage.AddLabel("Level", "", TextStyles.Button).AlongBottom(70, -34),
            _rarity = rarity.Object.Add(new RarityUI { _label = rarity }),
            _unitFrameView = frame.Object.Add(new UnitFrameView
            {
                _uiGradient = frame,
                _colorMap = Enum.GetValues<ShardRarity>().ToDictionary(it => it, it => new FrameRarityData(
                    it >= ShardRarity.Rare ? rays : null, RarityColors[(int)it], UpgradeWidgets.Velvet)),
            }),
        });

        // The lower 200 stay free for the row of buttons, which is 160 high.
        var stats = popup.Body.AddColumn("Stats", spacing: 4).Stretch(0, Head + 412, 0, 200);
        screen._stats = [stats.AddStatRow("Stat", height: 108)];
        (screen._upgradeButton, screen._skipTimeButton) = AddButtons(popup.Body, obeysTutorial: false);
    }

    /// <summary>
    /// The start of both sheets: it adds the restart component, then makes a popup of the common
    /// height and moves it 40 below the centre.
    /// </summary>
    private static PopupFrame AddSheet(UIScreenBase screen, string title)
    {
        screen.Object.Add(new CloseScreenOnWorldRestart());
        var popup = screen.AsPopup(title, SheetHeight);
        popup.Sheet.On(Anchor.Center, 0, -40);
        return popup;
    }

    /// <summary>
    /// The caller picks what the dot reports through the flag it sets on the component. The badge
    /// is made here, since it needs the tab as its parent, and becomes the dot's view.
    /// </summary>
    private static TextButton AddTabWithDot(Row tabs, string key, BaseUpgradeNotification dot)
    {
        var tab = tabs.AddTab(key);
        tab.Object.Add(dot)._view = BaseWidgets.SmallBadge(tab);
        return tab;
    }

    /// <summary>
    /// Returns the buy button first although the skip button is built first, and callers take the
    /// pair apart in that order. The tutorial flag is true for the base, but false on the unit's
    /// sheet, because the unit's card in the list already carries it.
    /// </summary>
    private static (BaseUpgradeButton, BaseSkipUpgradeTimeButton) AddButtons(Rect page, bool obeysTutorial)
    {
        // Neither moves when the other comes or goes, or the next tap on the price would take a ticket.
        var row = page.AddElement("Buttons").AlongBottom(160);
        // The centre at -309 and a width of 210 put the right edge at -204. The buy button begins
        // at -200, so 4 are left between them.
        var skip = row.AddElement("Hour").Sized(210, 140).On(Anchor.Center, -309).AsSkipButton();
        var buy = row.AddElement("Buy").Sized(400, 160).On(Anchor.Center).AsUpgradeButton(obeysTutorial: obeysTutorial);
        return (buy, skip);
    }

    private static UpgradeBaseUI AddBasePage(Rect pages)
    {
        // The stats begin 20 below the info plate, at 420. The name is added to the plate here and
        // takes the strip from 16 to 86, which AddBaseInfo leaves free above its facts.
        var page = pages.AddElement("Base").Stretch();
        var info = page.AddBaseInfo();
        var stats = page.AddColumn("Stats", spacing: 6).Stretch(0, BaseWidgets.BaseInfoHeight + 20, 0, 200);
        var (buy, skip) = AddButtons(page, obeysTutorial: true);
        return page.Add(new UpgradeBaseUI
        {
            _baseInfo = info,
            _baseNameLabel = info.AddLabel("Name", "", TextStyles.Button, Anchor.Left).Stretch(300, 16, 30, 314),
            _multiplierStat = stats.AddStatRow("Multiplier", height: 136),
            _gridCapacityStat = stats.AddStatRow("Tiles", height: 136),
            _energyBudgetStat = stats.AddStatRow("Energy", height: 136),
            _upgradeButton = buy,
            _skipTimeButton = skip,
        });
    }

    /// <summary>
    /// Builds one category holding one unit and hands each over as a list of one.
    /// </summary>
    private static UpgradeUnitsUI AddUnitsPage(Rect pages)
    {
        var list = pages.AddList("Units");
        var category = list.Content.AddColumn("Category", spacing: 0).Sized(800, 500);
        // Width stays at 800 and only the height follows the content. The grid below has the same
        // setting, so the category can grow with its cards.
        category.Object.Add(new FitSize { FitsWidth = false });
        var title = category.AddLabel("Title", "", TextStyles.Heading, Anchor.Left).Sized(800, 56);

        // Each cell is 134 higher than a card, which leaves room under the card for the buy button
        // of 130.
        var cards = category.AddGrid("Cards", columns: 3).Sized(800, 450);
        (cards.CellSize, cards.Spacing, cards.AlignsLastLine) = (new(260, UnitCard.Height + 134), new(12, 8), false);
        cards.Object.Add(new FitSize { FitsWidth = false });

        var view = category.Object.Add(new UnitsCategoryUI { _titleLabel = title, _units = [AddUnit(cards)] });
        return list.Object.Add(new UpgradeUnitsUI { _categories = [view] });
    }

    /// <summary>
    /// One cell of the grid. The plate with the question mark and the card share the top of the
    /// cell, and UnitUpgradesUI gets the plate as its hidden view. The card's own button opens the
    /// unit's info, while the buy button sits apart at the bottom.
    /// </summary>
    private static UnitUpgradesUI AddUnit(Grid cards)
    {
        var cell = cards.Rect.AddElement("Unit");
        cell.Add(new UpgradableUI());
        var back = cell.AddImage("Back", Skin.Plate, Palette.Grey).Sized(UnitCard.Width - 12, UnitCard.Height - 16)
            .At(Anchor.Top, 0, -6);
        back.AddLabel("Sign", "?", TextStyles.Banner).Stretch();

        var card = cell.AddUnitCard("Card", withEnergy: false);
        card.Object.Rect.At(Anchor.Top);
        return cell.Add(new UnitUpgradesUI
        {
            _cardView = card,
            _unitInfoButton = card.button,
            _hiddenView = back.Object,
            _lockedView = cell.AddIcon("Lock", Icons.Lock, 76).At(Anchor.Top, 66, -UnitCard.Height + 96).Object,
            _upgradeButton =
                cell.AddElement("Buy").Sized(240, 130).At(Anchor.Bottom).AsUpgradeButton(obeysTutorial: true),
        });
    }
}
