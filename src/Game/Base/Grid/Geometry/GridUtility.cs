namespace Grimhold.Base;

/// <summary>Converts between tiles, flat indices and world positions, on a grid of any kind.</summary>
public static partial class GridUtility
{
    /// <summary>More corners or neighbours than any tile has.</summary>
    internal const int MostSides = 16;

    extension(IGrid grid)
    {
        /// <summary>The number of tiles, disabled ones included.</summary>
        public int Length => (int)(grid.ColumnCount * grid.RowCount);

        public (uint Rows, uint Columns) GridSize => (grid.RowCount, grid.ColumnCount);

        /// <summary>Metres from the centre of a tile to that of the next.</summary>
        public float Step => grid.SideLength * (1 + grid.PaddingRatio);

        public Vector3 GetWorldPosition(int row, int col, bool useCached = true) =>
            useCached && grid.IsCoordinateInRange(new(row, col))
                ? grid.Cells[row, col]
                : grid.CalculateWorldPosition(row, col);

        public Vector3 GetWorldPosition(GridCoordinate coordinate, bool useCached = true) =>
            grid.GetWorldPosition(coordinate.x, coordinate.y, useCached);

        public Vector3 GetWorldPosition(int index, bool useCached = true) =>
            grid.GetWorldPosition(grid.GetCoordinate(index), useCached);

        /// <summary>Writes a tile's corners as points of the grid's plane, and returns their number.</summary>
        public int GetCornersLocal(int row, int col, Span<Vector2> cornerBuffer)
        {
            Span<Vector3> corners = stackalloc Vector3[MostSides];
            var count = Math.Min(grid.GetCorners(row, col, corners), cornerBuffer.Length);
            for (var i = 0; i < count; i++) cornerBuffer[i] = grid.ToLocal(corners[i]).AsVector2();
            return count;
        }

        /// <summary>Converts a world position to the grid's local space.</summary>
        public Vector3 ToLocal(Vector3 position) => Quaternion.Inverse(grid.Rotation).Rotate(position - grid.Center);

        /// <summary>Tiles are numbered row by row.</summary>
        public GridCoordinate GetCoordinate(int index) =>
            new(index / (int)grid.ColumnCount, index % (int)grid.ColumnCount);

        public bool TryGetIndex(GridCoordinate coordinate, out int index)
        {
            var isInside = grid.IsCoordinateInRange(coordinate);
            index = isInside ? GridPathfindingUtility.GetIndex(coordinate.y, coordinate.x, (int)grid.ColumnCount) : 0;
            return isInside;
        }

        public bool IsCoordinateInRange(GridCoordinate coordinate) =>
            (uint)coordinate.x < grid.RowCount && (uint)coordinate.y < grid.ColumnCount;

        /// <summary>Row and column with their fractions: the centre of tile (0, 0) is (0.5, 0.5).</summary>
        public Vector2 GetCoordinateForPositionRaw(Vector3 position)
        {
            var local = grid.ToLocal(position) / grid.Step;
            return new Vector2(local.Y + grid.RowCount / 2f, grid.ColumnCount / 2f - local.X);
        }

        /// <summary>The tile under a position, which may lie outside the grid.</summary>
        public GridCoordinate GetCoordinateForPosition(Vector3 position)
        {
            var raw = grid.GetCoordinateForPositionRaw(position);
            return new GridCoordinate((int)MathF.Floor(raw.X), (int)MathF.Floor(raw.Y));
        }

        /// <summary>The tiles of an area that touch its outside. Beyond row or column 0 there is no outside.</summary>
        public List<GridCoordinate> GetEdgeCoordinates(IReadOnlyList<GridCoordinate> areaCoordinates)
        {
            var edge = new List<GridCoordinate>(areaCoordinates.Count);
            Span<GridCoordinate> neighbors = stackalloc GridCoordinate[MostSides];
            foreach (var tile in areaCoordinates)
            {
                var (touchesInside, touchesOutside) = (areaCoordinates.Count == 1, false);
                foreach (var neighbor in neighbors[..grid.GetNeighbors(tile, neighbors)])
                {
                    if (neighbor.x < 0 || neighbor.y < 0) continue;

                    if (areaCoordinates.Contains(neighbor)) touchesInside = true;
                    else touchesOutside = true;
                }

                if (touchesInside && touchesOutside) edge.Add(tile);
            }

            return edge;
        }
    }
}
