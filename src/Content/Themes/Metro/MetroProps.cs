/*
 * Models the metro's props from simple solids and lists them under the names by which its theme
 * places them. A builder picks a colour with Solid, Ornament or Paint, a place with At, Pair or
 * Around, and then adds shapes. Both choices stay in force on the mesh until replaced, so the
 * order of calls matters. Several builders start without an At and count on a mesh that is still
 * at its origin.
 */
using static Grimhold.Content.Art.PropParts;

namespace Grimhold.Content.Art;

/// <summary>Trains that no longer run, and the furniture of their platforms.</summary>
internal static class MetroProps
{
    public static readonly Color Petrol = 0x247884;
    public static readonly Color Cream = 0xECE4C0;
    public static readonly Color Acid = 0xE0F038;

    private static readonly Color Concrete = 0x60848C;
    private static readonly Color Sleeper = 0x5C5048;

    /// <summary>
    /// Each read builds a new array. The names must match the strings in the theme's prop lists, so
    /// rename both together.
    /// </summary>
    public static Prop[] All =>
    [
        new("carriage", Carriage),
        new("turnstile", Turnstile),
        new("ticket-machine", TicketMachine) { Light = (Acid, 2.6f) },
        new("metro-sign", Sign) { Light = (Acid, 3) },
        new("signal", Signal) { Light = (Palette.Red, 2.6f) },
        new("seats", Seats),
        new("luggage", Luggage),
        new("vent-fan", VentFan),
        new("buffer-stop", BufferStop),
        new("girder", mesh => mesh.AddGirder(2.2f)),
        new("cable-drum", CableDrum),
        new("rubble", Rubble),
        new("rails", Rails),
        new("platform-edge", PlatformEdge),
        new("sleepers", Sleepers),
        new("gravel", Gravel),
    ];

    /// <summary>
    /// Serves as a prop at 2.2 high and as the pillar of MetroMasonry. The flanges reach 0.03 into
    /// the web so that no gap shows, and the cap ends 0.09 above the given height.
    /// </summary>
    public static void AddGirder(this MeshBuilder mesh, float height)
    {
        mesh.Solid(Petrol, foot: 0.55f).At(0, height / 2).Box(0.5f, height, 0.24f, 0)
            .Pair(0.27f, height / 2).Box(0.1f, height, 0.62f, 0);
        mesh.Ornament(Acid).At(0, 0.2f).Box(0.7f, 0.4f, 0.68f, 0);
        mesh.Ornament(0x3C949C).At(0, height + 0.04f).Box(0.72f, 0.1f, 0.7f, 0);
    }

    private static void Carriage(MeshBuilder mesh)
    {
        mesh.Solid(Rubber).Pair(1.4f, 0.2f).Box(1, 0.4f, 1.3f, 0.1f);
        mesh.Solid(Petrol, gloss: 0.5f, foot: 0.7f).At(0, 0.68f).Box(4.6f, 0.7f, 1.6f, 0.05f);
        mesh.Solid(Cream, gloss: 0.5f).At(0, 1.45f).Box(4.6f, 0.9f, 1.6f, 0.2f);
        // Depth decides what is seen: the door, at 1.66, covers the stripe at 1.64 and the body at
        // 1.6. The door's own window below must therefore be deeper still, at 1.68, while the side
        // windows need just 1.63.
        mesh.Ornament(Acid).At(0, 1).Box(4.64f, 0.1f, 1.64f, 0).At(0, 1).Box(0.8f, 1.25f, 1.66f, 0);
        mesh.Ornament(0xB8F0E0, glow: 0.7f).Pair(0.95f, 1.36f).Box(0.62f, 0.42f, 1.63f, 0)
            .Pair(1.72f, 1.36f).Box(0.62f, 0.42f, 1.63f, 0).At(0, 1.3f).Box(0.5f, 0.42f, 1.68f, 0);
        mesh.Ornament(Concrete).Pair(1.1f, 1.93f).Box(1.1f, 0.12f, 0.7f, 0.04f);
    }

    private static void Turnstile(MeshBuilder mesh)
    {
        mesh.Solid(Palette.Steel, gloss: 0.7f, foot: 0.6f).Pair(0.6f, 0.45f).Box(0.34f, 0.9f, 1, 0.05f);
        mesh.Ornament(Acid, glow: 0.9f).Pair(0.6f, 0.91f, 0.25f).Box(0.2f, 0.03f, 0.2f, 0);
        // Each wing spans 0.03 to 0.45 from the middle: it reaches 0.02 into its cabinet, whose
        // inner side is at 0.43, and leaves a slit of 0.06 between the two.
        mesh.Solid(Palette.Coral).Pair(0.24f, 0.6f).Box(0.42f, 0.34f, 0.06f, 0.02f);
    }

    private static void TicketMachine(MeshBuilder mesh)
    {
        mesh.Solid(Petrol, foot: 0.6f).At(0, 0.75f).Box(1, 1.5f, 0.7f, 0.06f);
        mesh.Ornament(Acid).At(0, 1.5f).Box(1.06f, 0.2f, 0.76f, 0.04f);
        // The front of the cabinet is at z = 0.35, half its depth, so the screen stands out by
        // half its own thickness.
        mesh.Ornament(0xB8F0E0, glow: 0.9f).At(-0.1f, 1.05f, 0.35f).Box(0.56f, 0.42f, 0.03f, 0);
        mesh.Ornament(Cream).At(0, 0.5f, 0.38f).Box(0.3f, 0.05f, 0.16f, 0).At(0.33f, 1.05f, 0.35f).Dome(0.07f, 0.04f);
    }

    private static void Sign(MeshBuilder mesh)
    {
        mesh.Solid(Iron, foot: 0.6f).Lathe(6, (0.24f, 0), (0.07f, 0.15f), (0.06f, 1.4f));
        mesh.Solid(Acid, glow: 0.8f).At(0, 1.75f, pitch: -20).Box(0.85f, 0.85f, 0.12f, 0.05f);
        // The arrow shares the plate's pitch. Its offset of 0.03 up and 0.07 forward follows the
        // tilted face, keeping it just in front of a plate whose half thickness is 0.06.
        mesh.Ornament(Petrol).At(0, 1.78f, 0.07f, pitch: -20, roll: 180).Arrow(0.6f);
    }

    private static void Signal(MeshBuilder mesh)
    {
        mesh.Solid(Rubber, foot: 0.6f).Lathe(6, (0.24f, 0), (0.07f, 0.15f), (0.06f, 1.2f))
            .At(0, 1.5f).Box(0.4f, 0.76f, 0.28f, 0.05f);
        mesh.Ornament(Palette.Red, glow: 1).At(0, 1.68f, 0.14f).Dome(0.13f, 0.08f);
        // The lower lens has no glow, so it looks switched off; the light given to this prop in
        // the list is red, like the lit lens.
        mesh.Ornament(0x386850).At(0, 1.34f, 0.14f).Dome(0.13f, 0.08f);
    }

    private static void Seats(MeshBuilder mesh)
    {
        mesh.AddTable(Iron, Iron, 2, 0.45f, 0.38f);
        for (var seat = -1; seat <= 1; seat++)
        {
            // Seats stand at x = -0.66, 0 and 0.66, which leaves 0.08 between shells 0.58 wide.
            mesh.Solid(seat == 0 ? Petrol : Acid, gloss: 0.5f).At(seat * 0.66f, 0.43f).Box(0.58f, 0.1f, 0.58f, 0.04f)
                .At(seat * 0.66f, 0.72f, -0.28f, pitch: -10).Box(0.58f, 0.54f, 0.09f, 0.04f);
        }
    }

    private static void Luggage(MeshBuilder mesh)
    {
        mesh.Solid(Palette.DarkWood, foot: 0.65f).At(0, 0.18f).Box(1.1f, 0.36f, 0.75f, 0.06f);
        mesh.Solid(Palette.Coral).At(0, 0.5f, yaw: 16).Box(0.8f, 0.28f, 0.56f, 0.06f);
        // The first strap has no At, so it inherits the upper case's turn of 16 degrees; Pair then
        // moves on to the straight lower case.
        mesh.Ornament(Cream).Box(0.1f, 0.3f, 0.58f, 0).Pair(0.3f, 0.18f).Box(0.08f, 0.38f, 0.77f, 0);
    }

    private static void VentFan(MeshBuilder mesh)
    {
        // The profile runs up the outside, in over the rim and down the inner wall to 0.4. The
        // dark disc below is 0.01 wider than that wall and 0.01 higher than its end, which closes
        // the hole.
        mesh.Solid(Concrete, foot: 0.6f).Lathe(12, (0.8f, 0), (0.76f, 0.55f), (0.64f, 0.55f), (0.64f, 0.4f));
        mesh.Ornament(Palette.Ink).Lathe(12, (0.65f, 0.41f), (0, 0.41f));
        for (var blade = 0; blade < 5; blade++)
        {
            // Five steps of 72 degrees fill the circle. A blade spans radius 0.08 to 0.58, clear
            // of the inner wall at 0.64.
            mesh.Ornament(Acid).Around(blade * 72, 0.33f, 0.48f, roll: 18).Box(0.26f, 0.03f, 0.5f, 0);
        }
    }

    private static void BufferStop(MeshBuilder mesh)
    {
        mesh.Solid(Iron, foot: 0.6f).Pair(0.55f, 0.45f).Box(0.2f, 0.9f, 0.9f, 0.02f, topDepth: 0.3f);
        mesh.AddStripes(Cream, Palette.Red, 1.7f, 0.75f, 0.22f);
        mesh.Ornament(Rubber).Pair(0.55f, 0.5f, 0.3f, pitch: 90).Cylinder(0.08f, 0.17f, 0, 0.26f, sides: 8);
    }

    private static void CableDrum(MeshBuilder mesh)
    {
        mesh.Solid(0x9C8460, foot: 0.6f).Rod(0.65f, 0.12f, sides: 10).At(0, 0.7f).Rod(0.65f, 0.12f, sides: 10);
        // At() goes back to the ground; otherwise the core would start at 0.7, on the upper disc.
        mesh.Solid(0xA8B830, foot: 0.6f).At().Rod(0.46f, 0.7f, sides: 10);
        mesh.Ornament(Rubber).Rod(0.14f, 0.84f);
    }

    private static void Rubble(MeshBuilder mesh)
    {
        mesh.At().AddRock(Concrete, 0.65f);
        mesh.At(0.7f, 0, 0.3f, yaw: 30).AddRock(0x487078, 0.38f);
        mesh.Ornament(Rust).At(-0.1f, 0.5f, roll: 25).Rod(0.04f, 0.7f, sides: 4);
    }

    /// <summary>Four metres of track that run forward.</summary>
    private static void Rails(MeshBuilder mesh)
    {
        for (var i = 0; i < 5; i++)
        {
            // Sleepers lie from z = -1.6 to 1.6 in steps of 0.8, so the spacing stays even where
            // two four-metre lengths meet.
            mesh.Ornament(Sleeper, glow: 0.2f).At(0, 0.01f, i * 0.8f - 1.6f).Box(1.9f, 0.03f, 0.28f, 0);
        }

        mesh.Ornament(Palette.Steel, glow: 0.3f, gloss: 0.8f).Pair(0.6f, 0.04f).Box(0.1f, 0.08f, 4, 0);
    }

    private static void PlatformEdge(MeshBuilder mesh)
    {
        mesh.Paint(Acid).At().Box(4, 0.012f, 0.2f, 0);
        // Eight dashes from -1.75 to 1.75 put half a step at either end, so the rhythm carries on
        // into a neighbouring piece.
        for (var i = 0; i < 8; i++) mesh.Paint(Cream).At(i * 0.5f - 1.75f, 0, 0.3f).Box(0.3f, 0.012f, 0.12f, 0);
    }

    private static void Sleepers(MeshBuilder mesh) =>
        mesh.Ornament(Sleeper).At(0, 0.05f).Box(1.2f, 0.1f, 0.24f, 0)
            .At(0.1f, 0.05f, 0.45f, yaw: 18).Box(1, 0.1f, 0.24f, 0);

    private static void Gravel(MeshBuilder mesh)
    {
        for (var stone = 0; stone < 4; stone++)
        {
            // Steps of 137 degrees with a growing radius scatter the stones: 0, 137, 274 and 51
            // degrees, with no two in line.
            mesh.Ornament(Concrete).Around(stone * 137, 0.1f + stone * 0.16f, 0).Facets(5, (0.15f, 0), (0, 0.13f));
        }
    }
}
