using R3;

namespace Util;

/// <summary>Publishes the focus, and reloads the game: all services are built anew behind a black cover.</summary>
public sealed class ApplicationState : SceneComponent
{
    public const string FaderName = "Temp-Fader";

    private const float FadeSeconds = 0.3f;
    private const int FaderOrder = 20_000;

    private static ApplicationState? _instance;
    private static Task? _reload;

    private IDisposable? _focus;

    static ApplicationState() => Statics.OnNewRun(() =>
    {
        (HasFocus, PostHasFocus) = (new(true), new(true));
        (WillReloadGame, OnGameReloaded, _reload) = (null, null, null);
    });

    public static event Action? WillReloadGame;

    /// <summary>
    /// The reload has handed over. The old services still resolve until the frame ends: do not keep them.
    /// </summary>
    public static event Action? OnGameReloaded;

    public static ReactiveProperty<bool> HasFocus { get; private set; } = new(true);

    /// <summary>
    /// Follows <see cref="HasFocus"/>, for observers that must run after that property's own observers.
    /// </summary>
    public static ReactiveProperty<bool> PostHasFocus { get; private set; } = new(true);

    public static bool IsReloading => _reload is { IsCompleted: false };

    public static void Initialize() => new SceneObject(nameof(ApplicationState)).Add<ApplicationState>();

    public static void ReloadGame()
    {
        if (Loop.IsRunning && !IsReloading) ReloadGameAsync().Forget();
    }

    /// <summary>Ends when the core scene runs again. A request during a reload joins it.</summary>
    public static Task ReloadGameAsync() => IsReloading ? _reload! : _reload = Reload();

    /// <summary>A transparent black image over everything else, which also catches all input.</summary>
    public static Image CreateFadeImage()
    {
        var fader = new SceneObject(FaderName);
        fader.KeepAcrossScenes();
        fader.Add(new Canvas { Order = FaderOrder });
        return fader.Add(new Image { Color = new Color(0, 0, 0, 0), CatchesInput = true });
    }

    protected override void OnWake()
    {
        if (_instance.IsAlive())
        {
            Object.Destroy();
            return;
        }

        _instance = this;
        Object.KeepAcrossScenes();
        _focus = App.HasFocus.Subscribe(static hasFocus => PostHasFocus.Value = HasFocus.Value = hasFocus);
    }

    protected override void OnGone() => _focus?.Dispose();

    private static async Task Reload()
    {
        // From here on the reload counts as running, also for a listener that asks for another.
        await Wait.EndOfFrame();
        Log.GuardEach(WillReloadGame);
        var cover = CreateFadeImage();
        try
        {
            await FadeIn(cover);
            await Wait.Until(static () => Scenes.Progress >= 1);

            GameController.BeginLoading();
            var rebuilding = Project.Rebuild();
            Log.GuardEach(OnGameReloaded);
            await rebuilding;
            await EnterCoreScene(Project.Container);
        }
        finally
        {
            cover.Object.Destroy();
        }
    }

    /// <summary>Not a tween, since a scene load in the meantime would stop that.</summary>
    private static async Task FadeIn(Image cover)
    {
        var began = Time.Real.Seconds;
        while (cover.Color.A < 1)
        {
            await Wait.NextFrame();
            cover.Color = new Color(0, 0, 0, MathF.Min(1, (float)(Time.Real.Seconds - began) / FadeSeconds));
        }
    }

    private static async Task EnterCoreScene(Container project)
    {
        var start = project.Resolve<InitializablesManager>();
        await Wait.Until(() => start.AllInitFinished || start.HasFailed);
        GameModeController.ResumeSavedMode();
        await project.Resolve<GameSceneManager>().Activate(SceneType.Core);
    }
}
