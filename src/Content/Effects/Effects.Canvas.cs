namespace Grimhold.Content;

/// <summary>Effects for screens, in units of the canvas.</summary>
public static partial class Effects
{
    public static Emission[] ScreenConfetti =>
    [
        Debris with
        {
            Burst = 80, Colors = Party, Spread = 50, Speed = (900, 2600), Size = (30, 50), Life = (1.4f, 2.2f),
            Gravity = 1500, Drag = 2.5f, Bounces = false,
        },
    ];

    /// <summary>Celebrates a purchase or an upgrade.</summary>
    public static Emission[] ScreenBurst =>
    [
        Glints with { Sprite = Specks.Star, Burst = 14, Speed = (400, 900), Size = 50, Spin = 300, Colors = Party },
        Wave with { Size = 100, Growth = 4, Colors = [Palette.Gold] },
    ];

    public static Emission[] ScreenTwinkle =>
        [Glints with { Rate = 6, Direction = Vector3.Forward, Radius = 130, Size = (36, 70), Life = (0.6f, 0.9f) }];

    /// <summary>Icons that burst out and are then pulled in by an <see cref="Attractor"/>.</summary>
    public static Emission FlyingIcons(Sprite icon) => new()
    {
        Sprite = icon,
        Speed = (500, 1300),
        Drag = 5,
        Size = (80, 100),
        Growth = 0.7f,
        Life = (0.7f, 1.1f),
        Fade = 0,
    };
}
