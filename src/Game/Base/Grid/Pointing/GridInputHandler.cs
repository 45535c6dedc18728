/*
 * Tracks the tile under the pointer through invisible receivers, and publishes it as reactive
 * properties and signals. AddGrid subscribes to the receivers' events, and Tick adds polling for a
 * hovering mouse; both lead to OnPointerEntered and OnPointerExited, which keep _pointed and the
 * two selected values in step. Taps are answered for _pointed, and the placement handler tells
 * whether an object stands there. OnInitFinishedFor narrows the global pointer mask, and Dispose
 * puts it back.
 */
using R3;

namespace Grimhold.Base;

/// <summary>
/// Knows the tile under the pointer, and turns what happens there into signals. While it lives, nothing in the world
/// but its layer can be pressed: an object is tapped through the tile under it.
/// </summary>
public sealed class GridInputHandler(
    Container container,
    SignalBus signalBus,
    IGridInputResourcesProvider resources,
    GridObjectPlacementHandler placement) : GridFollower, ITickable
{
    private readonly TileObjects<GridInputReceiver> _receivers = new("GridInputReceivers", container);
    private readonly ReactiveProperty<IGrid?> _selectedGrid = new();
    private readonly ReactiveProperty<GridCoordinate?> _selectedCoordinate = new();
    private int _gridLayerIndex;
    private uint? _savedEventMask;
    private bool _isReceiving;
    private GridInputReceiver? _pointed;

    public ReadOnlyReactiveProperty<IGrid?> SelectedGrid => _selectedGrid;

    public ReadOnlyReactiveProperty<GridCoordinate?> SelectedCoordinate => _selectedCoordinate;

    public override void OnInitFinishedFor(IGridProvider source)
    {
        container.TryResolve(out _gridLayerIndex, GridInstaller.GridLayerIndex);
        // Stays null until this runs, so a Dispose without initialization leaves the mask alone.
        _savedEventMask = Pointers.WorldMask;
        Pointers.WorldMask = Layers.Mask(_gridLayerIndex);
        base.OnInitFinishedFor(source);
    }

    /// <summary>Off at first. The setting also applies to grids added later.</summary>
    public void ToggleReceivers(bool enabled)
    {
        _isReceiving = enabled;
        foreach (var receiver in _receivers.All) receiver.ToggleCollider(enabled);
        // Tick does nothing while receivers are off, so the pointed tile is left here.
        if (!enabled && _pointed is not null) OnPointerExited(_pointed);
    }

    /// <summary>A mouse also points while no button is down, which the receivers do not report.</summary>
    public void Tick()
    {
        if (!_isReceiving || Input.Pointer.IsHeld) return;

        var hovered = Pointers.HitsAt(Input.Pointer.Position) is [var top, ..]
            ? top.Object.Get<GridInputReceiver>()
            : null;
        // Signals are for changes only; resting on one tile fires nothing more.
        if (hovered == _pointed) return;

        if (_pointed is not null) OnPointerExited(_pointed);
        if (hovered is not null) OnPointerEntered(hovered);
    }

    public override void Dispose()
    {
        base.Dispose();
        _receivers.Dispose();
        if (_savedEventMask is { } mask) Pointers.WorldMask = mask;
    }

    protected override void AddGrid(IGrid grid)
    {
        foreach (var (index, receiver) in _receivers.Add(grid, resources.GetInputReceiverPrefab(grid)).Index())
        {
            // The position in the returned sequence serves as the tile's flat index.
            receiver.Setup(_gridLayerIndex, grid, grid.GetCoordinate(index));
            receiver.ToggleCollider(_isReceiving);
            receiver.OnPointerEntered += OnPointerEntered;
            receiver.OnPointerExited += OnPointerExited;
            receiver.OnClicked += OnClicked;
            receiver.OnAlternateDragged += OnDragged;
        }
    }

    protected override void RemoveGrid(IGrid grid)
    {
        // Leaves the tile while its receiver still exists, so listeners hear of it and no
        // selection points to a removed grid.
        if (_pointed?.Grid == grid) OnPointerExited(_pointed);
        _receivers.Remove(grid);
    }

    private void OnPointerEntered(WorldSpaceButton button)
    {
        var tile = _pointed = (GridInputReceiver)button;
        _selectedGrid.Value = tile.Grid;
        // The grid is set first, so coordinate subscribers read the matching one. OnNext publishes
        // even an equal coordinate, such as the same tile on another grid.
        _selectedCoordinate.OnNext(tile.Coordinate);
        signalBus.Fire(new OnTilePointedSignal(tile.Grid, tile.Coordinate));
    }

    private void OnPointerExited(WorldSpaceButton button)
    {
        var tile = (GridInputReceiver)button;
        signalBus.Fire(new OnTileUnPointedSignal(tile.Grid, tile.Coordinate));
        // If the next tile was entered before this one was left, the late exit must not wipe the
        // new selection.
        if (tile == _pointed) (_pointed, _selectedGrid.Value, _selectedCoordinate.Value) = (null, null, null);
    }

    /// <summary>
    /// The object check follows the tile signal, whose listeners may place something. Placed in
    /// frame 100, an object ignores taps in frames 100 and 101 and is selectable from 102.
    /// </summary>
    private void OnClicked(WorldSpaceButton button)
    {
        if (_pointed is not { Grid: var grid, Coordinate: var tile }) return;

        signalBus.Fire(new OnTileSelectedSignal(grid, tile));

        // The tap that has just placed an object does not select it.
        if (placement.TryGetObjectLifeTime(grid, tile, out var frames) && frames > 1
            && placement.TryGetObjectByCoordinate(grid, tile, out var handle))
        {
            signalBus.Fire(new GridObjectSelectedSignal(handle));
        }
    }

    private void OnDragged(Vector2 delta) => signalBus.Fire(new OnTileDragSignal(delta));
}
