namespace Grimhold.Base;

/// <summary>
/// A raider must be able to walk from the first row to the switched-off block in the middle of the grid, or to the
/// last row if there is none. What he can shoot down or walk through may be placed anywhere.
/// </summary>
public sealed class PathBlockingPlacementRule : IGridObjectPlacementRule, IDisposable
{
    private readonly Dictionary<(IGrid, string Id, GridCoordinate Anchor, Quaternion Rotation), bool> _answers = [];
    private readonly GridTileAvailabilityManager _availabilityManager;
    private readonly IGridObjectPrefabProvider _prefabProvider;
    private readonly uint _playerMask =
        Layers.Mask([.. Enumerable.Range(0, 32).Where(layer => Physics.LayersMeet(layer, Layers.Player))]);

    public PathBlockingPlacementRule(GridTileAvailabilityManager availability, IGridObjectPrefabProvider prefabs)
    {
        (_availabilityManager, _prefabProvider) = (availability, prefabs);
        availability.OnGridAvailabilityStateChanged += OnGridStateChanged;
    }

    public bool CanPlace(GridObjectPlacementRequestData request, out string? errorMessage, Span<bool> states)
    {
        var question = (request.Grid, request.ObjectId, request.CenterCoordinate, request.Rotation);
        if (!_answers.TryGetValue(question, out var allowed)) _answers[question] = allowed = Allows(request);

        errorMessage = allowed ? null : LocaHelper.GetText("grid_error_path_blocked");
        states.Fill(allowed);
        return allowed;
    }

    public void Dispose() => _availabilityManager.OnGridAvailabilityStateChanged -= OnGridStateChanged;

    /// <summary>The free tiles that count as a raider's goal, with the covered ones treated as taken.</summary>
    internal List<GridCoordinate> GetEndPoints(IGrid grid, ReadOnlySpan<GridCoordinate> covered)
    {
        var centre = new GridCoordinate((int)grid.RowCount / 2, (int)grid.ColumnCount / 2);
        var (top, left) = (FindLimit(grid, centre, new(-1, 0)).x, FindLimit(grid, centre, new(0, -1)).y);
        var (bottom, right) = (FindLimit(grid, centre, new(1, 0)).x, FindLimit(grid, centre, new(0, 1)).y);
        if (top == bottom && left == right) return FreeTilesOfRow(grid, (int)grid.RowCount - 1, covered);

        var goals = new List<GridCoordinate>();
        for (var row = top; row <= bottom; row++)
        {
            // The corners of the band around the block do not touch it.
            var inset = row == top || row == bottom ? 1 : 0;
            AddFreeTiles(goals, grid, row, left + inset, right - inset, covered);
        }

        return goals;
    }

    private static bool CanBeShotDown(SceneObject template) =>
        template.FindBelow<DestructibleProp>(includeInactive: true) is not null
        || (template.FindBelow<EnemyHitable>(includeInactive: true) is not null
            && template.FindBelow<Health>(includeInactive: true) is not null);

    private bool Allows(GridObjectPlacementRequestData request)
    {
        if (!_prefabProvider.TryGetPrefab(request.ObjectId, out var template)) return false;
        if (CanBeShotDown(template)) return true;

        var (grid, anchor) = (request.Grid, request.CenterCoordinate);
        var pose = new TransformData(grid.GetWorldPosition(anchor), request.Rotation, template.Transform.WorldScale);
        var covered = grid.CalculateObjectColliderFilter(template, pose, _playerMask).GetFilter(anchor);
        if (covered.Length == 0) return true;

        Span<bool> passable = stackalloc bool[grid.Length];
        _availabilityManager.GetTileAvailabilityNonAlloc(grid, passable);
        foreach (var tile in covered)
        {
            if (grid.TryGetIndex(tile, out var index)) passable[index] = false;
        }

        return GridPathfindingUtility.HasAnyPath(
            grid, [.. FreeTilesOfRow(grid, 0, covered)], [.. GetEndPoints(grid, covered)], passable);
    }

    /// <summary>The first tile in a direction that is not switched off, or the last one of the grid.</summary>
    private GridCoordinate FindLimit(IGrid grid, GridCoordinate tile, GridCoordinate step)
    {
        while (_availabilityManager.GetTileState(grid, tile) == TileAvailabilityState.Disabled
            && grid.IsCoordinateInRange(tile + step))
        {
            tile += step;
        }

        return tile;
    }

    private List<GridCoordinate> FreeTilesOfRow(IGrid grid, int row, ReadOnlySpan<GridCoordinate> covered)
    {
        var tiles = new List<GridCoordinate>();
        AddFreeTiles(tiles, grid, row, 0, (int)grid.ColumnCount - 1, covered);
        return tiles;
    }

    private void AddFreeTiles(
        List<GridCoordinate> tiles, IGrid grid, int row, int first, int last, ReadOnlySpan<GridCoordinate> covered)
    {
        for (var column = first; column <= last; column++)
        {
            var tile = new GridCoordinate(row, column);
            if (_availabilityManager.IsAvailable(grid, tile) && !covered.Contains(tile)) tiles.Add(tile);
        }
    }

    private void OnGridStateChanged(IGrid grid) => _answers.Clear();
}
