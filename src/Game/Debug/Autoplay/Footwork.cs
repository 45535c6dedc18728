using static Grimhold.Debug.KnownWorld;

namespace Grimhold.Debug;

/// <summary>Weighs the path to an errand against the dangers last seen, and says where to steer.</summary>
internal sealed class Footwork(KnownWorld scene, Temperament temperament, Rng rng)
{
    private const int Directions = 16;

    /// <summary>Metres ahead at which a direction is judged.</summary>
    private const float Stride = 1.2f;

    /// <summary>Metres that he wants to be clear of a mark.</summary>
    private const float MarkMargin = 0.5f;

    /// <summary>A mark that he has overlooked is so many times less likely to be noticed at a later look.</summary>
    private const float SecondLooks = 4;

    /// <summary>Seconds without headway after which he runs right through a crowd, and for how long.</summary>
    private const float Patience = 1.2f, Rush = 1.5f;

    // Weights for scoring a stride. One straight along his way scores 1.
    private const float EnemyWeight = 3, MarkWeight = 8, DeadEndWeight = 0.6f, HabitWeight = 0.15f;

    private readonly Way _way = new(scene);
    private readonly List<(Vector3 Place, float Distance)> _threats = [];
    private readonly Dictionary<GroundSector, bool> _marksNoticed = [];
    private Vector3 _heading;
    private Vector3 _milestone;
    private double _reachedAt, _rushesUntil;

    /// <summary>Dodging a boss, he does not back out of its room into the next crowd.</summary>
    private bool _staysInRoom;

    public void Plan(Errand errand)
    {
        _staysInRoom = errand.Purpose == Purpose.Fighting && scene is { Opponent: not null, Lair.IsPlayerInRoom: true };
        CheckHeadway(errand);

        // A boss that has pinned him in a doorway or a corner he passes, towards the middle of its room.
        var isPinned = _staysInRoom && Time.Game.Seconds < _rushesUntil;
        _way.Plan(isPinned ? new(Purpose.Travelling, HeroRoom!.Transform.Position, 1) : errand);
        LookAtEnemies(errand);
        LookAtMarks(errand);
    }

    /// <summary>A direction along the floor, or the zero vector for standing still.</summary>
    public Vector3 Choose()
    {
        var wish = _way.Direction();
        if (_way.IsCrossing || Danger(Hero) + Danger(Hero + wish * Stride) == 0) return _heading = wish;

        var (best, bestScore) = (Vector3.Zero, -Danger(Hero));
        for (var i = 0; i < Directions; i++)
        {
            var (x, z) = MathF.SinCos(MathF.Tau * i / Directions);
            var direction = new Vector3(x, 0, z);
            if (!IsFree(direction, Stride / 2) || !IsFree(direction, Stride)) continue;

            var score = Vector3.Dot(direction, wish + _heading * HabitWeight) - Danger(Hero + direction * Stride)
                - (IsFree(direction, Stride * 2) ? 0 : DeadEndWeight);
            if (score > bestScore) (best, bestScore) = (direction, score);
        }

        return _heading = best;
    }

    private bool IsFree(Vector3 direction, float metres)
    {
        var place = Hero + direction * metres;
        return NavSurface.Contains(place) && !(_staysInRoom && LeavesRoom(place));
    }

    /// <summary>From the doorway, where he is still outside, he may only go in.</summary>
    private static bool LeavesRoom(Vector3 place) => HeroRoom is { area: var area } room
        && !area.Contains(place with { Y = area.Center.Y })
        && Vector3.Dot(place - Hero, room.Transform.Position - Hero) <= 0;

    /// <summary>Between two crowds he would stand still, since each way is as dangerous as the other.</summary>
    private void CheckHeadway(Errand errand)
    {
        var now = Time.Game.Seconds;
        var isHeldUp = errand.IsWalk ? DistanceTo(errand.Place) > 2 : _staysInRoom && scene.Enemies.Exists(IsUponHim);
        if (!isHeldUp || DistanceTo(_milestone) > 1)
            (_milestone, _reachedAt) = (Hero, now);
        else if (now - _reachedAt > Patience)
            _rushesUntil = now + Rush;
    }

    private bool IsUponHim(Enemie enemie) => enemie.IsRaged
        && DistanceTo(enemie.Transform.Position) < temperament.Distance + enemie.enemieData.agentRadius;

    private void LookAtEnemies(Errand errand)
    {
        _threats.Clear();
        if (Time.Game.Seconds < _rushesUntil || !rng.Chance(temperament.Attention)) return;

        var distance = errand.IsWalk ? temperament.Distance / 2 : temperament.Distance;
        foreach (var enemie in scene.Enemies)
        {
            if (enemie.IsRaged)
                _threats.Add((enemie.Transform.Position, distance + enemie.enemieData.agentRadius));
        }
    }

    private void LookAtMarks(Errand errand)
    {
        var strikes = scene.Opponent is null ? [] : AttackIndicatorSpawner.instance.FindAllBelow<AttackIndicator>();

        // Burning ground does not hurt one who runs across it.
        List<GroundSector> marks =
        [
            .. from strike in strikes where strike.isOnFill select strike.indicatorRenderer,
            .. from area in scene.Dangers where !(errand.IsWalk && IsField(area)) select area.Shape,
        ];
        foreach (var (mark, _) in _marksNoticed)
        {
            if (!marks.Contains(mark)) _marksNoticed.Remove(mark);
        }

        // What he has overlooked may still catch his eye while it lasts.
        foreach (var mark in marks)
        {
            if (!_marksNoticed.TryAdd(mark, rng.Chance(temperament.Attention)) && !_marksNoticed[mark])
                _marksNoticed[mark] = rng.Chance(temperament.Attention / SecondLooks);
        }
    }

    private static bool IsField(DangerArea area) => area.FindAbove<PeriodicAreaDamage>() is not null;

    private float Danger(Vector3 place)
    {
        var danger = 0f;
        foreach (var (threat, distance) in _threats)
            danger += EnemyWeight * MathF.Max(0, 1 - (place - threat).Flat().Length() / distance);

        foreach (var (mark, isNoticed) in _marksNoticed)
        {
            if (isNoticed && mark.IsAlive()) danger += MarkWeight * MathF.Max(0, Depth(mark, place) + MarkMargin);
        }

        return danger;
    }

    /// <summary>Metres from a place to the nearest way out of a mark; negative outside.</summary>
    private static float Depth(GroundSector area, Vector3 place)
    {
        var way = (place - area.Transform.Position).Flat();
        var depth = area.Radius - way.Length();
        if (area.InnerRadius > 0) depth = MathF.Min(depth, way.Length() - area.InnerRadius);
        if (area.Fill >= 1) return depth;

        var degreesInside = area.Fill * 180 - area.Transform.Forward.AngleTo(way);
        return MathF.Min(depth, float.DegreesToRadians(degreesInside) * way.Length());
    }
}
