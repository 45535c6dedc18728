using Newtonsoft.Json;

namespace Grimhold.Base;

/// <summary>The address of a tile: x is its row and y its column. It may lie outside the grid.</summary>
public readonly record struct GridCoordinate([property: JsonProperty] int x, [property: JsonProperty] int y)
{
    public static GridCoordinate operator +(GridCoordinate a, GridCoordinate b) => new(a.x + b.x, a.y + b.y);

    public static GridCoordinate operator -(GridCoordinate a, GridCoordinate b) => new(a.x - b.x, a.y - b.y);
}
