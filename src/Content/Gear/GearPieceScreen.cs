/*
 * Lays out the popup of one piece and, hidden inside it, the question before a reset. Build fills
 * the fields of GearInfosPopup through AddHead and AddButtons, and stores what AddResetView
 * returns. Clicks in the popup go to GearInfosPopup, but closing or confirming the question goes
 * to its own ResetGearView. Both price places and the balance take their currency from
 * GearInstance.Currency, so they stay in step.
 */
namespace Grimhold.Content;

/// <summary>The popup of one piece, and the question before it is taken apart.</summary>
internal static class GearPieceScreen
{
    public static void Build(GearInfosPopup screen)
    {
        var popup = screen.AsScenePopup("", 1290);
        var body = popup.Body;
        screen.Title = popup.Title;
        AddHead(body, screen);

        // The head ends at 340 and the stats begin 16 lower, ending at 596; the comparison follows
        // at 604. Moving one means moving those below.
        var lines = body.AddCard("Stats").AlongTop(240, 356).AddColumn("Lines", spacing: 4).Stretch(36, 22, 30, 30);
        lines.Align = Anchor.Center;
        screen.StatInfo = [lines.AddStatLine(Palette.Ink, UpgradeWidgets.Gain)];
        screen.Comparison = body.AddParagraph("Comparison", "").AlongTop(110, 604, sides: 10);

        var costs = body.AddRow("Costs").AlongBottom(88, 176);
        screen.ShardView = costs.AddShardCounter();
        // Reads the label out of the counter just made, so it has to come after ShardView is set.
        screen.ShardCount = screen.ShardView.Amount!;
        costs.AddBalance(GearInstance.Currency);
        var hint = body.AddParagraph("MergeHint", "gear_merge_for_levels").AlongBottom(96, 276);
        screen.RarityMaxText = hint.Object;

        AddButtons(body, screen);
        screen.ResetGearView = AddResetView(screen);
    }

    private static void AddHead(Rect body, GearInfosPopup screen)
    {
        // The head itself serves as the rarity background, so it gets no sprite here.
        var head = screen.RarityBackground = body.AddImage("Head", null).AlongTop(340, sides: 4);
        screen.GearView = head.AddGearCard("Card", 290).At(Anchor.Left, 24);
        screen.SelectFX = screen.GearView.Rect.AddEffect("Burst", Effects.ScreenBurst);
        // The texts start at 340, past the card, which ends at 24 + 290 = 314. The right inset of
        // 130 keeps this line and the level clear of the bin, which takes 16 + 104 = 120; the
        // description starts below the bin and can run wider.
        screen.RarityText = head.AddLabel("Rarity", "", TextStyles.Button, Anchor.Left).Stretch(340, 24, 130, 240);
        screen.Level = head.AddLabel("Level", "", TextStyles.Amount, Anchor.Left).Stretch(340, 100, 130, 180);
        screen.Description = head.AddParagraph("Description", "", Anchor.TopLeft).Stretch(340, 176, 20, 16);
        screen.Description.Color = Palette.Ink;
        head.AddIconButton("Reset", Icons.Bin, ButtonColor.Red).Sized(104, 108).At(Anchor.TopRight, -16, -20)
            .OnClick.Wire(screen, it => it.OnResetClicked());
    }

    private static void AddButtons(Rect body, GearInfosPopup screen)
    {
        screen.SelectButton =
            body.AddButton("Equip", "gear_equip", ButtonColor.Blue).Sized(410, 150).At(Anchor.BottomLeft);
        screen.SelectButton.OnClick.Wire(screen, it => it.OnSelectClicked());
        // Has the same size and place as the equip button, so the two are alternatives and only
        // one should be visible at a time. Neither is hidden here.
        screen.UnSelectButton =
            body.AddButton("Unequip", "gear_unequip", ButtonColor.Grey).Sized(410, 150).At(Anchor.BottomLeft);
        screen.UnSelectButton.OnClick.Wire(screen, it => it.OnUnSelectClicked());

        var upgrade = body.AddButton("Upgrade", "").Sized(410, 150).At(Anchor.BottomRight);
        upgrade.AddLabel("Caption", "gear_upgrade", TextStyles.Caption).AlongTop(44, 14, sides: 30);
        upgrade.AddIcon("Cash", Icons.Of(GearInstance.Currency), 60).On(Anchor.Center, -74, -10);
        // The button's own label carries the price, so the caption above is a separate label. The
        // inset of 170 leaves room for the coin, whose right edge is at 205 - 74 + 30 = 161.
        upgrade.Label.Stretch(170, 54, 30, 34).Style = TextStyles.Amount;
        upgrade.Label.Align = Anchor.Left;
        upgrade.OnClick.Wire(screen, it => it.OnUpgradeClicked());
        (screen.UpgradeButton, screen.UpgradePrice) = (upgrade, upgrade.Label);

        // Takes the upgrade button's exact place and cannot be pressed: it only tells that no
        // level is left to buy.
        var maxed = body.AddButton("Maxed", "gear_maxed", icon: Icons.Check).Sized(410, 150).At(Anchor.BottomRight);
        maxed.Interactable = false;
        screen.MaxedButton = maxed.Object;
    }

    private static ResetGearView AddResetView(GearInfosPopup screen)
    {
        var popup = screen.AddPopup("gear_reset_title").Stacked(spacing: 24).Hidden();
        // A negative inset makes the curtain reach 400 beyond its parent on each side.
        popup.Curtain.Stretch(-400);
        var trade = popup.Body.AddRow("Trade").Sized(840, 240);
        var card = trade.AddGearCard("Card");
        trade.AddIcon("Arrow", Icons.ArrowRight, 80).Color = Palette.Orange;
        // No icon yet, as the shard depends on the kind of the piece; the GearShardItemView below
        // gets hold of the icon. The cash icon is fixed.
        var shards = trade.AddSlot("Shards", null);
        var cash = trade.AddSlot("Cash", Icons.Of(GearInstance.Currency));
        popup.Body.AddParagraph("Warning", "gear_reset_warning").Sized(800, 240).Fitting();

        var view = popup.Object.Add(new ResetGearView
        {
            GearView = card,
            ShardItemView = shards.Object.Add(new GearShardItemView { TypeIcon = shards.Icon }),
            ShardsEarned = shards.Amount,
            SoftEarned = cash.Amount,
        });
        popup.Close.OnClick.Wire(view, it => it.OnCloseClicked());
        popup.Body.AddButton("Confirm", "gear_reset", ButtonColor.Red).Sized(480, 150)
            .OnClick.Wire(view, it => it.OnConfirmClicked());
        return view;
    }
}
