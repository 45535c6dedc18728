namespace ExtensionsLibrary;

/// <summary>Watches the size of the window. It needs no camera, and so outlives every scene.</summary>
public sealed class ScreenUtilities
{
    private static ScreenUtilities? _instance;

    static ScreenUtilities() => Statics.OnNewRun(() => _instance = null);

    private ScreenUtilities() => MonoUpdater.Subscribe(Watch);

    /// <summary>Raised while <see cref="ScreenResolution"/> is still the old one.</summary>
    public event Action? OnScreenResolutionChanged;

    /// <summary>Raised after the resolution event when the window has turned between upright and wide.</summary>
    public event Action? OnOrientationChanged;

    public static ScreenUtilities Instance => _instance ??= new ScreenUtilities();

    public Vector2<int> ScreenResolution { get; private set; } = new(Screen.Width, Screen.Height);

    /// <summary>The new size divided by the old one, at the last change.</summary>
    public Vector2 ScreenRatios { get; private set; } = Vector2.One;

    public bool IsLandscape => ScreenResolution.x > ScreenResolution.y;

    /// <summary>The monitor that shows the window; -1 without a window.</summary>
    public static int GetCurrentDisplayIndex() => App.Desktop.MonitorIndex;

    private void Watch()
    {
        var size = new Vector2<int>(Screen.Width, Screen.Height);
        if (size == ScreenResolution) return;

        var hasTurned = size.x > size.y != IsLandscape;
        ScreenRatios = Screen.Size / new Vector2(ScreenResolution.x, ScreenResolution.y);
        Log.GuardEach(OnScreenResolutionChanged);
        ScreenResolution = size;
        if (hasTurned) Log.GuardEach(OnOrientationChanged);
    }
}
