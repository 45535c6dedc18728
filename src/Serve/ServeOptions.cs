/*
 * Turns the command line into the settings of the server and its socket. Read starts from the
 * defaults, applies the arguments in pairs from left to right, and checks the address against the
 * certificate last. Program passes some of the values to the game server, and SocketHost takes the
 * address, port and certificate. Every fault in the arguments is thrown as an exception, whose
 * message Program prints before it exits with 1.
 */
using System.Net;
using System.Text.Json;
using System.Text.Json.Nodes;
using Grimhold.Protocol;
using NakamaHttp;

namespace Grimhold.Serve;

/// <summary>What the command line asks for.</summary>
internal sealed record ServeOptions
{
    /// <summary>
    /// The defaults are written out here by hand, so a change to a property below needs the same
    /// change in this text.
    /// </summary>
    public const string Help = """
        Runs Grimhold's server on a socket. Players join it with ./play --server URL.

          --port N            7350 unless given; 0 takes any free one
          --address IP        127.0.0.1 unless given; any but a loopback address needs a certificate
          --certificate FILE  speaks https with this PKCS #12 file; its password is GRIMHOLD_CERTIFICATE_PASSWORD
          --folder DIR        where the database is kept
          --server-key KEY    what clients must know to sign in, if not the key of data/server.json
          --update ACTION     none, recommend or force: what the update check tells every client
          --bot-uploads on    lets every player add bots to the defence league with the layout editor
        """;

    public int Port { get; private init; } = ServerAddress.Port;

    public IPAddress Address { get; private init; } = IPAddress.Loopback;

    /// <summary>
    /// Null means plain http, which Read accepts for a loopback address only.
    /// </summary>
    public string? Certificate { get; private init; }

    /// <summary>
    /// DoNotVerify returns the path even if the directory does not exist yet; without it the result
    /// would be an empty string, and the folder would become relative to the current directory.
    /// </summary>
    public string Folder { get; private init; } = Path.Combine(
        Environment.GetFolderPath(
            Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        "GrimholdServer");

    /// <summary>
    /// The initializer runs for each new ServeOptions, so data/server.json must be readable even
    /// when --server-key is given.
    /// </summary>
    public string ServerKey { get; private init; } = ShippedKey();

    /// <summary>
    /// Set explicitly, because the default of the enumeration is FORCE.
    /// </summary>
    public UpdateCheckAction UpdateAction { get; private init; } = UpdateCheckAction.NONE;

    public bool AllowsBotUploads { get; private init; }

    /// <exception cref="ArgumentException">Says in one sentence what is wrong.</exception>
    public static ServeOptions Read(string[] arguments)
    {
        var options = new ServeOptions();
        // An option without its value leaves a last chunk of one element, which matches no pair
        // below and is refused.
        foreach (var pair in arguments.Chunk(2))
        {
            // A value that fails its guard falls through to the last arm: "--port 70000" does not
            // fit a ushort, so it is reported as no option. If an option is repeated, the last one
            // wins.
            options = pair switch
            {
                ["--port", var text] when ushort.TryParse(text, out var port) => options with { Port = port },
                ["--address", var text] when IPAddress.TryParse(text, out var ip) => options with { Address = ip },
                ["--certificate", var file] => options with { Certificate = file },
                ["--folder", var folder] => options with { Folder = folder },
                ["--server-key", { Length: > 0 } key] => options with { ServerKey = key },
                ["--update", ("none" or "recommend" or "force") and var action] =>
                    options with { UpdateAction = Enum.Parse<UpdateCheckAction>(action, ignoreCase: true) },
                ["--bot-uploads", ("on" or "off") and var state] => options with { AllowsBotUploads = state == "on" },
                _ => throw new ArgumentException($"\"{string.Join(' ', pair)}\" is not an option; --help lists them."),
            };
        }

        // Checked after the loop, since --certificate may follow --address.
        return IPAddress.IsLoopback(options.Address) || options.Certificate is not null
            ? options
            : throw new ArgumentException("Plain http is for this machine only: another address needs --certificate.");
    }

    private static string ShippedKey()
    {
        // Relative to the program and not to the current directory, so the server can be started
        // from anywhere.
        var text = File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "data", "server.json"));
        var table = JsonNode.Parse(text, documentOptions: new() { CommentHandling = JsonCommentHandling.Skip })!;
        // Takes the first entry of type "Prod" and throws if there is none.
        var production = table["environments"]!.AsArray().First(entry => (string?)entry!["type"] == "Prod")!;
        return (string)production["serverKey"]!;
    }
}
