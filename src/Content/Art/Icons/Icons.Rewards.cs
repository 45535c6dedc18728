/*
 * Supplies the icons for rewards, both as fixed sprites and through the Of overloads, which turn a
 * game value into its sprite. Every overload has a fallback, so a value without a case of its own
 * still gets an icon. Drinks are cans stamped with another icon through DrawInside, and perks
 * mostly borrow sprites that exist already. A loot box is made of a body and a lid, which can also
 * be had apart.
 */
using SkiaSharp;
using static Grimhold.Content.Art.Shape;

namespace Grimhold.Content.Art;

/// <summary>What comes as a reward and is no loot: keys, boxes, drinks, perks and the like.</summary>
public static partial class Icons
{
    public static readonly Sprite SkipIts = Ticket(Palette.Sky);
    public static readonly Sprite KeyBasic = KeyOf(Palette.PaleWood);
    public static readonly Sprite KeyRare = KeyOf(Palette.Sky);
    public static readonly Sprite KeyLegendary = KeyOf(Palette.Violet);

    public static readonly Sprite NoAds = Icon(canvas =>
    {
        canvas.DrawSolid(Circle(50, 50, 38), Palette.Cream, rounding: 2, lip: 0);
        canvas.DrawSolid(RoundBox(29, 35, 42, 30, 6), Palette.Sky, outline: 6, rounding: 2, lip: 4);
        canvas.DrawFlat(Polygon((44, 42), (59, 50), (44, 58)), Color.White);
        // Ring and bar come last to cross out the panel. The bar ends about 34 from the middle,
        // inside the ring's stroke (30.5 to 39.5), so they join.
        canvas.DrawStroke(Circle(50, 50, 35), Palette.Red, 9);
        canvas.DrawStroke(Path("M26 26 L74 74"), Palette.Red, 9);
    });

    /// <summary>A skin of the hero, where none in particular is meant.</summary>
    public static readonly Sprite Outfit = Icon(canvas =>
    {
        var shirt = Path("M36 18 Q50 30 64 18 L89 33 L80 51 L70 46 V84 H30 V46 L20 51 L11 33 Z");

        canvas.DrawSolid(shirt, Palette.Coral, rounding: 4);
        canvas.DrawPath(Shape.Star(50, 56, 13, 6.5f), Brush.ThickFill(Palette.Cream, 3));
    });

    /// <summary>A reward that is not drawn yet.</summary>
    public static readonly Sprite Surprise = Icon(canvas =>
    {
        canvas.RotateDegrees(-8, 50, 50);
        canvas.DrawSolid(RoundBox(17, 17, 66, 66, 14), Palette.Violet, rounding: 2);
        // The hook is turned into an outline first, so that it can be joined with the dot and
        // drawn as one sign.
        canvas.DrawSign(Path("M38 40 C38 25 63 25 63 39 C63 48 50 47 50 56").Stroked(9).With(Circle(50, 70, 5.5f)));
    });

    /// <summary>
    /// KeyBasic has no case of its own and shares the fallback with any value not listed.
    /// </summary>
    public static Sprite Of(CurrencyType currency) => currency switch
    {
        CurrencyType.SkipIts => SkipIts,
        CurrencyType.KeyRare => KeyRare,
        CurrencyType.KeyLegendary => KeyLegendary,
        _ => KeyBasic,
    };

    /// <summary>
    /// A can is built on demand, so it is cached under its drink. A drink not listed gets the red
    /// can with the flame.
    /// </summary>
    public static Sprite Of(PowerUpDrinkType drink) => Cached(drink, () => drink switch
    {
        PowerUpDrinkType.Adrenaline => Can(Palette.Green, Bolt),
        PowerUpDrinkType.Magneto => Can(Palette.Sky, Magnet),
        _ => Can(Palette.Red, Flame),
    });

    /// <summary>
    /// The listed perks return shared sprites and need no cache; only the fallback builds
    /// something, a blue token stamped with the shield.
    /// </summary>
    public static Sprite Of(RogueliteBuffType perk) => perk switch
    {
        RogueliteBuffType.Damage => Blast,
        RogueliteBuffType.FireRate => Bullets,
        RogueliteBuffType.Regen => Regeneration,
        RogueliteBuffType.Armor => Shield,
        RogueliteBuffType.MaxHp => Heart,
        RogueliteBuffType.LootRange => Magnet,
        RogueliteBuffType.Speed => Boot,
        _ => Cached(perk, () => Token(Palette.Sky, Shield.Paint)),
    };

    /// <summary>A crate in the colour of the key that opens it.</summary>
    public static Sprite LootBox(Color color) => Icon(canvas =>
    {
        // The lid comes second because it overlaps the body from y = 38 to 44 and its lock hangs
        // down to 62. Both use the same field, so painting them unmoved gives a closed box.
        LootBoxBody(color).Paint(canvas);
        LootBoxLid(color).Paint(canvas);
    });

    public static Sprite LootBoxBody(Color color) => Icon(canvas =>
    {
        canvas.DrawSolid(RoundBox(17, 38, 66, 47, 6), color, rounding: 2);
        canvas.DrawFlat(RoundBox(26, 40, 9, 46, 0).With(RoundBox(65, 40, 9, 46, 0)), Dark(color), 0.55f);
        // This bright strip fills just the height the lid covers, so it shows only when the lid is
        // moved away.
        canvas.DrawFlat(RoundBox(21, 38, 58, 6, 3), 0xFFF0A6);
    });

    public static Sprite LootBoxLid(Color color) => Icon(canvas =>
    {
        // Overhangs the body by 5 on both sides and is a little lighter, which sets it apart from
        // a body of the same colour.
        canvas.DrawSolid(RoundBox(12, 21, 76, 23, 7), color.Towards(Color.White, 0.2f), rounding: 2, lip: 5);
        canvas.DrawSolid(RoundBox(39, 35, 22, 27, 7), Palette.Gold, outline: 7, rounding: 1, lip: 4);
        canvas.DrawFlat(Circle(50, 46, 4).With(RoundBox(48, 46, 4, 10, 2)), Palette.Ink);
        canvas.DrawGlint(25, 29, 3.5f);
    });

    private static Sprite Can(Color color, Sprite sign) => Slanted(
        canvas =>
        {
            // The steel is 9 longer than the coloured body at both ends, and that is what shows as
            // the rims.
            canvas.DrawSolid(RoundBox(33, 12, 34, 76, 5), Palette.Steel, rounding: 2, lip: 0);
            canvas.DrawSolid(RoundBox(27, 21, 46, 58, 8), color, rounding: 2);
            canvas.DrawFlat(Circle(50, 50, 19), Palette.Cream);
            canvas.DrawInside(sign, scale: 0.4f);
        },
        degrees: 12);

    /// <summary>Draws another icon, made smaller, around the middle of the field.</summary>
    private static void DrawInside(this SKCanvas canvas, Sprite icon, float scale)
    {
        // Save returns the count from before it, so RestoreToCount also undoes any saves the inner
        // icon leaves open, and the caller goes on at full size.
        var before = canvas.Save();
        canvas.Scale(scale, scale, 50, 50);
        icon.Paint(canvas);
        canvas.RestoreToCount(before);
    }
}
