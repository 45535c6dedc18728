/*
 * Sets up the protector's settings, ladder and controller, and wires the events that drive a run.
 * AddTo runs in each scene that connects the missions, while AddRun adds progress, results and
 * their wires only when the protector is being played. The start begins the progress and the
 * waves, the progress reports a win or a loss to the controller, and the controller's end event
 * clears the field and shows the results.
 */
namespace Grimhold.Content;

/// <summary>The protector's controllers, and all the wires along which a run goes from start to results.</summary>
internal static class ProtectorMission
{
    public const string WorldKey = "World_Protector";

    public static void AddTo(Scene scene, MissionsController missions, UIMenu missionsMenu)
    {
        var table = Assets.Get<ProtectorTable>();
        var root = missions.Object.AddChild("Protector");
        scene.Find<WorldsController>()!.protectorWorlds.Add("0", WorldKey);
        // With the greatest float as the radius, no real distance is too far.
        root.Add(new MProtectorSettingsController
        {
            mProtectorSettingsLevelDatas = table.Ladders,
            rageRadius = float.MaxValue,
            dropLootDatas = [new() { lootType = LootType.MProtector_Loot_1 }],
        });

        var ladder = root.Add(new MissionLadder
        {
            key = "Protector",
            levelCount = table.Levels.Length,
            mainTimer = root.Add(
                new DailyCDTimer { key = "Protector_Day", targetHour = table.ResetHour, Enabled = false }),
            freeResetTimer = root.AddCooldown("Protector_Timer", table.Cooldown),
        });

        // The order matters: the controller needs the ladder, the ladder's menu needs the
        // controller, and the ladder gets that menu last.
        var run = root.Add(new MProtectorController { missionLadder = ladder });
        ladder.missionLadderUIMenu = ProtectorScreens.AddLadder(scene, run, missionsMenu, table.Levels.Length);
        ladder.mainTimer.onComplete.Wire(ladder, it => it.OnTimerComplete());
        ladder.freeResetTimer.OnComplete.Wire(ladder, it => it.OnPartReset());
        ladder.onCanPlayChanged.Wire(missions, it => it.OnMissionsCanPlayChange());
        ladder.onCanPlayChanged.Wire(run, it => it.UpdateUILadder());
        // Outside a protector run the ladder, its timers and its menu are still there, so that the
        // player can start one.
        if (GameModeController.isInMissionProtector) AddRun(scene, run, ladder);
    }

    private static void AddRun(Scene scene, MProtectorController run, MissionLadder ladder)
    {
        var progress = run.Object.Add(new MProtectorProgressController());
        var results = ProtectorScreens.AddResults(scene, run.Object);

        run.onMissionStart.Wire(progress, it => it.Init());
        run.onMissionStart.Wire(run, it => it.enemiesWavesSpawner.StartSpawn());
        // The ladder is closed to play at the start of a run, not at its end.
        run.onMissionStart.Wire(ladder, it => it.SetCanPlay(false));

        progress.onCanRevive.Wire(run, it => it.OnCanRevive());
        progress.onLoose.Wire(run, it => it.OnMissionFinished(isWin: false));
        progress.onWin.Wire(run, it => it.OnMissionFinished(isWin: true));
        // A win alone moves the ladder on; a loss just ends the mission.
        progress.onWin.Wire(ladder, it => it.OnLevelComplete());
        progress.onWin.Wire(run, it =>
        {
            SharedEffects.Play(EffectKeys.RoomConfetti, it.enemyTarget.Transform.Position);
            Sound.Play(SoundKeys.WorldWon);
        });

        // The game counts as the story again: kills from here on would earn its loot, and could open a perk choice over
        // the results.
        progress.onLoose.Wire(results, it => TimeManager.Pause(it));

        // Applies to a win and a loss alike. The isWin value matters only to the results.
        run.onMissionEnd.Wire(run, it => it.enemiesWavesSpawner.Object.SetActive(false));
        run.onMissionEnd.Wire(run, _ => WaveFight.HideBar());
        run.onMissionEnd.Wire(results, (it, isWin) => it.OnMissionEnd(isWin));
    }
}
