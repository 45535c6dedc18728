/*
 * Draws the emblem for a rank, with the shield's colour, the number of stars and their size all
 * following from the level. RankColors sets how many ranks there are, and RankCount passes that
 * on.
 */
using static Grimhold.Content.Art.Shape;

namespace Grimhold.Content.Art;

/// <summary>The emblems of the rounds through the worlds.</summary>
public static partial class Icons
{
    private static readonly Color[] RankColors =
        [Palette.Green, Palette.Sky, Palette.Violet, Palette.Red, Palette.Navy];

    /// <summary>
    /// Also the highest level Rank can draw: level - 1 indexes the colours, so 0 or 6 is out of
    /// range.
    /// </summary>
    public static int RankCount => RankColors.Length;

    /// <summary>A winged shield with a star for each round, from 1.</summary>
    public static Sprite Rank(int level) => Icon(canvas =>
    {
        var wing = Path("M30 30 L6 20 Q5 33 14 39 L9 41 Q12 52 21 54 L18 58 Q24 66 34 64 Z");
        var shield = Path("M50 12 L76 21 V50 Q76 76 50 90 Q24 76 24 50 V21 Z");

        canvas.DrawSolid(wing.With(wing.Mirrored()), Palette.Cream, rounding: 2, lip: 3);
        canvas.DrawSolid(shield, Palette.Gold, rounding: 3, lip: 4);
        canvas.DrawFlat(shield.Scaled(0.8f), RankColors[level - 1]);

        // A single star sits large in the middle. More stars move outwards and shrink to make
        // room: orbit 8.5 and size 8.1 at level 2, 11.5 and 6 at level 5.
        var orbit = level == 1 ? 0 : 6.5f + level;
        var size = level == 1 ? 15 : 9.5f - level * 0.7f;
        for (var i = 0; i < level; i++)
        {
            // Sine for x and minus cosine for y put the first star on top and the rest clockwise.
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / level);
            var star = Shape.Star(50 + sin * orbit, 47 - cos * orbit, size, size / 2);
            canvas.DrawPath(star, Brush.ThickFill(0xFFF6C8, 1.5f));
        }

        canvas.DrawGlint(34, 24, 4);
    });
}
