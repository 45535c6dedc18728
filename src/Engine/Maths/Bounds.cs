namespace Grimhold.Engine;

/// <summary>An axis-aligned box, from its lowest corner to its highest.</summary>
public readonly record struct Bounds
{
    // The W components are always 0 and 1: a ray uses them to test its own length together with the three axes.
    internal readonly Vector4 Low;
    internal readonly Vector4 High;

    public Bounds(Vector3 min, Vector3 max)
        : this(new Vector4(min, 0), new Vector4(max, 1))
    {
    }

    private Bounds(Vector4 low, Vector4 high)
    {
        Low = low;
        High = high;
    }

    public Vector3 Min => Low.AsVector3();

    public Vector3 Max => High.AsVector3();

    public Vector3 Center => (Min + Max) / 2;

    public Vector3 Size => Max - Min;

    /// <summary>From the centre to the highest corner: half the size.</summary>
    public Vector3 Extents => Size / 2;

    /// <summary>Half the surface, which tells how likely a random ray is to hit the box.</summary>
    internal float HalfSurface
    {
        get
        {
            var size = High - Low;
            return size.X * size.Y + size.Y * size.Z + size.Z * size.X;
        }
    }

    public static Bounds FromCenter(Vector3 center, Vector3 size) => new(center - size / 2, center + size / 2);

    public static Bounds Around(Vector3 center, float reach) => FromCenter(center, new Vector3(2 * reach));

    public static Bounds Union(in Bounds a, in Bounds b) =>
        new(Vector4.MinNative(a.Low, b.Low), Vector4.MaxNative(a.High, b.High));

    /// <summary>The smallest box that holds this one and a point.</summary>
    public Bounds Encapsulating(Vector3 point) => Union(this, new Bounds(point, point));

    /// <summary>The smallest box that holds this one and another.</summary>
    public Bounds Encapsulating(in Bounds other) => Union(this, other);

    public Bounds GrownBy(float margin)
    {
        var border = new Vector4(new Vector3(margin), 0);
        return new(Low - border, High + border);
    }

    public bool Contains(Vector3 point) => ClosestPoint(point) == point;

    public bool Contains(in Bounds other) =>
        Vector4.LessThanOrEqualAll(Low, other.Low) && Vector4.GreaterThanOrEqualAll(High, other.High);

    public bool Touches(in Bounds other) =>
        Vector4.LessThanOrEqualAll(Low, other.High) && Vector4.GreaterThanOrEqualAll(High, other.Low);

    public Vector3 ClosestPoint(Vector3 point) => Vector3.Clamp(point, Min, Max);

    /// <summary>The smallest box that holds this one after it has been moved, turned and scaled.</summary>
    public Bounds Transformed(in Matrix4x4 matrix)
    {
        var half = Extents;
        var reach = Vector4.Abs(matrix.X) * half.X + Vector4.Abs(matrix.Y) * half.Y + Vector4.Abs(matrix.Z) * half.Z;
        return FromCenter(Vector3.Transform(Center, matrix), 2 * reach.AsVector3());
    }
}
