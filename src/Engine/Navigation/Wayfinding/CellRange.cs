/*
 * Describes an inclusive block of grid columns and rows. Callers intersect ranges first and then
 * ask IsEmpty, since two ranges that don't meet give one whose last index lies before its first.
 */
namespace Grimhold.Engine.Wayfinding;

/// <summary>Cells in a rectangle, the last ones included.</summary>
internal readonly record struct CellRange(int FirstColumn, int FirstRow, int LastColumn, int LastRow)
{
    /// <summary>
    /// Zero or negative for some empty ranges.
    /// </summary>
    public int Width => LastColumn - FirstColumn + 1;

    public int Depth => LastRow - FirstRow + 1;

    public bool IsEmpty => FirstColumn > LastColumn || FirstRow > LastRow;

    public bool Contains(int column, int row) =>
        column >= FirstColumn && column <= LastColumn && row >= FirstRow && row <= LastRow;

    public CellRange GrownBy(int cells) =>
        new(FirstColumn - cells, FirstRow - cells, LastColumn + cells, LastRow + cells);

    /// <summary>
    /// Columns 2 to 5 within 8 to 9 become 8 to 5, which is empty.
    /// </summary>
    public CellRange Within(in CellRange other) => new(
        Math.Max(FirstColumn, other.FirstColumn),
        Math.Max(FirstRow, other.FirstRow),
        Math.Min(LastColumn, other.LastColumn),
        Math.Min(LastRow, other.LastRow));
}
