using Newtonsoft.Json;

namespace Meta.LuckyWheel;

/// <summary>The switches and prices of the lucky wheel.</summary>
public sealed class LuckyWheelConfig : DeserializedConfiguration<LuckyWheelConfigDeserialized>
{
    public bool IsEnabled;

    /// <summary>The level from which the widget shows.</summary>
    public int UnlockLevel = 2;

    /// <summary>The level from which the wheel introduces itself.</summary>
    public int ForceIntroLevel = 2;

    /// <summary>Hours from a free spin to the next.</summary>
    public float FreeRestoreHours = 20;

    /// <summary>Further free spins that a VIP may take during those hours.</summary>
    public int VipFreeSpins = 1;

    /// <summary>Spins for a video during those hours. Below 0 there is no limit.</summary>
    public int RvSpinsPerPeriod = -1;

    /// <summary>Gems for the first premium spin of a period, the second and so on. Empty: none for gems.</summary>
    public int[]? PremiumSpinCurrencyPrices;

    /// <summary>A player with fewer gems than this is offered the premium spin for money instead.</summary>
    public int PremiumSpinCurrencyBalanceThreshold;

    internal TimeSpan FreeSpinPeriod => TimeSpan.FromHours(FreeRestoreHours);
}

/// <summary>What is on the two wheels.</summary>
public sealed class LuckyWheelConfigDeserialized
{
    [CdnJsonProvider("segments")] public List<LuckyWheelSegmentConfig> Segments = [];
    [CdnJsonProvider("segments_premium")] public List<LuckyWheelSegmentConfig> SegmentsPremium = [];
    [CdnJsonProvider("rewards")] public List<LuckyWheelRewardConfig> Rewards = [];

    public List<LuckyWheelSegmentConfig> GetSegmentConfigs(LuckyWheelType wheelType) =>
        wheelType == LuckyWheelType.Premium ? SegmentsPremium : Segments;

    public RewardData? GetReward(string rewardId) => Rewards.Find(entry => entry.Id == rewardId)?.Reward;
}

/// <summary>One slice of a wheel. All slices look equally wide, whatever their weight.</summary>
public sealed class LuckyWheelSegmentConfig
{
    /// <summary>Its chance, relative to the others of its wheel.</summary>
    [JsonProperty("weight")] public float Weight;

    [JsonProperty("reward_id")] public string RewardId = "";
    [JsonProperty("is_jackpot")] public bool IsJackpot;
}

/// <summary>A reward that segments can name.</summary>
public sealed class LuckyWheelRewardConfig
{
    [JsonProperty("id")] public string Id = "";
    [JsonProperty("reward")] public RewardData? Reward;
}
