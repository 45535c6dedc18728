/*
 * Creates a GridTileView for each tile of an added grid and removes them with the grid. A new view
 * starts as available or disabled; after that, the availability signal names the changed tiles and
 * their state is read from the manager. One visibility flag covers all grids.
 */
using System.Diagnostics.CodeAnalysis;

namespace Grimhold.Base;

/// <summary>Gives every tile a view, and keeps its colour up to date.</summary>
public sealed class GridViewHandler(
    Container container,
    SignalBus signalBus,
    IGridViewResourcesProvider resources,
    GridTileAvailabilityManager availability) : GridFollower
{
    private readonly TileObjects<GridTileView> _views = new("GridTileViews", container);
    private IDisposable? _subscription;
    private bool _isVisible;

    public override void OnInitFinishedFor(IGridProvider source)
    {
        // Subscribed before the base call, so a change signalled during that call isn't missed.
        _subscription = signalBus.Subscribe<OnGridAvailabilityChangedSignal>(OnAvailabilityChanged);
        base.OnInitFinishedFor(source);
    }

    /// <summary>The setting also applies to grids added later.</summary>
    public void SetGridVisibility(bool state)
    {
        // Without this check, a repeated call would start the ripple again on tiles already shown.
        if (state == _isVisible) return;

        _isVisible = state;
        foreach (var view in _views.All) view.SetVisibility(state, animate: true);
    }

    public bool TryGetTileView(IGrid grid, GridCoordinate coordinate, [NotNullWhen(true)] out GridTileView? view) =>
        (view = _views.Find(grid, coordinate)) is not null;

    public override void Dispose()
    {
        base.Dispose();
        _subscription?.Dispose();
        _views.Dispose();
    }

    protected override void AddGrid(IGrid grid)
    {
        // Nothing stands on a new grid, and the availability manager may not have heard of it yet.
        foreach (var view in _views.Add(grid, resources.GetViewPrefab(grid)))
        {
            view.SetState(TileAvailabilityState.Available);
            // On a visible grid new tiles ripple in; on a hidden one they are hidden at once, with
            // no animation to run.
            view.SetVisibility(_isVisible, animate: _isVisible);
        }

        // Has to follow the loop above, which marks every tile as available.
        foreach (var tile in grid.DisabledCoordinates)
            _views.Find(grid, tile)?.SetState(TileAvailabilityState.Disabled);
    }

    protected override void RemoveGrid(IGrid grid) => _views.Remove(grid);

    private void OnAvailabilityChanged(OnGridAvailabilityChangedSignal signal)
    {
        // The signal carries tiles but no states, so each is looked up as it is now. A tile
        // without a view is skipped.
        foreach (var tile in signal.ChangedCoordinates)
            _views.Find(signal.Grid, tile)?.SetState(availability.GetTileState(signal.Grid, tile));
    }
}
