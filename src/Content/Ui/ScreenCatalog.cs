using Corvane.BuiltInTransitions;

namespace Grimhold.Content;

/// <summary>How a screen gets into the game, and the two forms that most of them take.</summary>
public static class ScreenCatalog
{
    private const float MenuClosingSeconds = 0.15f;

    private static readonly StateMachine MenuMotion = new StateMachine()
        .State("Shown")
        .State("Close", new TransformClip(MenuClosingSeconds).Scale("", (0, 1), (0.3f, 1.05f), (1, 0.01f)))
        .OnTrigger(UIMenu.CloseTrigger, "Close", fade: 0);

    /// <summary>
    /// Registers a screen, from a feature's <see cref="IFeatureContent.RegisterAssets"/>. It is built at its first
    /// opening: <c>ScreenCatalog.Add&lt;ShopScreen&gt;(UiLayers.Popups, BuildShop)</c>.
    /// </summary>
    /// <param name="build">Fills the screen, whose object is as large as the window.</param>
    public static ScreenInfo Add<TScreen>(string layer, Action<TScreen> build) where TScreen : UIScreenBase, new()
    {
        var key = KeyOf<TScreen>();
        Assets.Register(key, () =>
        {
            var root = SceneObject.Template(typeof(TScreen).Name);
            build(root.Rect.Stretch().Add(new TScreen { backgroundColor = Palette.Night.WithAlpha(0.72f) }));
            if (layer is UiLayers.Panels or UiLayers.Popups or UiLayers.Guides) root.Add<ScreenOwner>();
            return root;
        });
        return Assets.Get<UISettings>().Add(layer, new ScreenInfo(typeof(TScreen), new(key)) { LoadOnDemand = true });
    }

    /// <summary>The key of a screen's template.</summary>
    public static string KeyOf<TScreen>() where TScreen : UIScreenBase => $"Screens/{typeof(TScreen).FullName}";

    /// <summary>
    /// Registers a popup about what happens in the running world. It is made anew for each opening, closes with a
    /// restart, and takes one payment at a time.
    /// </summary>
    public static void AddToWorld<TScreen>(Action<TScreen> build, bool pauses) where TScreen : UIScreenBase, new() =>
        Add<TScreen>(UiLayers.Popups, screen =>
        {
            build(screen);
            screen.Object.GetOrAdd<Group>();
            screen.Object.Add<PurchaseLock>();
            screen.Object.Add<WorldScreen>();
            if (pauses) screen.Object.Add<PauseOnEnable>();
        }).DestroyOnClose = true;

    /// <summary>Makes a screen a sheet with a title that springs up, and that its close button closes.</summary>
    public static PopupFrame AsPopup(this UIScreenBase screen, string title, float height = 1100, bool closable = true)
    {
        var popup = screen.AddSheet(title, height, closable);
        popup.Close.OnClick.Wire(screen, s => s.UI_Close());
        screen.transition = screen.Object.Add<SimpleScaleTransition>();
        return popup;
    }

    /// <summary>A hidden sheet that lies over the rest of a screen while its object is switched on.</summary>
    public static PopupFrame AddInnerPopup(
        this UIScreenBase screen, string name, string title, bool closable = true)
    {
        var popup = screen.AddPopup(title, closable: closable).Hidden();
        popup.Object.Name = name;
        return popup;
    }

    /// <summary>
    /// A hidden menu on a canvas of its own: a sheet over a curtain, which comes and goes like the popups of the frame.
    /// </summary>
    /// <param name="fill">Runs when the menu is first needed. It also wires the close button.</param>
    public static UIMenu AddMenu(
        this Scene scene, string name, string title, Action<UIMenu, PopupFrame> fill, float height = 1100,
        bool pause = true, bool closable = true, int order = CanvasOrders.Menu) =>
        scene.AddBareMenu(name, (menu, canvas) =>
        {
            var popup = canvas.AddPopup(title, height, closable);
            popup.Curtain.Object.Add(new MenuCurtain { Menu = menu, Seconds = MenuClosingSeconds });

            // The sheet's own scale belongs to its arrival, so the closing moves a holder around it.
            var holder = popup.Rect.AddElement("Holder").Stretch();
            holder.Object.Adopt(popup.Sheet.Object);
            menu.anims = holder.Add(new Animator { Machine = MenuMotion, InRealTime = true });
            fill(menu, popup);
        }, pause, order);

    /// <summary>A hidden menu that is not a sheet: it fills its canvas itself, when it is first needed.</summary>
    public static UIMenu AddBareMenu(
        this Scene scene, string name, Action<UIMenu, Canvas> fill, bool pause = true, int order = CanvasOrders.Menu)
    {
        var canvas = scene.AddScreenCanvas(name, order).Hidden();
        canvas.Object.Add<ScreenOwner>();
        return canvas.Object.Add(new UIMenu { pause = pause, Contents = menu => fill(menu, canvas) });
    }

    public static Canvas AddScreenCanvas(this Scene scene, string name, int order) =>
        scene.Add(name).Add(new Canvas { Order = order });

    /// <summary>A sheet alone: the layer brings the curtain, and the screen's transition the motion.</summary>
    internal static PopupFrame AddSheet(
        this UIScreenBase screen, string title, float height = 1100, bool closable = true)
    {
        var popup = screen.AddPopup(title, height, closable);
        popup.Curtain.Hidden();
        popup.Sheet.Require<PopIn>().From = 1;
        return popup;
    }
}
