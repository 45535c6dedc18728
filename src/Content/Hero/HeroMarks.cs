namespace Grimhold.Content;

/// <summary>The pictures that only the hero needs.</summary>
internal static class HeroMarks
{
    /// <summary>Four arcs with a tooth each, around his target.</summary>
    public static readonly Sprite Aim = new(200, 200, canvas =>
    {
        var quarter = Shape.Path("M56 28 A84 84 0 0 1 144 28").Stroked(14)
            .With(Shape.Polygon((84, 16), (116, 16), (100, 44)));
        for (var i = 0; i < 4; i++)
        {
            canvas.DrawPath(quarter, Brush.Line(Color.Black, 7, 0.45f));
            canvas.DrawPath(quarter, Brush.Fill(Color.White));
            canvas.RotateDegrees(90, 100, 100);
        }
    });

    /// <summary>Clear in the middle and dense at the rim, to be stretched over the window.</summary>
    public static readonly Sprite Vignette = new(128, 128, canvas =>
        canvas.DrawRect(0, 0, 128, 128, Brush.Halo(64, 64, 90, Color.White, (0.5f, 0), (0.72f, 0.35f), (1, 0.9f))))
    { IsBlurry = true };
}
