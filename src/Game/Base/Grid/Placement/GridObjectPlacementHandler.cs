/*
 * Places objects on grid tiles and keeps the list of those that stand there. TryPlaceObject asks
 * the rules, claims the tiles, poses the instance and hands out a handle; success and refusal are
 * both fired as a result signal. Disposing the handle leads back to Release, which gives up the
 * claim and fires the unplaced signal, while a grid that goes away runs through RemoveGrid and
 * raises only OnObjectDropped. OnInitFinishedFor adds the tile availability rule, so it must run
 * before placement can rely on that check.
 */
using System.Diagnostics.CodeAnalysis;

namespace Grimhold.Base;

/// <summary>Puts objects on tiles when all rules agree, and knows what stands where.</summary>
public sealed class GridObjectPlacementHandler(
    SignalBus signalBus,
    GridObjectPlacementRuleProvider ruleProvider,
    GridTileAvailabilityManager availability) : GridFollower, IRequireInit
{
    private readonly List<GridObjectHandle> _placedObjects = [];

    /// <summary>
    /// The event is static, so its subscribers would outlive this handler if the reset did not drop
    /// them.
    /// </summary>
    static GridObjectPlacementHandler() => Statics.OnReset(() => OnObjectPlaced = null);

    public static event Action? OnObjectPlaced;

    /// <summary>An object was destroyed with its grid. It was not removed, so no signal is fired.</summary>
    public event Action<IGridObjectHandle>? OnObjectDropped;

    public bool InitFinished { get; private set; }

    /// <summary>In the order of their placing.</summary>
    public IReadOnlyList<IGridObjectHandle> PlacedObjects => _placedObjects;

    public override void OnInitFinishedFor(IGridProvider source)
    {
        ruleProvider.RegisterRule<TileAvailabilityRule>();
        base.OnInitFinishedFor(source);
        InitFinished = true;
    }

    /// <summary>The message comes from the first rule that refuses, the tile states from the last rule asked.</summary>
    public bool CanPlace(GridObjectPlacementRequestData request, out string? errorMessage, Span<bool> states = default)
    {
        errorMessage = null;
        var rules = ruleProvider.ObjectPlacementRules;
        for (var i = 0; i < rules.Count; i++)
        {
            // A refusal spares the rules behind it. With no rules at all, the object is allowed.
            if (!rules[i].CanPlace(request, out errorMessage, states)) return false;
        }

        return true;
    }

    /// <summary>Places an instance on its tile. One that is refused is left as it is.</summary>
    public bool TryPlaceObject(
        GridObjectPlacementRequestData request, SceneObject instance, [NotNullWhen(true)] out IGridObjectHandle? handle)
    {
        handle = null;
        if (!CanPlace(request, out var message)) return Refuse(request, message);

        var (grid, anchor) = (request.Grid, request.CenterCoordinate);
        // The rules only judge. The tiles are taken here, so this must succeed before the instance
        // is moved or listed.
        if (!availability.TryClaim(instance, grid, anchor, request.OccupiedCoordinates, out var claim))
        {
            Log.Error("This shouldn't be happening!");
            return Refuse(request, LocaHelper.GetText("grid_error_general"));
        }

        var lift = Vector3.Up * ObjectFilterProvider.PivotHeightOf(instance);
        instance.Transform.SetPose(grid.GetWorldPosition(anchor) + lift, request.Rotation);
        _placedObjects.Add(new GridObjectHandle(this, request.ObjectId, instance, claim));
        handle = _placedObjects[^1];

        // Fired after the handle is listed, so a listener that looks up the tile already finds the
        // object.
        signalBus.Fire(new GridObjectPlacementResultSignal(request, handle, null));
        OnObjectPlaced?.Invoke();
        return true;
    }

    public bool TryGetObjectByCoordinate(
        IGrid grid, GridCoordinate coordinate, [NotNullWhen(true)] out IGridObjectHandle? handle) =>
        (handle = Find(grid, coordinate)) is not null;

    /// <param name="frames">Frames since the object on the tile was placed; -1 if there is none.</param>
    public bool TryGetObjectLifeTime(IGrid grid, GridCoordinate coordinate, out long frames)
    {
        // The subtraction binds tighter than the ?? operator: an object placed in frame 100 gives
        // 3 in frame 103, while a missing one makes the difference null and so -1.
        frames = Time.Frame - Find(grid, coordinate)?.PlacementFrame ?? -1;
        return frames >= 0;
    }

    /// <summary>Removes and destroys every object.</summary>
    public void Clear()
    {
        // Loops over a copy, since each Dispose takes its handle out of the list. Destroying comes
        // second, so listeners of the unplaced signal still get an intact instance.
        foreach (var handle in _placedObjects.ToArray())
        {
            handle.Dispose();
            handle.Instance.Destroy();
        }
    }

    protected override void AddGrid(IGrid grid)
    {
    }

    protected override void RemoveGrid(IGrid grid)
    {
        foreach (var handle in _placedObjects.FindAll(placed => placed.Claim.Grid == grid))
        {
            // Once off the list, the handle can still be disposed by its holder, but Release then
            // finds nothing and stays silent.
            _placedObjects.Remove(handle);
            OnObjectDropped?.Invoke(handle);
            handle.Instance.Destroy();
        }
    }

    /// <summary>
    /// Matches any tile that the claim covers, not just its centre.
    /// </summary>
    private GridObjectHandle? Find(IGrid grid, GridCoordinate tile) =>
        _placedObjects.Find(placed => placed.Claim.Grid == grid && placed.Claim.Contains(tile));

    private bool Refuse(GridObjectPlacementRequestData request, string? message)
    {
        signalBus.Fire(new GridObjectPlacementResultSignal(request, null, message));
        return false;
    }

    private bool Release(GridObjectHandle handle)
    {
        // Being on the list is what makes a handle live, so a second Dispose stops here and
        // repeats neither the signal nor OnDisposed.
        if (!_placedObjects.Remove(handle)) return false;

        var claim = handle.Claim;
        claim.Dispose();
        // Grid and centre are read after the claim is disposed, so a claim must keep both.
        signalBus.Fire(new GridObjectUnplacedSignal(handle.ObjectId, handle.Instance, claim.Grid, claim.Center));
        return true;
    }

    private sealed class GridObjectHandle(
        GridObjectPlacementHandler handler, string objectId, SceneObject instance, IAreaClaimHandle claim)
        : IGridObjectHandle
    {
        public event Action<IGridObjectHandle>? OnDisposed;

        public string ObjectId => objectId;

        public SceneObject Instance => instance;

        public IAreaClaimInfo AreaClaimInfo => claim;

        public IAreaClaimHandle Claim => claim;

        public long PlacementFrame { get; } = Time.Frame;

        public void Dispose()
        {
            if (handler.Release(this)) OnDisposed?.Invoke(this);
        }
    }
}
