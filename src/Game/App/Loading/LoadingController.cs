namespace HelperSystems.InitializationSystem.UI;

/// <summary>Starts the services, moves the loading bar while they get ready, and opens the core scene.</summary>
public sealed class LoadingController : SceneComponent,
    IInitializableAfter<ZentarKitInitWrapper>, IInitializableAfter<ConfigManager>, IInitializableAfterAll
{
    private const float LoadPercentPerStep = 0.05f;
    private const float StepSeconds = 0.1f;

    /// <summary>Switched off in the scene, so that the loading screen is seen before the services are built.</summary>
    [Authored] internal SceneObject _sceneContext = null!;

    [Authored] internal RemoteConfigLoader _remoteConfig = null!;

    [Inject] private readonly DataManager _dataManager = null!;
    [Inject] private readonly GameSceneManager _gameSceneManager = null!;
    [Inject] private readonly UIManager _uiManager = null!;
    [Inject] private readonly IForcedUpdateHandler _forcedUpdateHandler = null!;

    private bool _zentarKitLoaded;
    private bool _allInitFinished;

    /// <summary>From 0 to 1; while a source is late it may stand one step beyond its target.</summary>
    public float LoadingProgress { get; private set; }

    public void OnInitFinishedFor(ZentarKitInitWrapper source)
    {
        LoadingLog.AppendStep("ZK initialized");
        _zentarKitLoaded = true;
    }

    public void OnInitFinishedFor(ConfigManager source)
    {
        LoadingLog.AppendStep("Config manager initialized");

        // The switch never silences a log.
        if (source.Get<CustomKillSwitches>().ExceptionLoggingEnabled) LogOutput.IsEnabled = true;
    }

    public void OnAllInitFinished()
    {
        _allInitFinished = true;
        if (ZentarDialManager.IsTimeout) Log.Error("ZD Timed Out!");
        LoadingLog.AppendStep("All class initialization");
    }

    protected override void OnWake()
    {
        // The command line's choice holds whatever was chosen in the settings.
        if (Prefs.Has(LocaManager.LanguageKey)) Localization.forcedLanguage ??= Prefs.GetString(LocaManager.LanguageKey);
    }

    protected override void OnStarted()
    {
        LoadingLog.AppendStep("Loading scene start");
        Run(InitialLoad());
    }

    private IEnumerator<Wait> InitialLoad()
    {
        yield return Wait.RealSeconds(StepSeconds);
        _sceneContext.SetActive(true);
        yield return Wait.NextFrame();

        yield return Wait.For(WaitForTask(0.5f, () => _zentarKitLoaded));
        yield return Wait.Until(() => _remoteConfig.IsInitialized);

        // The check waits for the saved game by itself, and then runs while the bar fills.
        var versionCheck = CheckVersion();
        yield return Wait.For(WaitForTask(0.9f, () => _dataManager.Initialized.CurrentValue));
        LoadingLog.AppendStep("Data manager initialized");
        yield return Wait.For(WaitForTask(1, () => _allInitFinished));

        yield return Wait.For(versionCheck);
        LoadingLog.AppendStep("Force update check");
        yield return Wait.RealSeconds(0.2f);

        GameModeController.GetIntoPreviousGameMode();
        LoadGameScene().Forget();
    }

    private IEnumerator<Wait> WaitForTask(float finalProgress, Func<bool> isComplete)
    {
        while (!isComplete())
        {
            yield return Wait.RealSeconds(StepSeconds);
            if (LoadingProgress <= finalProgress) LoadingProgress += LoadPercentPerStep;
        }

        LoadingProgress = finalProgress;
    }

    /// <summary>Only a pending check delays the start; a failed one does not.</summary>
    private async Task CheckVersion()
    {
        try
        {
            await _forcedUpdateHandler.CheckVersion();
        }
        catch (Exception error)
        {
            Log.Exception(error, "The check for a forced update");
        }
    }

    private async Task LoadGameScene()
    {
        var fade = new FadePopupProperties { ShowDuration = 0.1f };
        var covered = ActionUtil.AwaitCall(ref fade.OnOpened);
        _uiManager.Open<IFadePanel>(fade);
        LoadingLog.AppendStep("Start of game scene load");
        try
        {
            await covered;
            await _gameSceneManager.Activate(SceneType.Core);
            LoadingLog.AppendStep("Game scene load");
        }
        finally
        {
            _uiManager.TryClose<IFadePanel>();
        }
    }
}
