/*
 * Builds the prestige menu on the prestige controller's object and hands its changing parts to the
 * view. AddTo creates the menu and gives it a CanvasPrestige; Fill lays out the popup and wires
 * the claim button to that component.
 */
namespace Grimhold.Content;

/// <summary>The menu after the last world: the round that is done, its gems, and what the next one brings.</summary>
public static class PrestigeMenu
{
    public static PrestiegeUIController AddTo(Scene scene, PrestigeController prestige)
    {
        var view = prestige.Object.Add(new PrestiegeUIController());
        view.menu = scene.AddMenu(
            "Prestige", "prestige_title", (_, popup) => Fill(popup, view), height: 1500, closable: false);
        // Fill reads view.menu and requires this component on it, so the popup's contents must not
        // be built before both statements have run.
        view.menu.Object.Add<CanvasPrestige>();
        return view;
    }

    private static void Fill(PopupFrame popup, PrestiegeUIController view)
    {
        // Offsets run down from the top: emblem 0 to 380, label 385 to 475, reward 495 to 665,
        // card 695 to 1025, stars from 1045. A taller piece means moving those below it.
        var body = popup.Body;

        body.AddRays(620).On(Anchor.Top, 0, -190);
        var emblem = body.AddIcon("Emblem", null, 380).On(Anchor.Top, 0, -190);
        emblem.Rect.AddEffect("Twinkle", Effects.ScreenTwinkle).Running();
        var complete = body.AddLabel("Complete", "", TextStyles.Title).AlongTop(90, 385);

        var reward = body.AddImage("Reward", Skin.Hollow).At(Anchor.Top, 0, -495).Sized(520, 170);
        reward.AddIcon("Gem", Icons.Gem, 140).At(Anchor.Left, 36);
        var amount = reward.AddLabel("Amount", "", TextStyles.Banner).Stretch(180, 10, 30, 14);

        var next = body.AddCard("Next").AlongTop(330, 695);
        next.AddIcon("Skull", Icons.Skull, 90).At(Anchor.TopLeft, 30, -22);
        var unlocked = next.AddLabel("Unlocked", "", TextStyles.Heading).Stretch(130, 26, 40, 220);
        next.AddParagraph("Explanation", "prestige_explanation").Stretch(36, 112, 36, 34);

        body.AddPrestigeStars().At(Anchor.Top, 0, -1045);

        var claim = body.AddButton("Claim", "prestige_claim").At(Anchor.Bottom).Sized(520, 156);
        claim.Require<PressAnswer>().Click = SoundKeys.Reward;
        claim.OnClick.Wire(view.menu.Require<CanvasPrestige>(), canvas => canvas.OnPrestige());

        (view.topImage, view.completeText) = (emblem, complete);
        (view.rewardText, view.nextModeUnlockText) = (amount, unlocked);
    }
}
