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
}
