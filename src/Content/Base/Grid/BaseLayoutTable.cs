/*
 * Reads the ground plans and refuses the whole table at the first plan that breaks a rule. Each
 * plan is checked alone and then against the one before it, so the order in the data matters.
 */
using static Grimhold.Content.BaseLayoutRow;

namespace Grimhold.Content;

/// <summary>The ground plans of a base from the smallest on, as <c>data/base-layouts.json</c> draws them.</summary>
public sealed record BaseLayoutTable(BaseLayoutRow[] Layouts)
{
    private const string File = "base-layouts.json";

    public static BaseLayoutTable Read()
    {
        var table = DataFiles.Read<BaseLayoutTable>(File);
        foreach (var (index, layout) in table.Layouts.Index())
        {
            // For the first plan the index is -1, which yields null and skips the comparison.
            if (FaultOf(layout, table.Layouts.ElementAtOrDefault(index - 1)) is { } expected)
                throw DataFiles.Fault(File, $"layout {index}", expected);
        }

        return table;
    }

    private static string? FaultOf(BaseLayoutRow layout, BaseLayoutRow? smaller)
    {
        // Comes first because the later checks index tiles and need a true middle. An empty plan
        // has zero rows and stops here, before Columns reads its first row.
        if (layout.Rows % 2 == 0 || layout.Columns % 2 == 0 || layout.Plan.Any(row => row.Length != layout.Columns))
            return "an odd number of rows, all of the same odd length";
        if (layout.Tiles.Any(tile => layout[tile] is not (Free or Brain or Bed)))
            return "only the signs '.', 'B' and '#'";
        // True when exactly one side holds, so it catches a brain outside the middle as well as a
        // gap within it.
        if (layout.Tiles.Any(tile => layout[tile] == Brain != layout.IsInMiddle(tile)))
            return "the brain on the nine tiles in the middle";
        if (smaller is null) return null;

        // From 5 by 5 to 7 by 9 the middle moves from (2, 2) to (3, 4), so tile (0, 2) is looked
        // up at (1, 4). A negative shift fails before any lookup could leave the plan.
        var shift = layout.Middle - smaller.Middle;
        var keepsAll = shift is { x: >= 0, y: >= 0 }
            && smaller.Tiles.All(tile => smaller[tile] != Free || layout[tile + shift] == Free);
        return keepsAll ? null : "every free tile of the layout before it, in its place around the brain";
    }
}

/// <summary>One ground plan.</summary>
/// <param name="Plan">As seen from above, with the way in at the bottom.</param>
public sealed record BaseLayoutRow(string[] Plan)
{
    public const char Free = '.', Brain = 'B', Bed = '#';

    public int Rows => Plan.Length;

    public int Columns => Plan[0].Length;

    public GridCoordinate Middle => new(Rows / 2, Columns / 2);

    public IEnumerable<GridCoordinate> Tiles =>
        Enumerable.Range(0, Rows * Columns).Select(index => new GridCoordinate(index / Columns, index % Columns));

    /// <summary>
    /// x counts from the bottom row, y from the left: with seven rows, x = 0 reads Plan[6].
    /// </summary>
    public char this[GridCoordinate tile] => Plan[Rows - 1 - tile.x][tile.y];

    public bool IsInMiddle(GridCoordinate tile) => tile - Middle is { x: >= -1 and <= 1, y: >= -1 and <= 1 };
}
