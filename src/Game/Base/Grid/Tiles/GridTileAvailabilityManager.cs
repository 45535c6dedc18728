/*
 * Keeps for each grid its disabled tiles, claimed tiles and live claims in one GridState. TryClaim
 * checks the whole area, records a TileClaim and returns it as a handle; disposing the handle
 * leads to Release, which frees the tiles. Both end in Announce, which renews the grid's guid,
 * raises the event and then fires the signal with the changed tiles. Whoever caches a result about
 * a grid can compare guids to see whether it is stale.
 */
using System.Diagnostics.CodeAnalysis;

namespace Grimhold.Base;

/// <summary>Knows which tiles are free, and hands out claims on them.</summary>
public sealed class GridTileAvailabilityManager(SignalBus signalBus) : GridFollower, IRequireInit
{
    /// <summary>
    /// Keyed by reference, so two grids that compare equal still have separate claims.
    /// </summary>
    private readonly Dictionary<IGrid, GridState> _grids = new(ReferenceEqualityComparer.Instance);
    /// <summary>
    /// An entry outlives its grid: removal renews the guid instead of deleting it, so a cached
    /// result for that grid becomes stale too. Only Dispose clears the entries.
    /// </summary>
    private readonly Dictionary<IGrid, Guid> _stateGuids = new(ReferenceEqualityComparer.Instance);

    /// <summary>Raised whenever a grid gets a new entry in <see cref="StateGuids"/>.</summary>
    public event Action<IGrid>? OnGridAvailabilityStateChanged;

    public bool InitFinished { get; private set; }

    /// <summary>For each grid a value that changes with every claim and release.</summary>
    public IReadOnlyDictionary<IGrid, Guid> StateGuids => _stateGuids;

    public override void OnInitFinishedFor(IGridProvider source)
    {
        base.OnInitFinishedFor(source);
        // AddGrid gives no guid, so the active grids get one here. InitFinished is set afterwards,
        // so handlers of the event still read false during the first initialization.
        foreach (var grid in source.ActiveGrids) ChangeState(grid);
        InitFinished = true;
    }

    /// <summary>A tile outside the grid reads as available; only a claim is checked against the range.</summary>
    public TileAvailabilityState GetTileState(IGrid grid, GridCoordinate coordinate)
    {
        // An unknown grid reads as disabled throughout, and a disabled tile stays so whatever is
        // claimed.
        if (!_grids.TryGetValue(grid, out var state) || state.Disabled.Contains(coordinate))
            return TileAvailabilityState.Disabled;

        return state.Claimed.Contains(coordinate) ? TileAvailabilityState.Occupied : TileAvailabilityState.Available;
    }

    public bool IsAvailable(IGrid grid, GridCoordinate coordinate) =>
        GetTileState(grid, coordinate) == TileAvailabilityState.Available;

    public bool CanClaim(IGrid grid, ReadOnlySpan<GridCoordinate> coordinates)
    {
        foreach (var tile in coordinates)
        {
            // The range is tested separately because IsAvailable is true for a tile outside the
            // grid. An empty span passes.
            if (!grid.IsCoordinateInRange(tile) || !IsAvailable(grid, tile)) return false;
        }

        return true;
    }

    /// <summary>Grants all of the tiles or none.</summary>
    public bool TryClaim(
        object owner, IGrid grid, GridCoordinate center, ReadOnlySpan<GridCoordinate> coordinates,
        [NotNullWhen(true)] out IAreaClaimHandle? claimHandle)
    {
        claimHandle = null;
        // The lookup also rejects an unknown grid when the area is empty, a case that CanClaim
        // lets through.
        if (!_grids.TryGetValue(grid, out var state) || !CanClaim(grid, coordinates)) return false;

        // Copying into a set drops duplicates and lets the caller reuse its buffer. The signal
        // below carries the tiles as given, duplicates included.
        var claim = new TileClaim(this, owner, grid, center, [.. coordinates]);
        state.Claims.Add(claim);
        state.Claimed.UnionWith(claim.Coordinates);
        claimHandle = claim;
        Announce(grid, [.. coordinates]);
        return true;
    }

    public bool TryGetClaimsByOwner(object owner, [NotNullWhen(true)] out List<IAreaClaimInfo>? claims)
    {
        // Owners are compared by reference, so an equal but different object finds nothing.
        // Without a match the result is null, not an empty list.
        claims = [.. _grids.Values.SelectMany(state => state.Claims).Where(claim => claim.Owner == owner)];
        if (claims.Count == 0) claims = null;
        return claims is not null;
    }

    /// <summary>Writes by flat index whether each tile is free, and returns how many it wrote.</summary>
    public int GetTileAvailabilityNonAlloc(IGrid grid, Span<bool> flags)
    {
        // A short buffer is filled as far as it goes: for 100 tiles and 64 flags, an error is
        // logged and the first 64 are written.
        var count = TilesThatFit(grid, flags.Length);
        for (var i = 0; i < count; i++) flags[i] = IsFree(grid, i);
        return count;
    }

    /// <summary>Writes the free tiles in the order of their indices, and returns how many it wrote.</summary>
    public int GetAvailableCoordinatesNonAlloc(IGrid grid, Span<GridCoordinate> coordinates)
    {
        // The buffer limits the tiles examined, not those found. With 100 tiles and room for 64, a
        // free tile at index 70 is missed even if few were written.
        var (examined, count) = (TilesThatFit(grid, coordinates.Length), 0);
        for (var i = 0; i < examined; i++)
        {
            if (IsFree(grid, i)) coordinates[count++] = grid.GetCoordinate(i);
        }

        return count;
    }

    /// <summary>
    /// The scratch buffer is as long as the grid, so no tile is left out of the count.
    /// </summary>
    public int GetAvailableCoordinateCount(IGrid grid) =>
        GetAvailableCoordinatesNonAlloc(grid, stackalloc GridCoordinate[grid.Length]);

    public override void Dispose()
    {
        base.Dispose();
        _grids.Clear();
        _stateGuids.Clear();
    }

    /// <summary>
    /// TryAdd keeps an existing state, so adding a grid twice doesn't lose its claims. The disabled
    /// tiles are copied, so later changes to the grid's own collection have no effect here.
    /// </summary>
    protected override void AddGrid(IGrid grid) => _grids.TryAdd(grid, new GridState([.. grid.DisabledCoordinates]));

    protected override void RemoveGrid(IGrid grid)
    {
        // The state goes first, so listeners already read the tiles as disabled. No availability
        // signal is fired for them.
        if (_grids.Remove(grid)) ChangeState(grid);
    }

    private static int TilesThatFit(IGrid grid, int bufferLength)
    {
        if (bufferLength < grid.Length) Log.Error("Provide a buffer with equal or more size than the grid!");
        return Math.Min(bufferLength, grid.Length);
    }

    private bool IsFree(IGrid grid, int index)
    {
        var tile = grid.GetCoordinate(index);
        // A grid that isn't registered is judged by its own disabled tiles, where GetTileState
        // would call every tile disabled.
        return _grids.ContainsKey(grid) ? IsAvailable(grid, tile) : !grid.DisabledCoordinates.Contains(tile);
    }

    private void Release(TileClaim claim)
    {
        // A claim that was released before, or forgotten with its grid, must not free what others hold by now.
        if (!_grids.TryGetValue(claim.Grid, out var state) || !state.Claims.Remove(claim)) return;

        // CanClaim refuses occupied tiles, so claims never overlap and this can't free a tile of
        // another claim.
        state.Claimed.ExceptWith(claim.Coordinates);
        Announce(claim.Grid, [.. claim.Coordinates]);
    }

    private void Announce(IGrid grid, GridCoordinate[] changed)
    {
        // Comes before the signal, so its subscribers already find the new guid.
        ChangeState(grid);
        signalBus.Fire(new OnGridAvailabilityChangedSignal(grid, changed));
    }

    private void ChangeState(IGrid grid)
    {
        _stateGuids[grid] = Guid.NewGuid();
        OnGridAvailabilityStateChanged?.Invoke(grid);
    }

    private sealed record GridState(HashSet<GridCoordinate> Disabled)
    {
        public HashSet<GridCoordinate> Claimed { get; } = [];

        public List<TileClaim> Claims { get; } = [];
    }

    private sealed class TileClaim(
        GridTileAvailabilityManager manager, object owner, IGrid grid, GridCoordinate center,
        HashSet<GridCoordinate> tiles) : IAreaClaimHandle
    {
        public object Owner => owner;

        public IGrid Grid => grid;

        public GridCoordinate Center => center;

        public IEnumerable<GridCoordinate> OccupiedCoordinates => tiles;

        public IReadOnlySet<GridCoordinate> Coordinates => tiles;

        public bool Contains(GridCoordinate coordinate) => tiles.Contains(coordinate);

        public void Dispose() => manager.Release(this);
    }
}
