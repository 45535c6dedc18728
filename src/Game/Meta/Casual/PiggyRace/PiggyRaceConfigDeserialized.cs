using Newtonsoft.Json;

namespace ZentarKitIntegration.Load;

/// <summary>The tables of the piggy race.</summary>
public sealed class PiggyRaceConfigDeserialized
{
    [CdnJsonProvider("bot_behaviours")] public List<PiggyRaceBotBehaviour> BotBehaviours = [];
    [CdnJsonProvider("rewards")] public List<PiggyRaceReward> Rewards = [];
    [CdnJsonProvider("tiers")] public List<PiggyRaceTierConfig> Tiers = [];
    [CdnJsonProvider("level_score")] public List<PiggyRaceLevelScoreConfig> LevelScore = [];
}

/// <summary>One way in which bots run.</summary>
public sealed class PiggyRaceBotBehaviour
{
    [JsonProperty("id")] public int Id;

    /// <summary>How many bots reach the finish this way.</summary>
    [JsonProperty("expected_at_finish")] public int ExpectedBotsAtFinish;
}

/// <summary>What a range of places wins.</summary>
public sealed class PiggyRaceReward
{
    [JsonProperty("id")] public string Id = "";

    /// <summary>The last place of the range, counted from 1.</summary>
    [JsonProperty("position")] public int Position;

    /// <summary>The share of the bank that each of its places is paid, in per cent.</summary>
    [JsonProperty("reward_percentage")] public float RewardPercentage;

    [JsonProperty("is_contain_main_prize")] public bool IsContainMainPrize;
}

/// <summary>One tier of the race. The last one repeats for ever.</summary>
public sealed class PiggyRaceTierConfig
{
    [JsonProperty("id")] public int Id;

    /// <summary>The score that it takes to cross it.</summary>
    [JsonProperty("promotion_value")] public int PromotionValue;

    [JsonProperty("reward_per_tier_finish")] public int RewardPerTierFinish;
}

/// <summary>What play in one world scores. A world without a row scores 1 for everything.</summary>
public sealed class PiggyRaceLevelScoreConfig
{
    /// <summary>The number of the world.</summary>
    [JsonProperty("level")] public int Level;

    [JsonProperty("score_regular")] public int ScoreRegular;
    [JsonProperty("score_finish")] public int ScoreFinish;
    [JsonProperty("score_quest")] public int ScoreQuest;
}
