namespace Grimhold.Content;

/// <summary>The pictures that only the hero needs.</summary>
internal static class HeroMarks
{
    /// <summary>Points down at him in a crowd.</summary>
    public static readonly Sprite Here = new(100, 100, canvas =>
    {
        var tip = Shape.Polygon((16, 22), (50, 36), (84, 22), (50, 82));
        canvas.DrawPath(tip, Brush.Line(Palette.Ink, 22));
        canvas.DrawPath(tip, Brush.Line(Color.White, 11));
        canvas.DrawPath(tip, Brush.Fill(0x20D8FF));
    });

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
}
