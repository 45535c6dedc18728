/*
 * Plays the boss attack mission: its fight, attempts, ranking, seasons, token packs and flying
 * boxes. Each test gets its own stage in world 2 with the mission switched on, goes into the fight
 * with EnterBossAttack and comes back through LeaveResults. The controllers are reached through
 * their static instances, and much is driven by calling their handlers directly instead of waiting
 * for a timer or a kill. Progress is then read from Mode and from the saved health of the boss.
 */
using Grimhold.Content;
using static Grimhold.Tests.MissionPlay;
using static Grimhold.Tests.WorldPlay;

namespace Grimhold.Tests;

public sealed class BossAttackTests : IDisposable
{
    private readonly Stage _stage = Enter(
        _ =>
        {
            Setting<MissionBossAttackConfig>().isEnabled = true;
            Setting<MissionsRewardUIUpdateConfig>().IsEnabled = true;
        },
        level: 2);

    private static MissionBossAttack Mode => MissionBossAttack.instance;

    private static BossAttackSettingsController Settings => BossAttackSettingsController.instance;

    private static MissionBossAttackPresets Presets => MissionBossAttackPresets.instance;

    /// <summary>
    /// Exists only in a fight, so it can be read after EnterBossAttack, and each new fight gives a
    /// new boss.
    /// </summary>
    private static Health Boss => BossAttackController.instance.enemie!.Require<Health>();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void The_boss_keeps_his_wounds_after_a_death_and_a_stronger_one_follows_his_fall()
    {
        _stage.EnterBossAttack();
        var total = Boss.totalHealth.Value;
        // Two fifths is neither full nor empty, so the next fight can tell kept wounds from a
        // fresh or a fallen boss.
        Boss.SetNewCurrHealth(total * 2 / 5);
        FellHero();
        LeaveResults();

        _stage.EnterBossAttack();
        Assert.Equal(total * 2 / 5, Boss.currHealth.Value);
        // The full health as damage is more than the two fifths he has left, so he falls. The time
        // runs out afterwards and must not undo the win.
        Boss.OnGetDamage(total);
        BossAttackController.instance.OnTimeIsUp();
        LeaveResults();

        // Two attempts were made, but the tokens are paid once, for the kill. The saved health is
        // already that of the next boss, the first one's total times hpMulPerLvl.
        Assert.Equal((2, Settings.tokensFromBoss), (Mode.currLvl, Mode.score));
        Assert.Equal(total * Settings.hpMulPerLvl, BossAttackProgressController.SavedHealth);
    }

    [Fact]
    public void A_window_closed_in_the_fight_keeps_the_wounds_and_a_new_round_forgets_the_boss()
    {
        _stage.EnterBossAttack();
        var total = Boss.totalHealth.Value;
        Boss.SetNewCurrHealth(total / 2);
        // Suspending has to write the wounds in the middle of the fight, without the mission
        // having been left.
        _stage.Suspend(TimeSpan.Zero);
        Assert.Equal(total / 2, BossAttackProgressController.SavedHealth);

        // Raises the level first, so that the return to 1 after the last world is finished can be
        // seen.
        Mode.OnBossKilled();
        Levels.UpdateWorld(Levels.worldsCount);
        Levels.FinishLvl();
        Assert.Equal((1, Settings.GetTotalHealth()), (Mode.currLvl, BossAttackProgressController.SavedHealth));
    }

    [Fact]
    public void A_used_up_attempt_returns_for_one_video_and_with_the_next_day()
    {
        // With a single attempt a day, entering once is enough to use them up.
        Mode.attemptsPerDay = 1;
        _stage.EnterBossAttack();
        Assert.False(Mode.canPlay);

        Mode.AdsReset();
        Assert.True(Mode is { canPlay: true, resetedToday: true });

        BossAttackController.instance.OnExitFromMission();
        _stage.SkipHours(24);
        LeaveResults();
        _stage.Step(2);
        // Called again once the next day has come, and the flag must still read false afterwards.
        Mode.AdsReset();
        Assert.False(Mode.resetedToday);
    }

    [Fact]
    public void The_score_decides_the_place_even_with_a_single_range()
    {
        UseRanks((1, 1), (2, 10), (11, 50), (51, 200), (201, 999));
        // The expected places fit four lower ranges of 250 points each under a first place at
        // 1000. A score of 600 lies 100 points into the range 11 to 50, counted from its worst
        // place: 50 - 39 * 100 / 249 is about 34.
        Assert.Equal([999, 201, 200, 34, 1, 1], new[] { 0, 249, 250, 600, 1000, 5000 }.Select(Settings.CalculateRank));

        // One range leaves no steps to divide the score into, yet it must still lead from its
        // worst place to its best.
        UseRanks((1, 100));
        Assert.Equal([100, 1], new[] { 0, 1000 }.Select(Settings.CalculateRank));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(600)]
    [InlineData(1000)]
    public void The_ranking_opens_with_the_players_own_bar_in_view(int score)
    {
        // With these ranges the scores 0, 600 and 1000 give the places 999, 34 and 1, so the
        // player's own bar is tried in the last, a middle and the first range.
        UseRanks((1, 1), (2, 10), (11, 50), (51, 200), (201, 999));
        Give(LootType.BossAttackToken, score);
        Mode.OpenMenu();
        _stage.Run(0.5);
        var ranking = Scenes.Find<BossAttackMenu>()!.bossAttackRankBars;

        // A window for little more than one bar.
        ranking.scrollView.AlongTop(260);
        // Shown only after the window has been narrowed, so the ranking has to scroll for the
        // small one. Both corners of the bar must then lie inside it.
        ranking.Object.SetActive(true);
        _stage.Step(2);

        var own = ranking.bossAttackRankBars.Single(bar => bar.isSelected).Object.Rect.ScreenBox;
        var window = ranking.scrollView.Viewport.ScreenBox;
        Assert.True(window.Contains(own.Min) && window.Contains(own.Max), $"{own} lies outside {window}");
    }

    [Fact]
    public void The_end_of_a_season_pays_the_place_and_starts_everything_anew()
    {
        UseRanks((1, 1), (2, 999));
        var (gems, world) = (Owned(LootType.Gem_1), Presets.GetWorldID());
        // Looked up before the season ends, because the presets then move on to another world.
        var skin = ShopSkinsController.instance.GetShopSkinByKey(Presets.GetFirstPlaceSkinKey());
        // Exactly the score that UseRanks sets for the first place. The 100 given there is
        // expected to arrive as 200 gems.
        Give(LootType.BossAttackToken, 1000);
        Mode.OnBossKilled();

        // Ends the season by calling the timer's own handler, with no need to move the clock.
        Mode.seasonTimer.OnComplete();

        Assert.Equal((gems + 200, 0, 1, true), (Owned(LootType.Gem_1), Mode.score, Mode.currLvl, skin!.isPurchased));
        Assert.NotEqual(world, Presets.GetWorldID());
    }

    [Fact]
    public void A_pack_from_the_store_adds_its_tokens()
    {
        const string product = "com.zentar.grimhold.boss_tokens_2";
        BossAttackTokensPurchaseController.instance.purchaseInfos = [new(product, 77)];

        // This product is not in the list above and must add nothing, so the score ends at exactly
        // 77.
        _stage.Buy("com.zentar.grimhold.boss_tokens_1");
        _stage.Buy(product);

        Assert.Equal(77, Mode.score);
    }

    [Fact]
    public void The_menu_of_packs_opens_with_their_amounts()
    {
        var menu = new SceneObject("Packs", active: false).Add<UIMenu>();
        var bar = menu.Object.Add(new CustomLootBarUI { amountText = menu.Object.Add<Label>() });
        var packs = menu.Object.Add(new BossAttackPurchaseTokensUI { customLootBarUIs = [bar] });

        packs.SetLootBars(0, 350);
        packs.SetActiveUI(true);
        _stage.RunUntil(() => menu.isActive);

        Assert.Contains("350", bar.amountText.Text);
    }

    [Fact]
    public void Flying_boxes_come_one_at_a_time_until_the_days_last_is_shot()
    {
        // The hero has to live through the waits and leave the boxes alone, so that only the test
        // shoots them.
        EnemyArena.HardenHero();
        HoldFire();
        BossAttackFlyingBoxController.instance.dailyBoxesAmount = 2;
        _stage.ReturnToPlay();
        var spawner = Current.Require<WorldFlyingBoxSpawner>();
        (spawner.respawnTime, spawner.reqDistanceFromPlayer) = (0.5f, 0);

        for (var shot = 0; shot < 2; shot++)
        {
            _stage.Run(3);
            Assert.True(BossAttackFlyingBoxController.instance.hasBoxSpawned);
            // Assert.Single fails if a second box is about while the first still flies.
            EnemyArena.Kill(Assert.Single(Scenes.FindAll<EnemyBossAttackFlyingBox>()).Require<Enemie>());
        }

        // Longer than the respawn time of 0.5, so a third box would have appeared if the daily
        // limit of 2 didn't hold.
        _stage.Run(3);
        Assert.Empty(Scenes.FindAll<EnemyBossAttackFlyingBox>());
        PlayerLootCollector.instance.CollectAll();
        _stage.RunUntil(() => Mode.score > 0);
    }

    [Fact]
    public void The_menu_greets_the_player_in_the_story_and_never_covers_the_fight()
    {
        _stage.RunUntil(() => Scenes.Find<BossAttackMenu>() is not null, limit: 5);
        _stage.Run(0.7);
        _stage.Press(Scenes.Find<BossAttackMenu>()!.playButton);
        Assert.Equal(0, Mode.playsToday);

        _stage.Run(0.5);
        _stage.EnterBossAttack();
        // Gives the menu, which opens by itself in the story, time to appear over the fight if it
        // were going to.
        _stage.Run(3);

        Assert.Null(Scenes.Find<BossAttackMenu>());
    }

    [Fact]
    public void A_day_that_ends_during_the_story_brings_its_attempts_at_once()
    {
        _stage.ReturnToPlay();
        Mode.AdsReset();

        _stage.SkipHours(24);

        Assert.False(Mode.resetedToday);
    }

    /// <summary>
    /// The first place always needs 1000 points here, and only the row whose best place is 1 gets
    /// the flag that sets the winner's reward apart.
    /// </summary>
    private static void UseRanks(params (int Best, int Worst)[] ranges)
    {
        Settings.firstPlaceScore = 1000;
        Settings.bossAttackRankDatas =
            [.. ranges.Select(row => new BossAttackRankData(new(row.Best, row.Worst), new(100, row.Best == 1)))];
    }

    /// <summary>
    /// Waits for the button, pauses shortly before pressing it and returns once the world can be
    /// played, so a caller can go straight into the next fight.
    /// </summary>
    private void LeaveResults()
    {
        var results = BossAttackResultsController.instance.canvas;
        _stage.RunUntil(() => results.nextButtonObj.IsActive);
        _stage.Run(0.4);
        _stage.Press(results.nextButtonObj);
        _stage.RunUntilPlayable();
    }
}
