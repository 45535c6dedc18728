using NakamaHttp;

namespace Zentar.Nakama.Server;

/// <summary>
/// Signs in with an e-mail address. The game does not register it: the login handler gives all players one password,
/// so whoever knew an address would own its account.
/// </summary>
public sealed class EmailPasswordAuthProvider(NakamaServer nakama) : NakamaAuthProvider(nakama, "email/password")
{
    private AccountEmail _account = new();

    protected override string LinkLogName => "with email/password";

    public void SetEmailAndPassword(string email, string password) => _account = new AccountEmail(email, password);

    public override async Task<LinkResult> Link() => HasCredentials()
        ? await SendLink(client => client.LinkEmailAsync(_account), "Succesfully linked with email/password!")
        : LinkResult.Fail;

    public override async Task<bool> Unlink()
    {
        if (!HasCredentials()) return false;

        SetUnlinked();
        return await SendUnlink(client => client.UnlinkEmailAsync(_account), "Email unlinked");
    }

    public override Task<NakamaHttpClient?> Authenticate() =>
        SendAuthenticate(client => client.AuthenticateEmailAsync(new(_account, Create: false)));

    private bool HasCredentials()
    {
        if (_account is { Email.Length: > 0, Password.Length: > 0 }) return true;

        NakamaLog.LogError("Email and password wasn't set correctly!");
        return false;
    }
}
