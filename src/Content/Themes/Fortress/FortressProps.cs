/*
 * Models the props of the fortress, one method for each entry in All, from simple solids on a
 * shared mesh builder. Material, place and shape are given in that order, and a place stays in
 * force until the next, so snow and metal tips often follow their support without one of their
 * own. AddTower makes both the watchtower here and the pillars in FortressMasonry. The table's
 * candle comes from CryptProps.
 */
using static Grimhold.Content.Art.PropParts;

namespace Grimhold.Content.Art;

/// <summary>What a besieged castle keeps in its yards and halls.</summary>
internal static class FortressProps
{
    public static readonly Color InkBlue = 0x344880;
    public static readonly Color Drift = 0xDCE8F8;

    private static readonly Color Crimson = 0xC84840;

    /// <summary>
    /// Makes a new array at each reading and ties a key to the method that builds it. The
    /// watchtower and the feast table, which have glowing parts, also bring a light.
    /// </summary>
    public static Prop[] All =>
    [
        new("watchtower", Watchtower) { Light = (Palette.Orange, 4) },
        new("banner", Banner),
        new("throne", Throne),
        new("catapult", Catapult),
        new("sledge", Sledge),
        new("tent", Tent),
        new("well", Well),
        new("weapon-rack", WeaponRack),
        new("ice-spikes", IceSpikes),
        new("feast-table", FeastTable) { Light = (Palette.Gold, 3.6f) },
        new("snowy-fir", Fir),
        new("snowy-rock", Rock),
        new("footprints", Footprints),
    ];

    /// <summary>A round tower under a pointed roof with snow on it.</summary>
    public static void AddTower(this MeshBuilder mesh, float radius, float height)
    {
        mesh.Solid(0x44589C, foot: 0.55f).At().Lathe(8, (radius * 1.1f, 0), (radius, 0.3f), (radius, height));
        mesh.Solid(Crimson).Lathe(8, (radius * 1.3f, height), (0, height + radius * 1.7f));
        // At this height the roof's radius is about 0.8 of the tower's. The snow has 0.85 and ends
        // a little above the tip, so it lies over the roof and not in it.
        mesh.Ornament(Drift).Lathe(8, (radius * 0.85f, height + radius * 0.65f), (0, height + radius * 1.8f));
    }

    private static void Watchtower(MeshBuilder mesh)
    {
        mesh.AddTower(0.9f, 2.2f);
        // Reaches from 0.77 to 0.91 in depth, so the lit window is set into the round wall.
        mesh.Ornament(0xFFB850, glow: 1).At(0, 1.55f, 0.84f).Box(0.26f, 0.5f, 0.14f, 0);
        mesh.Ornament(Palette.DarkWood).At(0, 0.42f, 0.88f).Box(0.56f, 0.84f, 0.2f, 0.04f);
    }

    private static void Banner(MeshBuilder mesh)
    {
        mesh.Solid(Palette.DarkWood, foot: 0.6f).Lathe(6, (0.28f, 0), (0.06f, 0.2f), (0.05f, 2.3f), (0, 2.45f))
            .At(0, 2.1f).Box(0.95f, 0.07f, 0.07f, 0);
        mesh.Solid(Crimson).At(0, 1.55f, 0.1f, pitch: -8).Box(0.78f, 1.1f, 0.04f, 0);
        // Takes the same pitch as the cloth and is 0.02 thicker, or it would sink into the banner.
        mesh.Ornament(Palette.Gold).At(0, 1.6f, 0.11f, pitch: -8, roll: 45).Box(0.32f, 0.32f, 0.06f, 0);
    }

    private static void Throne(MeshBuilder mesh)
    {
        mesh.Solid(InkBlue, foot: 0.6f).At(0, 0.12f).Box(2, 0.24f, 1.6f, 0.04f)
            .At(0, 0.5f).Box(1.1f, 0.55f, 0.9f, 0.04f).Pair(0.62f, 0.65f).Box(0.22f, 0.85f, 0.95f, 0.04f);
        mesh.Ornament(Crimson).At(0, 0.8f, 0.05f).Box(0.95f, 0.12f, 0.75f, 0.05f)
            .At(0, 1.25f, -0.28f).Box(0.8f, 0.85f, 0.12f, 0.05f);
        // The shards fan out behind the seat, from 18 degrees on one side to 18 on the other. The
        // middle one is 2.3 high, the outer two 1.6.
        for (var shard = -2; shard <= 2; shard++)
        {
            mesh.Solid(Ice, glow: 0.5f, gloss: 0.9f)
                .At(shard * 0.22f, 0.3f, -0.5f, roll: shard * -9).Crystal(0.2f, 2.3f - Math.Abs(shard) * 0.35f);
        }
    }

    private static void Catapult(MeshBuilder mesh)
    {
        mesh.Solid(Palette.Wood, foot: 0.65f).At(0, 0.36f).Box(2, 0.18f, 0.95f, 0.03f)
            .At(0.3f, 0.8f).Box(0.5f, 0.8f, 0.8f, 0.03f, top: 0.3f, topDepth: 1)
            .At(-0.15f, 1.15f, roll: -35).Box(2, 0.14f, 0.16f, 0.03f);
        // The rollers touch the ground, their radius being equal to their height. The bowl sits
        // near the raised end of the arm, which its roll of -35 degrees brings to about (-0.97,
        // 1.72).
        mesh.Ornament(Palette.DarkWood).Pair(0.7f, 0.3f, -0.6f, pitch: 90).Rod(0.3f, 1.2f, sides: 10)
            .At(-0.95f, 1.68f).Cylinder(0.18f, 0.32f, 0, 0.16f, sides: 8);
        mesh.Solid(Snow, glow: 0.3f).At(-0.95f, 1.98f).Ball(0.27f, 8);
    }

    private static void Sledge(MeshBuilder mesh)
    {
        mesh.AddTable(Crimson, Palette.DarkWood, 1.5f, 0.8f, 0.4f);
        // The runners lie on both sides, each with a post tilted up at the front end.
        foreach (var z in new[] { -0.3f, 0.3f })
        {
            mesh.Solid(Palette.Gold, gloss: 0.6f).At(0, 0.04f, z).Box(1.8f, 0.07f, 0.09f, 0)
                .At(0.88f, 0.02f, z, roll: -25).Rod(0.045f, 0.45f, sides: 4);
        }

        mesh.Solid(0xD8B888, foot: 0.7f).At(-0.25f, 0.66f).Ball(0.34f, 8).At(0.32f, 0.58f).Ball(0.24f, 8);
    }

    private static void Tent(MeshBuilder mesh)
    {
        mesh.Solid(0xE8D4B0, foot: 0.6f).Lathe(8, (1.1f, 0), (1, 0.9f));
        mesh.Solid(Crimson).Lathe(8, (1.2f, 0.85f), (0, 1.9f));
        // The roof is about 0.63 wide at this height, so a snow cap of 0.68 covers it.
        mesh.Ornament(Drift).Lathe(8, (0.68f, 1.35f), (0, 1.96f));
        mesh.Ornament(0xFFB850, glow: 0.9f).At(0, 0.4f, 1.02f).Box(0.7f, 0.8f, 0.16f, 0, top: 0.2f, topDepth: 1);
    }

    private static void Well(MeshBuilder mesh)
    {
        // The profile climbs the outside, crosses the rim and goes down inside to 0.4, which
        // leaves the well hollow.
        mesh.Solid(0x6474A8, foot: 0.6f).Lathe(10, (0.72f, 0), (0.72f, 0.6f), (0.52f, 0.6f), (0.52f, 0.4f));
        // The ice is 0.01 wider than the shaft, so no gap shows around it.
        mesh.Ornament(Ice, glow: 0.4f, gloss: 0.9f).Lathe(10, (0.53f, 0.45f), (0, 0.45f));
        mesh.Solid(Palette.DarkWood).Pair(0.62f, 0.6f).Rod(0.06f, 0.95f).At(0, 1.25f).Box(1.3f, 0.09f, 0.09f, 0);
        // The depth shrinks to a tenth at the top while the length stays, which makes a ridged
        // roof.
        mesh.Solid(Drift).At(0, 1.7f, -0.1f).Box(1.6f, 0.36f, 0.8f, 0.03f, top: 1, topDepth: 0.1f);
    }

    private static void WeaponRack(MeshBuilder mesh)
    {
        mesh.Solid(Palette.DarkWood, foot: 0.6f).Pair(0.7f, 0.5f).Box(0.12f, 1, 0.5f, 0.02f, topDepth: 0.3f)
            .At(0, 0.9f).Box(1.5f, 0.1f, 0.1f, 0);
        for (var spear = -1; spear <= 1; spear++)
        {
            mesh.Solid(Palette.Wood).At(spear * 0.36f, 0, 0.22f, pitch: -9).Rod(0.035f, 1.4f, sides: 4);
            // Gives no place, so the tip keeps the lean of its shaft. It begins 0.1 below the
            // shaft's end.
            mesh.Ornament(Palette.Steel, gloss: 0.9f).Lathe(4, (0, 1.3f), (0.11f, 1.45f), (0, 1.8f));
        }
    }

    private static void IceSpikes(MeshBuilder mesh)
    {
        for (var spike = 0; spike < 4; spike++)
        {
            // The product is taken before the remainder, so the steps are 0, 3, 2, 1 and the
            // heights 0.8, 1.7, 1.4 and 1.1, an uneven row without chance.
            mesh.Solid(spike % 2 == 0 ? Ice : 0x70B0F0, glow: 0.4f, gloss: 0.9f)
                .At(spike * 0.3f - 0.45f, 0, spike % 2 * 0.25f, roll: -18).Spike(0.24f, 0.8f + spike * 3 % 4 * 0.3f, 4);
        }
    }

    private static void FeastTable(MeshBuilder mesh)
    {
        mesh.AddTable(Palette.Wood, Palette.DarkWood, 2.6f, 1, 0.75f);
        mesh.Ornament(Crimson).At(0, 0.76f).Box(2.62f, 0.02f, 0.45f, 0);
        mesh.Ornament(Palette.Steel, gloss: 0.8f).Pair(0.8f, 0.77f).Rod(0.28f, 0.04f, sides: 10);
        mesh.Ornament(0xC87838, gloss: 0.6f).Pair(0.8f, 0.9f, stretch: 0.7f).Ball(0.2f, 8);
        // Stands at 0.77, where the cloth on the table ends.
        mesh.At(0, 0.77f).AddCandle(0.32f);
    }

    private static void Fir(MeshBuilder mesh)
    {
        mesh.Solid(0x504058).Rod(0.18f, 0.95f);
        // Three cones, 0.95, 0.71 and 0.47 wide. They are 1.1 high but just 0.6 apart, so each
        // hides the tip of the one below.
        for (var tier = 0; tier < 3; tier++)
        {
            var radius = 0.95f - tier * 0.24f;
            mesh.Solid(0x203C68, foot: 0.6f).At(0, 0.92f + tier * 0.6f).Lathe(7, (radius, 0), (0, 1.1f));
            // Keeps the place of its tier and is slightly wider than the cone at that height, so
            // the snow stays outside the green.
            mesh.Ornament(Drift).Lathe(7, (radius * 0.82f, 0.23f), (0, 1.15f));
        }
    }

    private static void Rock(MeshBuilder mesh)
    {
        mesh.At().AddRock(InkBlue, 0.8f);
        mesh.Ornament(Drift).Facets(6, (0.74f, 0.58f), (0.5f, 0.92f), (0, 1.02f));
    }

    private static void Footprints(MeshBuilder mesh)
    {
        for (var step = 0; step < 4; step++)
        {
            // Flat discs, just above the ground so that they do not share its plane. They change
            // sides at each step and run from -0.57 to 0.57.
            mesh.Paint(0x7C90BC).At(step % 2 * 0.26f, 0.006f, step * 0.38f - 0.57f).Lathe(6, (0.11f, 0), (0, 0));
        }
    }
}
