using Grimhold.Content;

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
}

/// <summary>Makes the server inside the process fail in one way or another.</summary>
internal static class FailingServer
{
    private const double SlowSeconds = 4;

    /// <summary>How the game reports a request that has failed.</summary>
    private static readonly string[] Reports =
    [
        "[Nakama] Failed to", "[Nakama] error code", "in operation", "ApiResponseException:", "web request with url",
        "ERROR in Trusted Time", "Error deserializing trusted time", "Error checking version",
        "Error getting account info", "[FeatureInstanceUpdateHandler]",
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
            Outage.Silent or Outage.ResponsesLost => double.PositiveInfinity,
            _ => 0,
        };

        WebAnswer? answer = outage switch
        {
            Outage.Silent => WebAnswer.Timeout,
            Outage.Unavailable => new(503, """{"code":14,"message":"Unavailable"}"""),
            Outage.SessionRefused => new(401, """{"code":16,"message":"Unknown session"}"""),
            Outage.Garbled => new(200, "<html>Sign in to this network"),
            _ => null,
        };
        server.Intercept = _ => answer;
    }
}
