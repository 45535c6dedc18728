namespace Grimhold.Base;

/// <summary>
/// Tiles in the x-y plane of a frame that may stand anywhere. Rows run along its y axis, and columns against its x
/// axis. A grid never changes.
/// </summary>
public interface IGrid
{
    uint ColumnCount { get; }

    uint RowCount { get; }

    /// <summary>The corners of one tile.</summary>
    uint CornerCount { get; }

    /// <summary>The gap between two tiles, as a share of <see cref="SideLength"/>.</summary>
    float PaddingRatio { get; }

    /// <summary>The centres of the tiles in the world, by row and column.</summary>
    Vector3[,] Cells { get; }

    /// <summary>The side of one tile, in metres.</summary>
    float SideLength { get; }

    Vector3 Center { get; }

    Quaternion Rotation { get; }

    /// <summary>Tiles on which nothing can be built.</summary>
    IReadOnlyList<GridCoordinate> DisabledCoordinates { get; }

    Vector3 CalculateWorldPosition(int row, int col);

    /// <summary>Writes a tile's corners in the world, as many as fit, and returns their number.</summary>
    int GetCorners(int row, int col, Span<Vector3> cornerBuffer);

    /// <summary>Writes as many as fit, also those outside the grid, and returns their number.</summary>
    int GetNeighbors(GridCoordinate coordinate, Span<GridCoordinate> neighbors);

    double ManhattanDistance(GridCoordinate start, GridCoordinate destination);
}
