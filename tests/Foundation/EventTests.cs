/*
 * Checks events, callbacks and signals, mostly by writing what each listener hears into one log
 * and comparing its order. ObservableEvent serves plain delegates and an R3 stream side by side;
 * the other tests turn a callback, a signal or a stream into a task. Calls run on the test's own
 * thread, so results can be read straight after them.
 */
using R3;

namespace Grimhold.Tests;

public sealed class EventTests
{
    [Fact]
    public void Plain_listeners_hear_an_event_before_its_stream_and_nobody_after_clearing()
    {
        List<string> heard = [];
        var changed = new ObservableEvent<int>();
        // The stream subscribes first and is still heard second. Its end handler must stay silent
        // too: Clear drops the listener without completing the stream.
        changed.AsObservable().Subscribe(value => heard.Add($"stream {value}"), _ => heard.Add("end"));
        changed += value => heard.Add($"plain {value}");

        changed += Ignored;
        // Delegates made from the same method compare equal, so this removal finds the one added
        // above.
        changed -= Ignored;
        changed.SafeInvoke(1);
        changed.Clear();
        changed.AsObservable().Subscribe(value => heard.Add($"new {value}"));
        changed.SafeInvoke(2);

        Assert.Equal(["plain 1", "stream 1", "new 2"], heard);

        void Ignored(int value) => heard.Add("ignored");
    }

    [Fact]
    public void An_awaited_callback_ends_with_its_first_call()
    {
        Action<int>? callback = null;
        // Passed by ref because the callback is null at first and has to be replaced. The later
        // call with 7 must not disturb the result of 5.
        var called = ActionUtil.AwaitCall(ref callback);
        Assert.False(called.IsCompleted);

        callback.SafeInvoke(5);
        callback.SafeInvoke(7);

        Assert.Equal(5, called.Result);
    }

    [Fact]
    public void An_answer_given_inside_the_request_is_not_missed()
    {
        var bus = new SignalBus();
        bus.Declare<int>();
        bus.Declare<string>();
        // The answer is fired while the request is still being delivered, so FireAndSubscribe has
        // to listen for it before it fires.
        bus.Subscribe<int>(asked => bus.Fire($"got {asked}"));

        var answer = bus.FireAndSubscribe<int, string>(4);

        Assert.True(answer.IsCompleted);
        Assert.Equal("got 4", answer.Result);
    }

    [Fact]
    public void An_event_without_a_value_has_both_kinds_of_listeners_and_lets_them_go()
    {
        var heard = new List<string>();
        var closed = new ObservableEvent();
        closed.AsObservable().Subscribe(_ => heard.Add("stream"));
        closed += Hear;
        closed += Hear;
        // Hear was added twice and one removal takes away one entry, so plain is heard exactly
        // once.
        closed -= Hear;
        closed.SafeInvoke();
        Assert.Equal(["plain", "stream"], heard);

        closed.Clear();
        closed.SafeInvoke();
        Assert.Equal(2, heard.Count);

        void Hear() => heard.Add("plain");
    }

    [Fact]
    public void A_missing_callback_is_passed_over_and_a_present_one_gets_its_values_in_order()
    {
        var heard = "";
        Action none = null!;
        Action<int, string> two = (number, text) => heard += $"{number}{text}";
        Action<int, int, int> three = (a, b, c) => heard += $"{a}{b}{c}";
        using var cancelling = new CancellationTokenSource();
        var ended = new Subject<int>();

        none.SafeInvoke();
        ((IDisposable?)null).SafeDispose();
        two.SafeInvoke(1, "a");
        three.SafeInvoke(2, 3, 4);
        Assert.Equal("1a234", heard);
        Assert.Equal([5], new List<int>().Chain(list => list.Add(5)));
        // The lower bound is a little under 20 ms to allow for timer precision; the upper one
        // leaves room for a busy machine.
        Assert.InRange(((Action)(() => Thread.Sleep(20))).InvokeAndCalculateExecutionTime(), 19, 5_000);

        // Both tasks must exist before values flow. The first completes with the stream and keeps
        // the last value, 2; the second is cancelled before any value arrives.
        var (last, cancelled) = (ended.WithToken(default), ended.WithToken(cancelling.Token));
        cancelling.Cancel();
        ended.OnNext(1);
        ended.OnNext(2);
        ended.OnCompleted();
        Assert.Equal((2, true), (last.Result, cancelled.IsCanceled));
    }
}
