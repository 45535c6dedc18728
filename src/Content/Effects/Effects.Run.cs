/*
 * Builds the effects for gained perks, active drinks and the grave from the shared templates.
 * AuraOf picks its layers by drink, and a value without an arm of its own gets flames, so a new
 * drink type shows those until it has one. Each call builds fresh layers.
 */
namespace Grimhold.Content;

// Perks, the grave and the drinks.
public static partial class Effects
{
    /// <summary>Over in half a second.</summary>
    public static Emission[] PerkGained =>
    [
        Rising with
        {
            Sprite = Specks.Star, Burst = 22, Colors = [Palette.Violet, Palette.Gold], Speed = (5, 10), Spin = 240,
            Size = (0.4f, 0.6f), Life = (0.35f, 0.5f),
        },
        Wave with { Growth = 6, Colors = [Palette.Violet] },
    ];

    /// <summary>On the canvas.</summary>
    public static Emission[] PerkGlint => [Glints with { Burst = 1, Size = 70, Life = 0.35f }];

    /// <summary>Surrounds the hero while a drink lasts.</summary>
    public static Emission[] AuraOf(PowerUpDrinkType drink) => drink switch
    {
        PowerUpDrinkType.Adrenaline =>
        [
            Sparks with
            {
                Rate = 26, IsRing = false, Radius = 0.6f, Spread = 0, Speed = (6, 10), Size = 0.24f,
                Life = (0.3f, 0.45f), Colors = [Palette.Green, 0x9BF07A],
            },
        ],
        PowerUpDrinkType.Magneto =>
        [
            Wave with
            {
                Rate = 1.6f, Life = 1, Size = 6, Growth = 0.1f, FadeIn = 0.5f, Fade = 0.2f, Colors = [Palette.Sky],
                Follows = true,
            },
        ],
        _ => [Flames with { Rate = 30, Radius = 0.5f, Spread = 8, Speed = (2, 3.5f), Size = (0.4f, 0.7f), Growth = 0 }],
    };

    /// <summary>
    /// Wave brings a Burst of 1 from its template, so one ring shows at once, and Rate adds another
    /// every 1 / 0.8 = 1.25 seconds. With a Life of 1.2, each is gone just before the next.
    /// </summary>
    public static Emission[] GraveGlow =>
    [
        Rising with { Sprite = Specks.Glint, Rate = 7, Speed = (1.5f, 3), Colors = [Palette.Mint, Color.White] },
        Wave with { Rate = 0.8f, Life = 1.2f, Size = 1.6f, Growth = 2.2f, Colors = [Palette.Mint] },
    ];
}
