namespace Grimhold.Content.Art;

/// <summary>Pieces that many props are made of.</summary>
internal static class PropParts
{
    public static readonly Color Iron = 0x565A80;
    public static readonly Color Rubber = 0x3D3858;
    public static readonly Color Rust = 0xC05F3A;
    public static readonly Color Turquoise = 0x35B5B5;
    public static readonly Color Ice = 0x8FDCFF;
    public static readonly Color Snow = 0xF0F6FF;
    public static readonly Color Glow = 0x8CFF7A;
    public static readonly Color Screen = 0x7BE9FF;

    /// <summary>A top on four legs.</summary>
    public static void AddTable(this MeshBuilder mesh, Color top, Color legs, float width, float depth, float height)
    {
        mesh.Solid(top, foot: 0.85f).At(0, height - 0.06f).Box(width, 0.12f, depth, 0.035f);
        mesh.Solid(legs, foot: 0.6f)
            .Pair(width / 2 - 0.11f, height / 2 - 0.05f, depth / 2 - 0.11f).Box(0.1f, height - 0.1f, 0.1f, 0.03f)
            .Pair(width / 2 - 0.11f, height / 2 - 0.05f, 0.11f - depth / 2).Box(0.1f, height - 0.1f, 0.1f, 0.03f);
    }

    /// <summary>An oil drum with a band and two hoops, at the place last given.</summary>
    public static void AddDrum(this MeshBuilder mesh, Color paint, Color band)
    {
        mesh.Solid(paint, gloss: 0.3f, foot: 0.6f)
            .Lathe(14, (0, 0), (0.35f, 0), (0.4f, 0.48f), (0.37f, 0.92f), (0.33f, 0.96f), (0.29f, 0.92f), (0, 0.92f));
        mesh.Ornament(band, foot: 0.9f).Lathe(14, (0.385f, 0.36f), (0.412f, 0.38f), (0.412f, 0.58f), (0.385f, 0.6f));
        mesh.Ornament(paint.Towards(Palette.Ink, 0.3f))
            .Lathe(14, (0.39f, 0.1f), (0.39f, 0.16f), (0.35f, 0.17f))
            .Lathe(14, (0.395f, 0.78f), (0.395f, 0.84f), (0.35f, 0.85f));
    }

    /// <summary>A tyre that lies flat at the place last given.</summary>
    public static void AddTyre(this MeshBuilder mesh, Color color) =>
        mesh.Solid(color, foot: 0.7f)
            .Lathe(12, (0.38f, 0), (0.44f, 0.13f), (0.38f, 0.26f), (0.24f, 0.26f), (0.2f, 0));

    /// <summary>A boulder with flat faces, at the place last given.</summary>
    public static void AddRock(this MeshBuilder mesh, Color color, float radius)
    {
        mesh.Solid(color)
            .Facets(6, (radius * 0.9f, 0), (radius, radius * 0.5f), (radius * 0.6f, radius * 1.1f), (0, radius * 1.2f));

        // Flat faces cast no shadow by themselves: a core inside them does.
        mesh.Lathe(5, (radius * 0.75f, 0), (radius * 0.5f, radius), (0, radius));
    }

    /// <summary>
    /// The next shapes are snow on the floor. It glows a little, since what lies low is drawn darker.
    /// </summary>
    public static MeshBuilder Snowy(this MeshBuilder mesh) => mesh.Ornament(0xE8F4FF, glow: 0.7f);

    /// <summary>A flat patch on the floor, at the place last given.</summary>
    public static void AddPuddle(this MeshBuilder mesh, Color color, float radius, float glow = 0) =>
        mesh.Ornament(color, glow: glow, gloss: 0.6f).Lathe(16, (radius, 0), (radius - 0.04f, 0.025f), (0, 0.025f));

    /// <summary>A bar of warning stripes along x.</summary>
    public static void AddStripes(this MeshBuilder mesh, Color color, Color stripe, float width, float y, float z = 0)
    {
        mesh.Solid(color).At(0, y, z).Box(width, 0.24f, 0.09f, 0.02f);

        var count = (int)(width / 0.42f);
        for (var i = 0; i < count; i++)
        {
            mesh.Ornament(stripe).At((i + 0.5f) * width / count - width / 2, y, z).Box(0.2f, 0.25f, 0.1f, 0);
        }
    }

    /// <summary>A bottle of something that glows.</summary>
    public static void AddFlask(this MeshBuilder mesh, Color liquid, float x, float y, float z)
    {
        mesh.Ornament(liquid, glow: 0.7f).At(x, y, z).Lathe(8, (0.13f, 0), (0.12f, 0.06f), (0.05f, 0.2f));
        mesh.Ornament(Snow, gloss: 0.8f).Lathe(8, (0.05f, 0.2f), (0.045f, 0.3f), (0, 0.3f));
    }
}
