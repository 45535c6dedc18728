using ExtensionsLibrary;

namespace Grimhold.Base;

/// <summary>
/// The mode in which the player builds. What he holds floats over the tile that he points at, with its tiles marked
/// green or red, and a tap puts it down.
/// </summary>
public sealed class ObjectPlacementMode(
    Container container,
    SignalBus signalBus,
    IGridObjectPreviewPrefabProvider catalogue,
    ObjectFilterProvider filters,
    GridObjectPlacementHandler placement,
    GridViewHandler views) : IGridEditMode
{
    private const float FloatHeight = 0.875f;

    private static readonly Vector3 ParkingPlace = new(0, 5000, 0);
    private static readonly Color Acceptable = new(0, 1, 0);
    private static readonly Color Refused = new(1, 0, 0);

    private readonly GridInputInterpreter _input = container.Create<GridInputInterpreter>();
    private readonly ObjectSelectionHandler _selection = container.Create<ObjectSelectionHandler>();
    private SceneObject? _held;
    private bool _isMove;
    private float _yOffset;

    // What a tap would ask for. It is made anew only when the tile or the rotation changes.
    private GridObjectPlacementRequestData? _request;

    public bool Initialize()
    {
        _selection.OnObjectSelected += Hold;
        _selection.OnObjectUnSelected += _ => Despawn(LetGo()).Forget();
        if (!_selection.Initialize()) return false;

        _input.Initialize(_ => FollowPointer(), ClearTint);
        _input.OnSelected += (_, _) => Place();
        MonoUpdater.Subscribe(Tint);
        return true;
    }

    /// <summary>Turns what the player holds. No button does, since rotations are not sent to raiders.</summary>
    public void RotateObject(Quaternion rotation)
    {
        if (_held is null) return;

        _held.Transform.Rotation = Quaternion.Normalize(rotation * _held.Transform.Rotation);
        FollowPointer();
    }

    public void Dispose()
    {
        LetGo()?.Destroy();
        MonoUpdater.UnSubscribe(Tint);
        _input.Dispose();
        _selection.Dispose();
    }

    /// <summary>Asks the rules again, since energy may come and go while the pointer rests.</summary>
    private void Tint()
    {
        if (_request is not { OccupiedCoordinates: var tiles }) return;

        Span<bool> states = stackalloc bool[tiles.Length];
        placement.CanPlace(_request, out _, states);
        for (var i = 0; i < tiles.Length; i++)
        {
            if (views.TryGetTileView(_request.Grid, tiles[i], out var view))
                view.Highlight(states[i] ? Acceptable : Refused);
        }
    }

    private static async Task Despawn(SceneObject? instance)
    {
        if (instance?.Get<IGridPreviewObject>() is { } preview) await preview.OnDestroyed();
        instance?.Destroy();
    }

    private void Hold(string id, SceneObject? pickedUp)
    {
        var home = ObjectContext.ObjectOf(container);
        (_held, _isMove) = (pickedUp, pickedUp is not null);
        if (_held is null && catalogue.TryGetPreviewPrefab(id, out var template))
            _held = container.Copy(template, home);
        if (_held is null) return;

        _yOffset = ObjectFilterProvider.PivotHeightOf(_held);
        var preview = _held.Get<IGridPreviewObject>();
        if (pickedUp is null)
        {
            _held.Transform.Position = ParkingPlace;
            preview?.OnSpawned();
        }
        else
        {
            // The layout may be replaced while the player holds the object.
            _held.SetParent(home);
            preview?.OnUnPlaced();
        }

        FollowPointer();
    }

    private SceneObject? LetGo()
    {
        ClearTint();
        var held = _held;
        _held = null;
        return held;
    }

    private void FollowPointer()
    {
        ClearTint();
        if (_held is null || _input.ActiveGrid is not { } grid) return;

        var (id, tile, transform) = (_selection.SelectedId!, _input.ActiveCoordinate, _held.Transform);
        transform.Position = grid.GetWorldPosition(tile) + Vector3.Up * (_yOffset + FloatHeight);
        if (!filters.TryCalculateObjectFilter(grid, id, transform.GetTransformData(), out var footprint)) return;

        _request = new GridObjectPlacementRequestData(id, grid, tile, footprint.GetFilter(tile), transform.Rotation)
        {
            IsMove = _isMove,
        };
        Tint();
    }

    private void ClearTint()
    {
        if (_request is null) return;

        foreach (var tile in _request.OccupiedCoordinates)
        {
            if (views.TryGetTileView(_request.Grid, tile, out var view)) view.ResetHighlight();
        }

        _request = null;
    }

    private void Place()
    {
        if (_request is not { } request || _held is not { } instance) return;

        // The second click of a double click must not put down again what the first has picked up.
        if (SecondTap.Refuse()) return;

        // Success clears the selection, which would despawn whatever is still held.
        if (placement.CanPlace(request, out _)) LetGo();
        if (!placement.TryPlaceObject(request, instance, out _)) return;

        instance.Get<IGridPreviewObject>()?.OnPlaced();
        if (!BaseTutorialSave.IsTutorialComplete()) signalBus.Fire<T3HandClickSignal>();
    }
}
