namespace Grimhold.Content;

// What goes on all the time: weather and the particles of props. It stays faint, so that the fight reads first.
public static partial class Effects
{
    public static Emission[] FallingLeaves =>
    [
        Weather with
        {
            Sprite = Specks.Leaf, Rate = 5, Size = (0.26f, 0.36f), Spin = 120, Wind = new(0.9f, 0, -0.2f),
            Colors = [0xF59440, 0xF0C850, 0xE8704A],
        },
    ];

    public static Emission[] BlowingSand =>
    [
        Weather with
        {
            Sprite = Specks.Beam, Facing = Facing.Motion, Rate = 22, Life = (1, 1.6f), Size = (0.1f, 0.16f),
            Wind = new(-8, 0, -1), Colors = [Color.Of(0xFFF1DA, 0.8f)],
        },
    ];

    public static Emission[] Snowfall =>
        [Weather with { Sprite = Specks.Dot, Rate = 32, Size = (0.14f, 0.28f), Wind = new(-0.5f, 0, 0) }];

    public static Emission[] Embers =>
        [Flames with { Rate = 9, Radius = 0.14f, Spread = 12, Speed = (1, 1.7f), Size = (0.26f, 0.42f), Growth = 0 }];

    public static Emission[] Bubbles =>
    [
        new()
        {
            Sprite = Specks.Ring, Rate = 2.5f, Radius = 0.22f, Spread = 25, Speed = (0.5f, 1), Life = (0.8f, 1.4f),
            Size = (0.1f, 0.16f), Growth = 1.8f, Colors = [0xB6FF8A],
        },
    ];

    public static Emission[] Crackle =>
        [Sparks with { Rate = 9, Speed = (2, 4), Size = 0.12f, Colors = [Color.White, 0xFFB0FF] }];

    /// <summary>Small clouds behind a runner's heels.</summary>
    public static Emission[] Footsteps =>
    [
        Dust with
        {
            Rate = 11, Radius = 0.12f, Speed = (0.2f, 0.6f), Size = (0.22f, 0.34f), Life = (0.3f, 0.42f),
            Colors = [Color.Of(0xFFF1DA, 0.75f)],
        },
    ];

    /// <summary>Sinks from a height of some metres, over all that the camera sees.</summary>
    internal static Emission Weather => new()
    {
        Direction = -Vector3.Up,
        Radius = 11,
        Spread = 25,
        Speed = (1, 1.5f),
        Life = (3, 4),
        FadeIn = 0.2f,
        Fade = 0.25f,
    };
}
