using System.Runtime.InteropServices;

namespace Grimhold.Engine;

/// <summary>
/// The components that have one hook, by hook order and then by their place in the tree. Removal needs no search: a
/// component that leaves changes its ticket, and the stale entry is swept out later.
/// </summary>
internal sealed class HookList(Hook hook)
{
    private readonly List<Entry> _entries = [];
    private readonly List<Entry> _newcomers = [];
    private bool _hasVoidEntries;

    public bool HasNewcomers => _newcomers.Count > 0;

    /// <summary>It is called from the next run on.</summary>
    public void Add(SceneComponent component) => _newcomers.Add(new Entry(component, component.Ticket));

    public void Run()
    {
        if (_hasVoidEntries || HasNewcomers) Tidy();

        foreach (var entry in CollectionsMarshal.AsSpan(_entries))
        {
            if (entry.IsVoid) _hasVoidEntries = true;
            else if (hook == Hook.Started) entry.Component.Start();
            else entry.Component.Call(hook);
        }
    }

    public void Clear()
    {
        _entries.Clear();
        _newcomers.Clear();
    }

    private void Tidy()
    {
        _entries.RemoveAll(static entry => entry.IsVoid);
        _hasVoidEntries = false;
        foreach (var entry in _newcomers)
        {
            if (!entry.IsVoid) _entries.Insert(PlaceFor(entry.Component), entry);
        }

        _newcomers.Clear();
    }

    private int PlaceFor(SceneComponent component)
    {
        var (low, high) = (0, _entries.Count);
        if (high == 0 || Compare(_entries[^1].Component, component) <= 0) return high;

        while (low < high)
        {
            var middle = (low + high) / 2;
            if (Compare(_entries[middle].Component, component) <= 0) low = middle + 1;
            else high = middle;
        }

        return low;
    }

    private static int Compare(SceneComponent a, SceneComponent b)
    {
        if (a.Kind.Order != b.Kind.Order) return a.Kind.Order.CompareTo(b.Kind.Order);
        if (a.Object != b.Object) return SceneObject.CompareInTree(a.Object, b.Object);

        return a.Object.Components.IndexOf(a) - a.Object.Components.IndexOf(b);
    }

    private readonly record struct Entry(SceneComponent Component, int Ticket)
    {
        public bool IsVoid => Component.Ticket != Ticket;
    }
}
