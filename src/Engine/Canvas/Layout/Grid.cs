namespace Grimhold.Engine;

/// <summary>Places its children in cells of one size, row after row from the upper left.</summary>
public class Grid : Layout
{
    /// <summary>Width and height of every child, in units.</summary>
    [Authored] public Vector2 CellSize = new(100);

    /// <summary>The gaps between columns and between rows, in units.</summary>
    [Authored] public Vector2 Spacing;

    /// <summary>Cells in a row; 0 takes as many as fit, or as <see cref="Rows"/> asks for.</summary>
    [Authored] public int Columns;

    /// <summary>Without a number of columns: the number of rows, for a grid that grows sideways.</summary>
    [Authored] public int Rows;

    /// <summary>Fills column after column instead.</summary>
    [Authored] public bool FillsColumnsFirst;

    /// <summary>The corner of the first child: one of the four of <see cref="Anchor"/>.</summary>
    [Authored] public Vector2 StartCorner = Anchor.TopLeft;

    /// <summary>Aligns an incomplete last line by itself, as under the middle of the full ones.</summary>
    [Authored] public bool AlignsLastLine;

    private protected override float Measure(List<Rect> items, int axis) => LengthOf(Cells(items.Count, axis), axis);

    private protected override void Arrange(List<Rect> items, int axis, float space)
    {
        var along = FillsColumnsFirst ? 1 : 0;
        var (perLine, cells) = (Cells(items.Count, along), Cells(items.Count, axis));
        var isMirrored = StartCorner[axis] != Anchor.TopLeft[axis];

        for (var i = 0; i < items.Count; i++)
        {
            var (line, inLine) = Math.DivRem(i, perLine);
            var count = axis == along && AlignsLastLine ? Math.Min(perLine, items.Count - line * perLine) : cells;
            var cell = axis == along ? inLine : line;
            if (isMirrored) cell = count - 1 - cell;

            var start = Lead(axis, space - LengthOf(count, axis)) + cell * (CellSize[axis] + Spacing[axis]);
            Place(items[i], axis, start, CellSize[axis]);
        }
    }

    /// <summary>The number of columns or of rows that some children take.</summary>
    private int Cells(int children, int axis)
    {
        if (children == 0) return 0;

        var along = FillsColumnsFirst ? 1 : 0;
        var (givenAxis, given) = Columns > 0 ? (0, Columns) : Rows > 0 ? (1, Rows) : (along, Fitting(along));
        var perLine = Math.Min(children, givenAxis == along ? given : DivideUp(children, given));

        return axis == along ? perLine : DivideUp(children, perLine);
    }

    private int Fitting(int axis)
    {
        var (space, step) = (Rect.Size[axis] - Padding.Total[axis] + Spacing[axis], CellSize[axis] + Spacing[axis]);
        return step > 0 ? Math.Max(1, (int)((space + 0.001f) / step)) : int.MaxValue;
    }

    private float LengthOf(int cells, int axis) => cells * CellSize[axis] + Math.Max(0, cells - 1) * Spacing[axis];

    private static int DivideUp(int count, int by) => (count - 1) / by + 1;
}
