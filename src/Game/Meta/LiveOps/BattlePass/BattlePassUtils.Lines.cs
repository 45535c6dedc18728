namespace Grimhold.Meta;

// The shape of the battle pass's track.
public static partial class BattlePassUtils
{
    public enum RewardTier
    {
        Free = 0,
        Premium = 1,
        PremiumVIP = 2,
    }

    /// <summary>What one level gives.</summary>
    [Shared]
    public sealed record RewardLine(RewardData freeRewards, RewardData premiumRewards, RewardData VIPRewards);
}
