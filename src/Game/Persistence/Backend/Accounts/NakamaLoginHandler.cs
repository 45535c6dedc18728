using NakamaHttp;
using Zentar.Nakama.Server;
using Zentar.Nakama.Storage;

namespace Grimhold.Persistence;

/// <summary>Binds the device's account to a way of signing in, so that other devices can reach its save.</summary>
public sealed class NakamaLoginHandler(IAccountMergeHandler mergeHandler, NakamaDataHandler dataHandler)
    : INakamaAccountMergeHandler, ICloudLoginHandler, IDisposable
{
    public const string LoginTypeKey = "nakama_login_type";
    public const string DebugEmailKey = "nakama_login_email";

    private static readonly LoginType[] AvailableLoginTypes = [LoginType.GooglePlay];

    private NakamaServer _server = null!;
    private LoginType _currentLoginType;

    /// <summary>Whose account the login type describes. Null until the server has said so.</summary>
    private string? _knownUser;

    /// <summary>
    /// Counts how often the login type was asked for or set. A response that finds another number comes too late.
    /// </summary>
    private int _loginTypeVersion;

    private string DebugPassword => _server.Settings.DebugPassword ?? "";

    public static bool LoginTypeAvailable(LoginType type) => AvailableLoginTypes.Contains(type);

    /// <summary>Starts from the stored login type, and takes the server's view if that comes in time.</summary>
    public async Task Initialize(NakamaServer server, CancellationToken token)
    {
        (_server, _currentLoginType) = (server, LoadLoginType());
        server.OnAccountMerged += ServerOnOnAccountMerged;
        server.OnUserAuthenticated += OnUserAuthenticated;

        // An account that has just been made has no identity to ask about.
        if (server.Client?.Session is { Created: true })
        {
            SetLoginType(LoginType.None);
            _knownUser = server.UserId;
        }
        else if (server.IsOnline && !token.IsCancellationRequested)
        {
            await SyncAccountInfo(token);
        }
    }

    public bool IsLoggedIn() => _currentLoginType != LoginType.None;

    public bool IsAnonymous() => !IsLoggedIn() && _server.UserId == _knownUser;

    public bool IsShared() => IsLoggedIn() && _server.UserId == _knownUser;

    public async Task<bool> ConfirmLogin() => await SyncAccountInfo(CancellationToken.None) && IsLoggedIn();

    public LoginType CurrentLoginType() => _currentLoginType;

    public bool CanLogin(LoginType type) => LoginTypeAvailable(type) && !IsLoggedIn();

    public async Task<bool> Login(LoginType type)
    {
        if (!LoginTypeAvailable(type)) return false;

        // Until the server says no he counts as signed in, since then no save replaces another unasked. A start that
        // took him for anonymous would put this device's save over the account's.
        SetLoginType(type);
        Prefs.Flush();
        _knownUser = null;
        var isLinked = type switch
        {
            LoginType.GooglePlay => await _server.LinkProvider<GooglePlayAuthProvider>(this),
            LoginType.Apple => await _server.LinkProvider<AppleAuthProvider>(this),
            _ => false,
        };

        // Once more, since the server may have been asked in between, before the link was made.
        if (isLinked) SetLoginType(type);

        // Without a session, the next one brings the news.
        if (!isLinked && _server.IsOnline) await SyncAccountInfo(CancellationToken.None);

        // A silent server must not keep him from trying again. He is not taken for anonymous until it has answered.
        if (!isLinked && _knownUser is null) SetLoginType(LoginType.None);
        return isLinked;
    }

    public async Task<bool> LoginWithEmail(string email)
    {
        if (_server.GetAuthProvider<EmailPasswordAuthProvider>() is not { } provider) return false;

        provider.SetEmailAndPassword(email, DebugPassword);
        if (!await _server.LinkProvider<EmailPasswordAuthProvider>(this)) return false;

        SetLoginType(LoginType.Email);
        Prefs.SetString(DebugEmailKey, email);
        return true;
    }

    /// <summary>Takes the identity off the account. The sign-out button does not: it leaves the account.</summary>
    public async Task<bool> Logout()
    {
        _server.GetAuthProvider<EmailPasswordAuthProvider>()
            ?.SetEmailAndPassword(Prefs.GetString(DebugEmailKey), DebugPassword);
        var isUnlinked = _currentLoginType switch
        {
            LoginType.Apple => await _server.UnlinkProvider<AppleAuthProvider>(),
            LoginType.GooglePlay => await _server.UnlinkProvider<GooglePlayAuthProvider>(),
            LoginType.Email => await _server.UnlinkProvider<EmailPasswordAuthProvider>(),
            _ => false,
        };

        if (isUnlinked) SetLoginType(LoginType.None);
        return isUnlinked;
    }

    public async Task<bool> DeleteAccount()
    {
        var client = _server.Client;
        _server.Hold();
        try
        {
            await client.DeleteAccountAsync(new DeleteAccountRequest());
            return true;
        }
        catch (Exception error)
        {
            Log.Error($"Error deleting account: {error}");
            if (error is not ApiResponseException && await IsAccountGone(client)) return true;
        }

        _server.Use(client);
        return false;
    }

    /// <summary>Asks the player only if both accounts have a save. A read that fails ends the sign-in.</summary>
    public async Task<AccountMergeOption> MergeAccounts(NakamaHttpClient currentClient, NakamaHttpClient newClient)
    {
        var profiles = await Task.WhenAll(
            dataHandler.ReadFromCloudWithClient<MetaData>(currentClient),
            dataHandler.ReadFromCloudWithClient<MetaData>(newClient));
        var (current, other) = (profiles[0], profiles[1]);
        if (current is null) Log.Info("current data is null!");
        if (other is null) Log.Info("remote data is null!");
        if (other is null) return AccountMergeOption.KeepCurrent;
        if (current is null) return AccountMergeOption.KeepOther;

        var choice = await mergeHandler.GetAccountMergeType(current, other);
        Log.Info($"Result from screen => {choice}");
        if (choice == ConflictResolutionType.Local && !await dataHandler.InheritFromCloudWithClient(newClient))
            return AccountMergeOption.Cancel;

        return choice switch
        {
            ConflictResolutionType.Local => AccountMergeOption.KeepCurrent,
            ConflictResolutionType.Remote => AccountMergeOption.KeepOther,
            _ => AccountMergeOption.Cancel,
        };
    }

    public void Dispose()
    {
        _server?.OnAccountMerged -= ServerOnOnAccountMerged;
        _server?.OnUserAuthenticated -= OnUserAuthenticated;
    }

    internal void SetLoginType(LoginType type)
    {
        (_currentLoginType, _loginTypeVersion) = (type, _loginTypeVersion + 1);
        Prefs.SetString(LoginTypeKey, type.ToString());
    }

    private static LoginType LoadLoginType() =>
        Array.Find(Enum.GetValues<LoginType>(), type => type.ToString() == Prefs.GetString(LoginTypeKey));

    private static LoginType GetLoginType(Account account) => account switch
    {
        { User.AppleId.Length: > 0 } => LoginType.Apple,
        { User.GoogleId.Length: > 0 } => LoginType.GooglePlay,
        { Email.Length: > 0 } => LoginType.Email,
        _ => LoginType.None,
    };

    /// <summary>Only the response to the deletion may have been lost. The session is refused then.</summary>
    private static async Task<bool> IsAccountGone(NakamaHttpClient client)
    {
        try
        {
            await client.GetAccountAsync();
            return false;
        }
        catch (Exception error)
        {
            return error is ApiResponseException refusal && refusal.IsUnAuthenticated();
        }
    }

    /// <summary>A new session may belong to another account than the one before, or to a new one.</summary>
    private void OnUserAuthenticated()
    {
        if (_server.UserId != _knownUser) SyncAccountInfo(CancellationToken.None).Forget(nameof(NakamaLoginHandler));
    }

    private async Task<bool> SyncAccountInfo(CancellationToken token)
    {
        try
        {
            var (client, version) = (_server.Client, ++_loginTypeVersion);
            var account = await client.GetAccountAsync().WithExternalToken(token);
            if (account.User is null) throw new FormatException("The response describes no account.");
            if (client != _server.Client || version != _loginTypeVersion) return false;

            SetLoginType(GetLoginType(account));
            Prefs.SetString(DebugEmailKey, account.Email);
            _knownUser = _server.UserId;
            return true;
        }
        catch (Exception error)
        {
            Log.Error($"Error getting account info: {error}");
            return false;
        }
    }

    private void ServerOnOnAccountMerged(AccountMergeOption option) =>
        mergeHandler.OnAccountMerged(option switch
        {
            AccountMergeOption.KeepCurrent => ConflictResolutionType.Local,
            AccountMergeOption.KeepOther => ConflictResolutionType.Remote,
            _ => ConflictResolutionType.None,
        });
}
