namespace Grimhold.Content.Art;

/// <summary>What the faces and hides of the enemies have in common.</summary>
internal static class Faces
{
    public static readonly Color Gums = 0x54204A;
    public static readonly Color Teeth = 0xFFF4D6;
    public static readonly Color EyeWhite = 0xFFFBE0;
    public static readonly Color Horn = 0xFFE9C4;
    public static readonly Color Poison = 0xB6FF5A;

    /// <summary>The next shapes take the colour of the outfit.</summary>
    public static MeshBuilder Dyed(this MeshBuilder mesh, float foot = 0.8f, float gloss = 0) =>
        mesh.Solid(Color.White, tinted: true, gloss: gloss, foot: foot);

    /// <summary>The next ornaments take a darker shade of the outfit.</summary>
    public static MeshBuilder Trimmed(this MeshBuilder mesh) => mesh.Ornament(0xB9B2D6, tinted: true);

    /// <summary>Two bulging eyes with a squint. They need not be of one size.</summary>
    /// <param name="tilt">Degrees by which they look up, on a face that leans back.</param>
    public static void AddEyes(
        this MeshBuilder mesh, float x, float y, float z, float leftRadius, float rightRadius, float tilt = 0)
    {
        const float squint = 0.012f;
        const float pupil = 0.42f;

        var (rise, reach) = MathF.SinCos(tilt * Mathf.Deg2Rad);
        foreach (var (side, radius) in new[] { (-1, leftRadius), (1, rightRadius) })
        {
            var front = radius * pupil;
            mesh.Ornament(EyeWhite, glow: 0.45f).At(side * x, y, z, pitch: -tilt).Dome(radius, radius * 0.55f);
            mesh.Ornament(Palette.Ink)
                .At(side * (x - squint), y + front * rise, z + front * reach, pitch: -tilt)
                .Dome(front, radius * 0.2f, sides: 6);
        }
    }

    /// <summary>One large eye: white, iris, pupil.</summary>
    public static void AddEye(this MeshBuilder mesh, float y, float z, float radius, Color iris)
    {
        mesh.Ornament(EyeWhite, glow: 0.45f).At(0, y, z).Dome(radius, radius * 0.48f);
        mesh.Ornament(iris, glow: 0.5f).At(0, y, z + radius * 0.34f).Dome(radius * 0.54f, radius * 0.18f);
        mesh.Ornament(Palette.Ink).At(0, y, z + radius * 0.48f).Dome(radius * 0.29f, radius * 0.09f, sides: 6);
    }

    /// <summary>An open mouth with one tooth above and one below.</summary>
    public static void AddMouth(this MeshBuilder mesh, float y, float z, float width, float height)
    {
        mesh.Ornament(Gums).At(0, y, z).Box(width, height, 0.04f, 0.018f);
        mesh.Ornament(Teeth)
            .At(-width * 0.22f, y + height * 0.24f, z + 0.012f).Box(width * 0.2f, height * 0.5f, 0.03f, 0.008f)
            .At(width * 0.2f, y - height * 0.22f, z + 0.012f).Box(width * 0.2f, height * 0.5f, 0.03f, 0.008f);
    }

    /// <summary>A closed mouth from which two tusks rise.</summary>
    public static void AddTusks(this MeshBuilder mesh, float y, float z, float width)
    {
        mesh.Ornament(Gums).At(0, y, z).Box(width, 0.06f, 0.05f, 0.02f);
        mesh.Ornament(Teeth).Pair(width * 0.38f, y + 0.03f, z + 0.015f).Box(0.045f, 0.09f, 0.04f, 0.012f, top: 0.6f);
    }

    /// <summary>The square head of the common walkers, with its face.</summary>
    public static void AddWalkerHead(this MeshBuilder mesh)
    {
        mesh.Dyed(0.85f).At(0, 0.22f).Box(0.5f, 0.46f, 0.46f, 0.14f, bottom: 0.86f, smooth: true);
        mesh.AddEyes(0.115f, 0.25f, 0.215f, 0.088f, 0.066f);
        mesh.AddMouth(0.085f, 0.2f, 0.24f, 0.1f);
    }

    /// <summary>A shirt with its hem.</summary>
    public static void AddShirt(this MeshBuilder mesh)
    {
        mesh.Dyed(0.72f).At(0, 0.25f).Box(0.54f, 0.5f, 0.36f, 0.11f, bottom: 0.86f);
        mesh.Trimmed().At(0, 0.02f).Box(0.5f, 0.1f, 0.36f, 0.03f);
    }

    /// <summary>A chest twice as wide as a shirt, with a belt.</summary>
    public static void AddBroadChest(this MeshBuilder mesh)
    {
        mesh.Dyed(0.7f).At(0, 0.29f)
            .Box(0.82f, 0.62f, 0.52f, 0.18f, 1.04f, 0.74f, topDepth: 1, bottomDepth: 0.8f, smooth: true);
        mesh.Ornament(0x6A6396).At(0, 0.03f).Box(0.64f, 0.12f, 0.46f, 0.03f);
        mesh.Ornament(Palette.Gold, gloss: 0.5f).At(0, 0.03f, 0.23f).Box(0.14f, 0.13f, 0.05f, 0.025f);
    }
}
