namespace Grimhold.Engine.Wayfinding;

/// <summary>Looks for the free place nearest to a point, in growing rings of cells. Height counts too.</summary>
internal struct NearestSearch(CellGrid grid, Vector3 point, float radius)
{
    private float _square = radius * radius;

    /// <summary>Null while there is none within the radius.</summary>
    public Vector3? Found { get; private set; }

    public void Run()
    {
        if (!float.IsFinite(point.LengthSquared())) return;

        var center = grid.CellAt(point.ToGround());
        var column = center % grid.Columns;
        var row = center / grid.Columns;
        var rings = Math.Max(grid.Columns, grid.Rows);

        Visit(column, row);
        for (var ring = 1; ring <= rings && !IsBeyond(ring); ring++)
        {
            for (var i = -ring; i <= ring; i++)
            {
                Visit(column + i, row - ring);
                Visit(column + i, row + ring);
                Visit(column - ring, row + i);
                Visit(column + ring, row + i);
            }
        }
    }

    /// <summary>
    /// The point may stand at the edge of its cell, which leaves one cell less between it and the ring.
    /// </summary>
    private readonly bool IsBeyond(int ring)
    {
        var gap = (ring - 1) * CellGrid.CellSize;
        return gap * gap >= _square;
    }

    private void Visit(int column, int row)
    {
        if (!grid.Inside.Contains(column, row)) return;

        if (!grid.IsFree[grid.IndexOf(column, row)]) return;

        // A hair inside the cell, so that the place itself counts as free.
        const float hair = 0.0005f;
        var half = new Vector2(CellGrid.CellSize / 2 - hair);
        var middle = grid.CenterOf(column, row);
        var ground = Vector2.Clamp(point.ToGround(), middle - half, middle + half);
        var place = ground.ToWorld(grid.HeightAt(ground));
        var square = Vector3.DistanceSquared(point, place);
        if (square >= _square) return;

        _square = square;
        Found = place;
    }
}
