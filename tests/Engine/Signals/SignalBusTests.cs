/*
 * Checks in which order and to whom a SignalBus delivers. Each test gets a new bus on which the
 * constructor has declared Bell; Listen subscribes a named listener that writes "name stroke" to
 * _heard, and the tests compare that list after firing. The Stage is there for the errors that
 * handlers cause and for awaiting tasks.
 */
namespace Grimhold.Tests;

public sealed class SignalBusTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();
    private readonly SignalBus _bus = new();
    private readonly List<string> _heard = [];

    public SignalBusTests() => _bus.Declare<Bell>();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void Subscribers_that_come_leave_or_throw_during_a_signal_do_not_disturb_the_rest()
    {
        _stage.ExpectError("Deaf.");
        // Assigned only after the first handler has captured it, but before the first Fire, which
        // is when the handler reads it.
        IDisposable leaving = null!;
        _bus.Subscribe<Bell>(bell =>
        {
            if (bell.Stroke == 1) Listen("added");
            leaving.Dispose();
        });
        leaving = Listen("removed");
        _bus.Subscribe<Bell>(() => throw new InvalidOperationException("Deaf."));
        Listen("steady");

        _bus.Fire(new Bell(1));
        _bus.Fire(new Bell(2));

        // On stroke 1 "removed" is disposed before its turn and stays silent, "added" joins too
        // late, and the exception is logged without stopping "steady". Stroke 2 reaches "added" as
        // well, and disposing twice does no harm.
        Assert.Equal(["steady 1", "steady 2", "added 2"], _heard);
    }

    [Fact]
    public void The_type_hears_before_its_interface_and_an_inner_signal_is_delivered_in_full_first()
    {
        // Subscribed first yet heard last: handlers of the concrete type go before those of its
        // interface, whatever the order of subscription.
        _bus.Subscribe<ISound>(sound => _heard.Add($"sound {((Bell)sound).Stroke}"));
        _bus.Subscribe<Bell>(bell =>
        {
            if (bell.Stroke == 1) _bus.Fire(new Bell(2));
        });
        Listen("bell");

        _bus.Fire(new Bell(1));

        // Stroke 1 fires stroke 2 from within its first handler, so stroke 2 passes through both
        // listeners before "bell" hears stroke 1.
        Assert.Equal(["bell 2", "sound 2", "bell 1", "sound 1"], _heard);
    }

    [Fact]
    public void Declaring_again_keeps_the_subscribers_and_only_an_undeclared_signal_is_an_error()
    {
        void Absent(Bell bell) => _heard.Add("absent");
        Listen("first");
        _bus.Declare<Bell>();
        _bus.Subscribe<Bell>(Absent);
        _bus.Unsubscribe<Bell>(Absent);
        // Removing a handler that is no longer subscribed is allowed and does nothing.
        _bus.Unsubscribe<Bell>(Absent);

        _bus.Fire(new Bell(1));

        Assert.Equal(["first 1"], _heard);
        Assert.Throws<InvalidOperationException>(() => _bus.Fire("undeclared"));
    }

    [Fact]
    public void A_wait_for_the_next_signal_ends_with_it_or_with_its_token()
    {
        using var patience = new CancellationTokenSource();
        var (answered, abandoned) = (_bus.Next<Bell>(), _bus.Next<Bell>(patience.Token));

        patience.Cancel();
        _bus.Fire(new Bell(3));

        Assert.Equal(3, _stage.Await(answered).Stroke);
        Assert.True(abandoned.IsCanceled);
    }

    private IDisposable Listen(string name) => _bus.Subscribe<Bell>(bell => _heard.Add($"{name} {bell.Stroke}"));

    private interface ISound;

    private sealed record Bell(int Stroke) : ISound;
}
