namespace Grimhold.Economy;

/// <summary>Asks <see cref="CurrencySpendRequestHandler"/> to take a price. Every request gets one result.</summary>
public sealed class CurrencySpendRequestSignal(
    CurrencyType currencyType, int amount, AnalyticsPlacement placement, Action<bool>? onResult = null,
    EventContext? eventContext = null)
{
    /// <summary>Whether a player who is short may first be offered packs of the currency.</summary>
    public bool UseResupply = true;

    /// <summary>Cancelled while the packs are on offer, it keeps the price from being taken.</summary>
    public CancellationToken Cancellation;

    public CurrencyType CurrencyType => currencyType;

    public int Amount => amount;

    public AnalyticsPlacement Placement => placement;

    public EventContext? EventContext => eventContext;

    /// <summary>Called after the result signal, with whether the price was taken.</summary>
    public Action<bool>? OnResult => onResult;
}

/// <summary>Whether the price of a request was taken.</summary>
public sealed record CurrencySpendRequestResultSignal(CurrencySpendRequestSignal Request, bool IsSuccess);
