using System.Web;

namespace Grimhold.GameServer;

/// <summary>What a handler works with during one request.</summary>
public sealed class Call(Database database, ServerSettings settings, DateTimeOffset now)
{
    public Database Db => database;

    public ServerSettings Settings => settings;

    /// <summary>In Unix seconds.</summary>
    public long Now => now.ToUnixTimeSeconds();

    /// <summary>The account that the session token names. An id in a body never takes its place.</summary>
    public string UserId { get; internal set; } = "";

    /// <summary>Tells the devices of an account apart. It stays the same when a device signs in again.</summary>
    public string Device { get; internal set; } = "";

    /// <summary>Differs from request to request, and repeats with <see cref="ServerSettings.Seed"/>.</summary>
    public Random Random => field ??= new Random(BitConverter.ToInt32(database.Draw()));

    internal Request? Request { get; set; }

    internal PasswordHash Password { get; set; } = new();

    /// <summary>An id that this server has never given before.</summary>
    public string NewId() => new Guid(database.Draw().AsSpan(0, 16)).ToString();

    /// <summary>A "true" or "false" of the query; null if it is not there.</summary>
    public bool? Flag(string key) => HttpUtility.ParseQueryString(Request?.Query ?? "")[key] switch
    {
        null => null,
        "true" => true,
        "false" => false,
        _ => throw Refusal.Invalid($"{key} must be true or false."),
    };
}
