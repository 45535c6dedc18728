/*
 * Lays out square tiles around a centre and turns them by a rotation. The constructor computes the
 * tile centres once into Cells, which GetWorldPosition reads for tiles inside the grid; for others
 * it calls CalculateWorldPosition. Corners build on those centres, while neighbours and distances
 * are plain arithmetic on coordinates, whose x is the row and y the column.
 */
namespace Grimhold.Base;

/// <summary>A grid of square tiles.</summary>
public sealed record RectangularGrid : IGrid
{
    private static readonly GridCoordinate[] NeighborOffsets = [new(0, 1), new(1, 0), new(0, -1), new(-1, 0)];
    private static readonly Vector3[] CornerDirections = [new(1, 1, 0), new(-1, 1, 0), new(-1, -1, 0), new(1, -1, 0)];

    public RectangularGrid(
        uint columnCount, uint rowCount, float paddingRatio, float sideLength, Vector3 center, Quaternion rotation,
        IEnumerable<GridCoordinate> disabledCoordinates)
    {
        (ColumnCount, RowCount, PaddingRatio, SideLength) = (columnCount, rowCount, paddingRatio, sideLength);
        (Center, Rotation, DisabledCoordinates) = (center, rotation, disabledCoordinates.ToList());

        // The properties must be set before this, because CalculateWorldPosition reads them, some
        // through Step.
        Cells = new Vector3[rowCount, columnCount];
        for (var row = 0; row < rowCount; row++)
        {
            for (var col = 0; col < columnCount; col++) Cells[row, col] = CalculateWorldPosition(row, col);
        }
    }

    public uint ColumnCount { get; }

    public uint RowCount { get; }

    public uint CornerCount => 4;

    public float PaddingRatio { get; }

    public Vector3[,] Cells { get; }

    public float SideLength { get; }

    public Vector3 Center { get; }

    public Quaternion Rotation { get; }

    public IReadOnlyList<GridCoordinate> DisabledCoordinates { get; }

    public Vector3 CalculateWorldPosition(int row, int col)
    {
        // With 10 columns, column 0 lies 4.5 steps from the centre and column 9 lies -4.5. Casting
        // before subtracting keeps a count of 0 from wrapping around.
        var inTiles = new Vector3(((int)ColumnCount - 1) / 2f - col, row - ((int)RowCount - 1) / 2f, 0);
        return Center + Rotation.Rotate(inTiles * this.Step);
    }

    public int GetCorners(int row, int col, Span<Vector3> cornerBuffer)
    {
        var centre = this.GetWorldPosition(row, col);
        var count = Math.Min(cornerBuffer.Length, CornerDirections.Length);
        // Scaled by the side, not by Step, so the padding remains as a gap between tiles.
        for (var i = 0; i < count; i++)
            cornerBuffer[i] = centre + Rotation.Rotate(CornerDirections[i] * SideLength / 2);

        return count;
    }

    public int GetNeighbors(GridCoordinate coordinate, Span<GridCoordinate> neighbors)
    {
        var count = Math.Min(neighbors.Length, NeighborOffsets.Length);
        // Nothing is checked against the grid's range: tile (0, 0) also yields (0, -1) and (-1,
        // 0).
        for (var i = 0; i < count; i++) neighbors[i] = coordinate + NeighborOffsets[i];
        return count;
    }

    public double ManhattanDistance(GridCoordinate start, GridCoordinate destination) =>
        Math.Abs(start.x - destination.x) + Math.Abs(start.y - destination.y);
}
