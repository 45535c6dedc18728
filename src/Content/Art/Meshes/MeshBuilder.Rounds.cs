namespace Grimhold.Content.Art;

/// <summary>Solids of revolution about the vertical axis: limbs, barrels, pots, balls.</summary>
public sealed partial class MeshBuilder
{
    private const int MostSidesOfShadow = 6;

    /// <summary>Below this radius in metres nobody sees from above whether a limb's lower end is round.</summary>
    private const float SlimLimb = 0.11f;

    /// <summary>
    /// Turns a profile around the upright axis. The profile runs from the lower end to the upper one.
    /// </summary>
    public MeshBuilder Lathe(int sides, params ReadOnlySpan<(float Radius, float Y)> profile)
    {
        AddLathe(_shape, AffordableSides(sides), profile);
        if (ThrowsShadow) AddLathe(_shadow, Math.Min(sides, MostSidesOfShadow), profile);
        return this;
    }

    public MeshBuilder Cylinder(
        float lowerRadius, float upperRadius, float bottom, float top, float bevel = 0.02f, int sides = 12) =>
        Lathe(
            sides,
            (0, bottom),
            (lowerRadius - bevel, bottom),
            (lowerRadius, bottom + bevel),
            (upperRadius, top - bevel),
            (upperRadius - bevel, top),
            (0, top));

    /// <summary>A thin cylinder without bevels that rises from its place: a leg, a pipe, a barrel.</summary>
    public MeshBuilder Rod(float radius, float length, int sides = 6) =>
        Lathe(sides, (0, 0), (radius, 0), (radius, length), (0, length));

    /// <summary>A horn, a tooth or a thorn that rises from its place.</summary>
    public MeshBuilder Spike(float radius, float length, int sides = 5) =>
        Lathe(sides, (radius, 0), (radius * 0.7f, length * 0.5f), (0, length));

    /// <summary>A limb: a cylinder with half balls beyond both ends.</summary>
    public MeshBuilder Capsule(float lowerRadius, float upperRadius, float bottom, float top, int sides = 8)
    {
        if (ThrowsShadow) AddShadowOfCapsule((lowerRadius + upperRadius) * 0.85f, bottom, top);

        if (detail == MeshDetail.Full)
        {
            AddLathe(
                _shape,
                sides,
                [
                    (0, bottom - lowerRadius),
                    (lowerRadius * 0.7f, bottom - lowerRadius * 0.7f),
                    (lowerRadius, bottom),
                    (upperRadius, top),
                    (upperRadius * 0.7f, top + upperRadius * 0.7f),
                    (0, top + upperRadius),
                ]);
        }
        else if (lowerRadius < SlimLimb)
        {
            AddLathe(
                _shape,
                AffordableSides(6),
                [
                    (lowerRadius * 0.9f, bottom - lowerRadius * 0.65f),
                    (upperRadius, top),
                    (0, top + upperRadius * 0.8f),
                ]);
        }
        else
        {
            AddLathe(
                _shape,
                AffordableSides(6),
                [
                    (lowerRadius * 0.75f, bottom - lowerRadius * 0.65f),
                    (lowerRadius, bottom),
                    (upperRadius, top),
                    (0, top + upperRadius * 0.8f),
                ]);
        }

        return this;
    }

    public MeshBuilder Ball(float radius, int sides = 14)
    {
        // Large balls would show their corners.
        var isFine = detail == MeshDetail.Full || detail == MeshDetail.Standard && radius >= 0.2f;
        var rings = isFine ? 6 : detail == MeshDetail.Standard ? 4 : 3;

        Span<(float Radius, float Y)> profile = stackalloc (float, float)[rings + 1];
        for (var ring = 0; ring <= rings; ring++)
        {
            var (sine, cosine) = MathF.SinCos(ring * MathF.PI / rings);
            profile[ring] = (sine * radius, -cosine * radius);
        }

        if (isFine) return Lathe(sides, profile);

        // The lowest ring is hidden unless the ball hangs upside down.
        return Lathe(6, _pose.M22 > 0 ? profile[1..] : profile);
    }

    private int AffordableSides(int sides) => detail switch
    {
        MeshDetail.Standard when sides > 6 => Math.Max(6, sides * 3 / 4),
        MeshDetail.Plain => sides > 8 ? 8 : Math.Min(sides, 5),
        _ => sides,
    };

    private void AddLathe(List<ushort> indices, int sides, ReadOnlySpan<(float Radius, float Y)> profile)
    {
        var first = _vertices.Count;
        var bottom = profile[0].Y;
        var height = MathF.Max(1e-4f, profile[^1].Y - bottom);

        for (var ring = 0; ring < profile.Length; ring++)
        {
            var (radius, y) = profile[ring];
            var normal = ProfileNormal(profile, ring);

            for (var side = 0; side <= sides; side++)
            {
                var (sine, cosine) = MathF.SinCos(side * MathF.Tau / sides);
                AddVertex(
                    new Vector3(cosine * radius, y, sine * radius),
                    new Vector3(cosine * normal.X, normal.Y, sine * normal.X),
                    (y - bottom) / height);
            }
        }

        for (var ring = 0; ring < profile.Length - 1; ring++)
        {
            for (var side = 0; side < sides; side++)
            {
                var lower = first + ring * (sides + 1) + side;
                var upper = lower + sides + 1;
                if (profile[ring].Radius > 1e-5f) AddTriangle(indices, lower, upper, lower + 1);
                if (profile[ring + 1].Radius > 1e-5f) AddTriangle(indices, lower + 1, upper, upper + 1);
            }
        }
    }

    /// <summary>
    /// The mean direction of the two pieces that meet at a point of the profile. Long pieces count for more,
    /// so that large faces look flat and the bevels take the bend.
    /// </summary>
    private static Vector2 ProfileNormal(ReadOnlySpan<(float Radius, float Y)> profile, int point)
    {
        var normal = Vector2.Zero;

        for (var i = Math.Max(0, point - 1); i < Math.Min(profile.Length - 1, point + 1); i++)
        {
            var piece = new Vector2(profile[i + 1].Radius - profile[i].Radius, profile[i + 1].Y - profile[i].Y);
            normal += new Vector2(piece.Y, -piece.X) * piece.Length();
        }

        return normal == Vector2.Zero ? Vector2.UnitX : normal;
    }

    private void AddShadowOfCapsule(float width, float bottom, float top)
    {
        var pose = _pose;
        _pose = Matrix4x4.CreateTranslation(0, (bottom + top) / 2, 0) * pose;
        AddShadowBox(width, top - bottom + width * 0.9f, width);
        _pose = pose;
    }
}
