using System.Text.RegularExpressions;

namespace Grimhold.Gameplay;

/// <summary>
/// The root of the core scene. It keeps the loading panel up until the world can be played, and it owns the restart:
/// whatever changes the mode or the world changes the saved game first and then has the whole scene built again.
/// </summary>
public sealed class GameController : SceneService<GameController>
{
    private const float ShortestLoading = 0.5f;

    /// <summary>Lets a restart move the loading bar while the scene is switched.</summary>
    [Authored] public bool asyncScenesLoading;

    [Inject] private readonly GameSceneManager _gameSceneManager = null!;

    private PlayTime _playTime = null!;

    static GameController() => Statics.OnNewRun(() => (isOnLoading, OnPreRestart) = (true, null));

    /// <summary>Raised just before the core scene is loaded again.</summary>
    public static event Action? OnPreRestart;

    /// <summary>True from the program's start and from each restart until the next world can be played.</summary>
    public static bool isOnLoading { get; private set; } = true;

    /// <summary>The world of this scene is built and can be played.</summary>
    public bool loaded { get; private set; }

    /// <summary>The player has touched the world.</summary>
    public bool started { get; private set; }

    public float classicModeGameTime => (float)_playTime.Classic;

    public float hardcoreModeGameTime => (float)_playTime.Hardcore;

    public float deathMatchModeGameTime => (float)_playTime.DeathMatch;

    private static CanvasTop? Cover => Scenes.Find<CanvasTop>(includeInactive: true);

    public void StartGame() => started = true;

    /// <summary>Builds the core scene again from the saved game. Does nothing while a scene is still loading.</summary>
    public void Restart()
    {
        if (isOnLoading) return;

        // The scene load itself completes the screens' transitions, stops all other tweens and ends every pause.
        Log.Info("Restarting game...");
        BeginLoading();
        if (asyncScenesLoading) Run(LoadAsync());
        else ActivateCore().Forget();
    }

    public void Leave() => Restart();

    public void ResetAndRestart()
    {
        if (isOnLoading) return;

        ResetWorldSave();
        Restart();
    }

    /// <summary>Forgets what the player has done in this world, also in the parts of it that are hidden.</summary>
    public void ResetWorldSave()
    {
        if (WorldsController.instance.currentWorld is not { } world) return;

        foreach (var progress in Scenes.FindAll<IWorldProgress>(includeInactive: true)) progress.ResetData();

        // "World_1" is no part of "World_10".
        DataManager.Instance.ForgetWorlds(SaveLoss.Restart, new Regex($@"{world.worldName}(?!\d)").IsMatch);
    }

    public void SaveGameTime() => _playTime.Save();

    public void ResetHardcoreModeGameTime() => _playTime.ResetHardcore();

    /// <summary>
    /// Shows the loading cover and tells the world that it goes. A reload does this too, before it disposes the
    /// services.
    /// </summary>
    internal static void BeginLoading()
    {
        if (isOnLoading) return;

        Cover?.loadingMenu.SetActive(true);
        isOnLoading = true;
        Log.GuardEach(OnPreRestart);
    }

    protected override void OnWake()
    {
        base.OnWake();
        _playTime = new PlayTime();
        Time.Scale = 1;
    }

    protected override void OnEnabled() => Cover?.SetPreLoading(!loaded);

    protected override void OnStarted() => Run(WaitForWorld());

    protected override void OnUpdate() => _playTime.Count();

    protected override void OnGone()
    {
        SaveGameTime();
        base.OnGone();
    }

    private IEnumerator<Wait> WaitForWorld()
    {
        yield return Wait.RealSeconds(ShortestLoading);
        yield return Wait.Until(static () => LevelController.IsInitialized);
        yield return Wait.Until(static () => WorldsController.instance?.navigationController is { IsReady: true });

        Cover?.SetPreLoading(false);
        ZentarKit.OnGameInteractable();
        loaded = true;
        isOnLoading = false;
    }

    // The scene switch fills the first half of the bar; the rest belongs to the world.
    private IEnumerator<Wait> LoadAsync()
    {
        var began = Time.Real.Seconds;
        Log.Info("Loading scene...");
        var switching = ActivateCore();
        while (!switching.IsCompleted)
        {
            var progress = Mathf.Clamp01(_gameSceneManager.LoadingPercentage) / 2;
            Cover?.loadingSlider.Value = progress;
            Cover?.loadingText.Text = MathF.Ceiling(progress * 100).Percent();
            yield return Wait.NextFrame();
        }

        Log.Info($"Loading complete in {Time.Real.Seconds - began:0.###} seconds");
    }

    private Task ActivateCore() => _gameSceneManager.Activate(SceneType.Core);
}
