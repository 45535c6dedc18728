namespace Grimhold.Engine.Wayfinding;

/// <summary>
/// Moves agents among each other: they head for their aims, pass one another and stay on the surface.
/// </summary>
internal sealed class Throng(CellGrid grid)
{
    private readonly Neighbourhood _neighbourhood = new(grid);

    public void Move(List<Agent> agents, float seconds)
    {
        const int roundsOfParting = 3;

        _neighbourhood.Sort(agents);
        var walkers = _neighbourhood.Walkers;
        for (var i = 0; i < walkers.Length; i++) walkers[i].ChooseVelocity(PushOnto(walkers, i), seconds);

        foreach (ref var walker in walkers)
        {
            var before = walker.Place;
            Shift(ref walker, walker.Velocity * seconds);
            walker.Velocity = (walker.Place - before) / seconds;
        }

        for (var round = 0; round < roundsOfParting; round++)
        {
            for (var i = 0; i < walkers.Length; i++) PartFromNeighbours(walkers, i);
        }

        foreach (ref var walker in walkers)
        {
            walker.Agent.Position = walker.Place.ToWorld(grid.HeightAt(walker.Place));
            walker.Agent.Velocity = walker.Velocity.ToWorld(0);
        }
    }

    private Vector2 PushOnto(Span<Walker> walkers, int index)
    {
        ref var walker = ref walkers[index];
        var push = Vector2.Zero;
        for (var row = -1; row <= 1; row++)
        {
            var (first, end) = _neighbourhood.InRow(walker.Square, row);
            for (var other = first; other < end; other++)
            {
                if (other != index) push += walker.PushFrom(walkers[other]);
            }
        }

        return push;
    }

    /// <summary>Separates overlapping walkers, half each. A pair is handled once, by the earlier in the list.</summary>
    private void PartFromNeighbours(Span<Walker> walkers, int index)
    {
        ref var walker = ref walkers[index];
        if (!walker.Avoids) return;

        for (var row = -1; row <= 1; row++)
        {
            var (first, end) = _neighbourhood.InRow(walker.Square, row);
            for (var other = Math.Max(first, index + 1); other < end; other++)
            {
                var gap = walker.Place - walkers[other].Place;
                var width = MathF.Min(walker.Radius + walkers[other].Radius, Walker.PersonalSpace);
                if (gap.LengthSquared() >= width * width || !walkers[other].Avoids) continue;

                var distance = gap.Length();
                var half = Walker.DirectionOf(gap, distance) * ((width - distance) / 2);
                Shift(ref walker, half);
                Shift(ref walkers[other], -half);
            }
        }
    }

    /// <summary>Tries the whole move, then its part along one axis, so that nobody leaves the surface.</summary>
    private void Shift(ref Walker walker, Vector2 way)
    {
        // Less than a cell, or thin obstacles could be jumped.
        const float longest = 0.24f;

        var length = way.Length();
        if (length > longest) way *= longest / length;

        if (IsFree(walker.Place + way)) walker.Place += way;
        else if (IsFree(walker.Place + way with { Y = 0 })) walker.Place.X += way.X;
        else if (IsFree(walker.Place + way with { X = 0 })) walker.Place.Y += way.Y;
    }

    private bool IsFree(Vector2 place) => grid.IsFree[grid.CellAt(place)];
}
