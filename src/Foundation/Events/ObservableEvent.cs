using R3;

namespace Util.Events;

/// <summary>An event with a value, for plain listeners and as a stream. The plain listeners are called first.</summary>
public sealed class ObservableEvent<T>
{
    private Action<T>? _actions;
    private Subject<T>? _subject;

    // These change the event in place, so that they work on fields and properties that are read-only.
    public void operator +=(Action<T> action) => _actions += action;

    public void operator -=(Action<T> action) => _actions -= action;

    public Observable<T> AsObservable() => _subject ??= new Subject<T>();

    /// <summary>Completes with the next value, inside the call that raises it.</summary>
    public Task<T> NextAsync()
    {
        var next = new TaskCompletionSource<T>();
        AsObservable().Take(1).Subscribe(next.SetResult);
        return next.Task;
    }

    /// <summary>Does nothing without listeners; an exception in a listener reaches the caller.</summary>
    public void SafeInvoke(T value)
    {
        _actions?.Invoke(value);
        _subject?.OnNext(value);
    }

    /// <summary>Drops every listener. Subscribers of the stream receive nothing more, not even completion.</summary>
    public void Clear()
    {
        _actions = null;
        _subject?.Dispose(callOnCompleted: false);
        _subject = null;
    }
}

/// <summary>
/// An event without a value, for plain listeners and as a stream. The plain listeners are called first.
/// </summary>
public sealed class ObservableEvent
{
    private readonly ObservableEvent<Unit> _stream = new();
    private Action? _actions;

    public void operator +=(Action action) => _actions += action;

    public void operator -=(Action action) => _actions -= action;

    public Observable<Unit> AsObservable() => _stream.AsObservable();

    /// <inheritdoc cref="ObservableEvent{T}.SafeInvoke"/>
    public void SafeInvoke()
    {
        _actions?.Invoke();
        _stream.SafeInvoke(Unit.Default);
    }

    /// <inheritdoc cref="ObservableEvent{T}.Clear"/>
    public void Clear()
    {
        _actions = null;
        _stream.Clear();
    }
}
