using System.Text.RegularExpressions;
using Grimhold.Content;
using Grimhold.Protocol;

namespace Grimhold.Crawl;

internal enum Outage
{
    None,
    Offline,
    Silent,
    Slow,
    Unavailable,
    SessionRefused,
    Garbled,

    /// <summary>The server does what it is asked, but its response never arrives.</summary>
    ResponsesLost,

    /// <summary>The same, and the response arrives when the game has long given up a save.</summary>
    ResponsesLate,

    /// <summary>Every response is an object without members.</summary>
    Empty,

    /// <summary>Every text in a response has turned into a list.</summary>
    WrongTypes,

    ClockOf1970,
    ClockOf9999,
}

/// <summary>Makes the server inside the process fail in one way or another.</summary>
internal static partial class FailingServer
{
    private const double SlowSeconds = 4;
    private const double LateSeconds = 12;

    /// <summary>How the game reports a request that has failed.</summary>
    private static readonly string[] Reports =
    [
        "[Nakama] Failed to", "[Nakama] error code", "in operation", "ApiResponseException:", "web request with url",
        "ERROR in Trusted Time", "Error deserializing trusted time", "Error checking version",
        "Error getting account info", "[FeatureInstanceUpdateHandler]", "Server data is null",
        "Could not load remote meta",
    ];

    public static bool IsReport(LogLine line) => Array.Exists(Reports, line.Text.Contains);

    /// <summary>Ends the outage before it.</summary>
    public static void Begin(Outage outage)
    {
        var server = LocalServer.Current;
        App.IsOnline = outage != Outage.Offline;
        server.Latency = outage switch
        {
            Outage.Slow => SlowSeconds,
            Outage.ResponsesLate => LateSeconds,
            Outage.Silent or Outage.ResponsesLost => double.PositiveInfinity,
            _ => 0,
        };

        WebAnswer? answer = outage switch
        {
            Outage.Silent => WebAnswer.Timeout,
            Outage.Unavailable => new(503, """{"code":14,"message":"Unavailable"}"""),
            Outage.SessionRefused => new(401, """{"code":16,"message":"Unknown session"}"""),
            Outage.Garbled => new(200, "<html>Sign in to this network"),
            Outage.Empty => new(200, "{}"),
            _ => null,
        };
        server.Intercept = _ => answer;
        server.Distort = outage switch
        {
            Outage.WrongTypes => (_, sound) => new WebAnswer(sound.Status, TextValue().Replace(sound.Text, "[]")),
            Outage.ClockOf1970 => (call, sound) => WithClock(call, sound, "5"),
            Outage.ClockOf9999 => (call, sound) => WithClock(call, sound, "253402300799"),
            _ => null,
        };
    }

    private static WebAnswer WithClock(WebCall call, WebAnswer sound, string seconds) =>
        call.Url.EndsWith(Endpoints.ServerTime.Path, StringComparison.Ordinal)
            ? new WebAnswer(200, $$"""{"epoch_seconds":{{seconds}}}""")
            : sound;

    /// <summary>A text that is no name of a member.</summary>
    [GeneratedRegex("""
        "(\\.|[^"\\])*"(?=\s*[,}\]])
        """)]
    private static partial Regex TextValue();
}
