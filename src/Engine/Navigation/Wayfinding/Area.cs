namespace Grimhold.Engine.Wayfinding;

/// <summary>A rectangle on the ground, in metres.</summary>
public readonly record struct Area(float MinX, float MinZ, float MaxX, float MaxZ)
{
    internal static Area Around(Vector2 center, Vector2 reach) =>
        new(center.X - reach.X, center.Y - reach.Y, center.X + reach.X, center.Y + reach.Y);

    internal static Area Under(in Bounds bounds) => new(bounds.Min.X, bounds.Min.Z, bounds.Max.X, bounds.Max.Z);

    /// <summary>Grown to the next whole metres, so that cells lie in the same places on every surface.</summary>
    internal Area InWholeMetres() =>
        new(MathF.Floor(MinX), MathF.Floor(MinZ), MathF.Ceiling(MaxX), MathF.Ceiling(MaxZ));

    internal Area Within(in Area limit) => new(
        Math.Clamp(MinX, limit.MinX, limit.MaxX),
        Math.Clamp(MinZ, limit.MinZ, limit.MaxZ),
        Math.Clamp(MaxX, limit.MinX, limit.MaxX),
        Math.Clamp(MaxZ, limit.MinZ, limit.MaxZ));

    internal Area GrownBy(float margin) => new(MinX - margin, MinZ - margin, MaxX + margin, MaxZ + margin);

    internal bool Contains(in Area other) => Union(other) == this;

    internal Area Union(in Area other) => new(
        MathF.Min(MinX, other.MinX),
        MathF.Min(MinZ, other.MinZ),
        MathF.Max(MaxX, other.MaxX),
        MathF.Max(MaxZ, other.MaxZ));
}
