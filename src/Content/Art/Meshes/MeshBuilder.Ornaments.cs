namespace Grimhold.Content.Art;

/// <summary>Eyes, gems and rings. They are too small to cast a shadow.</summary>
public sealed partial class MeshBuilder
{
    /// <summary>A shallow dome that looks forward: an eye, a cheek, a button.</summary>
    public MeshBuilder Dome(float radius, float depth, int sides = 10)
    {
        sides = detail switch
        {
            MeshDetail.Full => sides,
            MeshDetail.Standard => Math.Min(sides, 8),
            _ => Math.Min(sides, 5),
        };

        var middle = AddVertex(new Vector3(0, 0, depth), Vector3.UnitZ);

        for (var side = 0; side < sides; side++)
        {
            var (sine, cosine) = MathF.SinCos(side * MathF.Tau / sides);
            AddVertex(new Vector3(cosine * radius, sine * radius, 0), new Vector3(cosine, sine, 0.7f));
        }

        for (var side = 0; side < sides; side++)
        {
            AddTriangle(_shape, middle, middle + 1 + side, middle + 1 + (side + 1) % sides);
        }

        return this;
    }

    /// <summary>Like <see cref="Lathe"/>, but every face is flat: cut stones and nuts.</summary>
    public MeshBuilder Facets(int sides, params ReadOnlySpan<(float Radius, float Y)> profile)
    {
        for (var ring = 0; ring < profile.Length - 1; ring++)
        {
            for (var side = 0; side < sides; side++)
            {
                var (sine, cosine) = MathF.SinCos((side + 0.5f) * MathF.Tau / sides);
                var (nextSine, nextCosine) = MathF.SinCos((side + 1.5f) * MathF.Tau / sides);
                var (lower, upper) = (profile[ring], profile[ring + 1]);

                AddFacet(
                    new Vector3(cosine * lower.Radius, lower.Y, sine * lower.Radius),
                    new Vector3(nextCosine * lower.Radius, lower.Y, nextSine * lower.Radius),
                    new Vector3(nextCosine * upper.Radius, upper.Y, nextSine * upper.Radius),
                    new Vector3(cosine * upper.Radius, upper.Y, sine * upper.Radius));
            }
        }

        return this;
    }

    /// <summary>A cut crystal that rises from its place and ends in a tip.</summary>
    public MeshBuilder Crystal(float radius, float length, int sides = 5)
    {
        if (ThrowsShadow) AddLathe(_shadow, 4, [(radius, 0), (radius, length * 0.7f), (0, length)]);
        return Facets(sides, (radius * 0.7f, 0), (radius, length * 0.68f), (0, length));
    }

    /// <summary>A flat arrow that points up, centred on its place.</summary>
    public MeshBuilder Arrow(float length, float depth = 0.04f)
    {
        var pose = _pose;
        _pose = Matrix4x4.CreateTranslation(0, -length / 4, 0) * pose;
        Box(length * 0.36f, length / 2, depth, bevel: 0);
        _pose = Matrix4x4.CreateTranslation(0, length / 4, 0) * pose;
        Box(length * 0.9f, length / 2, depth, bevel: 0, top: 0.02f, topDepth: 1);
        _pose = pose;
        return this;
    }

    /// <summary>A ring that stands upright and looks forward.</summary>
    public MeshBuilder Ring(float radius, float thickness)
    {
        var (segments, sides) = detail == MeshDetail.Full || radius > 0.25f ? (radius > 0.6f ? 24 : 14, 6) : (9, 4);
        var first = _vertices.Count;

        for (var side = 0; side <= sides; side++)
        {
            var (depth, outwards) = MathF.SinCos(side * MathF.Tau / sides);
            var distance = radius + thickness * outwards;

            for (var segment = 0; segment <= segments; segment++)
            {
                var (sine, cosine) = MathF.SinCos(segment * MathF.Tau / segments);
                AddVertex(
                    new Vector3(cosine * distance, sine * distance, thickness * depth),
                    new Vector3(cosine * outwards, sine * outwards, depth));
            }
        }

        AddGrid(_shape, first, columns: segments + 1, rows: sides + 1);
        return this;
    }

    /// <summary>A flat face of four corners, two of which may fall together in a tip.</summary>
    private void AddFacet(Vector3 a, Vector3 b, Vector3 c, Vector3 d)
    {
        var normal = a == b ? Vector3.Cross(d - b, c - b) : Vector3.Cross(d - a, b - a);
        var first = _vertices.Count;

        AddVertex(a, normal);
        AddVertex(b, normal);
        AddVertex(c, normal);
        AddVertex(d, normal);

        if (a != b) AddTriangle(_shape, first, first + 3, first + 1);
        if (c != d) AddTriangle(_shape, first + 1, first + 3, first + 2);
    }
}
