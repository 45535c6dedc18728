namespace Grimhold.Publisher;

/// <summary>Stand-in for the id under which the publisher's SDK reports a player.</summary>
public static class AnalyticsUserIdHelper
{
    public static string GetUserId() => "local";
}
