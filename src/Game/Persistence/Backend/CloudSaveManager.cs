using Zentar.Nakama.Storage;

using R3;

namespace Grimhold.Persistence;

/// <summary>Stand-in for the start of the cloud side: ready at once, not signed in, with local files alone.</summary>
public sealed class CloudSaveManager(NakamaServer server) : IRequireInit, IInitializableAfterConfig
{
    private readonly ReactiveProperty<bool> _initialized = new();

    public ReadOnlyReactiveProperty<bool> Initialized => _initialized;

    public bool InitFinished => _initialized.Value;

    public ICloudDataHandler DataHandler { get; internal set; } = new NakamaDataHandler(new NakamaStorage(server));

    public ICloudLoginHandler LoginHandler { get; } = new NakamaLoginHandler();

    public string UserId => server.UserId;

    public void OnInitFinishedFor(ConfigManager source)
    {
        // Whatever becomes of the connection, the game goes on with the local save.
        Log.Guard(server.StartServer, nameof(CloudSaveManager));
        _initialized.Value = true;
    }
}
