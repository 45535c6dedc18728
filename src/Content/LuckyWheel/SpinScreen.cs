/*
 * Builds the spin screen on one masked stage and hands the parts to LuckyWheelSpinScreen. AddWheel
 * makes both wheels, each with one inactive sample segment from AddSegment. AddButtons makes the
 * timer, the ways to spin and the button for the drop rates, and AsSpin turns each purchase button
 * into a spin button of one type. The layout relies on the measures of WheelLooks, so a change to
 * the size of the wheel or its slices has to be followed here.
 */
using Meta.LuckyWheel.UI.Screens;

namespace Grimhold.Content;

/// <summary>The spin screen: one wheel in front, the other peeking in from the side, and the ways to spin.</summary>
public static class SpinScreen
{
    /// <summary>
    /// How far the wheels' centres lie above the middle of the stage. The rays use it too, so they
    /// spread from behind the regular wheel.
    /// </summary>
    private const float WheelHeight = 170;

    /// <summary>
    /// "Small" starts at 1.05, where "Large" ends, so the change without a fade is smooth once
    /// "Large" has run its 0.3 seconds. The two values have to stay equal.
    /// </summary>
    private static readonly StateMachine Swelling = new StateMachine()
        .State("Rest")
        .State("Large", new TransformClip(0.3f).Scale("", (0, 1), (1, 1.05f)))
        .State("Small", new TransformClip(0.3f).Scale("", (0, 1.05f), (1, 1)))
        .OnTrigger(LuckyWheelView.ScaleUpTrigger, "Large", fade: 0)
        .OnTrigger(LuckyWheelView.ScaleDownTrigger, "Small", fade: 0);

    public static void Build(LuckyWheelSpinScreen screen)
    {
        screen.AddBackdrop(0x4A2E96, Palette.Night);
        var stage = screen.Put("Stage", new Mask()).Sized(1080, 1920);
        stage.AddRays(1500).On(Anchor.Center, 0, WheelHeight).Color = Palette.Gold.WithAlpha(0.45f);

        // The wheel's left edge lies at 910 - 440 = 470 and the stage ends at 540, so 70 units of
        // it peek in and the mask cuts off the rest.
        screen.wheelPremium = AddWheel(stage, "Premium", Palette.Gold, Icons.Crown, [Palette.Violet, 0x6A45C8])
            .On(Anchor.Center, 910, WheelHeight);
        screen.wheelRegular = AddWheel(stage, "Regular", Palette.Coral, Icons.Star, [Palette.Sky, Palette.Teal])
            .On(Anchor.Center, 0, WheelHeight);
        // Both titles have the same place and would cover each other, so the screen gets them in
        // separate lists, to show with the wheel they belong to.
        screen.regularViews = [AddTitle(stage, "lucky_wheel_title")];
        screen.premiumViews = [AddTitle(stage, "lucky_wheel_premium")];
        screen.closeButtons = [stage.AddCloseButton().On(Anchor.TopRight, -90, -150)];
        screen.tutorialElement = AddButtons(screen, stage);
    }

    /// <summary>
    /// What AddRibbon returns lies inside a parent. That parent is placed and returned, so
    /// switching it on or off takes the whole ribbon along.
    /// </summary>
    private static SceneObject AddTitle(Mask stage, string key) =>
        stage.AddRibbon(key, 700).Rect.ParentRect!.On(Anchor.Top, 0, -160).Object;

    private static LuckyWheelView AddWheel(Mask stage, string name, Color rim, Sprite emblem, Color[] sliceColors)
    {
        var wheel = stage.Put(name, new LuckyWheelView()).Sized(WheelLooks.Size);
        // The swelling animates this body, so the scale of the wheel's own object, which the
        // screen places, stays untouched.
        var body = wheel.Rect.AddElement("Body").Stretch();
        wheel.spinAnim = body.Add(new Animator { Machine = Swelling, InRealTime = true });

        // A short run-up, and a long slowing down.
        wheel.spinCurve = new(new(0, 0), new(0.12f, 0.2f, 2.6f, 2.6f), new(1, 1));

        // Only the disc is given out as rotatable. Rim, hub and pointer are its siblings, so they
        // stand still while the slices turn.
        var disc = body.AddElement("Disc").Stretch();
        (wheel.rotatable, wheel.segmentSample) = (disc.Transform, AddSegment(disc, sliceColors));
        body.AddImage("Rim", WheelLooks.Rim(rim)).Stretch();
        body.AddImage("Hub", Skin.RoundButton(rim)).Sized(156, 160)
            .AddIcon("Emblem", emblem, 96).On(Anchor.Center, 0, 8);

        // The hinge has no size and sits at the top of the wheel, with the picture hanging from
        // it. Turning arrowView therefore swings the pointer about this point and not about the
        // middle of its picture.
        var hinge = body.AddElement("Pointer").Sized(0).On(Anchor.Top, 0, 4);
        hinge.AddIcon("Picture", WheelLooks.Pointer, 160).On(Anchor.Center, 0, -32);
        wheel.arrowView = hinge.Transform;
        wheel.spinVfx = body.AddEffect("Twinkle", Effects.ScreenTwinkle).Running().Object;
        // The effect is set running but its object is off, so it shows only once spinVfx is
        // activated.
        wheel.spinVfx.SetActive(false);
        return wheel;
    }

    private static LuckyWheelSegmentView AddSegment(Rect disc, Color[] sliceColors)
    {
        // The segment spans the whole disc, so turning it carries its icon, amount and separator
        // around the middle of the wheel.
        var segment = disc.AddElement("Segment").Stretch();
        segment.Object.SetActive(false);
        var (fill, jackpot, highlight) = (
            AddSlice("Fill", Color.White), AddSlice("Jackpot", Palette.Gold),
            AddSlice("Highlight", Color.White.WithAlpha(0.55f)).Hidden());

        // A point without size in the middle. The line is 400 long and its centre lies 200 above,
        // so it runs from the middle to 400, the radius of WheelLooks.Slice, and turning the point
        // turns the line like a clock's hand.
        var separator = segment.AddElement("Separator").Sized(0);
        separator.AddImage("Line", null, Palette.Ink).Sized(7, 400).On(Anchor.Center, 0, 200);

        // Measured from the middle, the icon reaches from 215 to 345 and the amount from 154 to
        // 218, which keeps both between the hub, about 80 in radius, and the edge of the slices at
        // 400.
        return segment.Add(new LuckyWheelSegmentView
        {
            segmentSliceFill = fill,
            jackpotBg = jackpot,
            highlight = highlight,
            sliceColors = sliceColors,
            segmentEndSeparator = separator.Transform,
            rewardIcon = segment.AddIcon("Icon", null, 130).On(Anchor.Center, 0, 280),
            rewardAmount = segment.AddLabel("Amount", "", TextStyles.Amount with { Size = 44 })
                .Sized(140, 64).On(Anchor.Center, 0, 186),
        });

        Image AddSlice(string name, Color color)
        {
            var slice = segment.AddImage(name, WheelLooks.Slice, color).Stretch();
            // The picture is a full disc; the clockwise fill is what lets it be cut down to a
            // slice.
            slice.FillMode = FillMode.Clockwise;
            return slice;
        }
    }

    private static Rect AddButtons(LuckyWheelSpinScreen screen, Mask stage)
    {
        var area = stage.Rect.AddElement("Buttons").AlongBottom(560, 70, sides: 40);
        area.AddTimerPill("Timer", 700, 80, out var timer, usesFormat: true).At(Anchor.Top);

        // The area is 1080 - 2 * 40 = 1000 wide. Two buttons of 440 and their gap take 920 and
        // fit, but three would need 1400.
        var row = area.AddRow("Ways", spacing: 40).AlongTop(240, 110);
        var gems = row.AddLootPurchase("Gems");
        var (free, video, store) = (
            row.AddFreePurchase("Free"), row.AddVideoPurchase("Video", AdsPlacementType.LuckyWheel),
            row.AddStorePurchase("Store"));

        var rates = area.AddButton("Rates", "loot_box_drop_rates", ButtonColor.Blue, Icons.Info)
            .Sized(460, 124).At(Anchor.Bottom, 0, 20);
        rates.Label.Style = TextStyles.Amount;
        rates.Object.Add<LuckyWheelProbabilitiesOpenButton>();
        screen.missOutComponent = rates.Transform;

        area.Add(new LuckyWheelSpinButtons
        {
            interactibleGroup = area.Add<Group>(),
            freeTimer = timer,
            spinFreeButton = AsSpin(free, LuckyWheelSpinType.Free, "lucky_wheel_spin"),
            spinRvButton = AsSpin(video, LuckyWheelSpinType.RV, "lucky_wheel_spin_again"),
            spinIapButton = AsSpin(store, LuckyWheelSpinType.IAP, "lucky_wheel_premium"),
            spinCurrencyButton = AsSpin(gems, LuckyWheelSpinType.Currency, "lucky_wheel_premium"),
            spinPurchaseButton = gems,
        });
        // Build gives the free spin's place to the screen as tutorialElement.
        return free.Rect;
    }

    /// <summary>
    /// Each call moves its button to the end of the row, so the order of the calls in AddButtons
    /// decides the order on screen: free, video, store, gems, although gems was created first.
    /// </summary>
    private static LuckyWheelSpinButton AsSpin(PurchaseButton button, LuckyWheelSpinType type, string captionKey)
    {
        button.Sized(440, 160).analyticsPlacement = new(Placement.spinning_wheel);
        button.AddLabel("Caption", captionKey, TextStyles.Caption with { Size = 34 })
            .Sized(440, 56).On(Anchor.Top, 0, 26);

        // Hidden until the screen has chosen; the premium ways come last, on the side of their wheel.
        button.Hidden().Object.MoveToLast();
        return button.Object.Add(new LuckyWheelSpinButton { spinType = type, button = button });
    }
}
