namespace Grimhold.Content;

/// <summary>Lets nothing be pressed in the first frame of its scene.</summary>
public sealed class InputBlock : SceneComponent
{
    protected override void OnWake() => Input.Block(this);

    protected override void OnStarted() => Input.Unblock(this);
}
