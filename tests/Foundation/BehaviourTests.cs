/*
 * Runs components, bounds, benchmarks and screen watching inside a simulated stage and checks what
 * is left after a known amount of time. xUnit builds a new instance for each case, so each starts
 * with its own stage and its own Thing, and Dispose ends that stage afterwards. A test typically
 * adds components to Thing, moves time on with Step or Run, and then reads the state. Many
 * expected values follow from the frame times passed in, so adding or dropping a step can shift
 * them.
 */
using Util.BenchmarkUtil;

namespace Grimhold.Tests;

public sealed class BehaviourTests : IDisposable
{
    /// <summary>
    /// Field initialisers run in the order written, so the stage is up before _thing is created.
    /// Keep this order.
    /// </summary>
    private readonly Stage _stage = Stage.Start();
    private readonly SceneObject _thing = new("Thing");

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void The_numbers_of_a_material_end_one_by_one_and_change_no_other_object()
    {
        var shared = new Material();
        var renderer = _thing.Add(new MeshRenderer { Material = shared });
        var change = _thing.Add(new MaterialPropertyChangeWithTime
        {
            materialPropertyFloatDatas =
                [new() { name = "a", endValue = 4 }, new() { name = "b", endValue = 4, time = 2 }],
        });
        var ends = 0;
        change.onComplete.Add(() => ends++);
        _stage.Step();
        change.BeginPropertiesChange();

        // At 1.5 s a has reached its 4, while b is at 4 * 1.5 / 2 = 3. onComplete waits for the
        // slowest entry, so ends is still 0.
        _stage.Run(1.5);
        Assert.Equal((4f, 0), (renderer.Material!.GetFloat("a"), ends));
        Assert.Equal(3, renderer.Material.GetFloat("b"), tolerance: 0.05);
        _stage.Run(1);
        // shared still reads 0 because the changes go to a material of the renderer's own.
        Assert.Equal((1, 0f), (ends, shared.GetFloat("a")));

        // Half of 8 after half a second fits a ramp that starts again from 0, not from the 4
        // already reached. StopAll freezes the value there and does not count as an ending, so
        // ends stays 1.
        change.BeginWithCustomSettings(new() { name = "a", endValue = 8 });
        _stage.Run(0.5);
        change.StopAll();
        _stage.Run(1);
        Assert.Equal(4, renderer.Material.GetFloat("a"), tolerance: 0.2);
        Assert.Equal((4f, 1), (renderer.Material.GetFloat("b"), ends));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_change_of_colour_ends_once_and_exactly_also_when_it_takes_no_time(float seconds)
    {
        var renderer = _thing.Add(new MeshRenderer { Material = new Material() });
        var change = _thing.Add(new MaterialColorChangeWithTime { endColor = Color.Black, time = seconds });
        var ends = 0;
        change.onComplete.Add(() => ends++);

        change.BeginColorChange();
        // With zero seconds, the extra 0.1 s must still bring the exact end colour and one call. A
        // repeat on a later frame would make ends 2.
        _stage.Run(seconds + 0.1);

        Assert.Equal((Color.Black, 1), (renderer.Material!.GetColor(change.key), ends));
    }

    [Fact]
    public void The_footprint_of_a_template_holds_its_turned_boxes_whole()
    {
        var wall = SceneObject.Template("Wall");
        // The footprint is given in the template's own space, so neither this position nor the
        // turn of 30 degrees may show in it.
        wall.Transform.SetPose(new(9, 0, 9), Quaternion.Euler(0, 30, 0));
        wall.Add(new BoxCollider { Size = new(2, 1, 2) });
        var turned = wall.AddChild("Turned", new(3, 0, 0));
        turned.Transform.LocalEuler = new(0, 180, 0);
        turned.Add(new BoxCollider { Size = new(2, 1, 4) });
        wall.AddChild("Hidden", active: false).Add(new SphereCollider { Radius = 50 });

        var footprint = wall.CalculateColliderBoundData();

        // In x the wall spans -1 to 1 and the turned box 2 to 4, together -1 to 4: centre 1.5,
        // size 5. In z the longer box gives -2 to 2. The inactive sphere of radius 50 adds
        // nothing.
        AssertNear(new(1.5f, 0, 0), footprint.Center);
        AssertNear(new(5, 1, 4), footprint.Size);
    }

    [Fact]
    public void A_footprint_is_remembered_for_each_mask_and_choice_of_triggers()
    {
        _thing.Layer = Layers.Wall;
        var trigger = _thing.Add(new SphereCollider { Radius = 1, IsTrigger = true });

        Assert.Equal(default, _thing.CalculateColliderBoundData());
        Assert.Equal(new(2), _thing.CalculateColliderBoundData(includeTriggers: true).Size);
        // Thing is on the Wall layer, so a mask of Floor finds nothing even with triggers
        // included.
        Assert.Equal(default, _thing.CalculateColliderBoundData(Layers.Mask(Layers.Floor), includeTriggers: true));
        // Resizing proves that the answer is remembered: a fresh measurement would give 10, not 2.
        trigger.Radius = 5;
        Assert.Equal(new(2), _thing.CalculateColliderBoundData(includeTriggers: true).Size);
    }

    [Fact]
    public void A_mesh_that_arrives_late_is_measured_and_smoothed()
    {
        var renderer = _thing.Add<MeshRenderer>();
        // An empty result must not be remembered here, or the mesh set below would stay
        // unmeasured.
        Assert.Equal(default, _thing.CalculateMeshBoundData());

        renderer.Mesh = new Mesh(
            [Corner(Vector3.Zero, Vector3.Up), Corner(Vector3.Zero, Vector3.Right), Corner(Vector3.One, Vector3.Up)],
            [0, 1, 2], []);

        Assert.Equal(Vector3.One, _thing.CalculateMeshBoundData().Size);
        // Corners 0 and 1 share a position, so up and right are merged into (1, 1, 0) and
        // normalised. Corner 2 stands alone and keeps its own normal.
        AssertNear(new Vector3(1, 1, 0).Normalized(), OutlineSmoothNormals.Of(renderer.Mesh)[1]);
        AssertNear(Vector3.Up, OutlineSmoothNormals.Of(renderer.Mesh)[2]);

        static MeshVertex Corner(Vector3 at, Vector3 normal) =>
            new() { Position = at, Normal = MeshVertex.PackNormal(normal) };
    }

    [Fact]
    public void The_neighbours_of_every_corner_lie_along_z_then_x_then_y()
    {
        // The box is centred on the origin, so the neighbour along an axis is the same corner with
        // that coordinate negated.
        var box = new BoundData(_thing.Transform, Vector3.Zero, Vector3.One);
        var neighbours = new Vector3[3];
        foreach (var type in Enum.GetValues<CornerType>())
        {
            var corner = box.GetCorner(type);
            box.GetOpposingCorners(type, neighbours);

            Assert.Equal(
                [corner.CopyWithZ(-corner.Z), corner.CopyWithX(-corner.X), corner.CopyWithY(-corner.Y)], neighbours);
        }
    }

    [Fact]
    public void An_animation_is_triggered_once_for_each_showing()
    {
        var machine = new StateMachine()
            .State("Idle").State("Popping", new Clip(0.5f), then: "Idle").OnTrigger("Pop", "Popping", from: "Idle");
        var animator = _thing.Add(new Animator { Machine = machine });
        _thing.Add(new TriggerAnimationOnStart { triggerKey = "Pop" });

        for (var showing = 0; showing < 2; showing++)
        {
            // This step lets the component start and pull the trigger. The 0.75 s below outlast
            // the clip of 0.5 s, so the machine falls back to Idle.
            _stage.Step();
            Assert.Equal("Popping", animator.Current().Name);
            _stage.Run(0.75);
            Assert.Equal("Idle", animator.Current().Name);
            // Restart counts as a new showing, so the second round must trigger again.
            _thing.Restart();
        }
    }

    [Fact]
    public void Physics_stepped_by_a_controller_runs_once_in_a_frame_and_again_by_itself_without_it()
    {
        var controller = _thing.Add<PhysicsSimulateController>();
        var steps = new SceneObject("Counter").Add<StepCounter>();
        // The sphere on Thing lies inside this trigger box, which gives the counter one call for
        // each physics step.
        steps.Object.Add(new BoxCollider { Size = new(9), IsTrigger = true });
        _thing.Add(new SphereCollider { Radius = 0.5f });
        _thing.Add(new Body { IsMovedByHand = true });
        _stage.Step(3);
        steps.Count = 0;
        _stage.Step(3, dt: 0.05);
        Assert.Equal(3, steps.Count);

        // The controller sits on Thing, so the sphere and the body go with it. One frame later
        // automatic stepping must be on again.
        controller.Object.Destroy();
        _stage.Step();
        Assert.True(Physics.AutoStep);
    }

    [Fact]
    public void The_screen_is_still_watched_after_a_restart()
    {
        List<Vector2> ratios = [];
        // This size is the base of the first ratio: 250 / 500 = 0.5 and 2000 / 1000 = 2. The
        // second compares with 250 by 2000 and gives 4 and 0.25.
        Screen.Resize(500, 1000);
        ScreenUtilities.Instance.OnScreenResolutionChanged += () => ratios.Add(ScreenUtilities.Instance.ScreenRatios);
        Scenes.Register("Next", _ => { });
        // The ratio listener was added before this scene change and must still be called after it.
        _stage.Await(Scenes.Load("Next"));

        var turns = 0;
        ScreenUtilities.Instance.OnOrientationChanged += () => turns++;
        Screen.Resize(250, 2000);
        // Each size gets its own frames, so the two changes are noticed separately. The first
        // leaves the screen upright; the second turns it.
        _stage.Step(2);
        Screen.Resize(1000, 500);
        _stage.Step(2);

        Assert.Equal([new(0.5f, 2), new(4, 0.25f)], ratios);
        Assert.Equal((1, true), (turns, ScreenUtilities.Instance.IsLandscape));
    }

    [Fact]
    public void A_timed_benchmark_ends_by_itself_with_the_lower_of_its_middle_rates()
    {
        _stage.Step();
        var ends = 0;
        var run = new Benchmark(0.2f, _ => ends++);
        // Frames of 0.1, 0.033, 0.05 and 0.025 s add up to 0.208 s and pass the limit of 0.2 at
        // the fourth. The frame at 60 is therefore not counted, and Stop does not call back again.
        foreach (var rate in new[] { 10, 30, 20, 40, 60 }) _stage.Step(dt: 1.0 / rate);
        run.Stop();

        Assert.Equal((1, 4f), (ends, run.ElapsedFrames));
        // Sorted, the rates are 10, 20, 30 and 40. With an even count the lower middle one is
        // taken, not the mean of 25.
        Assert.Equal(20, run.MedianFps, tolerance: 0.01);
        Assert.Equal([10, 30, 20, 40], run.FpsValues.Select(rate => MathF.Round(rate)));
        Assert.Equal((40, 0), (MathF.Round(run.CurrentFps), run.CurrentDrawCalls + run.DrawCallValues.Count));
    }

    [Fact]
    public void Each_scene_is_reported_when_the_next_takes_over_and_none_after_the_end()
    {
        var first = Scenes.Active.Name;
        Scenes.Register("Second", _ => { });
        Scenes.Register("Third", _ => { });
        BenchmarkHandler.Initialize();

        _stage.Await(Scenes.Load("Second"));
        // Once disposed, the handler must let the change to Third pass in silence, although Second
        // was running.
        BenchmarkHandler.Dispose();
        _stage.Await(Scenes.Load("Third"));

        var report = Assert.Single(_stage.Lines, line => line.Text.StartsWith("Benchmark result"));
        Assert.StartsWith($"Benchmark result for {first}:\nMean Fps: ", report.Text);
    }

    [Fact]
    public void The_outline_of_a_box_has_each_edge_once()
    {
        List<(Vector3 Middle, float Length)> edges = [];

        // An edge is kept as midpoint and length, so one drawn again from its other end would
        // count as a duplicate. Extents of 1 make sides of 2.
        new BoundData(_thing.Transform, Vector3.Zero, Vector3.One)
            .DrawGizmoBox((from, to) => edges.Add(((from + to) / 2, from.Distance(to))));

        Assert.Equal((12, 12), (edges.Count, edges.Distinct().Count()));
        Assert.All(edges, edge => Assert.Equal(2, edge.Length));
    }

    [Fact]
    public void The_corners_of_a_box_stay_where_they_were_measured_and_its_centre_follows()
    {
        var box = new BoundData(_thing.Transform, Vector3.Right, new(1, 2, 3));
        // Moving the transform after the box was made tells the two apart: Center follows to (1,
        // 5, 0), while the corner stays at (1 + 1, 0 + 2, 0 + 3).
        _thing.Transform.Position = new(0, 5, 0);

        Assert.Equal((new(1, 5, 0), new(1, 2, 3)), (box.Center, box.Extents));
        Assert.Equal(new(2, 2, 3), box.Corners[(int)CornerType.TopRightFront]);
    }

    [Fact]
    public void Effects_are_switched_together_and_pass_over_the_modules_that_they_lack()
    {
        Effect[] effects = [_thing.Add<Effect>(), _thing.Add<Effect>()];
        // The first effect is left without an attractor, so GetModules has one to skip.
        effects[1].Attractor = new Attractor();

        effects.SetEmission(false);

        Assert.All(effects, effect => Assert.False(effect.EmissionEnabled));
        Assert.Same(effects[1].Attractor, Assert.Single(effects.GetModules<Attractor>()));
    }

    /// <summary>
    /// Makes physics steps countable from outside. OnTriggerStay comes once a step for each
    /// overlapping collider, so Count equals the steps only while a single collider lies in the
    /// box.
    /// </summary>
    private sealed class StepCounter : SceneComponent
    {
        public int Count;

        protected override void OnTriggerStay(Collider other) => Count++;
    }
}
