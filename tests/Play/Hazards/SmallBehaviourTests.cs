/*
 * Tries small components one at a time on scene objects made by hand, without a room or a world
 * around them. Each test adds a component, lets the stage step or run, and then reads what the
 * component did to its object or which events it raised. The test framework makes a new instance
 * for each case, so each one starts its own stage and Dispose ends it.
 */
namespace Grimhold.Tests;

public sealed class SmallBehaviourTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// The countdown of 3 keeps its second beats through a pause but does not count those that fall
    /// into it. With a pause of 2.5 the beats at 1 and 2 are lost and those at 3, 4 and 5 count, so
    /// it ends at 5 and not at 5.5.
    /// </summary>
    [Theory]
    [InlineData(0, 3)]
    [InlineData(2.5, 5)]
    public void A_countdown_ends_once_and_only_on_a_whole_second(double pause, double end)
    {
        var clock = new SceneObject("Clock").Add(new CountDown { startTime = 3, cdText = AddLabel("") });
        var (start, ends, shown) = (Time.Now, new List<double>(), new List<string>());
        clock.onComplete.Add(() => ends.Add(Math.Round(Time.Now - start, 1)));
        // Reads the label inside the tick, so the new time must be written before the event is
        // raised; otherwise the first entry would be 00:03.
        clock.onTick.Add(_ => shown.Add(clock.cdText.Text));
        clock.ResetCD(updateText: true);
        clock.StartCD();
        // A second start while it runs must add neither ticks nor another end.
        clock.StartCD();

        clock.SetPaused(true);
        _stage.Run(pause);
        clock.SetPaused(false);
        _stage.Run(5);

        Assert.Equal([end], ends);
        Assert.Equal(["00:02", "00:01", "00:00"], shown);
    }

    /// <summary>
    /// The walker visits the area twice. Up to two stays count per visit, which makes 4; the
    /// cooldown of 5 swallows the second entry, 0.4 seconds after the first, but not its stays. A
    /// one-shot relay reports its entry and no stays, and a walker with the wrong tag causes
    /// nothing.
    /// </summary>
    [Theory]
    [InlineData(false, 0, "", 2, 4)]
    [InlineData(false, 5, "", 1, 4)]
    [InlineData(true, 0, "", 1, 0)]
    [InlineData(false, 0, Tags.Enemy, 0, 0)]
    public void A_relay_keeps_to_its_limits(bool oneShot, float cooldown, string tag, int entries, int stays)
    {
        var area = new SceneObject("Area");
        area.Add(new BoxCollider());
        var relay = area.Add(new TriggerEventRelay
        {
            oneShot = oneShot,
            reenterCooldown = cooldown,
            requiredTag = tag,
            limitStayEvents = true,
            maxStayEvents = 2,
        });
        var (entered, stayed) = (0, 0);
        relay.onEnter.Add(() => entered++);
        relay.onStay.Add(() => stayed++);
        var walker = new SceneObject("Walker") { Tag = Tags.Player };
        walker.Add(new SphereCollider());

        foreach (var x in new[] { 5, 0.1f, 5, 0.1f, 5 })
        {
            walker.Transform.Position = Vector3.Right * x;
            _stage.Run(0.2);
        }

        Assert.Equal((entries, stays), (entered, stayed));
    }

    /// <summary>
    /// No distances are set, so the component's own limits apply: 10 lies in the near range, 30 in
    /// the far one and 60 beyond both, where only culling hides the far version.
    /// </summary>
    [Theory]
    [InlineData(10, true, "near")]
    [InlineData(30, true, "far")]
    [InlineData(60, true, null)]
    [InlineData(60, false, "far")]
    public void An_effect_is_shown_in_the_version_for_its_distance(float distance, bool culls, string? shown)
    {
        var viewer = new SceneObject("Viewer") { Tag = Tags.Player };
        viewer.Add(new ClearData());
        viewer.Transform.Position = Vector3.Right * distance;
        var effect = new SceneObject("Effect");
        effect.Add(new DistanceLODParticles
        {
            referenceSource = DistanceLODParticles.ReferenceSource.Tag,
            lodLevel0Object = effect.AddChild("near"),
            lodLevel1Object = effect.AddChild("far"),
            cullBeyondLast = culls,
        });

        _stage.Step();

        // SingleOrDefault throws when both versions are active at once, so the check also covers
        // an overlap.
        Assert.Equal(shown, effect.Children.SingleOrDefault(version => version.IsActive)?.Name);
    }

    [Fact]
    public void Hiding_waits_in_real_time_at_each_showing_and_destruction_in_game_time()
    {
        var (hiding, doomed) = (new SceneObject("Hiding"), new SceneObject("Doomed"));
        hiding.Add(new DelayDisable());
        doomed.Add(new DelayDestroy());
        // Game time stands still from here, so only a delay in real time can pass. The object
        // hides after one second at both showings, which shows that the delay starts again with
        // each activation.
        Time.Pause(this);

        for (var showing = 0; showing < 2; showing++)
        {
            hiding.SetActive(true);
            Assert.Equal(1, _stage.RunUntil(() => !hiding.IsActive), 0.05);
        }

        Time.Release(this);
        // The doomed object has outlived two real seconds by now. Its own second begins to count
        // when the pause is released; had it run before, the wait would return about 0.
        Assert.Equal(1, _stage.RunUntil(() => doomed.IsGone), 0.05);
    }

    [Fact]
    public void Followers_take_only_what_they_are_told_to()
    {
        var leader = new SceneObject("Leader").Transform;
        // Only followPosition is switched on, so the leader's turn of 90 degrees must not reach
        // the mover. The turner is the reverse case and stays at zero.
        var mover = new SceneObject("Mover").Add(new CopyTransform { targetTransform = leader, followPosition = true });
        var turner = new SceneObject("Turner").Add(new CopyRotation { target = leader });

        leader.SetPose(Vector3.One, Quaternion.Euler(0, 90, 0));
        _stage.Step();

        Assert.Equal((Vector3.One, Quaternion.Identity), (mover.Transform.Position, mover.Transform.Rotation));
        Assert.Equal((Vector3.Zero, leader.Rotation), (turner.Transform.Position, turner.Transform.Rotation));
    }

    [Fact]
    public void Letters_stand_on_their_circle_in_reading_order_with_the_middle_towards_the_viewer()
    {
        var ring = new SceneObject("Ring").Add(new CircularTextMeshProXZ { Source = AddLabel("OOO"), Radius = 1 });
        _stage.Step();
        // The radius changes after the letters were laid out, so they have to be placed again at
        // distance 2.
        ring.Radius = 2;
        _stage.Step();

        // A letter is drawn in the plane of its outermost canvas, wherever its own transform is.
        var places = ring.FindAllBelow<Label>().ConvertAll(letter => Canvas.RootOf(letter.Object)!.Transform.Position);
        // Three equal letters stand left, middle and right. Rounding comes before the sign, since
        // a tiny float error in the middle one would otherwise count as -1 or 1.
        Assert.Equal([-1, 0, 1], places.Select(place => Math.Sign(MathF.Round(place.X, 2))));
        Assert.All(places, place => Assert.True(place.Z < 0 && MathF.Abs(place.Length() - 2) < 0.01f));
    }

    [Fact]
    public void A_demo_button_changes_its_look_with_each_click()
    {
        var label = AddLabel("Trail");
        var image = label.Object.AddElement("Face").Add(new Image());
        var demo = label.Object.Add(
            new DemoButton { Button = image.Object.Add(new Button()), Image = image, Text = label });
        _stage.Step();

        _stage.Press(demo.Button);

        // The button begins switched on, so one click turns it off, with the disabled text colour
        // and a face faded to 0.4.
        Assert.Equal((false, demo.DisabledTextColor, 0.4f), (demo.IsOn, label.Color, image.Color.A));
    }

    /// <summary>
    /// Each call makes a screen and canvas of its own, so labels from different calls share no
    /// parent.
    /// </summary>
    private static Label AddLabel(string text) =>
        new SceneObject("Screen").AddCanvas("Canvas").AddElement("Label").Sized(300).Add(new Label { Text = text });
}
