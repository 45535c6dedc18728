namespace Zentar.Nakama.Server;

/// <summary>The Facebook sign-in, as far as the game uses it.</summary>
public interface IFacebookSdk
{
    bool IsInitialized { get; }

    /// <summary>Null unless the player is logged in.</summary>
    string? AccessToken { get; }

    void Init(Action onFinished);

    void ActivateApp();

    /// <summary>Calls back with the text of an error, if there was one.</summary>
    void LogInWithReadPermissions(IReadOnlyList<string> permissions, Action<string?> onResult);

    void LogOut();
}

/// <summary>Starts the Facebook service, and holds every call back until that has happened.</summary>
public sealed class FacebookAuthModule
{
    private static readonly string[] Permissions = ["public_profile", "email"];

    private readonly NakamaServer _nakama;
    private readonly IFacebookSdk? _sdk;

    /// <param name="sdk">Null on a platform without the service.</param>
    public FacebookAuthModule(NakamaServer nakama, IFacebookSdk? sdk)
    {
        (_nakama, _sdk) = (nakama, sdk);
        if (sdk is null) NakamaLog.LogInfo("FacebookAuth: platform not supported");
        else if (sdk.IsInitialized) sdk.ActivateApp();
        else sdk.Init(InitCallback);
    }

    public string? AccessToken => _sdk?.AccessToken;

    public void LogIn(Action<bool> onFinished) => DoWhenInitialized(() => LogInAction(onFinished));

    public Task<bool> LogInAsync() => AsTask(LogIn);

    public void CheckLogin(Action<bool> onResult) => DoWhenInitialized(() => onResult(AccessToken is not null));

    public Task<bool> CheckLoginAsync() => AsTask(CheckLogin);

    public void LogOut() => _sdk?.LogOut();

    public void DoWhenInitialized(Action callback)
    {
        if (_sdk is not { IsInitialized: false }) callback();
        else _nakama.Timer.UpdateCallback(Poll);

        void Poll()
        {
            if (!_sdk.IsInitialized) return;

            _nakama.Timer.CancelCallback(Poll);
            callback();
        }
    }

    private static Task<bool> AsTask(Action<Action<bool>> begin)
    {
        var result = new TaskCompletionSource<bool>();
        begin(result.SetResult);
        return result.Task;
    }

    private void LogInAction(Action<bool> onFinished)
    {
        if (_sdk is { AccessToken: null }) _sdk.LogInWithReadPermissions(Permissions, AuthCallback);
        else onFinished(AccessToken is not null);

        void AuthCallback(string? error)
        {
            if (AccessToken is null) NakamaLog.LogError(error ?? "The Facebook login was cancelled.");
            onFinished(AccessToken is not null);
        }
    }

    private void InitCallback()
    {
        if (_sdk!.IsInitialized) _sdk.ActivateApp();
        else Log.Info("Failed to Initialize the Facebook SDK");
    }
}
