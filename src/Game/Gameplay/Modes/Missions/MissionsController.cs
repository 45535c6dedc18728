/*
 * Starts the side missions of the scene and sums up whether one can be played. OnStarted collects
 * the missions and ladders, lets them load their saved state, and only then enables the cooldowns
 * and sets the badge. canPlayAny is a stored result, so OnMissionsCanPlayChange has to run after
 * each change of a mission or ladder. A coroutine then opens or closes the mission screen to suit
 * the game mode.
 */
namespace Grimhold.Gameplay;

/// <summary>Holds the missions and ladders below it, lights their badge, and offers the way out of a mission.</summary>
[HookOrder(1)]
public sealed class MissionsController : SceneService<MissionsController>
{
    [Authored] public UINotific uINotific = null!;
    [Authored] public UINotific uINotificAlternate = null!;

    [Inject] private readonly UIManager _uiManager = null!;

    private List<Mission> missions = [];
    private List<MissionLadder> missionLadders = [];

    public bool canPlayAny { get; private set; }

    /// <summary>Whether the scene was built for a mission, which may have been decided meanwhile.</summary>
    public bool IsMissionScene { get; } = GameModeController.isInMissionMode;

    private UINotific Badge => CanvasMain.UsesAlternateLayout ? uINotificAlternate : uINotific;

    public Mission? GetFirstMission()
    {
        if (missions.Count > 1) Log.Warning("More than one mission found, the CanvasMissions may not work properly");

        return missions.FirstOrDefault();
    }

    public void SetUILadderActive(bool value)
    {
        if (missionLadders.Count > 1)
            Log.Warning("More than one missionLadders found, the CanvasMissions may not work properly");

        missionLadders.FirstOrDefault()?.missionLadderUIMenu.SetActiveMenu(value);
    }

    public void EnableExitMissionPopup() => ActionPopupController.instance.EnablePopup(
        LocaHelper.GetText("l_exit").ToUpperInvariant(), LocaHelper.GetText("l_exitMission"), EndMission,
        exitAction: null, losesProgress: true);

    public void OnMissionsCanPlayChange()
    {
        // The missions share one unlock check, while each ladder checks its own state. A ladder of
        // 10 levels whose current level is 11 has been climbed, and no longer counts.
        canPlayAny = (Mission.IsUnlocked && missions.Exists(static mission => mission.canPlay))
            || missionLadders.Exists(static ladder => ladder.HasLevelToPlay);

        // On level 1 the badge stays dark even if canPlayAny is true.
        Badge.SetActiveNotific(canPlayAny && LevelController.instance.totalLvl != 1);
    }

    public void ForceEnableNotific()
    {
        // Lights the badge without touching canPlayAny, so the next OnMissionsCanPlayChange
        // decides anew whether it stays lit.
        Badge.SetActiveCanBeEnabled(true);
        Badge.SetActiveNotific(true);
    }

    protected override void OnStarted()
    {
        (missions, missionLadders) = (FindAllBelow<Mission>(), FindAllBelow<MissionLadder>());
        foreach (var mission in missions) mission.Init();
        foreach (var ladder in missionLadders) ladder.Init();

        // The cooldowns report their end as soon as they run, so they wait for the saved state.
        foreach (var cooldown in FindAllBelow<HTimer.Timer>()) cooldown.Enabled = true;

        // Init does not report a change for each mission, so the badge is worked out once here
        // from the loaded state.
        OnMissionsCanPlayChange();
        Run(UpdateActiveOnMissionCanvas());
    }

    private static void EndMission()
    {
        // The way out depends on the mission that is running. If none of these modes is on,
        // confirming the popup does nothing.
        if (GameModeController.isInMissionDM) DMController.instance.OnNotRevive();
        else if (GameModeController.isInMissionProtector) MProtectorProgressController.instance.GiveUp();
        else if (GameModeController.isInMissionBossAttack) BossAttackController.instance.OnExitFromMission();
    }

    private IEnumerator<Wait> UpdateActiveOnMissionCanvas()
    {
        yield return Wait.Until(() => _uiManager.InitFinished);

        // The mode is read after the wait and not taken from IsMissionScene, so a mission that was
        // decided in the meantime gets its screen closed and not opened.
        var isOpen = _uiManager.IsOpen<IOnMissionScreen>();
        if (GameModeController.isInMissionMode && !isOpen) _uiManager.TryOpen<IOnMissionScreen>();
        else if (!GameModeController.isInMissionMode && isOpen) _uiManager.TryClose<IOnMissionScreen>();
    }
}
