namespace Grimhold.Publisher;

/// <summary>
/// Where features report what has happened. Each report becomes one SDK event with fixed names and shared context. This
/// file has the sending methods; the others have the context and the events themselves.
/// </summary>
public static partial class ZKAnalytics
{
    public const string InfiniteOfferFunnel = "Infinite_Offer";
    public const string LiveOpsFunnel = "LiveOps_Event";

    private static readonly AnalyticsProvider[] Providers =
        [AnalyticsProvider.ZentarAnalytics, AnalyticsProvider.FirstPartner, AnalyticsProvider.SecondPartner];

    private static TransactionBatch? _lazyTransactions;
    private static bool _gameStartSent;

    static ZKAnalytics()
    {
        Statics.OnReset(() => _gameStartSent = false);
        Statics.OnNewRun(() => _lazyTransactions = null);
    }

    /// <summary>The last thousand events, the oldest first.</summary>
    public static IReadOnlyCollection<AnalyticsEvent> Events => ZentarKit.Events;

    public static void TrackCustomEvent(
        string eventName, EventContext? context = null, string? family = Families.Custom) =>
        ZentarKit.TrackCustomEvent(eventName, null, family, Providers, context);

    public static void TrackFunnel(
        string funnelName, string stepName, int stepPosition, EventContext? context = null) =>
        ZentarKit.TrackFunnel(funnelName, stepName, stepPosition, context);

    /// <summary>Reports that something was gained or spent, with the context of this moment.</summary>
    /// <param name="isLazy">Leaves it for the next batch, which suits the many small changes of loot.</param>
    public static void TrackItemTransactionEvent(
        Enum item, TransactionType transactionType, AnalyticsPlacement placement, BigInteger nbUnits,
        BigInteger balance, ItemType itemType, EventContext? context = null, bool isLazy = false)
    {
        if (placement.PlacementType == Placement.debug) return;

        var values = context is null ? new EventContext(TransactionKeys) : new EventContext(context);
        values.AddRoomWithId().AddBase().AddLeague();
        var transaction =
            new TransactionEventData(item, transactionType, placement, nbUnits, balance, itemType, values);
        if (isLazy) (_lazyTransactions ??= new TransactionBatch()).Add(transaction);
        else transaction.Send();
    }

    public static string GetLevelForCurrentMode() => GameModeController.isInMissionMode
        ? GetTrackingIdForMission(GameModeController.currentMission)
        : $"TotalLevel_{StoryLevel}";

    public static string GetTrackingIdForMission(MissionMode missionMode)
    {
        if (missionMode is MissionMode.DM or MissionMode.Protector or MissionMode.BossAttack)
            return "Mission_" + missionMode.ToString().ToUpperInvariant();

        Log.Error("Unidentified mission mode for tracking!");
        return "Mission_Unidentified";
    }

    /// <summary>A new context with an event's own keys.</summary>
    private static EventContext With(params ReadOnlySpan<(string Key, object? Value)> values)
    {
        var context = new EventContext(values.Length + TransactionKeys);
        foreach (var (key, value) in values) context[key] = value;
        return context;
    }

    private static void Send(this EventContext context, string eventName) => TrackCustomEvent(eventName, context);

    /// <summary>The families that events belong to.</summary>
    public static class Families
    {
        public const string Custom = "custom";
    }
}
