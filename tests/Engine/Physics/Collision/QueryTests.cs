/*
 * Checks rays, sphere casts and overlaps of the collision world, and what becomes of identifiers
 * after a removal. Small scenes have distances worked out by hand, while a large random one is
 * compared with SlowCast, which finds the same distances independently. The world is new for each
 * case, so the order in which a test adds its colliders is the complete order of creation.
 */
using Grimhold.Engine.Collision;
using static Grimhold.Tests.Place;

namespace Grimhold.Tests;

public sealed class QueryTests
{
    private const int WallLayer = 1;
    private const int EnemyLayer = 2;
    private const uint Walls = 1u << WallLayer;
    private const uint Enemies = 1u << EnemyLayer;

    private readonly CollisionWorld _world = new();

    /// <summary>A zone from 1 to 3, a turned wall from 3.59 on and an enemy from 9.5 on stand in a row.</summary>
    [Theory]
    [InlineData(0, 0, 100, LayerTable.All, true, 1f)]
    [InlineData(0, 0, 100, LayerTable.All, false, 3.586f)]
    [InlineData(0, 0, 100, Enemies, false, 9.5f)]
    [InlineData(0, 0, 3.5f, LayerTable.All, false, null)]
    [InlineData(0, 0.5f, 100, Walls, false, 3.086f)]
    [InlineData(0, 0.5f, 100, Enemies, false, 9f)]
    [InlineData(2, 0, 100, LayerTable.All, true, 1.586f)]
    [InlineData(5, 0.5f, 100, LayerTable.All, true, 4f)]
    public void A_cast_meets_the_first_thing_that_it_looks_for(
        float start, float radius, float length, uint layers, bool triggers, float? expected)
    {
        // Half the diagonal of the turned box is 1.414, so its edge stands at 5 - 1.414 = 3.586,
        // and a radius of 0.5 brings the hit forward to 3.086. A cast passes over what it starts
        // in: from 2, inside the zone, it meets the wall after 1.586, and from 5, inside the wall,
        // the enemy after 9.5 - 0.5 - 5 = 4.
        _world.Add(Shape.Sphere(1), At(2), WallLayer, isTrigger: true);
        _world.Add(Shape.Box(new(2)), At(5).Turned(Vector3.UnitY, 45), WallLayer);
        _world.Add(Shape.Capsule(0.5f, 2), At(10), EnemyLayer);

        var isHit = _world.SphereCast(new(start, 0, 0), radius, Vector3.UnitX, length, out var hit, layers, triggers);

        Assert.Equal(expected, isHit ? MathF.Round(hit.Distance, 3) : null);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.3f)]
    public void A_cast_agrees_with_a_slow_and_exact_one(float radius)
    {
        const float length = 20;
        const double tolerance = 1e-3;

        var random = new Random(7);
        // The array fixes the shapes. A lazy sequence would draw new ones from the generator each
        // time it is read.
        var shapes = Enumerable.Range(0, 40).Select(_ => SlowCast.Random(random)).ToArray();
        foreach (var shape in shapes) _world.Add(shape.Shape, shape.Pose);

        for (var i = 0; i < 3000; i++)
        {
            var origin = SlowCast.Between(random, -12, 12);
            var direction = Vector3.Normalize(SlowCast.Between(random, -1, 1));
            // Whether such a start counts as touching hangs on rounding, and the answer decides
            // between passing over the shape and hitting it.
            var isAlmostTouching = shapes.Any(shape => Math.Abs(shape.FreeDistance(origin) - radius) < 2 * tolerance);
            if (isAlmostTouching) continue;

            var isHit = _world.SphereCast(origin, radius, direction, length, out var hit);
            // A miss counts as infinitely far, so hits and misses go through the same range check.
            // Where a cast only grazes a shape, the upper bound may be infinite and both answers
            // pass.
            var distance = isHit ? hit.Distance : double.PositiveInfinity;

            // A sphere that is a hair thicker comes no further, one that is a hair thinner no less far.
            Assert.InRange(distance, Exact(radius + tolerance) - tolerance, Exact(radius - tolerance) + tolerance);

            double Exact(double size) => shapes.Min(shape => shape.DistanceToTouch(origin, direction, size, length));
        }
    }

    [Fact]
    public void A_hit_tells_its_point_and_a_normal_that_points_back()
    {
        var wall = _world.Add(Shape.Box(new(2)), At(5));
        // The direction has length 3 on purpose. The expected point lies on the wall's face at x =
        // 4, not at the sphere's centre, which stops at 3.75.
        _world.SphereCast(new(0, 0.5f, 0), 0.25f, new(3, 0, 0), 100, out var hit);

        Assert.Equal(wall, hit.Collider);
        Assert.Equal(0, Vector3.Distance(new(4, 0.5f, 0), hit.Point), 3);
        Assert.Equal(0, Vector3.Distance(-Vector3.UnitX, hit.Normal), 3);
    }

    [Fact]
    public void An_overlap_fills_the_buffer_in_order_of_creation()
    {
        var removed = _world.Add(Shape.Sphere(1), At(0));
        var old = _world.Add(Shape.Sphere(1), At(0));
        // Removing the first collider frees a place before the next is added, so an order by
        // reused places would differ from the order of creation.
        _world.Remove(removed);
        var younger = _world.Add(Shape.Capsule(1, 3), At(0, 2.5f), isTrigger: true);
        var youngest = _world.Add(Shape.Box(new(1)), At(1));
        // Its centre is 2.1 away while the radii add up to 2, so it is left out. The capsule above
        // reaches down to exactly 1 and counts.
        _world.Add(Shape.Sphere(1), At(0, 2.1f));

        Assert.Equal([old, younger, youngest], Overlap(bufferSize: 10));
        Assert.Equal([old, youngest], Overlap(bufferSize: 10, triggers: false));
        Assert.Equal([old, younger], Overlap(bufferSize: 2));

        ColliderId[] Overlap(int bufferSize, bool triggers = true)
        {
            var buffer = new ColliderId[bufferSize];
            return buffer[.._world.OverlapSphere(Vector3.Zero, 1, buffer, triggers: triggers)];
        }
    }

    [Fact]
    public void An_old_id_never_reaches_a_newer_collider()
    {
        var old = _world.Add(Shape.Sphere(1), At(0));
        _world.Remove(old);
        var newer = _world.Add(Shape.Sphere(1), At(0));

        // Calls with a removed identifier must neither throw nor touch the collider that came
        // after it.
        _world.SetActive(old, false);
        _world.Move(old, At(9));
        _world.Remove(old);

        Assert.False(_world.Exists(old));
        Assert.True(_world.IsActive(newer));
        Assert.Equal(At(0), _world.PoseOf(newer));
    }

    [Fact]
    public void Thousands_of_things_in_one_spot_can_be_searched()
    {
        const int count = 5000;
        // With one common centre, the spheres cannot be parted by position. The largest has radius
        // 5, so a ray from -10 meets it after 5.
        for (var i = 1; i <= count; i++) _world.Add(Shape.Sphere(i * 0.001f), At(0));

        // The buffer has room for twice as many, so it does not limit the count.
        Assert.Equal(count, _world.OverlapSphere(Vector3.Zero, 1, new ColliderId[2 * count]));
        Assert.True(_world.Ray(new(-10, 0, 0), Vector3.UnitX, 20, out var hit));
        Assert.Equal(5, hit.Distance, 0.001f);
    }
}
