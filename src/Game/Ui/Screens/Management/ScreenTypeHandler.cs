namespace UI.Management;

/// <summary>Finds the registered screen that serves an interface: the first in the settings, chosen once.</summary>
public sealed class ScreenTypeHandler(UIFrame uiFrame)
{
    private readonly Dictionary<Type, ScreenInfo?> _dataByType = [];
    private readonly Dictionary<Type, Type> _definingTypeByConcreteType = [];
    private ScreenInfo[]? _allScreens;

    /// <summary>Returns whether the frame has its screens yet.</summary>
    public bool Initialize()
    {
        if (uiFrame.IsInitialized()) _allScreens ??= [.. uiFrame.GetAllLayers().SelectMany(l => l.GetAllScreens())];
        return uiFrame.IsInitialized();
    }

    /// <summary>Null while no screen serves the interface.</summary>
    public Type? GetConcreteType(Type type) => Choose(type)?.GetScreenType();

    public Type? GetConcreteType<T>() where T : IScreen => GetConcreteType(typeof(T));

    public UIScreenBase? GetScreenPrefab(Type type) => Choose(type)?.PrefabReference?.LoadPrefab();

    public UIScreenBase? GetScreenPrefab<T>() where T : IScreen => GetScreenPrefab(typeof(T));

    /// <summary>The interface through which the screen was first asked for.</summary>
    public Type GetDefiningType(UIScreenBase screen) => _definingTypeByConcreteType.GetValueOrDefault(screen.GetType())
        ?? throw new ArgumentException($"{screen.GetType().Name} has not been opened yet");

    /// <summary>Chooses again, among the screens that are registered now.</summary>
    public void ReSelectPrefab<T>() where T : IScreen
    {
        _allScreens = null;
        _dataByType.Remove(typeof(T));
        if (GetConcreteType<T>() is { } chosen) _definingTypeByConcreteType[chosen] = typeof(T);
    }

    private ScreenInfo? Choose(Type type)
    {
        if (_dataByType.TryGetValue(type, out var info)) return info;

        if (!typeof(IScreen).IsAssignableFrom(type)) Log.Error("Type should be assignable from IScreen!", type);
        if (!type.IsInterface) Log.Error("Type should be an interface!", type);
        if (!Initialize()) return null;

        info = _dataByType[type] = SelectScreenInfo(type);
        if (info is not null) _definingTypeByConcreteType.TryAdd(info.GetScreenType(), type);
        return info;
    }

    private ScreenInfo? SelectScreenInfo(Type type) =>
        Array.Find(_allScreens!, info => type.IsAssignableFrom(info.GetScreenType()));
}
