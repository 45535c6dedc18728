/*
 * Starts side missions through the game's own controllers and steps the stage until each is ready
 * to test. Every entry waits first for a playable world, then for a sign of its own mission,
 * because the first alone does not show that the mission's state is set up.
 */
namespace Grimhold.Tests;

/// <summary>Test shortcuts into the side missions.</summary>
public static class MissionPlay
{
    public static Mission Survival => MissionsController.instance.GetFirstMission()!;

    public static MissionLadder Ladder => MProtectorController.instance.missionLadder;

    public static Health Brain => MProtectorController.instance.enemyTarget.Require<Health>();

    public static List<Enemie> Living => [.. Scenes.FindAll<Enemie>().Where(enemie => !enemie.isDead)];

    /// <summary>
    /// The callback runs between loading and the wait for the countdown, so a test can still change
    /// the loaded mission there.
    /// </summary>
    public static void EnterSurvival(this Stage stage, Action? whenLoaded = null)
    {
        Survival.OnMissionStarted();
        DMController.instance.GoToDM();
        stage.RunUntilPlayable();
        whenLoaded?.Invoke();
        stage.RunUntil(() => DMController.instance.dmCountDown.isActive);
    }

    public static void EnterProtector(this Stage stage)
    {
        MProtectorController.instance.GoToMission();
        stage.RunUntilPlayable();
        stage.RunUntil(() => MProtectorProgressController.instance.canRevive);
    }

    public static void EnterBossAttack(this Stage stage)
    {
        MissionBossAttack.instance.OnPlay();
        stage.RunUntilPlayable();
        stage.RunUntil(() => BossAttackController.instance.enemie is not null);
    }

    /// <summary>
    /// Living builds a new list on each call, so enemies that die during the loop do not disturb
    /// it.
    /// </summary>
    public static void KillAll() => Living.ForEach(EnemyArena.Kill);

    public static void HoldFire() => PlayerShooter.instance.Enabled = false;

    public static void FellHero() =>
        PlayerHealth.instance.GetDamage(PlayerHealth.instance.totalHealth, useHaptic: false);

    public static void DestroyBrain() => Brain.OnGetDamage(Brain.totalHealth.Value);
}
