/*
 * Checks the corners that FindPath writes into a list: their length against known numbers and
 * against a FlowField over the same grid, and that the legs between them stay on the surface.
 */
using Grimhold.Engine.Wayfinding;

namespace Grimhold.Tests;

public sealed class PathTests
{
    private readonly List<Vector3> _corners = [];

    [Theory]
    [InlineData(5, PathKind.Complete, 15)]
    [InlineData(10, PathKind.Partial, 3.8f)]
    public void A_way_goes_around_a_wall_or_as_near_to_the_goal_as_it_can(
        float halfWall, PathKind expected, float shortest)
    {
        var surface = new Surface(new Area(-10, -10, 10, 10));
        surface.Add(new FloorPatch(new Area(-10, -10, 10, 10)));
        surface.Add(Obstacle.Box(Vector3.Zero, new(2 * halfWall, 1, 1)));
        surface.Step(0);

        var from = new Vector3(0, 0, -5);
        Assert.Equal(expected, surface.FindPath(from, new(0, 0, 5), _corners));
        // With a half wall of 5 the way rounds the end at about (5.4, ±0.9) and is some 15.4 long.
        // With 10 the wall spans the floor, so the way ends in front of it, at most 3.99 from the
        // start.
        Assert.InRange(LengthFrom(from), shortest, shortest * 1.05f);
    }

    [Fact]
    public void Ways_stay_on_the_surface_and_are_as_short_as_the_flow_field_says()
    {
        var world = new RoomWorld();
        world.Surface.Step(0);
        var goal = world.Home;
        var grid = world.Surface.Grid;
        var field = new FlowField(grid);
        field.Start(grid.CellAt(goal.ToGround()));
        field.Compute(int.MaxValue, []);

        for (var i = 0; i < 200; i++)
        {
            var start = world.RandomPlace();
            world.Surface.FindPath(start, goal, _corners);

            var expected = field.DistanceFrom(grid.CellAt(start.ToGround()));
            // For a field distance of 40 a path may measure 35.5 to 40.5, so it may cut corners
            // but hardly be longer.
            Assert.InRange(LengthFrom(start), expected * 0.9f - 0.5f, expected + 0.5f);
            Assert.All(PointsFrom(start), point => Assert.True(world.Surface.TryNearest(point, 0.01f, out _)));
        }
    }

    /// <summary>
    /// Pairs each corner with the one before it, the start standing before the first. Zip drops the
    /// surplus item, and an empty path has length 0.
    /// </summary>
    private float LengthFrom(Vector3 start) => _corners.Prepend(start).Zip(_corners, Vector3.Distance).Sum();

    private IEnumerable<Vector3> PointsFrom(Vector3 start) =>
        from leg in _corners.Prepend(start).Zip(_corners)
        from part in Enumerable.Range(0, 50)
        select Vector3.Lerp(leg.First, leg.Second, part / 50f);
}
