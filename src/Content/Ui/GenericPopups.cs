/*
 * Registers the general screens with ScreenCatalog and builds what they show. Register only hands
 * over the build methods; each runs when its screen is first opened, and gives the parts it makes
 * to the screen's fields. The action popup goes another way: it is a menu in a scene, added by
 * AddActionPopup and filled when first needed. The sheets with a message and answers share the
 * helpers at the end.
 */
using Zentar.BuiltInTransitions;

namespace Grimhold.Content;

/// <summary>The screens that any feature may open: messages, questions, the busy indicator and the fade.</summary>
public static class GenericPopups
{
    private const float ButtonHeight = 150;

    private static readonly TextStyle Message = TextStyles.Note with { Size = 44, Color = Palette.Ink };

    /// <summary>
    /// Needs UISettings among the assets already, because the catalog adds each screen's entry to
    /// it at once.
    /// </summary>
    public static void Register()
    {
        ScreenCatalog.Add<OneButtonPopupV2>(UiLayers.Popups, BuildMessage);
        ScreenCatalog.Add<TwoButtonPopup>(UiLayers.Popups, BuildQuestion);
        ScreenCatalog.Add<NoInternetPopupV2>(UiLayers.Popups, BuildNoInternet);
        ScreenCatalog.Add<LoadingPopup>(UiLayers.Popups, BuildBusy);
        ScreenCatalog.Add<TextPopup>(UiLayers.Notices, BuildTextFlash);
        ScreenCatalog.Add<ToastPopup>(UiLayers.Notices, BuildToast);
        ScreenCatalog.Add<FadePanel>(UiLayers.Cover, BuildFade);
    }

    /// <summary>The question of the core scene, which waits its turn among the menus.</summary>
    public static void AddActionPopup(Scene scene)
    {
        var menu = scene.AddMenu("ActionPopup", "", FillActionPopup, closable: false, order: CanvasOrders.Question);
        // The menu's contents are built later, and FillActionPopup then requires this component on
        // the menu's object, so it must be added here and not in the filling.
        var question = menu.Object.Add(new ActionPopup { uIMenu = menu });
        scene.Add("ActionPopupController").Add(new ActionPopupController { actionPopup = question });
    }

    private static void FillActionPopup(UIMenu menu, PopupFrame popup)
    {
        var question = menu.Require<ActionPopup>();
        (question.titleText, question.bodyText) = (popup.Title, popup.AddMessage());
        var answers = popup.AddAnswers();
        question.exitButton =
            answers.AddAnswer("No", "ui_no", ButtonColor.Red).Object.Add<ClickableButton>();
        question.yesButton = answers.AddAnswer("Yes", "ui_yes").Object.Add<ClickableButton>();
        question.exitButton.Object.Add<EscapeAnswer>();
        // Comes after the answers because it needs their faces. Yes and No never share a colour:
        // the first sprites are green and red, the second red and blue.
        question.Colors = menu.Object.Add(new ButtonActiveSwitch
        {
            spriteSwitchDatas =
            [
                new(question.yesButton.Require<TextButton>().Face, Skin.GreenButton, Skin.RedButton),
                new(question.exitButton.Require<TextButton>().Face, Skin.RedButton, Skin.BlueButton),
            ],
        });
    }

    private static void BuildMessage(OneButtonPopupV2 screen)
    {
        // AddSheet wires no click and sets no transition, unlike AsPopup, so the buttons go to the
        // screen's own fields and the transition is set here.
        var popup = screen.AddSheet("");
        screen.transition = screen.Object.Add<OneButtonPopupTransition>();
        (screen.titleText, screen.messageText, screen.closeButton) = (popup.Title, popup.AddMessage(), popup.Close);
        screen.okayButton = popup.AddAnswers().AddAnswer("Okay", "ui_okay");
        // Of the screens built here, only this one gets the pause.
        screen.Object.Add<PauseOnEnable>();
    }

    private static void BuildQuestion(TwoButtonPopup screen)
    {
        var popup = screen.AddSheet("");
        screen.transition = screen.Object.Add<OneButtonPopupTransition>();
        (screen._title, screen._message, screen._closeButton) = (popup.Title, popup.AddMessage(), popup.Close);
        // The ribbon is found as the parent of the title, so the title must stay directly inside
        // an object with an Image.
        screen._titleBg = popup.Title.Object.Parent!.Require<Image>();

        var answers = popup.AddAnswers();
        screen._secondaryButton = answers.AddAnswer("Secondary", "");
        screen._primaryButton = answers.AddAnswer("Primary", "");
        // The ribbon is the same for all three sentiments; only the button's sprite differs.
        screen._sprites =
        [
            new(TwoButtonPopup.Sentiment.Neutral, Skin.Ribbon, Skin.BlueButton),
            new(TwoButtonPopup.Sentiment.Positive, Skin.Ribbon, Skin.GreenButton),
            new(TwoButtonPopup.Sentiment.Negative, Skin.Ribbon, Skin.RedButton),
        ];
    }

    private static void BuildNoInternet(NoInternetPopupV2 screen)
    {
        // AsPopup brings the transition too. The sheet is not closable, which leaves Retry as its
        // one answer.
        var popup = screen.AsPopup("ui_offline_title", closable: false);
        popup.AddMessage("ui_offline_message");
        popup.AddAnswers().AddAnswer("Retry", "ui_retry", ButtonColor.Blue)
            .OnClick.Wire(screen, s => s.Retry());
    }

    private static void BuildBusy(LoadingPopup screen)
    {
        screen.transition = screen.Object.Add<LoadingPopupTransition>();
        screen.AddRays(760).At(Anchor.Center, 0, 60);
        var emblem = screen.AddIcon("Emblem", SplashArt.Emblem, 280).At(Anchor.Center, 0, 60);
        // The glint is a child of the mask, so it shows only within the emblem's inner area, 30 in
        // from the edge.
        var glint = emblem.Put("Window", new Mask()).Stretch(30).AddIcon("Glint", Specks.Glint, 170);
        screen._flasher = emblem.Object.Add(
            new UI.ButtonMaskedFlasher { _rect = emblem.Rect, _flash = glint.Transform, _looping = true });
        // Anchored left in a box of fixed width, so what is already shown stays in place when the
        // text grows.
        screen._dots_text = screen.AddLabel("Dots", " ", TextStyles.Banner, Anchor.Left).Sized(300, 150)
            .At(Anchor.Center, 50, -130);
    }

    private static void BuildTextFlash(TextPopup screen)
    {
        // Its text fades by itself; the transition only keeps the screen for that long.
        screen.transition = screen.Object.Add(new SimpleFadeTransition { openDuration = 0 });
        screen.Object.Add<Group>();
        screen.textField = screen.AddLabel("Text", "", TextStyles.Title with { LowerColor = null }).Sized(980, 100);
        screen._popupTypeMap = new((TextPopupType.Warning, Palette.Gold), (TextPopupType.Error, 0xFF7A6E));
        screen._padding = 100;
    }

    private static void BuildToast(ToastPopup screen)
    {
        screen.transition = screen.Object.Add<SimpleFadeTransition>();
        // Lets presses through to whatever lies under the toast.
        screen.Object.Add(new Group { CatchesInput = false });

        var plate = screen.AddImage("Plate", Skin.Plate, Palette.Ink).Sized(900, 150).At(Anchor.Bottom, 0, 140);
        plate.Object.Add(new PopIn { Sound = SoundKeys.PopupOpen });
        screen.descriptionText = plate.AddLabel("Text", "", TextStyles.Amount).Stretch(40, 14, 40, 18);
        // The plate is 900 wide and the text keeps 40 from either side, so a longer line has to
        // break.
        screen.descriptionText.Wraps = true;
    }

    private static void BuildFade(FadePanel screen)
    {
        // Made before the transition, which needs both this image and the screen.
        var night = screen.Put("Night", new Image { Color = Palette.Night }).Stretch();
        screen.transition = screen.Object.Add(new FadePopupTransition { _fadePanel = screen, _bg = night });
    }

    private static Label AddMessage(this PopupFrame popup, string text = "")
    {
        // Call this before AddAnswers: the body is stacked, so its parts stand in the order in
        // which they are added. The paragraph is at least 290 high, however short the text.
        var message = popup.Stacked(spacing: 30).Body.AddParagraph("Message", text).Sized(800, 290).Fitting(least: 290);
        message.Style = Message;
        return message;
    }

    private static Row AddAnswers(this PopupFrame popup) =>
        popup.Body.AddRow("Answers", 28).Sized(840, ButtonHeight);

    /// <summary>
    /// Two answers and the gap take 390 + 28 + 390 = 808 of the row's 840. A third would not fit at
    /// this width.
    /// </summary>
    private static TextButton AddAnswer(
        this Row answers, string name, string text, ButtonColor color = ButtonColor.Green) =>
        answers.AddButton(name, text, color).Sized(390, ButtonHeight);
}
