/*
 * Fills the raid planning screen and two prompts with widgets, and hands these to the fields which
 * the screens' own logic reads. BuildLists stacks a top panel, three pages and a row of tabs in
 * one popup. The two list pages take their rows from templates: a row method lays out one card,
 * AddRow supplies what both kinds of card share, and AddRows keeps that card inactive as the
 * list's prefab. Texts given as "" are left for the logic to fill.
 */
namespace Grimhold.Content;

/// <summary>The screen on which raids are planned, and the two prompts about the player's own defence.</summary>
internal static class OpponentScreens
{
    /// <summary>
    /// Both heights are used twice, for the strip itself and for the margin that keeps the content
    /// above it clear. A change here moves both.
    /// </summary>
    private const float TabHeight = 124;
    private const float FootHeight = 128;

    public static void BuildLists(BaseAttackScreen screen)
    {
        var popup = screen.AsPopup("raid_title", height: 1760);
        screen._topPanel = popup.Body.AddUpgradeTopPanel();
        // The wallet is found by name inside the panel just added, so the panel has to come first
        // and its child must keep that name.
        var power = screen._topPanel.Object.FindChild("Wallet")!.Rect.AddImage("Brain power", Skin.Pill).Sized(310, 72);
        // Puts the pill before the wallet's other children, though it was added after them.
        power.Object.SiblingIndex = 0;
        screen._ratingLabel = power.AddLabel("Amount", "", TextStyles.Amount with { Size = 36 }).Stretch(20, 4, 20, 8);

        // The pages stop 8 units short of the top panel and of the tabs: the lower margin is 124 +
        // 8 = 132.
        var pages = popup.Body.AddElement("Pages")
            .Stretch(new Padding(0, BaseWidgets.TopPanelHeight + 8, 0, TabHeight + 8));
        screen._attack = AddOpponents(pages.AddElement("Opponents").Stretch());
        screen._defence = new BaseDefenceUI();
        pages.AddElement("Attackers").Stretch().AddRows(screen._defence, AddAttackerRow, "raid_no_attacks");
        screen._player = pages.AddPlayerUpgrades();
        // No page is open at first. The loop must follow the last page added, or that page would
        // start out visible.
        foreach (var page in pages.Object.Children) page.SetActive(false);

        // After the pages, so that the dot lies over their lists.
        var tabs = popup.Body.AddRow("Tabs", spacing: 0).AlongBottom(TabHeight);
        (tabs.FillsAlong, tabs.FillsAcross) = (true, true);
        screen._attackButton = tabs.AddTab("raid_tab_attack");
        screen._defenceButton = tabs.AddTab("raid_tab_defence");
        screen._playerButton = tabs.AddTab("raid_tab_player");
        screen._defenceButton.AddRevengeDot();

        // AddOpponents put the refresh component on the foot of its page, so this finds the whole
        // strip again, league button included. The tutorial modifier gets it along with the close
        // button and the tabs.
        var foot = screen._attack._refresh.Object;
        screen.Object.Add(new BaseAttackScreenTutorialModifier
        {
            _disableObjects = [popup.Close.Object, tabs.Object, foot],
        });
    }

    /// <summary>
    /// The button doesn't close the prompt by itself; a press only calls Continue on the screen.
    /// </summary>
    public static void BuildWarning(BaseDefenceWarningScreen screen) => screen
        .AsIntro("raid_warning_title", RaidWidgets.Swords, "raid_warning_line", "raid_warning_go", buttonCloses: false)
        .Button.OnClick.Wire(screen, it => it.Continue());

    public static void BuildImprove(BaseImproveScreen screen) => screen
        .AsIntro("raid_improve_title", Icons.Shield, "raid_improve_line", "raid_improve_go", buttonCloses: false)
        .Button.OnClick.Wire(screen, it => it.GoImprove());

    /// <summary>
    /// Lays out the foot first, because the refresh component needs its button and timer, and then
    /// the list above it. The returned component also sits on the page, where AddRows put it.
    /// </summary>
    private static BaseAttackUI AddOpponents(Rect page)
    {
        var foot = page.AddElement("Refresh").AlongBottom(FootHeight);
        var league = foot.AddIconButton("League", Icons.Trophy, ButtonColor.Violet)
            .Sized(124, FootHeight).At(Anchor.Left);
        foot.Add(new BaseLeaderboardButton { _button = league.Object.Add<ClickableButton>() });

        foot.AddLabel("Caption", "raid_new_list", TextStyles.Note with { Size = 30 }).Stretch(140, 8, 276, 72);
        var timer = foot.AddProgressTimer("Timer");
        timer.Object.Rect.Stretch(new Padding(160, 60, 296, 24));

        // The button's own label serves as the price label, hence no text key. It is inset by 88
        // on the left and 84 on the right, between the gem and the restart icon.
        var buy = foot.AddPriceButton("Refresh", Icons.Gem, "", ButtonColor.Green).At(Anchor.Right);
        buy.Label.Stretch(88, 16, 84, 32);
        buy.AddIcon("Again", Icons.Restart, 56).At(Anchor.Right, -28, 8);

        var opponents = new BaseAttackUI
        {
            _refresh = foot.Add(new BaseAttackRefreshUI
            {
                _refreshButton = buy,
                _refreshTimer = timer,
                _refreshPriceLabel = buy.Label,
            }),
        };
        page.AddRows(opponents, AddOpponentRow, "raid_searching", new Padding(0, 0, 0, FootHeight + 8));
        return opponents;
    }

    private static BaseAttackItemUI AddOpponentRow(Rect page)
    {
        var row = AddRow(page, new BaseAttackItemUI(), "raid_attack", height: 184);
        var result = row.Object.AddElement("Result").Sized(230, 110).At(Anchor.Right, -22, 3);
        // The two plates fill the same place and differ in colour; the result component gets one
        // for each outcome. They are added before the amount, so that it lies over them.
        var (won, lost) = (AddPlate(result, Palette.Leaf), AddPlate(result, Palette.Coral));
        row._result = result.Add(new BaseAttackResultUI
        {
            _winViews = [won],
            _lostViews = [lost],
            _amountLabel = result.AddLabel("Amount", "", TextStyles.Amount).Stretch(12, 4, 12, 8),
        });

        row._tutorialBg = row.AddImage("Veil", Skin.Plate, Palette.Night.WithAlpha(0.45f)).Stretch(4).Hidden().Object;
        var hand = row._attackButton.AddIcon("Hand", Icons.Hand, 120).On(Anchor.Bottom, 40, 22).Hidden();
        // Unscaled time keeps the hand moving while the game's time is stopped.
        hand.Object.Add(new SinMovement { amplitude = new Vector3(0, 12, 0), speed = 6, unscaledTime = true });
        row._tutorialHand = hand.Object;
        return row;

        static SceneObject AddPlate(Rect result, Color color) =>
            result.AddImage("Plate", Skin.Plate, color).Stretch().Object;
    }

    private static BaseDefenceItemUI AddAttackerRow(Rect page)
    {
        var row = AddRow(page, new BaseDefenceItemUI(), "raid_revenge", height: 256);
        var line = row.Object.AddElement("Outcome").AlongBottom(64, 26, sides: 22);
        row._rating = line.AddRow("Stars", spacing: 0).Sized(132, 64).At(Anchor.Left).AsStars(44);
        row._timer = line.AddProgressTimer("Timer");
        row._timer.Object.Rect.Sized(230, 44).At(Anchor.Right, -4);

        var note = TextStyles.Note with { Size = 30 };
        // The labels start at 148, which is 16 past the stars' 132. "Robbed" ends 410 from the
        // right, because the amount takes up 246 to 402 there; "repelled" ends at 250, just clear
        // of the timer (4 + 230 = 234).
        var robbed = line.AddLabel("Robbed", "raid_robbed", note with { Color = 0xC8372F }, Anchor.Left);
        var repelled = line.AddLabel("Repelled", "raid_repelled", note with { Color = 0x2E8E2A }, Anchor.Left);
        // The outcome is the raider's, not the player's: a win shows "robbed" and a loss
        // "repelled".
        row._result = line.Add(new BaseAttackResultUI
        {
            _isOpponent = true,
            _winViews = [robbed.Stretch(148, 0, 410, 0).Object],
            _lostViews = [repelled.Stretch(148, 0, 250, 0).Object],
            _amountLabel = line.AddLabel("Amount", "", TextStyles.Amount with { Color = RaidWidgets.Loss }, Anchor.Left)
                .Sized(156, 64).At(Anchor.Right, -246),
        });
        return row;
    }

    /// <summary>
    /// Sets up the profile and the attack button for both kinds of row. The profile ends 22 + 132 =
    /// 154 below the top, so a height of 184 just holds it, while 256 leaves 102 for the outcome
    /// line of an attacker.
    /// </summary>
    private static T AddRow<T>(Rect page, T row, string buttonKey, float height) where T : BaseAttackDefenceItemUI
    {
        var card = page.AddCard("Row").Sized(800, height);
        row._profile = card.Rect.AddElement("Base").Sized(520, 132).At(Anchor.TopLeft, 22, -22).AsBaseProfile();

        var button = card.AddButton("Attack", buttonKey, ButtonColor.Red).Sized(240, 140).At(Anchor.TopRight, -18, -20);
        button.Label.Style = TextStyles.Caption;
        button.Label.Stretch(20, 12, 20, 80);
        // Caption and price share a button 140 high: the caption takes 12 to 60 from its top, the
        // price 54 to 114.
        row._priceLabel = button.AddLabel("Price", "", TextStyles.Amount).Stretch(20, 54, 20, 26);
        (row._attackButton, row._attackGroup) = (button, button.Object.Add(new Group()));
        // The row joins its card only here, so callers should reach for its Object through the
        // returned value.
        return card.Object.Add(row);
    }
}
