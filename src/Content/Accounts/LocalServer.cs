using Grimhold.GameServer;
using Grimhold.Protocol;

namespace Grimhold.Content;

/// <summary>The game server inside the process, behind the engine's web call. It ends with the run.</summary>
public sealed class LocalServer
{
    /// <summary>In the user folder, where neither a logout nor the debug wipe touches it.</summary>
    public const string FolderName = "server";

    /// <summary>Nobody else can reach this server, and players and testers move its clock by years.</summary>
    private static readonly TimeSpan SessionLifetime = TimeSpan.FromDays(36_500);

    static LocalServer() => Statics.OnNewRun(() =>
    {
        Current?.Server.Dispose();
        Current = null!;
    });

    private LocalServer(Server server) => Server = server;

    public static LocalServer Current { get; private set; } = null!;

    public Server Server { get; }

    /// <summary>
    /// For tests: real seconds that each response takes. Infinity simulates a server that never responds.
    /// </summary>
    public double Latency { get; set; }

    /// <summary>For tests: sees each call first, on another thread, and may return a response of its own.</summary>
    public Func<WebCall, WebAnswer?>? Intercept { get; set; }

    /// <summary>
    /// For tests: sees each response last, when the server has done its work, and may delay or change it.
    /// </summary>
    public Func<WebCall, WebAnswer, WebAnswer>? Distort { get; set; }

    /// <param name="folder">
    /// The database's folder, if not the usual one. It lets two devices in a test share a server.
    /// </param>
    public static LocalServer Start(string? folder = null)
    {
        Current?.Server.Dispose();
        var settings = new ServerSettings
        {
            Folder = folder ?? Files.PathOf(FolderName),
            ServerKey = ServerSetup.Table.Environments.Find(entry => entry.host == ServerAddress.Host)?.serverKey ?? "",
            SessionLifetime = SessionLifetime,
            AllowsBotUploads = App.IsDevelopment,
            WaitsForDisk = !App.IsHeadless,
            Seed = App.IsHeadless ? 1 : null,
            Warn = text => Log.Warning(text, nameof(LocalServer)),
        };

        Current = new LocalServer(new Server(settings, Time.Device));
        Web.Serve(ServerAddress.Host, Current.Answer);
        return Current;
    }

    /// <summary>Has a throwaway server sign a device in, so that the real start finds that code compiled.</summary>
    public static Task WarmUp() => Task.Run(() =>
    {
        const string Key = "warm-up";
        using var server = new Server(new ServerSettings { ServerKey = Key }, TimeProvider.System);
        var session = server.Ask(Endpoints.AuthenticateDevice, new(Key), Authorization.Basic(Key));
        var bearer = Authorization.Bearer(session.Token!);
        server.Ask(Endpoints.GetAccount, new(), bearer);
        server.Ask(Endpoints.ReadStorageObjects, new([new(Key, Key)]), bearer);
        server.Ask(Endpoints.UpdateCheck, new(), bearer);
    });

    private WebAnswer Answer(WebCall call)
    {
        var answer = (Intercept?.Invoke(call) ?? AskServer(call)) with { Latency = Latency };
        return Distort?.Invoke(call, answer) ?? answer;
    }

    private WebAnswer AskServer(WebCall call)
    {
        var address = new Uri(call.Url);
        var header = call.Headers.GetValueOrDefault(Authorization.Header);
        var request = new Request(call.Method, address.AbsolutePath, address.Query, header, call.Body);
        var response = Server.Answer(request).GetAwaiter().GetResult();
        return new WebAnswer(response.Status, response.Body);
    }
}
