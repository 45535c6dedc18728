/*
 * Keeps a count of shards for each id and reports its changes. Add and Spend check the amount and
 * hand a signed difference to Change, which stores the new balance, then tracks it, then fires the
 * signal. An id without an entry counts as 0.
 */
using Newtonsoft.Json;

namespace Game.Meta.Shards;

/// <summary>The shards that the player owns, by the id of the base unit that they unlock and upgrade.</summary>
public sealed class ShardsData : DataContainer
{
    [JsonProperty("shards")] private Dictionary<string, int> _shards = [];

    public int GetShardBalance(string shardId) => _shards.GetValueOrDefault(shardId);

    public bool CanSpend(string shardId, int amount) => amount >= 0 && GetShardBalance(shardId) >= amount;

    /// <summary>The balance stops at the largest 32-bit number.</summary>
    public void Add(string shardId, int amount, AnalyticsPlacement placement)
    {
        if (amount < 0) Log.Error($"Can't add {amount} shards of {shardId}");
        if (amount <= 0) return;

        // Capped at the room that is left, in 64 bits so that the subtraction can't overflow: at a
        // balance of 2,147,483,600, adding 100 gives a difference of 47. At a full balance it is
        // 0, and Change still fires its signal but tracks nothing.
        Change(shardId, (int)Math.Min(amount, (long)int.MaxValue - GetShardBalance(shardId)), placement, null);
    }

    /// <summary>Returns false, and takes nothing, if the amount is negative or more than the balance.</summary>
    public bool Spend(string shardId, int amount, AnalyticsPlacement placement, EventContext? context = null)
    {
        if (!CanSpend(shardId, amount))
        {
            Log.Error($"Can't spend {amount} shards of {shardId}: the balance is {GetShardBalance(shardId)}");
            return false;
        }

        // Spending 0 succeeds without a change or a signal.
        if (amount > 0) Change(shardId, -amount, placement, context);
        return true;
    }

    private void Change(string shardId, int diff, AnalyticsPlacement placement, EventContext? context)
    {
        var balance = GetShardBalance(shardId) + diff;
        // Stored before Track, which reads the balance again and so reports the one after the
        // change.
        Set(_shards, shardId, balance);
        if (diff != 0) Track(shardId, diff, placement, context);
        SignalBus.Fire(new ShardBalanceChangedSignal(shardId, balance, diff));
    }

    private void Track(string shardId, int diff, AnalyticsPlacement placement, EventContext? context)
    {
        var rarity = ConfigManager.Instance.Get<BaseDefenceConfig>().GetDeserialized().GetRarityForShard(shardId);
        ZKAnalytics.TrackItemTransactionEvent(
            Item.shard, diff > 0 ? TransactionType.In : TransactionType.Out, placement, Math.Abs(diff),
            GetShardBalance(shardId), ItemType.consumable,
            new EventContext(context ?? []) { ["shard_rarity"] = rarity.ToString() });
    }
}
