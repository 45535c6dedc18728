/*
 * Passes the tile selected in GridInputHandler and the tap signals on to an edit mode as
 * callbacks. Nothing is forwarded until Initialize has subscribed, and Dispose ends both
 * subscriptions.
 */
using R3;

namespace Grimhold.Base;

/// <summary>Tells an edit mode where the player points and taps.</summary>
public sealed class GridInputInterpreter(GridInputHandler input, SignalBus signalBus) : IDisposable
{
    private readonly CompositeDisposable _eventHandles = [];

    public event Action<GridCoordinate>? OnPointedChanged;

    public event Action<IGrid, GridCoordinate>? OnSelected;

    /// <summary>The pointer has left the tiles.</summary>
    public event Action? OnTileReset;

    public IGrid? ActiveGrid => input.SelectedGrid.CurrentValue;

    /// <summary>(0, 0) while no tile is pointed at.</summary>
    public GridCoordinate ActiveCoordinate => input.SelectedCoordinate.CurrentValue ?? default;

    /// <summary>
    /// Looks at the grid alone, so it does not tell whether a tile is pointed at.
    /// </summary>
    public bool HasValidInput => ActiveGrid is not null;

    /// <summary>
    /// Assigns the two handlers instead of adding them, which drops earlier subscribers of those
    /// events; OnSelected is left as it is.
    /// </summary>
    public void Initialize(Action<GridCoordinate> onPointedChanged, Action onTileReset)
    {
        (OnPointedChanged, OnTileReset) = (onPointedChanged, onTileReset);
        // Comes after the handlers are set, because subscribing delivers the current value at
        // once.
        _eventHandles.Add(input.SelectedCoordinate.Subscribe(pointed =>
        {
            if (pointed is { } tile) OnPointedChanged?.Invoke(tile);
            else OnTileReset?.Invoke();
        }));
        _eventHandles.Add(
            signalBus.Subscribe<OnTileSelectedSignal>(tap => OnSelected?.Invoke(tap.Grid, tap.Coordinate)));
    }

    public void Dispose() => _eventHandles.Dispose();
}
