using System.Diagnostics.CodeAnalysis;
using InterfaceConstraintAnalyzer;

namespace UI.Management;

/// <summary>
/// Opens, closes and finds screens by their interface. Every scene has a manager of its own, which has the screens
/// that it opens injected by that scene's container; all work on the one frame.
/// </summary>
public sealed class UIManager(Container container, UIFrame uiFrame) : IRequireInit, IInitializableAfterData, IDisposable
{
    private readonly ScreenTypeHandler _typeHandler = new(uiFrame);
    private readonly List<UIScreenBase> _openScreens = [];

    public bool InitFinished { get; private set; }

    public PopupQueueHandler PopupQueue => field ??= new(this, uiFrame, container);

    /// <summary>The popups that are open or wait in the queue.</summary>
    public int PopUpQueueCount => PopupQueue.QueuedPopupCount;

    /// <summary>
    /// Opens a screen that must be closed. One that does not exist is logged and counts as closed at once.
    /// </summary>
    [OnlyAllowInterfaceCalls]
    public T? Open<T>(ScreenPropertiesBase? props = null) where T : class, IScreen
    {
        if (IsOpen<T>()) Log.Error($"Screen of type {typeof(T).FullName} is already open");
        return TryOpen<T>(props);
    }

    /// <summary>
    /// Like <c>Open</c>, but a screen that is open already is returned as it is, and the properties are not used.
    /// </summary>
    [OnlyAllowInterfaceCalls]
    public T? TryOpen<T>(ScreenPropertiesBase? props = null) where T : class, IScreen =>
        TryOpen(typeof(T), props, out var screen) ? (T)screen : null;

    [OnlyAllowInterfaceCalls]
    public bool TryOpen<T>([NotNullWhen(true)] out T? screen) where T : class, IScreen => TryOpen(null, out screen);

    [OnlyAllowInterfaceCalls]
    public bool TryOpen<T>(ScreenPropertiesBase? props, [NotNullWhen(true)] out T? screen) where T : class, IScreen =>
        (screen = TryOpen<T>(props)) is not null;

    public bool TryOpen(Type type, [NotNullWhen(true)] out IScreen? screen) => TryOpen(type, null, out screen);

    public bool TryOpen(Type type, ScreenPropertiesBase? props, [NotNullWhen(true)] out IScreen? screen)
    {
        if (GetConcreteType(type) is not { } concrete)
        {
            Log.Info($"No registered screen that is of type {type.FullName} ");
            props?.OnClosed?.Invoke();
            screen = null;
            return false;
        }

        if (!uiFrame.IsOpen(concrete)) uiFrame.Open(concrete, props, props?.Container ?? container);
        return TryGetScreen(type, out screen);
    }

    [OnlyAllowInterfaceCalls]
    public void Close<T>() where T : class, IScreen
    {
        if (!TryClose<T>()) Log.Error($"Screen of type {typeof(T).FullName} is not open, can't close");
    }

    /// <summary>Returns whether the screen was open.</summary>
    [OnlyAllowInterfaceCalls]
    public bool TryClose<T>() where T : class, IScreen => TryClose(typeof(T));

    public bool TryClose(Type type)
    {
        if (!IsOpen(type)) return false;

        uiFrame.Close(GetConcreteType(type)!);
        return true;
    }

    /// <summary>A screen that is closing still counts as open.</summary>
    [OnlyAllowInterfaceCalls]
    public bool IsOpen<T>() where T : class, IScreen => IsOpen(typeof(T));

    public bool IsOpen(Type type) => GetConcreteType(type) is { } concrete && uiFrame.IsOpen(concrete);

    [OnlyAllowInterfaceCalls]
    public T? GetScreen<T>() where T : class, IScreen => (T?)GetScreen(typeof(T));

    public IScreen? GetScreen(Type type)
    {
        if (!TryGetScreen(type, out var screen)) Log.Error($"Requested screen is not open ({type.FullName})");
        return screen;
    }

    /// <summary>The instance in whatever state, if there is one.</summary>
    [OnlyAllowInterfaceCalls]
    public bool TryGetScreen<T>([NotNullWhen(true)] out T? screen) where T : class, IScreen =>
        (screen = TryGetScreen(typeof(T), out var found) ? (T)found : null) is not null;

    public bool TryGetScreen(Type screenType, [NotNullWhen(true)] out IScreen? screen) =>
        (screen = GetConcreteType(screenType) is { } concrete ? (IScreen?)uiFrame.GetScreen(concrete) : null)
        is not null;

    [OnlyAllowInterfaceCalls]
    public Type? GetConcreteType<T>() where T : class, IScreen => GetConcreteType(typeof(T));

    public Type? GetConcreteType(Type type) => _typeHandler.GetConcreteType(type);

    /// <summary>Leaves out the screens that are closing.</summary>
    public IEnumerable<UIScreenBase> GetOpenScreensOfType(ScreenType type) =>
        _openScreens.FindAll(screen => screen.ScreenType == type && screen.IsStaying);

    public bool IsAnyOpenOfType(ScreenType type) => OpenCountOfType(type) > 0;

    public int OpenCountOfType(ScreenType type)
    {
        var count = 0;
        foreach (var screen in _openScreens)
        {
            if (screen.ScreenType == type && screen.IsStaying) count++;
        }

        return count;
    }

    /// <summary>The listener stays until it is removed: the frame outlives scenes.</summary>
    [OnlyAllowInterfaceCalls]
    public void AddEventForScreen<T>(OnScreenEvent ev, Action cb) where T : class, IScreen
    {
        if (GetConcreteType<T>() is { } concrete) uiFrame.AddEventForScreen(ev, cb, concrete);
    }

    [OnlyAllowInterfaceCalls]
    public void RemoveEventForScreen<T>(OnScreenEvent ev, Action cb) where T : class, IScreen
    {
        if (GetConcreteType<T>() is { } concrete) uiFrame.RemoveEventForScreen(ev, cb, concrete);
    }

    public void AddEventForAllScreens(OnScreenEvent ev, Action<UIScreenBase> cb) =>
        uiFrame.AddEventForAllScreens(ev, cb);

    public void RemoveEventForAllScreens(OnScreenEvent ev, Action<UIScreenBase> cb) =>
        uiFrame.RemoveEventForAllScreens(ev, cb);

    public void RequestUIInteractionBlock(object requestor) => uiFrame.RequestUIInteractionBlock(requestor);

    public void RequestUIInteractionUnblock(object requestor) => uiFrame.RequestUIInteractionUnblock(requestor);

    public bool HasUIInteractionUnblockRequest(object requestor) => uiFrame.HasUIInteractionUnblockRequest(requestor);

    /// <summary>
    /// Chooses the screen of an interface again. Another one takes over the listeners, and is shown if the old one was.
    /// </summary>
    [OnlyAllowInterfaceCalls]
    public void RefreshScreenPrefab<T>() where T : class, IScreen
    {
        var before = GetConcreteType<T>();
        var wasOpen = IsOpen<T>();
        if (TryGetScreen(typeof(T), out var screen)) ((UIScreenBase)screen).CloseAtOnce();

        _typeHandler.ReSelectPrefab<T>();
        if (before is not null && GetConcreteType<T>() != before)
        {
            foreach (var (ev, listeners) in uiFrame.GetEventsForScreen(before))
            {
                if (listeners is not null) AddEventForScreen<T>(ev, listeners);
            }
        }

        if (wasOpen) TryOpen<T>();
    }

    public void OnInitFinishedFor(DataManager source)
    {
        uiFrame.Initialize();
        foreach (var layer in uiFrame.GetAllLayers()) _openScreens.AddRange(layer.GetVisibleScreens());

        // A screen that has stayed open still holds the services of the scene before.
        foreach (var screen in _openScreens) container.Inject(screen.Object);
        AddEventForAllScreens(OnScreenEvent.Opening, Track);
        AddEventForAllScreens(OnScreenEvent.Closed, Forget);
        PopupQueue.Initialize();
        InitFinished = true;
    }

    public void Dispose()
    {
        RemoveEventForAllScreens(OnScreenEvent.Opening, Track);
        RemoveEventForAllScreens(OnScreenEvent.Closed, Forget);
        PopupQueue.Dispose();
    }

    private void Track(UIScreenBase screen)
    {
        if (!_openScreens.Contains(screen)) _openScreens.Add(screen);
    }

    private void Forget(UIScreenBase screen)
    {
        // An earlier listener may have opened it again.
        if (screen.GetState() == ScreenState.Closed) _openScreens.Remove(screen);
    }
}
