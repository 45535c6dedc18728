/*
 * Keeps the handlers of one signal type and calls them one after another. Add wraps a handler in a
 * subscription; disposing that, directly or through Remove, takes it out again. A handler added
 * during a delivery is not part of that delivery, while one disposed before its turn is skipped,
 * because its Handler is null by then.
 */
namespace Grimhold.Engine;

/// <summary>The subscribers of one signal type, in the order in which they came.</summary>
internal sealed class SignalChannel
{
    // Replaced on each change, so that a delivery under way keeps the list it began with.
    private Subscription[] _subscriptions = [];

    public IEnumerable<Delegate> Handlers => _subscriptions.Select(subscription => subscription.Handler!);

    public IDisposable Add<T>(Delegate handler)
    {
        var subscription = new Subscription<T>(this, handler);
        _subscriptions = [.. _subscriptions, subscription];
        return subscription;
    }

    /// <summary>
    /// Delegates are equal by target and method, so a handler added twice needs two calls; an
    /// unknown one is ignored.
    /// </summary>
    public void Remove(Delegate handler) => Array.Find(_subscriptions, s => handler.Equals(s.Handler))?.Dispose();

    public void Deliver<TSignal>(TSignal signal) where TSignal : notnull
    {
        foreach (var subscription in _subscriptions)
        {
            try
            {
                // A struct signal fails this test for an Action of its interface, since variance
                // covers reference types only; Call then boxes and casts it.
                if (subscription.Handler is Action<TSignal> exact) exact(signal);
                else if (subscription.Handler is Action plain) plain();
                else if (subscription.Handler is not null) subscription.Call(signal);
            }
            catch (Exception error)
            {
                Log.Exception(error, $"A subscriber of {signal.GetType().Name}");
            }
        }
    }

    private abstract class Subscription(SignalChannel channel, Delegate handler) : IDisposable
    {
        public Delegate? Handler { get; private set; } = handler;

        public abstract void Call(object signal);

        public void Dispose()
        {
            if (Handler is null) return;

            Handler = null;
            channel._subscriptions = Array.FindAll(channel._subscriptions, other => other != this);
        }
    }

    private sealed class Subscription<T>(SignalChannel channel, Delegate handler) : Subscription(channel, handler)
    {
        public override void Call(object signal) => ((Action<T>)Handler!)((T)signal);
    }
}
