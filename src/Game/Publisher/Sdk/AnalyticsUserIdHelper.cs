namespace Grimhold.Publisher;

/// <summary>Stand-in for the id under which the publisher's SDK reports a player. Nothing leaves this machine.</summary>
public static class AnalyticsUserIdHelper
{
    public static string GetUserId() => "local";
}
