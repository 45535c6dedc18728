/*
 * Lays out the three screens of a raid in order of play: the versus screen, the panel shown during
 * the raid, and the result. Each public method receives an empty screen, builds its widgets and
 * stores them in the fields which the screen and its components work with. What is shown at which
 * moment is decided by those components; here parts are only placed, and some are hidden to begin
 * with. Later siblings lie over earlier ones, so the order of the calls matters.
 */
using static Grimhold.Content.Art.Shape;

namespace Grimhold.Content;

/// <summary>The screens of a raid: the two opponents, the heads-up display and the result.</summary>
internal static class RaidScreens
{
    /// <summary>
    /// Shared by the bar and by the stars placed along it, which must agree on the length.
    /// </summary>
    private const float BarWidth = 640;

    /// <summary>
    /// A halo of four rings of 24 dots each, drawn around the centre of a 256 square.
    /// </summary>
    private static readonly Sprite Dots = new(256, 256, canvas =>
    {
        for (var ring = 0; ring < 4; ring++)
        {
            for (var dot = 0; dot < 24; dot++)
            {
                // SinCos returns the sine first, so dot 0 lies on the vertical axis. Half a step
                // per ring turns each by 7.5 degrees against the one inside it, which staggers the
                // dots.
                var (x, y) = MathF.SinCos((dot + ring / 2f) * MathF.Tau / 24);
                // The rings lie at 66, 84, 102 and 120 from the centre while the dots shrink from
                // 5.5 to 1.9. The outermost reaches about 122, within the 128 available; a fifth
                // ring at 138 would be cut off.
                var (reach, size) = (66 + ring * 18, 5.5f - ring * 1.2f);
                canvas.DrawFlat(Oval(128 + x * reach, 128 + y * reach, size, size), Palette.Gold, 0.8f);
            }
        }
    });

    public static void BuildPanel(BaseInvasionPanel screen)
    {
        var plate = screen.AddImage("Raid", Skin.Plate, Palette.Night.WithAlpha(0.72f)).Sized(860, 264)
            .At(Anchor.Top, 0, -112);
        // The plate is dark, so the profile takes its light lettering.
        screen._playerWidget = plate.Rect.AddElement("Opponent").Sized(520, 132).At(Anchor.TopLeft, 20, -16)
            .AsBaseProfile(isOnPaper: false);
        plate.AddIcon("Clock", Icons.Clock, 64).At(Anchor.TopRight, -246, -46);

        // Its digits change with every frame, so it hangs from its left end and never shrinks.
        screen._timerLabel = plate.AddLabel("Time", "", TextStyles.Amount with { Size = 42 }, Anchor.Left)
            .Sized(232, 70).At(Anchor.TopRight, -8, -42);

        // The bar's left end is at 860 - 60 - 640 = 160, just past the count of orbs, which ends
        // at 78 + 80 = 158.
        var bar = plate.AddBar("Orbs", Palette.Gold, fill: 0, height: 60).Sized(BarWidth, 60)
            .At(Anchor.BottomRight, -60, 28);
        // Starts fully transparent. It is added before the stars, so it stays beneath them.
        var glow = bar.AddImage("Glow", Skin.Filling, Color.White.WithAlpha(0)).Stretch();
        plate.AddIcon("Orb", Icons.Of(LootType.BrainOrb), 64).At(Anchor.BottomLeft, 14, 26);
        screen._rating = bar.Object.Add(new InvasionRatingUI
        {
            _ratingBar = bar.Filling,
            _glow = glow,
            _collectedLabel = plate.AddLabel("Collected", "", TextStyles.Amount).Sized(80, 60)
                .At(Anchor.BottomLeft, 78, 30),
            _milestoneIcons = [.. Enumerable.Range(1, 3).Select(AddMilestone)],
        });

        screen._timeOutView = AddVerdict(screen, "Time out", Icons.Clock, "raid_time_out");
        screen._deadView = AddVerdict(screen, "Dead", Icons.Skull, "raid_dead");

        StateItemUI AddMilestone(int number)
        {
            var star = bar.AddStar(number, 88, SoundKeys.Upgrade);
            // Splits the bar into thirds: the stars stand at about 213, 427 and 640, the last at
            // its very end. The rating component must count its milestones in the same thirds for
            // the fill to meet them.
            star.Object.Rect.On(Anchor.Left, BarWidth * number / 3, 4);
            return star;
        }
    }

    public static void BuildStart(BaseInvasionStartScreen screen)
    {
        var ground = screen.Put("Ground", new Image { Color = 0x2B4C9E, LowerColor = 0x8E2A55 }).Stretch();
        // The rays start hidden, and are passed to the transition below together with the burst.
        var rays = screen.AddRays(1500).Hidden();
        rays.SetAlpha(0.35f);
        var dots = screen.AddIcon("Dots", Dots, 640);
        var burst = screen.Object.AddElement("Burst").Sized(0);
        burst.AddEffect("Sparks", Effects.ScreenBurst).Running();
        burst.Add(new PopIn { Sound = SoundKeys.BossSlam });

        // The sides mirror each other about the centre: the player's is above and a little to the
        // left, the target's below and to the right.
        var (own, target) = (AddSide("Player", -50, 400), AddSide("Target", 50, -400));
        (screen._playerProfile, screen._targetProfile) = (ProfileOn(own), ProfileOn(target));

        var hint = screen.Put("Hint", new Group()).Sized(900, 160).At(Anchor.Bottom, 0, 150);
        hint.AddLabel("Text", "raid_hint", TextStyles.Button).Stretch().Wraps = true;

        screen.transition = screen.Object.Add(new BaseInvasionStartTransition
        {
            _bg = ground,
            _playerProfile_1 = own,
            _playerProfile_2 = target,
            _infoText = hint,
            _dottedDecor = dots,
            _vS = screen.AddIcon("Versus", RaidWidgets.Swords, 320),
            _VfxPrep = rays.Object,
            _VfxFinal = burst.Object,
        });

        Group AddSide(string name, float x, float y) =>
            screen.Put(name, new Group()).Sized(840, 250).On(Anchor.Center, x, y);

        static BasePlayerProfile ProfileOn(Group side)
        {
            // The size has to be set before AsBaseProfile, which works out label margins from the
            // height. The scale leaves that height at 132, and the enlarged block, 696 by about
            // 158, still fits the side's 840 by 250.
            var profile = side.AddPanel("Sheet").Stretch().Rect.AddElement("Base").Sized(580, 132)
                .On(Anchor.Center, 0, 6);
            profile.Transform.LocalScale = new Vector3(1.2f);
            return profile.AsBaseProfile();
        }
    }

    public static void BuildResult(BaseInvasionResultScreen screen)
    {
        // The popup has no close button of its own, so the player leaves through the buttons
        // below.
        var body = screen.AsPopup("raid_result_title", height: 1440, closable: false).Body;
        // The menu sits on a child of its own, because it is switched off at once. On the screen's
        // object that would switch off the whole screen.
        screen._menu = screen.Object.AddElement("Place in the queue").Add(new UIMenu());
        screen._menu.Object.SetActive(false);
        screen._targetProfile = body.AddCard("Opponent").AlongTop(184).Rect.AddElement("Base").Sized(760, 132)
            .At(Anchor.TopLeft, 24, -22).AsBaseProfile();

        var stage = body.AddImage("Outcome", Skin.Plate, UpgradeWidgets.Velvet).AlongTop(520, 196, sides: 4);
        // The mask cuts the rays, 900 across, to the plate less a rim of 8.
        var rays = stage.Put("Window", new Mask()).Stretch(8).AddRays(900);
        // Both titles take the same place. The result component gets them as opposite views, with
        // the rays on the winning side.
        var won = stage.AddLabel("Won", "raid_won", TextStyles.Banner).AlongTop(130, 14, sides: 30);
        var lost = stage.AddLabel("Lost", "raid_lost", TextStyles.Banner with { LowerColor = RaidWidgets.Loss })
            .AlongTop(130, 14, sides: 30);
        screen._rating = stage.AddRow("Stars").AlongTop(190, 150).AsStars(180);
        screen._result = stage.Object.Add(new BaseAttackResultUI
        {
            _winViews = [rays.Object, won.Object],
            _lostViews = [lost.Object],
            _amountLabel = stage.AddLabel("Amount", "", TextStyles.Banner).AlongBottom(150, 20, sides: 180),
        });

        // This block and the continue button share the foot of the popup. The button is added
        // later, so it lies on top wherever both are shown.
        screen._multiply = AddMultiplier(body.AddElement("Multiply").AlongBottom(520));
        screen._continueButton = body.AddButton("Continue", "raid_continue").Sized(480, 150).At(Anchor.Bottom, 0, 60)
            .Object.Add<ClickableButton>();
        // As a child of the losing title, the advice shows only with it. The title ends 196 + 14 +
        // 130 = 340 down the body, so 530 further is 870, below the stage's end at 716.
        lost.AddParagraph("Advice", "raid_advice").Sized(760, 220).On(Anchor.Bottom, 0, -530);
    }

    private static BaseResultMultiplyUI AddMultiplier(Rect place)
    {
        place.AddLabel("Action", "base_multiply", TextStyles.Heading).AlongTop(64, 4);
        var roulette = place.AddRoulette("Roulette").At(Anchor.Top, 0, -104);

        // One group holds both ways to pay and the refusal, so the component can treat them as a
        // whole.
        var choices = place.Put("Choices", new Group()).AlongBottom(270);
        var ways = choices.AddRow("Ways").AlongTop(PurchaseWidgets.Size.Y);
        var video = ways.AddVideoPurchase("Video", AdsPlacementType.BaseAttackMultiply);
        var gems = ways.AddLootPurchase("Gems");
        // Both ways report the same placement, whether the reward is multiplied by video or by
        // gems.
        video.analyticsPlacement = gems.analyticsPlacement = new(Placement.brainorb_reward_multiplier);

        var decline = choices.AddButton("Decline", "", ButtonColor.Blue).Sized(480, 116).At(Anchor.Bottom);
        decline.Label.Style = TextStyles.Amount;

        // The factor is stamped beside the amount.
        var factor = place.AddLabel("Factor", "", TextStyles.Title with { LowerColor = null }).Sized(180, 110)
            .On(Anchor.TopRight, -110, 110);
        return place.Add(new BaseResultMultiplyUI
        {
            _rouletteMultiplier = roulette,
            _multiplyRvButton = video,
            _multiplyPurchaseButton = gems,
            _multipliedLabel = factor,
            _multipliedLabelCanvasGroup = factor.Object.Add(new Group()),
            _noMultiplyButton = decline,
            _noMultiplyLabel = decline.Label,
            _choices = choices,
        });
    }

    /// <summary>
    /// Makes a band with an icon and a line of text, hidden until the panel shows the object
    /// returned here.
    /// </summary>
    private static SceneObject AddVerdict(BaseInvasionPanel screen, string name, Sprite icon, string key)
    {
        var band = screen.AddImage(name, Skin.Plate, Palette.Night.WithAlpha(0.72f)).Sized(860, 360).Hidden();
        band.AddIcon("Icon", icon, 170).At(Anchor.Top, 0, -24);
        band.AddLabel("Text", key, TextStyles.Banner).AlongBottom(140, 24, sides: 30);
        band.Object.Add(new PopIn { From = 0.3f, Sound = SoundKeys.Toll });
        return band.Object;
    }
}
