namespace Grimhold.Publisher;

/// <summary>An event as the SDK has taken it: properties, context and the session's values in one map.</summary>
public sealed record AnalyticsEvent(string Name, string? Family, IReadOnlyDictionary<string, object?> Values);

/// <summary>How a world, or a raid, has ended.</summary>
public sealed record GameFinishedParameters(
    bool Status, float Score = 0, string? Level = null, EventContext? Properties = null, EventContext? Context = null);

/// <summary>A gain or a spend. Amount and balance are never negative.</summary>
public sealed record ItemTransactionParameters(
    string ItemName, ItemType ItemType, TransactionType TransactionType, int Amount, float Balance, string Level,
    string Placement, string? SubPlacement, EventContext? Context);

/// <summary>The services that an event can be meant for.</summary>
public enum AnalyticsProvider
{
    ZentarAnalytics,
    FirstPartner,
    SecondPartner,
    Attribution,
}

/// <summary>Whether the player gains an item or spends it.</summary>
public enum TransactionType
{
    In,
    Out,
}

/// <summary>What kind of item a transaction moves.</summary>
public enum ItemType
{
    soft_currency,
    hard_currency,
    consumable,
    persistent,
    other,
    unknown,
}

/// <summary>The events that the SDK knows by itself.</summary>
public enum ZanEventName
{
    game_start,
    game_finish,
    item_transaction,
    funnel,
    performance_metrics,
    ad_revenue,
    iap_initialization_started,
    iap_initialization,
    iap_started,
    iap_processing,
    iap_failed,
    iap_canceled,
    iap_validated,
    iap_rewarded,
    iap_server_error,
}
