namespace Grimhold.Base;

/// <summary>The pointer has done something on a tile.</summary>
public abstract record TileInteractionSignalBase(IGrid Grid, GridCoordinate Coordinate);

public sealed record OnTilePointedSignal(IGrid Grid, GridCoordinate Coordinate)
    : TileInteractionSignalBase(Grid, Coordinate);

public sealed record OnTileUnPointedSignal(IGrid Grid, GridCoordinate Coordinate)
    : TileInteractionSignalBase(Grid, Coordinate);

/// <summary>A tile was tapped.</summary>
public sealed record OnTileSelectedSignal(IGrid Grid, GridCoordinate Coordinate)
    : TileInteractionSignalBase(Grid, Coordinate);

/// <summary>One step of a drag that began on a tile, in pixels.</summary>
public readonly record struct OnTileDragSignal(Vector2 Delta);

/// <summary>A tile on which an object stands was tapped.</summary>
public sealed record GridObjectSelectedSignal(IGridObjectHandle ObjectHandle);
