namespace Grimhold.Engine.Wayfinding;

/// <summary>A piece of ground to walk on. Where two lie above each other, the higher one counts.</summary>
/// <param name="Height">Of its corner with the smallest x and z, in metres.</param>
/// <param name="RiseX">How much a ramp climbs along x, in metres per metre.</param>
/// <param name="RiseZ">The same along z.</param>
public readonly record struct FloorPatch(Area Area, float Height = 0, float RiseX = 0, float RiseZ = 0)
{
    internal float HeightAt(Vector2 place) => Height + RiseX * (place.X - Area.MinX) + RiseZ * (place.Y - Area.MinZ);
}
