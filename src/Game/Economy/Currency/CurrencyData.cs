using Newtonsoft.Json;
using R3;

namespace Grimhold.Economy;

/// <summary>The saved wallet of skip-it tickets and keys. An amount is never negative and never overflows.</summary>
public sealed class CurrencyData : DataContainer
{
    [JsonProperty("currencies")] private Dictionary<CurrencyType, ReactiveProperty<long>> _currencies = [];

    public long Skipits => GetAmount(CurrencyType.SkipIts);

    public long GetAmount(CurrencyType type) => GetProperty(type).Value;

    /// <summary>Returns the same observable for as long as this wallet lives.</summary>
    public ReadOnlyReactiveProperty<long> GetReactiveAmount(CurrencyType type) => GetProperty(type);

    public bool CanSpend(CurrencyType type, uint amount) => GetAmount(type) >= amount;

    /// <summary>An amount that is not positive changes nothing.</summary>
    public void Add(CurrencyType type, long amount, AnalyticsPlacement placement, EventContext? eventContext = null)
    {
        if (amount <= 0) return;

        var units = Math.Min(amount, long.MaxValue - GetAmount(type));
        TransactionEvent(type, units, Change(type, units), TransactionType.In, placement, eventContext);
    }

    /// <summary>Takes all of a positive amount or nothing, and returns whether it did.</summary>
    public bool Spend(CurrencyType type, long amount, AnalyticsPlacement placement, EventContext? eventContext = null)
    {
        if (amount <= 0 || GetAmount(type) < amount) return false;

        TransactionEvent(type, amount, Change(type, -amount), TransactionType.Out, placement, eventContext);
        return true;
    }

    private long Change(CurrencyType type, long diff)
    {
        var amount = GetProperty(type);
        var balance = amount.Value + diff;
        amount.Value = balance;
        SetDirty();
        SignalBus.Fire(new CurrencyChangedSignal(type, balance, diff));
        return balance;
    }

    private ReactiveProperty<long> GetProperty(CurrencyType type)
    {
        // A damaged save may hold a null or a negative amount.
        if (_currencies.GetValueOrDefault(type) is not { Value: >= 0 } amount) Set(_currencies, type, amount = new(0));
        return amount;
    }

    private static void TransactionEvent(
        CurrencyType type, long units, long balance, TransactionType transactionType, AnalyticsPlacement placement,
        EventContext? eventContext)
    {
        // The event carries 32-bit amounts.
        if (balance >= int.MaxValue) return;

        if (placement.PlacementType == Placement.none) Log.Error($"Currency transaction with missing placement {type}");
        ZKAnalytics.TrackItemTransactionEvent(
            type, transactionType, placement, units, balance, ItemType.consumable, eventContext);
    }
}
