namespace Grimhold.Engine;

/// <summary>An axis-aligned rectangle between two corners, y pointing up.</summary>
public readonly record struct Box2(Vector2 Min, Vector2 Max)
{
    public Vector2 Size => Max - Min;

    public float Width => Max.X - Min.X;

    public float Height => Max.Y - Min.Y;

    public Vector2 Center => (Min + Max) / 2;

    public bool IsEmpty => Max.X <= Min.X || Max.Y <= Min.Y;

    public static Box2 Around(Vector2 center, Vector2 size) => new(center - size / 2, center + size / 2);

    /// <summary>The point at a share of the width and of the height, counted from the lower left.</summary>
    public Vector2 At(Vector2 share) => Min + Size * share;

    /// <summary>The edges count as inside.</summary>
    public bool Contains(Vector2 point) => point.X >= Min.X && point.X <= Max.X && point.Y >= Min.Y && point.Y <= Max.Y;

    public bool Overlaps(Box2 other) => !Intersection(other).IsEmpty;

    public Box2 Intersection(Box2 other) => new(Vector2.Max(Min, other.Min), Vector2.Min(Max, other.Max));

    /// <summary>Where a line from a point inside leaves the rectangle.</summary>
    public Vector2 ExitFrom(Vector2 inside, Vector2 direction)
    {
        var length = float.MaxValue;
        if (direction.X != 0) length = ((direction.X > 0 ? Max : Min).X - inside.X) / direction.X;
        if (direction.Y != 0)
            length = MathF.Min(length, ((direction.Y > 0 ? Max : Min).Y - inside.Y) / direction.Y);
        return inside + direction * length;
    }

    public Box2 Encapsulating(Vector2 point) => new(Vector2.Min(Min, point), Vector2.Max(Max, point));

    public Box2 Inset(Padding padding) =>
        new(Min + new Vector2(padding.Left, padding.Bottom), Max - new Vector2(padding.Right, padding.Top));
}

/// <summary>Distances from the four edges of a rectangle inwards. One number stands for all four.</summary>
public readonly record struct Padding(float Left = 0, float Top = 0, float Right = 0, float Bottom = 0)
{
    /// <summary>What is lost of the width and of the height.</summary>
    public Vector2 Total => new(Left + Right, Top + Bottom);

    public static implicit operator Padding(float all) => new(all, all, all, all);
}
