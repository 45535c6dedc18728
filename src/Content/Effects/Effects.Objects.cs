/*
 * Describes the bursts and steady streams that objects give off, derived from the shared templates
 * Dust, Debris, Sparks and Glints by with expressions. A layer keeps whatever it does not
 * override, so a change to a template shows here too. Each access builds a new array.
 */
namespace Grimhold.Content;

// What the things in a world give off.
public static partial class Effects
{
    public static Emission[] Splinters =>
    [
        Dust with { Burst = 10, Radius = 0.5f, Speed = (2, 3.5f), Size = (0.6f, 1), Life = (0.4f, 0.7f) },
        Debris with
        {
            Burst = 18, Radius = 0.5f, Speed = (5, 9), Colors = [Palette.Wood, Palette.PaleWood, Palette.Red],
        },
    ];

    public static Emission[] Rubble =>
    [
        Dust with { Burst = 6, Radius = 0.4f, Speed = (1.5f, 3), Size = (0.7f, 1.1f), Life = (0.5f, 0.8f) },
        Debris with { Burst = 10, Radius = 0.4f, Speed = (4, 8), Colors = [0x7A7490, 0xC4A890] },
    ];

    public static Emission[] SparkFountain =>
    [
        Sparks with
        {
            Burst = 0, Rate = 70, Spread = 13, Speed = (8, 13), Size = (0.22f, 0.36f), Life = (0.6f, 0.95f),
            Gravity = 12, Drag = 0.6f, Colors = Party,
        },
        Glints with { Burst = 0, Rate = 10, Spread = 22, Speed = (6, 11), Size = (0.4f, 0.7f), Life = (0.5f, 0.8f) },
    ];

    public static Emission[] Steam =>
        [Dust with { Burst = 0, Rate = 14, Radius = 0.05f, Spread = 14, Speed = (2, 3), Size = (0.35f, 0.6f) }];

    /// <summary>
    /// IsRing stays on from Dust, so the puffs start along a rim 2.1 from the centre instead of
    /// filling the disc.
    /// </summary>
    public static Emission[] Wake =>
    [
        Dust with
        {
            Burst = 0, Rate = 16, Radius = 2.1f, Speed = (0.2f, 0.6f), Size = (0.3f, 0.55f), Life = (0.6f, 1),
            Colors = [Color.Of(0xE8FFFF, 0.7f)],
        },
    ];
}
