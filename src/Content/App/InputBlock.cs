namespace Grimhold.Content;

/// <summary>
/// Lets nothing be pressed in the first frame of its scene. A window that outlives the scene before still shows, but the
/// services that its buttons call have gone, and those of the next scene reach it in that frame.
/// </summary>
public sealed class InputBlock : SceneComponent
{
    protected override void OnWake() => Input.Block(this);

    protected override void OnStarted() => Input.Unblock(this);
}
