/*
 * Checks the maths of shots, cameras, polygons and point patterns, largely by going there and
 * back. A computed aim is flown with SamplePathPosition and must land on the target, and a
 * viewport point is sent into the world and projected again. Other expectations are worked out by
 * hand from simple numbers. Tests that need live objects start a stage for themselves; the rest
 * are pure calculation.
 */
using Util.Helpers.PhysicsUtil;

namespace Grimhold.Tests;

public sealed class GeometryTests
{
    private static readonly Vector3 Muzzle = new(1, 2, 3);

    /// <summary>
    /// Touching counts as overlap: at (1, 0) the shapes share a point, and at (0.5, 0.5) a corner
    /// lies on the slanted side x + y = 1. At (0.6, 0.6) the ranges in x and y still overlap, so
    /// the slanted side alone can separate them.
    /// </summary>
    [Theory]
    [InlineData(1, 0, true)]
    [InlineData(1.01f, 0, false)]
    [InlineData(0.5f, 0.5f, true)]
    [InlineData(0.6f, 0.6f, false)]
    public void Polygons_overlap_unless_an_edge_separates_them(float x, float y, bool expected)
    {
        Vector2[] triangle = [new(0, 0), new(1, 0), new(0, 1)];
        Vector2[] square = [new(x, y), new(x + 1, y), new(x + 1, y + 1), new(x, y + 1)];

        Assert.Equal(expected, MathExtensions.IsIntersecting(square, 4, triangle, 3));
    }

    [Fact]
    public void A_look_rotation_keeps_its_top_towards_the_given_up()
    {
        var rotation = VectorExtensions.LookRotation(Vector3.Right, Vector3.Forward);

        // Forward must land on the first argument and up on the second; checking both also fixes
        // the roll about the line of sight.
        AssertNear(Vector3.Right, rotation.Rotate(Vector3.Forward));
        AssertNear(Vector3.Forward, rotation.Rotate(Vector3.Up));
    }

    [Fact]
    public void Both_arcs_land_on_the_target_and_the_lob_takes_longer()
    {
        var target = new Vector3(6, 3, -1);

        Assert.True(PhysicsUtility.CalculateDirectTrajectorySolution(Muzzle, 12, target, out var flat, out var quick));
        Assert.True(PhysicsUtility.CalculateInDirectTrajectorySolution(Muzzle, 12, target, out var lob, out var slow));
        AssertNear(target, Flight(flat, 12, quick));
        AssertNear(target, Flight(lob, 12, slow));
        Assert.True(slow > quick);
        // At speed 2 the reach on level ground is about 4 / 9.81 = 0.4 m, far short of the target.
        Assert.False(GameplayUtilities.CalculateTrajectorySolution(Muzzle, 2, target, out _, out _));
    }

    /// <summary>
    /// Speed 12 reaches about 144 / 9.81 = 14.7 m. The shot needs at least 8 / 12 = 0.67 s for the
    /// 8 m to the start, and by then the runner at 30 is 20 m to the side.
    /// </summary>
    [Theory]
    [InlineData(2, true)]
    [InlineData(30, false)]
    public void A_shot_meets_a_runner_unless_he_gets_out_of_range(float pace, bool expected)
    {
        var (start, velocity) = (new Vector3(9, 2, 3), new Vector3(0, 0, pace));

        var reaches = GameplayUtilities.CalculateDirectTrajectorySolutionIterative(
            Muzzle, 12, start, velocity, default, default, out var rotation, out var time);

        Assert.Equal(expected, reaches);
        // The solution is approached in rounds, hence the wider tolerance.
        if (reaches) AssertNear(start + velocity * time, Flight(rotation, 12, time), 0.03f);
    }

    /// <summary>
    /// The target rises 2 over a flat distance of 5, about 22 degrees. A launch at 5 degrees could
    /// never get there, so the angle has to be raised.
    /// </summary>
    [Theory]
    [InlineData(45)]
    [InlineData(5)]
    public void The_required_velocity_reaches_a_higher_point_even_from_too_low_an_angle(float angle)
    {
        var target = Muzzle + new Vector3(3, 2, 4);
        var velocity = GameplayUtilities.CalculateRequiredVelocity(Muzzle, target, angle);

        // Flat speed is constant in flight, so the flat distance, 5 from sides 3 and 4, divided by
        // it gives the arrival time.
        AssertNear(target, GameplayUtilities.SamplePathPosition(Muzzle, velocity, 5 / velocity.Flat().Length()));
    }

    [Fact]
    public void A_point_of_the_viewport_leads_into_the_world_and_back()
    {
        var rotation = Quaternion.Euler(30, 50, 10);
        var point = CameraUtility.ViewportToRay(new(0.8f, 0.3f), Muzzle, rotation, 60, 0.5f, 0.3f).PointAt(9);

        AssertNear(new(0.8f, 0.3f, 0), CameraUtility.WorldToViewport(Muzzle, rotation, 60, 0.5f, point).CopyWithZ(0));
        Assert.True(GameplayUtilities.IsInViewCone(60, 0.5f, Muzzle, rotation, point));
        // The narrower aspect pushes the point out: its offset of 0.3 from the middle grows to 0.3
        // * 0.5 / 0.2 = 0.75, beyond the edge at 0.5.
        Assert.False(GameplayUtilities.IsInViewCone(60, 0.2f, Muzzle, rotation, point));
    }

    /// <summary>
    /// Discs of radius 0.5 need centres 1 apart, and 200 of them cannot fit into 8 by 6. The points
    /// found before giving up must still obey the rules.
    /// </summary>
    [Theory]
    [InlineData(12, true)]
    [InlineData(200, false)]
    public void Scattered_points_stay_inside_and_apart(int amount, bool allFit)
    {
        var fit = VectorExtensions.TryGeneratePoints(amount, 0.5f, Muzzle, new(8, 6), Quaternion.Identity,
            out var points, maximumTryCount: 200);

        Assert.Equal(allFit, fit);
        Assert.All(points, point => Assert.True(Bounds.FromCenter(Muzzle, new(8, 6, 1)).Contains(point)));
        // The single match is the point itself, at distance 0.
        Assert.All(points, point => Assert.Single(points, other => other.Distance(point) < 0.999f));
    }

    /// <summary>
    /// Turns an aim into a velocity along the rotated forward axis and samples where the shot is
    /// after the given time.
    /// </summary>
    private static Vector3 Flight(Quaternion rotation, float speed, float time) =>
        GameplayUtilities.SamplePathPosition(Muzzle, rotation.Rotate(Vector3.Forward) * speed, time);

    /// <summary>
    /// The normals include one straight along the z axis and one that is not of unit length.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 0)]
    [InlineData(0, 0, -1)]
    [InlineData(-2, 0, 0)]
    public void A_circle_closes_in_the_plane_of_its_normal(float x, float y, float z)
    {
        var normal = new Vector3(x, y, z);
        List<(Vector3 From, Vector3 To)> lines = [];

        GizmoTools.DrawGizmosCircle(Muzzle, normal, radius: 2, numSegments: 6, (from, to) => lines.Add((from, to)));

        AssertNear(lines[0].From, lines[5].To);
        // With six segments the circle is a regular hexagon, whose sides equal the radius of 2.
        Assert.All(lines, line => Assert.Equal(2, line.From.Distance(line.To), 0.001));
        Assert.All(lines, line => Assert.Equal(0, Vector3.Dot(line.From - Muzzle, normal), 0.001));
    }

    [Fact]
    public void A_shot_is_aimed_where_a_runner_will_be_when_it_arrives()
    {
        var (runner, velocity) = (new Vector3(10, 2, 3), new Vector3(0, 0, 4));

        Assert.True(PhysicsUtility.TryCalculateInterception(
            Muzzle, 30, runner, Quaternion.Identity, velocity, Vector3.Zero, out var meeting, out _));

        // Works out the flight time to the meeting point independently; the runner must be there
        // at that very moment.
        PhysicsUtility.CalculateDirectTrajectorySolution(Muzzle, 30, meeting, out _, out var seconds);
        AssertNear(runner + velocity * seconds, meeting, 0.01f);
    }

    /// <summary>
    /// The size is half the height of the view. A width of 10 needs 10 / 2 / 2 = 2.5 at aspect 2,
    /// and padding of 0.5 doubles that to 5. In the third row the height decides, 10 / 2. Points
    /// without any extent keep the current size.
    /// </summary>
    [Theory]
    [InlineData(10, 2, 0, 2.5f)]
    [InlineData(10, 2, 0.5f, 5)]
    [InlineData(2, 10, 0.5f, 5)]
    [InlineData(0, 0, 0, 7)]
    public void A_flat_view_frames_points_by_the_tighter_side(float width, float height, float paddingX, float size)
    {
        var camera = SceneObject.Template("Camera").Transform;

        Assert.Equal(size, GameplayUtilities.CalculateOrthoSize(
            camera, aspect: 2, currentSize: 7, [Vector3.Zero, new(width, height, 0)], new(paddingX, 0)));
    }

    // At this speed a target 10 m away is met by arcs of 15 and of 75 degrees.
    [Fact]
    public void An_aim_point_lies_above_the_target_by_the_tangent_of_the_arc()
    {
        // sin(2 * angle) = 9.81 * 10 / 196.2 = 0.5, so twice the angle is 30 or 150 degrees. The
        // aim points lie 10 * tan(angle) above the target, 2.679 and 37.32.
        var (target, speed) = (Muzzle + 10 * Vector3.Right, MathF.Sqrt(196.2f));

        GameplayUtilities.CalculateDirectTrajectorySolutionPoint(Muzzle, speed, target, out var flat);
        GameplayUtilities.CalculateInDirectTrajectorySolutionPoint(Muzzle, speed, target, out var lob);
        GameplayUtilities.CalculateDirectTrajectorySolutionIterativePoint(
            Muzzle, speed, target, default, default, default, out var resting);

        AssertNear(target + 2.679f * Vector3.Up, flat, 0.01f);
        AssertNear(target + 37.32f * Vector3.Up, lob, 0.02f);
        AssertNear(flat, resting);
        Assert.False(GameplayUtilities.CalculateDirectTrajectorySolutionPoint(Muzzle, 2, target, out var none));
        // Without a solution the aim point falls back to the muzzle.
        Assert.Equal(Muzzle, none);
    }

    [Fact]
    public void One_kind_of_path_stops_short_of_its_end_and_the_other_includes_it()
    {
        var velocity = new Vector3(1, 10, 0);

        // With gravity 10 the height is 10t - 5t²: 0, 5, 0, -15 for t from 0 to 3. The first path
        // leaves out its end at t = 2, the second includes t = 3.
        Assert.Equal([new(0, 0, 0), new(1, 5, 0)], GameplayUtilities.CalculatePath(default, velocity, 2, 1, 10));
        Assert.Equal(
            [new(0, 0, 0), new(1, 5, 0), new(2, 0, 0), new(3, -15, 0)],
            PhysicsUtility.CalculatePath(default, velocity, 3, 1, 10));
    }

    [Fact]
    public void Patterns_of_points_are_centred_and_even()
    {
        using var stage = Stage.Start();
        var post = new SceneObject("Post").Transform;

        Assert.Equal(
            [new(-0.5f, 0, 0.5f), new(0.5f, 0, 0.5f), new(-0.5f, 0, -0.5f), new(0.5f, 0, -0.5f)],
            post.LineUpByPoint(columnCount: 2, rowCount: 2, elementDiameter: 1));
        // Uncentred, the third point opens the second row, one diameter back from the first
        // column.
        Assert.Equal(new(0, 0, -1), post.LineUpByPointWithCount(2, 3, 1, shouldCenter: false)[2]);
        // Three points cut the length of 4 into equal parts, and neither end is included.
        Assert.Equal([1, 2, 3], GameplayUtilities.Parse(default, new(4, 0, 0), 3).Select(point => point.X));
        AssertNear(new Vector3(3, 2, 3), VectorExtensions.GenerateCircularPattern(Muzzle, 2, 4)[1]);

        var sphere = GameplayUtilities.UniformPointsOnSphere(2);
        // The heights are -0.5 and 0.5, so each ring has the radius sqrt(1 - 0.25) = 0.866. The
        // second point is turned by the golden angle, about 137.5 degrees.
        AssertNear(new Vector3(0.866f, -0.5f, 0), sphere[0]);
        AssertNear(new Vector3(-0.639f, 0.5f, 0.585f), sphere[1]);
    }

    [Fact]
    public void A_moving_body_lands_on_its_target_with_the_speed_that_it_lacked()
    {
        using var stage = Stage.Start();
        var ball = new SceneObject("Ball").Add(new Body { Velocity = new(3, -1, 0) });
        ball.Transform.Position = Muzzle;
        var target = Muzzle + new Vector3(3, 0, 4);

        // The result is the velocity that is missing, not the whole one, so it is added to what
        // the ball already has.
        ball.Velocity += GameplayUtilities.CalculateRequiredVelocity(ball, target, angle: 45);
        var seconds = GameplayUtilities.GetTimeOfFlight(5, ball.Velocity.Length(), 45);

        AssertNear(target, GameplayUtilities.SamplePathPosition(ball, seconds));
        // Two parts over twice the flight time put index 1 exactly at the landing.
        AssertNear(target, GameplayUtilities.GetCurrentPath(ball, 2 * seconds, resolution: 2)[1]);
    }

    [Fact]
    public void A_view_point_sees_what_the_camera_will_see_from_there()
    {
        using var stage = Stage.Start();
        var camera = new SceneObject("Camera").Add<Camera>();
        var view = new SceneObject("View").Add<ViewPoint>();
        view.Transform.Position = Muzzle;
        // Gives the camera time to arrive at the view point, since the checks below compare the
        // two.
        stage.Run(2);

        var point = CameraUtility.ViewportToRay(view, new(0.75f, 0.5f)).PointAt(9);

        Assert.Equal(0.75f, CameraUtility.WorldToViewport(view, point).X, 0.001f);
        Assert.Equal(0.75f * Screen.Width, camera.WorldToScreen(point).X, 0.5f);
        Assert.InRange(CameraUtility.GetNormalizedDistanceFromScreenCenter(point, camera), 0.5f, 0.9f);

        var ahead = Muzzle + 5 * Vector3.Forward;
        // The value is 1 for a point straight ahead and falls towards the edge, which is why the
        // point off to the side lies between 0.5 and 0.9.
        Assert.Equal(1, CameraUtility.GetNormalizedDistanceFromScreenCenter(ahead, camera), 0.001f);
    }
}
