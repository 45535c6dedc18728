using Newtonsoft.Json;

namespace Grimhold.Base;

/// <summary>One placed object. Two records on the same tile of the same grid are equal, whatever they hold.</summary>
/// <param name="GridId">The index of the layout and the grid's identifier, as in "0_A".</param>
/// <param name="TransformData">
/// The tile's position and the object's rotation in the grid's frame. The scale field is reused for the position of the
/// grid in its layout.
/// </param>
public sealed record GridObjectData(
    [property: JsonProperty("id")] string ObjectId,
    [property: JsonProperty("grid_id")] string GridId,
    [property: JsonProperty("coordinate")] GridCoordinate Coordinate,
    [property: JsonProperty("t_data")] TransformData TransformData)
{
    public bool Equals(GridObjectData? other) => other is not null && IsAt(other.GridId, other.Coordinate);

    public override int GetHashCode() => HashCode.Combine(GridId, Coordinate);

    public bool IsAt(string gridId, GridCoordinate coordinate) => GridId == gridId && Coordinate == coordinate;
}

/// <summary>The upgrade level of one kind of unit.</summary>
public sealed record UnitData
{
    [JsonProperty("unit_type")] public string UnitType = "";
    [JsonProperty("upgrade_level")] public int UpgradeLevel = 1;
}
