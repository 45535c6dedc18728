/*
 * Sets up the game's common screens in an otherwise empty scene and gives each a button that opens
 * it. Build registers the settings and assets first, makes the UI frame and its manager from them,
 * and then turns the pairs from Openers into buttons. Most openers go through the manager, while
 * the menu has a controller of its own and the last one starts or stops the crawler. Loading is a
 * separate scene that shows the loading cover standing still.
 */
using Corvane.Utility.UICrawler;

namespace Grimhold.Content;

/// <summary>A button for each of the common screens, and one that lets the crawler loose on them.</summary>
public static class ScreensShowcase
{
    private const string Question = "The bridge is out and night is falling. Do you want to go on without your loot?";

    public static void Build(Scene scene)
    {
        // Both registrations must come before the UISettings are fetched, and the frame must exist
        // before the manager that is built on it.
        Assets.Register(UiLayers.Settings);
        new UiContent().RegisterAssets();
        var frame = Assets.Get<UISettings>().BuildUIFrame();
        frame.Initialize();
        var ui = new UIManager(Project.Container, frame);

        scene.Add("MenusQueue").Add<MenusQueueController>();
        // The "Menu" button reaches its popup through ActionPopupController.instance and not
        // through the UIManager, so the scene needs this popup as well.
        GenericPopups.AddActionPopup(scene);

        var canvas = scene.AddScreenCanvas("Screens", 0);
        canvas.AddImage("Backdrop", null, Palette.WallFace).Stretch().LowerColor = Palette.Navy;
        var list = canvas.AddColumn("Buttons").Stretch(200, 100, 200, 100);
        foreach (var (name, open) in Openers(ui, scene.Add("Crawler").Add<UICrawler>()))
            list.AddButton(name, name, ButtonColor.Blue).OnClick.Add(open);
    }

    public static void Loading(Scene scene)
    {
        LoadingViews.Register();
        var cover = LoadingViews.AddWorldCover(scene);
        (cover.loadingSlider.Value, cover.loadingText.Text) = (0.62f, "62%");
        // Takes off the component but leaves its object, so the component cannot move the bar from
        // the 62% set above.
        cover.Object.Remove(cover);
    }

    private static (string Name, Action Open)[] Openers(UIManager ui, UICrawler crawler) =>
    [
        ("Message", () =>
            ui.TryOpen<IOneButtonPopup>(new OneButtonPopupProperties("Well done", "The gems are yours."))),
        ("Question", () => ui.TryOpen<ITwoButtonPopup>(new TwoButtonPopupProperties
        {
            Title = "Go on?",
            Message = Question,
            PrimaryActionText = "Go on",
            SecondaryActionText = "Turn back",
            Sentiment = TwoButtonPopup.Sentiment.Positive,
            ShowCloseButton = true,
        })),
        ("Menu", () => ActionPopupController.instance.EnablePopup("Go on?", Question, null, null)),
        ("Toast", () => ui.TryOpen<IToastPopup>(new ToastPopupProperties("Quality is now high", 2))),
        ("Text", () => ui.TryOpen<ITextPopup>(new TextPopupProperties("No room here!", 1, TextPopupType.Error))),
        ("Busy", () => ShowForAWhile<ILoadingPopup>(ui, 3)),
        ("Offline", () => ShowForAWhile<INoInternetPopup>(ui, 3)),
        ("Fade", () => ShowForAWhile<IFadePanel>(ui, 0.6f)),
        ("Crawl", () => ToggleCrawl(crawler)),
    ];

    /// <summary>
    /// Suits screens that are opened without a button to leave them. The delay runs in real time,
    /// so slowed or stopped game time does not keep the screen open.
    /// </summary>
    private static void ShowForAWhile<T>(UIManager ui, float seconds) where T : class, IScreen
    {
        ui.TryOpen<T>();
        Tween.Delay(seconds, () => ui.TryClose<T>()).InRealTime();
    }

    /// <summary>
    /// Asks the crawler for its state instead of keeping a flag, so the button also acts rightly
    /// after a crawl that ended by itself.
    /// </summary>
    private static void ToggleCrawl(UICrawler crawler)
    {
        if (crawler.IsCrawling()) crawler.StopCrawl();
        else crawler.StartCrawl();
    }
}
