using R3;

namespace Grimhold.Persistence;

/// <summary>Marks a service that starts once the saved game is loaded.</summary>
public interface IInitializableAfterData : IInitializableAfter<DataManager>;

/// <summary>Loads all containers at start-up, hands them out by type, and writes the changed ones.</summary>
public sealed partial class DataManager : IRequireInit, IInitializableAfter<CloudSaveManager>, IDisposable
{
    /// <summary>Real seconds from one full save to the next, unless something asks sooner.</summary>
    public const int RegularSaveSeconds = 15;

    private readonly DataContainer[] _containers;
    private readonly CloudSaveManager _cloudSaveManager;
    private readonly ReactiveProperty<bool> _initialized = new();
    private readonly Timer _saveTimer = new();

    [Inject(Optional = true)] private readonly RewardManager? _rewardManager = null;

    private IDisposable? _sceneChanges;
    private bool _isStopped;
    private bool _isDisposed;

    public DataManager(DataContainer[] containers, CloudSaveManager cloudSaveManager, SignalBus signalBus)
    {
        _containers = containers;
        _cloudSaveManager = cloudSaveManager;
        foreach (var container in containers) (container.DataManager, container.SignalBus) = (this, signalBus);
    }

    /// <summary>Set from the end of the load until disposal, null outside that time.</summary>
    public static DataManager Instance { get; private set; } = null!;

    public ReadOnlyReactiveProperty<bool> Initialized => _initialized;

    public bool InitFinished => _initialized.Value;

    public int CurrentLevel => Get<ProgressData>().StoryLevel;

    internal IReadOnlyList<DataContainer> Containers => _containers;

    private ICloudDataHandler DataHandler => _cloudSaveManager.DataHandler;

    /// <summary>Then nobody need be asked which save counts.</summary>
    private bool IsAnonymous => _cloudSaveManager.LoginHandler.IsAnonymous();

    /// <summary>The first container of that type. <see cref="DataInstaller"/> lists those that exist.</summary>
    public T Get<T>() where T : DataContainer
    {
        foreach (var container in _containers)
        {
            if (container is T wanted) return wanted;
        }

        throw new InvalidOperationException("Container does not exist");
    }

    /// <summary>Deletes what a loss takes of all that is named after some worlds, in records and preferences.</summary>
    public void ForgetWorlds(SaveLoss loss, Predicate<string> isConcerned)
    {
        foreach (var container in _containers) container.ForgetWorlds(loss, isConcerned);
        foreach (var key in Prefs.Keys)
        {
            if (isConcerned(key) && SaveTable.LossesOfPreference(key).HasFlag(loss)) Prefs.Delete(key);
        }
    }

    /// <summary>
    /// Deletes the local save files. The containers keep their values until the game is reloaded, but are written no
    /// more: a save takes only those that have changed, and would leave a piece of the old game in the new one.
    /// </summary>
    public void ClearAllData()
    {
        StopSaving();
        DataHandler.DeleteLocalData();
    }

    public void OnInitFinishedFor(CloudSaveManager source) => InitializeAsync().Forget();

    public void Dispose()
    {
        _isDisposed = true;
        App.Suspending -= SaveBeforeRest;
        App.Resumed -= OnResumed;
        App.Closing -= OnClosing;
        Prefs.FlushIsDue -= KeepUpWithPrefs;
        _sceneChanges?.Dispose();
        _rewardManager?.OnUserRewarded -= OnUserRewarded;
        _saveTimer.ResetTimer();
        if (Instance == this) Instance = null!;
    }

    private async Task InitializeAsync()
    {
        await LoadAllAsync();
        if (_isDisposed) return;

        var prefsState = Prefs.TakeState();
        if (prefsState == FileState.Damaged && Get<PreferencesData>().TryRestore()) prefsState = FileState.Restored;

        SetSubscriptions();
        Instance = this;
        foreach (var container in _containers) FinishLoading(container);

        // Migrations have deleted their old keys, so what they moved must not wait for the timer. It also makes the
        // runtime JIT-compile the whole save path now, behind the loading screen, and not in the middle of a fight.
        SaveNextFrame(localOnly: true);

        await Wait.NextFrame();
        if (_isDisposed) return;

        _initialized.Value = true;
        TellOfDamage(prefsState);
        _saveTimer.OnFinished = _ => SaveRegularly();
        _saveTimer.RunTimer(RegularSaveSeconds);
    }

    private async Task LoadAllAsync()
    {
        try
        {
            var resolutionType = IsAnonymous ? ConflictResolutionType.Local : ConflictResolutionType.Remote;
            await DataHandler.PopulateAsync(_containers, resolutionType, forceSync: true);
        }
        catch (Exception error)
        {
            Log.Exception(error, nameof(DataManager));
        }
    }

    private void FinishLoading(DataContainer container)
    {
        var name = container.GetType().Name;
        if (!Log.Guard(container.OnLoaded, name) && DataHandler.TryReplaceDocument(container))
            Log.Guard(container.OnLoaded, name);
    }

    private void TellOfDamage(FileState prefsState)
    {
        FileState[] states = [prefsState, DataHandler.LoadState];
        if (states.Contains(FileState.Damaged)) Tell("save_damaged_title", "save_lost_body");
        else if (states.Contains(FileState.Restored)) Tell("save_damaged_title", "save_restored_body");
    }

    private void SetSubscriptions()
    {
        App.Suspending += SaveBeforeRest;
        App.Resumed += OnResumed;
        App.Closing += OnClosing;
        Prefs.FlushIsDue += KeepUpWithPrefs;
        _sceneChanges = Scenes.Activated.Subscribe(_ => SaveNextFrame());
        _rewardManager?.OnUserRewarded += OnUserRewarded;
    }

    /// <summary>A purchase may have put its goods into the preferences and taken its price from a container.</summary>
    private void KeepUpWithPrefs()
    {
        if (Array.Exists(_containers, static container => container.IsLocalMarkedDirty)) SaveNow();
    }

    private void OnResumed(TimeSpan away)
    {
        if (away.TotalSeconds >= RegularSaveSeconds) SettleConflictsOfAbsence().Forget();
    }

    private void OnClosing() => SaveBeforeExit().Forget(nameof(DataManager));

    private void OnUserRewarded(IReadOnlyList<RewardData> rewards) => SaveNextFrame();

    private void SaveRegularly()
    {
        // Started here as well as by each full save, since the request below may be merged into a local one.
        _saveTimer.RunTimer(RegularSaveSeconds);
        Log.Info("Saving progress with timer!");
        SaveNextFrame();
    }
}
