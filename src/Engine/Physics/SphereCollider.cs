using Grimhold.Engine.Collision;

namespace Grimhold.Engine;

/// <summary>A sphere. It stays round: the largest of its object's three scales counts.</summary>
public sealed class SphereCollider : Collider
{
    /// <summary>In metres, before scaling.</summary>
    [Authored]
    public float Radius { get; set => Change(ref field, value); } = 0.5f;

    private protected override Shape ShapeAt(Vector3 scale) =>
        Shape.Sphere(MathF.Abs(Radius) * MathF.Max(scale.Y, MathF.Max(scale.X, scale.Z)));
}
