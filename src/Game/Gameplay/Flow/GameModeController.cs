/*
 * Holds three linked values in the save record: current mode, previous mode and current mission.
 * Mode changes go through ChangeTo, which remembers the mode left behind, and StopMission uses
 * that memory to return from a mission. Reading the current mode may first migrate old
 * preferences, so even a getter can write. Without a DataManager, reads fall back to Story and no
 * mission, while writes need one.
 */
namespace Grimhold.Gameplay;

/// <summary>
/// Which mode the player is in, kept in the saved game. A change builds nothing by itself: the caller makes sure that
/// <see cref="GameController.isOnLoading"/> is off, changes the mode and restarts the core scene.
/// </summary>
public static class GameModeController
{
    private const string PP_OLD_MISSION_DM = "isOnDM";
    private const string PP_OLD_MISSION_PROTECTOR = "isOnProtectorMission";
    private const string PP_OLD_MISSION_BOSS_ATTACK = "isOnBossAttackMission";

    public static CoreGameplayDataContainer SaveData => DataManager.Instance.Get<CoreGameplayDataContainer>();

    public static GameMode currentGameMode
    {
        get
        {
            if (SaveDataIfAny is not { } record) return GameMode.Story;

            // Runs before the mode is returned because it may rewrite it. It assigns the mode but
            // never reads it, so the getter does not call itself.
            CheckBackwardCompatibility();
            return record.CurrentGameMode;
        }
        set => SaveData.CurrentGameMode = value;
    }

    public static GameMode previousGameMode
    {
        get => SaveDataIfAny?.PreviousGameMode ?? GameMode.Story;
        set => SaveData.PreviousGameMode = value;
    }

    public static MissionMode currentMission
    {
        get => SaveDataIfAny?.CurrentMission ?? MissionMode.None;
        set => SaveData.CurrentMission = value;
    }

    public static bool isInStoryMode => currentGameMode == GameMode.Story;

    public static bool isInBaseMode => currentGameMode == GameMode.Base;

    public static bool isInHardcoreMode => currentGameMode == GameMode.Hardcore;

    public static bool isInMissionDM => RunningMission == MissionMode.DM;

    public static bool isInMissionProtector => RunningMission == MissionMode.Protector;

    public static bool isInMissionBossAttack => RunningMission == MissionMode.BossAttack;

    public static bool isInMissionMode => RunningMission != MissionMode.None;

    /// <summary>
    /// A stored mission counts only while the mode is Mission. The mode is read first, so any
    /// migration is done before currentMission is looked up.
    /// </summary>
    private static MissionMode RunningMission =>
        currentGameMode == GameMode.Mission ? currentMission : MissionMode.None;

    private static CoreGameplayDataContainer? SaveDataIfAny => DataManager.Instance?.Get<CoreGameplayDataContainer>();

    public static void StartMission(MissionMode newMission)
    {
        if (newMission == MissionMode.None)
        {
            Log.Error("Cannot start a mission with None as the mission type");
            return;
        }

        // Must precede the mission's assignment: ChangeTo reads the current mode, and a migration
        // set off there would overwrite currentMission.
        ChangeTo(GameMode.Mission);
        currentMission = newMission;
    }

    public static void StopMission()
    {
        if (currentGameMode == GameMode.Mission)
        {
            // Hardcore, then a mission, gives current Mission and previous Hardcore; stopping
            // swaps them. The previous mode must be read before it is replaced.
            currentGameMode = previousGameMode;
            previousGameMode = GameMode.Mission;
        }

        currentMission = MissionMode.None;
    }

    public static void SetMode(GameMode mode)
    {
        // Without this, Mission would be recorded as the mode left. From a mission begun in
        // Hardcore, going to Story ends with current Story and previous Hardcore.
        if (currentGameMode == GameMode.Mission) StopMission();
        ChangeTo(mode);
        Log.Info($"Set Mode: {mode}");
    }

    public static void GoToStoryMode() => SetMode(GameMode.Story);

    public static void GoToHardcoreMode() => SetMode(GameMode.Hardcore);

    public static void GoToBaseMode()
    {
        SetMode(GameMode.Base);
        BaseAttackController.HandleBaseMode();
    }

    /// <summary>The mode in which the program starts: never the base, never a mission.</summary>
    public static void GetIntoPreviousGameMode() =>
        SetMode(previousGameMode == GameMode.Hardcore ? GameMode.Hardcore : GameMode.Story);

    /// <summary>After a reload the save's mode holds, but not its mission. A new game begins in the story.</summary>
    public static void ResumeSavedMode()
    {
        StopMission();
        // The default is Base, so both fields must be Base; a player at the base who came from
        // Story is not taken for new.
        var isNewGame = currentGameMode == default && previousGameMode == default;
        if (isNewGame) GoToStoryMode();
    }

    /// <summary>Takes over, once, the mission that an older version kept in the preferences.</summary>
    public static void CheckBackwardCompatibility()
    {
        if (!Prefs.Has(PP_OLD_MISSION_DM) && !Prefs.Has(PP_OLD_MISSION_PROTECTOR)
            && !Prefs.Has(PP_OLD_MISSION_BOSS_ATTACK)) return;

        PlayerPrefsHelper.TryMigratePrefsBoolOut(PP_OLD_MISSION_DM, out var wasInDM);
        PlayerPrefsHelper.TryMigratePrefsBoolOut(PP_OLD_MISSION_PROTECTOR, out var wasInProtector);
        PlayerPrefsHelper.TryMigratePrefsBoolOut(PP_OLD_MISSION_BOSS_ATTACK, out var wasInBossAttack);
        // If several flags are set, DM wins over Protector, and Protector over BossAttack. If all
        // are false, the mode becomes Story.
        currentMission = wasInDM ? MissionMode.DM
            : wasInProtector ? MissionMode.Protector
            : wasInBossAttack ? MissionMode.BossAttack
            : MissionMode.None;
        currentGameMode = currentMission == MissionMode.None ? GameMode.Story : GameMode.Mission;
    }

    private static void ChangeTo(GameMode mode)
    {
        var left = currentGameMode;
        // Setting the same mode again keeps the previous one. Otherwise a second StartMission
        // during a mission would make StopMission return to Mission.
        if (left != mode) previousGameMode = left;
        currentGameMode = mode;
    }
}
