namespace Grimhold.Base;

/// <summary>An object and the place that it is meant for.</summary>
/// <param name="CenterCoordinate">The tile on which it stands.</param>
/// <param name="OccupiedCoordinates">The tiles that it covers.</param>
public abstract record PlacementSignalBase(
    string ObjectId, IGrid Grid, GridCoordinate CenterCoordinate, GridCoordinate[] OccupiedCoordinates)
{
    /// <summary>The object was built earlier and comes back from a save, so it is not paid for again.</summary>
    public bool IsRestore { get; init; }

    /// <summary>The player has picked the object up from the grid, and is putting it down again.</summary>
    public bool IsMove { get; init; }
}

/// <summary>What the placement rules are asked about.</summary>
public sealed record GridObjectPlacementRequestData(
    string ObjectId, IGrid Grid, GridCoordinate CenterCoordinate, GridCoordinate[] OccupiedCoordinates,
    Quaternion Rotation) : PlacementSignalBase(ObjectId, Grid, CenterCoordinate, OccupiedCoordinates);

/// <summary>An object was placed, or refused.</summary>
public sealed record GridObjectPlacementResultSignal : PlacementSignalBase
{
    public GridObjectPlacementResultSignal(PlacementSignalBase request, IGridObjectHandle? handle, string? errorMessage)
        : base(request) => (GridObjectHandle, ErrorMessage) = (handle, errorMessage);

    public bool IsSuccessful => GridObjectHandle is not null;

    public IGridObjectHandle? GridObjectHandle { get; }

    /// <summary>Why it was refused, in the player's language.</summary>
    public string? ErrorMessage { get; }
}

/// <summary>An object was taken off its tile.</summary>
public sealed record GridObjectUnplacedSignal(
    string ObjectId, SceneObject Instance, IGrid Grid, GridCoordinate Coordinate);

/// <summary>A placed object. Disposing the handle takes it off the grid, but does not destroy it.</summary>
public interface IGridObjectHandle : IDisposable
{
    event Action<IGridObjectHandle>? OnDisposed;

    string ObjectId { get; }

    SceneObject Instance { get; }

    IAreaClaimInfo AreaClaimInfo { get; }
}
