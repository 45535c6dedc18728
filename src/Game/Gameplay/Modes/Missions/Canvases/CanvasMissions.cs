namespace UI.Legacy;

/// <summary>The list of side missions. Those that are locked when it is first shown go to its end.</summary>
public sealed class CanvasMissions : SceneComponent
{
    [Authored] public UIMissionDM uiMissionDM = null!;
    [Authored] public UIMissionProtector uiMissionProtector = null!;
    [Authored] public UIMissionBossAttack uiMissionBossAttack = null!;
    [Authored] public SceneObject menusParent = null!;

    // Not in OnEnabled: the child bars learn whether they are locked only in their own OnEnabled.
    protected override void OnStarted()
    {
        foreach (var bar in menusParent.FindAllBelow<MissionUI>())
        {
            if (!bar.isActive) bar.Object.MoveToLast();
        }
    }
}
