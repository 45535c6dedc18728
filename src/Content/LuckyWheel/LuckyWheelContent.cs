/*
 * Brings the lucky wheel into the game in two steps: RegisterAssets registers its screens, and
 * Connect puts its button into the HUD. The spin screen, built by SpinScreen, and the two
 * introductions go through AddPanel, which makes them pause the game; the drop rates are
 * registered apart. The build functions create the elements and hand them to the fields of the
 * screen or widget that drives them.
 */
using WheelRate = Meta.LuckyWheel.UI.Screens.ProbabilityItemView;
using WheelRates = Meta.LuckyWheel.UI.Screens.ProbabilitiesScreen;

namespace Grimhold.Content;

/// <summary>The lucky wheel.</summary>
public sealed class LuckyWheelContent : IFeatureContent
{
    /// <summary>
    /// In 0.7 seconds the icon swells to 1.25 at 0.175 seconds, dips to 0.94 at 0.42 and ends at 1,
    /// then returns to "Still" by itself. The empty path stands for the animator's own object.
    /// </summary>
    private static readonly StateMachine Hopping = new StateMachine()
        .State("Still")
        .State("Hop", new TransformClip(0.7f).Scale("", (0, 1), (0.25f, 1.25f), (0.6f, 0.94f), (1, 1)), then: "Still")
        .OnTrigger(LuckyWheelWidget.BounceTrigger, "Hop", fade: 0);

    public void RegisterAssets()
    {
        AddPanel<LuckyWheelSpinScreen>(SpinScreen.Build);
        AddPanel<LuckWheelTutorialWidgetScreen>(BuildButtonIntro);
        AddPanel<LuckyWheelIntroScreen>(BuildIntro);
        // No pause of its own: the button for the rates stands on the spin screen, which already
        // pauses the game.
        ScreenCatalog.AddToWorld<WheelRates>(BuildRates, pauses: false);
    }

    public void Connect(Scene scene)
    {
        var entry = scene.AddToHud(HudSlot.LuckyWheel);
        entry.Add<Group>();
        scene.Find<CanvasMain>()!._luckyWheelWidget = entry;

        var button = entry.AddRoundButton("Wheel", WheelLooks.Icon, ButtonColor.Orange, HudLayout.ButtonSize);
        // The icon takes the height from 20 to 96 percent, which leaves the lower edge to the
        // timer.
        button.Icon.Rect.Between(new Vector2(0.12f, 0.2f), new Vector2(0.88f, 0.96f));
        button.AddTimerPill("Timer", 124, 38, out var timer).On(Anchor.Bottom, 0, 6);

        entry.Add(new LuckyWheelABSwitcher { _isEnabledDuringAB = true });
        // The visibilityContainer is the button, not the entry that carries this widget, so hiding
        // the button leaves the widget itself active.
        entry.Add(new LuckyWheelWidget
        {
            button = button,
            freeTimer = timer,
            anim = button.Icon.Object.Add(new Animator { Machine = Hopping, InRealTime = true }),
            visibilityContainer = button.Object,
            badge = button.AddBadge().Sized(46).On(Anchor.TopRight, -14, -14).Object,
        });
    }

    /// <summary>A screen that fills the window, pauses the game and is made anew for each opening.</summary>
    private static void AddPanel<TScreen>(Action<TScreen> build) where TScreen : UIScreenBase, new() =>
        ScreenCatalog.Add<TScreen>(UiLayers.Panels, screen =>
        {
            build(screen);
            screen.Object.Add<WorldScreen>();
            screen.Object.Add<PauseOnEnable>();
        }).DestroyOnClose = true;

    private static void BuildButtonIntro(LuckWheelTutorialWidgetScreen screen)
    {
        screen.intro = screen.AddButtonIntro(WheelLooks.Icon, ButtonColor.Orange);

        // The button stands at the right edge, so the hand points from the left.
        screen.intro.handOffset = new(-30, 0, 0);
        screen.intro.leadIn = 0;
        // A scale of -1 in x mirrors the hand, so that it points to the right.
        screen.intro.tutorialHand.Transform.LocalScale = new(-1, 1, 1);
    }

    private static void BuildIntro(LuckyWheelIntroScreen screen)
    {
        var sheet = screen.AsIntro(
            "lucky_wheel_title", WheelLooks.Icon, "lucky_wheel_intro", "lucky_wheel_try", buttonCloses: false);
        sheet.Popup.Curtain.Object.SetActive(true);
        // With the cross hidden, the sheet's button is the way out. It therefore gets the
        // EscapeAnswer, and it goes to the screen as closeButton because buttonCloses: false keeps
        // the sheet from closing by itself.
        sheet.Popup.Close.Hidden();
        sheet.Button.Object.Add<EscapeAnswer>();
        screen.closeButton = sheet.Button;
    }

    private static void BuildRates(WheelRates screen)
    {
        var body = screen.AsPopup("loot_box_drop_rates", height: 1260).Body;
        body.AddLabel("Wheel", "lucky_wheel_premium", TextStyles.Heading).AlongTop(70);

        // A hidden sample for the screen's rows, so its texts and icon are empty. The chance takes
        // 170 + 26 = 196 from the right, and the right inset of 200 keeps title and amount clear
        // of it.
        var card = body.AddList("Prizes").Stretch(0, 80, 0, 0).Content.AddCard("Prize").Sized(800, 126).Hidden();
        screen.itemSample = card.Object.Add(new WheelRate
        {
            icon = card.AddIcon("Icon", null, 96).At(Anchor.Left, 20, 3),
            titleLabel = card.AddLabel("Title", "", TextStyles.Heading with { Size = 36 }, Anchor.Left)
                .Stretch(136, 12, 200, 58),
            amountLabel = card.AddLabel("Amount", "", TextStyles.Note with { Size = 30 }, Anchor.Left)
                .Stretch(136, 64, 200, 18),
            chanceLabel = card.AddLabel("Chance", "", TextStyles.Heading, Anchor.Right).AlongRight(170, 26, ends: 24),
            useMultiSign = true,
        });
    }
}
