using NakamaHttp;

namespace Zentar.Nakama.Server;

public enum SignInStatus
{
    Success,
    UiSignInRequired,
    DeveloperError,
    NetworkError,
    InternalError,
    Canceled,
    AlreadyInProgress,
    Failed,
    NotAuthenticated,
}

/// <summary>What the game asks of the sign-in service.</summary>
public sealed record PlayGamesConfiguration(
    bool DebugLog, bool RequestsServerAuthCode, bool ForcesRefresh, bool RequestsIdToken);

/// <summary>The platform's games sign-in, as far as the game uses it.</summary>
public interface IPlayGames
{
    bool IsAuthenticated { get; }

    string? IdToken { get; }

    void Initialize(PlayGamesConfiguration configuration);

    /// <summary>May show a dialog at every call.</summary>
    void Authenticate(Action<SignInStatus> callback);

    void SignOut();
}

/// <summary>Signs in through the platform's games service. It is the one provider that players are offered.</summary>
public sealed class GooglePlayAuthProvider(NakamaServer nakama, IPlayGames playGames)
    : NakamaAuthProvider(nakama, "Google Play Games")
{
    private AccountGoogle Account => new(playGames.IdToken);

    public override void Init() => playGames.Initialize(
        new(DebugLog: true, RequestsServerAuthCode: true, ForcesRefresh: false, RequestsIdToken: true));

    // After any other status the token may still be valid, and the server refuses an empty one.
    public override async Task<LinkResult> Link() => await EnsureLoginTask() switch
    {
        SignInStatus.Canceled => LinkResult.Cancel,
        SignInStatus.Failed => LinkResult.Fail,
        _ => await SendLink(client => client.LinkGoogleAsync(Account), "Successfully linked Google Play Games!"),
    };

    public override async Task<bool> Unlink()
    {
        var isUnlinked = await SendUnlink(client => client.UnlinkGoogleAsync(new("")), "Google Play Games unlinked");
        playGames.SignOut();
        return isUnlinked;
    }

    public override async Task<NakamaHttpClient?> Authenticate() => await EnsureLoginTask() == SignInStatus.Success
        ? await SendAuthenticate(client => client.AuthenticateGoogleAsync(new(Account)))
        : null;

    public void EnsureLogin(Action<SignInStatus> callback)
    {
        if (playGames.IsAuthenticated) callback(SignInStatus.Success);
        else playGames.Authenticate(callback);
    }

    public Task<SignInStatus> EnsureLoginTask()
    {
        var status = new TaskCompletionSource<SignInStatus>();
        EnsureLogin(status.SetResult);
        return status.Task;
    }
}
