/*
 * Models the marsh's buildings, boats and water plants as functions that add shapes to a
 * MeshBuilder, and lists them under string keys. Place and tilt stay in force until set again,
 * which lets caps, sails and seed heads follow the part they belong to; a model that returns to
 * the centre must say so with At. Olive and Peach are shared with MarshMasonry, and WaterLily
 * builds upon LilyPads.
 */
using static Grimhold.Content.Art.PropParts;

namespace Grimhold.Content.Art;

/// <summary>Mills, boats and what grows in shallow water.</summary>
internal static class MarshProps
{
    public static readonly Color Olive = 0x8C9848;
    public static readonly Color Peach = 0xFFB890;

    private static readonly Color Bark = 0x7C6448;
    private static readonly Color Straw = 0xE4C068;

    /// <summary>
    /// Every read creates new props. Reeds alone sets IsPassable; the other entries leave it at its
    /// default.
    /// </summary>
    public static Prop[] All =>
    [
        new("windmill", Windmill),
        new("hut", Hut) { Light = (Palette.Gold, 4) },
        new("rowing-boat", RowingBoat),
        new("hay-bale", HayBale),
        new("millstone", Millstone),
        new("fish-rack", FishRack),
        new("marsh-lantern", Lantern) { Light = (Peach, 3.4f) },
        new("stump", Stump),
        new("toadstools", Toadstools),
        new("willow", Willow),
        new("reeds", Reeds) { IsPassable = true },
        new("buoy", Buoy),
        new("puddle", Puddle),
        new("lily-pads", LilyPads),
        new("water-lily", WaterLily),
    ];

    private static void Windmill(MeshBuilder mesh)
    {
        mesh.Solid(0xFFE0C0, foot: 0.6f).Lathe(8, (1.15f, 0), (0.8f, 2.3f));
        mesh.Solid(Palette.Teal).Lathe(8, (1, 2.25f), (0.7f, 2.85f), (0, 3.3f));
        mesh.Ornament(Bark).At(0, 0.45f, 1.02f, pitch: -8).Box(0.56f, 0.9f, 0.14f, 0.03f)
            .At(0, 2.3f, 0.8f, pitch: 70).Rod(0.16f, 0.5f);
        for (var sail = 0; sail < 4; sail++)
        {
            // The hub lies on the axle, about 0.36 along it, and the pitch of -20 sets the sails
            // at right angles to the axle's 70. Changing one angle means changing the other and
            // moving the hub.
            mesh.Solid(Bark).At(0, 2.42f, 1.15f, pitch: -20, roll: 45 + sail * 90).Rod(0.05f, 1.7f, sides: 4);
            // The cloth reuses the spar's place and roll, so it runs along the spar from 0.35 to
            // 1.68.
            mesh.Solid(sail % 2 == 0 ? Peach : Palette.Cream, glow: 0.2f)
                .Lathe(4, (0, 0.35f), (0.17f, 0.45f), (0.27f, 1.65f), (0, 1.68f));
        }
    }

    private static void Hut(MeshBuilder mesh)
    {
        // The second box narrows to 0.02 across but keeps its full depth, which makes a gable with
        // a ridge at 2.2.
        mesh.Solid(0xF8D0B0, foot: 0.6f).At(0, 0.75f).Box(1.9f, 1.5f, 1.7f, 0)
            .At(0, 1.85f).Box(1.9f, 0.7f, 1.7f, 0, top: 0.02f, topDepth: 1);
        // The gable rises 0.7 over a half width of 0.95, about 36 degrees, so the roof's roll must
        // follow if either size changes.
        mesh.Solid(0x388C88).Pair(0.56f, 1.86f, -0.05f, roll: -36).Box(1.45f, 0.12f, 1.85f, 0);
        mesh.Ornament(Palette.DarkWood).At(0.35f, 0.55f, 0.85f).Box(0.6f, 1.1f, 0.08f, 0);
        mesh.Ornament(0xFFC860, glow: 1).At(-0.45f, 0.9f, 0.85f).Box(0.5f, 0.5f, 0.08f, 0);
    }

    private static void RowingBoat(MeshBuilder mesh)
    {
        // Turned over so that the narrower face becomes the bottom. The bow is a square box turned
        // by 45 degrees: its diagonal, 0.66 times 1.414 or about 0.93, nearly matches the hull's
        // width of 0.95.
        mesh.Solid(Palette.Teal, foot: 0.6f).At(0, 0.24f, pitch: 180).Box(1.6f, 0.48f, 0.95f, 0.04f, top: 0.8f)
            .At(0.78f, 0.25f, yaw: 45).Box(0.66f, 0.46f, 0.66f, 0.04f);
        // The hull is a closed box; this thin dark sheet on its top at 0.48 gives the look of an
        // inside, leaving a rim around it.
        mesh.Ornament(Bark).At(0, 0.48f).Box(1.42f, 0.02f, 0.75f, 0);
        mesh.Ornament(Peach).Pair(0.35f, 0.5f).Box(0.24f, 0.05f, 0.9f, 0)
            .At(0, 0.56f, 0.1f, yaw: 25).Box(1.9f, 0.05f, 0.08f, 0);
    }

    private static void HayBale(MeshBuilder mesh)
    {
        mesh.Solid(Straw, foot: 0.65f).At(0, 0.35f).Box(1.3f, 0.7f, 0.8f, 0.12f);
        mesh.Ornament(Bark).Pair(0.32f, 0.35f).Box(0.05f, 0.72f, 0.82f, 0.02f);
    }

    private static void Millstone(MeshBuilder mesh)
    {
        mesh.Solid(0xA8B0AC, foot: 0.65f).Cylinder(0.72f, 0.72f, 0, 0.3f, 0.04f);
        mesh.Solid(0xC4C8BC).Cylinder(0.6f, 0.6f, 0.3f, 0.56f, 0.04f);
        mesh.Solid(Bark).Rod(0.12f, 0.9f).At(0.35f, 0.75f).Box(1.1f, 0.1f, 0.1f, 0.02f);
    }

    private static void FishRack(MeshBuilder mesh)
    {
        mesh.Solid(Bark, foot: 0.6f).Pair(0.8f).Rod(0.08f, 1.4f).At(0, 1.3f).Box(1.9f, 0.09f, 0.09f, 0)
            .At(0, 0.06f).Box(1.8f, 0.12f, 0.5f, 0.02f);
        for (var fish = -1; fish <= 1; fish++)
        {
            // The fish hang head down: their tails end at 0.55 + 0.72 = 1.27, just inside the
            // rail, whose underside is at 1.255.
            mesh.Solid(fish == 0 ? Peach : 0x88C8D0, gloss: 0.8f).At(fish * 0.42f, 0.55f, 0.05f)
                .Lathe(5, (0, 0), (0.14f, 0.22f), (0.04f, 0.56f), (0.13f, 0.72f), (0, 0.7f));
        }
    }

    private static void Lantern(MeshBuilder mesh)
    {
        mesh.Solid(Bark, foot: 0.6f).Lathe(6, (0.22f, 0), (0.09f, 0.2f), (0.08f, 1.8f), (0, 1.82f))
            .At(0.22f, 1.7f).Box(0.6f, 0.07f, 0.07f, 0);
        mesh.Ornament(0xFFD890, glow: 1).At(0.42f, 1.38f).Ball(0.19f, 8);
        // The cap's tip reaches 1.52 + 0.18 = 1.7, the height of the arm, so the lamp hangs from
        // it.
        mesh.Ornament(Iron).At(0.42f, 1.52f).Spike(0.2f, 0.18f);
    }

    private static void Stump(MeshBuilder mesh)
    {
        mesh.Solid(Bark, foot: 0.55f).Lathe(7, (0.6f, 0), (0.4f, 0.2f), (0.37f, 0.6f))
            .At(0.25f, 0.25f, roll: -50).Rod(0.09f, 0.5f);
        // At returns to the centre after the tilted root. The bark's outline is open at the top,
        // and this disc of the same radius closes it.
        mesh.Ornament(0xE0BC88).At().Lathe(7, (0.37f, 0.6f), (0, 0.6f));
        mesh.Ornament(Olive).At(-0.3f, 0.15f, 0.3f).Ball(0.22f, 6);
    }

    private static void Toadstools(MeshBuilder mesh)
    {
        foreach (var (x, z, size) in new[] { (-0.15f, 0f, 0.55f), (0.45f, 0.3f, 0.3f) })
        {
            mesh.Solid(Palette.Cream, foot: 0.6f).At(x, 0, z).Rod(size * 0.3f, size * 1.2f);
            // Stands at the stem's place. The cap's flat underside is at size and the stem is 1.2
            // times that, so the stem ends inside the cap.
            mesh.Solid(0xF88868).Lathe(10, (0, size), (size, size), (size * 0.75f, size * 1.5f), (0, size * 1.75f));
            mesh.Ornament(Palette.Cream).At(x + size * 0.35f, size * 1.55f, z + size * 0.25f).Ball(size * 0.17f, 6);
        }
    }

    private static void Willow(MeshBuilder mesh)
    {
        mesh.Solid(Olive, foot: 0.7f).Lathe(7, (0.6f, 0), (0.35f, 0.16f), (0, 0.2f));
        mesh.Solid(Bark, foot: 0.6f).Rod(0.19f, 1.7f);
        mesh.Solid(0xA8B454, foot: 0.6f).At(0, 2, stretch: 0.7f).Ball(0.85f, 8);
        for (var strand = 0; strand < 6; strand++)
        {
            // The strands are widest at 1.7 and end at 2.2, inside the crown, so they seem to hang
            // from it.
            mesh.Solid(Olive, foot: 0.6f).Around(strand * 60, 0.72f, 0.95f)
                .Lathe(4, (0, 0), (0.3f, 0.75f), (0, 1.25f));
        }
    }

    private static void Reeds(MeshBuilder mesh)
    {
        for (var reed = 0; reed < 6; reed++)
        {
            // Heights cycle through 0.9, 1.12 and 1.34, and the blade's tip goes 0.2 beyond.
            var height = 0.9f + reed % 3 * 0.22f;
            mesh.Ornament(reed % 2 == 0 ? 0xB8C060 : Olive, glow: 0.15f)
                .Around(reed * 137, 0.1f + reed * 0.06f, 0, pitch: 9).Lathe(3, (0.07f, 0), (0, height + 0.2f));
            // No new place is given, so the seed head keeps its reed's lean.
            if (reed % 2 == 0) mesh.Ornament(0x8C5038).Capsule(0.07f, 0.07f, height - 0.25f, height, sides: 4);
        }
    }

    private static void Buoy(MeshBuilder mesh)
    {
        mesh.Solid(Palette.Coral, gloss: 0.5f).At(roll: 9).Lathe(8, (0.4f, 0), (0.36f, 0.2f), (0.2f, 0.4f));
        // Starts where the red part ends, at radius 0.2 and height 0.4, and keeps its roll of 9;
        // an At here would break the buoy in two.
        mesh.Solid(Palette.Cream).Lathe(8, (0.2f, 0.4f), (0.1f, 0.8f), (0, 0.85f));
    }

    private static void Puddle(MeshBuilder mesh)
    {
        mesh.At().AddPuddle(0x70B8B0, 0.65f, glow: 0.3f);
        mesh.At(0.65f, 0, 0.3f).AddPuddle(0x70B8B0, 0.36f, glow: 0.3f);
    }

    private static void LilyPads(MeshBuilder mesh)
    {
        for (var pad = 0; pad < 3; pad++)
        {
            // Pads shrink from 0.34 to 0.2 as they move outwards, each 0.01 higher so that
            // overlaps do not share a plane. The u suffixes keep the choice a uint, as a
            // non-constant int would not convert to one implicitly.
            mesh.Paint(pad == 1 ? 0x98B858u : 0x70A858u)
                .Around(pad * 137, 0.1f + pad * 0.3f, pad * 0.01f).Lathe(7, (0.34f - pad * 0.07f, 0.01f), (0, 0.01f));
        }
    }

    private static void WaterLily(MeshBuilder mesh)
    {
        LilyPads(mesh);
        // Needs its own At, since LilyPads leaves the builder at its last pad. The flower stands
        // over the first pad, 0.1 from the centre.
        mesh.Ornament(Peach, glow: 0.5f).At(0, 0.02f, 0.1f).Facets(6, (0.06f, 0), (0.2f, 0.16f), (0, 0.08f));
    }
}
