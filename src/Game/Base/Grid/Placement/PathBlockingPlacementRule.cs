namespace Grimhold.Base;

/// <summary>
/// A raider must be able to walk from the first row to the switched-off block in the middle of the grid, or to the
/// last row if there is none. What he can shoot down or walk through may be placed anywhere, and never shuts a tile.
/// </summary>
public sealed class PathBlockingPlacementRule : IGridObjectPlacementRule, IDisposable
{
    private readonly Dictionary<(IGrid, string Id, GridCoordinate Anchor, Quaternion Rotation), bool> _answers = [];
    private readonly Dictionary<IGrid, bool[]> _openTiles = [];
    private readonly GridTileAvailabilityManager _availabilityManager;
    private readonly IGridObjectPrefabProvider _prefabProvider;
    private readonly uint _playerMask =
        Layers.Mask([.. Enumerable.Range(0, 32).Where(layer => Physics.LayersMeet(layer, Layers.Player))]);

    private readonly Container _container;

    public PathBlockingPlacementRule(
        Container container, GridTileAvailabilityManager availability, IGridObjectPrefabProvider prefabs)
    {
        (_container, _availabilityManager, _prefabProvider) = (container, availability, prefabs);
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

    /// <summary>Tells by flat index which tiles a raider can cross: all but those under something solid.</summary>
    internal bool[] GetOpenTiles(IGrid grid)
    {
        if (_openTiles.TryGetValue(grid, out var open)) return open;

        open = _openTiles[grid] = new bool[grid.Length];
        for (var i = 0; i < open.Length; i++) open[i] = !IsSwitchedOff(grid, grid.GetCoordinate(i));

        // Resolved here, because the placement handler asks this rule in turn.
        foreach (var placed in _container.Resolve<GridObjectPlacementHandler>().PlacedObjects)
        {
            var (claim, rotation) = (placed.AreaClaimInfo, placed.Instance.Transform.Rotation);
            if (claim.Grid == grid && _prefabProvider.TryGetPrefab(placed.ObjectId, out var template))
                Shut(open, grid, TilesShutBy(template, grid, claim.Center, rotation));
        }

        return open;
    }

    /// <summary>The open tiles that count as a raider's goal.</summary>
    internal List<GridCoordinate> GetEndPoints(IGrid grid, ReadOnlySpan<bool> open)
    {
        var centre = new GridCoordinate((int)grid.RowCount / 2, (int)grid.ColumnCount / 2);
        var (top, left) = (FindLimit(grid, centre, new(-1, 0)).x, FindLimit(grid, centre, new(0, -1)).y);
        var (bottom, right) = (FindLimit(grid, centre, new(1, 0)).x, FindLimit(grid, centre, new(0, 1)).y);
        if (top == bottom && left == right) return OpenTilesOfRow(grid, (int)grid.RowCount - 1, open);

        var goals = new List<GridCoordinate>();
        for (var row = top; row <= bottom; row++)
        {
            // The corners of the band around the block do not touch it.
            var inset = row == top || row == bottom ? 1 : 0;
            AddOpenTiles(goals, grid, row, left + inset, right - inset, open);
        }

        return goals;
    }

    private static bool CanBeShotDown(SceneObject template) =>
        template.FindBelow<DestructibleProp>(includeInactive: true) is not null
        || (template.FindBelow<EnemyHitable>(includeInactive: true) is not null
            && template.FindBelow<Health>(includeInactive: true) is not null);

    private static void Shut(Span<bool> open, IGrid grid, ReadOnlySpan<GridCoordinate> tiles)
    {
        foreach (var tile in tiles)
        {
            if (grid.TryGetIndex(tile, out var index)) open[index] = false;
        }
    }

    private static List<GridCoordinate> OpenTilesOfRow(IGrid grid, int row, ReadOnlySpan<bool> open)
    {
        var tiles = new List<GridCoordinate>();
        AddOpenTiles(tiles, grid, row, 0, (int)grid.ColumnCount - 1, open);
        return tiles;
    }

    private static void AddOpenTiles(
        List<GridCoordinate> tiles, IGrid grid, int row, int first, int last, ReadOnlySpan<bool> open)
    {
        for (var column = first; column <= last; column++)
        {
            var tile = new GridCoordinate(row, column);
            if (grid.TryGetIndex(tile, out var index) && open[index]) tiles.Add(tile);
        }
    }

    private bool Allows(GridObjectPlacementRequestData request)
    {
        if (!_prefabProvider.TryGetPrefab(request.ObjectId, out var template)) return false;

        var grid = request.Grid;
        var shut = TilesShutBy(template, grid, request.CenterCoordinate, request.Rotation);
        if (shut.Length == 0) return true;

        Span<bool> open = stackalloc bool[grid.Length];
        GetOpenTiles(grid).CopyTo(open);
        Shut(open, grid, shut);
        return GridPathfindingUtility.HasAnyPath(
            grid, [.. OpenTilesOfRow(grid, 0, open)], [.. GetEndPoints(grid, open)], open);
    }

    private GridCoordinate[] TilesShutBy(
        SceneObject template, IGrid grid, GridCoordinate anchor, Quaternion rotation)
    {
        if (CanBeShotDown(template)) return [];

        var pose = new TransformData(grid.GetWorldPosition(anchor), rotation, template.Transform.WorldScale);
        return grid.CalculateObjectColliderFilter(template, pose, _playerMask).GetFilter(anchor);
    }

    /// <summary>The first tile in a direction that is not switched off, or the last one of the grid.</summary>
    private GridCoordinate FindLimit(IGrid grid, GridCoordinate tile, GridCoordinate step)
    {
        while (IsSwitchedOff(grid, tile) && grid.IsCoordinateInRange(tile + step)) tile += step;
        return tile;
    }

    private bool IsSwitchedOff(IGrid grid, GridCoordinate tile) =>
        _availabilityManager.GetTileState(grid, tile) == TileAvailabilityState.Disabled;

    private void OnGridStateChanged(IGrid grid)
    {
        _answers.Clear();
        _openTiles.Remove(grid);
    }
}
