namespace Grimhold.Base;

public enum TileAvailabilityState : byte
{
    Available = 0,
    Occupied = 1,
    Disabled = 2,
}

/// <summary>Tiles that somebody holds.</summary>
public interface IAreaClaimInfo
{
    IGrid Grid { get; }

    /// <summary>The anchor that was given with the claim. It need not be one of its tiles.</summary>
    GridCoordinate Center { get; }

    IEnumerable<GridCoordinate> OccupiedCoordinates { get; }
}

/// <summary>Disposing it frees its tiles, once.</summary>
public interface IAreaClaimHandle : IAreaClaimInfo, IDisposable
{
    IReadOnlySet<GridCoordinate> Coordinates { get; }

    bool Contains(GridCoordinate coordinate);
}

/// <summary>Tiles were claimed or freed.</summary>
public sealed record OnGridAvailabilityChangedSignal(IGrid Grid, IReadOnlyList<GridCoordinate> ChangedCoordinates);
