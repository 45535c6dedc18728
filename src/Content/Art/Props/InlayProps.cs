/*
 * Builds flat floor pictures around the origin from rays, discs, paths and circles, and lists them
 * by name in All. Coordinates are x and z, with positive z towards the viewer; angles are in
 * degrees, 0 pointing along positive z and 90 along positive x. A colour set on the builder holds
 * for the shapes after it until the next one is set. Where shapes overlap, small differences in
 * height or the layer argument decide which one shows.
 */
namespace Grimhold.Content.Art;

/// <summary>
/// Large pictures in the floor, by which a hall is remembered. None is red, since red on the floor warns of a blow.
/// </summary>
internal static class InlayProps
{
    private static readonly Color Brass = 0xE0B868;
    private static readonly Color Bone = 0xD8CCB8;

    /// <summary>
    /// A picture can be found only through its entry here; the array is built anew at each read.
    /// </summary>
    public static Prop[] All =>
    [
        new("toy-track", ToyTrack),
        new("play-mat", PlayMat),
        new("great-star", GreatStar),
        new("daisy-mosaic", DaisyMosaic),
        new("anchor", Anchor),
        new("sun-disc", SunDisc),
        new("glyphs", Glyphs),
        new("battle-map", BattleMap),
        new("constellation", Constellation),
        new("moonlight", Moonlight),
        new("rose-window", RoseWindow),
        new("clock-face", ClockFace),
        new("great-sword", GreatSword),
        new("line-map", LineMap),
        new("turntable", Turntable),
        new("crater", Crater),
        new("great-flake", GreatFlake),
    ];

    private static void ToyTrack(MeshBuilder mesh)
    {
        mesh.Paint(0xD8B888);
        // Thirty steps of 12 degrees close the circle, and a tip of 1 keeps each sleeper as wide
        // at its end as at its start.
        for (var sleeper = 0; sleeper < 30; sleeper++) mesh.AddRay(sleeper * 12, 4.3f, 5.3f, 0.3f, tip: 1);
        // Raised by 0.01 to lie on the sleepers. The two rails are 0.1 wide and keep 0.15 from the
        // sleepers' ends.
        mesh.Paint(0xFFF0D0).At(0, 0.01f).Lathe(40, (5.15f, 0), (5.05f, 0)).Lathe(40, (4.55f, 0), (4.45f, 0));
    }

    private static void PlayMat(MeshBuilder mesh)
    {
        Color[] foams = [0xF0D890, 0x98C8E8, 0xA8DCB0, 0xC8B0E0];
        for (var piece = 0; piece < 6; piece++)
        {
            // Whole-number division gives the row, so x is -1, 0 or 1 and z is -0.5 or 0.5.
            var (x, z) = (piece % 3 - 1f, piece / 3 - 0.5f);
            // The second row is shifted by three more colours: the first takes 0, 1, 2 and the
            // second 2, 3, 0, so touching pieces differ.
            mesh.Paint(foams[(piece + piece / 3 * 3) % 4]).AddLine(x, z, 1, 1);
            // Keeps the colour of its piece and reaches over the right edge, like the tongue of a
            // jigsaw.
            mesh.AddDisc(x + 0.58f, z, 0.17f, sides: 8);
            mesh.Paint(Palette.Cream).AddDisc(x, z, 0.24f, sides: 3 + piece % 4);
        }
    }

    private static void GreatStar(MeshBuilder mesh)
    {
        mesh.Ornament(0xFFE890, glow: 0.6f).AddCircle(0, 0, 3.1f, 0.14f);
        for (var tip = 0; tip < 5; tip++)
        {
            // Starting at 180 turns the first tip away from the viewer, to the top of the picture.
            mesh.AddRay(180 + tip * 72, 0, 2.7f, 1.78f);
            // Without the 180, the dots fall halfway between the tips, since 180 is two and a half
            // steps of 72.
            mesh.Around(tip * 72, 2.2f, 0.006f).Lathe(8, (0.22f, 0), (0, 0));
        }
    }

    private static void DaisyMosaic(MeshBuilder mesh)
    {
        mesh.Paint(0x88B068).AddCircle(0, 0, 2.1f, 0.12f);
        // Layer 2 lays the heart over the petals, whose inner ends start at 0.4, within its radius
        // of 0.6.
        mesh.Paint(0xF0C868).AddDisc(0, 0, 0.6f, sides: 12, layer: 2);
        mesh.Paint(0xF4ECDC);
        for (var petal = 0; petal < 8; petal++)
        {
            // The ray widens from 0.25 to three times that, 0.75, to meet the round end, which is
            // 0.76 across.
            mesh.AddRay(petal * 45, 0.4f, 1.4f, 0.25f, tip: 3);
            mesh.Around(petal * 45, 1.4f, 0.006f).Lathe(10, (0.38f, 0), (0, 0));
        }
    }

    private static void Anchor(MeshBuilder mesh)
    {
        mesh.Paint(0x589898).AddCircle(0, -1.35f, 0.42f, 0.2f);
        // The shaft starts at -1, inside the ring's lower edge at about -0.93, and ends where the
        // arms meet.
        mesh.AddPath(0.24f, (0, -1), (0, 1.5f));
        mesh.AddPath(0.22f, (-0.7f, -0.55f), (0.7f, -0.55f));
        mesh.AddPath(0.24f, (-1.3f, 0.45f), (-0.8f, 1.2f), (0, 1.5f), (0.8f, 1.2f), (1.3f, 0.45f));
    }

    private static void SunDisc(MeshBuilder mesh)
    {
        mesh.Paint(Brass).AddCircle(0, 0, 1.5f, 0.16f);
        for (var ray = 0; ray < 16; ray++) mesh.AddRay(ray * 22.5f, 1.7f, ray % 2 == 0 ? 3.4f : 2.6f, 0.55f);
        // Ends on its first point, which closes the outline of the eye.
        mesh.AddPath(0.12f, (-1, 0), (-0.4f, -0.42f), (0.4f, -0.42f), (1, 0), (0.4f, 0.42f), (-0.4f, 0.42f), (-1, 0));
        mesh.Paint(0x58B8B8).AddDisc(0, 0, 0.3f, sides: 10);
    }

    private static void Glyphs(MeshBuilder mesh)
    {
        // The frame reaches 2.2 to the sides and 0.55 up and down; the signs must stay within it.
        mesh.Paint(0xB89058).AddOutline(4.4f, 1.1f, 0.07f);
        mesh.AddPath(0.08f, (1.2f, 0.3f), (1.55f, -0.3f), (1.9f, 0.3f), (1.2f, 0.3f));
        mesh.AddPath(0.08f, (-0.9f, 0.15f), (-0.7f, -0.15f), (-0.5f, 0.15f), (-0.3f, -0.15f), (-0.1f, 0.15f));
        // One stroke draws both bars by running back over itself: down the stem, left, then right
        // through the middle.
        mesh.AddPath(0.08f, (0.55f, 0.36f), (0.55f, 0), (0.3f, 0), (0.8f, 0));
        mesh.Paint(0x60A8A8).AddDisc(-1.55f, 0, 0.3f, sides: 10);
        mesh.AddDisc(0.55f, -0.2f, 0.16f, sides: 8);
    }

    private static void BattleMap(MeshBuilder mesh)
    {
        mesh.Paint(0xD8C8A0).At(0, 0.003f).Box(5.4f, 0.004f, 4.2f, 0);
        mesh.Paint(0x88B0C8).AddPath(0.24f, (-2.55f, -1.2f), (-1, -0.7f), (-0.2f, 0.4f), (1.2f, 0.7f), (2.55f, 1.7f));
        mesh.Paint(0x907050).AddOutline(5.1f, 3.9f, 0.06f);
        // The path returns to its tip at (0.8, -0.6) after the first barb, so the route and its
        // arrowhead are a single stroke.
        mesh.AddPath(0.1f, (-1.8f, 1.2f), (-0.4f, 1.2f), (0.8f, -0.6f), (0.3f, -0.5f), (0.8f, -0.6f), (0.85f, -0.1f));
        for (var troop = 0; troop < 3; troop++)
        {
            mesh.Paint(0x6878B0).AddDisc(-2.1f + troop * 0.5f, 0.6f, 0.2f, sides: 4);
            mesh.Paint(0x88A060).AddDisc(1 + troop * 0.5f, -1.3f + troop * 0.25f, 0.22f, sides: 3);
        }
    }

    private static void Constellation(MeshBuilder mesh)
    {
        (float X, float Z)[] stars = [(-1.7f, -0.7f), (-0.9f, -0.8f), (-0.2f, -0.3f), (0.2f, 0.7f), (1.4f, 0.8f)];
        // Runs through the five stars, on to the bright one and back to the third, which closes
        // the bowl. The bright star stays out of the array because it gets a larger disc below.
        mesh.Paint(0xB0B8E8).AddPath(0.04f, [.. stars, (1.6f, -0.2f), stars[2]]);
        mesh.Ornament(0xFFF0C0, glow: 0.9f).AddDisc(1.6f, -0.2f, 0.2f, sides: 4, layer: 2);
        foreach (var (x, z) in stars) mesh.AddDisc(x, z, 0.14f, sides: 4, layer: 2);
    }

    /// <summary>The panes of a tall window, as the moon throws them on the floor.</summary>
    private static void Moonlight(MeshBuilder mesh)
    {
        mesh.Ornament(0xE0DCF8, glow: 0.6f);
        // Panes stand 0.12 apart both ways: 0.72 - 0.6 across and 0.92 - 0.8 along.
        for (var pane = 0; pane < 6; pane++) mesh.AddLine(pane % 2 * 0.72f - 0.36f, pane / 2 * 0.92f - 1, 0.6f, 0.8f);
        // The pointed top keeps the same gap, as the last row ends at 0.84 + 0.4 = 1.24. Its width
        // of 1.32 spans both columns.
        mesh.AddRay(0, 1.36f, 2.1f, 1.32f);
    }

    private static void RoseWindow(MeshBuilder mesh)
    {
        Color[] panes = [0xE0C078, 0x88A8D8, 0x88C0B0];
        mesh.Paint(Bone).AddCircle(0, 0, 3.1f, 0.1f);
        mesh.Paint(panes[0]).AddDisc(0, 0, 0.6f, sides: 12);
        for (var pane = 0; pane < 12; pane++)
        {
            // The index alternates between 1 and 2 and leaves colour 0 to the middle and the outer
            // points. The pane widens to 0.3 * 2.9 = 0.87, which still fits the 30 degrees it has
            // at radius 2.
            mesh.Paint(panes[pane % 2 + 1]).AddRay(pane * 30, 0.8f, 2, 0.3f, tip: 2.9f);
            mesh.Paint(panes[0]).AddRay(pane * 30, 2.12f, 2.85f, 0.9f);
        }
    }

    private static void ClockFace(MeshBuilder mesh)
    {
        mesh.Paint(Bone).AddCircle(0, 0, 5.6f, 0.16f);
        mesh.AddCircle(0, 0, 4.1f, 0.06f);
        // Each third mark is wider, at the quarters of the dial.
        for (var hour = 0; hour < 12; hour++) mesh.AddRay(hour * 30, 4.35f, 5.2f, hour % 3 == 0 ? 0.5f : 0.2f, tip: 1);
        mesh.Paint(Brass).AddDisc(0, 0, 0.45f, sides: 12);
        // The short hand. Twelve lies at 180 and angles fall clockwise, so 178 and the long hand's
        // 150 show about five past twelve. Change both together to keep a time that a clock can
        // show.
        mesh.AddRay(178, 0, 2.7f, 0.6f);
        mesh.AddRay(150, 0, 3.9f, 0.4f);
    }

    private static void GreatSword(MeshBuilder mesh)
    {
        mesh.Paint(Bone).AddRay(0, -1.2f, 2, 0.62f, tip: 0.85f);
        // Goes on from the blade's end, where 0.62 * 0.85 is about 0.53, and narrows to the point.
        mesh.AddRay(0, 2, 2.8f, 0.53f);
        mesh.Paint(Brass).AddPath(0.26f, (-1.1f, -1.1f), (-0.8f, -1.35f), (0.8f, -1.35f), (1.1f, -1.1f));
        mesh.AddPath(0.26f, (0, -1.4f), (0, -2.3f));
        mesh.AddDisc(0, -2.5f, 0.3f, sides: 8);
    }

    private static void LineMap(MeshBuilder mesh)
    {
        (Color Color, (float X, float Z)[] Stops)[] lines =
        [
            (0xD8D848, [(-3.4f, 1), (-1.6f, 1), (0, 0), (1.8f, 0), (3.4f, -1.2f)]),
            (0x388088, [(-2.4f, -1.6f), (-1, -1), (0, 0), (0.6f, 1.4f), (2.6f, 1.4f)]),
        ];
        foreach (var (color, stops) in lines)
        {
            mesh.Paint(color).AddPath(0.2f, stops);
            foreach (var (x, z) in stops)
            {
                // The colour must be set again for each stop, since the one before left the
                // builder on cream.
                mesh.Paint(color).AddDisc(x, z, 0.32f, sides: 10);
                mesh.Paint(Palette.Cream).AddDisc(x, z, 0.2f, sides: 10, layer: 2);
            }
        }
    }

    private static void Turntable(MeshBuilder mesh)
    {
        mesh.Paint(0x486870).AddCircle(0, 0, 4.3f, 0.14f);
        for (var spoke = 0; spoke < 6; spoke++) mesh.AddRay(30 + spoke * 60, 1.2f, 4.2f, 0.1f, tip: 1);
        for (var stripe = 0; stripe < 32; stripe++)
        {
            // The 32 stripes of 11.25 degrees close the circle. Their widths, 0.87 inside and
            // about 0.94 outside, are just enough to touch at radius 4.4 and 4.75.
            mesh.Paint(stripe % 2 == 0 ? 0xD8D848u : 0x385860u).AddRay(stripe * 11.25f, 4.4f, 4.75f, 0.87f, tip: 1.08f);
        }
    }

    private static void Crater(MeshBuilder mesh)
    {
        mesh.Paint(0xA09094).At(0, 0.004f).Lathe(11, (2.7f, 0), (1.9f, 0));
        // Remainders make the rays look random yet the same in each build: ray 1 points to 33 + 6
        // = 39 degrees and ends at 3.6 + 3 * 0.5 = 5.1.
        for (var ray = 0; ray < 11; ray++) mesh.AddRay(ray * 33 + ray % 3 * 6, 2.4f, 3.6f + ray * 7 % 4 * 0.5f, 0.8f);
        // Layer 0 puts the floor under the rim, and its radius of 2 runs beneath the rim's inner
        // edge at 1.9.
        mesh.Paint(0x887C90).AddDisc(0, 0, 2, sides: 11, layer: 0);
        mesh.Ornament(0xC898F0, glow: 0.7f);
        for (var ray = 0; ray < 7; ray++) mesh.AddRay(ray * 52, 0.1f, 1 + ray % 3 * 0.3f, 0.16f);
    }

    private static void GreatFlake(MeshBuilder mesh)
    {
        mesh.Paint(0xB0C4E8);
        for (var arm = 0; arm < 6; arm++)
        {
            mesh.AddRay(arm * 60, 0, 3.2f, 0.22f, tip: 0.4f);
            AddBarbs(arm * 60, 1.3f, 0.7f);
            AddBarbs(arm * 60, 2.2f, 0.5f);
        }

        // Draws a V that opens outwards, with its point on the arm at the given distance. Length
        // is the reach to each side; the tips also lie 0.7 of it further out.
        void AddBarbs(float angle, float distance, float length)
        {
            // The angle is turned into radians for SinCos. (x, z) runs along the arm and (z, -x)
            // across it: for angle 0, distance 1.3 and length 0.7, the tips are (0.7, 1.79) and
            // (-0.7, 1.79).
            var (x, z) = MathF.SinCos(angle * Mathf.Deg2Rad);
            var tips = distance + length * 0.7f;
            mesh.AddPath(
                0.12f,
                (x * tips + z * length, z * tips - x * length),
                (x * distance, z * distance),
                (x * tips - z * length, z * tips + x * length));
        }
    }
}
