/*
 * Builds the two screens around a timed survival. AddStartCount makes its own canvas with a hidden
 * number and returns the controller that counts down on it. BuildResults instead fills a screen
 * that it is given, storing the texts and buttons in that screen's fields and sending both answers
 * back to it.
 */
namespace Grimhold.Content;

/// <summary>The countdown before a timed survival, and its results.</summary>
internal static class SurvivalScreens
{
    public static DMStartController AddStartCount(Scene scene, SceneObject owner)
    {
        // Takes no input, so the number can lie over the controls without catching touches.
        var canvas = scene.Add("Start count").Add(new Canvas { Order = CanvasOrders.Fight, TakesInput = false });
        var number = canvas.AddLabel("Number", "", TextStyles.Banner with { Size = 200 }).Sized(760, 280)
            .On(Anchor.Center, 0, 330).Hidden();

        // Counts from 3. Added to a scale of 1, the curve takes the number from 0.4 up to 1.3,
        // back to 1 and down to 0.9 at the end.
        return owner.Add(new DMStartController
        {
            startCD = 3,
            cdText = number,
            cdTransformChangeWithTimeAction = number.Object.Add(new TransformChangeWithTimeAction
            {
                updateScale = true,
                additiveScaleValue = Vector3.One,
                scaleChangeTime = 0.7f,
                scaleChangeCurve = Curve.Smooth((0, -0.6f), (0.2f, 0.3f), (0.4f, 0), (1, -0.1f)),
            }),
        });
    }

    public static void BuildResults(CanvasDMResult screen)
    {
        var popup = screen.AsPopup("mission_survival", closable: false).Stacked();
        var body = popup.Body;
        body.AddEmblem(Icons.Gem);
        body.AddLabel("Caption", "mission_collected", TextStyles.Heading).Sized(840, 70);

        var amounts = body.AddImage("Reward", Skin.Hollow).Sized(560, 160)
            .AddRow("Amounts").Stretch();

        screen.collectedCountText = amounts.AddLabel("Collected", "", TextStyles.Banner).Sized(220, 130);
        screen.plusCountText = amounts.AddLabel("Doubled", "", TextStyles.Banner with { LowerColor = Palette.Green })
            .Sized(260, 130);

        screen.plusCountText.Object.Add(new PopIn { From = 0.2f });
        screen.gearShardItemView = body.AddShardStrip();

        screen.rvButton = body.AddDouble(AdsPlacementType.X2GemsDM);
        screen.rvButton.onPurchaseComplete.Wire(screen, it => it.RewardedClaimX2());
        var leave = body.AddLeavePlace().AddLeave("No thanks", "mission_no_thanks", ButtonColor.Blue);
        leave.OnClick.Wire(screen, it => it.NoThanks());
        screen.noThanksObject = leave.Object;
        // Hangs on the popup's frame and not in the body, so it takes no place among the stacked
        // rows.
        popup.Rect.AddEffect("Confetti", Effects.ScreenConfetti).Running();
    }
}
