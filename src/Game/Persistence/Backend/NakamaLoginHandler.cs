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

    LoginType CurrentLoginType();

    bool CanLogin(LoginType type);

    Task<bool> Login(LoginType type);

    Task<bool> LoginWithEmail(string email);

    Task<bool> Logout();

    Task<bool> DeleteAccount();
}

/// <summary>Stand-in for the accounts: the player is not signed in, and every attempt answers false.</summary>
public sealed class NakamaLoginHandler : ICloudLoginHandler
{
    internal LoginType Current { get; set; }

    public bool IsLoggedIn() => Current != LoginType.None;

    public LoginType CurrentLoginType() => Current;

    public bool CanLogin(LoginType type) => false;

    public Task<bool> Login(LoginType type) => Task.FromResult(false);

    public Task<bool> LoginWithEmail(string email) => Task.FromResult(false);

    public Task<bool> Logout() => Task.FromResult(false);

    public Task<bool> DeleteAccount() => Task.FromResult(false);
}
