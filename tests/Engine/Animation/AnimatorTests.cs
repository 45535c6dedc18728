/*
 * Runs one state machine on a small object with a single panel and checks states, times and the
 * panel's position. The machine has two layers: the lower one changes by triggers and Play, the
 * upper one by a flag, and it begins without weight. Each test gets a fresh copy of a template,
 * acts on the animator and lets the stage run. The panel rests at height 1, and clips move it from
 * there.
 */
namespace Grimhold.Tests;

public sealed class AnimatorTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();

    /// <summary>
    /// The order matters: the first state of a layer is where it begins, and what follows Layer
    /// belongs to layer 1. "Lock" works only from "Close", which lets a test leave the trigger
    /// waiting.
    /// </summary>
    private readonly StateMachine _machine = new StateMachine()
        .State("Open")
        .State("Close", new TransformClip(0.5f).Move("Panel", (0, Vector3.Zero), (1, new(0, 2, 0))))
        .State("Wave", new Clip(0.5f), then: "Open", speed: "WaveSpeed")
        .State("Locked")
        .OnTrigger("Close", to: "Close", fade: 0.2f)
        .OnTrigger("Lock", to: "Locked", from: "Close")
        .Layer(weight: 0)
        .State("Down")
        .State("Up", new TransformClip(1).Move("Panel", (0, new(4, 0, 0))))
        .OnFlag("IsUp", true, to: "Up", fade: 0)
        .OnFlag("IsUp", false, to: "Down", fade: 0);

    private readonly Animator _animator;
    private readonly Transform _panel;

    public AnimatorTests()
    {
        var menu = SceneObject.Template("Menu");
        menu.AddChild("Panel", new Vector3(0, 1, 0));
        _animator = menu.Add(new Animator { Machine = _machine }).Copy();
        // The panel is taken from the copy, since that is the one the animator moves.
        _panel = _animator.Object.ChildAt(0).Transform;
    }

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_trigger_changes_the_state_within_the_call_and_its_time_runs_on_beyond_the_end()
    {
        _stage.Step(10);
        _animator.Trigger("Close");
        Assert.Equal(new StateInfo("Close", 0, 0.5f), _animator.Current());

        _stage.Run(1);
        // Time counts in lengths of the clip: one second of a clip of 0.5 gives 2. The panel stays
        // at the clip's end, 1 + 2 = 3.
        Assert.Equal(2, _animator.Current().Time, 0.01f);
        Assert.Equal(new Vector3(0, 3, 0), _panel.LocalPosition);
    }

    [Theory]
    [InlineData(false, "Locked")]
    [InlineData(true, "Close")]
    public void A_trigger_that_fits_nothing_waits_until_it_does_or_is_reset(bool reset, string expected)
    {
        _animator.Trigger("Lock");
        _stage.Step(5);
        Assert.Equal("Open", _animator.Current().Name);

        if (reset) _animator.ResetTrigger("Lock");
        // Entering "Close" makes the waiting trigger fit, so the state moves on to "Locked" within
        // this very call.
        _animator.Play("Close");
        Assert.Equal(expected, _animator.Current().Name);

        _animator.Play("Close");
        // The trigger was used up or reset before, so "Close" now holds.
        Assert.Equal("Close", _animator.Current().Name);
    }

    /// <summary>
    /// The wait is what is left of the clip divided by both speeds. The offset is in seconds: 0.5 -
    /// 0.3 leaves 0.2.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 0, 0.5)]
    [InlineData(2, 1, 0, 0.25)]
    [InlineData(1, 0.5f, 0, 1)]
    [InlineData(1, 1, 0.3f, 0.2)]
    public void A_state_leads_on_when_its_clip_has_ended(float stateSpeed, float speed, float offset, double seconds)
    {
        _animator.Set("WaveSpeed", stateSpeed);
        _animator.Speed = speed;
        _animator.Play("Wave", offset: offset);

        Assert.Equal(seconds, _stage.RunUntil(() => _animator.Current().Name == "Open"), 0.02);
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void In_a_pause_only_real_time_plays_on(bool inRealTime, float time)
    {
        _animator.InRealTime = inRealTime;
        Time.Pause(_animator);
        _animator.Play("Close");
        _stage.Run(0.5);

        Assert.Equal(time, _animator.Current().Time, 0.01f);
    }

    [Fact]
    public void A_layer_lies_over_those_below_by_its_weight_and_a_flag_does_not_begin_its_state_anew()
    {
        _animator.Play("Close", offset: 0.5f);
        _animator.SetWeight(1, 0.25f);
        _animator.Set("IsUp", true);
        _stage.Run(0.5);
        // Setting the same value again must not restart "Up", whose time would otherwise be back
        // at 0.
        _animator.Set("IsUp", true);

        // A quarter of the upper layer is mixed in: 0.25 * 4 = 1 across, and 0.75 * 3 + 0.25 * 1 =
        // 2.5 in height.
        Assert.Equal(new Vector3(1, 2.5f, 0), _panel.LocalPosition);
        Assert.Equal(0.5f, _animator.Current(1).Time, 0.01f);
    }

    [Fact]
    public void A_fade_leads_from_the_old_pose_to_the_new_one_and_then_leaves_the_object_alone()
    {
        _animator.Play("Close", offset: 0.5f);
        _animator.Play("Open", fade: 1);
        _stage.Run(0.5);
        // Half way through the fade, the panel is midway between 3 from "Close" and its own 1.
        Assert.Equal(2, _panel.LocalPosition.Y, 0.01f);

        _stage.Run(1);
        _panel.LocalPosition = Vector3.One;
        _stage.Step();
        // Once the fade is over, "Open" has no clip and writes nothing, so a position set from
        // outside stays.
        Assert.Equal(Vector3.One, _panel.LocalPosition);
    }

    [Fact]
    public void Deactivating_returns_states_triggers_and_objects_to_their_beginning()
    {
        _animator.Play("Close");
        _stage.Run(1);
        _animator.Play("Locked", fade: 1);
        _animator.Trigger("Lock");
        _animator.Object.Restart();

        // A state without a clip reports a length of 1.
        Assert.Equal(new StateInfo("Open", 0, 1), _animator.Current());
        Assert.Equal(new Vector3(0, 1, 0), _panel.LocalPosition);
        _animator.Play("Close");
        // Had the trigger outlived the restart, this would be "Locked".
        Assert.Equal("Close", _animator.Current().Name);
    }

    [Fact]
    public void Unknown_names_are_logged_once_each_and_keep_nobody_waiting()
    {
        for (var i = 0; i < 3; i++)
        {
            _animator.Play("Dance");
            _animator.Trigger("Sing");
            // An unknown layer reports its time as 1, as if ended, so that code waiting for the
            // end goes on.
            Assert.Equal(1, _animator.Current(layer: 7).Time);
        }

        Assert.Equal("Open", _animator.Current().Name);
        // One warning each for the state, the trigger and the layer, not nine over the three
        // rounds.
        Assert.Equal(3, _stage.Lines.Count(line => line.Kind == LogKind.Warning));
    }
}
