/*
 * Plays the season track: experience and levels, claims on the free, premium and VIP lines, the
 * season calendar, purchases and the saved progress. StartWithTrack lays out a uniform track, so a
 * test can work out levels and payments by hand; tests then act through Pass and compare its
 * answers, the save and the screen that Open returns. The settings behind Config may still be
 * changed after the start, but must be set before the claim or purchase that depends on them.
 */
using Grimhold.Content;
using static Grimhold.Meta.BattlePassUtils;
using static Grimhold.Meta.BattlePassUtils.RewardState;
using static Grimhold.Meta.BattlePassUtils.RewardTier;
using static Grimhold.Tests.TaskPlay;
using RewardType = Grimhold.Meta.BattlePassUtils.RewardType;

namespace Grimhold.Tests;

public sealed class BattlePassTests
{
    private static BattlePassConfig Config => Setting<BattlePassConfig>();

    [Fact]
    public void Many_levels_at_once_are_one_event_and_experience_goes_on_past_the_last()
    {
        using var stage = StartWithTrack();
        // A negative amount adds nothing: the final 135 is 9 + 26 + 100.
        Pass.IncreaseExperience(-5);
        Pass.IncreaseExperience(9);
        Assert.Equal((1, 0.9f, 1), Standing());

        // 35 points pass the thresholds 10, 20 and 30 at once, yet only level 4 is reported. Half
        // of its ten points are there, so 5 remain.
        Pass.IncreaseExperience(26);
        Assert.Equal(((4, 0.5f, 5), "4"), (Standing(), ReportedLevels));

        Pass.IncreaseExperience(100);
        Assert.Equal(((5, 1, 0), 135), (Standing(), BattlePassManager.Saved.CurrentExperience));

        static (int, float, int) Standing() =>
            (Pass.GetCurrentLevel(), Pass.GetNextLevelAdvancement(), Pass.GetExperienceNeededForNextLevel());
    }

    /// <summary>
    /// Seasons last 14 days and change at local midnight. Season 1 ends on 2024-02-05 and also
    /// covers all earlier dates; season 56 ends 55 * 14 = 770 days later, on 2026-03-16. The first
    /// row starts 4 hours and 10 seconds before that, and the seconds have dropped below ten when
    /// the text is read, hence the leading 0.
    /// </summary>
    [Theory]
    [InlineData("2026-03-15 19:59:50", 56, "04h 00m 0")]
    [InlineData("2024-02-03 20:30", 1, "1d 03h")]
    [InlineData("2024-02-04 23:00", 1, "00h 59m")]
    [InlineData("2024-02-05 00:00", 2, "13 days")]
    [InlineData("2020-01-01 12:00", 1, "1495 days")]
    public void The_season_follows_the_local_calendar_and_greets_the_player_once(string now, int season, string left)
    {
        using var stage = StartWithTrack(now);
        var menu = Open(stage);
        Assert.Equal(($"Season {season}", true), (menu._seasonText.Text, menu._seasonRewardsPopup.IsActive));
        Assert.StartsWith($"Time left:\n{left}", menu._remainingTimeText.Text);

        stage.RestartWorld();
        Assert.False(Open(stage)._seasonRewardsPopup.IsActive);
        // The clock moves without a new scene, so the loaded season is already over and no time is
        // left to show.
        stage.SetClock("2030-01-01");
        Assert.Equal("Soon", Pass.GetSeasonRemainingTimeText());
    }

    [Theory]
    [InlineData(4, true)]
    [InlineData(5, false)]
    public void A_new_season_promises_no_rewards_to_a_player_who_has_had_them_all(int claimed, bool isGreeted)
    {
        using var stage = StartWithTrack();
        Pass.IncreaseExperience(100);
        // Claiming the free line alone decides: with all five taken the popup stays away, although
        // the unpaid lines still hold rewards.
        for (var level = 1; level <= claimed; level++) Pass.ClaimReward(level, Free);

        Assert.Equal(isGreeted, Open(stage)._seasonRewardsPopup.IsActive);
    }

    /// <summary>
    /// 25 * 1.5 = 37.5 becomes 38, and a step of 5 cuts it to 35. As a float 1.1 lies slightly
    /// above 1.1, but 10 gems must still give 11 and not 12. An amount below the step, such as 3,
    /// is not cut to 0.
    /// </summary>
    [Theory]
    [InlineData(25, 1.5f, 5, 35)]
    [InlineData(25, 1.5f, 0, 38)]
    [InlineData(10, 1.1f, 0, 11)]
    [InlineData(3, 1, 5, 3)]
    public void Only_vip_gems_are_multiplied_rounded_up_and_cut_to_the_step(int gems, float factor, int step, int paid)
    {
        using var stage = StartWithTrack(quantity: gems);
        (Config.VIPGemsMultiplier, Config.GemRewardStep) = (factor, step);
        BattlePassManager.Saved.IsPremiumVIP = true;

        Pass.ClaimReward(1, PremiumVIP);
        Pass.ClaimReward(1, PremiumVIP);

        // Each level is rounded before the sum is taken: five times 38 is 190, whereas rounding
        // the sum 187.5 would give 188.
        Assert.Equal((paid, 5 * paid), (Gems, Pass.GetTotalSeasonReward(PremiumVIP, RewardType.Gems)));
        Assert.Equal(gems, Pass.GetRewardData(1, Premium)!.quantity);
    }

    [Theory]
    [InlineData(false, false, Unlocked, NotAvailable)]
    [InlineData(true, false, NotAvailable, Unlocked)]
    [InlineData(true, true, Unlocked, Unlocked)]
    public void A_purchase_unlocks_its_line_and_a_restore_brings_it_back(
        bool buysVip, bool vipIncludesPremium, RewardState premium, RewardState vip)
    {
        using var stage = StartWithTrack();
        Config.VipLineUnlocksPremiumLine = vipIncludesPremium;
        Pass.ClaimReward(1, Free);
        Pass.ClaimReward(1, Premium);
        Assert.Equal((10, false), (Gems, Pass.IsRewardAvailable));

        stage.Buy((buysVip ? Pass._premiumVIPIAP : Pass._premiumIAP)!.productId);
        Assert.Equal((premium, vip, true), Lines());

        // Wipes both marks as if the save had lost them, so that only the restore can bring the
        // lines back.
        BattlePassManager.Saved.IsPremium = BattlePassManager.Saved.IsPremiumVIP = false;
        stage.Await(Service<IapPurchaseManager>().RestorePurchasesAsync());
        Assert.Equal((premium, vip, true), Lines());

        static (RewardState, RewardState, bool) Lines() =>
            (Pass.GetRewardState(1, Premium), Pass.GetRewardState(1, PremiumVIP), Pass.IsRewardAvailable);
    }

    [Fact]
    public void A_level_that_is_not_reached_pays_nothing_and_an_empty_track_has_no_level()
    {
        using var stage = StartWithTrack();
        Pass.ClaimReward(2, Free);
        stage.ExpectError("BattlePassManager.ClaimReward(): Level out of range");
        Assert.Equal((0, Locked), (Gems, Pass.GetRewardState(2, Free)));

        // With no levels the current level is 0 and asking for a state logs an error; opening the
        // screen must still work.
        Pass._rewards = [];
        Assert.Equal((0, NotAvailable), (Pass.GetCurrentLevel(), Pass.GetRewardState(1, Free)));
        stage.ExpectError("BattlePassManager.GetRewardState(): Level out of range");
        Open(stage);
    }

    [Fact]
    public void A_health_booster_raises_the_hero_at_once_and_the_open_screen_follows()
    {
        using var stage = StartWithTrack(type: RewardType.BoostLifePercent, quantity: 50);
        var health = (double)PlayerHealth.instance.totalHealth;
        var menu = Open(stage);
        menu.CloseSeasonRewardsPopup();
        // 27 points are level 3 with 7 of its 10 points, so the bar stands at 0.7 and the next
        // threshold is 30.
        Pass.IncreaseExperience(27);
        stage.Step();
        Assert.Equal(("27/30", "4", 0.7f), (menu._xpText.Text, menu._xpLevelEndText.Text, menu._xpSlider.Fill));

        var line = menu.FindBelow<UIBattlePassRewardLine>()!;
        stage.Press(line._freeReward);

        // The tolerance of 1.01 leaves room for rounding in the health value.
        Assert.Equal(health * 1.5, (double)PlayerHealth.instance.totalHealth, 1.01);
        Assert.Equal("+50%", menu._boosterLifeValue.Text);
        Assert.Single(menu.FindAllBelow<UIBattlePassRewardButton>(), button => button._claimedVisualIcon.IsActive);
    }

    [Fact]
    public void The_legacy_season_is_read_once_and_progress_outlasts_the_program_and_the_season()
    {
        // The old keys give 25 points, the premium line and a claimed second level. The first
        // program claims level 3 on top; the second writes no old keys and must find all of it in
        // the folder, although its date lies in a later season.
        using var folder = new ScratchFolder();
        using (var first = StartWithTrack(folder: folder.Path, arrange: () =>
        {
            Prefs.SetInt("BattlePass_Season", 3);
            Prefs.SetInt("BattlePass_Season_3_Experience", 25);
            Prefs.SetInt("BattlePass_Season_3_Premium", 1);
            Prefs.SetInt("BattlePass_Season_3_Reward_Level_2_Tier_1", 1);
        }))
        {
            Pass.ClaimReward(3, Premium);
            Assert.Matches("\"Premium\": ?{\\s*\"0\": ?false", Json.Write(BattlePassManager.Saved));
            first.CloseWindow();
        }

        using (StartWithTrack("2026-06-01", folder: folder.Path))
        {
            Assert.Equal(
                [Unlocked, Claimed, Claimed, Locked],
                Enumerable.Range(1, 4).Select(level => Pass.GetRewardState(level, Premium)));
        }
    }

    [Theory]
    [InlineData(true, 2, true)]
    [InlineData(true, 3, false)]
    [InlineData(false, 2, false)]
    public void The_button_shows_from_its_level(bool isEnabled, int fromLevel, bool isShown)
    {
        using var stage = StartWithTrack(
            arrange: () => (Config.enabled, Config.visibleAtLevel) = (isEnabled, fromLevel));
        stage.Step();

        // A missing button and a hidden image both count as not shown.
        Assert.Equal(isShown, Scenes.Find<BattlePassNotificationButton>()?.notificationImage.IsActive ?? false);
    }

    /// <summary>Five levels of ten points, with the same reward everywhere.</summary>
    private static Stage StartWithTrack(
        string now = "2026-03-11 12:00", RewardType type = RewardType.Gems, int quantity = 10, string? folder = null,
        Action? arrange = null) => Start(now, folder: folder, design: _ =>
    {
        Dictionary<RewardType, int> reward = new() { [type] = quantity };
        // All five levels and their three lines share one dictionary, so changing it for one
        // changes it for all.
        Assets.Get<BattlePassTable>().levelsWithoutGear =
            [.. Enumerable.Repeat(new BattlePassRow { free = reward, premium = reward, vip = reward }, 5)];
        Setting<UpgradeSystemConfig>().enabled = false;
        arrange?.Invoke();
    });

    private static BattlePassMenuController Open(Stage stage)
    {
        var menu = (BattlePassMenuController)Service<UIManager>().TryOpen<IBattlePassMenu>()!;
        stage.Run(0.6);
        return menu;
    }
}
