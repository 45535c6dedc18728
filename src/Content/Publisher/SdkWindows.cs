/*
 * Registers a template for each of three SDK windows under the key of its type. Add makes what
 * they share: the window component, a canvas on the SDK layer, a ScreenOwner and a PauseOnEnable.
 * The build method passed to it lays out the popup, stores the parts the window needs in its
 * fields and wires the buttons to the window's own methods. Texts that depend on the occasion,
 * such as the price, start empty.
 */
namespace Grimhold.Content;

/// <summary>The SDK's own sheets: the store's question, the privacy note and the debugger.</summary>
internal static class SdkWindows
{
    private const float ButtonHeight = 150;

    public static void Register()
    {
        Add<PurchaseBox>(BuildPurchaseBox);
        Add<PrivacyWindow>(BuildPrivacy);
        Add<DebuggerCanvas>(BuildDebugger);
    }

    /// <summary>Registers the template of a window, on a canvas over the whole game.</summary>
    public static void Add<T>(Action<T, Rect> build) where T : SdkWindow, new() =>
        Assets.Register(SdkWindow.KeyOf<T>(), () =>
        {
            var template = SceneObject.Template(typeof(T).Name);
            // The window comes first because the build method fills its fields and wires buttons
            // to it.
            build(template.Add(new T()), template.AddCanvas("Canvas", CanvasOrders.Sdk));
            template.Add<ScreenOwner>();
            template.Add<PauseOnEnable>();
            return template;
        });

    private static void BuildPurchaseBox(PurchaseBox box, Rect canvas)
    {
        var popup = canvas.AddPopup("store_title").Stacked(spacing: 30);
        // The title starts empty and is kept as box.Product; it may wrap, so a long product name
        // can take more than one line.
        var card = popup.Body.AddListCard("Product", SplashArt.Emblem, "");
        (box.Product, card.Title.Wraps) = (card.Title, true);
        box.Price = card.End.AddLabel("Price", "", TextStyles.Heading with { Size = 58 }).Stretch(0, 0, 8, 6);
        popup.Body.AddLabel("Note", "store_no_charge", TextStyles.Note with { Size = 40 }).Sized(800, 80);

        var answers = popup.Body.AddRow("Answers", 28).Sized(840, ButtonHeight);
        // The group covers both Cancel and Buy and starts locked, so neither can be pressed until
        // Interactable is set on box.Answers. The popup's own close button lies outside the group
        // and is not locked with them.
        box.Answers = answers.Object.Add(new Group { Interactable = false });
        answers.AddButton("Cancel", "store_cancel", ButtonColor.Red).Sized(390, ButtonHeight)
            .OnClick.Wire(box, b => b.Close());
        answers.AddButton("Buy", "shop_buy").Sized(390, ButtonHeight).OnClick.Wire(box, b => b.Buy());
        popup.Close.OnClick.Wire(box, b => b.Close());
    }

    private static void BuildPrivacy(PrivacyWindow window, Rect canvas)
    {
        var popup = canvas.AddPopup("privacy_title").Stacked(spacing: 30);
        popup.Body.AddIcon("Icon", Icons.Shield, 190);
        popup.Body.AddParagraph("Text", "privacy_body").Sized(800, 220).Fitting().Size = 40;
        var policy = popup.Body.AddLabel("Policy", "", TextStyles.Link).Sized(800, 64).Object;
        // The address is filled in now, while the doubled braces come out as a literal {0}, the
        // slot for the translated text of privacy_policy.
        policy.Add(new DynamicTranslator
        {
            keys = ["privacy_policy"],
            _formatedString = $"<link=\"{ZentarSettings.PrivacyPolicyUrl}\">{{0}}</link>",
        });
        policy.Add<HyperLinkOpener>();
        window.Delete = popup.Body.AddButton("Delete", "privacy_delete", ButtonColor.Blue)
            .Sized(620, ButtonHeight);
        window.Delete.OnClick.Wire(window, w => w.DeleteEvents());
        popup.Close.OnClick.Wire(window, w => w.Close());
    }

    private static void BuildDebugger(DebuggerCanvas debugger, Rect canvas)
    {
        var popup = canvas.AddPopup("", 1300);
        // The cross calls Back here, not Close as in the other two windows, so the debugger itself
        // decides where it leads.
        popup.Close.OnClick.Wire(debugger, d => d.Back());
        debugger.Title = popup.Title;

        // The sample rows hang under a template of their own, not in the popup, so they take no
        // room in its layout.
        var rows = SceneObject.Template("Rows").Rect;
        var toggle = rows.AddCard("Toggle").Sized(800, 140);
        // The right inset of 220 keeps the text clear of the switch: 800 - 36 - 220 leaves 544 for
        // the words.
        toggle.AddLabel("Text", "", TextStyles.Heading, Anchor.Left).Stretch(36, 0, 220, 8);
        toggle.AddSwitch("Switch").At(Anchor.Right, -24, 4);

        // Hidden because it is the pattern for pages, handed over as PageTemplate, and not a page
        // to be read.
        var page = popup.Body.AddList("Page").Hidden();
        debugger.PageTemplate = page.Object.Add(new DebuggerScreen
        {
            Rows = page.Content.Object,
            LabelRow = rows.AddLabel("Label", "", TextStyles.Heading, Anchor.Left).Sized(800, 76).Object,
            ToggleRow = toggle.Object,
            ButtonRow = rows.AddButton("Button", "", ButtonColor.Blue).Sized(800, 132).Object,
        });
    }
}
