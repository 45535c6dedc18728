using System.Runtime.InteropServices;

namespace Grimhold.Engine.Wayfinding;

/// <summary>The path of one agent to a goal of its own.</summary>
internal sealed class OwnRoute(CellGrid grid) : IRoute
{
    /// <summary>How far ahead on its path the agent looks, in cells.</summary>
    private const int LookAhead = 48;

    /// <summary>How far it may be pushed back and still find its way again, in cells.</summary>
    private const int LookBack = 8;

    private readonly List<int> _way = [];
    private Vector2 _end;
    private int _aim;
    private bool _isPartial;

    /// <summary>Where the agent was sent. NaN at first, which equals no position.</summary>
    public Vector3 Wanted { get; private set; } = new(float.NaN);

    /// <summary>Where the path ends. That is elsewhere if the wanted place can't be reached.</summary>
    public Vector3 Goal => IsSought ? Wanted : _end.ToWorld(grid.HeightAt(_end));

    /// <summary>True while a new path is being searched for; meanwhile the agent follows the old one.</summary>
    public bool IsSought { get; private set; }

    public void LeadTo(Vector3 place)
    {
        IsSought |= place != Wanted;
        Wanted = place;
    }

    public void Take(PathSearch search)
    {
        _isPartial = search.GetWay(_way) == PathKind.Partial;
        _end = search.End;
        _aim = 0;
        IsSought = search.Goal != Wanted.ToGround();
    }

    /// <summary>The surface has changed: the path may be blocked, or the goal newly reachable.</summary>
    public void Reconsider() => IsSought |= _isPartial || IsBlocked();

    public Vector2 AimFrom(Vector2 place)
    {
        if (_way.Count == 0) return IsSought ? place : _end;

        var start = Math.Max(0, _aim - LookBack);
        var ahead = CollectionsMarshal.AsSpan(_way)[start..Math.Min(start + LookAhead, _way.Count)];
        _aim = start + grid.FarthestSeen(place, ahead);
        var aim = _aim == _way.Count - 1 ? _end : grid.CenterOf(_way[_aim]);

        // Out of sight: the agent was pushed around a corner, or something new stands in the way.
        IsSought |= !grid.Sees(place, aim);
        return aim;
    }

    public float DistanceFrom(Vector2 place, Vector2 aim)
    {
        if (IsSought) return float.PositiveInfinity;

        return Vector2.Distance(place, aim) + grid.LengthOf(CollectionsMarshal.AsSpan(_way)[_aim..]);
    }

    private bool IsBlocked()
    {
        foreach (var cell in _way)
        {
            if (!grid.IsFree[cell]) return true;
        }

        return false;
    }
}
