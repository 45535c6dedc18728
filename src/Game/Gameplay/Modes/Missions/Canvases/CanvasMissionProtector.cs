namespace UI.Legacy;

/// <summary>The ladder of protector missions.</summary>
public sealed class CanvasMissionProtector : SceneComponent
{
    public void DeactivateMissionLadderUI() => MissionsController.instance.SetUILadderActive(false);
}

/// <summary>One rung of that ladder.</summary>
public sealed class UIMissionPartProtector : SceneComponent
{
    public void GoToMission() => MProtectorController.instance.GoToMission();

    public void AdReset() => MProtectorController.instance.OnAdsReset();
}
