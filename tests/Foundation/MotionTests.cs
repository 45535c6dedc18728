/*
 * Runs the motion components on a stage for a set time and compares the resulting pose with one
 * worked out by hand. Most tests add a component to `_thing`, let frames pass with `Run` or
 * `Step`, switch or reset it, and look again. The speeds are picked so that the moments checked
 * fall on easy points, such as the crest of a sine or a quarter turn. Other tests cover pose
 * arithmetic, row layout and trigger zones.
 */
namespace Grimhold.Tests;

public sealed class MotionTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();
    private readonly SceneObject _thing = new("Thing");

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_pulse_swings_both_ways_and_glides_to_rest_when_switched_off()
    {
        // With speed pi, half a second reaches the crest of the sine, where the scale equals the
        // target.
        var pulse = _thing.Add(new SinScaler { targetScale = new(2), speed = MathF.PI });
        pulse.SetActiveScaler(true);
        _stage.Run(0.5);
        AssertNear(new(2), _thing.Transform.LocalScale);

        // Switching off does not stop the wave at once. At 1.5 seconds it is in its trough, 1 - (2
        // - 1) = 0, and it rests at 1 once the swing is completed.
        pulse.SetActiveScaler(false);
        _stage.Run(1);
        AssertNear(Vector3.Zero, _thing.Transform.LocalScale);
        _stage.Run(1.2);
        AssertNear(Vector3.One, _thing.Transform.LocalScale);
    }

    /// <summary>
    /// Pitched by 90 degrees, the object looks straight down. Turning about the world's up axis
    /// leaves that unchanged, while turning about its own up axis swings the view to +x.
    /// </summary>
    [Theory]
    [InlineData(Space.World, 0, -1, 0)]
    [InlineData(Space.Self, 1, 0, 0)]
    public void A_rotator_turns_about_the_axes_of_its_space(Space space, float x, float y, float z)
    {
        _thing.Transform.Euler = new(90, 0, 0);
        _thing.Add(new Rotator { dir = Vector3.Up, mul = 90, space = space });
        _stage.Run(1);

        AssertNear(new(x, y, z), _thing.Transform.Forward);
    }

    [Fact]
    public void A_slow_starter_comes_up_to_its_speed_and_no_further()
    {
        var fan = _thing.Add(new RotatorCustom { dir = Vector3.Up, speed = 40, speedIncrPerSec = 40 });
        _stage.Run(2);
        fan.SetActive(false);
        _stage.Run(1);

        // The first second speeds up from 0 to 40 and covers 20 degrees, the next covers 40 at
        // full speed, and the third adds nothing because the fan is off.
        Assert.Equal(20 + 40, _thing.Transform.Euler.Y, tolerance: 1);
    }

    [Fact]
    public void A_sign_faces_its_target_and_the_camera_once_that_is_gone()
    {
        new SceneObject("Camera").Add<Camera>().Transform.Position = Vector3.Right * 5;
        var target = new SceneObject("Target");
        target.Transform.Position = Vector3.Forward * 5;

        _thing.Add(new LookAtTransform { target = target.Transform, mainCamera = true });
        // Already turned on being added, without a step. The forward axis points away from the
        // target, so the sign shows its back side along +z.
        AssertNear(-Vector3.Forward, _thing.Transform.Forward);

        target.Destroy();
        // The switch to the camera needs a frame after the target is destroyed.
        _stage.Step();
        AssertNear(-Vector3.Right, _thing.Transform.Forward);
    }

    [Fact]
    public void A_bobber_leaves_its_object_alone_until_it_is_first_switched_on()
    {
        var bobber = _thing.Add(new SinMover { additivePos = Vector3.Up, speed = MathF.PI });
        _stage.Step();
        _thing.Transform.Position = Vector3.Right;
        _stage.Step();
        AssertNear(Vector3.Right, _thing.Transform.Position);

        bobber.SetActiveMover(true);
        _stage.Run(0.5);
        // The swing is centred on the origin, where the object stood at the start, not on the
        // place it was moved to before switching on; otherwise x would be 1.
        AssertNear(Vector3.Up, _thing.Transform.Position);
    }

    [Fact]
    public void A_wheel_turns_with_the_way_that_it_travels()
    {
        _thing.Add(new RotateByAxisMovement
        {
            movementAxis = RotateByAxisMovement.Axis.Y,
            rotationValue = new(0, 90, 0),
        });
        // Gives the component a frame at the starting position, from which the travel is then
        // measured.
        _stage.Step();
        _thing.Transform.Position = new(5, 1, 0);
        _stage.Step(2);

        // One unit along y at 90 degrees per unit makes a quarter turn.
        AssertNear(Vector3.Right, _thing.Transform.Forward);
    }

    /// <summary>
    /// Each run adds 2 and is over after half a second. The second run begins at the original
    /// height and ends at 2 again, or at the current one and ends at 4.
    /// </summary>
    [Theory]
    [InlineData(false, 2)]
    [InlineData(true, 4)]
    public void A_timed_change_starts_over_unless_it_goes_on_from_where_it_is(bool useCurrentPos, float height)
    {
        _thing.Add(new TransformChangeWithTimeAction
        {
            updatePosition = true,
            additivePositionValue = new(0, 2, 0),
            posChangeTime = 0.5f,
            useCurrentPos = useCurrentPos,
            beginOnEnable = true,
        });
        _stage.Run(1);
        _thing.Reset();
        _stage.Run(1);

        AssertNear(new(0, height, 0), _thing.Transform.Position);
    }

    [Fact]
    public void Movers_end_on_the_last_point_of_their_path()
    {
        var end = new Vector3(4, 0, 0);
        var path = new SceneObject("Path").Add(new PathCurve { Anchors = [new(Vector3.Zero), new(end)] });
        var once = _thing.Add(new MoveByBazier { bezierCurve = path, lookAtDirection = true });
        var patrol = new SceneObject("Patrol")
            .Add(new MoveByBezierLoop { bezierCurve = path, speed = 2, loop = false });
        var arrivals = 0;
        once.onComplete.Add(() => arrivals++);
        once.BeginMovement();
        // A second call while under way must not lead to a second arrival.
        once.BeginMovement();
        _stage.Run(2);

        Assert.Equal(1, arrivals);
        AssertNear(end, _thing.Transform.Position);
        AssertNear(Vector3.Right, _thing.Transform.Forward);
        // Without looping, the patrol stays at the last point instead of returning to the first.
        AssertNear(end, patrol.Transform.Position);
    }

    [Fact]
    public void A_pose_is_carried_into_a_parent_and_back()
    {
        var parent = new TransformData(new(1, 2, 3), Quaternion.Euler(10, 70, 30), new(2, 3, 4));
        var local = new TransformData(new(1, 0, -1), Quaternion.Euler(0, 20, 0));
        _thing.Transform.SetTransformData(parent);
        var child = _thing.AddChild("Child").Transform;
        // The scene hierarchy works out the child's world pose here, which serves as the reference
        // for the calculated one. The uneven parent scale reveals a wrong order of scaling and
        // rotating.
        local.ApplyLocalTo(child);

        var world = parent.GetWorldTransform(local, useScale: true);

        AssertNear(child.Position, world.position);
        AssertNear(child.Forward, world.forward);
        Assert.Equal(local, parent.GetLocalTransform(world, useScale: true));
    }

    /// <summary>
    /// Five elements at three to a row leave two for the last one, which sit at -0.5 and 0.5
    /// instead of lining up under the first columns.
    /// </summary>
    [Fact]
    public void A_short_last_row_is_centred_by_itself() => Assert.Equal(
        [new(-1, 0, 0.5f), new(0, 0, 0.5f), new(1, 0, 0.5f), new(-0.5f, 0, -0.5f), new(0.5f, 0, -0.5f)],
        _thing.Transform.LineUpByPointWithCount(3, 5, elementDiameter: 1));

    /// <summary>
    /// Both objects overlap in either case; only the zone's tag decides whether the agent is
    /// noticed.
    /// </summary>
    [Theory]
    [InlineData("TriggerEnterZone", "in out")]
    [InlineData("Other", "")]
    public void An_agent_sets_off_the_zones_with_its_tag(string tag, string expected)
    {
        List<string> told = [];
        var place = new SceneObject("Zone") { Tag = tag };
        place.Add(new BoxCollider { Size = new(2), IsTrigger = true });
        place.Add<TriggerEnterZone>().onAgentEnter.Add(() => told.Add("in"));
        place.Require<TriggerEnterZone>().onAgentExit.Add(() => told.Add("out"));
        _thing.Add(new SphereCollider { Radius = 0.5f });
        _thing.Add<TriggerEnterAgent>();

        // The zone reaches 1 from the centre and the sphere 0.5, so the agent is clear of it at -5
        // and 5 and inside at 0.
        foreach (var x in new[] { -5, 0, 5 })
        {
            _thing.Transform.Position = new(x, 0, 0);
            _stage.Step(2);
        }

        Assert.Equal(expected, string.Join(' ', told));
    }

    [Fact]
    public void A_change_that_is_made_at_once_adds_up_in_its_enabled_channels_and_can_be_undone()
    {
        var change = _thing.Add(new TransformChangeWithTimeAction
        {
            updatePosition = true,
            additivePositionValue = new(0, 2, 0),
            additiveScaleValue = Vector3.One,
        });

        change.SetChangedTransform();
        change.SetChangedTransform();
        // Two calls add 2 + 2 in height. The scale value is ignored because only the position
        // channel is enabled.
        Assert.Equal(new TransformData(new Vector3(0, 4, 0)), _thing.Transform.GetTransformData());

        // Goes back to before the first change, not just one step.
        change.ResetToStartTransform();
        Assert.Equal(Vector3.Zero, _thing.Transform.Position);
    }

    [Fact]
    public void A_rotator_rests_goes_on_at_a_new_speed_and_returns_to_its_start()
    {
        var rotator = _thing.Add(new Rotator { dir = Vector3.Up, mul = 30 });
        _stage.Run(1);
        rotator.StopRot();
        _stage.Run(1);
        rotator.SetNewMul(60);
        rotator.EnableRot();
        _stage.Run(1);
        // 30 degrees in the first second, none while stopped and 60 in the third make a quarter
        // turn.
        AssertNear(Vector3.Right, _thing.Transform.Forward);

        rotator.SetStartRot();
        AssertNear(Vector3.Forward, _thing.Transform.Forward);
    }

    [Fact]
    public void Motions_rest_while_they_are_switched_off_and_can_begin_again()
    {
        var path = new SceneObject("Path")
            .Add(new PathCurve { Anchors = [new(Vector3.Zero), new(new Vector3(4, 0, 0))] });
        var bob = new SceneObject("Buoy").Add(new SinMovement { amplitude = Vector3.Up, speed = MathF.PI });
        var fade = _thing.Add(new SinFader { _canvasGroup = new Group(), targetAlpha = 0, speed = MathF.PI });
        var fan = new SceneObject("Fan").Add(new RotatorCustom { dir = Vector3.Up, speed = 90, constSpeed = true });
        var patrol = new SceneObject("Patrol").Add(new MoveByBezierLoop { bezierCurve = path, speed = 0.25f });
        var guest = new SceneObject("Guest").Add(new MoveByBazier { bezierCurve = path });
        fade.SetActiveScaler(true);
        _stage.Run(0.5);
        Assert.Equal(0, fade._canvasGroup!.Alpha, 0.01f);

        fade.SetActiveScaler(false);
        bob.SetActiveMovement(false);
        patrol.SetActive(false);
        // The reset returns the fan to its start but leaves it running, so three more seconds give
        // 270 degrees, not 315.
        fan.ResetRot();
        var stop = patrol.Transform.Position;
        _stage.Run(3);
        AssertNear(Vector3.Zero, bob.Transform.Position);
        // The patrol freezes where it was, whereas the buoy and the fader glide back to their rest
        // values.
        Assert.Equal(stop, patrol.Transform.Position);
        Assert.Equal(1, fade._canvasGroup!.Alpha, 0.001f);
        Assert.Equal(270, fan.Transform.Euler.Y, 0.5f);

        // Activating starts the path from its beginning instead of resuming at the stopping place.
        patrol.Activate();
        guest.SetEndPoint();
        _stage.Step();
        Assert.InRange(patrol.Transform.Position.X, 0, 0.1f);
        AssertNear(new Vector3(4, 0, 0), guest.Transform.Position);
    }
}
