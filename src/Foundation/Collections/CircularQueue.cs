/*
 * Wraps a queue in which dequeuing leaves Count unchanged, so a loop that dequeues until empty
 * would not end; Clear is what removes items. Enumeration passes once from head to tail, and
 * dequeuing during it invalidates the enumerator.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Util.Helpers;

/// <summary>A queue that puts each dequeued item back at its tail, so that the items cycle endlessly.</summary>
public sealed class CircularQueue<T> : IReadOnlyCollection<T>
{
    private readonly Queue<T> _queue;

    /// <summary>
    /// The capacity is an initial size, not a limit.
    /// </summary>
    public CircularQueue(int capacity) => _queue = new(capacity);

    public CircularQueue(IEnumerable<T> items) => _queue = new(items);

    public int Count => _queue.Count;

    public void Enqueue(T item) => _queue.Enqueue(item);

    /// <summary>
    /// From A, B, C it returns A and leaves B, C, A. Throws when empty.
    /// </summary>
    public T Dequeue()
    {
        var item = _queue.Dequeue();
        _queue.Enqueue(item);
        return item;
    }

    public bool TryDequeue([MaybeNullWhen(false)] out T item)
    {
        if (!_queue.TryDequeue(out item)) return false;

        _queue.Enqueue(item);
        return true;
    }

    public T Peek() => _queue.Peek();

    public bool TryPeek([MaybeNullWhen(false)] out T item) => _queue.TryPeek(out item);

    public void Clear() => _queue.Clear();

    public void CopyTo(T[] array, int index) => _queue.CopyTo(array, index);

    public IEnumerator<T> GetEnumerator() => _queue.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
