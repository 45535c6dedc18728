using Newtonsoft.Json;

namespace Grimhold.Economy;

/// <summary>The kinds of thing that the game hands out.</summary>
public enum RewardType : byte
{
    None,
    Currency,
    NoAds,
    Random,
    Shard,
    LootBox,
    Loot,
    DynamicLoot,
    Skin,
    PlayerLife,
    PowerUpDrink,
    Hat,
    Weapon,
    RogueliteBuff,
}

/// <summary>Names one thing that can be rewarded, whatever the amount.</summary>
public readonly record struct RewardIdentifier(RewardType RewardType, string? StringIdentifier);

/// <summary>An amount of something that the game hands out.</summary>
public abstract class RewardData
{
    [JsonProperty("amount", DefaultValueHandling = DefaultValueHandling.Ignore)]
    public int Amount { get; set; }

    [JsonProperty("reward_type")] public RewardType RewardType => RewardIdentifier.RewardType;

    public abstract RewardIdentifier RewardIdentifier { get; }
}

/// <summary>Keys or tickets for the currency wallet.</summary>
public sealed class CurrencyReward : RewardData
{
    [JsonProperty("currency_type")] public CurrencyType CurrencyType;

    public override RewardIdentifier RewardIdentifier => new(RewardType.Currency, CurrencyType.ToString());
}

/// <summary>Loot for the loot wallet.</summary>
public sealed class LootReward : RewardData
{
    [JsonProperty("loot_type")] public LootType LootType;

    public override RewardIdentifier RewardIdentifier => new(RewardType.Loot, LootType.ToString());
}

/// <summary>Shards of a base unit.</summary>
public sealed class ShardReward : RewardData
{
    [JsonProperty("identifier")] public string ShardId = "";

    public override RewardIdentifier RewardIdentifier => new(RewardType.Shard, ShardId);
}

/// <summary>Stands for one draw from a package of the random rewards.</summary>
public sealed class RandomReward : RewardData
{
    [JsonProperty("identifier")] public string RandomDrawId = "";

    public override RewardIdentifier RewardIdentifier => new(RewardType.Random, RandomDrawId);
}
