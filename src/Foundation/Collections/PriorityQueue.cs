using System.Collections;

namespace Util.Helpers;

/// <summary>
/// Dequeues its smallest item first. It is a binary heap, unlike .NET's four-way one: that decides the order of equal
/// items, and so which of several equally short paths a unit takes.
/// </summary>
public sealed class PriorityQueue<T>(int capacity = 0) : IReadOnlyCollection<T> where T : IComparable<T>
{
    private readonly List<T> _elements = new(capacity);

    public int Count => _elements.Count;

    public bool Any() => Count > 0;

    public void Enqueue(T item)
    {
        _elements.Add(item);
        for (var at = Count - 1; at > 0 && IsLess(at, (at - 1) / 2); at = (at - 1) / 2) Swap(at, (at - 1) / 2);
    }

    public T Dequeue()
    {
        if (Count == 0) throw new InvalidOperationException("The priority queue is empty.");

        Swap(0, Count - 1);
        var result = _elements.RemoveAtAndReturnLast();
        for (var at = 0; ;)
        {
            var least = at;
            if (IsLess(2 * at + 1, least)) least = 2 * at + 1;
            if (IsLess(2 * at + 2, least)) least = 2 * at + 2;
            if (least == at) return result;

            Swap(at, least);
            at = least;
        }
    }

    /// <summary>Every item, in no useful order.</summary>
    public List<T>.Enumerator GetEnumerator() => _elements.GetEnumerator();

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private bool IsLess(int a, int b) => a < Count && _elements[a].CompareTo(_elements[b]) < 0;

    private void Swap(int a, int b) => (_elements[a], _elements[b]) = (_elements[b], _elements[a]);
}
