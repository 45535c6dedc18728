using Grimhold.Engine.Collision;

namespace Grimhold.Tests;

/// <summary>A world with a floor at height 0, and what the tests of bodies ask of it.</summary>
public abstract class BodyTests
{
    protected const float Centimetre = 0.01f;

    protected BodyTests() => Floor = World.Add(Shape.Box(new(60, 1, 60)), Place.At(0, -0.5f));

    protected CollisionWorld World { get; } = new();

    protected ColliderId Floor { get; }

    protected Vector3 PositionOf(Driver body) => World.PoseOf(body.Collider).Position;

    protected void AssertAt(Vector3 expected, Driver body)
    {
        var isThere = Vector3.Distance(expected, PositionOf(body)) < 3 * Centimetre;
        Assert.True(isThere, $"{PositionOf(body)} instead of {expected}");
    }
}
