namespace Zentar.Nakama.Server;

public enum AppleCredentialState
{
    Authorized,
    Revoked,
    NotFound,
    Transferred,
}

public enum AuthorizationErrorCode
{
    Unknown = 1000,
    Canceled,
    InvalidResponse,
    NotHandled,
    Failed,
}

/// <summary>A user with his identity token, in UTF-8.</summary>
public sealed record AppleIdCredential(string User, byte[] IdentityToken);

/// <summary>How the sign-in service says that a call has failed.</summary>
public sealed class AppleAuthException(AuthorizationErrorCode code, string message) : Exception(message)
{
    public AuthorizationErrorCode Code => code;
}

/// <summary>
/// Sign in with Apple, as far as the game uses it. Calls end during <see cref="Update"/>, and fail with an
/// <see cref="AppleAuthException"/>. A login that yields another kind of credential returns null.
/// </summary>
public interface IAppleAuthManager
{
    /// <summary>Carries the service's own explanation.</summary>
    event Action<string> CredentialsRevoked;

    void Update();

    Task<AppleCredentialState> GetCredentialState(string userId);

    /// <summary>Asks for neither name nor e-mail address.</summary>
    Task<AppleIdCredential?> LoginWithAppleId();

    Task<AppleIdCredential?> QuickLogin();
}
