namespace Grimhold.Content;

/// <summary>Effects for reward cards and flying icons, in units of the canvas.</summary>
public static partial class Effects
{
    /// <summary>Marks the moment at which a card lies in its place, and twinkles around it from then on.</summary>
    public static Emission[] CardShine =>
    [
        Glints with { Rate = 3, Direction = Vector3.Forward, Radius = 130, Size = (40, 76), Life = (0.6f, 0.9f) },
        Glints with { Burst = 8, Speed = (500, 900), Size = (40, 64) },
    ];

    /// <summary>Motes that rise behind the cards.</summary>
    public static Emission[] RewardMotes =>
    [
        Glints with
        {
            Rate = 14, Direction = Vector3.Forward, Radius = 520, Wind = new(0, 70, 0), Size = (22, 52),
            Life = (1, 1.8f), FadeIn = 0.3f, Colors = [Color.White, Palette.Gold],
        },
    ];

    /// <summary>An icon reaches its counter.</summary>
    public static Emission[] IconLanding =>
        [Glints with { Burst = 4, Limit = 4, Speed = (180, 420), Size = (30, 52), Life = (0.3f, 0.45f) }];

    /// <summary>Icons that tumble out of a counter and are lost.</summary>
    public static Emission SpilledIcons(Sprite icon) => new()
    {
        Sprite = icon,
        Burst = 8,
        Direction = -Vector3.UnitY,
        Spread = 80,
        Speed = (150, 450),
        Size = (44, 60),
        Life = (0.8f, 1.2f),
        Gravity = 1600,
        Spin = 300,
    };
}
