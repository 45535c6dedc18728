using R3;
using Zentar.Nakama.Server;

namespace Grimhold.Persistence;

/// <summary>Opens the connection at the start, and gives the save system its data and login handlers.</summary>
public sealed class CloudSaveManager(NakamaCloudProvider cloudProvider)
    : IRequireInit, IInitializableAfterConfig, IDisposable
{
    private static readonly TimeSpan StartLimit = TimeSpan.FromSeconds(5);

    private readonly ReactiveProperty<bool> _initialized = new();

    public ReadOnlyReactiveProperty<bool> Initialized => _initialized;

    public bool InitFinished => _initialized.Value;

    public ICloudDataHandler DataHandler { get; internal set; } = cloudProvider.DataHandler;

    public ICloudLoginHandler LoginHandler => cloudProvider.LoginHandler;

    public bool IsAuthenticated => cloudProvider.IsAuthenticated;

    /// <summary>Empty without a session.</summary>
    public string UserId => cloudProvider.UserId;

    /// <summary>Production, unless the developers' preference says development.</summary>
    public static ServerEnvironment GetServerEnvironment() =>
        Prefs.GetInt(NakamaServer.PlayerPrefsEnvironmentKey, -1) == (int)NakamaEnvironmentType.Dev
            ? ServerEnvironment.Dev
            : ServerEnvironment.Prod;

    public void OnInitFinishedFor(ConfigManager source) => Initialize().Forget(nameof(CloudSaveManager));

    public void Dispose() => cloudProvider.Dispose();

    private async Task Initialize()
    {
        using var limit = new CancellationTokenSource(StartLimit, Time.Real);
        try
        {
            await cloudProvider.Initialize(AnalyticsUserIdHelper.GetUserId(), GetServerEnvironment(), limit.Token);
        }
        finally
        {
            // Whether or not the connection succeeded, the game goes on with the local save.
            _initialized.Value = true;
        }
    }
}
