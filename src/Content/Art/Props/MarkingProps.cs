/*
 * Draws floor markings as very thin geometry, and holds the drawing helpers that LitterProps uses
 * too. A caller picks a colour with Paint, or with Ornament for another glow, and then adds lines,
 * circles or outlines, which take the colour last set. Heights are what keep overlapping marks
 * apart: lines end at Height, circles lie on it, and discs lie just under or over it by layer.
 * Nothing here comes near the step height of 0.25, so none of these props gets a collider.
 */
using static Grimhold.Content.Art.PropParts;

namespace Grimhold.Content.Art;

/// <summary>What is painted, chalked or laid on floors. It tells what a room was for, and is in nobody's way.</summary>
internal static class MarkingProps
{
    /// <summary>Above rugs, and below the marks that warn of a blow.</summary>
    private const float Height = 0.006f;

    public static Prop[] All =>
    [
        new("court", Court),
        new("crest", Crest),
        new("hopscotch", Hopscotch),
        new("parking-bay", ParkingBay),
        new("tyre-tracks", TyreTracks),
        new("hazard-line", HazardLine),
        new("hazard-ring", HazardRing),
        new("runes", Runes),
        new("cables", Cables),
        new("books", Books),
    ];

    private static void Court(MeshBuilder mesh)
    {
        Paint(mesh, Palette.Cream);
        mesh.AddOutline(11, 14.6f, 0.12f);
        AddLine(mesh, 0, 0, 11, 0.12f);
        AddCircle(mesh, 0, 0, 1.7f, 0.12f);
        foreach (var end in new[] { -1, 1 })
        {
            // The box is centred at 5.6 and 3.4 long, so it runs from 3.9 to 7.3: its outer side
            // falls on the end line, 14.6 / 2, and the circle is centred on its inner side.
            mesh.AddOutline(4, 3.4f, 0.12f, z: end * 5.6f);
            AddCircle(mesh, 0, end * 3.9f, 1.3f, 0.12f);
        }
    }

    private static void Crest(MeshBuilder mesh)
    {
        AddCircle(Paint(mesh, 0xF8E8C0), 0, 0, 1.45f, 0.1f);
        AddCircle(mesh, 0, 0, 1.22f, 0.04f);
        for (var tip = 0; tip < 5; tip++)
        {
            // Pitched flat, the box's height of 1 runs outwards from the centre and its narrow top
            // becomes the star's point, inside the inner circle.
            mesh.Around(180 + tip * 72, 0.5f, 0, pitch: 90).Box(0.68f, 1, 2 * Height, 0, top: 0.02f, topDepth: 1);
        }
    }

    private static void Hopscotch(MeshBuilder mesh)
    {
        (float X, float Z)[] squares = [(0, 2), (0, 1), (-0.5f, 0), (0.5f, 0), (0, -1), (-0.5f, -2), (0.5f, -2)];
        Color[] chalks = [Palette.Cream, 0xFFB0C8, 0xFFE68A];

        foreach (var (i, (x, z)) in squares.Index())
        {
            // Positions are in squares and scaled by 0.76. An outline measures 0.66 + 0.06 = 0.72
            // outside, which leaves 0.04 between neighbours.
            Paint(mesh, chalks[i % 3]).AddOutline(0.66f, 0.66f, 0.06f, x * 0.76f, z * 0.76f);
        }
    }

    private static void ParkingBay(MeshBuilder mesh)
    {
        Paint(mesh, 0xF0D070);
        for (var line = -1; line <= 1; line++) AddLine(mesh, line * 1.7f, 0, 0.12f, 2.8f);
        // The width is 2 * 1.7 + 0.12, so the line ends flush with the outer edges of the outer
        // two.
        AddLine(mesh, 0, -1.4f, 3.52f, 0.12f);
    }

    private static void TyreTracks(MeshBuilder mesh)
    {
        Paint(mesh, 0xC8A888);
        for (var tread = -9; tread <= 9; tread++)
        {
            var bend = tread * tread * 0.008f;
            // The turn follows the curve: at tread 9 it climbs 0.144 sideways per 0.28 forwards,
            // about 27 degrees, which is 9 * 3. Change the bend or the spacing and the factor 3
            // has to change too.
            AddLine(mesh, bend - 0.55f, tread * 0.28f, 0.3f, 0.13f, yaw: tread * 3);
            AddLine(mesh, bend + 0.55f, tread * 0.28f, 0.3f, 0.13f, yaw: tread * 3);
        }
    }

    private static void HazardLine(MeshBuilder mesh)
    {
        for (var stripe = -4; stripe <= 4; stripe++)
        {
            // Stripes are as wide as their spacing, so they meet without gaps, and both ends, at
            // -4 and 4, are yellow.
            AddLine(Paint(mesh, stripe % 2 == 0 ? 0xF0C850 : Iron), stripe * 0.36f, 0, 0.36f, 0.26f);
        }
    }

    private static void HazardRing(MeshBuilder mesh)
    {
        for (var stripe = 0; stripe < 36; stripe++)
        {
            // At the outer edge, radius 2.45, ten degrees span about 0.43, so the blocks just meet
            // there and overlap further in. The count must stay even, or two blocks of one colour
            // meet where the ring closes.
            Paint(mesh, stripe % 2 == 0 ? 0xF0C850 : Iron).Around(stripe * 10, 2.3f, 0).Box(0.43f, 2 * Height, 0.3f, 0);
        }
    }

    private static void Runes(MeshBuilder mesh)
    {
        mesh.Ornament(0xB8F4FF, glow: 0.9f);
        AddCircle(mesh, 0, 0, 3.6f, 0.1f);
        AddCircle(mesh, 0, 0, 2.7f, 0.06f);
        for (var rune = 0; rune < 12; rune++)
        {
            // Triangles and squares alternate. With radius 0.3 around 3.1 they span 2.8 to 3.4 and
            // fit between the two circles.
            mesh.Around(rune * 30, 3.1f, Height).Lathe(3 + rune % 2, (0.3f, 0), (0.15f, 0));
        }
    }

    private static void Cables(MeshBuilder mesh)
    {
        foreach (var (strand, color) in new Color[] { 0x7078A8, 0xC8A070, 0x7078A8 }.Index())
        {
            Paint(mesh, color);
            // The shift moves both corners of a strand along x and z, so the strands run 0.13
            // apart through the bends, while their outer ends stay level at x -1.8 and 1.8.
            var shift = strand * 0.13f;
            AddLine(mesh, -0.9f + shift / 2, shift, 1.8f + shift, 0.08f);
            AddLine(mesh, shift, -0.5f + shift / 2, 0.08f, 1.08f + shift);
            AddLine(mesh, 0.9f + shift / 2, -1 + shift, 1.8f - shift, 0.08f);
        }
    }

    /// <summary>They lie open: shut, they would be taken for bricks to pick up.</summary>
    private static void Books(MeshBuilder mesh)
    {
        foreach (var (x, z, yaw) in new[] { (0, 0, 20), (0.6f, 0.45f, -35) })
        {
            mesh.Ornament(yaw > 0 ? Palette.Sky : Palette.Violet).At(x, 0.015f, z, yaw: yaw).Box(0.56f, 0.03f, 0.4f, 0);
            // Cover, pages and spine share one place and one centre height, so the taller box
            // shows above the one before: they end at 0.03, 0.055 and 0.06. The sign of yaw also
            // picks the cover's colour.
            mesh.Ornament(Palette.Cream, glow: 0.3f).Box(0.48f, 0.08f, 0.33f, 0);
            mesh.Ornament(Palette.Grey).Box(0.025f, 0.09f, 0.33f, 0);
        }
    }

    /// <summary>The four sides of a rectangle, flat on the floor.</summary>
    public static void AddOutline(
        this MeshBuilder mesh, float width, float length, float line, float x = 0, float z = 0)
    {
        foreach (var side in new[] { -0.5f, 0.5f })
        {
            // Width and length are measured between the middles of the lines. The extra line in
            // the length fills the corners, so a court of 11 by 14.6 is 11.12 by 14.72 outside.
            AddLine(mesh, x + side * width, z, line, length + line);
            AddLine(mesh, x, z + side * length, width, line);
        }
    }

    /// <summary>Paint glows a little, since what lies low is drawn darker.</summary>
    public static MeshBuilder Paint(this MeshBuilder mesh, Color color) => mesh.Ornament(color, glow: 0.3f);

    /// <summary>
    /// Before the turn, width lies along x and length along z. The box is centred on the floor, so
    /// its lower half is hidden and its top is at Height.
    /// </summary>
    public static void AddLine(this MeshBuilder mesh, float x, float z, float width, float length, float yaw = 0) =>
        mesh.At(x, 0, z, yaw: yaw).Box(width, 2 * Height, length, 0);

    /// <summary>A line through some points.</summary>
    public static void AddPath(this MeshBuilder mesh, float line, params ReadOnlySpan<(float X, float Z)> points)
    {
        // Starts at the second point, so an empty path or a single point draws nothing.
        for (var i = 1; i < points.Length; i++)
        {
            var (from, to) = (new Vector2(points[i - 1].X, points[i - 1].Z), new Vector2(points[i].X, points[i].Z));
            var (middle, way) = ((from + to) / 2, to - from);
            // The extra half line, a quarter at either end, covers the notch where two pieces meet
            // at an angle. Atan2 takes x first because length lies along z: a way of (1, 0) gives
            // 90 degrees.
            AddLine(mesh, middle.X, middle.Y, line, way.Length() + line / 2, MathF.Atan2(way.X, way.Y) * Mathf.Rad2Deg);
        }
    }

    /// <summary>
    /// A flat ring without thickness. The line is taken off the inside, so radius is the outer
    /// edge.
    /// </summary>
    public static void AddCircle(this MeshBuilder mesh, float x, float z, float radius, float line) =>
        mesh.At(x, Height, z).Lathe(40, (radius, 0), (radius - line, 0));

    /// <param name="layer">0 lies under lines and circles, and higher layers over them.</param>
    public static void AddDisc(this MeshBuilder mesh, float x, float z, float radius, int sides, int layer = 1) =>
        mesh.At(x, Height * (0.8f + layer * 0.4f), z).Lathe(sides, (radius, 0), (0, 0));

    /// <summary>A wedge that points outwards, from one distance to another.</summary>
    /// <param name="tip">The share of its width that is left at its outer end.</param>
    public static void AddRay(this MeshBuilder mesh, float angle, float from, float to, float width, float tip = 0) =>
        mesh.Around(angle, (from + to) / 2, 0, pitch: 90)
            .Box(width, to - from, 2 * Height, 0, top: MathF.Max(tip, 0.02f), topDepth: 1);
}
