using System.Runtime.InteropServices;

namespace Grimhold.Engine.Collision;

/// <summary>Remembers who touched whom in the last step, and turns the difference to this one into notices.</summary>
internal sealed class TouchTracker
{
    private readonly List<Touch> _notices = [];
    private List<Pair> _before = [];
    private List<Pair> _now = [];

    /// <summary>Of the last step: exits, then entries, then stays, each in order of creation.</summary>
    public ReadOnlySpan<Touch> Notices => CollectionsMarshal.AsSpan(_notices);

    /// <summary>Each pair is added once a step.</summary>
    public void Add(ColliderId a, ColliderId b) => _now.Add(a.CompareTo(b) < 0 ? new Pair(a, b) : new Pair(b, a));

    public void Forget(ColliderId collider)
    {
        for (var i = _before.Count - 1; i >= 0; i--)
        {
            if (_before[i].Has(collider)) _before.RemoveAt(i);
        }
    }

    public void TellChanges()
    {
        _now.Sort();
        _notices.Clear();
        Tell(TouchPhase.Exit);
        Tell(TouchPhase.Enter);
        Tell(TouchPhase.Stay);

        (_before, _now) = (_now, _before);
        _now.Clear();
    }

    public void TellNothing() => _notices.Clear();

    /// <summary>Walks both sorted lists side by side, and reports the pairs of one phase.</summary>
    private void Tell(TouchPhase wanted)
    {
        var before = 0;
        var now = 0;
        while (before < _before.Count || now < _now.Count)
        {
            var order = now == _now.Count ? -1 : before == _before.Count ? 1 : _before[before].CompareTo(_now[now]);
            var pair = order <= 0 ? _before[before] : _now[now];
            var phase = order < 0 ? TouchPhase.Exit : order > 0 ? TouchPhase.Enter : TouchPhase.Stay;
            if (phase == wanted) _notices.Add(new Touch(pair.First, pair.Second, phase));

            if (order <= 0) before++;
            if (order >= 0) now++;
        }
    }

    private readonly record struct Pair(ColliderId First, ColliderId Second) : IComparable<Pair>
    {
        public bool Has(ColliderId collider) => First == collider || Second == collider;

        public int CompareTo(Pair other)
        {
            var order = First.CompareTo(other.First);
            return order != 0 ? order : Second.CompareTo(other.Second);
        }
    }
}
