using Newtonsoft.Json;

namespace Grimhold.Progression;

/// <summary>The shape of the player level's reward track.</summary>
public static class PlayerLevelUtils
{
    public enum RewardTier
    {
        Free = 0,
        Premium = 1,
    }

    /// <summary>What one level gives.</summary>
    [Shared]
    public sealed record RewardLine(
        [property: JsonProperty] BattlePassUtils.RewardData freeRewards,
        [property: JsonProperty] BattlePassUtils.RewardData premiumRewards);
}
