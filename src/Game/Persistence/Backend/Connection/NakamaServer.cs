using Nakama;
using NakamaHttp;

namespace Zentar.Nakama.Server;

/// <summary>
/// The connection to the game server. It signs the device in, does so again whenever the session ends, and waits
/// longer after each failure. No failure stops the game.
/// </summary>
public sealed partial class NakamaServer(ServerTable settings) : INakamaCallbacks, IDisposable
{
    public const string PlayerPrefsEnvironmentKey = "Environment";
    public const string PlayerPrefsLoginStateKey = "nakama.login_state";

    /// <summary>Kept among the <see cref="Secrets"/>.</summary>
    public const string PlayerPrefsTokenKey = "nakama.token";

    public const int InitialSecondsToWait = 2;
    public const int MaxSecondsToWait = 120;

    private readonly NakamaLoginState _loginState = new();
    private IReadOnlyList<NakamaAuthProvider> _authProviders = [];
    private NakamaEnvironmentType? _customEnv;
    private Action? _onInitFinishedEvent;
    private string? _zentarId;
    private int _authenticationAttempts;

    /// <summary>Raised for every new session.</summary>
    public event Action? OnUserAuthenticated;

    public ServerTable Settings => settings;

    /// <summary>
    /// A merge of accounts may replace it, so ask for it at each call. Null before the start and after disposal,
    /// when <see cref="IsOnline"/> is false.
    /// </summary>
    public NakamaHttpClient Client { get; private set; } = null!;

    public NakamaTimer Timer { get; private set; } = null!;

    /// <summary>The first attempt to sign in has ended, in whatever way.</summary>
    public bool IsInitFinished { get; private set; }

    public bool IsUserAuthenticated { get; private set; }

    public bool IsOnline => App.IsOnline && IsUserAuthenticated;

    /// <summary>Empty without a session.</summary>
    public string UserId => Client?.Session?.UserId ?? "";

    public string DeviceId => _loginState.DeviceID;

    public static void DEBUG_ClearUserTokens()
    {
        Secrets.Delete(PlayerPrefsTokenKey);
        Prefs.Delete(PlayerPrefsLoginStateKey);
    }

    public void StartServer(
        string zentarId, IReadOnlyList<NakamaAuthProvider>? supportedAuthProviders, NakamaEnvironmentType? env = null)
    {
        (_zentarId, _authProviders, _customEnv) = (zentarId, supportedAuthProviders ?? [], env);
        IsUserAuthenticated = false;
        NakamaLog.logLevel = settings.LogLevel;
        _loginState.Init();
        Timer = new SceneObject(nameof(NakamaTimer)).Add<NakamaTimer>();
        if (GetEnvironment(NakamaEnvironmentType.Prod) is null)
        {
            NakamaLog.LogError("No production server defined. Your mobile build Will Not Work unless one exists "
                + "(define it in the Nakama environment).");
        }

        if (GetCurrentEnvironment() is null) FinishInit();
        else Init();
    }

    /// <summary>Calls back once; at once if the first attempt has already ended.</summary>
    public void SubscribeOnInitFinishedEvent(Action callback)
    {
        if (IsInitFinished) callback();
        else _onInitFinishedEvent += callback;
    }

    public void UnSubscribeOnInitFinishedEvent(Action callback) => _onInitFinishedEvent -= callback;

    public NakamaHttpClient NewClient() => GetCurrentEnvironment() is { } entry
        ? new NakamaHttpClient(entry.scheme, entry.host, entry.port, entry.serverKey, this, settings.Timeout)
        : throw new InvalidOperationException("There is no server to connect to.");

    public NakamaEnvironmentDefinition? GetCurrentEnvironment(NakamaEnvironmentType? env = null) =>
        GetEnvironment(env ?? _customEnv ?? (App.IsDevelopment
            ? (NakamaEnvironmentType)Prefs.GetInt(PlayerPrefsEnvironmentKey, (int)NakamaEnvironmentType.Dev)
            : NakamaEnvironmentType.Prod));

    public NakamaEnvironmentDefinition? GetEnvironment(NakamaEnvironmentType type)
    {
        var found = settings.Environments.Find(entry => entry.type == type);
        if (found is null) NakamaLog.LogError("No environment found for the type of " + type);
        return found;
    }

    public void ReAuthenticate()
    {
        IsUserAuthenticated = false;
        if (Client is not null) Authenticate(Client).Forget();
    }

    public void HandleException(ApiResponseException exception)
    {
        if (exception.GrpcStatusCode is GrpcStatusCode.UNAUTHENTICATED or GrpcStatusCode.INTERNAL) ReAuthenticate();
    }

    public void SessionCreated(ISession? session)
    {
        Timer.CancelCallback(ReAuthenticate);
        if (session is null)
        {
            NakamaLog.LogError("Session is null");
            ReAuthenticate();
        }
        else
        {
            if (Secrets.Get(PlayerPrefsTokenKey) != session.AuthToken)
                Secrets.Set(PlayerPrefsTokenKey, session.AuthToken);

            (IsUserAuthenticated, _authenticationAttempts) = (true, 0);
            var seconds = ScheduleRenewal(session);
            NakamaLog.LogInfo($"Session expires in {seconds} seconds, at {session.ExpireTime}");
            NakamaLog.LogInfo("Logged in with id. " + session.UserId);
            Log.GuardEach(OnUserAuthenticated, nameof(NakamaServer));
        }

        FinishInit();
    }

    public void StopServer() => Dispose();

    public void Dispose()
    {
        App.Resumed -= OnResumed;
        foreach (var provider in _authProviders.OfType<IDisposable>()) provider.Dispose();
        (Client, IsInitFinished, IsUserAuthenticated, _authenticationAttempts) = (null!, false, false, 0);
        Timer.IfAlive()?.Object.Destroy();
    }

    private void Init()
    {
        Client = NewClient();
        App.Resumed += OnResumed;
        foreach (var provider in _authProviders) Log.Guard(provider.Init, provider.GetType().Name);

        Client.AssignSession(global::Nakama.Session.Restore(Secrets.Get(PlayerPrefsTokenKey)));
        if (Client.Session is { IsExpired: false }) SessionCreated(Client.Session);
        else ReAuthenticate();
    }

    // The client is compared after each wait: a merge or disposal meanwhile makes the result worthless.
    private async Task Authenticate(NakamaHttpClient client)
    {
        Timer.CancelCallback(ReAuthenticate);
        try
        {
            await client.AuthenticateDeviceAsync(new(new AccountDevice(DeviceId), ZentarId: _zentarId));
        }
        catch (Exception error)
        {
            if (client == Client) ScheduleRetry(error);
            return;
        }

        if (client == Client) SessionCreated(client.Session);
    }

    private void ScheduleRetry(Exception error)
    {
        FinishInit();
        _authenticationAttempts = App.IsOnline ? _authenticationAttempts + 1 : 0;
        if (App.IsOnline) NakamaLog.LogError("Failed to log in. \n" + error.Message);

        var seconds = MathF.Min(InitialSecondsToWait * MathF.Pow(2, _authenticationAttempts), MaxSecondsToWait);
        Timer.DelayedCallback(seconds, ReAuthenticate);
    }

    // With the device's clock ahead every fresh session looks expired; the minimum wait prevents a busy loop.
    private long ScheduleRenewal(ISession session)
    {
        var seconds = session.ExpireTime - TrustedTime.Timestamp;
        Timer.DelayedCallback(Math.Max(seconds, InitialSecondsToWait), ReAuthenticate);
        return seconds;
    }

    // The timer stands still while the game is suspended, and the session runs out all the same.
    private void OnResumed(TimeSpan away)
    {
        if (!IsUserAuthenticated || Client.Session is not { } session) return;

        Timer.CancelCallback(ReAuthenticate);
        if (session.IsExpired) ReAuthenticate();
        else ScheduleRenewal(session);
    }

    private void FinishInit()
    {
        if (IsInitFinished) return;

        IsInitFinished = true;
        Log.GuardEach(_onInitFinishedEvent, nameof(NakamaServer));
    }
}
