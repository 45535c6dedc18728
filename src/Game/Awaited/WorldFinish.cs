/*
 * Hands the authored action ID to the shared PlayerFinishActions when finished.
 */
namespace Grimhold.Gameplay;

public sealed class WorldFinish : SceneComponent
{
    [Authored] public int finishActionID;
    public void Finish() => PlayerFinishActions.instance.DoFinishAction(finishActionID);
}
