/*
 * Runs the account endpoints against a TestServer: signing in by device or identity, linking,
 * merging, deleting, and the tokens that sessions carry. Call sends a request and hands back the
 * typed answer, while Refused gives the HTTP status together with the error code of a request that
 * must fail. Later assertions lean on the state that earlier calls left, so the order of calls
 * within a test matters. A few checks skip the endpoints and query the database through Transact.
 */
namespace Grimhold.Tests;

public sealed class AccountTests : IDisposable
{
    /// <summary>
    /// xUnit builds a new instance of the class for each test case, so each case starts with a
    /// server of its own and may reuse device names such as "a".
    /// </summary>
    private readonly TestServer _server = new();

    public void Dispose() => _server.Dispose();

    [Fact]
    public void A_device_gets_one_account_and_finds_it_again()
    {
        // The tuple is evaluated from left to right, so the first "a" creates the account and the
        // second one finds it.
        var (first, again, other) = (_server.SignIn("a"), _server.SignIn("a"), _server.SignIn("b"));

        Assert.Equal((true, false, first.UserId), (first.Created, again.Created, again.UserId));
        Assert.NotEqual(first.UserId, other.UserId);
        Assert.Equal(first.UserId, Wire.TryReadClaims<SessionClaims>(again.Token!)!.Uid);
        Assert.Equal([new("a")], _server.Call(again, Endpoints.GetAccount, new()).Devices!);
    }

    [Theory]
    [InlineData("google")]
    [InlineData("apple")]
    [InlineData("facebook")]
    [InlineData("email")]
    public void An_identity_belongs_to_one_account_until_it_is_unlinked(string kind)
    {
        var link = new Endpoint<object, Empty>($"/v2/account/link/{kind}");
        var unlink = new Endpoint<object, Empty>($"/v2/account/unlink/{kind}");
        var signIn = new Endpoint<object, Session>($"/v2/account/authenticate/{kind}");
        // Three kinds send the same body, so for them only the path tells one provider from
        // another. Email needs an address and a password.
        object identity = kind == "email" ? new AccountEmail("a@b.c", "secret") : new AccountGoogle("T");
        var (owner, other) = (_server.SignIn("a"), _server.SignIn("b"));

        Assert.Equal((400, 3), _server.Refused(owner, link, new AccountGoogle("")));
        Assert.Equal((400, 3), _server.Refused(null, signIn, new AccountGoogle("")));
        // This has to run while the identity is still unknown. If create=false made an account
        // anyway, that account would own the identity and the link below would be refused.
        Assert.Equal((404, 5), _server.Refused(null, signIn, identity, "?create=false&"));

        _server.Call(owner, link, identity);
        // Linking again to the same owner is no conflict, so a client may repeat the call.
        _server.Call(owner, link, identity);
        Assert.Equal((409, 6), _server.Refused(other, link, identity));
        // Unlinking an identity that belongs to somebody else succeeds but must leave it in place,
        // which the next sign-in proves.
        _server.Call(other, unlink, new Empty());
        Assert.Equal(owner.UserId, _server.Call(null, signIn, identity).UserId);

        _server.Call(owner, unlink, new Empty());
        _server.Call(other, link, identity);
        Assert.Equal(other.UserId, _server.Call(null, signIn, identity).UserId);
    }

    [Fact]
    public void A_password_is_checked_and_stored_only_as_a_salted_hash()
    {
        _server.Call(null, Endpoints.AuthenticateEmail, new("a@b.c", "secret"));
        _server.Call(null, Endpoints.AuthenticateEmail, new("d@e.f", "secret"));

        // The capital letter shows that case is ignored in addresses: an unknown address would get
        // a new account here instead of a 401.
        Assert.Equal((401, 16), _server.Refused(null, Endpoints.AuthenticateEmail, new("A@b.c", "wrong")));
        // Both accounts have the same password, so without a salt the hashes would be equal and
        // the count 1. A hash that contains the password is not counted either.
        Assert.Equal(2, _server.Server.Transact(call => call.Db.Number(
            $"SELECT count(DISTINCT password_hash) FROM identities WHERE instr(password_hash, 'secret') = 0")));
    }

    [Fact]
    public void A_merge_moves_devices_and_identities_and_keeps_the_callers_save()
    {
        var (kept, dropped) = (_server.SignIn("a"), _server.SignIn("b"));
        _server.Call(dropped, Endpoints.LinkGoogle, new("G"));
        // Both saves have a level but only the dropped one has hats, so mixing the saves key by
        // key would show up as well as taking the wrong one.
        _server.Write(kept, "level", "4");
        _server.Write(dropped, "level", "9");
        _server.Write(dropped, "hats", "1");

        // The refusals come before the real merge, because that voids the dropped token. A spoilt
        // token gives 403, the caller's own 400.
        Assert.Equal((403, 7), _server.Refused(kept, Endpoints.MergeAccount, new(dropped.Token + "x")));
        Assert.Equal((400, 3), _server.Refused(kept, Endpoints.MergeAccount, new(kept.Token)));
        var account = _server.Call(kept, Endpoints.MergeAccount, new(dropped.Token)).Account!;

        Assert.Equal(["a", "b"], account.User!.DeviceIds!);
        Assert.NotEmpty(account.User.GoogleId!);
        Assert.Equal(("4", null), (_server.Read(kept, "level"), _server.Read(kept, "hats")));
        Assert.Equal(kept.UserId, _server.SignIn("b").UserId);
        Assert.Equal((401, 16), _server.Refused(dropped, Endpoints.GetAccount, new()));
    }

    [Fact]
    public void A_deleted_account_takes_its_save_and_devices_along_and_its_token_is_void()
    {
        var player = _server.SignIn("a");
        _server.Write(player, "level", "4");

        _server.Call(player, Endpoints.DeleteAccount, new());

        Assert.Equal((401, 16), _server.Refused(player, Endpoints.GetAccount, new()));
        // The player was alone on this server, so both tables must be empty as a whole.
        Assert.Equal(0, _server.Server.Transact(call =>
            call.Db.Number($"SELECT (SELECT count(*) FROM storage) + (SELECT count(*) FROM identities)")));
        Assert.NotEqual(player.UserId, _server.SignIn("a").UserId);
    }

    [Fact]
    public void A_forged_foreign_or_expired_token_is_refused()
    {
        using var foreign = new TestServer();
        var (player, victim) = (_server.SignIn("a"), _server.SignIn("b"));
        // Each token has three parts between dots. Putting the victim's middle part between the
        // player's own outer parts gives claims that the signature does not cover.
        var (own, stolen) = (player.Token!.Split('.'), victim.Token!.Split('.'));

        // The same seed gives the other server's first player the same id, but never the same key.
        string[] tokens =
            ["", "a.b", $"{own[0]}.{stolen[1]}.{own[2]}", $"{own[0]}.{own[1]}.", foreign.SignIn("a").Token!];
        Assert.All(tokens, token =>
            Assert.Equal((401, 16), _server.Refused(new Session(Token: token), Endpoints.GetAccount, new())));

        // The lifetime includes its last moment: a token exactly that old still works, and one
        // second later it does not.
        _server.Clock.Advance(_server.Server.Settings.SessionLifetime);
        _server.Call(player, Endpoints.GetAccount, new());
        _server.Clock.Advance(TimeSpan.FromSeconds(1));
        Assert.Equal((401, 16), _server.Refused(player, Endpoints.GetAccount, new()));
    }

    [Fact]
    public void Signing_in_takes_the_server_key_and_nothing_else_does()
    {
        var player = _server.SignIn("a");
        Assert.Equal((401, 16), _server.Refused(player, Endpoints.AuthenticateDevice, new("b")));
        Assert.Equal((401, 16), _server.Refused(null, Endpoints.GetAccount, new()));

        // The key is changed while the server runs, and the next sign-in must already be held to
        // it.
        _server.Server.Settings.ServerKey = "another";
        Assert.Equal((401, 16), _server.Refused(null, Endpoints.AuthenticateDevice, new("a")));
    }
}
