/*
 * Checks how the game signs in, keeps its session and reports refusals, with a local server in
 * place of the real one. The constructor hooks into that server and notes each call with its time;
 * a test sets a canned answer or leaves it null to let the server reply. Connect starts a server
 * object and returns once its first attempt has ended, whether or not it succeeded. Time is moved
 * by the stage, so pauses of minutes can be counted exactly.
 */
using Grimhold.Content;
using Grimhold.Protocol;
using NakamaHttp;
using Zentar.Nakama.Server;

namespace Grimhold.Tests;

public sealed class ConnectionTests : IDisposable
{
    private const string Token = "eyJhbGciOiJIUzI1NiJ9.eyJ1aWQiOiJ1LTEiLCJleHAiOjQwMDAwMDAwMDB9.sig";

    private readonly Stage _stage = Stage.Start();
    private readonly List<(WebCall Call, double At)> _calls = [];
    private WebAnswer? _response;

    /// <summary>
    /// The stage has to run before the local server starts, which holds because field initialisers
    /// run ahead of this body. Tests that set their own Intercept replace this one, and calls are
    /// no longer noted.
    /// </summary>
    public ConnectionTests() => LocalServer.Start().Intercept = call =>
    {
        _calls.Add((call, Time.Real.Seconds));
        return _response;
    };

    /// <summary>
    /// Seconds between neighbouring calls, cut to whole numbers: calls at 0, 4.1 and 12.3 give 4
    /// and 8. It is worked out when read, so it covers the calls made up to then.
    /// </summary>
    private IEnumerable<int> Pauses => _calls.Zip(_calls.Skip(1), (a, b) => (int)(b.At - a.At));

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void The_device_signs_in_once_and_the_next_start_reuses_the_token()
    {
        _response = new WebAnswer(200, $$"""{"token":"{{Token}}","refresh_token":"{{Token}}"}""");
        var server = Connect();

        var call = Assert.Single(_calls).Call;
        Assert.Equal(
            ("POST", ServerAddress.Origin + "/v2/account/authenticate/device?zentar_id=zk-1&utc_offset=0&"),
            (call.Method, call.Url));
        Assert.Equal(("Basic ZGV2LWtleTo=", null), (call.Headers["Authorization"], call.ContentType));
        Assert.Equal($$"""{"id":"{{server.DeviceId}}"}""", call.Body);
        // The answer has no separate fields for the user or the end of the session, so both must
        // have been read out of the token.
        Assert.Equal(("u-1", 4_000_000_000), (server.UserId, server.Client.Session!.ExpireTime));
        Assert.Equal(4_000_000_000, server.Client.Session.RefreshExpireTime);

        server.Dispose();
        // Two new server objects come online, yet the count of calls stays at one: the stored
        // session is enough.
        Assert.Equal((true, "u-1"), (Connect().IsOnline, Connect().UserId));
        Assert.Single(_calls);
        // Neither the device id nor the token may show up in the log, and the preferences must not
        // hold the token as plain text.
        Assert.DoesNotContain(_stage.Lines, line => line.Text.Contains(server.DeviceId) || line.Text.Contains(Token));
        Assert.DoesNotContain(Prefs.Keys, key => Prefs.GetString(key) == Token);

        NakamaServer.DEBUG_ClearUserTokens();
        Connect();
        Assert.Equal(2, _calls.Count);
    }

    [Fact]
    public void A_query_value_cannot_add_keys()
    {
        // The ampersand and equals sign have to arrive as %26 and %3D. Unescaped, the value would
        // add a second parameter called create.
        Connect("a&create=false");

        Assert.Contains("?zentar_id=a%26create%3Dfalse&", _calls[0].Call.Url);
    }

    [Fact]
    public void A_wrong_server_key_is_tried_ever_more_rarely_and_offline_tries_are_quick()
    {
        LocalServer.Current.Server.Settings.ServerKey = "another";
        _stage.ExpectError("Failed to log in.");
        var server = Connect();

        // 3750 frames of 0.1 s make 375 s. The pauses double from 4 up to the limit of 120 and add
        // up to 364 s, so an eighth pause would end well after the test stops looking.
        _stage.Step(3750, dt: 0.1);
        Assert.Equal([4, 8, 16, 32, 64, 120, 120], Pauses);

        // Two minutes offline follow. If these tries lengthened the pause like refused ones, the
        // return would take up to 120 s; it has to happen within 2.2 s.
        App.IsOnline = false;
        _stage.Step(1200, dt: 0.1);
        (App.IsOnline, LocalServer.Current.Server.Settings.ServerKey) = (true, "dev-key");
        _stage.RunUntil(() => server.IsOnline, limit: 2.2);
    }

    [Fact]
    public void A_session_that_looks_expired_on_arrival_is_renewed_with_a_pause()
    {
        _response = new WebAnswer(200, $$"""{"token":"{{Token}}"}""");
        // The clock is put 100 s past the end of the session in the token, so each new session
        // looks over at once. Without the pause of 2 s the game would sign in again every frame.
        _stage.Clock.UtcNow = DateTimeOffset.FromUnixTimeSeconds(4_000_000_100);

        Connect();
        _stage.Run(5);

        Assert.Equal([2, 2], Pauses);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_session_is_renewed_when_it_ends_even_while_the_game_is_suspended(bool isSuspended)
    {
        LocalServer.Current.Server.Settings.SessionLifetime = TimeSpan.FromSeconds(5);
        var server = Connect();
        var first = server.Client.Session!;

        // An hour of suspension outlasts the 5 s session, so a moment after the return is enough
        // for the renewal. Otherwise the test simply plays past the end of it.
        if (isSuspended) _stage.Suspend(TimeSpan.FromHours(1));
        _stage.Run(isSuspended ? 0.2 : 5.5);

        Assert.True(server.IsOnline && server.Client.Session!.ExpireTime > first.ExpireTime);
        Assert.Equal(first.UserId, server.UserId);
    }

    /// <summary>
    /// A body that is not JSON gives code -1 and the raw text as message; JSON without the fields
    /// gives 0 and an empty text. The session counts as lost on status 401 or on code 16, whatever
    /// the status is.
    /// </summary>
    [Theory]
    [InlineData(404, """{"code":5,"message":"x","error":{"why":"y"}}""", 5, "x", false)]
    [InlineData(400, "{}", 0, "", false)]
    [InlineData(502, "<html>", -1, "<html>", false)]
    [InlineData(401, "no", -1, "no", true)]
    [InlineData(400, """{"code":16}""", 16, "", true)]
    public void A_refusal_reaches_the_caller_and_a_lost_session_is_replaced(
        int status, string body, int code, string message, bool signsInAgain)
    {
        var server = Connect();
        // Refuses only GET requests, so the sign-in that replaces a lost session, a POST, still
        // gets through.
        LocalServer.Current.Intercept = call => call.Method == "GET" ? new WebAnswer(status, body) : null;

        var error = Assert.Throws<ApiResponseException>(() => _stage.Await(server.Client.GetAccountAsync()));

        Assert.Equal((status, code, message), (error.HttpStatusCode, (int)error.GrpcStatusCode, error.Message));
        // Entries of the error object are copied into the exception's data; only the first row has
        // one.
        Assert.Equal(code == 5 ? "y" : null, error.Data["why"]);
        Assert.Equal(signsInAgain, !server.IsOnline);
        _stage.RunUntil(() => server.IsOnline, limit: 1);
    }

    [Fact]
    public void A_silent_server_ends_a_call_after_the_time_limit()
    {
        var server = Connect();
        // Set after connecting, since the sign-in would get no answer either. The call ends as
        // cancelled and not with an API error.
        LocalServer.Current.Latency = double.PositiveInfinity;
        var call = server.Client.GetAccountAsync();

        Assert.InRange(_stage.RunUntil(() => call.IsCompleted, limit: 20), 15, 15.2);
        Assert.Equal(15, server.Client.Timeout);
        Assert.True(call.IsCanceled);
    }

    [Fact]
    public void Without_an_entry_for_the_environment_the_local_save_still_loads()
    {
        // The stored choice below points to the environment whose entry is removed here, so no
        // server can be set up. The save on the device must not depend on it.
        ServerSetup.Table.Environments.RemoveAll(entry => entry.type == NakamaEnvironmentType.Dev);
        Prefs.SetInt(NakamaServer.PlayerPrefsEnvironmentKey, 1);
        _stage.ExpectError("No environment found for the type of Dev");

        var data = _stage.LoadSavedGame();
        _stage.Await(data.SaveNextFrameAsync());

        Assert.False(data.Get<ProgressData>().IsLocalMarkedDirty);
    }

    /// <summary>
    /// The found values are compared even when the link is invalid. The second row shows that names
    /// match by their beginning (keys, environment_x) and that a value ends at a further = or ?, so
    /// a=b gives a and b?c gives b. The third row differs from the first just by the trailing
    /// &amp;, and that is enough for a refusal.
    /// </summary>
    [Theory]
    [InlineData("x://a?key=abc&environment=dev", true, "abc", NakamaEnvironmentType.Dev, null)]
    [InlineData("x://a?environment_x=3&keys=a=b&variant=b?c", true, "a", NakamaEnvironmentType.Prod, "b")]
    [InlineData("x://a?key=abc&environment=dev&", false, "abc", NakamaEnvironmentType.Dev, null)]
    [InlineData("x://a?key=&environment=dev", false, "", NakamaEnvironmentType.Dev, null)]
    [InlineData("x://a?key=abc&environment=9", false, "abc", null, null)]
    [InlineData("x://a", false, null, null, null)]
    public void A_deep_link_needs_a_key_and_an_environment(
        string url, bool isValid, string? key, NakamaEnvironmentType? environment, string? variant)
    {
        var result = DeepLinkHelper.TryParseUrl(url, out var foundKey, out var foundEnvironment, out var foundVariant);

        Assert.Equal((isValid, key, environment, variant), (result, foundKey, foundEnvironment, foundVariant));
    }

    private NakamaServer Connect(string zentarId = "zk-1")
    {
        var (server, ends) = (new NakamaServer(ServerSetup.Table), 0);
        // Subscribed and removed again before the start. If removing had no effect, it would fail
        // every test that connects.
        Action unheard = () => Assert.Fail("It no longer listens.");
        server.SubscribeOnInitFinishedEvent(() => ends++);
        server.SubscribeOnInitFinishedEvent(unheard);
        server.UnSubscribeOnInitFinishedEvent(unheard);
        server.StartServer(zentarId, null);
        _stage.RunUntil(() => ends == 1);
        return server;
    }
}
