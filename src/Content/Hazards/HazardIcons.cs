/*
 * Draws the snow crystal for the frosted screen and for the warning of cold, both from one path
 * that each sprite strokes and finishes in its own way.
 */
using SkiaSharp;
using static Grimhold.Content.Art.Shape;

namespace Grimhold.Content;

/// <summary>The pictures of the cold.</summary>
internal static class HazardIcons
{
    /// <summary>Frost on the screen.</summary>
    public static readonly Sprite Flake = new(100, 100, canvas => canvas.DrawFlat(Crystal(5), Color.White, 0.85f));

    public static readonly Sprite Cold =
        new(100, 100, canvas => canvas.DrawSolid(Crystal(7).Scaled(0.9f), 0x8FDCFF, outline: 7, rounding: 1, lip: 2));

    private static SKPath Crystal(float thickness)
    {
        var arms = Circle(50, 50, 8);
        // Six copies, each turned 60 degrees further about (50, 50), the middle of the 100 by 100
        // canvas, close the circle.
        for (var arm = 0; arm < 6; arm++)
        {
            var branch = Path("M50 50 V8 M39 17 L50 28 L61 17").Stroked(thickness);
            branch.Transform(SKMatrix.CreateRotationDegrees(arm * 60, 50, 50));
            arms = arms.With(branch);
        }

        return arms;
    }
}
