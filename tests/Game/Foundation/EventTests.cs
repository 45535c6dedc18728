/*
 * Checks three ways of listening: ObservableEvent with plain handlers and an R3 stream, a callback
 * turned into a task, and a request answered over SignalBus.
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
        // The stream subscribes first, so hearing "plain" first shows that the order comes from
        // SafeInvoke. Clear must not complete the stream, or "end" would be recorded.
        changed.AsObservable().Subscribe(value => heard.Add($"stream {value}"), _ => heard.Add("end"));
        changed += value => heard.Add($"plain {value}");

        changed.SafeInvoke(1);
        changed.Clear();
        changed.AsObservable().Subscribe(value => heard.Add($"new {value}"));
        changed.SafeInvoke(2);

        Assert.Equal(["plain 1", "stream 1", "new 2"], heard);
    }

    [Fact]
    public void An_awaited_callback_ends_with_its_first_call()
    {
        Action<int>? callback = null;
        // AwaitCall places its handler in the variable through ref; the later 7 can't replace the
        // result 5.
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
        bus.Subscribe<int>(asked => bus.Fire($"got {asked}"));

        // The answer is fired while the request is still being sent, so listening must begin
        // before firing.
        var answer = bus.FireAndSubscribe<int, string>(4);

        Assert.True(answer.IsCompleted);
        Assert.Equal("got 4", answer.Result);
    }
}
