using SkiaSharp;
using static Grimhold.Content.Art.Shape;

namespace Grimhold.Content.Art;

/// <summary>
/// The style of all icons: one ink for the outlines, one light from the upper left, one kind of rounding.
/// Icons lie on a field of 100 x 100.
/// </summary>
public static class InkStyle
{
    /// <summary>The one way a solid thing is drawn: outline, gradient, dark lower lip, light upper lip.</summary>
    public static void DrawSolid(
        this SKCanvas canvas, SKPath shape, Color color, float outline = 9, float rounding = 5, float lip = 6)
    {
        var body = shape.Rounded(rounding);
        var bounds = body.Bounds;

        if (outline > 0) canvas.DrawPath(body, Brush.Line(Palette.Ink, outline));
        canvas.DrawPath(body, Brush.Gradient(
            bounds.Top, bounds.Bottom, color.Towards(Color.White, 0.28f), color.Towards(Palette.Ink, 0.06f)));

        if (lip <= 0) return;

        var shade = body.Without(body.Moved(-lip * 0.35f, -lip));
        canvas.DrawFlat(shade, color.Towards(0x5A1E6E, 0.55f), 0.55f);

        var light = body.Without(body.Moved(lip * 0.3f, lip * 0.75f));
        canvas.DrawFlat(light, Color.White, 0.55f);
    }

    public static void DrawFlat(this SKCanvas canvas, SKPath shape, Color color, float opacity = 1) =>
        canvas.DrawPath(shape, Brush.Fill(color, opacity));

    public static void DrawBox(
        this SKCanvas canvas, float x, float y, float width, float height, float radius, SKPaint paint) =>
        canvas.DrawRoundRect(x, y, width, height, radius, radius, paint);

    public static void DrawStroke(this SKCanvas canvas, SKPath shape, Color color, float width, float opacity = 1) =>
        canvas.DrawPath(shape, Brush.Line(color, width, opacity));

    /// <summary>A line with ink around it: handles, fuses, bows.</summary>
    public static void DrawWire(this SKCanvas canvas, SKPath line, Color color, float width)
    {
        canvas.DrawStroke(line, Palette.Ink, width + 8);
        canvas.DrawStroke(line, color, width);
    }

    /// <summary>A white specular highlight.</summary>
    public static void DrawGlint(this SKCanvas canvas, float x, float y, float size = 5)
    {
        canvas.Save();
        canvas.RotateDegrees(-38, x, y);
        canvas.DrawOval(x, y, size * 1.5f, size * 0.8f, Brush.Fill(Color.White, 0.95f));
        canvas.Restore();
    }

    /// <summary>A white sign on a coloured button, with its own small shadow.</summary>
    public static void DrawSign(this SKCanvas canvas, SKPath shape)
    {
        canvas.DrawFlat(shape.Moved(0, 4), Palette.Ink, 0.35f);
        canvas.DrawFlat(shape, Color.White);
    }

    /// <summary>
    /// A block seen from above. It starts at its far corner and runs down to the right and to the left.
    /// </summary>
    public static void DrawBlock(
        this SKCanvas canvas, Color color, float x, float y, float right, float left, float height, float slope)
    {
        var far = (X: x, Y: y);
        var east = (X: x + right, Y: y + right * slope);
        var west = (X: x - left, Y: y + left * slope);
        var near = (X: east.X - left, Y: east.Y + left * slope);

        var outline = Polygon(far, east, Below(east), Below(near), Below(west), west);
        canvas.DrawStroke(outline, Palette.Ink, 14);
        canvas.DrawStroke(outline, color.Towards(Palette.Ink, 0.35f), 5);

        canvas.DrawFlat(Polygon(west, near, Below(near), Below(west)), color);
        canvas.DrawFlat(Polygon(east, Below(east), Below(near), near), color.Towards(0x4A1E5E, 0.38f));
        canvas.DrawPath(Polygon(far, east, near, west), Brush.ThickFill(color.Towards(Color.White, 0.38f), 5));

        using var edge = new SKPathBuilder();
        edge.MoveTo(west.X, west.Y);
        edge.LineTo(far.X, far.Y);
        edge.LineTo(east.X, east.Y);
        canvas.DrawStroke(edge.Detach(), Color.White, 3.5f, 0.65f);

        (float X, float Y) Below((float X, float Y) corner) => (corner.X, corner.Y + height);
    }
}
