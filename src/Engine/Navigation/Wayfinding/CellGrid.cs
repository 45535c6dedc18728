namespace Grimhold.Engine.Wayfinding;

/// <summary>
/// The surface as square cells. Searches read them by the million, so each fact has an array of its own.
/// </summary>
internal sealed class CellGrid
{
    public const float CellSize = 0.25f;

    // What a step costs. 7 to 5 is near enough to the true 1.41, and whole numbers are quick.
    public const int StraightCost = 5;
    public const int DiagonalCost = 7;

    /// <summary>Blocked cells around the world, so that no search has to ask whether it has left it.</summary>
    private const int Border = 2;

    public CellGrid(in Area area)
    {
        Origin = new Vector2(area.MinX, area.MinZ) - new Vector2(Border * CellSize);
        Columns = (int)MathF.Ceiling((area.MaxX - area.MinX) / CellSize) + 2 * Border;
        Rows = (int)MathF.Ceiling((area.MaxZ - area.MinZ) / CellSize) + 2 * Border;
        Inside = new CellRange(Border, Border, Columns - 1 - Border, Rows - 1 - Border);
        IsFree = new bool[Count];
        Exits = new Exits[Count];
        Height = new float[Count];
        Array.Fill(Height, float.NaN);
        Steps = [1, Columns, -1, -Columns, Columns + 1, Columns - 1, -Columns - 1, -Columns + 1];
    }

    /// <summary>The corner of the first cell.</summary>
    public Vector2 Origin { get; }

    public int Columns { get; }

    public int Rows { get; }

    public int Count => Columns * Rows;

    /// <summary>All cells but the border.</summary>
    public CellRange Inside { get; }

    /// <summary>Whether an agent may stand there.</summary>
    public bool[] IsFree { get; }

    public Exits[] Exits { get; }

    /// <summary>The floor's height in metres; NaN where there is no floor.</summary>
    public float[] Height { get; }

    /// <summary>
    /// From a cell to its neighbours in the order of the exits: four straight ones, then four diagonal.
    /// </summary>
    public int[] Steps { get; }

    public int CellAt(Vector2 place)
    {
        var column = Math.Clamp((int)((place.X - Origin.X) / CellSize), 0, Columns - 1);
        var row = Math.Clamp((int)((place.Y - Origin.Y) / CellSize), 0, Rows - 1);
        return IndexOf(column, row);
    }

    public int IndexOf(int column, int row) => row * Columns + column;

    public Vector2 CenterOf(int cell) => CenterOf(cell % Columns, cell / Columns);

    public Vector2 CenterOf(int column, int row) => Origin + new Vector2(column + 0.5f, row + 0.5f) * CellSize;

    /// <summary>The floor's height at a free place. On a ramp it lies between the heights of the cells.</summary>
    public float HeightAt(Vector2 place)
    {
        var cell = CellAt(place);
        var offset = (place - CenterOf(cell)) / CellSize;
        var rise =
            new Vector2(Height[cell + 1] - Height[cell - 1], Height[cell + Columns] - Height[cell - Columns]) / 2;
        return Height[cell] + Vector2.Dot(offset, rise);
    }

    /// <summary>The cells whose middle lies in the area or on its border.</summary>
    public CellRange CellsIn(in Area area)
    {
        const float tolerance = 1e-4f;

        var first = (new Vector2(area.MinX, area.MinZ) - Origin) / CellSize - new Vector2(0.5f + tolerance);
        var last = (new Vector2(area.MaxX, area.MaxZ) - Origin) / CellSize - new Vector2(0.5f - tolerance);
        return new CellRange(
            (int)MathF.Ceiling(first.X), (int)MathF.Ceiling(first.Y),
            (int)MathF.Floor(last.X), (int)MathF.Floor(last.Y));
    }

    /// <summary>Whether the straight line between two places crosses free cells only.</summary>
    public bool Sees(Vector2 from, Vector2 to)
    {
        var start = (from - Origin) / CellSize;
        var end = (to - Origin) / CellSize;
        var way = end - start;
        var column = (int)start.X;
        var row = (int)start.Y;

        // The fraction of the line that lies between two column borders, and between two row borders.
        var perColumn = MathF.Abs(way.X) < 1e-6f ? float.MaxValue : 1 / MathF.Abs(way.X);
        var perRow = MathF.Abs(way.Y) < 1e-6f ? float.MaxValue : 1 / MathF.Abs(way.Y);
        var nextColumn = (way.X > 0 ? column + 1 - start.X : start.X - column) * perColumn;
        var nextRow = (way.Y > 0 ? row + 1 - start.Y : start.Y - row) * perRow;
        var columnStep = way.X > 0 ? 1 : -1;
        var rowStep = way.Y > 0 ? Columns : -Columns;

        var cell = IndexOf(column, row);
        var borders = Math.Abs((int)end.X - column) + Math.Abs((int)end.Y - row);
        while (IsFree[cell])
        {
            if (borders-- == 0) return true;

            if (nextColumn < nextRow)
            {
                nextColumn += perColumn;
                cell += columnStep;
            }
            else
            {
                nextRow += perRow;
                cell += rowStep;
            }
        }

        return false;
    }

    /// <summary>The length of a path of cells, in metres.</summary>
    public float LengthOf(ReadOnlySpan<int> way)
    {
        var cost = 0;
        for (var i = 1; i < way.Length; i++)
        {
            var step = Math.Abs(way[i] - way[i - 1]);
            cost += step == 1 || step == Columns ? StraightCost : DiagonalCost;
        }

        return cost * (CellSize / StraightCost);
    }

    /// <summary>Smooths a path: returns the index of its farthest cell in line of sight, or 0.</summary>
    public int FarthestSeen(Vector2 from, ReadOnlySpan<int> way)
    {
        var seen = 0;
        var hidden = way.Length;
        var next = way.Length - 1;
        while (hidden - seen > 1)
        {
            if (Sees(from, CenterOf(way[next]))) seen = next;
            else hidden = next;

            next = (seen + hidden) / 2;
        }

        return seen;
    }
}
