using System.Diagnostics.CodeAnalysis;
using R3;

namespace Grimhold.Base;

/// <summary>
/// Puts the saved objects back on their grids, and records what the player builds and removes. A record is deleted only
/// when he removes its object. One that cannot be placed stays saved, and is tried again at the next restore.
/// </summary>
public sealed class DefenceBaseGridSaveDataManager(
    Container container,
    SignalBus signalBus,
    IDefenceBaseSaveDataProvider dataProvider,
    GridResourceProvider resources,
    GridObjectPlacementHandler placement,
    ObjectFilterProvider filters,
    MonoGridProvider gridProvider,
    IBaseDefenceLayoutProvider layoutProvider,
    [Inject(Id = GridInstaller.IsEditMode)] bool isEditMode)
    : IRequireInit, IInitializableAfter<GridObjectPlacementHandler>, IDisposable
{
    // Names are fixed at each restore: the base's level rises a frame before its grids are replaced. A grid that is on
    // its way out gets none, or it would be taken for the one that follows.
    private readonly Dictionary<IGrid, string> _saveNames = [];
    private readonly CompositeDisposable _disposables = [];

    public bool InitFinished { get; private set; }

    public bool CanSave => Bridge is not null;

    private IBaseSaveDataBridge? Bridge => dataProvider as IBaseSaveDataBridge;

    private TransformData LayoutPose => layoutProvider.CurrentLayout!.Transform.GetTransformData();

    /// <summary>Drops the tilt, so that an object stands upright.</summary>
    public static Quaternion RegulateRotation(Quaternion rotation) =>
        Quaternion.Euler(rotation.ToEuler() with { X = 0 });

    public void OnInitFinishedFor(GridObjectPlacementHandler source)
    {
        gridProvider.OnGridSetUpdated += ApplySaveData;
        ApplySaveData();
        InitFinished = true;
    }

    /// <summary>Places every saved object that is not standing yet.</summary>
    public void ApplySaveData()
    {
        _disposables.Clear();
        Restore();
        if (!CanSave) return;

        _disposables.Add(signalBus.Subscribe<GridObjectPlacementResultSignal>(OnPlacementResult));
        _disposables.Add(signalBus.Subscribe<GridObjectUnplacedSignal>(OnUnplaced));
    }

    /// <summary>Clears the grids and builds them anew from the save.</summary>
    public void Reload()
    {
        _disposables.Clear();
        placement.Clear();
        ApplySaveData();
    }

    public void Dispose()
    {
        gridProvider.OnGridSetUpdated -= ApplySaveData;
        _disposables.Dispose();
    }

    /// <summary>The server keeps whole numbers only, so a rotation may come back from it as all zeros.</summary>
    private static TransformData GetWorld(IGrid grid, TransformData tData) => new(
        grid.Center + grid.Rotation.Rotate(tData.position),
        tData.rotation == Quaternion.Zero ? Quaternion.Identity : RegulateRotation(grid.Rotation * tData.rotation));

    /// <summary>
    /// The server truncates positions towards zero, by up to a metre. Whole numbers are moved back by half of that, or
    /// an object far from the middle would land one tile further in.
    /// </summary>
    private static GridCoordinate TileUnder(IGrid grid, Vector3 local)
    {
        if (local == Vector3.Truncate(local))
            local += new Vector3(Math.Sign(local.X), Math.Sign(local.Y), 0) * 0.49f * MathF.Min(grid.Step, 1);

        return grid.GetCoordinateForPosition(grid.Center + grid.Rotation.Rotate(local));
    }

    private void Restore()
    {
        var layoutIndex = BaseDefence.GetLayoutIndex(dataProvider.BaseLevel);
        _saveNames.Clear();
        foreach (var grid in gridProvider.ActiveMonoGrids)
        {
            if (grid.IsAlive()) _saveNames[grid] = $"{layoutIndex}_{grid.Identifier}";
        }

        // Objects whose tile still exists come first, so that a displaced object cannot take it from them.
        var displaced = dataProvider.ObjectData.ToList();
        displaced.RemoveAll(TryRestoreInPlace);
        foreach (var record in displaced) Migrate(record);
    }

    private bool TryRestoreInPlace(GridObjectData record)
    {
        if (_saveNames.FirstOrDefault(pair => pair.Value == record.GridId).Key is not { } grid) return false;

        var standing = placement.PlacedObjects.Select(placed => placed.AreaClaimInfo);
        if (standing.Any(claim => claim.Grid == grid && claim.Center == record.Coordinate)) return true;
        if (!TryPlace(record, grid, record.Coordinate, out var handle)) return false;

        Announce(handle);
        return true;
    }

    /// <summary>Moves an object to the same spot of the grid that now lies where its own did.</summary>
    private void Migrate(GridObjectData record)
    {
        if (TemplateOf(record.ObjectId) is null)
        {
            Log.Warning($"The base has no template for '{record.ObjectId}'. It stays saved, but is not placed.");
            return;
        }

        foreach (var grid in _saveNames.Keys)
        {
            var oldGridPosition = LayoutPose.TransformPoint(record.TransformData.scale, useScale: false);
            var tile = TileUnder(grid, record.TransformData.position);
            if (!grid.IsCoordinateInRange(grid.GetCoordinateForPosition(oldGridPosition))) continue;
            if (!grid.IsCoordinateInRange(tile) || !TryPlace(record, grid, tile, out var handle)) continue;

            Forget(record);
            Record(handle);
            return;
        }
    }

    private bool TryPlace(
        GridObjectData record, IGrid grid, GridCoordinate tile, [NotNullWhen(true)] out IGridObjectHandle? handle)
    {
        handle = null;
        var (id, pose) = (record.ObjectId, GetWorld(grid, record.TransformData));
        if (TemplateOf(id) is not { } template) return false;
        if (!filters.TryCalculateObjectFilter(grid, id, pose, out var footprint)) return false;

        var request = new GridObjectPlacementRequestData(id, grid, tile, footprint.GetFilter(tile), pose.rotation)
        {
            IsRestore = true,
        };
        if (!placement.CanPlace(request, out _)) return false;

        // The copy must wake on its tile: a turret or a spawner remembers the position that it starts at.
        var instance = container.Copy(template, layoutProvider.CurrentLayout!.Object, active: false);
        instance.Transform.SetPose(grid.GetWorldPosition(tile), pose.rotation);
        instance.SetActive(true);
        if (placement.TryPlaceObject(request, instance, out handle)) return true;

        instance.Destroy();
        Log.Error("Shouldn't be happening! Couldn't place object even if CanPlace returned true!");
        return false;
    }

    private SceneObject? TemplateOf(string id) => resources.TryGetObjectAssetData(id, out var asset)
        ? isEditMode ? asset.PreviewPrefab : asset.ObjectPrefab
        : null;

    private void OnPlacementResult(GridObjectPlacementResultSignal result)
    {
        if (result.GridObjectHandle is { } handle && _saveNames.ContainsKey(result.Grid)) Record(handle);
    }

    private void OnUnplaced(GridObjectUnplacedSignal removal)
    {
        if (_saveNames.TryGetValue(removal.Grid, out var name))
            Bridge!.RemoveObjectData(name, removal.Coordinate, out _);
    }

    private void Record(IGridObjectHandle handle)
    {
        var (grid, tile) = (handle.AreaClaimInfo.Grid, handle.AreaClaimInfo.Center);
        var pose = new TransformData(
            grid.ToLocal(grid.GetWorldPosition(tile)),
            Quaternion.Inverse(grid.Rotation) * handle.Instance.Transform.Rotation,
            LayoutPose.InverseTransformPoint(grid.Center, useScale: false));

        if (Bridge is { } save)
        {
            var name = _saveNames[grid];
            if (save.RemoveObjectData(name, tile, out var unplaced)) SetAside(save, unplaced!);
            save.AddObject(new GridObjectData(handle.ObjectId, name, tile, pose));
        }

        Announce(handle);
    }

    /// <summary>Keeps a record that found no place under a name that no grid has, which frees its tile.</summary>
    private static void SetAside(IBaseSaveDataBridge save, GridObjectData record)
    {
        do record = record with { GridId = record.GridId + "+" };
        while (!save.AddObject(record));
    }

    /// <summary>Finds the record by its pose, since it may have been set aside in the meantime.</summary>
    private void Forget(GridObjectData record)
    {
        var saved = dataProvider.ObjectData.First(other => other.ObjectId == record.ObjectId
            && other.Coordinate == record.Coordinate && other.GridId.StartsWith(record.GridId));
        Bridge?.RemoveObjectData(saved.GridId, saved.Coordinate, out _);
    }

    private void Announce(IGridObjectHandle handle) =>
        signalBus.Fire(new GridObjectSpawnedSignal(handle.ObjectId, handle.Instance));
}
