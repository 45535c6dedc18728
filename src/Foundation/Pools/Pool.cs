namespace PoolingSystem.source.Bases;

/// <summary>Keeps objects for reuse. With a maximum size, a full pool disposes a busy object to free a slot.</summary>
public class Pool<T0>(
    Func<T0> createMethod, Action<T0>? disposeMethod = null, Action<T0>? onGet = null, Action<T0>? onReleased = null,
    int capacity = 0, int maxSize = 0)
    : PoolCore<T0>(disposeMethod, onGet, onReleased, capacity, maxSize), IFactory<T0>
    where T0 : class
{
    /// <summary>The object released last, or a new one. A failure is logged and gives null.</summary>
    public T0? GetObject() => Take(static create => create(), createMethod);
}
