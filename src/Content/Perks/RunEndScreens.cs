/*
 * Lays out the loss and win screens of a run and stores the parts they drive in their fields. Both
 * show the same summary of world, time and kills, made by AddResult. The loss adds the perks at
 * stake and two ways to pay for a revival, the win adds a trophy, the rewards and a button to go
 * on.
 */
namespace Grimhold.Content;

/// <summary>The layouts of the two ends of a run.</summary>
internal static class RunEndScreens
{
    public static void BuildLoss(RogueliteLosePanel screen)
    {
        var body = screen.AsPopup("hero_knocked_out", closable: false).Stacked(spacing: 24).Body;
        screen._result = body.AddResult();

        var hollow = body.AddImage("Perks", Skin.Hollow).Sized(840, 450);
        // Four cells of 190 take 760 of the 840 units, and two rows take 380 of the 450. That
        // holds eight cards, as many as PerksContent has perks.
        var cards = hollow.AddGrid("Cards", columns: 4, cell: 190);
        cards.Align = Anchor.Center;
        // One hidden card, handed to the screen as the sample for the perks it shows.
        screen._buffView = cards.AddSmallPerkCard("Perk").Hidden();

        body.AddLabel("Offer", "perks_revive", TextStyles.Heading).Sized(840, 80);
        var buttons = body.AddRow("Buttons").Sized(840, PurchaseWidgets.Size.Y);
        screen._gemButton = buttons.AddLootPurchase("Gems").Silent();
        screen._rewardedButton = buttons.AddVideoPurchase("Video", AdsPlacementType.ReviveWithPerks).Silent();

        screen._costText = body.AddParagraph("Cost", "").Sized(800, 150).Fitting();
        screen._closeButton = body.AddButton("Give up", "perks_give_up", ButtonColor.Red).Sized(400, 128);
    }

    public static void BuildWin(RogueliteWinPanel screen)
    {
        var popup = screen.AddSheet("perks_won", closable: false).Stacked(spacing: 24);
        var body = popup.Body;
        var stage = body.AddStage(360, raysSize: 520);
        var trophy = stage.AddIcon("Trophy", Icons.Trophy, 280);
        screen._result = body.AddResult();

        var rewards = body.AddRow("Rewards").Sized(840, 150);
        (screen.RewardCoinsLabel, screen.RewardGemsLabel) = (AddReward("Coins"), AddReward("Gems"));
        // AddReward returns the label, whose parent is the card around it. The label must stay a
        // direct child of the card, or the wrong object would be taken as the container.
        screen.RewardCoinsContainer = screen.RewardCoinsLabel.Object.Parent!;
        screen.RewardGemsContainer = screen.RewardGemsLabel.Object.Parent!;

        body.AddParagraph("Note", "perks_new_run").Sized(800, 130).Fitting();
        var onward = body.AddButton("Continue", "perks_onward").Sized(480, 150);
        // The sheet is built without a way to close it, so that falls to this button, which also
        // carries the EscapeAnswer.
        onward.OnClick.Wire(screen, s => s.UI_Close());
        onward.Object.Add<EscapeAnswer>();
        // Comes last because it needs the finished parts, passed in the order they stand on the
        // sheet.
        screen.Celebrates(popup, trophy, screen._result, rewards, onward);

        Label AddReward(string name) =>
            rewards.AddCard(name).Sized(390, 150).AddLabel("Amount", "", TextStyles.Title).Stretch(20, 10, 20, 16);
    }

    private static RogueliteResultView AddResult(this Rect parent)
    {
        var result = parent.Put("Result", new RogueliteResultView()).Sized(840, 190);
        result._worldText = result.AddLabel("World", "", TextStyles.Heading with { Size = 52 }).AlongTop(84);

        // With 84 for the world's name and 90 for this row, 16 of the 190 units stay free between
        // them.
        var counters = result.AddRow("Counters", spacing: 40).AlongBottom(90);
        result._currentDurationText = counters.AddCounter("Time", Icons.Clock).Sized(290, 88).Label;
        result._killedEnemyText = counters.AddCounter("Kills", Icons.Skull).Sized(290, 88).Label;
        return result;
    }
}
