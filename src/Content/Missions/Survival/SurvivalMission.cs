/*
 * Sets up the timed survival. AddTo registers its world and adds the mission with its cooldown,
 * the run's controller and the results. Only while the game is in this mission does AddRun add the
 * rest and wire it in a chain: the start count starts the clock, the end of the clock goes to the
 * progress, and the completed progress finishes the run.
 */
namespace Grimhold.Content;

/// <summary>The timed survival's controllers, and all the wires along which a run goes from start to finish.</summary>
internal static class SurvivalMission
{
    public const string WorldKey = "World_Survival";

    public static void AddTo(Scene scene, MissionsController missions)
    {
        var table = Assets.Get<SurvivalTable>();
        var root = missions.Object.AddChild("Survival");
        scene.Find<WorldsController>()!.stayAliveWorlds.Add("0", WorldKey);

        var mission = root.Add(new Mission { key = "DM", timer = root.AddCooldown("DM_Timer", table.Cooldown) });
        mission.timer.OnComplete.Wire(mission, it => it.OnTimerComplete());
        mission.onCanPlayChanged.Wire(missions, it => it.OnMissionsCanPlayChange());

        var run = root.Add(new DMController());
        root.Add(new DMResultsController());
        // Outside a run the countdown and the start controller of the run stay unset, since only
        // AddRun assigns them.
        if (GameModeController.isInMissionDM) AddRun(scene, run, table);
    }

    private static void AddRun(Scene scene, DMController run, SurvivalTable table)
    {
        var root = run.Object;
        root.Add(new DMSettingsController
        {
            dMSpawnComplexityDatas = [.. table.Levels.Select(row => row.ToLevel())],
            complexityUpgradeDelay = table.LevelSeconds,
            mobsCountToDrop = table.EnemiesPerGem,
        });

        root.Add(new DMLootDropController { dropLootDatas = [new() { lootType = LootType.Gem_1 }] });
        var progress = root.Add(new DMProgressController());
        var clock = run.dmCountDown = root.Add(new CountDown { startTime = table.Seconds, resetOnStart = true });
        var start = run.dMStartController = SurvivalScreens.AddStartCount(scene, root);
        var gems = scene.AddMissionClock(clock).AddCounter("Gems", Icons.Gem).Sized(230, 96).Label;

        start.onBeat.Wire(start, _ => Sound.Play(SoundKeys.QuestStep));
        start.onStart.Wire(clock, it => it.StartCD());
        clock.onComplete.Wire(progress, it => it.OnDMCDComplete());
        // The event carries the total so far, so the label is overwritten and not added to.
        progress.onGemsChanged.Wire(gems, (label, total) => label.Text = $"{total}");
        progress.onComplete.Wire(run, it =>
        {
            // The check has to come before OnFinish. A run already finished does not complete the
            // world again, and a world without a DMWorld is passed over, but there must be a
            // current world.
            if (!it.IsFinished) WorldsController.instance.currentWorld!.Get<DMWorld>()?.OnComplete();

            it.OnFinish();
        });
    }
}
