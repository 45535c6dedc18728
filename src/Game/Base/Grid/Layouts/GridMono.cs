namespace Grimhold.Base;

/// <summary>A grid in a layout. Its position is read from its object on first use and never changes.</summary>
[HookOrder(100)]
public sealed class GridMono : SceneComponent, IGrid, IHaveIdentity
{
    [Authored] public uint columnCount = 10;
    [Authored] public uint rowCount = 10;

    /// <summary>The gap between two tiles, as a share of their side.</summary>
    [Authored] public float paddingRatio = 0.075f;

    /// <summary>In metres.</summary>
    [Authored] public float sideLength = 1;

    [Authored] public List<GridCoordinate> disabledCoordinates = [];

    /// <summary>Raised whenever it is enabled (true) or disabled.</summary>
    public event Action<GridMono, bool>? OnSwitched;

    /// <summary>Its name within the layout, which is part of every saved object.</summary>
    [Authored] public string Identifier { get; set; } = "";

    public RectangularGrid GridInstance => field ??= new RectangularGrid(
        columnCount, rowCount, paddingRatio, sideLength, Transform.Position, Transform.Rotation, disabledCoordinates);

    public uint ColumnCount => GridInstance.ColumnCount;

    public uint RowCount => GridInstance.RowCount;

    public uint CornerCount => GridInstance.CornerCount;

    public float PaddingRatio => GridInstance.PaddingRatio;

    public Vector3[,] Cells => GridInstance.Cells;

    public float SideLength => GridInstance.SideLength;

    public Vector3 Center => GridInstance.Center;

    public Quaternion Rotation => GridInstance.Rotation;

    public IReadOnlyList<GridCoordinate> DisabledCoordinates => GridInstance.DisabledCoordinates;

    public Vector3 CalculateWorldPosition(int row, int col) => GridInstance.CalculateWorldPosition(row, col);

    public int GetCorners(int row, int col, Span<Vector3> cornerBuffer) =>
        GridInstance.GetCorners(row, col, cornerBuffer);

    public int GetNeighbors(GridCoordinate coordinate, Span<GridCoordinate> neighbors) =>
        GridInstance.GetNeighbors(coordinate, neighbors);

    public double ManhattanDistance(GridCoordinate start, GridCoordinate destination) =>
        GridInstance.ManhattanDistance(start, destination);

    protected override void OnEnabled() => OnSwitched?.Invoke(this, true);

    protected override void OnDisabled() => OnSwitched?.Invoke(this, false);
}
