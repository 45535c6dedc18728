/*
 * Tests how a Surface is made from floor patches and obstacles and how it answers questions about
 * places. A test adds its parts, calls Step(0) to build the grid without letting time pass, and
 * then asks Contains, TryNearest or FindPath, or reads the grid itself. Expected results come from
 * worked distances, from a second world built another way, or from a plain search over the cells.
 */
using Grimhold.Engine.Wayfinding;

namespace Grimhold.Tests;

public sealed class SurfaceTests
{
    private static readonly Area World = new(-10, -10, 10, 10);

    private readonly Surface _surface = new(World);

    /// <summary>All at the origin. The places are the middles of cells, which have to be 0.4 m away.</summary>
    public static TheoryData<Obstacle, float, float, bool> Obstacles => new()
    {
        { Obstacle.Box(Vector3.Zero, new(2)), 1.375f, 0.125f, false },
        { Obstacle.Box(Vector3.Zero, new(2)), 1.625f, 0.125f, true },
        { Obstacle.Box(Vector3.Zero, new(2)), 1.125f, 1.375f, false },
        { Obstacle.Box(Vector3.Zero, new(2)), 1.375f, 1.375f, true },
        { Obstacle.Box(Vector3.Zero, new(2), yaw: 45), 1.625f, 0.125f, false },
        { Obstacle.Box(Vector3.Zero, new(2), yaw: 45), 1.125f, 1.125f, true },
        { Obstacle.Box(Vector3.Zero, new(4, 1, 1), yaw: 90), 0.125f, 1.875f, false },
        { Obstacle.Box(Vector3.Zero, new(4, 1, 1), yaw: 90), 1.875f, 0.125f, true },
        { Obstacle.Capsule(Vector3.Zero, radius: 1), 1.375f, 0.125f, false },
        { Obstacle.Capsule(Vector3.Zero, radius: 1), 1.125f, 0.875f, true },
    };

    /// <summary>
    /// A box of size 2 reaches 1, so along x the limit is 1.4: 1.375 is blocked and 1.625 free. The
    /// margin is round at corners: (1.125, 1.375) is 0.395 from the box and blocked, (1.375, 1.375)
    /// is 0.53 from it and free. Turned by 45 degrees its tip is at 1.41, which blocks 1.625. For
    /// the capsule, (1.125, 0.875) is 1.425 from the middle and just free.
    /// </summary>
    [Theory]
    [MemberData(nameof(Obstacles))]
    public void Agents_keep_their_radius_from_obstacles(Obstacle obstacle, float x, float z, bool isFree)
    {
        _surface.Add(new FloorPatch(World));
        _surface.Add(obstacle);
        _surface.Step(0);

        Assert.Equal(isFree, _surface.Contains(new(x, 0, z)));
    }

    [Theory]
    [InlineData(0.3f, PathKind.Complete)]
    [InlineData(-0.3f, PathKind.Complete)]
    [InlineData(1, PathKind.Partial)]
    [InlineData(-1, PathKind.Partial)]
    public void Agents_climb_low_steps_only(float height, PathKind expected)
    {
        _surface.Add(new FloorPatch(new Area(-10, -10, 0, 10)));
        _surface.Add(new FloorPatch(new Area(0, -10, 10, 10), height));
        _surface.Step(0);

        Assert.Equal(expected, _surface.FindPath(new(-5, 0, 0), new(5, height, 0), []));
    }

    [Fact]
    public void Opening_a_room_gives_the_same_surface_as_building_all_at_once()
    {
        // Both worlds draw the same random numbers, so they differ just in whether the room is
        // opened before or after the first build.
        var opened = new RoomWorld();
        opened.Surface.Step(0);
        opened.OpenRoom();
        opened.Surface.Step(0);

        var whole = new RoomWorld();
        whole.OpenRoom();
        whole.Surface.Step(0);

        // Without this, two worlds whose rooms both stayed shut would pass as equal.
        Assert.True(opened.Surface.Contains(opened.ClosedRoom));
        Assert.True(whole.Surface.Grid.Exits.AsSpan().SequenceEqual(opened.Surface.Grid.Exits));
        Assert.True(whole.Surface.Grid.Height.AsSpan().SequenceEqual(opened.Surface.Grid.Height));
    }

    [Fact]
    public void The_nearest_point_is_the_same_as_by_looking_at_every_cell()
    {
        const float radius = 4;

        _surface.Add(new FloorPatch(new Area(-8, -8, 8, 8)));
        _surface.Add(new FloorPatch(new Area(0, -8, 8, 0), Height: 2));
        // The ramp rises by 0.25 per unit, from 0 at x = -8 to 2 at x = 0. With the raised quarter
        // and the turned box, the nearest cell on the ground is often not the nearest in space.
        _surface.Add(new FloorPatch(new Area(-8, 0, 0, 8), Height: 0, RiseX: 0.25f));
        _surface.Add(Obstacle.Box(Vector3.Zero, new(5), yaw: 20));
        _surface.Step(0);

        var random = new Random(3);
        var grid = _surface.Grid;
        for (var i = 0; i < 300; i++)
        {
            // Places run from -15 to 14.9, past the floor's edge at 8 and the world's at 10, so
            // that some searches find nothing.
            var point = new Vector3(random.Next(-150, 150), random.Next(-10, 30), random.Next(-150, 150)) / 10;
            var distance = Enumerable.Range(0, grid.Count).Where(cell => grid.IsFree[cell]).Min(DistanceTo);

            var isFound = _surface.TryNearest(point, radius, out var nearest);

            Assert.Equal(distance < radius, isFound);
            // A failed search hands back the point itself, hence the distance of 0.
            Assert.Equal(isFound ? distance : 0, Vector3.Distance(point, nearest), 0.01f);
            Assert.Equal(isFound, _surface.Contains(nearest));

            float DistanceTo(int cell)
            {
                var half = new Vector2(CellGrid.CellSize / 2);
                // Clamping gives the point of the cell's square nearest on the ground. Its height
                // is read there and not at the middle, which matters on the ramp.
                var place = Vector2.Clamp(point.ToGround(), grid.CenterOf(cell) - half, grid.CenterOf(cell) + half);
                return Vector3.Distance(point, place.ToWorld(grid.HeightAt(place)));
            }
        }
    }

    [Fact]
    public void A_new_surface_answers_but_is_empty_until_the_next_step()
    {
        _surface.Add(new FloorPatch(World));

        Assert.False(_surface.IsReady);
        Assert.False(_surface.TryNearest(Vector3.One, 5, out var nearest));
        Assert.Equal(Vector3.One, nearest);
        Assert.Equal(PathKind.None, _surface.FindPath(Vector3.Zero, Vector3.One, []));

        // No time has to pass; one step is enough to build what was added.
        _surface.Step(0);
        Assert.True(_surface.IsReady);
        Assert.True(_surface.Contains(Vector3.Zero));
    }
}
