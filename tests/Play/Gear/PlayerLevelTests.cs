/*
 * Checks the player level track: how experience becomes levels and how the free and premium
 * rewards of a level are claimed. The stage is entered with the track switched on and the upgrade
 * system off. Tests give experience or claim through PlayerLevelManager, then compare loot,
 * health, saved preferences and analytics events; some replace the reward list first, so level 1
 * pays known amounts.
 */
using static Grimhold.Meta.BattlePassUtils;
using RewardTier = Grimhold.Progression.PlayerLevelUtils.RewardTier;
using RewardType = Grimhold.Meta.BattlePassUtils.RewardType;

namespace Grimhold.Tests;

public sealed class PlayerLevelTests : IDisposable
{
    private readonly Stage _stage = Enter(_ =>
    {
        Setting<UpgradeSystemConfig>().enabled = false;
        (Setting<PlayerLevelConfig>().enabled, Setting<PlayerLevelConfig>().visibleAtLevel) = (true, 1);
    });

    private static PlayerLevelManager Track => PlayerLevelManager.instance;

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// Level 1 takes 20 experience and level 2 another 40, so 70 ends at level 3 with 10 left. A
    /// negative amount stops at zero. A rise over two levels still sends one report.
    /// </summary>
    [Theory]
    [InlineData(19, 1, 19)]
    [InlineData(20, 2, 0)]
    [InlineData(70, 3, 10)]
    [InlineData(-5, 1, 0)]
    public void Experience_carries_over_and_a_rise_is_reported_once(int experience, int level, int rest)
    {
        Track.IncreaseExperience(experience);

        Assert.Equal((level, rest), (Track.GetCurrentLevel(), PlayerLevelSaveState.CurrentLevelExperience));
        Assert.Equal(level > 1 ? 1 : 0, ZKAnalytics.Events.Count(sent => sent.Name == "PlayerLevelLevelReach"));
    }

    [Fact]
    public void Each_reward_is_paid_once_and_the_premium_one_only_after_the_purchase()
    {
        // The first reward of the pair is the free one, the second the premium one.
        Track._rewards = [new(new(RewardType.Component2, 7), new(RewardType.BoostLifePercent, 50))];
        var health = PlayerHealth.instance.totalHealth;

        foreach (var tier in (RewardTier[])[RewardTier.Free, RewardTier.Free, RewardTier.Premium])
            Track.ClaimReward(1, tier);
        // The second free claim paid nothing, and the premium claim before the purchase left
        // health alone.
        Assert.Equal((7, health), (Owned(LootType.BaseComponent2), PlayerHealth.instance.totalHealth));
        Assert.False(Track.IsRewardAvailable);

        _stage.Buy(Track.PremiumProductId);
        Assert.True(Track.IsRewardAvailable);
        Track.ClaimReward(1, RewardTier.Premium);

        Assert.Equal(health * 3 / 2, PlayerHealth.instance.totalHealth);
        Assert.Equal(50, Prefs.GetInt("PlayerLevel_Booster_Life"));
        // The key ends in the number of the tier, 1 for premium.
        Assert.Equal(1, Prefs.GetInt("PlayerLevel_Reward_Level_1_Tier_1"));
    }

    [Fact]
    public void A_reward_that_cannot_be_granted_stays_unclaimed()
    {
        Track._rewards = [new(new(RewardType.Chest_Epic, 1), new(RewardType.Gems, 1))];
        // Without shop chests there is nothing to grant for an epic chest. The claim reports an
        // error, and the reward must stay open to be claimed later.
        ChestsManager.Instance.Config.ShopChests.Clear();
        _stage.ExpectError("Reward type not implemented");

        Track.ClaimReward(1, RewardTier.Free);

        Assert.Equal(RewardState.Unlocked, Track.GetRewardState(1, RewardTier.Free));
    }
}
