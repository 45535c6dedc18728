/*
 * Takes a protector mission from its entry to its end. GoToMission sets the mode and restarts the
 * game, after which OnStarted chooses the level data and runs Begin if the mode is on. Begin waits
 * for the world, clears old loot and starts the tracking of progress. OnMissionFinished stops the
 * turret tracking, leaves the mission mode and reports the result, while LeaveMission does the
 * return to the world. Outside the mission, UpdateUILadder fills the menu from the same level
 * data.
 */
using static Grimhold.Gameplay.MissionLadderUIPart;

namespace Grimhold.Gameplay;

/// <summary>Runs the protector mission, and fills the ladder from which it is entered.</summary>
[HookOrder(2)]
public sealed class MProtectorController : SceneService<MProtectorController>
{
    private const float RevivedHealthShare = 0.5f;

    /// <summary>Hidden for the length of the mission.</summary>
    [Authored] public SceneObject[] objectsToDisable = [];

    [Authored] public MissionLadder missionLadder = null!;
    [Authored] public readonly WiredEvent onMissionStart = new();

    /// <summary>Raised with true for a win.</summary>
    [Authored] public readonly WiredEvent<bool> onMissionEnd = new();

    /// <summary>
    /// Set by Begin once a protector world has loaded. The spawner, the brain and OnMissionFinished
    /// cannot be used before that.
    /// </summary>
    private MProtectorWorld _world = null!;

    public EnemiesWavesSpawner enemiesWavesSpawner => _world.enemiesWavesSpawner;

    /// <summary>The brain.</summary>
    public EnemyTarget enemyTarget => _world.enemyTarget;

    private static MProtectorSettingsController Settings => MProtectorSettingsController.instance;

    public void GoToMission()
    {
        GameModeController.StartMission(MissionMode.Protector);
        GameController.instance.Restart();
    }

    public void LeaveMission() => MissionEnd.Leave();

    /// <summary>
    /// A revival gives the brain half of its health. The other callback ends in the loss of the
    /// mission.
    /// </summary>
    public void OnCanRevive() => ReviveController.instance.EnableReviveMenu(
        () => enemyTarget.Revive(RevivedHealthShare), MProtectorProgressController.instance.OnLoose,
        AdsPlaces.reviveMissionProtector);

    public void OnMissionFinished(bool isWin)
    {
        _world.OnTurretActivated -= TrackProgress;

        // From here on the game counts as the story again, where a death would cost perks and a life.
        MissionEnd.StandDown(this);
        GameModeController.StopMission();
        MissionRewards.Wallet.RemoveLoot(LootType.MProtector_Loot_1);
        // Sent before onMissionEnd, so a listener that raises the ladder's level on a win cannot
        // change the level reported here.
        ZKAnalytics.TrackProtectorFinishFunnel(missionLadder.currLvl);
        onMissionEnd.Invoke(isWin);

        var waves = enemiesWavesSpawner;
        // The share of enemies killed: 30 of 40 gives 0.75. The cast keeps the fraction, and the
        // lower bound of 1 turns 0 of 0 into 0 and not NaN.
        var killed = (float)waves.totalEnemiesKilledCount / Math.Max(waves.totalEnemiesCount, 1);
        ZKAnalytics.SendMissionFinished(MissionMode.Protector, killed, "0");
    }

    public void OnAdsReset() => missionLadder.OnPartReset();

    public void UpdateUILadder()
    {
        // The ladder reports its state before this controller has chosen a world's levels.
        if (Settings.currMProtectorSettingsLevelDatas is not { mProtectorSettingsLevelDatas: var levels }) return;

        // currLvl counts from 1 and the index from 0. At level 3 current is 2, so entries 0 and 1
        // are complete, entry 2 is current and the rest are closed. Once the level is past the
        // last entry, all of them are complete.
        var (menu, current) = (missionLadder.missionLadderUIMenu, missionLadder.currLvl - 1);
        foreach (var (index, level) in levels.Index())
        {
            var state = index == current ? PartState.Current : index < current ? PartState.Complete : PartState.Closed;
            menu.SetUIPartData(index, state, missionLadder.canPlay, index + 1, level.lootPackDatas);
        }

        menu.UpdateTitle();
    }

    protected override void OnStarted()
    {
        // Needed outside the mission too, because the ladder menu takes its rewards from these
        // levels.
        Settings.SetCurrentDatas(LevelController.instance.worldNum, missionLadder.currLvl);
        if (GameModeController.isInMissionProtector) Run(Begin());
    }

    private IEnumerator<Wait> Begin()
    {
        // Both start events go out before the world is known, so a start that falls back to a
        // story world is counted as well.
        ZKAnalytics.SendMissionStarted(MissionMode.Protector);
        ZKAnalytics.TrackMissionStartFunnel(MissionMode.Protector);
        yield return Wait.Until(static () => GameController.instance.loaded);

        // The loader has fallen back to a story world, and has logged why.
        if (WorldsController.instance.currentWorld!.mProtectorWorld is not { } world)
        {
            LeaveMission();
            yield break;
        }

        // Left-over loot is removed before play, so that what the wallet holds of these two types
        // later was gained in this mission.
        MissionRewards.Wallet.RemoveLoot(LootType.MProtector_Loot_1);
        MissionRewards.Wallet.RemoveLoot(LootType.GearRandomShard);
        MissionEnd.KeepWhenClosed(this, () => GearsManager.Instance?.CollectMissionShards());
        foreach (var unwanted in objectsToDisable) unwanted.SetActive(false);

        _world = world;
        world.Init();
        // Needs the world's own event, and is taken back in OnMissionFinished so that turrets no
        // longer report after the end.
        world.OnTurretActivated += TrackProgress;
        UI.Legacy.UIManager.waveSpawner?.enemiesWaveSpawnUIBar.onMilestone.Add(_ => TrackProgress());
        onMissionStart.Invoke();
    }

    /// <summary>
    /// Each report carries both numbers, whichever of them has changed. Without a wave spawner the
    /// milestone is sent as 0.
    /// </summary>
    private void TrackProgress() => ZKAnalytics.TrackProtectorProgressFunnel(
        UI.Legacy.UIManager.waveSpawner?.enemiesWaveSpawnUIBar.MileStone ?? 0, _world.ActiveTurrets);
}
