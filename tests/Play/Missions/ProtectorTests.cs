/*
 * Plays the protector mission, in which enemies walk to a brain that the hero and paid turrets
 * defend. The constructor puts a tiny table in place of the shipped one, so the amounts, healths
 * and waits in the checks follow from it. A test usually enters the mission, ends it through
 * ClearWaves, OnWin, GiveUp or DestroyBrain, and compares Wallet, Ladder and the results. Some go
 * on through a restart of the world or of the whole game to see what lasts.
 */
using Gameplay.ReviveLoot.Data.Save;
using Grimhold.Content;
using static Grimhold.Tests.MissionPlay;
using static Grimhold.Tests.WorldPlay;

namespace Grimhold.Tests;

public sealed class ProtectorTests : IDisposable
{
    private const int TurretPrice = 4;

    /// <summary>
    /// Not readonly, because the test of the killed game puts later stages in its place.
    /// </summary>
    private Stage _stage = Enter(Arrange, level: 3);

    /// <summary>
    /// Field initializers run before this body, so the world is already entered, but no mission is,
    /// when the table is replaced. It holds one level with one wave of two light enemies, whose
    /// small numbers keep the sums below easy to follow.
    /// </summary>
    public ProtectorTests() => Assets.Replace(() => new ProtectorTable
    {
        Cooldown = new(minutes: 10),
        TurretReload = 0.5f,
        FirstWave = 1,
        Levels =
            [new() { TurretPrice = TurretPrice, BrainHealth = 10, Gems = 20, CoinPercent = 100, Waves = [[2, 0, 0]] }],
        Worlds = [new() { Light = EnemyArena.Tank, TurretDamage = 10, Coins = 40 }],
    });

    private static MProtectorProgressController Run => MProtectorProgressController.instance;

    /// <summary>
    /// A tuple of values read at the moment of the call, so a copy kept earlier can be compared
    /// whole with a later one.
    /// </summary>
    private static (int Gems, int Coins) Wallet => (Owned(LootType.Gem_1), Owned(LootType.Coin_1));

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_win_pays_doubled_gems_opens_the_next_level_and_pays_again_for_the_earliest_video()
    {
        var (gems, coins) = Wallet;
        _stage.EnterProtector();
        Assert.False(Ladder.canPlay);

        ClearWaves();
        // The short limit demands that the win comes right after the last kill, not only with the
        // results.
        _stage.RunUntil(() => Run.isFinished, limit: 0.1);
        // The 20 gems of the level are paid doubled as 40, and the coins are 100 percent of the
        // world's 40.
        Assert.Equal((gems + 40, coins + 40), Wallet);
        Assert.True(GameModeController.isInStoryMode && Ladder is { canPlay: true, currLvl: 2 });

        var results = MprotectorResultsController.instance;
        _stage.RunUntil(() => results.menu.isActive);
        _stage.Run(0.5);
        var sheet = results.menu.FindBelow<PopupFrame>()!.Sheet;
        var height = sheet.Height;
        results.OnAdsButtonPressedClaimX2();
        // A second claim must pay nothing more: 40 + 40 = 80, not 120. The height of the sheet is
        // compared too, so the claim may not make the popup jump.
        results.OnAdsButtonPressedClaimX2();
        _stage.Run(1);
        Assert.Equal((gems + 80, coins + 80, height), (Owned(LootType.Gem_1), Owned(LootType.Coin_1), sheet.Height));
        Assert.All(results.uIResourcesRewardBars, bar => Assert.StartsWith("80 ", bar.descriptionText!.Text));
    }

    [Fact]
    public void The_results_take_no_ticket_for_a_tap_of_the_fight()
    {
        _stage.EnterProtector();
        ClearWaves();
        _stage.RunUntil(() => MprotectorResultsController.instance.menu.isActive, limit: 5);
        var twice = UI.Legacy.UIManager.protectorResults!.adsButtonObj.Require<PurchaseButton>();

        // Eight taps at gaps of 0.3 span 2.4, far more than the pause of 0.6 after which a press
        // is taken. So the quiet since the last tap counts, not the time since the results opened.
        for (var tap = 0; tap < 8; tap++)
        {
            _stage.Run(0.3);
            _stage.Press(twice);
        }

        Assert.Equal(1, Tickets());
        _stage.Run(0.6);
        _stage.Press(twice);
        Assert.Equal(0, Tickets());

        static long Tickets() => DataManager.Instance.Get<CurrencyData>().Skipits;
    }

    [Fact]
    public void A_game_that_is_killed_at_the_win_has_paid_it_and_opened_the_next_level_or_neither()
    {
        using var killed = new KilledGame();
        _stage.EnterProtector();
        // Saves the state before the win, which is the one that the earliest kills may still find.
        _stage.Suspend(TimeSpan.Zero);
        var gems = Wallet.Gems;
        Run.OnWin();
        killed.KillDuring(_stage, seconds: 0.2);
        _stage.Dispose();

        List<(int Gems, int Level)> found = [];
        foreach (var folder in killed.Folders)
        {
            // Each folder is started as a game of its own. The stage is disposed here and the last
            // one once more by Dispose, so Stage has to bear a second call.
            using (_stage = Enter(Arrange, folder)) found.Add((Wallet.Gems - gems, Ladder.currLvl));
        }

        // Gems and level must change together: 40 gems at level 1 would let the win be paid twice,
        // and none at level 2 would lose it. The last folder must already hold the whole win.
        Assert.All(found, state => Assert.Contains(state, new[] { (0, 1), (40, 2) }));
        Assert.Equal((40, 2), found[^1]);
    }

    [Fact]
    public void Enemies_walk_to_the_brain_which_is_revived_once_with_half_its_health()
    {
        _stage.EnterProtector();
        HoldFire();
        _stage.RunUntil(() => ReviveController.IsOffering, limit: 40);
        ReviveController.instance.Revive();
        // Half of the BrainHealth of 10.
        Assert.Equal(5, Brain.currHealth.Value);

        _stage.RunUntil(() => Run.isLost, limit: 20);
        Assert.False(ReviveController.IsOffering);
    }

    [Fact]
    public void Enemies_who_reach_a_broken_brain_attack_it_when_it_is_whole_again()
    {
        _stage.EnterProtector();
        HoldFire();
        _stage.RunUntil(() => Living.Exists(static enemie => enemie.Require<EnemieRaging>().isRaged), limit: 20);
        DestroyBrain();
        // Both enemies of the wave have to stand ready while the brain is broken, since they are
        // the ones that must notice its return.
        _stage.RunUntil(() => Living.Count == 2 && Living.TrueForAll(static enemie => enemie.CanAttack), limit: 20);
        _stage.Run(0.5);
        Assert.True(ReviveController.IsOffering);

        ReviveController.instance.Revive();
        _stage.RunUntil(() => Brain.currHealth.Value < 5, limit: 3);
    }

    [Fact]
    public void The_offer_of_a_revive_waits_for_a_menu_that_was_opened_in_the_same_frame()
    {
        _stage.EnterProtector();
        var offer = ReviveController.instance.reviveMenu;
        UI.Legacy.UIManager.settings.Require<UIMenu>().Open(over: true);
        // No frame passes between opening the settings and the loss, so the offer has to notice a
        // menu that has only just opened.
        DestroyBrain();
        _stage.Run(1);
        Assert.False(offer.isActive);

        _stage.Press(Key.Escape);
        _stage.RunUntil(() => offer.isActive);
    }

    [Fact]
    public void Between_a_win_and_its_results_the_settings_offer_no_restart_of_the_world()
    {
        _stage.EnterProtector();
        ClearWaves();
        _stage.RunUntil(() => Run.isFinished, limit: 0.1);

        var settings = UI.Legacy.UIManager.settings.Require<UIMenu>();
        settings.Open(over: true);
        _stage.Run(0.1);
        Assert.DoesNotContain("Restart", settings.FindAllBelow<TextButton>().Select(button => button.Object.Name));
    }

    [Fact]
    public void Leaving_is_a_final_loss_and_the_cooldown_outlasts_a_restart()
    {
        var before = Wallet;
        _stage.EnterProtector();
        MissionsController.instance.EnableExitMissionPopup();
        _stage.Run(0.5);
        _stage.Press(ActionPopupController.instance.actionPopup.yesButton);
        _stage.RunUntil(() => Run.isLost);
        // A win or a broken brain after giving up must change nothing: no coins or gems, no next
        // level and no offer.
        Run.OnWin();
        DestroyBrain();
        Assert.False(ReviveController.IsOffering);
        Assert.Equal((before, 1), (Wallet, Ladder.currLvl));

        _stage.RestartWorld();
        _stage.Run(2);
        Assert.False(Ladder.canPlay);

        // 0.2 hours are 12 minutes, just past the cooldown of 10.
        _stage.SkipHours(0.2);
        _stage.RunUntil(() => Ladder.canPlay, limit: 3);
    }

    [Fact]
    public void Nobody_fights_on_between_a_loss_and_its_results()
    {
        _stage.EnterProtector();
        var survivor = AddDummy(Hero.Position - 2 * Vector3.Forward);
        // Enough health to outlast the fire until the first hit proves that the hero does shoot at
        // it.
        survivor.SetNewTotalHealth(1_000_000);
        survivor.SetNewCurrHealth(1_000_000);
        _stage.RunUntil(() => !survivor.isFullHP, limit: 5);
        // With 1 health left, any further hit before the results would show.
        survivor.SetNewCurrHealth(1);

        Run.GiveUp();
        _stage.RunUntil(() => MprotectorResultsController.instance.menu.isActive, limit: 3);

        Assert.Equal(1, survivor.currHealth.Value);
    }

    [Fact]
    public void Wounds_of_a_mission_stay_there()
    {
        _stage.EnterProtector();
        Run.GiveUp();
        Assert.True(GameModeController.isInStoryMode);

        // Dealt after the run is over but before the world changes, so the wound still belongs to
        // the mission and the story must begin with full health.
        PlayerHealth.instance.GetDamage(10, useHaptic: false);
        _stage.RestartWorld();

        Assert.True(PlayerHealth.instance.isFullHP);
    }

    [Fact]
    public void A_hero_who_is_still_on_his_way_back_when_it_ends_is_told_of_no_grave()
    {
        Setting<ReviveLootConfig>().IsEnabled = true;
        _stage.EnterProtector();
        PlayerHealth.instance.GetDamage(PlayerHealth.instance.totalHealth, useHaptic: false);
        // The win arrives while the hero is dead. His return then happens outside a run, where it
        // could be taken for a death in the story.
        Run.OnWin();
        _stage.RunUntil(() => !PlayerHealth.instance.isDead, limit: 3);

        Assert.False(DataManager.Instance.Get<ReviveLootData>().IsTutorialShown);
    }

    [Fact]
    public void The_next_day_begins_at_the_first_level_and_a_vip_is_never_locked_out()
    {
        Ladder.OnLevelComplete();
        Ladder.SetCanPlay(false);
        AdsController.instance.EnableNoAdsVIP();
        Assert.True(Ladder.canPlay);

        // Locking again has no effect for a vip, while the level reached stays at 2 until the day
        // changes.
        Ladder.SetCanPlay(false);
        Assert.True(Ladder is { canPlay: true, currLvl: 2 });

        _stage.SkipHours(24);
        Assert.Equal(1, Ladder.currLvl);
    }

    [Fact]
    public void A_paid_turret_shoots_at_the_enemy_nearest_to_the_hero_and_its_bolt_jumps_on()
    {
        _stage.EnterProtector();
        // Without the wave, the two dummies are the only targets, and their places decide whom the
        // turret picks.
        MProtectorController.instance.enemiesWavesSpawner.Object.SetActive(false);
        HoldFire();
        var zone = Current.FindAllBelow<LootDropArea>()[2];
        // One more than the price, so the 1 left over shows that the area takes no more than it
        // needs.
        Give(LootType.MProtector_Loot_1, TurretPrice + 1);
        Hero.Position = zone.Transform.Position;
        _stage.RunUntil(() => Current.mProtectorWorld!.ActiveTurrets == 1);
        Assert.Equal(1, Owned(LootType.MProtector_Loot_1));

        var gun = Current.FindBelow<PlayerTurretShooting>()!;
        var byTurret = AddDummy(gun.Transform.Position.Flat() + Vector3.Forward * 1.2f);
        var byHero = AddDummy(Hero.Position - Vector3.Forward);
        _stage.RunUntil(() => !byTurret.isFullHP, limit: 3);

        // The dummy beside the turret was hit as well, but the gun aims at the one near the hero.
        // That one lost exactly the TurretDamage of 10, a single bolt, so the other was hit by its
        // jump.
        Assert.Same(byHero.Object, gun.enemyHitable!.Object);
        Assert.Equal(10, byHero.totalHealth.Value - byHero.currHealth.Value);
    }

    [Fact]
    public void What_was_paid_towards_a_turret_is_gone_in_the_next_run()
    {
        _stage.EnterProtector();
        // One short of the price, so the turret stays unbuilt and the part payment is what the
        // restart has to clear.
        Current.FindBelow<LootDropArea>()!.AddLoot(LootType.MProtector_Loot_1, TurretPrice - 1);
        Give(LootType.MProtector_Loot_1, 7);

        _stage.RestartWorld();
        _stage.RunUntil(() => Run.canRevive);

        Assert.Equal(0, Current.FindBelow<LootDropArea>()!.reqLootDatas[0].currAmount);
        Assert.Equal(0, Owned(LootType.MProtector_Loot_1));
    }

    [Fact]
    public void A_finished_ladder_lights_no_badge_until_the_next_day()
    {
        // Keeps the other ladder out of sight, so it can't light the badge in place of this one.
        // With levelCount at 1, a single win finishes the ladder.
        RemoteConfigLoader.MissionLadderConfig.dmvisibleAtLevel = 99;
        Ladder.levelCount = 1;

        Ladder.OnLevelComplete();
        Assert.False(MissionsController.instance.canPlayAny);

        _stage.SkipHours(24);
        Assert.True(MissionsController.instance.canPlayAny);
    }

    [Fact]
    public void A_reset_ends_the_cooldown_and_starts_the_ladder_over()
    {
        var resets = 0;
        // Counts the calls, so a reset that announces itself twice fails as well as one that stays
        // silent.
        Ladder.onReset.Add(() => resets++);
        Ladder.OnLevelComplete();
        Ladder.SetCanPlay(false);

        Ladder.ResetMission();

        Assert.Equal((true, 1, 1), (Ladder.canPlay, Ladder.currLvl, resets));
        MissionsController.instance.SetUILadderActive(true);
        _stage.Run(0.5);
        Assert.Equal(
            MissionLadderUIPart.PartState.Current, Ladder.missionLadderUIMenu.missionLadderUIParts[0].partState);
    }

    /// <summary>
    /// Static because the initializer of _stage uses it, and handed over again whenever a test
    /// starts the game anew.
    /// </summary>
    private static void Arrange(Stage stage)
    {
        Setting<MissionLadderConfig>().protectorEnabled = true;
        Setting<MissionsRewardUIUpdateConfig>().IsEnabled = true;
    }

    /// <summary>
    /// With both speeds at zero the enemy stays where it is put, so distances chosen by a test
    /// hold.
    /// </summary>
    private static Health AddDummy(Vector3 place)
    {
        var enemie = EnemyArena.Add(EnemyArena.Tank, place, data => data.walkSpeed = data.followSpeed = 0);
        return enemie.Require<Health>();
    }

    /// <summary>
    /// Waits until the spawner has finished, because enemies that came after KillAll would keep the
    /// run from being won. The win itself is left for the caller to wait for.
    /// </summary>
    private void ClearWaves()
    {
        _stage.RunUntil(() => MProtectorController.instance.enemiesWavesSpawner.finishded);
        KillAll();
    }
}
