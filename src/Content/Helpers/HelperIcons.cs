/*
 * Draws the helpers' faces as sprites on a field of 100 by 100. Face paints what they share, the
 * head with its ears and the eyes, and calls the given features in between. Shapes are described
 * for the left half and mirrored by Both around the middle at 50. The fur colour comes from
 * HelperMeshes, so icon and figure match.
 */
using SkiaSharp;
using static Grimhold.Content.Art.Shape;

namespace Grimhold.Content;

/// <summary>The faces of the four helpers.</summary>
internal static class HelperIcons
{
    private static readonly Sprite Pig = Face(HelperType.Coins, Path("M16 44 L18 12 L44 26 Z"), canvas =>
    {
        canvas.DrawSolid(Oval(50, 67, 15, 11), 0xF27BA0, outline: 5, rounding: 0, lip: 3);
        canvas.DrawFlat(Both(Oval(45, 67, 2.6f, 4)), Palette.Ink);
        canvas.DrawSolid(Circle(50, 20, 11), Palette.Gold, outline: 6, rounding: 0, lip: 3);
    });

    private static readonly Sprite Beaver = Face(HelperType.Loot, Circle(22, 32, 10), canvas =>
    {
        // The teeth come first, so that the cheeks drawn next cover their upper edge.
        canvas.DrawSolid(RoundBox(42, 70, 16, 15, 3), Color.White, outline: 5, rounding: 0, lip: 0);
        canvas.DrawFlat(Both(Circle(43, 68, 8.5f)), Palette.Cream);
        canvas.DrawFlat(Oval(50, 62, 6, 4), Palette.Ink);
        canvas.DrawSolid(Path("M29 34 C29 8 71 8 71 34 H78 V38 H22 V34 Z"), Palette.Gold, 6, 2, lip: 3);
    });

    private static readonly Sprite Hare = Face(HelperType.Speed, Oval(35, 24, 8, 19), canvas =>
    {
        canvas.DrawFlat(Both(Oval(35, 20, 3.5f, 10)), 0xFF9FC8);
        canvas.DrawFlat(Oval(50, 71, 14, 10), Color.White);
        canvas.DrawFlat(Polygon((45, 63), (55, 63), (50, 69)).Rounded(3), 0xF27BA0);
    });

    private static readonly Sprite Fox = Face(HelperType.Damage, Path("M15 48 L16 9 L44 28 Z"), canvas =>
    {
        canvas.DrawFlat(Path("M19 62 Q36 58 50 70 Q64 58 81 62 Q74 85 50 85 Q26 85 19 62 Z"), Palette.Cream);
        canvas.DrawFlat(Oval(50, 70, 6, 4.5f), Palette.Ink);
        canvas.DrawFlat(RoundBox(19, 35, 62, 8, 3), Palette.Navy);
    });

    /// <summary>
    /// Damage has no arm of its own and falls to the fox.
    /// </summary>
    public static Sprite Of(HelperType type) => type switch
    {
        HelperType.Coins => Pig,
        HelperType.Loot => Beaver,
        HelperType.Speed => Hare,
        _ => Fox,
    };

    /// <summary>
    /// An oval at 45 gets its twin at 55.
    /// </summary>
    private static SKPath Both(SKPath left) => left.With(left.Mirrored());

    private static Sprite Face(HelperType type, SKPath leftEar, Action<SKCanvas> features) => new(100, 100, canvas =>
    {
        // Head and ears are joined into one path, so the outline runs around both with no line
        // between them.
        canvas.DrawSolid(
            RoundBox(17, 28, 66, 58, 27).With(Both(leftEar)), HelperMeshes.FurOf(type), rounding: 3, lip: 4);
        features(canvas);
        canvas.DrawFlat(Both(Oval(36, 53, 4.6f, 5.6f)), Palette.Ink);
        // Not mirrored: both glints sit 1.4 left of their eyes at 36 and 64, as if lit from one
        // side.
        canvas.DrawFlat(Circle(34.6f, 51, 1.8f).With(Circle(62.6f, 51, 1.8f)), Color.White);
    });
}
