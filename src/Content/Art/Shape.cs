using SkiaSharp;

namespace Grimhold.Content.Art;

/// <summary>Outlines for pictures, y pointing down.</summary>
public static class Shape
{
    public static SKPath Circle(float x, float y, float radius)
    {
        using var pen = new SKPathBuilder();
        pen.AddCircle(x, y, radius);
        return pen.Detach();
    }

    public static SKPath Oval(float x, float y, float halfWidth, float halfHeight)
    {
        using var pen = new SKPathBuilder();
        pen.AddOval(new SKRect(x - halfWidth, y - halfHeight, x + halfWidth, y + halfHeight));
        return pen.Detach();
    }

    public static SKPath Cross(float x, float y, float reach, float thickness) =>
        RoundBox(x - reach, y - thickness / 2, reach * 2, thickness, 3)
            .With(RoundBox(x - thickness / 2, y - reach, thickness, reach * 2, 3));

    public static SKPath RoundBox(float x, float y, float width, float height, float radius)
    {
        using var pen = new SKPathBuilder();
        pen.AddRoundRect(SKRect.Create(x, y, width, height), radius, radius);
        return pen.Detach();
    }

    public static SKPath Polygon(params ReadOnlySpan<(float X, float Y)> corners)
    {
        using var pen = new SKPathBuilder();
        pen.MoveTo(corners[0].X, corners[0].Y);
        foreach (var (x, y) in corners[1..]) pen.LineTo(x, y);
        pen.Close();
        return pen.Detach();
    }

    public static SKPath Star(
        float x, float y, float outerRadius, float innerRadius, int tips = 5, float startAngle = -MathF.PI / 2)
    {
        var corners = new (float X, float Y)[tips * 2];

        for (var i = 0; i < corners.Length; i++)
        {
            var (sine, cosine) = MathF.SinCos(startAngle + i * MathF.PI / tips);
            var radius = i % 2 == 0 ? outerRadius : innerRadius;
            corners[i] = (x + cosine * radius, y + sine * radius);
        }

        return Polygon(corners);
    }

    /// <summary>A wheel around the middle of an icon. The tooth is given at the top and repeated.</summary>
    public static SKPath Gear(float radius, float hole, SKPath tooth)
    {
        const int teeth = 8;
        var wheel = Circle(50, 50, radius);

        for (var i = 0; i < teeth; i++)
        {
            wheel = wheel.With(tooth.Changed(SKMatrix.CreateRotationDegrees(i * 360f / teeth, 50, 50)));
        }

        return wheel.Without(Circle(50, 50, hole));
    }

    /// <summary>A path from SVG path data: M moves, L draws a line, C a curve, Z closes.</summary>
    public static SKPath Path(string letters) => SKPath.ParseSvgPathData(letters)!;

    public static SKPath With(this SKPath shape, SKPath other) => shape.Op(other, SKPathOp.Union);

    public static SKPath Without(this SKPath shape, SKPath other) => shape.Op(other, SKPathOp.Difference);

    public static SKPath Within(this SKPath shape, SKPath other) => shape.Op(other, SKPathOp.Intersect);

    public static SKPath Moved(this SKPath shape, float x, float y) => shape.Changed(SKMatrix.CreateTranslation(x, y));

    /// <summary>Larger or smaller around the middle of an icon.</summary>
    public static SKPath Scaled(this SKPath shape, float factor) =>
        shape.Changed(SKMatrix.CreateScale(factor, factor, 50, 50));

    /// <summary>The other half of an icon.</summary>
    public static SKPath Mirrored(this SKPath shape) => shape.Changed(SKMatrix.CreateScale(-1, 1, 50, 50));

    /// <summary>What a round pen of the given width leaves along a line.</summary>
    public static SKPath Stroked(this SKPath line, float width) => Brush.Line(Color.White, width).GetFillPath(line);

    /// <summary>
    /// Grows the shape by half the given width, with round corners. Filling and stroking in one go
    /// can leave holes where the stroke crosses itself; joining the two shapes cannot.
    /// </summary>
    public static SKPath Rounded(this SKPath shape, float width) =>
        width <= 0 ? shape : shape.With(shape.Stroked(width));

    private static SKPath Changed(this SKPath shape, SKMatrix change)
    {
        var changed = new SKPath(shape);
        changed.Transform(in change);
        return changed;
    }
}
