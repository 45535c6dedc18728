namespace Grimhold.Content;

/// <summary>Turns an element clockwise, in real time.</summary>
public sealed class SlowTurn : SceneComponent
{
    /// <summary>Degrees a second.</summary>
    [Authored] public float Speed = 18;

    protected override void OnUpdate() => Transform.Rotate(new Vector3(0, 0, -Speed * Time.RealDelta));
}
