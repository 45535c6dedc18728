namespace HelperSystems.InitializationSystem.UI;

/// <summary>Starts the services, moves the loading bar while they get ready, and opens the core scene.</summary>
public sealed class LoadingController : SceneComponent, IInitializableAfterAll
{
    private const float LoadPercentPerStep = 0.05f;
    private const float StepInSec = 0.1f;

    /// <summary>Switched off in the scene, so that the loading screen is seen before the services are built.</summary>
    [Authored] internal SceneObject _sceneContext = null!;


    [Inject] private readonly GameSceneManager _gameSceneManager = null!;

    private bool _allInitFinished;

    /// <summary>From 0 to 1; while a source is late it may stand one step beyond its target.</summary>
    public float LoadingProgress { get; private set; }


    public void OnAllInitFinished()
    {
        _allInitFinished = true;
        LoadingLog.AppendStep("All class initialization");
    }

    protected override void OnWake()
    {
        if (Prefs.Has("Language")) Localization.forcedLanguage = Prefs.GetString("Language");
    }

    protected override void OnStarted()
    {
        LoadingLog.AppendStep("Loading scene start");
        Run(InitialLoad());
    }

    private IEnumerator<Wait> InitialLoad()
    {
        yield return Wait.RealSeconds(StepInSec);
        _sceneContext.SetActive(true);
        yield return Wait.NextFrame();

        LoadingLog.AppendStep("Data manager initialized");
        yield return Wait.For(WaitForTask(1, () => _allInitFinished));

        LoadingLog.AppendStep("Force update check");
        yield return Wait.RealSeconds(0.2f);

        GameModeController.GetIntoPreviousGameMode();
        LoadGameScene().Forget();
    }

    private IEnumerator<Wait> WaitForTask(float finalProgress, Func<bool> isComplete)
    {
        while (!isComplete())
        {
            yield return Wait.RealSeconds(StepInSec);
            if (LoadingProgress <= finalProgress) LoadingProgress += LoadPercentPerStep;
        }

        LoadingProgress = finalProgress;
    }

    private async Task LoadGameScene()
    {
        LoadingLog.AppendStep("Start of game scene load");
        await _gameSceneManager.Activate(SceneType.Core);
        LoadingLog.AppendStep("Game scene load");
    }
}
