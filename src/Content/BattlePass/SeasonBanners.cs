/*
 * Draws the season banners from one picture, which differ only in three colours. Banner paints
 * from back to front: sky, light, small dots, far hill, near hill joined with the keep, then
 * windows. All shapes have fixed coordinates with y growing downwards, so towers and windows must
 * move together.
 */
using SkiaSharp;
using static Grimhold.Content.Art.Shape;

namespace Grimhold.Content;

/// <summary>The keep of Grimhold on its hill, at four times of day. The seasons take them in turn.</summary>
internal static class SeasonBanners
{
    public const float Width = 832, Height = 300;

    public static readonly Sprite[] All =
    [
        Banner(sky: 0x3B2F8F, horizon: 0xC15BB0, light: 0xFFF1DA),
        Banner(sky: 0x2F7FD8, horizon: 0x8FE3D0, light: 0xFFF3B0),
        Banner(sky: 0xB8324F, horizon: 0xFFB14A, light: 0xFFE9C2),
        Banner(sky: 0x143A6B, horizon: 0x3FC9A6, light: 0xD8F8FF),
    ];

    private static Sprite Banner(Color sky, Color horizon, Color light) => new(Width, Height, canvas =>
    {
        canvas.ClipPath(RoundBox(0, 0, Width, Height, 30), antialias: true);
        canvas.DrawRect(0, 0, Width, Height, Brush.Gradient(0, 220, sky, horizon));
        canvas.DrawCircle(470, 70, 110, Brush.Halo(470, 70, 110, light, (0, 0.7f), (1, 0)));
        canvas.DrawFlat(Circle(470, 70, 44), light);
        foreach (var (x, y) in ((float, float)[])[(40, 24), (250, 18), (350, 120), (585, 22), (800, 140), (640, 150)])
            canvas.DrawFlat(Circle(x, y, 3), light, 0.8f);

        // The silhouette colour is derived from the sky, so it suits each palette. The far hill
        // goes only 0.55 of the way to it from the horizon colour and so stays paler.
        var dark = sky.Towards(Palette.Night, 0.7f);
        canvas.DrawFlat(
            Path("M0 180 C110 130 200 200 330 175 S600 130 832 185 V300 H0 Z"), horizon.Towards(dark, 0.55f));
        canvas.DrawFlat(Path("M0 215 C200 230 320 160 450 160 S680 230 832 205 V300 H0 Z").With(Keep()), dark);
        foreach (var (x, y) in ((float, float)[])[(400, 112), (444, 92), (489, 122)])
            canvas.DrawFlat(RoundBox(x, y, 10, 18, 5), Palette.Gold);
    });

    private static SKPath Keep() => RoundBox(392, 132, 116, 50, 0)
        .With(Tower(405, roof: 62, halfWidth: 16)).With(Tower(449, roof: 34, halfWidth: 21))
        .With(Tower(494, roof: 76, halfWidth: 15));

    /// <summary>
    /// A roof at 34 gives walls from y 70 to 176 and eaves at 72, an overlap of 2. The foot stays
    /// at 176 whatever the roof, since the two terms cancel out.
    /// </summary>
    private static SKPath Tower(float x, float roof, float halfWidth) =>
        RoundBox(x - halfWidth, roof + 36, 2 * halfWidth, 140 - roof, 0)
            .With(Polygon((x - halfWidth - 7, roof + 38), (x, roof), (x + halfWidth + 7, roof + 38)));
}
