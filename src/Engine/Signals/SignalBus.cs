namespace Grimhold.Engine;

/// <summary>Delivers signals, inside <see cref="Fire{T}(T)"/>, to whoever subscribed to their type.</summary>
public sealed class SignalBus
{
    private readonly Dictionary<Type, SignalChannel> _channels = [];

    // For each declared type: its own channel, then those of its interfaces.
    private readonly Dictionary<Type, SignalChannel[]> _routes = [];

    internal IEnumerable<(Type Signal, Delegate Handler)> Subscribers =>
        from pair in _channels from handler in pair.Value.Handlers select (pair.Key, handler);

    public void Declare<T>() where T : notnull =>
        _routes[typeof(T)] = [ChannelOf(typeof(T)), .. typeof(T).GetInterfaces().Select(ChannelOf)];

    /// <summary>Fires a signal that carries nothing.</summary>
    public void Fire<T>() where T : notnull, new() => Fire(new T());

    public void Fire<T>(T signal) where T : notnull
    {
        var type = typeof(T).IsValueType ? typeof(T) : signal.GetType();
        if (!_routes.TryGetValue(type, out var route) && !_routes.TryGetValue(typeof(T), out route))
            throw new InvalidOperationException($"The signal {type.Name} was fired, but nobody declared it.");

        foreach (var channel in route) channel.Deliver(signal);
    }

    /// <summary>Listens to a signal type, or to every signal that implements an interface.</summary>
    public IDisposable Subscribe<T>(Action<T> handler) => ChannelOf(typeof(T)).Add<T>(handler);

    public IDisposable Subscribe<T>(Action handler) => ChannelOf(typeof(T)).Add<T>(handler);

    public void Unsubscribe<T>(Action<T> handler) => ChannelOf(typeof(T)).Remove(handler);

    public void Unsubscribe<T>(Action handler) => ChannelOf(typeof(T)).Remove(handler);

    /// <summary>The next signal of the type. Ask before you cause it.</summary>
    public async Task<T> Next<T>(CancellationToken token = default)
    {
        var arrival = new TaskCompletionSource<T>();
        using var subscription = Subscribe<T>(signal => arrival.TrySetResult(signal));
        using var cancellation = token.Register(() => arrival.TrySetCanceled(token));
        return await arrival.Task;
    }

    /// <summary>The signals of a type as a stream.</summary>
    public R3.Observable<T> Stream<T>() => R3.Observable.Create<T>(observer => Subscribe<T>(observer.OnNext));

    private SignalChannel ChannelOf(Type type)
    {
        if (!_channels.TryGetValue(type, out var channel)) _channels[type] = channel = new SignalChannel();
        return channel;
    }
}

/// <summary>Lets an installer declare its signals on the one bus that all containers share.</summary>
public static class SignalInstalling
{
    public static void InstallSignalBus(this Container container) => container.Bind<SignalBus>().UnlessBound();

    public static void DeclareSignal<T>(this Container container) where T : notnull
    {
        container.InstallSignalBus();
        container.Resolve<SignalBus>().Declare<T>();
    }
}
