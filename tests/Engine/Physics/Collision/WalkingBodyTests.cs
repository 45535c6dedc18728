/*
 * Walks a capsule over floors, ramps, ferries and against obstacles, and compares where it ends
 * with positions worked out by hand. AddPlayer makes the body, and Walk sets its horizontal
 * velocity before each step and collects the positions, so a test can judge the way as well as the
 * end. Several tests run at 15, 60 and 144 steps a second, because the result must not depend on
 * the rate.
 */
using Grimhold.Engine.Collision;
using static Grimhold.Tests.Place;

namespace Grimhold.Tests;

public sealed class WalkingBodyTests : BodyTests
{
    private const int PlayerLayer = 1;
    private const int EnemyLayer = 2;
    private const float Radius = 0.4f;
    private const float HalfHeight = 0.9f;
    private const float Speed = 5;

    [Theory]
    [InlineData(15)]
    [InlineData(60)]
    [InlineData(144)]
    public void It_lands_and_slides_along_a_wall_at_full_speed(int rate)
    {
        const float wallFace = 2.5f;
        World.Add(Shape.Box(new(1, 3, 40)), At(wallFace + 0.5f, 1.5f));
        var player = AddPlayer(At(0, HalfHeight + 0.3f, -10));

        Walk(player, Vector3.Zero, seconds: 1, rate);
        Assert.True(player.IsGrounded);

        Walk(player, new(Speed, 0, Speed), seconds: 2, rate);
        // Two seconds at 5 bring z from -10 to 0, so the wall takes away the sideways part and
        // none of the speed along it.
        AssertAt(new(wallFace - Radius, HalfHeight, 0), player);
    }

    [Theory]
    [InlineData(15)]
    [InlineData(60)]
    [InlineData(144)]
    public void It_neither_creeps_nor_hops_on_a_ramp(int rate)
    {
        const float foot = 5;
        var slope = float.DegreesToRadians(25);
        var (sin, cos) = MathF.SinCos(slope);
        // Places the box so that the lower edge of its upper face lies exactly at x = 5 on the
        // floor.
        var middle = At(foot + 5 * cos + 0.5f * sin, 5 * sin - 0.5f * cos);
        World.Add(Shape.Box(new(10, 1, 6)), middle.Turned(Vector3.UnitZ, 25));
        var player = AddPlayer(At(0, HalfHeight));

        var up = Walk(player, new(Speed, 0, 0), seconds: 2, rate);
        AssertAt(OnRamp(10), player);
        Walk(player, Vector3.Zero, seconds: 2, rate);
        AssertAt(OnRamp(10), player);
        var down = Walk(player, new(-Speed, 0, 0), seconds: 0.8f, rate);
        AssertAt(OnRamp(6), player);

        // Positions close to the foot are left out, where the capsule changes between floor and
        // ramp.
        var onRamp = up.Concat(down).Where(position => position.X > foot + Radius);
        Assert.All(onRamp, position => Assert.Equal(OnRamp(position.X).Y, position.Y, Centimetre));

        // A round end on a slope has its centre Radius / cos above the surface, measured straight
        // up. For x = 10 that gives 2.332 + 0.5 + 0.441 = 3.273.
        Vector3 OnRamp(float x) => new(x, (x - foot) * sin / cos + HalfHeight - Radius + Radius / cos, 0);
    }

    [Theory]
    [InlineData(15)]
    [InlineData(60)]
    [InlineData(144)]
    public void It_does_not_trip_over_the_seams_of_a_tiled_floor(int rate)
    {
        const float top = 1;
        for (var x = 0; x < 10; x++)
        {
            for (var z = -1; z <= 1; z++) World.Add(Shape.Box(new(2, top, 2)), At(2 * x, top / 2, 2 * z));
        }

        var player = AddPlayer(At(0, top + HalfHeight));
        var path = Walk(player, new(Speed, 0, 0.3f), seconds: 3, rate);

        AssertAt(new(15, top + HalfHeight, 0.9f), player);
        // Checks the whole path, as a hop at a seam would be over by the end.
        Assert.All(path, position => Assert.Equal(top + HalfHeight, position.Y, Centimetre));
    }

    [Fact]
    public void It_is_carried_by_a_parent_that_moves()
    {
        var ferry = World.Add(Shape.Box(new(6, 1, 6)), At(0, 2));
        var player = AddPlayer(At(1, 2.5f + HalfHeight));
        Walk(player, Vector3.Zero, seconds: 0.1f);

        var way = new Vector3(0.05f, -0.01f, 0.02f);
        for (var i = 0; i < 100; i++)
        {
            World.Move(ferry, World.PoseOf(ferry).MovedBy(way));
            // The test plays the parent here: it shifts the player by the same way as the ferry,
            // and the step adds only the walking.
            World.Move(player.Collider, World.PoseOf(player.Collider).MovedBy(way));
            Walk(player, Vector3.UnitX, seconds: 1 / 60f);
            Assert.True(player.IsGrounded);
        }

        AssertAt(new Vector3(1 + 100 / 60f, 2.5f + HalfHeight, 0) + 100 * way, player);
    }

    [Fact]
    public void It_does_not_pass_a_thin_wall_at_high_speed()
    {
        World.Add(Shape.Box(new(0.1f, 3, 10)), At(4, 1.5f));
        var player = AddPlayer(At(0, HalfHeight));

        // At 60 steps a second this is about 0.42 a step, four times the thickness of the wall.
        Walk(player, new(25, 0, 0), seconds: 1);

        AssertAt(new(3.95f - Radius, HalfHeight, 0), player);
    }

    [Theory]
    [InlineData(true, 2.2f)]
    [InlineData(false, 8)]
    public void An_enemy_stops_it_unless_their_layers_never_meet(bool meet, float expected)
    {
        // Two radii of 0.4 stop the player at 3 - 0.8 = 2.2. Without a meeting it walks the full 4
        // * 2 = 8.
        World.Layers[PlayerLayer, EnemyLayer] = meet;
        var enemy = World.Add(Shape.Capsule(Radius, 2 * HalfHeight), At(3, HalfHeight), EnemyLayer);
        var player = AddPlayer(At(0, HalfHeight));

        Walk(player, new(4, 0, 0), seconds: 2);

        AssertAt(new(expected, HalfHeight, 0), player);
        // The enemy was added before the player and is expected as the first of the pair.
        Assert.Equal(meet, Array.Exists(World.Collisions.ToArray(), touch => touch.First == enemy));
    }

    [Fact]
    public void It_walks_through_loose_rocks_and_moves_none()
    {
        var rock = World.AddLooseBody(World.Add(Shape.Box(new(0.6f)), At(3, 0.3f)));
        var player = AddPlayer(At(0, HalfHeight));

        Walk(player, new(Speed, 0, 0), seconds: 2);

        AssertAt(new(10, HalfHeight, 0), player);
        AssertAt(new(3, 0.3f, 0), rock);
    }

    private WalkingBody AddPlayer(Pose pose) =>
        World.AddWalkingBody(World.Add(Shape.Capsule(Radius, 2 * HalfHeight), pose, PlayerLayer));

    /// <summary>Returns all positions on the way.</summary>
    private List<Vector3> Walk(WalkingBody player, Vector3 velocity, float seconds, int rate = 60)
    {
        var path = new List<Vector3>();
        // Rounding matters where the product is not whole: 0.8 seconds at 144 are 115.2, which
        // gives 115 steps instead of 116.
        for (var i = 0; i < MathF.Round(seconds * rate); i++)
        {
            // Keeps the body's own vertical speed, or each step would begin its fall anew. The Y
            // of the given velocity is ignored.
            player.Velocity = velocity with { Y = player.Velocity.Y };
            World.Step(1f / rate);
            path.Add(PositionOf(player));
        }

        return path;
    }
}
