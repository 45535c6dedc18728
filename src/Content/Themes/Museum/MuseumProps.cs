/*
 * Models the museum's exhibits and park pieces, and lists them under the names its theme uses. The
 * colour and placement set on the mesh last until the next change, and many builders lean on this
 * to lay a second shape exactly over the first. AddPlinth raises a number of the exhibits, which
 * then start at the height they passed to it. The column and rope posts are extension methods
 * because MuseumMasonry builds with them too.
 */
namespace Grimhold.Content.Art;

/// <summary>Exhibits, and the park around the house.</summary>
internal static class MuseumProps
{
    public static readonly Color Wine = 0x943050;
    public static readonly Color Marble = 0xECE4E0;
    public static readonly Color Brass = 0xE8B048;

    private static readonly Color Plinth = 0x585070;
    private static readonly Color Bone = 0xF4E4C0;
    private static readonly Color Lapis = 0x3868C0;

    /// <summary>
    /// A new array is built on each read. These names are what the theme's room, outdoor and ground
    /// cover lists refer to.
    /// </summary>
    public static Prop[] All =>
    [
        new("statue", Statue),
        new("showcase", Showcase) { Light = (PropParts.Screen, 2.8f) },
        new("dinosaur", Dinosaur),
        new("vase", Vase),
        new("column", mesh => mesh.AddColumn(2)),
        new("rope-posts", mesh => mesh.AddRopePosts()),
        new("easel", Easel),
        new("sarcophagus", Sarcophagus),
        new("orrery", Orrery) { Light = (Palette.Gold, 3.6f) },
        new("armour", Armour),
        new("compass-rose", CompassRose),
        new("street-lamp", StreetLamp) { Light = (Palette.Gold, 4) },
        new("cypress", Cypress),
        new("flagstone-moss", Moss),
    ];

    /// <summary>
    /// The shaft starts on the ground, inside the base, and the slab on top ends 0.13 above the
    /// given height. The brass collar flares over the last 0.2, so the height must be well above
    /// that.
    /// </summary>
    public static void AddColumn(this MeshBuilder mesh, float height)
    {
        mesh.Solid(Marble, foot: 0.6f).At(0, 0.1f).Box(0.74f, 0.2f, 0.74f, 0.03f).At().Rod(0.28f, height, sides: 10)
            .At(0, height + 0.06f).Box(0.72f, 0.14f, 0.72f, 0.03f);
        mesh.Ornament(Brass, gloss: 0.7f).At().Lathe(10, (0.29f, height - 0.2f), (0.37f, height));
    }

    /// <summary>As long as a piece of wall.</summary>
    public static void AddRopePosts(this MeshBuilder mesh)
    {
        mesh.Solid(Brass, gloss: 0.8f).Pair(0.85f).Lathe(8, (0.26f, 0), (0.06f, 0.12f), (0.06f, 0.9f))
            .Pair(0.85f, 0.98f).Ball(0.12f, 8);
        // Three straight pieces make a sagging rope. Rolled by 26 degrees, an outer piece runs
        // from about (0.28, 0.58) to (0.84, 0.86), so it meets the end of the middle piece at 0.31
        // and the post at 0.85. Change one of these numbers and the rope comes apart.
        mesh.Solid(0xD03858).Pair(0.56f, 0.72f, roll: 26).Box(0.62f, 0.11f, 0.11f, 0.04f)
            .At(0, 0.59f).Box(0.62f, 0.11f, 0.11f, 0.04f);
    }

    private static void Statue(MeshBuilder mesh)
    {
        AddPlinth(mesh, 0.9f, 0.9f, 0.5f);
        // The raised arm, rolled by -35 degrees, ends near (0.55, 1.81), where the brass ball
        // below is placed to touch it. The other arm, at 160, hangs down and outwards.
        mesh.Solid(Marble, foot: 0.7f).At(0, 0.5f).Lathe(9, (0.36f, 0), (0.2f, 0.6f), (0.3f, 0.95f), (0, 1.08f))
            .At(0, 1.76f).Ball(0.24f, 10)
            .At(0.26f, 1.4f, roll: -35).Capsule(0.09f, 0.08f, 0, 0.5f, sides: 6)
            .At(-0.28f, 1.4f, roll: 160).Capsule(0.09f, 0.08f, 0, 0.42f, sides: 6);
        mesh.Ornament(Brass, gloss: 0.8f).At(0, 1.86f, pitch: 90).Ring(0.22f, 0.04f).At(0.6f, 1.95f).Ball(0.12f, 8);
    }

    private static void Showcase(MeshBuilder mesh)
    {
        AddPlinth(mesh, 0.95f, 0.95f, 0.7f);
        mesh.Ornament(Wine).At(0, 0.74f).Box(0.7f, 0.1f, 0.7f, 0.04f);
        mesh.Ornament(PropParts.Screen, glow: 0.9f, gloss: 0.9f)
            .At(0, 0.82f).Facets(6, (0, 0), (0.26f, 0.3f), (0.16f, 0.44f), (0, 0.44f));
        // Posts stand at 45, 135, 225 and 315 degrees. Their radius of 0.58 puts them 0.41 from
        // each axis, which is the distance of the top bars, turned 45 degrees further. Bars of
        // 0.88 outrun the 0.82 between posts, so the corners close.
        for (var corner = 45; corner < 360; corner += 90)
        {
            mesh.Solid(Brass, gloss: 0.8f).Around(corner, 0.58f, 0.7f).Rod(0.03f, 0.75f, sides: 4)
                .Around(corner + 45, 0.41f, 1.45f).Box(0.88f, 0.05f, 0.05f, 0);
        }
    }

    private static void Dinosaur(MeshBuilder mesh)
    {
        AddPlinth(mesh, 3, 1.2f, 0.3f);
        // Tilted by 14 degrees, the spine runs from about (-0.88, 1.26) to (0.68, 1.64); tail and
        // neck start just inside those ends. Move the spine and both must follow.
        mesh.Solid(Bone).At(-0.1f, 1.45f, roll: 14).Box(1.6f, 0.14f, 0.14f, 0.04f)
            .At(-0.85f, 1.27f, roll: 115).Spike(0.1f, 0.95f)
            .At(0.65f, 1.6f, roll: -30).Rod(0.08f, 0.5f)
            .At(1.15f, 2.15f).Box(0.85f, 0.36f, 0.44f, 0.1f).At(1.1f, 1.8f, roll: -18).Box(0.7f, 0.1f, 0.36f, 0.04f)
            .At(-0.6f, 0.3f, 0.22f).Rod(0.09f, 1.05f).At(-0.4f, 0.3f, -0.22f).Rod(0.09f, 1.05f);
        for (var rib = 0; rib < 4; rib++)
        {
            // A rise of 0.06 for each 0.24 along x is the slope of the spine, so the ribs hang
            // evenly below it. They and the teeth are still in bone.
            mesh.At(rib * 0.24f - 0.25f, 1.15f + rib * 0.06f, yaw: 90).Ring(0.32f - rib % 3 * 0.02f, 0.04f);
            // Pitch 180 turns the teeth to point down from a skull whose underside is at 1.97.
            mesh.At(1 + rib * 0.16f, 1.99f, 0.17f, pitch: 180).Spike(0.045f, 0.15f, sides: 4);
        }

        mesh.Ornament(Palette.Ink).At(0.98f, 2.2f, 0.21f).Dome(0.09f, 0.03f);
    }

    private static void Vase(MeshBuilder mesh)
    {
        AddPlinth(mesh, 0.75f, 0.75f, 0.45f);
        mesh.Solid(Marble, gloss: 0.8f).At(0, 0.45f)
            .Lathe(12, (0.16f, 0), (0.36f, 0.4f), (0.33f, 0.6f), (0.13f, 0.8f), (0.22f, 1), (0, 0.9f));
        // The band keeps the vase's placement and follows its profile 0.01 to 0.02 further out, so
        // the two surfaces do not coincide.
        mesh.Ornament(Lapis, gloss: 0.8f).Lathe(12, (0.32f, 0.28f), (0.37f, 0.4f), (0.345f, 0.56f));
    }

    private static void Easel(MeshBuilder mesh)
    {
        // The front legs lean back and the rear leg leans forward, so that they come together near
        // the top.
        mesh.Solid(Palette.DarkWood).Pair(0.42f, 0, 0.25f, pitch: -14, roll: 8).Rod(0.045f, 1.7f)
            .At(0, 0, -0.45f, pitch: 12).Rod(0.045f, 1.6f);
        mesh.Solid(Brass, gloss: 0.7f).At(0, 1.1f, 0.08f, pitch: -18).Box(1.2f, 0.95f, 0.08f, 0.02f);
        // Inherits the tilt of the frame, and is 0.02 deeper so that the picture shows in front of
        // it.
        mesh.Ornament(Lapis, glow: 0.3f).Box(1, 0.75f, 0.1f, 0);
        mesh.Ornament(0xFFE890, glow: 0.6f).At(0.2f, 1.25f, 0.09f, pitch: -18).Dome(0.15f, 0.02f);
    }

    private static void Sarcophagus(MeshBuilder mesh)
    {
        AddPlinth(mesh, 2.1f, 1, 0.3f);
        mesh.Solid(Brass, gloss: 0.8f, foot: 0.7f).At(0.1f, 0.52f).Box(1.6f, 0.44f, 0.7f, 0.18f)
            .At(-0.65f, 0.68f).Ball(0.3f, 10);
        mesh.Ornament(Lapis).At(-0.72f, 0.56f).Box(0.5f, 0.42f, 0.84f, 0.1f);
        for (var band = 0; band < 3; band++) mesh.At(band * 0.3f - 0.05f, 0.53f).Box(0.12f, 0.45f, 0.72f, 0.05f);
    }

    private static void Orrery(MeshBuilder mesh)
    {
        mesh.Solid(Plinth, foot: 0.6f).Cylinder(0.7f, 0.6f, 0, 0.4f, 0.04f);
        mesh.Solid(Brass, gloss: 0.8f).Rod(0.07f, 1.1f)
            .At(0, 1.25f, pitch: 75).Ring(0.62f, 0.03f).At(0, 1.25f, pitch: 100, roll: 12).Ring(0.9f, 0.03f);
        mesh.Solid(0xFFD858, glow: 1).At(0, 1.3f).Ball(0.3f);
        // The ring tilts about the x axis, so the point at x = 0.62, its radius, stays at height
        // 1.25 and the planet sits on it.
        mesh.Ornament(Palette.Sky).At(0.62f, 1.25f).Ball(0.14f, 8);
        mesh.Ornament(Palette.Coral).At(-0.9f, 1.25f).Ball(0.17f, 8);
    }

    private static void Armour(MeshBuilder mesh)
    {
        AddPlinth(mesh, 0.9f, 0.8f, 0.25f);
        mesh.Solid(Palette.Steel, gloss: 0.9f, foot: 0.7f).Pair(0.14f, 0.25f).Rod(0.11f, 0.55f)
            .At(0, 1.05f).Box(0.56f, 0.6f, 0.36f, 0.12f).Pair(0.35f, 1.27f).Ball(0.16f, 8)
            .At(0, 1.4f).Capsule(0.2f, 0.2f, 0.1f, 0.22f).At(0.5f, 0.25f, 0.15f).Rod(0.03f, 1.6f)
            .At(0.5f, 1.8f, 0.15f).Spike(0.1f, 0.35f, sides: 4);
        mesh.Ornament(Palette.Ink).At(0, 1.6f, 0.18f).Box(0.26f, 0.06f, 0.06f, 0);
        mesh.Ornament(Wine).At(0, 1.88f, -0.05f).Ball(0.12f, 6).At(-0.36f, 0.9f, 0.24f).Dome(0.28f, 0.08f);
    }

    private static void CompassRose(MeshBuilder mesh)
    {
        mesh.Paint(0xE0B868).At(0, 0.006f).Lathe(32, (1.9f, 0), (1.78f, 0));
        for (var tip = 0; tip < 8; tip++)
        {
            var length = tip % 2 == 0 ? 1.5f : 0.9f;
            // Pitch 90 lays the box flat with its narrow top pointing outwards. Tips start at
            // radius 0.2 and end at 1.7 or 1.1, inside the ring's inner edge of 1.78.
            mesh.Around(tip * 45, 0.2f + length / 2, 0, pitch: 90)
                .Box(0.4f, length, 0.012f, 0, top: 0.02f, topDepth: 1);
        }
    }

    private static void StreetLamp(MeshBuilder mesh)
    {
        mesh.Solid(Palette.Navy, foot: 0.6f).Lathe(6, (0.25f, 0), (0.08f, 0.4f), (0.06f, 1.9f), (0.16f, 1.95f));
        mesh.Ornament(0xFFE8A8, glow: 1).At(0, 2.15f).Ball(0.25f, 8);
    }

    private static void Cypress(MeshBuilder mesh)
    {
        mesh.Solid(Plinth, foot: 0.6f).At(0, 0.15f).Box(0.8f, 0.3f, 0.8f, 0);
        // Heights in the profile count from the ground, hence the At(): the trunk begins at 0.3,
        // the top of its stone tub.
        mesh.Solid(0x386868, foot: 0.45f).At().Lathe(7, (0.2f, 0.3f), (0.55f, 0.95f), (0.4f, 1.8f), (0, 2.8f));
    }

    private static void Moss(MeshBuilder mesh) =>
        mesh.Ornament(0x486868).At().Facets(6, (0.35f, 0), (0, 0.08f))
            .At(0.45f, 0, 0.2f).Facets(5, (0.2f, 0), (0, 0.06f));

    /// <summary>
    /// Leaves the mesh in brass and placed at the plaque on the front, so a caller must set both
    /// colour and place before it goes on.
    /// </summary>
    private static void AddPlinth(MeshBuilder mesh, float width, float depth, float height)
    {
        mesh.Solid(Plinth, foot: 0.6f).At(0, height / 2).Box(width, height, depth, 0.04f);
        mesh.Ornament(Brass, gloss: 0.7f).At(0, height / 2, depth / 2).Box(0.36f, 0.13f, 0.03f, 0);
    }
}
