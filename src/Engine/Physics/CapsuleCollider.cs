using Grimhold.Engine.Collision;

namespace Grimhold.Engine;

/// <summary>A column with round ends along its object's y axis: the shape of a walking body.</summary>
public sealed class CapsuleCollider : Collider
{
    /// <summary>In metres, before scaling.</summary>
    [Authored]
    public float Radius { get; set => Change(ref field, value); } = 0.5f;

    /// <summary>With both round ends, in metres before scaling.</summary>
    [Authored]
    public float Height { get; set => Change(ref field, value); } = 2;

    private protected override Shape ShapeAt(Vector3 scale) =>
        Shape.Capsule(MathF.Abs(Radius) * MathF.Max(scale.X, scale.Z), Height * scale.Y);
}
