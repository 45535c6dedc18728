namespace UI.Legacy;

/// <summary>Knows the canvases of the core scene. Screens belong to <see cref="Management.UIManager"/>.</summary>
public sealed class UIManager : SceneComponent
{
    private static UIManager? _instance;

    [Authored] internal CanvasMain _canvasMain = null!;
    [Authored] internal CanvasTop _canvasTop = null!;
    [Authored] internal CanvasSettings _settings = null!;

    public static UIManager? instance => _instance = _instance.IfAlive() ?? Scenes.Find<UIManager>();

    public static CanvasMain canvasMain => instance!._canvasMain;

    public static CanvasTop canvasTop => instance!._canvasTop;

    public static CanvasSettings settings => instance!._settings;

    protected override void OnWake() => _instance = this;
}
