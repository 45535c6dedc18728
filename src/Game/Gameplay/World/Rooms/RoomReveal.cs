/*
 * When the world opens the room on this component's own object outside of loading, a routine
 * protects the hero and focuses the camera, then undoes both once the build-up has ended.
 */
namespace Grimhold.Gameplay;

/// <summary>The camera steps back while its room builds itself up. Nothing hurts the hero meanwhile.</summary>
public sealed class RoomReveal : SceneComponent
{
    private const float LingerTime = 0.3f;
    private const float ReturnTime = 0.8f;

    [Authored] public CameraFocuser focuser = null!;

    protected override void OnStarted() => FindAbove<World>()!.onRoomOpen.Add(opened =>
    {
        if (opened.Object == Object && !GameController.isOnLoading) Run(Watch());
    });

    private IEnumerator<Wait> Watch()
    {
        PlayerHealth.instance.Protect(this);
        focuser.BeginFocus();
        // IsBuilding counts the rooms under way together, so overlapping build-ups hold the camera
        // until the last has finished.
        yield return Wait.While(static () => RoomDropController.instance.IsBuilding);
        yield return Wait.Seconds(LingerTime);

        focuser.StopFocus();
        yield return Wait.Seconds(ReturnTime);

        PlayerHealth.instance.Unprotect(this);
    }
}
