/*
 * Links, unlinks and authenticates game accounts through an Apple identity, with the user id kept
 * in Prefs and the identity token in Secrets. Link and Authenticate first go through EnsureLogin,
 * which reuses the stored token if CheckLoginState accepts it and otherwise starts a sign-in.
 * SignIn stores a new credential before it reports success, so Account, which reads Secrets
 * afresh, then hands the new token to the request. Init has to run before these calls, since
 * manager finishes its tasks only while OnUpdate is being called.
 */
using System.Text;
using Grimhold.Protocol;
using NakamaHttp;

namespace Zentar.Nakama.Server;

public enum AppleSignInStatus
{
    Success,
    Failure,
    Canceled,
}

/// <summary>The claim of an identity token that the game reads: its expiry, in Unix seconds.</summary>
public sealed record AppleToken(long Exp);

/// <summary>Signs in with Apple, and keeps the identity token among the secrets while it is valid.</summary>
/// <param name="manager">Null on a platform without the service.</param>
public sealed class AppleAuthProvider(NakamaServer nakama, IAppleAuthManager? manager)
    : NakamaAuthProvider(nakama, "Apple"), IDisposable
{
    public const string AppleUserIdKey = "AppleUserId";
    public const string AppleTokenKey = "AppleTokenKey";

    private static AccountApple Account => new(Secrets.Get(AppleTokenKey));

    public static void SetCredential(AppleIdCredential credential)
    {
        NakamaLog.LogInfo("Apple token obtained for " + credential.User);
        Prefs.SetString(AppleUserIdKey, credential.User);
        Secrets.Set(AppleTokenKey, Encoding.UTF8.GetString(credential.IdentityToken));
    }

    public override void Init()
    {
        if (manager is null)
        {
            NakamaLog.LogInfo("AppleAuth: platform not supported");
            return;
        }

        Nakama.Timer.UpdateCallback(OnUpdate);
        manager.CredentialsRevoked += OnCredentialsRevoked;
    }

    /// <summary>
    /// Only a failed or cancelled sign-in stops here; on Success the default arm sends the token,
    /// and SendLink turns a refusal into a LinkResult, for instance AnotherAccountAlreadyExists
    /// when the server reports ALREADY_EXISTS.
    /// </summary>
    public override async Task<LinkResult> Link() => await EnsureLogin() switch
    {
        AppleSignInStatus.Failure => LinkResult.Fail,
        AppleSignInStatus.Canceled => LinkResult.Cancel,
        _ => await SendLink(client => client.LinkAppleAsync(Account), "Successfully linked Apple!"),
    };

    public override Task<bool> Unlink() => SendUnlink(client => client.UnlinkAppleAsync(new("")), "Apple unlinked");

    /// <summary>
    /// Create: false asks the server not to make an account for an unknown identity; the refusal is
    /// caught in SendAuthenticate and comes back as null.
    /// </summary>
    public override async Task<NakamaHttpClient?> Authenticate() => await EnsureLogin() == AppleSignInStatus.Success
        ? await SendAuthenticate(client => client.AuthenticateAppleAsync(new(Account, Create: false)))
        : null;

    public void OnUpdate() => manager?.Update();

    public void Dispose()
    {
        Nakama.Timer?.CancelCallback(OnUpdate);
        manager?.CredentialsRevoked -= OnCredentialsRevoked;
    }

    public async Task<AppleSignInStatus> EnsureLogin() =>
        await CheckLoginState() == AppleSignInStatus.Success ? AppleSignInStatus.Success : await SignInWithApple();

    /// <summary>Succeeds if the stored token can still be used, and otherwise forgets it.</summary>
    public async Task<AppleSignInStatus> CheckLoginState()
    {
        // Both entries are needed: the user id to ask for the state of the credential, the token
        // to read its expiry.
        if (!Prefs.Has(AppleUserIdKey) || Account.Token is not { } token) return AppleSignInStatus.Failure;

        if (await CheckCredentialStatusForUserId(Prefs.GetString(AppleUserIdKey)))
        {
            var claims = Wire.TryReadClaims<AppleToken>(token);
            // An Exp equal to the clock still counts as valid: with Exp 1000, a Timestamp of 1000
            // succeeds, while 1001 falls through to ForgetCredential.
            if (claims is null) NakamaLog.LogError("Failed to parse saved token");
            else if (claims.Exp >= TrustedTime.Timestamp) return AppleSignInStatus.Success;
        }

        ForgetCredential();
        return AppleSignInStatus.Failure;
    }

    /// <summary>A credential that was transferred counts as gone, and the player signs in afresh.</summary>
    public async Task<bool> CheckCredentialStatusForUserId(string appleUserId)
    {
        if (manager is null) return false;

        try
        {
            if (await manager.GetCredentialState(appleUserId) == AppleCredentialState.Authorized) return true;

            Prefs.Delete(AppleUserIdKey);
        }
        catch (AppleAuthException error)
        {
            NakamaLog.LogError($"Error while trying to get credential state for AppleID {error.Code} {error.Message}");
        }

        // An error gives the same false as a withdrawn credential, so CheckLoginState then drops
        // the token as well and EnsureLogin goes on to a new sign-in.
        return false;
    }

    public Task<AppleSignInStatus> SignInWithApple() =>
        SignIn(manager?.LoginWithAppleId(), "Sign in with Apple failed", AppleSignInStatus.Canceled);

    public Task<AppleSignInStatus> AttemptQuickLogin() =>
        SignIn(manager?.QuickLogin(), "Quick Apple Login Failed", AppleSignInStatus.Failure);

    /// <summary>
    /// The login is already running when it gets here, or is null without a manager. The callers
    /// differ in whenCancelled: a cancelled dialog becomes Canceled for SignInWithApple, which Link
    /// reports as LinkResult.Cancel, but Failure for AttemptQuickLogin.
    /// </summary>
    private static async Task<AppleSignInStatus> SignIn(
        Task<AppleIdCredential?>? login, string failureText, AppleSignInStatus whenCancelled)
    {
        if (login is null) return AppleSignInStatus.Failure;

        try
        {
            if (await login is { } credential)
            {
                SetCredential(credential);
                return AppleSignInStatus.Success;
            }

            NakamaLog.LogError("Failed to retrieve Apple id credential");
            return AppleSignInStatus.Failure;
        }
        catch (AppleAuthException error)
        {
            NakamaLog.LogError($"{failureText} {error.Code} {error.Message}");
            return error.Code == AuthorizationErrorCode.Canceled ? whenCancelled : AppleSignInStatus.Failure;
        }
    }

    private static void OnCredentialsRevoked(string detail)
    {
        NakamaLog.LogWarning("Apple credentials revoked! " + detail);
        ForgetCredential();
    }

    private static void ForgetCredential()
    {
        Prefs.Delete(AppleUserIdKey);
        Secrets.Delete(AppleTokenKey);
    }
}
