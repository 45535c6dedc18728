namespace Grimhold.Tests;

public sealed class SequenceTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();
    private readonly Transform _box = new SceneObject("Box").Transform;
    private string _told = "";

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void Steps_begin_at_their_time_from_the_value_that_they_find_then()
    {
        UpAndOn().Join(_box.TweenLocalY(2, 1).SetEase(Ease.Linear)).IntervalInFront(0.5f).Insert(0.2f, Tell("a"));

        _stage.Step(29);
        Assert.Equal(("a", Vector3.Zero), (_told, _box.LocalPosition));
        _stage.Step(91);
        AssertNear(new Vector3(7, 1, 0), _box.LocalPosition, 0.01f);
        Assert.Equal("ab", _told);
    }

    [Theory]
    [InlineData(LoopMode.Again, 2, 10, "bb")]
    [InlineData(LoopMode.ToAndFro, 7, 0, "b")]
    public void A_sequence_loops_with_its_steps(LoopMode mode, float inSecondRound, float atEnd, string told)
    {
        UpAndOn().Loop(2, mode);

        _stage.Step(150);
        Assert.Equal(inSecondRound, _box.LocalPosition.X, 0.01f);
        _stage.Step(100);
        Assert.Equal((atEnd, told), (_box.LocalPosition.X, _told));
    }

    [Theory]
    [InlineData(false, "!")]
    [InlineData(true, "bc!")]
    public void Finishing_makes_the_calls_inside_only_when_asked(bool steps, string told)
    {
        var sequence = new Sequence().Append(UpAndOn().OnComplete(Tell("c"))).OnComplete(Tell("!"));
        _stage.Step(5);

        sequence.Finish(steps);
        Assert.Equal((10, told), (_box.LocalPosition.X, _told));
    }

    [Fact]
    public void A_call_may_stop_its_own_sequence()
    {
        var sequence = new Sequence();
        sequence.Call(sequence.Stop).Call(Tell("a")).Append(_box.TweenLocalX(1, 0)).OnComplete(Tell("!"));

        _stage.Step(2);
        Assert.Equal((0, ""), (_box.LocalPosition.X, _told));
    }

    [Fact]
    public void An_empty_sequence_completes_and_a_begun_one_takes_no_steps()
    {
        new Sequence().OnComplete(Tell("!"));
        var begun = new Sequence().Interval(0.1f);
        _stage.Step(1);

        begun.Call(Tell("late")).Append(_box.TweenLocalX(1, 0.1f));
        _stage.Step(30);
        Assert.Equal((0, "!"), (_box.LocalPosition.X, _told));
    }

    [Fact]
    public void A_sequence_skips_a_destroyed_target_and_ends_with_the_last()
    {
        var other = new SceneObject("Other");
        var mixed = new Sequence().Append(other.Transform.TweenScale(2, 0.1f)).Append(_box.TweenLocalX(1, 0.1f));
        var endless = new Sequence().Append(other.Transform.TweenScale(2, 0.1f)).Call(Tell("a")).Loop();
        other.Destroy();

        _stage.Step(30);
        Assert.Equal((true, false, ""), (mixed.IsComplete, endless.IsRunning, _told));
    }

    [Fact]
    public void A_loop_of_calls_makes_each_once_a_round_even_in_long_frames()
    {
        new Sequence().Call(Tell("a")).Interval(0.04f).Call(Tell("b")).Loop();

        _stage.Step(1);
        _stage.Step(1, 0.09f);
        Assert.Equal("ababa", _told);
    }

    /// <summary>To 4 in the first second, a call, then to 10 in the next.</summary>
    private Sequence UpAndOn() => new Sequence()
        .Append(_box.TweenLocalX(4, 1).SetEase(Ease.Linear))
        .Call(Tell("b"))
        .Append(_box.TweenLocalX(10, 1).SetEase(Ease.Linear));

    private Action Tell(string word) => () => _told += word;
}
