/*
 * Plays the daily login rewards together with the popup and the payout that they share with the
 * daily chests. Logins decides at the start of a scene whether a reward is waiting, so tests move
 * the clock and then call RestartWorld. The popup shows a list of rewards and calls back on
 * collection, and RewardUtils.CollectReward does the paying; tests compare what was shown with
 * what is owned afterwards.
 */
using DailyRewards;
using static DailyRewards.RewardType;
using static Grimhold.Tests.TaskPlay;

namespace Grimhold.Tests;

public sealed class LoginRewardTests
{
    /// <summary>
    /// Amounts per gear kind in the order of the configuration, the same order in which the popup
    /// test sums up its icons.
    /// </summary>
    private static int[] Shards =>
        [.. GearPlay.Gears.Config.GearConfigurations.Keys.Select(GearPlay.Gears.ShardsAmount)];

    /// <summary>
    /// The day turns at 05:00: a claim at 04:00 is followed by one an hour later, a claim at
    /// exactly 05:00 by one a day later. The date in the preferences is this next due time, not
    /// that of the claim.
    /// </summary>
    [Theory]
    [InlineData("2026-03-11 04:00", "2026-03-11 05:00")]
    [InlineData("2026-12-31 05:00", "2027-01-01 05:00")]
    [InlineData("2028-02-28 23:00", "2028-02-29 05:00")]
    public void The_first_reward_waits_at_once_and_the_next_comes_with_the_first_scene_after_the_reset_hour(
        string now, string due)
    {
        using var stage = Start(now);
        Logins.CollectReward();
        Logins.CollectReward();
        Assert.Equal((1, $"{DateTime.Parse(due).Ticks}"), (Gems, Prefs.GetString("DAILY_REWARD_LAST_REWARD_DATE")));

        stage.SetClock("2020-01-01 12:00");
        stage.RestartWorld();
        Assert.False(Logins.IsRewardAvailable);

        // Reaching the due time is not enough while the scene runs; the restart makes the reward
        // available. Day 1 paid 1 gem and day 2 adds 2.
        stage.SetClock(due);
        Assert.False(Logins.IsRewardAvailable);
        stage.RestartWorld();
        Logins.CollectReward();
        Assert.Equal(1 + 2, Gems);
    }

    [Fact]
    public void Setting_the_clock_back_just_before_the_claim_does_not_bring_the_day_again()
    {
        using var stage = Start("2026-03-11 12:00");
        // A due time counted from the set-back clock would be 10 March 05:00, and the restart on
        // 11 March would offer a second reward.
        stage.SetClock("2026-03-09 12:00");
        Logins.CollectReward();
        stage.SetClock("2026-03-11 13:00");
        stage.RestartWorld();

        Assert.False(Logins.IsRewardAvailable);
    }

    /// <summary>
    /// The first number is a tick count in 2022, the second exceeds the largest DateTime and the
    /// third is no number. All three must lead to day 7 after the 6 saved days, and then back to
    /// day 1.
    /// </summary>
    [Theory]
    [InlineData("638000000000000000")]
    [InlineData("9000000000000000000")]
    [InlineData("tomorrow")]
    public void A_long_absence_or_a_damaged_date_goes_on_with_the_next_day_and_the_seventh_ends_the_week(string date)
    {
        using var stage = Start(design: _ =>
        {
            Prefs.SetInt("DAILY_REWARD_NUMBER_DAY_CONNECTED", 6);
            Prefs.SetString("DAILY_REWARD_LAST_REWARD_DATE", date);
        });
        var menu = stage.OpenTasks(IMissionAchievementMenu.DailyRewardsPage);
        var slots = menu.DailyRewardsScreen.DailyRewardsSlots;
        Assert.True(menu.DailyRewardsScreen.IsOpen);
        Assert.True(slots.All(slot => slot.UnlockedImage.IsActive) && slots[6].Outline.IsActive);

        // Closing the page with Escape still pays the waiting reward.
        stage.Press(Key.Escape);
        Assert.Equal((7, 1), (Gems, Logins.CurrentDayReward));

        menu.EnableMenu(0);
        menu.EnableMenu(IMissionAchievementMenu.DailyRewardsPage);
        Assert.DoesNotContain(slots, slot => slot.UnlockedImage.IsActive || slot.Outline.IsActive);
    }

    [Fact]
    public void An_empty_week_is_logged_and_offers_nothing()
    {
        using var stage = Start();
        // Emptied after the first start, so the error is due when the restarted scene reads the
        // table.
        Assets.Get<Content.TasksTable>().loginsWithoutGear = [];
        stage.ExpectError("Daily rewards count must be 7");

        stage.RestartWorld();

        Assert.False(stage.OpenTasks(IMissionAchievementMenu.DailyRewardsPage).RewardPopup.Object.IsActive);
    }

    /// <summary>
    /// Gems and coins are listed in each case. The inventory adds 3 boot shards and 1 random shard,
    /// the gear switch the gold key. The entry of 0 gems and the undefined type 99 are never
    /// listed.
    /// </summary>
    [Theory]
    [InlineData(false, false, 2, 0, 0)]
    [InlineData(true, false, 4, 4, 0)]
    [InlineData(true, true, 5, 4, 1)]
    public void The_popup_lists_exactly_what_the_switches_let_it_pay(
        bool hasInventory, bool hasGearSwitch, int listed, int shards, int keys)
    {
        // Level 1 keeps the page from opening by itself, which the gear switch brings about from
        // level 2.
        using var stage = Start(design: table =>
        {
            (Setting<BaseSystemConfig>().UseInventory, Setting<GearsRemoteConfig>().IsEnable) =
                (hasInventory, hasGearSwitch);
            table.chests[0].rewards =
            [
                Entry(GEMS, 5), Entry(COINS, 70), Entry(GOLD_KEY, 1), Entry(SHARD_BOOTS, 3), Entry(SHARD_RANDOM, 1),
                Entry(GEMS, 0), Entry((DailyRewards.RewardType)99, 1),
            ];
        }, level: 1);
        var (popup, chest) = (stage.OpenTasks().RewardPopup, Tasks.GetDailyChest(0));

        popup.Open(chest, _ => RewardUtils.CollectReward(chest.rewards, Gift, RewardUtils.ShardKindsOfChests));
        Assert.Equal(listed, popup.rewardPopupIcons.Count(icon => icon.Object.IsActive));
        popup.Collect();
        popup.Collect();

        Assert.Equal((5, 70, shards, keys), (Gems, Owned(LootType.Coin_1), Shards.Sum(), Owned(LootType.GearGoldKey)));
    }

    [Fact]
    public void Each_random_entry_pays_the_shards_that_it_showed_or_draws_them_when_it_is_paid()
    {
        using var stage = Start(design: _ => Setting<BaseSystemConfig>().UseInventory = true);
        var day = new DailyRewardsManager.RewardsPerDay();
        day.rewards = [Entry(SHARD_RANDOM, 10), Entry(SHARD_RANDOM, 200)];
        var popup = stage.OpenTasks().RewardPopup;

        // The random kinds are drawn for the popup, and collecting must pay exactly these instead
        // of drawing again.
        popup.Open(day, _ => RewardUtils.CollectReward(day.rewards, Gift, RewardUtils.ShardKindsOfLogins));
        int[] shown =
        [
            .. GearPlay.Gears.Config.GearConfigurations.Values.Select(kind => popup.rewardPopupIcons
                .Where(slot => slot.icon.Sprite == kind.ShardIcon).Sum(slot => int.Parse(slot.quantityText.Text))),
        ];
        popup.Collect();
        Assert.Equal(shown, Shards);
        Assert.Equal(210, Shards.Sum());

        // No popup has been shown for this list, so the kinds are drawn during payment; just the
        // total, 210 + 7, can be foreseen.
        RewardUtils.CollectReward([Entry(SHARD_RANDOM, 7)], Gift, RewardUtils.ShardKindsOfLogins);
        Assert.Equal(217, Shards.Sum());
    }

    [Fact]
    public void A_chest_among_the_rewards_is_opened_and_shown()
    {
        using var stage = Start(design: _ => Setting<BaseSystemConfig>().UseInventory = true);

        RewardUtils.CollectReward([Entry(CHEST_EPIC, 1)], Gift, RewardUtils.ShardKindsOfChests);

        Assert.NotEmpty(GearPlay.Gears.Save.Gears);
        Assert.True(Service<UIManager>().IsOpen<IChestOpeningView>());
    }

    [Theory]
    [InlineData(true, 2, true)]
    [InlineData(true, 1, false)]
    [InlineData(false, 2, false)]
    public void With_the_gear_switch_a_waiting_reward_opens_its_page_from_the_second_level(
        bool hasGearSwitch, int level, bool opens)
    {
        using var stage = Start(design: _ => Setting<GearsRemoteConfig>().IsEnable = hasGearSwitch, level: level);
        // Time for the page to come up without any input.
        stage.Run(1.5);

        Assert.Equal(opens, Scenes.Find<MissionAchievementRewardPopup>() is not null);
    }
}
