/*
 * Lets a scripted newcomer play the side missions with their shipped numbers, to see that they are
 * neither too hard nor too generous. Each test equips him as usual for the world, then alternates
 * between entering a mission, Play, and returning to the story until the ladder or the boss is
 * done.
 */
using Grimhold.Content;
using Grimhold.Debug;
using static Grimhold.Tests.MissionPlay;
using static Grimhold.Tests.TestGame;
using static Grimhold.Tests.WorldPlay;

namespace Grimhold.Tests;

/// <summary>The shipped side missions, played by the scripted newcomer with what he has on entering a world.</summary>
public sealed class MissionBalanceTests
{
    /// <summary>
    /// Game time in seconds for one run, so a player who gets stuck ends in a failed check and not
    /// in an endless loop.
    /// </summary>
    private const double LongestRun = 240;

    [Theory]
    [InlineData(7)]
    [InlineData(11)]
    public void The_protectors_ladder_is_climbed_without_a_revive_and_pays_some_thirty_gems(int world)
    {
        using var stage = Enter(
            _ => Setting<MissionLadderConfig>().protectorEnabled =
                Setting<MissionsRewardUIUpdateConfig>().IsEnabled = true,
            level: world);
        UsualBench.Buy(stage, world);
        var gems = HeroPlay.Owned(LootType.Gem_1);

        for (var level = 1; level <= Assets.Get<ProtectorTable>().Levels.Length; level++)
        {
            stage.EnterProtector();
            var run = MProtectorProgressController.instance;
            // A spent revive ends the run at once, and the check below then counts the level as
            // lost even if he could have gone on.
            Play(stage, seed: level, () => run.isFinished || !run.canRevive);

            Assert.True(run.isFinished, $"Level {level} was lost.");
            stage.RestartWorld();
        }

        // Kills drop a few on top.
        Assert.InRange(HeroPlay.Owned(LootType.Gem_1) - gems, 30, 45);
    }

    [Theory]
    [InlineData(2, WeaponType.Crossbow, 1)]
    [InlineData(5, WeaponType.Shotgun, 2)]
    public void A_seasons_first_boss_outlasts_one_attempt_and_falls_within_two_days(
        int world, WeaponType weapon, int weaponLevel)
    {
        using var stage = Enter(
            _ => (Setting<MissionBossAttackConfig>().isEnabled, Setting<UpgradeSystemConfig>().enabled) = (true, false),
            level: world);
        WeaponsController.instance.OnWeaponUpgraded(weapon, weaponLevel);
        for (var hat = 0; hat < UsualBench.HatsOnEntering(world); hat++) HatsController.instance.UnlockHat(hat);

        // Two days' worth of attempts, so an allowance of 3 a day would give him 6.
        var (attempts, most) = (0, 2 * MissionBossAttack.instance.attemptsPerDay);
        for (; attempts < most && MissionBossAttack.instance.currLvl == 1; attempts++)
        {
            // Stands for the coming of the next day and refills the attempts without moving the
            // clock.
            if (!MissionBossAttack.instance.canPlay) MissionBossAttack.instance.OnPlayTimerComplete();
            stage.EnterBossAttack();
            Play(stage, seed: attempts, static () => BossAttackController.instance.IsFinished);
            stage.Run(3);
            BossAttackController.instance.LeaveMission();
            // The old world is still playable until loading starts, so waiting only for
            // RunUntilPlayable could return too early.
            stage.RunUntil(() => GameController.isOnLoading);
            stage.RunUntilPlayable();
        }

        // More than one attempt shows that the boss outlasted the first, and level 2 that he fell
        // within the limit.
        Assert.True(attempts > 1 && MissionBossAttack.instance.currLvl == 2, $"He made {attempts} attempts.");
    }

    private static void Play(Stage stage, int seed, Func<bool> isOver)
    {
        // The seed differs for each level or attempt but is fixed, so a failure can be played
        // again.
        var player = new ScriptedPlayer(Temperament.Newcomer, seed);
        for (var seconds = 0d; seconds < LongestRun && !isOver(); seconds += Time.FrameLength)
        {
            player.Act();
            stage.Step();
        }

        // Reached after a timeout as well, so no held control carries over into the next steps.
        player.LetGo();
    }
}
