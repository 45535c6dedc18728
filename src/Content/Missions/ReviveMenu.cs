/*
 * Makes the offer to revive, with a countdown dial, the payments and a button to decline. AddTo
 * puts the controller with its times on the holder and registers the menu. Fill then builds the
 * content, hands the controller the widgets it drives, and sends the answers to a CanvasRevive,
 * which it also puts on the scene's UIManager.
 */
namespace Grimhold.Content;

/// <summary>The offer to go on after the hero or the brain has fallen in a mission.</summary>
internal static class ReviveMenu
{
    private const float SecondsToDecide = 8;
    private const float SecondsBeforeNoThanks = 1.5f;

    public static void AddTo(Scene scene, SceneObject holder)
    {
        var revive = holder.Add(new ReviveController
        {
            cdTimer = SecondsToDecide,
            readingTimer = UIScreenBase.TimeToRead,
            noThanksTimer = SecondsBeforeNoThanks,
        });

        // The menu does not pause the game and cannot be closed, so it has to be left through an
        // answer or by the controller.
        revive.reviveMenu = scene.AddMenu(
            "Revive", "mission_revive", (_, popup) => Fill(popup, revive), height: 1130, pause: false, closable: false);
    }

    private static void Fill(PopupFrame popup, ReviveController revive)
    {
        // The mode is read when the popup is filled, and it decides between the brain and the hero
        // for both picture and text.
        var (body, isProtector) = (popup.Body, GameModeController.isInMissionProtector);
        // Three discs make a ring: the gold one is 400 - 2 * 12 = 376 across and the middle covers
        // 400 - 2 * 46 = 308 of it, so a band of 34 shows the time. The middle has to be added
        // after the gold.
        var dial = body.AddImage("Dial", Skin.Disc, Palette.Navy).Sized(400).At(Anchor.Top, 0, -20);
        revive.fillImg = dial.AddImage("Time left", Skin.Disc, Palette.Gold).Stretch(12);
        revive.fillImg.FillMode = FillMode.Clockwise;
        dial.AddImage("Middle", Skin.Disc, Palette.Navy).Stretch(46);
        dial.AddIcon("Picture", isProtector ? LootType.Brain_1.Icon() : Icons.Heart, 250);
        revive.cdText = dial.AddLabel("Seconds", "", TextStyles.Banner).Sized(200, 140);
        body.AddParagraph("Line", isProtector ? "mission_revive_brain" : "mission_revive_hero").AlongTop(150, 450, 20);

        // A mission's display does not show the gems that the player owns, and he has only seconds to decide.
        var gems = body.AddCounter("Gems owned", Icons.Gem).Sized(200, 72).At(Anchor.TopRight, -4, -10);
        var amount = gems.Object.Add(new CustomLootBarUI { amountText = gems.Label, zeroText = "0" });
        gems.Object.Add(new CustomLootBar { lootType = LootType.Gem_1, customLootBarUI = amount });

        var offer = popup.Object.Add(new CanvasRevive());
        // Has to run before the lines below, which read the purchase buttons from the offer.
        body.AddRow("Buttons").AlongBottom(PurchaseWidgets.Size.Y, 160)
            .AddPayments(offer, AdsPlacementType.ReviveDM, PurchaseWidgets.Size);

        offer.rewardedPurchaseButton.onPurchaseComplete.Wire(offer, it => it.Revive());
        var decline = body.AddLeave("No thanks", "mission_no_thanks", ButtonColor.Blue);
        decline.OnClick.Wire(offer, it => it.NoThanks());

        (revive.rvButton, revive.gemsButton) = (offer.rewardedPurchaseButton, offer.lootPurchaseButton);
        (revive.noThanksObject, revive.answers) = (decline.Object, popup.Object.Add<Group>());
        revive.Object.Scene!.Find<UI.Legacy.UIManager>()!._revive = offer;
    }
}
