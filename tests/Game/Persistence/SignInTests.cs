/*
 * Checks linking, unlinking and merging of accounts through four sign-in providers against a local
 * server. The constructor sets the order: the local server starts, NakamaServer goes online with
 * its providers, the data handler is bound to it, and NakamaLoginHandler then reads the state of
 * the account. Tests steer the outcome through the fakes for the player, Apple and Facebook, and
 * through answers that LocalServer holds back or replaces. Where two accounts are needed,
 * CreateOwnerOfIdentity makes the second and WriteSummary gives an account a save.
 */
using System.Buffers.Text;
using System.Text;
using Grimhold.Content;
using NakamaHttp;
using Zentar.Nakama.Server;
using Zentar.Nakama.Storage;

namespace Grimhold.Tests;

public sealed class SignInTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();
    private readonly FakeSignIn _player = new();
    private readonly FakeApple _apple = new();
    private readonly FakeFacebook _facebook = new();
    private readonly NakamaServer _server;
    private readonly NakamaLoginHandler _login;

    public SignInTests()
    {
        LocalServer.Start();
        // LoginWithEmail is given an address but no password, so the server table has to supply
        // one.
        _server = new NakamaServer(ServerSetup.Table with { DebugPassword = "12345678" });
        _server.StartServer("",
        [
            new GooglePlayAuthProvider(_server, _player), new AppleAuthProvider(_server, _apple),
            new FacebookAuthProvider(_server, _facebook), new EmailPasswordAuthProvider(_server),
        ]);
        _stage.RunUntil(() => _server.IsOnline);

        var dataHandler = new NakamaDataHandler();
        dataHandler.Initialize(_server);
        _login = new NakamaLoginHandler(_player, dataHandler);
        _stage.Await(_login.Initialize(_server, CancellationToken.None));
    }

    public void Dispose() => _stage.Dispose();

    [Theory]
    [InlineData("google", LoginType.GooglePlay)]
    [InlineData("apple", LoginType.Apple)]
    [InlineData("email", LoginType.Email)]
    [InlineData("facebook", LoginType.None)]
    public void Each_provider_links_finds_its_account_again_and_unlinks(string name, LoginType typeAtNextStart)
    {
        // The e-mail provider cannot link without these. For the other providers they have no
        // effect on the result.
        _server.GetAuthProvider<EmailPasswordAuthProvider>()!.SetEmailAndPassword("a@b.c", "secret");
        NakamaAuthProvider provider = name switch
        {
            "google" => _server.GetAuthProvider<GooglePlayAuthProvider>()!,
            "apple" => _server.GetAuthProvider<AppleAuthProvider>()!,
            "email" => _server.GetAuthProvider<EmailPasswordAuthProvider>()!,
            _ => _server.GetAuthProvider<FacebookAuthProvider>()!,
        };

        // The link is started before Facebook is ready and awaited after it, so that provider has
        // to wait for its service instead of failing.
        var link = provider.Link();
        _facebook.IsInitialized = true;
        Assert.Equal((LinkResult.Success, true), (_stage.Await(link), provider.IsLinked()));
        // Signing in through the provider must lead back to the account it was linked to, not to a
        // new one.
        Assert.Equal(_server.UserId, _stage.Await(provider.Authenticate())!.Session!.UserId);
        _stage.Await(_server.Client.AuthenticateDeviceAsync(new(new(_server.DeviceId))));
        _stage.Await(_login.Initialize(_server, CancellationToken.None));
        // Initialize reads the login type afresh from the account. Facebook gives None here
        // although it is linked, since it does not count as a login type at the next start.
        Assert.Equal(typeAtNextStart, _login.CurrentLoginType());

        Assert.Equal((true, false), (_stage.Await(provider.Unlink()), provider.IsLinked()));
        _stage.Await(_login.Initialize(_server, CancellationToken.None));
        Assert.False(_login.IsLoggedIn());
    }

    [Theory]
    [InlineData(SignInStatus.Canceled)]
    [InlineData(SignInStatus.Failed)]
    [InlineData(SignInStatus.NetworkError)]
    public void A_sign_in_without_a_token_links_nothing(SignInStatus status)
    {
        (_player.Status, _player.IdToken) = (status, "");
        // Of the three outcomes, the network error is the one that is logged. Cancelling and a
        // plain failure stay silent.
        if (status == SignInStatus.NetworkError) _stage.ExpectError("Failed To link Google Play Games.");

        Assert.False(_stage.Await(_login.Login(LoginType.GooglePlay)));
        Assert.True(_login.CanLogin(LoginType.GooglePlay));
    }

    [Theory]
    [InlineData(true, true, ConflictResolutionType.Local, ConflictResolutionType.Local)]
    [InlineData(true, true, ConflictResolutionType.Remote, ConflictResolutionType.Remote)]
    [InlineData(true, true, ConflictResolutionType.None, null)]
    [InlineData(false, true, null, ConflictResolutionType.Remote)]
    [InlineData(true, false, null, ConflictResolutionType.Local)]
    public void The_player_chooses_between_two_accounts_only_if_both_have_a_save(
        bool hasOwnSave, bool hasOtherSave, ConflictResolutionType? choice, ConflictResolutionType? merged)
    {
        // The own ID is noted before the login, which may move the device to the other account.
        // The other one already holds the Google identity that the player is about to link.
        var (own, other) = (_server.UserId, CreateOwnerOfIdentity());
        if (hasOwnSave) WriteSummary(_server.Client);
        if (hasOtherSave) WriteSummary(other);
        _player.Choice = choice;

        // A merged value of null means that the player backed out, so the login must report false.
        // With one save there is nothing to choose, and the account that has it wins: Remote in
        // the fourth row, Local in the fifth.
        Assert.Equal(merged is not null, _stage.Await(_login.Login(LoginType.GooglePlay)));

        // The device itself must lead to the surviving account when its session has run out.
        _server.ReAuthenticate();
        _stage.RunUntil(() => _server.IsOnline);
        // A login that was backed out of also expects the own account, because null is not equal
        // to Remote.
        var expected = merged == ConflictResolutionType.Remote ? other.Session!.UserId : own;
        Assert.Equal((merged, expected), (_player.Merged, _server.UserId));
    }

    [Fact]
    public void A_summary_that_cannot_be_read_does_not_pass_for_an_account_without_a_save()
    {
        var other = CreateOwnerOfIdentity();
        WriteSummary(other);
        // This is set after WriteSummary, which itself writes to the storage and would otherwise
        // get the 503 too. A null leaves the other calls to the server.
        LocalServer.Current.Intercept = call => call.Url.EndsWith("/storage") ? new WebAnswer(503, "busy") : null;
        _stage.ExpectError("Failed to link with GooglePlayAuthProvider");

        Assert.False(_stage.Await(_login.Login(LoginType.GooglePlay)));

        // The other account must still hold its Google identity. Had the failed read passed for
        // "no save", the identity could have been moved away and the player cut off from that
        // account.
        Assert.NotEmpty(_stage.Await(other.GetAccountAsync()).User!.GoogleId!);
    }

    [Fact]
    public void An_older_response_about_the_account_does_not_undo_a_sign_in()
    {
        // Answers to GET are held back while the others are not. The question asked before the
        // login can thus bring its outdated news, an account without a link, after the login is
        // done.
        LocalServer.Current.Distort = (call, answer) => call.Method == "GET" ? answer with { Latency = 5 } : answer;
        var question = _login.ConfirmLogin();
        Assert.True(_stage.Await(_login.Login(LoginType.GooglePlay)));

        _stage.Await(question);

        Assert.Equal(LoginType.GooglePlay, _login.CurrentLoginType());
    }

    [Fact]
    public void The_login_by_e_mail_is_remembered_and_can_be_taken_back()
    {
        // Nothing is linked yet, so there is nothing to log out of and the result is false.
        Assert.False(_stage.Await(_login.Logout()));
        Assert.True(_stage.Await(_login.LoginWithEmail("a@b.c")));
        Assert.Equal("a@b.c", _stage.Await(_server.Client.GetAccountAsync()).Email);

        Assert.True(_stage.Await(_login.Logout()));
        Assert.Equal(("", false), (_stage.Await(_server.Client.GetAccountAsync()).Email, _login.IsLoggedIn()));
    }

    [Fact]
    public void Without_its_service_or_its_password_a_provider_fails()
    {
        // This provider is made by hand, so the password set on the server in the constructor does
        // not reach it. It gets the one from the unchanged table, or an empty one.
        var email = new EmailPasswordAuthProvider(_server);
        email.SetEmailAndPassword("a@b.c", ServerSetup.Table.DebugPassword ?? "");
        _stage.ExpectError("Email and password wasn't set correctly!");

        NakamaAuthProvider[] providers =
            [email, new AppleAuthProvider(_server, null), new FacebookAuthProvider(_server, null)];
        Assert.All(providers, provider => Assert.Equal(LinkResult.Fail, _stage.Await(provider.Link())));
    }

    [Theory]
    [InlineData("""{"exp":4000000000}""", AppleCredentialState.Authorized, LinkResult.Success)]
    [InlineData("""{"exp":5}""", AppleCredentialState.Authorized, LinkResult.Cancel)]
    [InlineData("""{"exp":4000000000}""", AppleCredentialState.Transferred, LinkResult.Cancel)]
    [InlineData("garbled", AppleCredentialState.Authorized, LinkResult.Cancel)]
    public void A_stored_Apple_token_is_used_while_it_is_good_and_otherwise_the_player_is_asked(
        string claims, AppleCredentialState state, LinkResult result)
    {
        AppleAuthProvider.SetCredential(FakeApple.CredentialWith(claims));
        (_apple.State, _apple.IsCancelled) = (state, true);
        // IsCancelled makes the player refuse whenever he is asked. Success therefore proves that
        // the stored token was used, and Cancel that it was passed over. The reasons are an expiry
        // 5 seconds after the start of 1970, a credential that is no longer Authorized, and claims
        // that are not JSON.
        if (result == LinkResult.Cancel) _stage.ExpectError("Sign in with Apple failed Canceled");
        if (claims == "garbled") _stage.ExpectError("Failed to parse saved token");

        Assert.Equal(result, _stage.Await(_server.GetAuthProvider<AppleAuthProvider>()!.Link()));
        // A token that was passed over must also be gone from the secrets, or it would be tried
        // again at the next link.
        Assert.Equal(result == LinkResult.Success, Secrets.Get(AppleAuthProvider.AppleTokenKey) is not null);
    }

    [Theory]
    [InlineData(false, AppleSignInStatus.Success)]
    [InlineData(true, AppleSignInStatus.Failure)]
    public void A_quick_login_that_is_cancelled_counts_as_a_failure(bool isCancelled, AppleSignInStatus status)
    {
        _apple.IsCancelled = isCancelled;
        if (isCancelled) _stage.ExpectError("Quick Apple Login Failed Canceled");

        Assert.Equal(status, _stage.Await(_server.GetAuthProvider<AppleAuthProvider>()!.AttemptQuickLogin()));
    }

    [Fact]
    public void The_state_of_a_login_is_told_once_the_service_has_started()
    {
        var module = new FacebookAuthModule(_server, _facebook);
        var check = module.CheckLoginAsync();
        _stage.Step(3);
        // The check stays open while the service has not started, so that "not known yet" is not
        // mistaken for "not logged in".
        Assert.False(check.IsCompleted);

        _facebook.IsInitialized = true;
        Assert.False(_stage.Await(check));
        _stage.Await(module.LogInAsync());
        Assert.True(_stage.Await(module.CheckLoginAsync()));
    }

    /// <summary>
    /// Uses a client of its own, so the session of the server's client stays as it is. The token is
    /// the one the player will sign in with, so this must run before the login for the identity to
    /// be taken.
    /// </summary>
    private NakamaHttpClient CreateOwnerOfIdentity()
    {
        var client = _server.NewClient();
        _stage.Await(client.AuthenticateGoogleAsync(new(new(_player.IdToken))));
        return client;
    }

    /// <summary>
    /// The summary is stored under the name of MetaData for the user of the given client. Its
    /// presence is what makes an account count as having a save.
    /// </summary>
    private void WriteSummary(NakamaHttpClient client) => _stage.Await(
        client.WriteStorageObjectsAsync(new([new(NakamaStorage.CollectionName, nameof(MetaData), """{"level":3}""")])));

    private sealed class FakeApple : IAppleAuthManager
    {
        /// <summary>
        /// Handlers are not kept, since this fake does not raise the event.
        /// </summary>
        public event Action<string> CredentialsRevoked { add { } remove { } }

        public AppleCredentialState State { get; set; }

        public bool IsCancelled { get; set; }

        /// <summary>
        /// Builds a token in the three-part form of a JWT, in which only the middle part carries
        /// anything: the claims in Base64Url. With "garbled" the decoding still works and the JSON
        /// is what fails.
        /// </summary>
        public static AppleIdCredential CredentialWith(string claims) =>
            new("user", Encoding.UTF8.GetBytes($"h.{Base64Url.EncodeToString(Encoding.UTF8.GetBytes(claims))}.s"));

        public void Update() { }

        public Task<AppleCredentialState> GetCredentialState(string userId) => Task.FromResult(State);

        public Task<AppleIdCredential?> LoginWithAppleId() => IsCancelled
            ? Task.FromException<AppleIdCredential?>(new AppleAuthException(AuthorizationErrorCode.Canceled, ""))
            : Task.FromResult<AppleIdCredential?>(CredentialWith("""{"exp":4000000000}"""));

        public Task<AppleIdCredential?> QuickLogin() => LoginWithAppleId();
    }

    private sealed class FakeFacebook : IFacebookSdk
    {
        public bool IsInitialized { get; set; }

        public string? AccessToken { get; private set; }

        /// <summary>
        /// The callback is not called, so the start of the service shows only in IsInitialized,
        /// which the test sets.
        /// </summary>
        public void Init(Action onFinished) { }

        public void ActivateApp() { }

        public void LogInWithReadPermissions(IReadOnlyList<string> permissions, Action<string?> onResult)
        {
            // The token is set before the callback runs, so the code called back already finds it.
            // Before the service has started it is null.
            AccessToken = IsInitialized ? "F" : null;
            onResult("Not initialised");
        }

        public void LogOut() => AccessToken = null;
    }
}
