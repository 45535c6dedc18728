/*
 * Builds the parts of the application frame as scene objects in code and hands them to the
 * components that run them. RegisterAssets supplies the fonts under keys. AddToCoreScene, which
 * GameScenes.BuildCore calls, adds the notifications, the banner and the language selection to the
 * core scene. OfflinePopup takes another path: the loader scene calls it and gives the template to
 * an installer. The popup and the banner follow one pattern: build the view, add a controller that
 * holds its parts, then wire the clicks back to that controller.
 */
namespace Grimhold.Content;

/// <summary>The fonts, language selection, reminders and offline popup of the application frame.</summary>
public sealed class AppContent : IFeatureContent
{
    private const string JapaneseFont = "Fonts/Japanese";

    /// <summary>
    /// The controller sits on the template's root and hides just the popup below it, so hiding the
    /// window does not hide the component that has to show it again. With closable off, the two
    /// buttons are the way to act on the window.
    /// </summary>
    public static SceneObject OfflinePopup()
    {
        var template = SceneObject.Template("PlaneModeController");
        var canvas = template.AddCanvas("Canvas", CanvasOrders.Offline);
        var popup = canvas.AddPopup("offline_title", closable: false).Stacked();
        popup.Body.AddIcon("Icon", Icons.Offline, 210);
        popup.Body.AddParagraph("Text", "offline_body").Sized(800, 130).Fitting(least: 130);
        var notice = popup.Body.AddLabel("NoShop", "offline_no_ads_unavailable", TextStyles.Note).Sized(800, 50);

        // The row places the slot, so that the button inside it is free to shake.
        var buttons = popup.Body.AddRow("Buttons").Sized(800, 150);
        // Two buttons of 380 take 760 of the row's 800, which leaves 40 for the gap. A wider
        // button needs a wider row.
        var noAds = buttons.AddButton("NoAds", "offline_no_ads", ButtonColor.Orange).Sized(380, 150);
        var tryAgain = buttons.Rect.AddElement("Slot").Sized(380, 150)
            .AddButton("TryAgain", "offline_try_again").Sized(380, 150);

        var controller = template.Add(new PlaneModeController
        {
            _popUpBlocker = popup.Hidden().Object,
            _popupTryAgainButton = tryAgain.Rect,
            _popupNoAdsButton = noAds.Object,
            _noAdsPurchaseNotAvailable = notice.Hidden().Object,
        });
        tryAgain.OnClick.Wire(controller, c => c.ManualRetryConnection());
        noAds.OnClick.Wire(controller, c => c.NoAdsPurchaseTry());
        return template;
    }

    public void RegisterAssets()
    {
        // The font container below refers to this font by the same key, while it holds the English
        // one directly. Both places must use the constant, or the fallback finds no font.
        Assets.Register(JapaneseFont, () => new FontAsset("ja"));
        Assets.Register(() => new FontContainer(
            new FontData { _fontAsset = new FontAsset("en") },
            new FontData
            {
                Language = LocalizationLanguageCode.Japanese,
                IsFallback = true,
                _fontAssetRef = JapaneseFont,
            }));
    }

    public void AddToCoreScene(Scene scene)
    {
        scene.Add("Notifications").Add(new NotificationsController
        {
            notifications =
            [
                new(NotificationType.NewMission, 1, "notification_mission_title", "notification_mission_body"),
                new(NotificationType.Test, 2, "notification_test_title", "notification_test_body"),
            ],
        });
        scene.Add(Banner());
        AddLanguageSelection(scene);
    }

    private static void AddLanguageSelection(Scene scene)
    {
        // The component has to exist before the menu, because the fill callback captures it and
        // stores the list and the button in it.
        var selection = scene.Add("CanvasLanguageSelection").Add(new CanvasLanguageSelection());
        selection._menu = scene.AddMenu(
            "LanguageMenu", "changeLang", (_, popup) => FillLanguages(popup, selection), order: CanvasOrders.Languages);
    }

    private static void FillLanguages(PopupFrame popup, CanvasLanguageSelection selection)
    {
        // It covers the settings, from which it opens.
        if (UI.Legacy.UIManager.settings.Object.FindBelow<PopupFrame>(includeInactive: true) is { } settings)
        {
            // Without a settings popup to copy, the sheet keeps the size it already has.
            popup.Sheet.Size = settings.Sheet.Size;
        }

        var buttons = popup.Body.AddColumn("Languages").Stretch(60, 10, 60, 10);
        buttons.FillsAlong = true;
        selection._content = buttons.Object;

        // This button is a pattern for the entries, so it is built under a template of its own and
        // not in the column, where it would show up as an extra entry.
        var button = SceneObject.Template("Templates").AddElement("Holder").AddButton("Language", "", ButtonColor.Blue);
        selection._languageButtonPrefab = button.Object.Add(new LanguageButton
        {
            _button = button,
            _text = button.Label,
            _currentMark = button.AddIcon("Current", Icons.Tick, 72).At(Anchor.Right, -44, 8).Object,
        });
        popup.Close.OnClick.Wire(selection, s => s.Close());
    }

    private static SceneObject Banner()
    {
        // The card starts hidden, while the NoticeBanner on the root holds its rectangle and both
        // texts. The emblem starts at 36 and is 130 wide, so it ends at 166, and the texts start
        // at 196 to clear it.
        var template = SceneObject.Template("NoticeBanner");
        var card = template.AddCanvas("Canvas", CanvasOrders.Banner)
            .AddCard("Card").Sized(1000, 220).At(Anchor.Top, 0, -30);
        card.AddIcon("Icon", SplashArt.Emblem, 130).At(Anchor.Left, 36, 4);
        var banner = template.Add(new NoticeBanner
        {
            Card = card.Hidden().Rect,
            Title = card.AddLabel("Title", "", TextStyles.Heading, Anchor.Left).Stretch(196, 30, 36, 120),
            Body = card.AddParagraph("Body", "", Anchor.Left).Stretch(196, 94, 36, 34),
        });
        card.Pressable().OnClick.Wire(banner, b => b.Dismiss());
        return template;
    }
}
