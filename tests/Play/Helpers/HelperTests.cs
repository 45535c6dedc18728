/*
 * Follows hired helpers through a run: OnTake begins it, the stage lets its time pass, and
 * HelpersController tells whether the bonus is active. Further tests look at how a helper follows
 * the hero and fetches loot for him. The last ones cover the upgrades that lengthen a run, bought
 * for medals or taken from the upgrade system, where the controllers and the saved
 * HelpersDataContainer must agree on the level.
 */
namespace Grimhold.Tests;

public sealed class HelperTests : IDisposable
{
    private readonly EnemyArena _arena = new();

    private static HelpersController Helpers => HelpersController.instance;

    /// <summary>
    /// Looked up anew at each use, so after a restart it gives the helper that the controller holds
    /// then.
    /// </summary>
    private static Helper Fox => Helpers.GetHelperDataOfType(HelperType.Damage).helper;

    private Stage Stage => _arena.Stage;

    public void Dispose() => _arena.Dispose();

    /// <summary>
    /// Half of 5 is 2.5 and becomes 2, half of 7 is 3.5 and becomes 4, as rounding to even demands.
    /// A full run ignores freeTimePerc.
    /// </summary>
    [Theory]
    [InlineData(5, true, 5)]
    [InlineData(5, false, 2)]
    [InlineData(7, false, 4)]
    public void A_run_lasts_its_time_and_a_free_one_half_of_it_rounded_to_even(int duration, bool isFull, int seconds)
    {
        (Helpers.freeTimePerc, Fox.helperData.duration) = (0.5f, duration);

        Fox.OnTake(isFull);

        Assert.True(Helpers.isDamageActive && Fox.Object.IsActive);
        Assert.Equal(seconds, Stage.RunUntil(() => !Helpers.isDamageActive), 0.05);
        Assert.False(Fox.Object.IsActive);
        Assert.Equal((1, 1), (CountOf(GameEvent.RecruitHelper), CountOf(GameEvent.RecruitHelper_Damage)));
    }

    [Fact]
    public void A_run_goes_on_after_a_restart_and_ends_with_a_level_reset()
    {
        Fox.OnTake(isFull: true);
        Stage.Run(3);

        Stage.RestartWorld();
        Assert.True(Helpers.isDamageActive);
        Assert.InRange(Fox.helperTimer.currTimer, 3, 4);
        // Resuming a run is not a new hire, so the event must not be counted again.
        Assert.Equal(1, CountOf(GameEvent.RecruitHelper));

        GameController.instance.ResetAndRestart();
        Stage.RunUntilPlayable();
        Assert.False(Helpers.isDamageActive || Fox.Object.IsActive);
    }

    [Fact]
    public void A_saved_run_that_was_never_begun_leaves_no_bonus_behind()
    {
        // Activate without OnTake leaves a helper marked as active whose run never began. After
        // the restart the bonus, the helper and its bar must all be off.
        Fox.Activate();

        Stage.RestartWorld();
        Stage.Step();

        Assert.False(Helpers.isDamageActive || Fox.isActive || Fox.helperTimer.helperBar.Object.IsActive);
    }

    [Fact]
    public void Each_offer_of_more_time_runs_out_by_itself_unless_it_is_taken()
    {
        var offer = RemoteConfigLoader.RVOnHelpersExtensionConfig;
        (offer.Enabled, offer.OnScreenAppearanceDuration) = (true, 2);
        var hare = Helpers.GetHelperDataOfType(HelperType.Speed).helper;
        foreach (var helper in new[] { Fox, hare })
        {
            helper.helperData.duration = 1;
            helper.OnTake(isFull: true);
            // The first run was taken with a duration of 1; the 30 is set afterwards and applies
            // to the extension. A helper still active three seconds after the ad must therefore
            // have received the new time.
            helper.helperData.duration = 30;
        }

        var (taken, ignored) = (Fox.helperTimer.helperBar, hare.helperTimer.helperBar);
        Stage.RunUntil(() => taken._RVMode && taken._RVButton.IsPurchasable);
        Stage.Step(20);
        Stage.Press(taken._RVButton);
        Stage.WatchAd();
        Stage.Run(3);

        Assert.True(Helpers.isDamageActive && taken.Object.IsActive);
        // The second offer was left alone for longer than its two seconds on screen, so it is gone
        // together with its bonus.
        Assert.False(Helpers.isSpeedActive || ignored.Object.IsActive);
        Assert.Single(ZKAnalytics.Events, sent => sent.Name == "Helper_Extension");
    }

    [Fact]
    public void A_helper_runs_after_the_hero_rests_beside_him_and_pops_up_only_where_no_way_leads()
    {
        Fox.OnTake(isFull: true);
        var follower = Fox.Require<HelperPlayerFollower>();

        Hero.Position = new Vector3(10, 0, 0);
        Stage.Step();
        // One step after the hero's jump of 10 the helper is still far off, so he runs and does
        // not pop up beside him.
        Assert.True(DistanceToHero() > 7);
        Stage.RunUntil(() => follower.isNearPlayer);
        Assert.InRange(DistanceToHero(), 1, 2);

        Hero.Position = new Vector3(-18, 0, 0);
        Stage.Run(1.5);
        // About 28 units separate them at first. After 1.5 seconds he is closer but not there,
        // which again rules out a jump while a way exists.
        Assert.InRange(DistanceToHero(), 10, 24);
        Stage.RunUntil(() => follower.isNearPlayer, limit: 4);

        // A floor without any connection to the room. Its box is 1 high and centred at -0.5, so
        // its top lies at 0, where the hero is put.
        var island = new SceneObject("Island") { Layer = Layers.Floor };
        island.Transform.Position = new Vector3(60, -0.5f, 0);
        island.Add(new BoxCollider { Size = new(12, 1, 12) });
        Hero.Position = new Vector3(60, 0, 0);
        Stage.RunUntil(() => DistanceToHero() < 2.5, limit: 2);

        // With following switched off he must stay behind when the hero moves 5 away.
        follower.SetActiveFollow(false);
        Hero.Position += Vector3.Right * 5;
        Stage.Run(3);
        Assert.InRange(DistanceToHero(), 3, 8);
    }

    /// <summary>
    /// The limit from hero to loot is 7, so loot at 6 is fetched and loot at 10 is not. A key is
    /// left lying even within reach, and so are coins when the helper's run is over.
    /// </summary>
    [Theory]
    [InlineData(LootType.Coin_1, 6, true, 3)]
    [InlineData(LootType.Coin_1, 10, true, 0)]
    [InlineData(LootType.Key_1, 6, true, 0)]
    [InlineData(LootType.Coin_1, 6, false, 0)]
    public void A_helper_that_is_out_fetches_ordinary_loot_near_the_hero(LootType type, float x, bool isOut, int owned)
    {
        // Keeps the hero himself from collecting loot that lies 6 away.
        PlayerLootCollector.instance.collectRadius = 1;
        Fox.maxDistFromPlayerToLoot = 7;
        Fox.OnTake(isFull: true);
        if (!isOut)
        {
            // Puts the helper right on the loot before his run ends, so distance cannot be what
            // stops him.
            Fox.Transform.Position = Vector3.Right * x;
            Fox.OnTimerComplete();
        }

        var loot = LootDropController.instance.SpawnLoot(type, Gift);
        loot.amount = 3;
        loot.SingleSpawn(Vector3.Right * x, onCollected: null, randomRotY: false);
        Stage.Run(4);

        Assert.Equal(owned, Owned(type));
    }

    [Fact]
    public void Without_the_upgrade_system_medals_buy_time_at_rising_prices()
    {
        RemoteConfigLoader.UpgradeSystemConfig.enabled = false;
        var upgrade = HelpersUpgradeController.instance.allHelpUpgrades;
        (upgrade.startPrice, upgrade.priceMul) = (10, 1.5f);
        (Fox.helperData.startDuration, Fox.helperData.plusDurationPerUpgrade) = (60, 15);
        // Each price is worked out from the starting one and rounded: 10, 15, 22 from 22.5, then
        // 34 from 33.75. After three purchases 33 medals are left, one too few for the fourth, so
        // the remaining attempts must change nothing.
        Give(LootType.HelperMedal_1, 10 + 15 + 22 + 33);

        for (var attempt = 0; attempt < 5; attempt++) HelpersUpgradeController.instance.TryBuyUpgrade();

        Assert.Equal((4, 34, 33), (upgrade.level, upgrade.currentPrice, Owned(LootType.HelperMedal_1)));
        // Three upgrades of 15 on top of 60 make 105; level 4 means that counting starts at 1.
        Assert.Equal(105, Fox.helperData.duration);
        Stage.RestartWorld();
        Assert.Equal(4, HelpersUpgradeController.instance.allHelpUpgrades.level);
    }

    [Fact]
    public void The_single_upgrade_catches_up_with_the_time_that_the_group_has_given()
    {
        NewUpgradeController.Instance.HelpersUpgrades = new("none");
        NewUpgradeController.Instance.DefaultValues.Add(new(NewUpgradeEnum.HelperTime, 100));
        // The default value has to be processed before Init below, which compares the given time
        // with the levels.
        NewUpgradeController.Instance.ProcessUpgrades();
        (Helpers.helperDatas[0].startDuration, Helpers.helperDatas[0].plusDurationPerUpgrade) = (60, 15);

        HelpersUpgradeController.instance.allHelpUpgrades.Init();

        // The given time of 100 is 40 above the start of 60, about 2.7 steps of 15, and the stored
        // level must come out as 3.
        Assert.Equal(3, DataManager.Instance.Get<HelpersDataContainer>().DurationUpgradeLevel);
    }

    [Fact]
    public void Time_that_was_bought_without_the_upgrade_system_counts_when_it_is_switched_on()
    {
        var time = NewUpgradeController.Instance.HelpersUpgrades.SubsAt(0)[0].Config;
        Assert.Equal(0, time.CurrentLevel);

        // The second pair exceeds the highest level by 5 and must be cut back to it, in the level
        // as well as in the duration.
        foreach (var (bought, level) in new[] { (4, 4), (time.MaxLevel + 5, time.MaxLevel) })
        {
            DataManager.Instance.Get<HelpersDataContainer>().DurationUpgradeLevel = bought;
            HelpersUpgradeController.instance.Init();
            Assert.Equal((level, (int)time.GetValueForLevel(level)), (time.CurrentLevel, Fox.helperData.duration));
        }
    }

    private static float DistanceToHero() => Vector3.Distance(Fox.Transform.Position, Hero.Position);
}
