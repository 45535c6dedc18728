namespace Grimhold.Base;

/// <summary>A portal between the story's world and the hub.</summary>
public sealed class TeleportBuilding : IndicatorBuilding
{
    private const string WrongMode = "Teleporter building not supposed to be used for other than Base/Story for now";

    /// <summary>Where it leads.</summary>
    [Authored] public GameMode ModeTeleporter;

    /// <summary>Where the hero will stand when he comes back.</summary>
    [Authored] public Transform? SavedPosition;

    [Authored] public Sprite? TeleportSprite;

    /// <summary>A portal to the hub shows an indicator while a farm is full.</summary>
    [Authored] public bool UseNotif;

    protected override string IndicatorId => "Teleport";

    protected override Sprite? IndicatorIcon => TeleportSprite;

    protected override bool HasIndicator => UseNotif && ModeTeleporter == GameMode.Base;

    public void TriggerTeleport()
    {
        // A hero who is leaving a finished world already has a restart pending.
        if (GameController.isOnLoading || PlayerFinishActions.instance.isOnFinish) return;

        if (SavedPosition is { } place) PlayerSaveLoadPosition.instance.SaveSpecificPosition(place.Position);
        if (ModeTeleporter == GameMode.Story) GameModeController.GoToStoryMode();
        else if (ModeTeleporter == GameMode.Base) GameModeController.GoToBaseMode();
        else Log.Error(WrongMode, this);
        GameController.instance.Restart();
    }

    protected override bool IsWaiting() => FarmController.AnyBaseFarmFull();

    protected override void OnEnabled()
    {
        var isFirstLevel = GameModeController.isInStoryMode && LevelController.instance.totalLvl <= 1;
        if (!RemoteConfigLoader.BaseSystemConfig.IsEnable || isFirstLevel || GameModeController.isInHardcoreMode
            || GameModeController.isInMissionMode)
        {
            Object.SetActive(false);
            return;
        }

        if (ModeTeleporter is not (GameMode.Base or GameMode.Story)) Log.Error(WrongMode, this);
        base.OnEnabled();
    }
}
