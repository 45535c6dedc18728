/*
 * Steps through its own list of objects, one of which is current. Next, Previous and Set work out
 * an index for SetIndex, which updates Cursor and CurrentObject before it calls
 * OnCurrentObjectChanged. Built from an empty sequence, it has no current object and the cursor
 * stays at -1.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Util.Helpers;

/// <summary>A fixed list with a cursor that wraps around in both directions. A step returns whether it moved.</summary>
public class ObjectQueue<T> : IReadOnlyCollection<T>, IDisposable where T : class
{
    protected readonly List<T> ObjectList;

    public ObjectQueue(IEnumerable<T> objects)
    {
        ObjectList = [.. objects];
        // Selects the first object, and so calls OnCurrentObjectChanged before a derived class's
        // constructor body has run.
        Next();
    }

    public IReadOnlyList<T> Objects => ObjectList;

    public int Count => ObjectList.Count;

    public int Cursor { get; private set; } = -1;

    public T? CurrentObject { get; private set; }

    public bool Next() => Count > 0 && SetIndex((Cursor + 1) % Count);

    /// <summary>
    /// Adding Count keeps the remainder from going negative: from 0 of 3 it gives 2.
    /// </summary>
    public bool Previous() => Count > 0 && SetIndex((Cursor + Count - 1) % Count);

    public bool Set(T target) => ObjectList.IndexOf(target) is var index and >= 0 && SetIndex(index);

    public bool TryGetElementAt(int index, [NotNullWhen(true)] out T? element) =>
        (element = index < Count ? ObjectList[index] : null) is not null;

    public void CopyTo(T[] array, int index) => ObjectList.CopyTo(array, index);

    public void Dispose()
    {
        ObjectList.Clear();
        CurrentObject = null;
    }

    public IEnumerator<T> GetEnumerator() => ObjectList.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    protected virtual void OnCurrentObjectChanged()
    {
    }

    private bool SetIndex(int index)
    {
        // With a single object, a step wraps onto itself and reports no move.
        if (index == Cursor && CurrentObject is not null) return false;

        Cursor = index;
        CurrentObject = ObjectList[index];
        OnCurrentObjectChanged();
        return true;
    }
}
