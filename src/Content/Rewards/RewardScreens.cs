using HelperSystems.DooberSystem;

namespace Grimhold.Content;

/// <summary>The layouts of the reward cards view and of the screen on which icons fly.</summary>
internal static class RewardScreens
{
    private static readonly Color RayColor = Palette.Violet.Towards(Color.White, 0.45f).WithAlpha(0.55f);

    /// <summary>Its edges blur, so that it can be stretched to any hand of cards.</summary>
    private static readonly Sprite Glow = new(100, 100, canvas =>
        canvas.DrawOval(50, 50, 30, 26, Brush.Blurred(0x8A4CF0, 9, 0.7f)))
    { IsBlurry = true };

    public static void BuildCards(RewardCardsView view)
    {
        // Cards may be dealt in the middle of a fight, and can outlive a change of world.
        view.Object.Add<PauseOnEnable>();

        // Without the dimmer the cards would lie on a screen that still looks as if it could be pressed.
        view.AddImage("Shade", null, Palette.Night.Faded(0.8f)).Stretch();
        view._dimmer = view.Put("Dimmer", new Image { Color = Palette.Night }).Stretch();
        view._bgButton = view._dimmer.Object.Add(new Button { PressedScale = 1 });

        // The spread gives the frame its height; the band and what stands above and below it follow.
        var frame = view.Object.AddElement("Frame").Between(Anchor.Left, Anchor.Right);
        frame.Position = new Vector2(0, 60);
        var band = AddBand(frame);
        (view._cardsBg, view._newParticle) = (band.Transform, band.AddHiddenEffect("Motes", Effects.RewardMotes));
        view._cardsGlowImage = band.AddImage("Glow", Glow).Stretch(-160, -60, -160, -60);
        view._cardsGlowImage.AddsLight = true;
        band.Put("Window", new Mask()).Stretch(0, 11, 0, 11).AddRays(1700).Color = RayColor;
        band.AddRibbon("reward_title");
        view._cardParent = frame.Put("Cards", new CardSpread { Frame = frame }).At(Anchor.Center, 0, -20);

        view._claimButton = frame.AddButton("Claim", "reward_claim").On(Anchor.Bottom, 0, -20);
        view._claimButton.Object.Add<EscapeAnswer>();
        var hint = frame.AddLabel("Hint", "reward_tap_hint", TextStyles.Caption).Sized(900, 50)
            .On(Anchor.Bottom, 0, -136);
        view._claimInfo = hint.Object.Add(new PopIn()).Object;
    }

    public static void BuildDoobers(DooberScreen screen) => screen._dooberCollectionView =
        screen.Put("Icons", new DooberCollectionView { _dooberViewTypes = [DooberTemplate()] }).Stretch();

    private static Rect AddBand(Rect frame)
    {
        var band = frame.AddImage("Band", null, Palette.Navy).Stretch();
        band.LowerColor = Palette.Night;
        band.AddImage("Upper ink", null, Palette.Ink).AlongTop(22, -11);
        band.AddImage("Upper trim", null, Palette.Gold).AlongTop(10, -5).LowerColor = Palette.Orange;
        band.AddImage("Lower ink", null, Palette.Ink).AlongBottom(22, -11);
        band.AddImage("Lower trim", null, Palette.Gold).AlongBottom(10, -5).LowerColor = Palette.Orange;
        return band.Rect;
    }

    private static DooberViewBase DooberTemplate()
    {
        var icon = SceneObject.Template("Flying icon").Rect;
        return icon.Add(new SimpleRewardDooberView
        {
            _imageComponent = icon.Add(new Image { CatchesInput = false }),
            _finalParticle = icon.AddHiddenEffect("Landing", Effects.IconLanding),
            _dooberRandomRangeX = new(-70, 70),
            LandingSound = SoundKeys.Pickup,
        });
    }
}
