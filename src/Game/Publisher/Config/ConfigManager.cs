namespace HelperSystems.ZentarKitIntegration.RemoteConfiguration.Management;

/// <summary>Marks a service that starts once the configuration can be read.</summary>
public interface IInitializableAfterConfig : IInitializableAfter<ConfigManager>;

/// <summary>
/// Hands out the one object of each configuration class. A class needs no registering: its public fields are its
/// remote values, and their initial values are the defaults.
/// </summary>
public sealed class ConfigManager : IRequireInit, IInitializableAfter<ZentarKitInitWrapper>, IDisposable
{
    private bool _isDisposed;

    static ConfigManager() => Statics.OnReset(() => (Instance, OnInitFinished) = (null!, null));

    public ConfigManager() => Instance = this;

    /// <summary>Raised once, and then forgets its listeners.</summary>
    public static event Action? OnInitFinished;

    /// <summary>Null until the project's services have been built.</summary>
    public static ConfigManager Instance { get; private set; } = null!;

    public bool InitFinished { get; private set; }

    /// <summary>Every configuration that has a shipped file.</summary>
    internal static Type[] DeserializedTypes => field ??= Array.FindAll(
        typeof(ConfigManager).Assembly.GetExportedTypes(),
        type => !type.IsAbstract && type.IsSubclassOf(typeof(DeserializedConfiguration)));

    /// <summary>Calls back when the configuration can be read; at once if it already can.</summary>
    public static void SubscribeOnInitFinished(Action? callback)
    {
        if (Instance is { InitFinished: true }) callback?.Invoke();
        else OnInitFinished += callback;
    }

    public T Get<T>() where T : class, new() => InitFinished
        ? ZentarKit.GetItemOrDefault<T>()
        : throw new InvalidOperationException(
            $"Trying to get {typeof(T).Name} before config init. This might lead to bugs");

    public void OnInitFinishedFor(ZentarKitInitWrapper source) => InitializeAsync().Forget();

    public void Dispose() => _isDisposed = true;

    private async Task InitializeAsync()
    {
        try
        {
            await DownloadConfigsFromCdn(ServerEnvironment.Prod);
        }
        catch (Exception error)
        {
            Log.Exception(error, nameof(ConfigManager));
        }

        if (_isDisposed) return;

        InitFinished = true;
        var waiting = OnInitFinished;
        OnInitFinished = null;
        Log.GuardEach(waiting);
    }

    private static async Task DownloadConfigsFromCdn(ServerEnvironment env)
    {
        var cdn = ZentarKit.GetItemOrDefault<CdnConfiguration>();
        var fileNames = new List<string>();
        foreach (var type in DeserializedTypes)
        {
            var config = (DeserializedConfiguration)ZentarDialManager.GetItemOrDefault(type);
            if (string.IsNullOrWhiteSpace(config.CdnFileName)) continue;

            try
            {
                config.SetCdnConfigFilePath(cdn.GetFileCacheAbsolutePath(env, config.CdnFileName));
                fileNames.Add(config.CdnFileName);
            }
            catch (ArgumentException error)
            {
                Log.Error(error.Message, type.Name);
            }
        }

        await new ConfigDownloader(cdn, env).DownloadConfigs(fileNames);
    }
}

/// <summary>What the debug panel can do about the configuration.</summary>
public static class ConfigSystemDebugSettings
{
    /// <summary>Makes the next start download every CDN file again.</summary>
    public static void ClearConfigCache()
    {
        var folder = CdnConfiguration.GetCacheFolderPath();
        if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
    }
}
