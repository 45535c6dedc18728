namespace Grimhold.Engine.Wayfinding;

/// <summary>A rectangle on the ground, in metres.</summary>
public readonly record struct Area(float MinX, float MinZ, float MaxX, float MaxZ)
{
    internal static Area Around(Vector2 center, Vector2 reach) =>
        new(center.X - reach.X, center.Y - reach.Y, center.X + reach.X, center.Y + reach.Y);

    internal Area GrownBy(float margin) => new(MinX - margin, MinZ - margin, MaxX + margin, MaxZ + margin);

    internal bool Contains(in Area other) => Union(other) == this;

    internal Area Union(in Area other) => new(
        MathF.Min(MinX, other.MinX),
        MathF.Min(MinZ, other.MinZ),
        MathF.Max(MaxX, other.MaxX),
        MathF.Max(MaxZ, other.MaxZ));
}
