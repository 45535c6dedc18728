/*
 * Links and authenticates with the access token that FacebookAuthModule obtains; LogInAsync gives
 * false when there is no token, as on a platform without an sdk, and then no request is sent.
 */
using NakamaHttp;

namespace Zentar.Nakama.Server;

/// <summary>Signs in through Facebook. The game does not register it.</summary>
/// <param name="sdk">Null on a platform without the service.</param>
public sealed class FacebookAuthProvider(NakamaServer nakama, IFacebookSdk? sdk)
    : NakamaAuthProvider(nakama, "facebook")
{
    private readonly FacebookAuthModule _fbAuthModule = new(nakama, sdk);

    private AccountFacebook Account => new(_fbAuthModule.AccessToken);

    public override async Task<LinkResult> Link() => await _fbAuthModule.LogInAsync()
        ? await SendLink(client => client.LinkFacebookAsync(new(Account)), "Successfully linked facebook!")
        : LinkResult.Fail;

    public override async Task<bool> Unlink()
    {
        // SendUnlink returns false instead of throwing, so LogOut runs whether or not the server
        // agreed, and the caller still gets the server's outcome.
        var isUnlinked = await SendUnlink(client => client.UnlinkFacebookAsync(new("")), "Facebook unlinked");
        _fbAuthModule.LogOut();
        return isUnlinked;
    }

    public override async Task<NakamaHttpClient?> Authenticate() => await _fbAuthModule.LogInAsync()
        ? await SendAuthenticate(client => client.AuthenticateFacebookAsync(new(Account)))
        : null;
}
