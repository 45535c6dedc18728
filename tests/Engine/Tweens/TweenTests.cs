namespace Grimhold.Tests;

public sealed class TweenTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();
    private readonly SceneObject _box = new("Box");
    private int _calls;

    private Transform Box => _box.Transform;

    private float X => Box.LocalPosition.X;

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_tween_eases_out_from_the_value_that_it_finds_after_its_delay()
    {
        Box.TweenLocalX(10, 1).SetDelay(0.5f).OnComplete(Count);
        _stage.Step(10);
        Box.LocalPosition = new Vector3(2, 0, 0);

        _stage.Step(50);
        Assert.Equal(8, X, 0.01f);
        _stage.Step(30);
        Assert.Equal((10, 1), (X, _calls));
    }

    [Theory]
    [InlineData(LoopMode.Again, 1, 4)]
    [InlineData(LoopMode.ToAndFro, 3, 0)]
    [InlineData(LoopMode.AddUp, 5, 8)]
    public void Rounds_follow_each_other_by_their_mode(LoopMode mode, float inSecondRound, float atEnd)
    {
        Box.TweenLocalX(4, 2).SetEase(Ease.Linear).Speed(2).Loop(2, mode).OnComplete(Count);

        _stage.Step(75);
        Assert.Equal((inSecondRound, 0), (MathF.Round(X, 2), _calls));
        _stage.Step(100);
        Assert.Equal((atEnd, 1), (X, _calls));
    }

    [Fact]
    public void In_a_pause_only_tweens_in_real_time_go_on()
    {
        Box.TweenLocalX(1, 0.1f);
        Box.TweenLocalY(1, 0.1f).InRealTime();
        Time.Pause(this);

        _stage.Step(10);
        Assert.Equal(Vector3.Up, Box.LocalPosition);
    }

    [Fact]
    public void Of_two_tweens_on_one_value_the_later_begun_wins()
    {
        Box.TweenLocalX(-10, 1).SetDelay(0.2f);
        Box.TweenLocalX(10, 2);

        _stage.Step(70);
        Assert.True(X < -9, $"at {X}");
    }

    [Fact]
    public void An_awaited_tween_that_is_stopped_answers_false_and_calls_nothing()
    {
        var tween = Box.TweenLocalX(10, 1).OnComplete(Count);
        var wait = tween.AsTask();
        _stage.Step(30);
        var stoppedAt = X;

        tween.Stop();
        Assert.True(wait.IsCompleted);
        Assert.False(wait.Result);
        tween.Finish();
        _stage.Step(60);
        Assert.Equal((stoppedAt, 0), (X, _calls));
    }

    [Theory]
    [InlineData(1, 10)]
    [InlineData(Tween.Endless, 10)]
    [InlineData(2, 0)]
    public void Finishing_sets_the_end_and_completes_once(int rounds, float end)
    {
        var tween = Box.TweenLocalX(10, 1).SetDelay(3).Loop(rounds, LoopMode.ToAndFro).OnComplete(Count);
        var wait = tween.AsTask();

        Tween.Finish(Box);
        tween.Finish();
        _stage.Step(5);
        Assert.Equal((end, 1, true), (X, _calls, wait.IsCompletedSuccessfully && wait.Result));
    }

    [Fact]
    public void A_tween_that_finishes_itself_from_its_own_calls_completes_once()
    {
        var (first, second) = (Box.TweenLocalX(10, 1), Box.TweenLocalY(10, 0.1f));
        first.OnUpdate(() => first.Finish()).OnComplete(Count);
        second.OnComplete(() => second.Finish()).OnComplete(Count);

        _stage.Step(10);
        Assert.Equal((10, 2), (X, _calls));
    }

    [Fact]
    public void A_tween_outlasts_the_hiding_of_its_target_and_ends_silently_with_its_destruction()
    {
        var wait = Box.TweenLocalX(10, 1).OnComplete(Count).AsTask();
        var call = Tween.Delay(1, Count).EndWith(_box);
        _box.SetActive(false);
        _stage.Step(30);
        Assert.True(X > 7);

        _box.Destroy();
        _stage.Step(60);
        Assert.True(wait.IsCompleted);
        Assert.Equal((false, false, 0), (wait.Result, call.IsRunning, _calls));
    }

    [Fact]
    public void Stopping_by_name_or_target_leaves_the_others()
    {
        Tween[] tweens = [Box.TweenScale(2, 1), Tween.Delay(1, Count).Named("bar"), Tween.Delay(1, Count)];
        Tween.Stop(Box);
        Tween.Stop("bar");
        Assert.Equal([false, false, true], tweens.Select(tween => tween.IsRunning));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(10)]
    public void Punches_and_shakes_move_and_end_exactly_where_they_began(int vibrato)
    {
        var start = new Vector3(0.3f, 1.7f, 0.9f);
        (Box.LocalScale, Box.LocalPosition) = (start, start);
        Box.PunchScale(Vector3.One, 0.5f, vibrato);
        Box.ShakePosition(Vector3.One, 0.5f, vibrato);

        _stage.Step(3);
        Assert.True(Box.LocalScale.X > start.X && Box.LocalPosition != start);
        _stage.Step(30);
        Assert.Equal((start, start), (Box.LocalScale, Box.LocalPosition));
    }

    [Fact]
    public void A_scene_load_finishes_transitions_and_stops_the_rest()
    {
        _box.KeepAcrossScenes();
        Box.TweenLocalX(10, 5).AsTransition().OnComplete(() => Box.TweenLocalZ(3, 5).AsTransition());
        var other = Tween.Delay(5, Count);

        _stage.Await(Scenes.Load(nameof(Stage)));
        Assert.Equal((new Vector3(10, 0, 3), false, 0), (Box.LocalPosition, other.IsRunning, _calls));
    }

    [Fact]
    public void A_tween_that_fails_is_logged_and_the_others_go_on()
    {
        _stage.ExpectError("broken");
        var failing = Tween.Number(0, 1, 1, _ => throw new InvalidOperationException("broken"));
        Tween.Delay(0, Count);

        _stage.Step(2);
        Assert.Equal((false, 1), (failing.IsRunning, _calls));
    }

    [Fact]
    public void A_call_that_fails_keeps_no_later_one_of_the_same_tween_from_being_made()
    {
        _stage.ExpectError("IOException");

        Box.TweenLocalX(1, 1).OnComplete(() => throw new IOException()).OnComplete(Count).Finish();

        Assert.Equal(1, _calls);
    }

    [Fact]
    public void Tweens_of_a_renderer_leave_its_material_alone_and_those_of_a_material_reach_named_values()
    {
        var material = new Material();
        var renderer = _box.Add(new MeshRenderer { Material = material });
        var red = new Color(1, 0, 0);

        renderer.TweenOpacity(0, 1);
        renderer.TweenTint(red, 1);
        material.TweenFloat("Glow", 4, 1);
        material.TweenColor(nameof(Material.Paint), red, 1);
        _stage.Run(0.5);

        Assert.Equal(0.25f, renderer.Values.Opacity, 0.001f);
        Assert.Equal(3, material.GetFloat("Glow"), 0.001f);
        _stage.Run(0.5);
        Assert.Equal((red, Color.White), (renderer.Values.Tint, renderer.Values.Paint));
        Assert.Equal((Color.White, red, 1f), (material.Tint, material.Paint, material.Opacity));
    }

    private void Count() => _calls++;
}
