namespace Grimhold.Content;

// What hazards look like. Those that take a size fill just the area in which they hurt.
public static partial class Effects
{
    /// <summary>Marks the place at which a minion is about to appear.</summary>
    public static Emission[] Summoning =>
    [
        Wave with { Size = 2, Growth = 0.2f, Life = 0.7f, Fade = 0.2f, Colors = [Palette.Violet] },
        Rising with { Sprite = Specks.Puff, Rate = 14, Duration = 0.7f, Radius = 0.35f, Colors = [Palette.Violet] },
    ];

    public static Emission[] Scorch =>
        [Sparks with { Rate = 45, Speed = (3, 7), Colors = [Color.White, 0xFF5FC8] }];

    public static Emission[] Zap =>
    [
        Flash with { Size = 1.2f, Life = 0.14f, Colors = [0x6DF2FF] },
        Sparks with { Burst = 10, Speed = (5, 10), Colors = [Color.White, 0x3FA3F2] },
    ];

    public static Emission[] Smoulder =>
    [
        Dust with
        {
            Rate = 4, IsRing = false, Radius = 0.2f, Spread = 15, Speed = 1, Size = (0.25f, 0.4f), Growth = 2.2f,
            Life = (1, 1.5f), Drag = 1, Gravity = -0.6f, Fade = 0.7f, Colors = [Color.Of(0x4A4660, 0.6f)],
        },
    ];

    /// <summary>A cone of fire that points forward.</summary>
    public static Emission[] Breath(float reach, float angle) =>
    [
        FlameJet[0] with
        {
            Rate = 90, Spread = angle * 0.4f, Speed = (reach * 2.4f, reach * 3.1f), Gravity = 0, Growth = 3,
        },
    ];

    public static Emission[] Gust(float radius) =>
    [
        Dust with
        {
            Rate = 16 * radius, Radius = radius * 0.8f, Speed = 0.4f, Swirl = 620, Size = (0.3f, 0.55f), Follows = true,
        },
    ];

    /// <summary>Embers over a field that is at rest.</summary>
    public static Emission[] Simmer(float radius) =>
        [Embers[0] with { Rate = 5 * radius, Radius = radius * 0.6f, Size = (0.16f, 0.3f), Life = (0.5f, 0.9f) }];

    public static Emission[] Eruption(float radius) =>
    [
        Flames with
        {
            Burst = (int)(14 * radius), Radius = radius * 0.8f, Spread = 10, Speed = (4, 9), Size = (0.5f, 0.9f),
            Drag = 3, Growth = 0.1f,
        },
    ];

    /// <summary>Slow clouds over a round patch of gas.</summary>
    public static Emission[] GasClouds(float radius) =>
    [
        new()
        {
            Sprite = Specks.Dot, Burst = 2 * (int)radius, Rate = 0.36f * radius * radius, Radius = radius,
            Spread = 60, Speed = (0.1f, 0.3f), Life = (2.5f, 3.5f), Size = (1.6f, 2.4f), Growth = 1.3f, FadeIn = 0.3f,
            Colors = [Color.Of(0xD8F03C, 0.85f), Color.Of(0x5CB82A, 0.7f)],
        },
    ];

    /// <summary>Wind and snow that sweep low over a round patch of cold.</summary>
    public static Emission[] Flurry(float radius) =>
    [
        new()
        {
            Sprite = Specks.Glint, Rate = 0.9f * radius * radius, Radius = radius, Spread = 40, Speed = (0.2f, 0.6f),
            Wind = new(-0.9f, 0, -0.2f), Life = (0.9f, 1.4f), Size = (0.22f, 0.4f), Spin = 120, FadeIn = 0.3f,
            Colors = [Color.White, 0x5FC8FF],
        },
    ];
}
