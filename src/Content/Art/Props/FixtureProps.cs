/*
 * Builds the meshes of fixtures such as stations, pads, spawn points and signs, and lists them by
 * name in All. A build method takes a MeshBuilder and adds pieces to it; the Add methods at the
 * end lay the bases that several fixtures share, and the caller then puts its own details on top.
 * The builder keeps its colour and pose between calls, so a piece without At stands where the one
 * before it stood, and At() goes back to the origin. The order of calls therefore matters. Y is
 * up, positive z faces the viewer, and boxes are centred on their pose.
 */
using static Grimhold.Content.Art.PropParts;

namespace Grimhold.Content.Art;

/// <summary>What serves a purpose, and so looks the same in every world.</summary>
internal static class FixtureProps
{
    private static readonly Color PadFloor = 0x4A5596;

    /// <summary>
    /// Joins a name to the method that builds the mesh; a method left out of this list is not
    /// offered. The array is made anew at each read.
    /// </summary>
    public static Prop[] All =>
    [
        new("weapon-bench", WeaponBench),
        new("hat-station", HatStation),
        new("helper-station", HelperMeshes.Station),
        new("portal", Portal) { IsPassable = true },
        new("respawn-pad", RespawnPad),
        new("spawn-grate", SpawnGrate),
        new("spawn-hatch", SpawnHatch),
        new("spawn-burrow", SpawnBurrow),
        new("spawn-hole", SpawnHole),
        new("ribbon", Ribbon),
        new("arrow-sign", ArrowSign),
        new("warning-sign", WarningSign),
        new("floor-arrow", FloorArrow),
        new("pointer", Pointer) { IsPassable = true },
    ];

    private static void WeaponBench(MeshBuilder mesh)
    {
        // The counter comes first and fixes the heights: its top ends at 0.82 + 0.065 = 0.885, so
        // the anvil and shells start at 0.88, a little sunk in to leave no gap.
        AddCounter(mesh, Palette.Orange);

        // A gun on the sign; an anvil and shells on the top.
        mesh.Ornament(Color.White, glow: 0.6f)
            .At(0.04f, 1.6f, -0.31f, pitch: -25).Box(0.8f, 0.2f, 0.06f, 0.02f)
            .At(-0.24f, 1.41f, -0.22f, pitch: -25, roll: -14).Box(0.19f, 0.34f, 0.06f, 0.02f);
        // Foot, body and horn of the anvil. The horn starts at x -0.22, just inside the body's end
        // at -0.45 + 0.24 = -0.21, and the roll of -90 lays it along positive x.
        mesh.Ornament(Iron, gloss: 0.7f)
            .At(-0.45f, 0.96f, 0.18f).Box(0.34f, 0.16f, 0.26f, 0.02f, top: 0.55f)
            .At(-0.45f, 1.09f, 0.18f).Box(0.48f, 0.13f, 0.26f, 0.03f)
            .At(-0.22f, 1.09f, 0.18f, roll: -90).Spike(0.08f, 0.24f);
        for (var shell = 0; shell < 3; shell++)
        {
            mesh.Ornament(Palette.Gold, gloss: 0.8f)
                .At(0.4f + shell * 0.2f, 0.88f, 0.2f).Lathe(8, (0.07f, 0), (0.07f, 0.2f), (0, 0.34f));
        }
    }

    /// <summary>A top hat on the sign, and two stands for the hats on show.</summary>
    private static void HatStation(MeshBuilder mesh)
    {
        AddCounter(mesh, 0xF2779F);
        mesh.Ornament(Color.White, glow: 0.6f)
            .At(0, 1.55f, -0.29f, pitch: -25).Box(0.44f, 0.44f, 0.06f, 0.02f)
            .At(0, 1.34f, -0.19f, pitch: -25).Box(0.8f, 0.11f, 0.06f, 0.02f);
        // Cylinder has no pose of its own here, so both stands get their foot where Pair put the
        // rods.
        mesh.Ornament(Palette.DarkWood).Pair(0.74f, 0.88f, 0.2f).Rod(0.05f, 0.2f).Cylinder(0.16f, 0.12f, 0, 0.05f);
    }

    /// <summary>A round lift with an open ring behind it. The hero stands in its middle.</summary>
    private static void Portal(MeshBuilder mesh)
    {
        AddPad(mesh, 1.45f, 0xC89BFF);
        mesh.Solid(0x8F7BE8, gloss: 0.6f).At(0, 1.3f, -1.25f, pitch: -14).Ring(1.1f, 0.17f);
        // Without At, this disc and the rings after it take the place and tilt of the big ring and
        // fill its opening.
        mesh.Ornament(0x5A3FC8, glow: 0.9f).Dome(1.12f, 0.02f);
        mesh.Ornament(0xC89BFF, glow: 1).Ring(0.68f, 0.05f);
        mesh.Ornament(PropParts.Screen, glow: 1).Ring(0.92f, 0.04f).Ring(0.4f, 0.05f).Dome(0.2f, 0.1f);
        mesh.Solid(Iron).Pair(1.05f, 0.3f, -1.1f).Box(0.5f, 0.6f, 0.6f, 0.07f, top: 0.7f);
        // Sits on the crown of the ring: 1.1 along its tilt of 14 degrees gives y 1.3 + 1.07 and z
        // -1.25 - 0.27. Move it along when the ring's radius or pitch changes.
        mesh.Ornament(Palette.Gold, gloss: 0.7f).At(0, 2.4f, -1.52f, pitch: -14).Box(0.44f, 0.36f, 0.44f, 0.07f);
    }

    private static void RespawnPad(MeshBuilder mesh)
    {
        AddPad(mesh, 1, PropParts.Screen);

        // A house, as on the button that leads back here. A cross would promise healing.
        mesh.Ornament(PropParts.Screen, glow: 0.8f)
            .At(0, 0.085f, 0.22f, pitch: -90).Box(0.7f, 0.44f, 0.02f, 0)
            .At(0, 0.085f, -0.18f, pitch: -90).Box(1, 0.36f, 0.02f, 0, top: 0.02f, topDepth: 1);
        // The door is no hole but a piece in the colour of the floor. Its upper face at 0.1 must
        // stay above that of the house at 0.095, or the house would cover it.
        mesh.Ornament(PadFloor).At(0, 0.09f, 0.3f, pitch: -90).Box(0.22f, 0.28f, 0.02f, 0);
    }

    private static void SpawnGrate(MeshBuilder mesh)
    {
        mesh.Ornament(0x9CD090, glow: 0.3f).At(0.35f, 0.006f, 0.3f).Lathe(9, (0.3f, 0), (0, 0))
            .At(0.72f, 0.006f, 0.45f).Lathe(7, (0.1f, 0), (0, 0));
        // The outer bars are shorter to follow the round rim: at x 0.24 a half length of 0.32 ends
        // at radius 0.4, where the rim's flat top begins. The inner ones end at about 0.41.
        mesh.Ornament(Palette.Steel, glow: 0.2f).At().Lathe(12, (0.5f, 0), (0.47f, 0.06f), (0.4f, 0.06f), (0.38f, 0))
            .Pair(0.08f, 0.03f).Box(0.08f, 0.04f, 0.8f, 0)
            .Pair(0.24f, 0.03f).Box(0.08f, 0.04f, 0.64f, 0);
        // At() leaves the pose of the bars for the middle. The disc lies at 0.025, below the bars'
        // upper faces at 0.05, so it shows between them.
        mesh.Ornament(0x58806C).At().Lathe(12, (0.39f, 0.025f), (0, 0.025f));
    }

    private static void SpawnHatch(MeshBuilder mesh)
    {
        // The disc's radius of 0.5 runs under the rim, which spans 0.4 to 0.54, so its edge is
        // hidden.
        mesh.Paint(0x8C7898).AddDisc(0, 0, 0.5f, sides: 8, layer: 4);
        mesh.Paint(0xE8C878).At().Lathe(8, (0.54f, 0), (0.5f, 0.05f), (0.42f, 0.05f), (0.4f, 0))
            .At(0, 0.02f).Box(0.05f, 0.03f, 0.84f, 0);
    }

    private static void SpawnBurrow(MeshBuilder mesh) => AddHole(mesh, 0xD8B088, 0x94685C);

    private static void SpawnHole(MeshBuilder mesh) => AddHole(mesh, 0xF0F6FF, 0x68A8C8);

    /// <summary>One stake with its length of ribbon, as long as a piece of wall.</summary>
    private static void Ribbon(MeshBuilder mesh)
    {
        // The only stake stands at one end, so that in a row the next piece brings the stake for
        // the other end. It reaches from -0.05 to 0.65 and so is rooted in the floor.
        mesh.Solid(Palette.PaleWood).At(Masonry.Piece / 2, 0.3f).Box(0.13f, 0.7f, 0.13f, 0);
        for (var stripe = 0; stripe < 4; stripe++)
        {
            // Four stripes centred on -1.5, -0.5, 0.5 and 1.5 quarters fill the piece from end to
            // end. Gold starts and cream ends it, so the change of colours goes on across a row.
            mesh.Solid(stripe % 2 == 0 ? Palette.Gold : Palette.Cream, glow: 0.3f)
                .At((stripe - 1.5f) * Masonry.Piece / 4, 0.5f).Box(Masonry.Piece / 4, 0.1f, 0.06f, 0);
        }
    }

    private static void ArrowSign(MeshBuilder mesh)
    {
        AddSignboard(mesh, Palette.Teal, roll: 0);
        mesh.Ornament(Color.White, glow: 0.4f).At(0, 1.17f, 0.08f, pitch: -25).Arrow(0.52f);
    }

    private static void WarningSign(MeshBuilder mesh)
    {
        // The roll of 45 stands the square board on its corner; the marks keep the board's pitch
        // but not its roll, and so stay upright.
        AddSignboard(mesh, Palette.Gold, roll: 45);
        mesh.Ornament(Palette.Ink)
            .At(0, 1.25f, 0.05f, pitch: -25).Box(0.13f, 0.34f, 0.04f, 0, bottom: 0.6f)
            .At(0, 0.99f, 0.17f, pitch: -25).Box(0.11f, 0.11f, 0.04f, 0);
    }

    /// <summary>Lies on the floor and points away from the viewer.</summary>
    private static void FloorArrow(MeshBuilder mesh) =>
        mesh.Ornament(Palette.Gold, glow: 0.6f).At(0, 0.02f, pitch: -90).Arrow(1);

    /// <summary>Hangs in the air with its tip in the origin, and points down at what is next.</summary>
    private static void Pointer(MeshBuilder mesh) =>
        mesh.Ornament(Palette.Gold, glow: 0.5f, gloss: 0.6f)
            .At(0, 0.41f, -0.29f, pitch: -35, roll: 180).Arrow(1, 0.16f);

    /// <summary>
    /// Must run before any At, since it builds around the current pose. The hole is an illusion: a
    /// dark disc within a raised rim, with nothing cut from the floor.
    /// </summary>
    private static void AddHole(MeshBuilder mesh, Color rim, Color depth)
    {
        mesh.Ornament(rim, glow: 0.3f).Facets(9, (0.56f, 0), (0.45f, 0.1f), (0.34f, 0.02f));
        // At height 0.03 the rim's inner slope has a radius of about 0.354, so a disc of 0.37 ends
        // inside the rim and leaves no gap.
        mesh.Ornament(depth).Lathe(9, (0.37f, 0.03f), (0, 0.03f));
    }

    private static void AddCounter(MeshBuilder mesh, Color paint)
    {
        mesh.Solid(paint, foot: 0.55f).At(0, 0.38f).Box(2, 0.76f, 0.86f, 0.06f);
        mesh.Solid(Palette.Cream).At(0, 0.82f).Box(2.2f, 0.13f, 1, 0.05f);
        mesh.Ornament(Palette.Navy).Pair(0.48f, 0.45f, 0.43f).Box(0.76f, 0.4f, 0.04f, 0.02f)
            .Pair(0.5f, 0.85f, -0.42f).Rod(0.05f, 0.6f);
        mesh.Ornament(Palette.Gold).Pair(0.48f, 0.5f, 0.46f).Box(0.26f, 0.06f, 0.04f, 0);
        mesh.Solid(Palette.Cream).At(0, 1.48f, -0.33f, pitch: -25).Box(1.46f, 0.9f, 0.1f, 0.045f);
        // Without At it shares the board's pose. Being 0.12 deep against 0.1, it stands out by
        // 0.01 at front and back.
        mesh.Ornament(paint, glow: 0.3f).Box(1.32f, 0.76f, 0.12f, 0.02f);
    }

    /// <summary>
    /// Three bands share their radii, so no gap opens between them: with radius 1 the light lies
    /// from 0.84 to 0.74 and the floor within. The radius must exceed 0.26, and what lies on the
    /// pad must be higher than 0.07.
    /// </summary>
    private static void AddPad(MeshBuilder mesh, float radius, Color light)
    {
        mesh.Ornament(Palette.Steel, gloss: 0.4f)
            .Lathe(32, (radius, 0), (radius - 0.05f, 0.07f), (radius - 0.16f, 0.07f));
        mesh.Ornament(light, glow: 0.9f).Lathe(32, (radius - 0.16f, 0.07f), (radius - 0.26f, 0.07f));
        mesh.Ornament(PadFloor).Lathe(32, (radius - 0.26f, 0.07f), (0, 0.07f));
    }

    /// <summary>
    /// The post is built at the current pose, so call this before any At. Marks on the board need
    /// its pitch of -25 and must lie more than 0.04 in front of its middle.
    /// </summary>
    private static void AddSignboard(MeshBuilder mesh, Color paint, float roll)
    {
        mesh.Solid(Iron).Lathe(8, (0.22f, 0), (0.06f, 0.1f), (0.05f, 1.1f));
        mesh.Solid(paint).At(0, 1.15f, 0.04f, pitch: -25, roll: roll).Box(0.72f, 0.72f, 0.08f, 0.03f);
    }
}
