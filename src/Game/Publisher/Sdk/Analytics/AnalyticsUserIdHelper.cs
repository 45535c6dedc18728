namespace Grimhold.Publisher;

/// <summary>The id under which the SDK reports a player: random, and new after a logout.</summary>
public static class AnalyticsUserIdHelper
{
    private const string Key = "ZentarUserId";

    public static string GetUserId()
    {
        if (!Prefs.Has(Key)) Prefs.SetString(Key, SdkIds.Next());
        return Prefs.GetString(Key);
    }
}
