namespace Grimhold.Content;

/// <summary>Lets nothing be pressed for as long as its scene lasts.</summary>
public sealed class InputBlock : SceneComponent
{
    protected override void OnWake() => Input.Block(this);
}
