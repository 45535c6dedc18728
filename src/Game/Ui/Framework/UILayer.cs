/*
 * Holds a registry of screen infos and at most one live instance per screen class. Opening finds
 * or creates the instance, blocks input in its name and hands it a callback; closing does the same
 * in reverse and may destroy the instance at the end. Input is released once the screen has come
 * to rest, opened or closed. Popup layers put the newest screen last and dim what lies behind it,
 * while other layers can sort by rank. UIFrame subscribes to the block events before it calls
 * Initialize.
 */
namespace Corvane.UIFramework;

/// <summary>Creates, opens, orders and closes the screens of one layer, and holds input back while they move.</summary>
public sealed class UILayer : SceneComponent
{
    private readonly OrderedDictionary<Type, ScreenInfo> _screenInfosByType = [];
    private readonly Dictionary<Type, UIScreenBase> _screensByType = [];
    /// <summary>
    /// Popups that have shown a blocker and not yet hidden it. Add and Remove report a change, so
    /// each Show gets one Hide even if ShowBackground changes in between.
    /// </summary>
    private readonly HashSet<UIScreenBase> _screensWithBlocker = [];
    private PopupBackgroundBlockerPool? _backgroundBlockerPool;
    private LayerInfo _layerInfo = null!;
    private UIFrame _uiFrame = null!;

    public event Action<object>? RequestUIInteractionBlock;

    public event Action<object>? RequestUIInteractionUnblock;

    private bool HoldsPopups => _layerInfo.LayerType == LayerType.Popup;

    public UIScreenBase? OpenScreen(Type screenType, ScreenPropertiesBase? properties, Container? container = null)
    {
        if (GetScreenInfo(screenType) is not { } info)
        {
            Complain($"Screen info not found: {screenType.FullName}");
            return null;
        }

        if ((GetScreen(screenType, container) ?? CreateScreen(info, container)) is not { } screen) return null;

        // A screen that is opening, open or closing is left as it is, apart from the injection,
        // and the caller still gets the instance back.
        if (screen.GetState() == ScreenState.Closed) Open(screen, properties);
        else Complain($"Screen is not in 'Closed' state, can not open: {screenType.FullName}");
        return screen;
    }

    public T? OpenScreen<T>(ScreenPropertiesBase? properties = null, Container? container = null)
        where T : UIScreenBase => OpenScreen(typeof(T), properties, container) as T;

    public void CloseScreen<T>() where T : UIScreenBase => CloseScreen(typeof(T));

    public void CloseScreen(Type screenType)
    {
        if (GetScreen(screenType) is not { } screen)
        {
            Complain($"Screen is not instantiated, can not close: {screenType.FullName}");
            return;
        }

        // A second request while the screen is closing, or once it is closed, ends here without an
        // error.
        if (!screen.IsStaying) return;

        RequestUIInteractionBlock?.Invoke(screen);
        if (_screensWithBlocker.Remove(screen)) HideBackgroundBlocker();
        screen.Close(() => OnScreenClosed(screen));
    }

    /// <summary>The instance, if there is one; a container injects it first.</summary>
    public UIScreenBase? GetScreen(Type screenType, Container? container = null)
    {
        // A destroyed instance counts as none, so OpenScreen creates a new one that takes over its
        // entry.
        if (_screensByType.GetValueOrDefault(screenType).IfAlive() is not { } screen) return null;

        container?.Inject(screen.Object);
        return screen;
    }

    public T? GetScreen<T>() where T : UIScreenBase => GetScreen(typeof(T)) as T;

    public LayerInfo GetLayerInfo() => _layerInfo;

    public ScreenInfo? GetScreenInfo(Type screenType) => _screenInfosByType.GetValueOrDefault(screenType);

    public IReadOnlyList<Type> GetAllScreenTypes() => _screenInfosByType.Keys;

    public IReadOnlyList<ScreenInfo> GetAllScreens() => _screenInfosByType.Values;

    public List<UIScreenBase> GetVisibleScreens() =>
        [.. _screensByType.Values.Where(screen => screen.GetState() != ScreenState.Closed)];

    public bool IsAnyScreenVisible() => GetVisibleScreens().Count > 0;

    public bool RemoveScreenInfo(Type screenType)
    {
        // Null means that no instance exists, which is as good as closed for removing the info.
        if (GetScreen(screenType)?.GetState() is not (null or ScreenState.Closed))
        {
            Complain("Screen should be in closed state.");
            return false;
        }

        DestroyScreen(screenType);
        _screenInfosByType.Remove(screenType);
        return true;
    }

    public void ShowBackgroundBlocker(Color color) => _backgroundBlockerPool?.Show(color);

    public void HideBackgroundBlocker() => _backgroundBlockerPool?.Hide();

    internal void Initialize(UIFrame uiFrame, LayerInfo layerInfo)
    {
        (_uiFrame, _layerInfo) = (uiFrame, layerInfo);
        foreach (var screenInfo in layerInfo.Screens) AddScreenInfo(screenInfo);
        if (HoldsPopups) _backgroundBlockerPool = new(Object, layerInfo.BackgroundBlockerColor);
    }

    private void AddScreenInfo(ScreenInfo screenInfo)
    {
        var screenType = screenInfo.GetScreenType();
        // On a duplicate the first registration stays. Screens not loaded on demand are created
        // now, without a container, and get injected only when a later call passes one.
        if (screenInfo.PrefabReference is null)
            Complain($"Layer {_layerInfo.Name} has a null reference.");
        else if (!_screenInfosByType.TryAdd(screenType, screenInfo))
            Complain($"Screen {screenType.Name} already added to the layer!");
        else if (!screenInfo.LoadOnDemand)
            CreateScreen(screenInfo, container: null);
    }

    private UIScreenBase? CreateScreen(ScreenInfo info, Container? container)
    {
        if (info.PrefabReference!.LoadPrefab() is not { } template) return null;

        var screen = container is null ? template.Copy(Object) : container.Copy(template, Object);
        screen.Object.SetActive(false);
        _screensByType[screen.GetType()] = screen;
        // Both handlers must be in place before InitScreen, since the creation hook may already
        // ask to close or raise events.
        screen.CloseRequest += CloseScreen;
        screen.OnScreenEvent += _uiFrame.OnScreenEventInternal;
        _uiFrame.OnScreenEventInternal(OnScreenEvent.Created, screen);
        screen.InitScreen();
        return screen;
    }

    private void Open(UIScreenBase screen, ScreenPropertiesBase? properties)
    {
        // The block comes before Open because a screen without a transition runs its callback
        // inside that call, and the release has to follow the block.
        RequestUIInteractionBlock?.Invoke(screen);
        if (!HoldsPopups) HandleScreenOrder(screen);
        screen.Open(properties, () => UnblockIfAtRest(screen));

        // The screen may have refused its properties, or closed itself again.
        UnblockIfAtRest(screen);
        if (!HoldsPopups || !screen.IsStaying) return;

        if (screen.ShowBackground && _screensWithBlocker.Add(screen)) ShowBackgroundBlocker(screen.BackgroundColor);
        // Comes after the blocker, so that the popup ends as the last child, above the earlier
        // ones.
        screen.Object.MoveToLast();
    }

    private void OnScreenClosed(UIScreenBase screen)
    {
        // Its listeners may have opened it again, or even put a new instance in its place.
        if (screen.IsGone || screen.GetState() != ScreenState.Closed) return;

        if (HoldsPopups) screen.Object.MoveToFirst();
        RequestUIInteractionUnblock?.Invoke(screen);
        // The info stays registered after the instance is destroyed, so the next opening loads the
        // prefab and creates the screen anew.
        if (GetScreenInfo(screen.GetType()) is not { DestroyOnClose: true } info) return;

        DestroyScreen(screen.GetType());
        info.PrefabReference!.ReleasePrefab();
    }

    private void UnblockIfAtRest(UIScreenBase screen)
    {
        // A close during the opening finishes that animation and so runs this callback while the
        // state is Closing. The block then has to last until OnScreenClosed releases it.
        if (screen.GetState() is ScreenState.Opened or ScreenState.Closed) RequestUIInteractionUnblock?.Invoke(screen);
    }

    /// <summary>Puts a panel on top, but below the unbroken run of higher-ranking ones that lies there.</summary>
    private void HandleScreenOrder(UIScreenBase screen)
    {
        if (!_layerInfo.UseCustomScreenOrders) return;

        screen.Object.MoveToLast();
        var place = screen.Object.SiblingIndex;
        // With ranks 1, 5, 1, 5, 7 from the bottom and a new 3, place starts at 5, drops to 4 past
        // the 7 and to 3 past the 5, and stops at the 1, giving 1, 5, 1, 3, 5, 7. An equal rank
        // also stops the walk, so the newest of equals lies on top. Children that are not screens
        // are passed over.
        for (var index = place - 1; index >= 0; index--)
        {
            if (Object.ChildAt(index).Get<UIScreenBase>() is not { } other) continue;
            if (OrderOf(screen) >= OrderOf(other)) break;

            place = index;
        }

        screen.Object.SiblingIndex = place;
    }

    private int OrderOf(UIScreenBase screen) => _screenInfosByType[screen.GetType()].OrderInLayer;

    private void DestroyScreen(Type screenType)
    {
        if (_screensByType.Remove(screenType, out var screen)) screen.Object.Destroy();
    }

    private void Complain(string message) => GameLog.LogError(UIFrame.LogTag, message, this);
}
