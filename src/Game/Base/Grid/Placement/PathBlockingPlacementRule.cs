namespace Grimhold.Base;

/// <summary>
/// A raider must be able to walk from the first row to the switched-off block in the middle of the grid, or to the
/// last row if there is none. What he can shoot down or walk through may be placed anywhere, and never shuts a tile.
/// </summary>
public sealed class PathBlockingPlacementRule : IGridObjectPlacementRule, IDisposable
{
    private readonly Dictionary<Placing, bool> _answers = [];
    private readonly Dictionary<Placing, GridCoordinate[]> _shutTiles = [];
    private readonly Dictionary<IGrid, bool[]> _openTiles = [];
    private readonly Container _container;
    private readonly GridTileAvailabilityManager _availabilityManager;
    private readonly IGridObjectPrefabProvider _prefabProvider;
    private readonly uint _playerMask =
        Layers.Mask([.. Enumerable.Range(0, 32).Where(layer => Physics.LayersMeet(layer, Layers.Player))]);

    public PathBlockingPlacementRule(
        Container container, GridTileAvailabilityManager availability, IGridObjectPrefabProvider prefabs)
    {
        (_container, _availabilityManager, _prefabProvider) = (container, availability, prefabs);
        availability.OnGridAvailabilityStateChanged += OnGridStateChanged;
    }

    public bool CanPlace(GridObjectPlacementRequestData request, out string? errorMessage, Span<bool> states)
    {
        var placing = new Placing(request.Grid, request.ObjectId, request.CenterCoordinate, request.Rotation);
        if (!_answers.TryGetValue(placing, out var allowed)) _answers[placing] = allowed = Allows(placing);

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
            var claim = placed.AreaClaimInfo;
            if (claim.Grid != grid) continue;

            var rotation = placed.Instance.Transform.Rotation;
            Shut(open, grid, TilesShutBy(new Placing(grid, placed.ObjectId, claim.Center, rotation)));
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

    private bool Allows(Placing placing)
    {
        if (!_prefabProvider.TryGetPrefab(placing.ObjectId, out _)) return false;

        var (grid, shut) = (placing.Grid, TilesShutBy(placing));
        if (shut.Length == 0) return true;

        Span<bool> open = stackalloc bool[grid.Length];
        GetOpenTiles(grid).CopyTo(open);
        Shut(open, grid, shut);
        return GridPathfindingUtility.HasAnyPath(
            grid, [.. OpenTilesOfRow(grid, 0, open)], [.. GetEndPoints(grid, open)], open);
    }

    /// <summary>Measured once for each place, since every change of the grid asks for all objects again.</summary>
    private GridCoordinate[] TilesShutBy(Placing placing)
    {
        if (_shutTiles.TryGetValue(placing, out var tiles)) return tiles;

        return _shutTiles[placing] =
            !_prefabProvider.TryGetPrefab(placing.ObjectId, out var template) || CanBeShotDown(template) ? []
            : placing.Grid.CalculateObjectColliderFilter(template, placing.PoseOf(template), _playerMask)
                .GetFilter(placing.Anchor);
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

    private readonly record struct Placing(IGrid Grid, string ObjectId, GridCoordinate Anchor, Quaternion Rotation)
    {
        public TransformData PoseOf(SceneObject template) =>
            new(Grid.GetWorldPosition(Anchor), Rotation, template.Transform.WorldScale);
    }
}
