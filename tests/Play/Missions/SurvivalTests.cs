/*
 * Plays the timed survival mission on a simulated stage and checks its difficulty, drops, revives,
 * payouts and the wait before the next run. xUnit builds a new instance for each test, so neither
 * the stage entered at level 3 nor the list of spawned enemies is shared. Tests that fight call
 * Start, which swaps in a small table of levels, enters survival and records enemies as they
 * spawn. Run and RunUntil move time forward, and RunUntil returns the seconds that passed, so it
 * can also measure a duration.
 */
using Grimhold.Content;
using static Grimhold.Tests.MissionPlay;

namespace Grimhold.Tests;

public sealed class SurvivalTests : IDisposable
{
    private readonly Stage _stage = Enter(level: 3);
    /// <summary>
    /// In order of spawning, filled by the handler that Start attaches. It stays empty in a test
    /// that does not call Start.
    /// </summary>
    private readonly List<(int Health, bool Drops)> _spawned = [];

    private static DMController Run => DMController.instance;

    private static DMSettingsController Settings => DMSettingsController.instance;

    private static CanvasDMResult? Results => Scenes.Find<CanvasDMResult>();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void The_difficulty_rises_to_its_last_level_and_every_third_enemy_drops()
    {
        Start(levels: 4, levelSeconds: 3, enemiesPerGem: 3);
        // Waiting for level 3 first puts the start of the measurement on a change of level, so the
        // next wait covers one whole level.
        _stage.RunUntil(() => Settings.currComplexityLvl == 3);

        Assert.Equal(3, _stage.RunUntil(() => Settings.currComplexityLvl == 4), tolerance: 0.05);
        _stage.Run(4);
        Assert.Equal(4, Settings.currComplexityLvl);
        // Enemies are numbered from 1, hence the index of number - 1. Ten must have spawned by
        // now, or the lookup throws.
        Assert.Equal([3, 6, 9], Enumerable.Range(1, 10).Where(number => _spawned[number - 1].Drops));
    }

    [Fact]
    public void The_shop_sells_the_coins_of_the_storys_world()
    {
        // Read while the story still runs, because the same lookup gives the other side of the
        // comparison once survival is entered.
        var expected = CoinPacks();
        _stage.EnterSurvival();

        Assert.Equal(expected, CoinPacks());

        static BigInteger[] CoinPacks() => Array.ConvertAll(
            ShopResourcesController.Stock.Single(packs => packs.lootType == LootType.Coin_1).amounts, it => it.Value);
    }

    [Fact]
    public void The_reminder_of_the_next_run_outlasts_a_change_of_account_and_follows_the_language()
    {
        Assert.DoesNotContain(Notices.Planned, IsReminder);
        Survival.OnMissionStarted();
        var due = Reminder().Due;

        // Wiping the plan leaves it to the restart to plan the reminder again. It has to keep the
        // old due time, not count a new wait, and take its title from the language set here.
        INotificationHandler.Instance.ClearAll();
        Localization.forcedLanguage = "DE";
        _stage.RestartWorld();

        Assert.Equal(LocaHelper.GetText("notification_mission_title"), Reminder().Title);
        Assert.Equal(due, Reminder().Due, TimeSpan.FromSeconds(2));

        static Notice Reminder() => Assert.Single(Notices.Planned, IsReminder);

        static bool IsReminder(Notice notice) => notice.Channel == NotificationsController.Channel;
    }

    [Fact]
    public void A_death_ends_the_rise_however_quick_the_revive()
    {
        Start(levels: 4, levelSeconds: 4);
        _stage.RunUntil(() => Settings.currComplexityLvl == 2);
        FellHero();
        _stage.RunUntil(() => ReviveController.IsOffering);
        ReviveController.instance.Revive();
        // Five seconds exceed the 4 of a level, so a rise that had outlived the death would have
        // reached level 3.
        _stage.Run(5);

        Assert.Equal(2, Settings.currComplexityLvl);
    }

    [Fact]
    public void Enemies_come_from_the_last_five_levels_reached()
    {
        // The seven levels pass in under a second, long before 50 enemies have come at an interval
        // of 0.25 seconds. The last five of seven are 3 to 7, so health 1 or 2 must not turn up.
        Start(levels: 7, levelSeconds: 0.1f);
        _stage.RunUntil(() => _spawned.Count >= 50, limit: 20);

        Assert.Equal([3, 4, 5, 6, 7], _spawned.Select(enemy => enemy.Health).Distinct().Order());
    }

    [Fact]
    public void A_run_that_ends_in_two_ways_pays_its_gems_once_and_leaves_the_card_locked()
    {
        Start(seconds: 3);
        var gems = Owned(LootType.Gem_1);
        var collected = GatherGems();
        Assert.Equal(gems, Owned(LootType.Gem_1));

        _stage.RunUntil(() => !Run.dmCountDown.isActive);
        FellHero();
        _stage.RunUntil(() => ReviveController.IsOffering);
        ReviveController.instance.NoThanks();
        // The enemies still alive lose their loot, or killing them would add gems that collected
        // does not count.
        Living.ForEach(enemie => enemie.enemieData.dropLootDatas = []);
        // Clearing the arena is the second way to end, after the declined revive. Completion is
        // then raised once more by hand, and the balance must still grow by collected a single
        // time.
        KillAll();
        _stage.RunUntil(() => Results is not null);
        DMProgressController.instance.onComplete.Invoke();
        TimeManager.Unpause(Results!.Require<WorldScreen>());
        _stage.Run(5);
        Assert.Equal(gems + collected, Owned(LootType.Gem_1));

        _stage.Press(Results.noThanksObject);
        _stage.RunUntilPlayable();
        Assert.True(GameModeController.isInStoryMode);
        Assert.False(Survival.canPlay);

        // An hour is longer than the cooldown of 10 minutes that Start puts into the table.
        _stage.SkipHours(1);
        _stage.RunUntil(() => Survival.canPlay, limit: 3);
    }

    [Fact]
    public void The_menus_badge_waits_until_the_mission_is_unlocked()
    {
        // The stage is at level 3, so a threshold of 4 keeps the badge dark and a threshold of 3
        // lights it: reaching the level is enough.
        RemoteConfigLoader.MissionLadderConfig.dmvisibleAtLevel = 4;
        _stage.RestartWorld();
        _stage.Run(1);
        Assert.False(MissionsController.instance.uINotific.IsLit);

        RemoteConfigLoader.MissionLadderConfig.dmvisibleAtLevel = 3;
        _stage.RestartWorld();
        _stage.Run(1);
        Assert.True(MissionsController.instance.uINotific.IsLit);
    }

    [Fact]
    public void A_video_during_which_the_wait_ends_does_not_use_up_the_reset()
    {
        RemoteConfigLoader.MissionLadderConfig.dmLimitsFreeResets = true;
        Survival.OnMissionStarted();
        _stage.SkipHours(1);
        _stage.RunUntil(() => Survival.canPlay, limit: 3);

        // The wait is already over, so this reset has nothing to shorten and must leave the free
        // one in place. The second reset meets a running wait and uses it up.
        Survival.AdsReset();
        Assert.True(Survival.HasFreeReset);

        Survival.OnMissionStarted();
        Survival.AdsReset();
        Assert.False(Survival.HasFreeReset);
    }

    /// <summary>
    /// With 60 gems and a price of 50, a reset leaves 10. If an hour passes meanwhile, the wait has
    /// ended by itself and the 60 stay.
    /// </summary>
    [Theory]
    [InlineData(0, 10)]
    [InlineData(1, 60)]
    public void Gems_bought_for_a_reset_pay_it_unless_the_wait_ends_meanwhile(double hoursAway, int left)
    {
        Setting<GemsRVConfig>().MissionDMGemsPrice = 50;
        Survival.OnMissionStarted();
        UIMissionsController.instance.EnableMenu();
        _stage.Run(1);
        _stage.Press(Scenes.Find<UI.Legacy.UIMissionDM>()!.lootPurchaseButton);
        _stage.Run(1);

        _stage.SkipHours(hoursAway);
        // Tops the balance up to exactly 60, whatever it was. This happens while the screen about
        // missing gems is open, and the purchase is settled after that screen closes.
        Give(LootType.Gem_1, 60 - Gems);
        Scenes.Find<NoGemsScreen>()!.UI_Close();
        _stage.Run(1);

        Assert.Equal((true, left), (Survival.canPlay, Gems));
    }

    [Fact]
    public void A_cleared_arena_sweeps_up_the_gems_and_a_vip_gets_them_twice()
    {
        AdsController.instance.EnableNoAdsVIP();
        Start(seconds: 2);
        var gems = Owned(LootType.Gem_1);
        _stage.RunUntil(() => !Run.dmCountDown.isActive);
        _stage.Run(1);
        // The clock has run out, but living enemies keep the run going.
        Assert.False(Run.IsFinished);

        KillAll();
        // Each enemy drops one gem, so the number spawned is the number of gems. The test collects
        // none itself, which leaves them to the sweep; 8 enemies would pay a VIP 16 gems.
        var dropped = _spawned.Count;
        _stage.RunUntil(() => GameModeController.isInStoryMode, limit: 15);

        Assert.Equal(gems + 2 * dropped, Owned(LootType.Gem_1));
    }

    [Fact]
    public void The_results_take_a_ticket_for_no_tap_of_the_fight_and_the_story_waits_while_the_player_reads_about_it()
    {
        Start(seconds: 2);
        _stage.RunUntil(() => !Run.dmCountDown.isActive);
        KillAll();
        _stage.RunUntil(() => Results?.GetState() == ScreenState.Opened, limit: 15);
        // Pressed at the moment the screen has opened, like a stray tap from the fight, so the
        // ticket must still be there afterwards. A second later the same button works.
        _stage.Press(Results!.rvButton);
        Assert.Equal(1, DataManager.Instance.Get<CurrencyData>().Skipits);

        _stage.Run(1);
        _stage.Press(Results.rvButton);

        _stage.RunUntil(() => GameModeController.isInStoryMode);
        _stage.RunUntilPlayable();
        Assert.True(Scenes.Find<SkipItIntroductionScreen>() is not null && Time.IsPaused);

        _stage.Press(Key.Escape);
        _stage.Run(0.5);
        Assert.False(Time.IsPaused);
    }

    [Fact]
    public void One_revive_stops_the_clock_meanwhile_and_a_second_death_without_gems_leaves_at_once()
    {
        Start();
        FellHero();
        var left = Run.dmCountDown.currTimer;
        _stage.Run(3);
        Assert.Equal(left, Run.dmCountDown.currTimer);

        ReviveController.instance.Revive();
        _stage.Run(2);
        Assert.True(PlayerFeverController.instance.isActive && Run.dmCountDown.currTimer < left);

        // The revive is used up, so the run is left within this call: no time passes before the
        // check.
        FellHero();
        Assert.True(GameModeController.isInStoryMode && GameController.isOnLoading);
    }

    [Fact]
    public void Who_falls_together_with_the_last_enemy_has_won_and_is_offered_no_revive()
    {
        Start(seconds: 2);
        _stage.RunUntil(() => !Run.dmCountDown.isActive);
        _stage.Run(1);
        // No Run stands between the fall and the kills, so the two coincide. The wait below stops
        // at either outcome, which means an offer would be caught and not waited past.
        FellHero();
        KillAll();

        _stage.RunUntil(() => Run.IsFinished || ReviveController.IsOffering);
        Assert.False(ReviveController.IsOffering);
        _stage.RunUntil(() => Results is not null);
    }

    [Fact]
    public void Who_falls_again_after_the_last_enemy_still_gets_the_gems_on_the_ground()
    {
        Start(seconds: 2);
        // This first fall uses up the revive, so the later one can end the run while the gems
        // still lie on the ground.
        FellHero();
        _stage.RunUntil(() => ReviveController.IsOffering);
        ReviveController.instance.Revive();
        _stage.RunUntil(() => !Run.dmCountDown.isActive);
        _stage.Run(1);
        var gems = Owned(LootType.Gem_1);
        KillAll();
        FellHero();

        _stage.RunUntil(() => GameModeController.isInStoryMode || Results is not null);
        Assert.Equal(gems + _spawned.Count, Owned(LootType.Gem_1));
    }

    [Fact]
    public void The_revive_offer_shows_his_gems_and_takes_none_for_a_tap_of_the_fight()
    {
        Start();
        var owned = Owned(LootType.Gem_1);
        DataManager.Instance.Get<LootDataContainer>().AddLoot(LootType.Gem_1, 700, new(Placement.shop));
        FellHero();
        _stage.RunUntil(() => ReviveController.IsOffering);
        _stage.Run(0.5);

        var offer = UI.Legacy.UIManager.revive!;
        Assert.Equal($"{owned + 700}", offer.FindBelow<CustomLootBarUI>()!.amountText.Text);

        // Half a second after the offer appeared a press is still ignored. After another half
        // second it counts.
        _stage.Press(offer.lootPurchaseButton);
        Assert.Equal((true, owned + 700), (ReviveController.IsOffering, Owned(LootType.Gem_1)));

        _stage.Run(0.5);
        _stage.Press(offer.lootPurchaseButton);
        Assert.False(ReviveController.IsOffering);
    }

    [Fact]
    public void An_offer_that_runs_out_counts_as_declined()
    {
        Start();
        FellHero();
        _stage.RunUntil(() => ReviveController.IsOffering);
        var seconds = ReviveController.instance.cdTimer;

        Assert.Equal(seconds, _stage.RunUntil(() => GameModeController.isInStoryMode, limit: 30), tolerance: 0.1);
    }

    [Fact]
    public void Only_gems_count_as_gems()
    {
        Start();
        GeneralLootDropController.instance.DropLoot(
            [new DropLootData { lootType = LootType.GearRandomShard }], Gift, hasTimer: false, userBonuses: false,
            useWorldMul: false, bisSize: false, Hero.Position);

        // Waiting until the shard is owned makes sure it was collected; before that, a count of
        // zero gems would prove nothing.
        _stage.RunUntil(() => Owned(LootType.GearRandomShard) == 1);

        Assert.Equal(0, DMProgressController.instance.totalGemsCollected);
    }

    [Fact]
    public void Kills_drop_shards_that_the_results_pay_and_show()
    {
        RemoteConfigLoader.GearsRemoteConfig.IsEnable = true;
        // At a chance of 100 each enemy drops a shard, so the number spawned can be compared with
        // the saved shards and with those shown.
        Assets.Get<ChestsGlobalConfig>().DMEnemyLoot.dropChance = 100;
        Start(seconds: 2);
        _stage.RunUntil(() => !Run.dmCountDown.isActive);

        KillAll();
        _stage.RunUntil(() => Results is not null, limit: 15);

        var shown = Results!.gearShardItemView.FindAllBelow<GearShardItemView>();
        Assert.Equal(_spawned.Count, GearsManager.Instance.Save.ShardsPerType.Values.Sum());
        Assert.Equal(_spawned.Count, shown.Sum(item => int.Parse(item.Amount!.Text)));
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 2)]
    public void The_last_kill_pays_the_shards_before_the_sweep_and_the_results(bool isVip, int times)
    {
        RemoteConfigLoader.GearsRemoteConfig.IsEnable = true;
        if (isVip) AdsController.instance.EnableNoAdsVIP();
        Start(seconds: 2);
        Give(LootType.GearRandomShard, 5);
        _stage.RunUntil(() => !Run.dmCountDown.isActive);
        _stage.Run(1);

        KillAll();
        _stage.RunUntil(() => GearsManager.Instance.Save.ShardsPerType.Values.Sum() > 0);
        // The first 5 shards are paid before the run finishes, and the 3 added afterwards must not
        // be lost. For a VIP the saved total goes from 10 to 16, and the mission's rewards hold
        // the sum of both payments.
        Assert.Equal((false, 5 * times), (Run.IsFinished, GearsManager.Instance.Save.ShardsPerType.Values.Sum()));

        Give(LootType.GearRandomShard, 3);
        _stage.RunUntil(() => Run.IsFinished);
        Assert.Equal(8 * times, GearsManager.Instance.Save.ShardsPerType.Values.Sum());
        Assert.Equal(8 * times, GearsManager.Instance.LastMissionRewards.Values.Sum());
    }

    [Fact]
    public void A_run_without_gems_still_pays_its_shards()
    {
        RemoteConfigLoader.GearsRemoteConfig.IsEnable = true;
        Start();
        PlayerLootCollector.instance.lootContainer.AddLoot(LootType.GearRandomShard, 5, Gift);

        Run.OnFinish();

        Assert.True(GameModeController.isInStoryMode);
        Assert.Equal(5, GearsManager.Instance.Save.ShardsPerType.Values.Sum());
    }

    /// <summary>Enters a run with harmless enemies, whose health is the number of their level.</summary>
    private void Start(int seconds = 60, int levels = 1, float levelSeconds = 30, int enemiesPerGem = 1)
    {
        // Replaced before survival is entered, so that the run begins with these values. By
        // default every enemy carries a gem, which lets tests equate enemies with gems.
        Assets.Replace(() => new SurvivalTable
        {
            Seconds = seconds,
            Cooldown = new(minutes: 10),
            LevelSeconds = levelSeconds,
            EnemiesPerGem = enemiesPerGem,
            Levels =
                [.. Enumerable.Range(1, levels).Select(n => new SurvivalLevelRow { Interval = 0.25f, Health = n })],
        });

        // Attached during loading, so that early enemies are recorded too. Whether an enemy drops
        // is noted as it spawns, and emptying its loot later does not change the record.
        _stage.EnterSurvival(whenLoaded: () => EnemiesController.instance.onEnemySpawned += enemie => _spawned.Add(
            ((int)enemie.Require<Health>().totalHealth.Value, enemie.enemieData.dropLootDatas.Length > 0)));

        HoldFire();
    }

    /// <summary>
    /// Returns the number of living enemies as the number of gems, which holds only with
    /// enemiesPerGem at 1 and no gems collected before. It takes at least 1.7 seconds of the run,
    /// so the run must last longer.
    /// </summary>
    private int GatherGems()
    {
        _stage.Run(1);
        var dropped = Living.Count;
        KillAll();
        _stage.Run(0.7);
        PlayerLootCollector.instance.CollectAll();
        _stage.RunUntil(() => DMProgressController.instance.totalGemsCollected == dropped);
        Assert.Equal(0, DMProgressController.instance.currDropedGems);
        return dropped;
    }
}
