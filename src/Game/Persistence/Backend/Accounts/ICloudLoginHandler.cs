namespace Grimhold.Persistence;

/// <summary>The ways to sign in.</summary>
public enum LoginType
{
    None,
    Apple,
    GooglePlay,
    Email,
}

/// <summary>Whether the player's account is bound to a way of signing in, and the calls that change that.</summary>
public interface ICloudLoginHandler
{
    bool IsLoggedIn();

    /// <summary>No other device can reach this save. False until the server has said so.</summary>
    bool IsAnonymous();

    /// <summary>Other devices can reach this save. False too while a sign-in may put another in its place.</summary>
    bool IsShared();

    /// <summary>Asks the server. False too if it does not answer.</summary>
    Task<bool> ConfirmLogin();

    LoginType CurrentLoginType();

    bool CanLogin(LoginType type);

    Task<bool> Login(LoginType type);

    Task<bool> LoginWithEmail(string email);

    Task<bool> Logout();

    Task<bool> DeleteAccount();
}

/// <summary>Asks the player which of two accounts to keep, and receives the outcome.</summary>
public interface IAccountMergeHandler
{
    Task<ConflictResolutionType> GetAccountMergeType(MetaData currentProfile, MetaData otherProfile);

    void OnAccountMerged(ConflictResolutionType resolutionType);
}
