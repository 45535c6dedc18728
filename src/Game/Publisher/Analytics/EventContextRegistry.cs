/*
 * Attaches parameters to the SDK's events, choosing the purchase events by name.
 */
namespace Grimhold.Publisher;

/// <summary>Tells the SDK's own purchase events where they happened, and at which level.</summary>
public static class EventContextRegistry
{
    public static string[] AllEvents => Enum.GetNames<ZanEventName>();

    /// <summary>
    /// Any event whose name contains "iap", in whatever case, is included, so a new one joins
    /// without a change here.
    /// </summary>
    public static List<string> IapEvents =>
        [.. AllEvents.Where(name => name.Contains("iap", StringComparison.InvariantCultureIgnoreCase))];

    public static void RegisterIapContext(AnalyticsPlacement placement)
    {
        ZentarKit.AddZANSessionContextParameter("placement", placement.PlacementType.ToString(), IapEvents);
        ZentarKit.AddZANSessionContextParameter("subplacement", placement.SubPlacement, IapEvents);
    }

    /// <summary>
    /// The level is read at the call, so a later level needs another call. ad_revenue is added by
    /// hand because its name lacks "iap".
    /// </summary>
    public static void RegisterPlayerLevelToEvents() => ZentarKit.AddZANSessionContextParameter(
        "level", DataManager.Instance.CurrentLevel, [.. IapEvents, nameof(ZanEventName.ad_revenue)]);
}
