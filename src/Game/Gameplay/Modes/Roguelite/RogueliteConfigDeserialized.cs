using Newtonsoft.Json;

namespace ZentarKitIntegration.Load;

/// <summary>The tables of the roguelite run.</summary>
public sealed class RogueliteConfigDeserialized
{
    [CdnJsonProvider("buff_configs")] public List<BuffConfig> BuffConfigs = [];
    [CdnJsonProvider("enemy_roguelite_configs")] public List<EnemyRogueliteConfig> EnemyRogueliteConfigs = [];
    [CdnJsonProvider("level_roguelite_configs")] public RogueliteLevelExpConfig LevelRogueliteConfigs = new();

    [CdnJsonProvider("revive_gem_roguelite_configs")]
    public RogueliteReviveGemConfig ReviveGemRogueliteConfigs = new();

    [CdnJsonProvider("roguelite_rewards_configs")] public List<RogueliteWorldReward> RogueliteWorldRewards = [];
}

/// <summary>What one perk is worth.</summary>
public sealed class BuffConfig
{
    [JsonProperty("buff_type")] public RogueliteBuffType BuffType;

    /// <summary>Its value at level 0, 1, 2 and so on.</summary>
    [JsonProperty("buff_values")] public List<float> BuffValues = [];

    /// <summary>The player's total level from which it is offered.</summary>
    [JsonProperty("buff_start_level")] public int BuffStartLevel = 1;
}

/// <summary>How a run changes one kind of enemy.</summary>
public sealed class EnemyRogueliteConfig
{
    [JsonProperty("enemy_type")] public EnemieType EnemyType;
    [JsonProperty("hp_multiplier")] public float HpMultiplier = 1;
    [JsonProperty("damage_multiplier")] public float DamageMultiplier = 1;

    /// <summary>Run experience for a kill.</summary>
    [JsonProperty("exp")] public int Exp = 1;
}

/// <summary>The experience that it takes to leave each level of a run, from level 0.</summary>
public sealed class RogueliteLevelExpConfig
{
    [JsonProperty("exp_values", ObjectCreationHandling = ObjectCreationHandling.Replace)]
    public List<int> ExpValues = [.. Enumerable.Range(1, 20).Select(level => level * 100)];
}

/// <summary>The gem price of each revive of a run; the last one serves all further revives.</summary>
public sealed class RogueliteReviveGemConfig
{
    [JsonProperty("revive_gem_values", ObjectCreationHandling = ObjectCreationHandling.Replace)]
    public List<int> ReviveGemValues = [100, 200, 300, 400, 500, 600];
}

/// <summary>What winning a world pays.</summary>
public sealed class RogueliteWorldReward
{
    [JsonProperty("world_num")] public int WorldNum;
    [JsonProperty("reward_coins")] public int RewardCoins;

    /// <summary>The coins that are shown and granted, as the digits of a big integer.</summary>
    [JsonProperty("reward_big_coins")] public string? RewardBigCoins;

    [JsonProperty("reward_gems")] public int RewardGems;
}
