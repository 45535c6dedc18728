/*
 * Tests what surrounds the game's endpoints: the exact form of responses, the refusal of bad
 * input, restarts, damaged or unusable databases, the real socket and waiting times. Most tests
 * run a TestServer within the process; the socket test starts a separate process and talks to it
 * over HTTP. Tests about stored data share a folder between one server and the next, and
 * SaveAndStop leaves a closed database there for them.
 */
using System.Net.Http.Headers;

namespace Grimhold.Tests;

public sealed class FrameTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("grimhold-server").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Theory]
    [InlineData("GET", "/v2/server_time", null, """{"epoch_seconds":1736942400}""")]
    [InlineData("POST", "/v2/updatecheck", "{}", """{"update_url":"","action":"NONE"}""")]
    [InlineData("POST", "/v2/feature_instances/list", """{"zd_params":{"new":1}}""", """{"instances":[]}""")]
    [InlineData("POST", "/v2/storage", "{}", """{"objects":[]}""")]
    public void A_response_has_every_field_even_if_empty(string method, string path, string? body, string expected)
    {
        using var server = new TestServer();
        var bearer = Authorization.Bearer(server.SignIn("a").Token!);

        // The body is compared as text, so the order of the fields and the empty ones count too.
        // The seconds can be written out because the clock of the test server does not run by
        // itself.
        Assert.Equal(new Response(200, expected), server.Answer(new(method, path, "", bearer, body)));
    }

    /// <summary>
    /// In the lists, a valid object stands before the bad one. A server that stored objects one by
    /// one until it met the error would leave "good" behind.
    /// </summary>
    [Theory]
    [InlineData("PUT", "/v2/storage", null, 400)]
    [InlineData("PUT", "/v2/storage", "null", 400)]
    [InlineData("PUT", "/v2/storage", "[]", 400)]
    [InlineData("PUT", "/v2/storage", """{"objects":[GOOD""", 400)]
    [InlineData("PUT", "/v2/storage", """{"objects":[GOOD,null]}""", 400)]
    [InlineData("PUT", "/v2/storage", """{"objects":[GOOD,{"collection":"c","key":"k"}]}""", 400)]
    [InlineData("PUT", "/v2/storage", """{"objects":[GOOD,{"collection":"c","key":5,"value":"1"}]}""", 400)]
    [InlineData("PUT", "/v2/storage", """{"objects":[GOOD,{"collection":"c","key":"\ud800","value":"1"}]}""", 400)]
    [InlineData("PUT", "/v2/storage", """{"objects":[GOOD],"padding":"HUGE"}""", 413)]
    [InlineData("POST", "/v2/feature_instances/list", """{"zd_params":{"games_count":-1}}""", 400)]
    [InlineData("POST", "/v2/feature_instances/list", """{"zd_params":{"games_count":99999999999}}""", 400)]
    [InlineData("POST", "/v2/updatecheck", """{"platform":"TOASTER"}""", 400)]
    [InlineData("DELETE", "/v2/storage", "{}", 405)]
    [InlineData("POST", "/v2/server_time", "{}", 405)]
    [InlineData("GET", "/v2/nothing", null, 404)]
    public void Bad_input_is_refused_and_changes_nothing(string method, string path, string? body, int status)
    {
        using var server = new TestServer();
        var player = server.SignIn("a");
        // Attributes take only constants, so the long body is filled in here. The padding alone
        // has the largest length allowed, and the JSON around it takes the body over the limit.
        body = body?.Replace("GOOD", """{"collection":"saves","key":"good","value":"1"}""")
            .Replace("HUGE", new string('x', Server.LargestBody));

        var response = server.Answer(new(method, path, "", Authorization.Bearer(player.Token!), body));

        Assert.Equal(status, TestServer.RefusalOf(response).Status);
        Assert.Null(server.Read(player, "good"));
        // Bad input is the client's fault and must not appear among the server's warnings.
        Assert.Empty(server.Warnings);
    }

    [Fact]
    public void Sessions_and_saves_outlive_a_restart_and_ids_do_not_repeat()
    {
        var player = SaveAndStop();

        using var server = new TestServer(_folder);
        // The session from before the restart is still accepted, so what is needed to check its
        // token must have been stored as well.
        Assert.Equal("9", server.Read(player, "level"));
        // A test server starts its ids from a fixed seed. If the restarted one began the sequence
        // again, the first new player would get the id that "a" already has.
        Assert.NotEqual(player.UserId, server.SignIn("b").UserId);
    }

    /// <summary>
    /// Damage from byte 0 ruins the whole file. From byte 12,288 on, the header stays sound, so the
    /// file still looks like a database at its start.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(3 * 4096)]
    public void A_damaged_database_is_set_aside_and_the_server_goes_on(int firstBadByte)
    {
        var player = SaveAndStop();
        var file = Path.Combine(_folder, Database.FileName);
        var bytes = File.ReadAllBytes(file);
        bytes.AsSpan(firstBadByte).Fill(0xAB);
        File.WriteAllBytes(file, bytes);

        using var server = new TestServer(_folder);
        // The account is gone with the old database, so its token gets a 401, which is the answer
        // for a void session, and not a server error.
        Assert.Equal((401, 16), server.Refused(player, Endpoints.ReadStorageObjects, new([new("saves", "level")])));
        Assert.True(server.SignIn("a").Created);
        Assert.Equal(bytes, File.ReadAllBytes(file + ".damaged"));
    }

    [Fact]
    public void A_database_that_cannot_be_opened_is_no_lost_session()
    {
        // A folder with the name of the database file makes opening it fail, although nothing is
        // damaged.
        Directory.CreateDirectory(Path.Combine(_folder, Database.FileName));
        using var server = new TestServer(_folder);

        // The answer must be 503 and not 401: the session may still be good once the database can
        // be opened again.
        Assert.Equal((503, 14), server.Refused(null, Endpoints.AuthenticateDevice, new("a")));
        Assert.Single(server.Warnings);
    }

    [Fact]
    public void A_full_disk_under_the_error_log_costs_nobody_his_response()
    {
        // Console.Error belongs to the whole process, so the finally block has to put it back for
        // other tests.
        var errors = Console.Error;
        Directory.CreateDirectory(Path.Combine(_folder, Database.FileName));
        using var server = new Server(new() { Folder = _folder, ServerKey = "" }, TimeProvider.System);
        try
        {
            Console.SetError(new FullDisk());
            var request = new Request("POST", Endpoints.GetAccount.Path, "", null, "{}");
            // Two things fail here: the database cannot be opened, and reporting that throws an
            // IOException. The client must still get the 503 for the first.
            Assert.Equal(503, server.Answer(request with { Method = "GET" }).Result.Status);
        }
        finally
        {
            Console.SetError(errors);
        }
    }

    [Fact]
    public async Task The_socket_takes_its_key_from_a_setting_and_survives_an_oversized_body()
    {
        using var process = new ServeProcess(_folder, "--server-key", "ours");
        using var http = new HttpClient { BaseAddress = process.Address };
        // The client sends its headers first and waits for leave before the body. The server can
        // then refuse a large body without breaking the connection during the upload.
        http.DefaultRequestHeaders.ExpectContinue = true;

        Assert.Equal((413, 8), TestServer.RefusalOf(await SignIn("ours", new string('x', Server.LargestBody))));
        // The process was started with another key, so this one must not work. That an answer
        // comes at all shows that the refused body did not bring the server down.
        Assert.Equal((401, 16), TestServer.RefusalOf(await SignIn("dev-key", "a")));
        Assert.True(Wire.Read<Session>((await SignIn("ours", "a")).Body).Created);

        async Task<Response> SignIn(string key, string device)
        {
            // The header is set on the client that all calls share, so they must run one after
            // another.
            http.DefaultRequestHeaders.Authorization = AuthenticationHeaderValue.Parse(Authorization.Basic(key));
            using var response = await http.PostAsync(
                Endpoints.AuthenticateDevice.Path + "?utc_offset=0&", new StringContent($$"""{"id":"{{device}}"}"""));
            return new Response((int)response.StatusCode, await response.Content.ReadAsStringAsync());
        }
    }

    [Fact]
    public async Task Nobody_waits_for_slow_passwords_nor_the_clock_for_the_database()
    {
        using var server = new TestServer(_folder);
        var player = server.SignIn("a");
        server.Call(player, Endpoints.GetAccount, new());
        // Numbers 90 to 99 repeat the addresses of 0 to 9, so ten addresses sign in twice at about
        // the same time and must still get one account each. ToList starts all tasks now; without
        // it they would start only when enumerated.
        var signIns = Enumerable.Range(0, 100).Select(number => Task.Run(() =>
            server.Call(null, Endpoints.AuthenticateEmail, new($"{number % 90}@b.c", "secret")))).ToList();

        server.Call(player, Endpoints.GetAccount, new());
        // Some sign-ins are still running although the player has been answered, so that call did
        // not queue behind all the passwords.
        Assert.Contains(signIns, signIn => !signIn.IsCompleted);
        Assert.Equal(90, (await Task.WhenAll(signIns)).DistinctBy(session => session.UserId).Count());

        // The time is asked for while a transaction holds the database. The answer must be
        // complete at once: if it needed the database, it would wait for the transaction it is
        // called from.
        server.Server.Transact(_ =>
        {
            var time = server.Server.Answer(new("GET", Endpoints.ServerTime.Path, "", null, null));
            Assert.True(time.IsCompletedSuccessfully);
            return true;
        });
    }

    /// <summary>
    /// The server is disposed on return, so the file is closed and complete before a test reads or
    /// damages it. The session is plain data and can be used with the next server.
    /// </summary>
    private Session SaveAndStop()
    {
        using var server = new TestServer(_folder);
        var player = server.SignIn("a");
        server.Write(player, "level", "9");
        return player;
    }

    /// <summary>
    /// Stands in for an error stream whose disk is full: a line written to it as a string throws
    /// instead of being stored.
    /// </summary>
    private sealed class FullDisk : StringWriter
    {
        public override void WriteLine(string? value) => throw new IOException("No space left on device");
    }
}
