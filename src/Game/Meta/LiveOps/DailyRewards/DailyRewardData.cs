using Newtonsoft.Json;

namespace DailyRewards;

/// <summary>What login rewards, milestones and daily chests can hold.</summary>
public enum RewardType
{
    GEMS = 0,
    SHARD_GLASSES = 1,
    SHARD_BOOTS = 2,
    SHARD_WATCHES = 3,
    SHARD_RANDOM = 4,
    SILVER_KEY = 5,
    GOLD_KEY = 6,
    CHEST_EPIC = 7,
    CHEST_ULTIMATE = 8,
    COINS = 9,
}

/// <summary>So many of one kind of reward.</summary>
public sealed class DailyRewardData
{
    [JsonProperty("type")] public RewardType Type;
    [JsonProperty("quantity")] public int Quantity;

    private Dictionary<Type, int>? _shownShards;

    /// <summary>Draws random shards for display. The next payment of this entry grants exactly these.</summary>
    public Dictionary<Type, int> DrawShards(int kinds) =>
        _shownShards = GearsManager.Instance.GetRandomShards(kinds, Quantity, collectAuto: false);

    /// <summary>Returns the shards that were shown, or draws them now if none were.</summary>
    internal Dictionary<Type, int> TakeShards(int kinds)
    {
        var shards = _shownShards ?? DrawShards(kinds);
        _shownShards = null;
        return shards;
    }
}
