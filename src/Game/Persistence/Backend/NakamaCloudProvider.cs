/*
 * Brings up the cloud side of the save system around one server connection. The constructor only
 * wires the parts together; Initialize starts the server, hands it to the data handler, waits for
 * the server, and then starts the login handler, which also works with the data handler.
 * Initialize may be called once, and the state properties simply pass on what the server reports.
 */
using Zentar.Nakama.Server;

namespace Grimhold.Persistence;

/// <summary>Owns the connection and the two handlers that use it, and starts them in order.</summary>
public sealed class NakamaCloudProvider : IDisposable
{
    private readonly NakamaDataHandler _dataHandler = new();
    private readonly NakamaLoginHandler _loginHandler;
    private readonly IPlayGames _playGames;
    /// <summary>
    /// Set before any work begins, so a second Initialize throws even while the first is still
    /// waiting or after it has failed.
    /// </summary>
    private bool _initCalled;

    public NakamaCloudProvider(NakamaServer server, IAccountMergeHandler accountMergeHandler, IPlayGames playGames)
    {
        (Server, _playGames) = (server, playGames);
        _loginHandler = new NakamaLoginHandler(accountMergeHandler, _dataHandler);
    }

    public NakamaServer Server { get; }

    public ICloudDataHandler DataHandler => _dataHandler;

    public ICloudLoginHandler LoginHandler => _loginHandler;

    public bool IsInitFinished => Server.IsInitFinished;

    public bool IsAuthenticated => Server.IsUserAuthenticated;

    public string UserId => Server.UserId;

    /// <summary>
    /// Every environment except Prod maps to Dev.
    /// </summary>
    public static NakamaEnvironmentType ConvertEnv(ServerEnvironment environment) =>
        environment == ServerEnvironment.Prod ? NakamaEnvironmentType.Prod : NakamaEnvironmentType.Dev;

    /// <param name="token">Ends the waiting for the server, but not the start.</param>
    public async Task Initialize(string userId, ServerEnvironment environment, CancellationToken token)
    {
        if (_initCalled) throw new InvalidOperationException("Initialize already called");

        _initCalled = true;

        // The desktop has no Sign in with Apple.
        NakamaAuthProvider[] providers =
            [new GooglePlayAuthProvider(Server, _playGames), new AppleAuthProvider(Server, manager: null)];
        Log.Guard(() => Server.StartServer(userId, providers, ConvertEnv(environment)), nameof(NakamaCloudProvider));
        // Comes before the wait, so the data handler has its server even while the start is still
        // going on.
        _dataHandler.Initialize(Server);

        // The token is only polled in the condition, so cancelling ends this wait without an
        // exception. The login handler is then initialized with a server that may not be ready,
        // and gets the same token to tell.
        await Wait.Until(() => Server.IsInitFinished || token.IsCancellationRequested);
        await _loginHandler.Initialize(Server, token);
    }

    /// <summary>
    /// The server came in through the constructor but is disposed here, so whoever passed it in
    /// must not use it afterwards.
    /// </summary>
    public void Dispose()
    {
        Server.Dispose();
        _loginHandler.Dispose();
    }
}
