using static Grimhold.Debug.KnownWorld;

namespace Grimhold.Debug;

/// <summary>Weighs the way to an errand against the dangers last seen, and says where to steer.</summary>
internal sealed class Footwork(KnownWorld scene, Temperament temperament, Rng rng)
{
    private const int Directions = 16;

    /// <summary>Metres ahead at which a direction is judged.</summary>
    private const float Stride = 1.2f;

    /// <summary>Metres from a corner of his way at which he turns to the next.</summary>
    private const float CornerReach = 0.35f;

    /// <summary>Metres that he wants to be clear of a mark.</summary>
    private const float MarkMargin = 0.5f;

    // What things weigh against 1 for a stride straight along his way.
    private const float EnemyWeight = 3, MarkWeight = 8, DeadEndWeight = 0.6f, HabitWeight = 0.15f;

    private readonly List<Vector3> _way = [];
    private readonly List<(Vector3 Place, float Distance)> _threats = [];
    private readonly Dictionary<AttackIndicator, bool> _marksNoticed = [];
    private Errand _errand;
    private Vector3 _heading;

    public void Plan(Errand errand)
    {
        _errand = errand;
        NavSurface.TryNearest(Hero, 2, out var from);
        NavSurface.TryNearest(errand.Place, 4, out var to);
        NavSurface.FindPath(from, to, _way);

        LookAtEnemies();
        LookAtMarks();
    }

    /// <summary>A direction along the floor, or the zero vector for standing still.</summary>
    public Vector3 Choose()
    {
        var wish = Wish();
        if (Danger(Hero) + Danger(Hero + wish * Stride) == 0) return _heading = wish;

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

    private static bool IsFree(Vector3 direction, float metres) => NavSurface.Contains(Hero + direction * metres);

    private Vector3 Wish()
    {
        if (DistanceTo(_errand.Place) <= _errand.Within) return Vector3.Zero;

        while (_way.Count > 0 && DistanceTo(_way[0]) < CornerReach) _way.RemoveAt(0);
        return ((_way.Count > 0 ? _way[0] : _errand.Place) - Hero).Flat().Normalized();
    }

    private void LookAtEnemies()
    {
        _threats.Clear();
        if (!rng.Chance(temperament.Attention)) return;

        // Who is on his way somewhere only brushes past.
        var distance = _errand.Purpose is Purpose.Fighting or Purpose.Collecting or Purpose.Waiting
            ? temperament.Distance
            : temperament.Distance / 2;
        foreach (var enemie in scene.Enemies)
        {
            if (enemie.IsRaged)
                _threats.Add((enemie.Transform.Position, distance + enemie.enemieData.agentRadius));
        }
    }

    private void LookAtMarks()
    {
        var marks = scene.IsInBossFight ? Scenes.FindAll<AttackIndicator>().FindAll(static mark => mark.isOnFill) : [];
        foreach (var (mark, _) in _marksNoticed)
        {
            if (!marks.Contains(mark)) _marksNoticed.Remove(mark);
        }

        foreach (var mark in marks) _marksNoticed.TryAdd(mark, rng.Chance(temperament.Attention));
    }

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
    private static float Depth(AttackIndicator mark, Vector3 place)
    {
        var area = mark.indicatorRenderer;
        var way = (place - mark.Transform.Position).Flat();
        var depth = area.Radius - way.Length();
        if (area.InnerRadius > 0) depth = MathF.Min(depth, way.Length() - area.InnerRadius);
        if (area.Fill >= 1) return depth;

        var degreesInside = area.Fill * 180 - mark.Transform.Forward.AngleTo(way);
        return MathF.Min(depth, float.DegreesToRadians(degreesInside) * way.Length());
    }
}
