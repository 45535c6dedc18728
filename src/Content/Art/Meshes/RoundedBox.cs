namespace Grimhold.Content.Art;

/// <summary>
/// A box with round edges, centred on the origin, that may be wider at one end. It knows where its surface runs.
/// </summary>
/// <param name="Half">Half its size along each axis.</param>
/// <param name="Bevel">Radius of the edges; 0 leaves them sharp.</param>
/// <param name="Bottom">Factors for width and depth at the lower end.</param>
/// <param name="Top">Factors for width and depth at the upper end.</param>
/// <param name="HasUnderside">Without one the lower edges stay sharp, since nobody sees them.</param>
internal readonly record struct RoundedBox(Vector3 Half, float Bevel, Vector3 Bottom, Vector3 Top, bool HasUnderside)
{
    /// <summary>Finds the surface below a point of the enclosing sharp box.</summary>
    public (Vector3 Position, Vector3 Normal, float Height) Surface(Vector3 point, Vector3 faceNormal)
    {
        if (Bevel == 0) return Taper(point, faceNormal);

        var reach = Half - new Vector3(Bevel);
        var core = Vector3.Clamp(point, -reach, reach);
        if (!HasUnderside && point.Y < 0) core.Y = point.Y;

        var normal = Vector3.Normalize(point - core);
        return Taper(core + normal * Bevel, normal);
    }

    private (Vector3 Position, Vector3 Normal, float Height) Taper(Vector3 point, Vector3 normal)
    {
        var height = (point.Y + Half.Y) / (2 * Half.Y);
        var scale = Bottom + (Top - Bottom) * height;
        var slope = (Top - Bottom) / (2 * Half.Y);

        var tapered = normal / scale;
        tapered.Y = normal.Y - slope.X * point.X * tapered.X - slope.Z * point.Z * tapered.Z;

        return (point * scale, tapered, height);
    }
}
