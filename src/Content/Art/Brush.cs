using SkiaSharp;

namespace Grimhold.Content.Art;

/// <summary>
/// The paints of all pictures. Paints and shapes serve once, at the start or after a resize,
/// so they are left to the garbage collector.
/// </summary>
public static class Brush
{
    public static SKPaint Fill(Color color, float opacity = 1) => new()
    {
        IsAntialias = true,
        Color = color.ToSkia(opacity),
        StrokeJoin = SKStrokeJoin.Round,
    };

    public static SKPaint Line(Color color, float width, float opacity = 1) => new()
    {
        IsAntialias = true,
        Color = color.ToSkia(opacity),
        Style = SKPaintStyle.Stroke,
        StrokeWidth = width,
        StrokeJoin = SKStrokeJoin.Round,
        StrokeCap = SKStrokeCap.Round,
    };

    /// <summary>Fills a shape and half the given width around it, with round corners.</summary>
    public static SKPaint ThickFill(Color color, float width) => new()
    {
        IsAntialias = true,
        Color = color.ToSkia(),
        Style = SKPaintStyle.StrokeAndFill,
        StrokeWidth = width,
        StrokeJoin = SKStrokeJoin.Round,
    };

    /// <summary>From one height to another, y pointing down.</summary>
    public static SKPaint Gradient(float top, float bottom, Color upper, Color lower) =>
        Gradient(new SKPoint(0, top), new SKPoint(0, bottom), upper.ToSkia(), lower.ToSkia());

    public static SKPaint Gradient(SKPoint from, SKPoint to, SKColor first, SKColor last) => new()
    {
        IsAntialias = true,
        Shader = SKShader.CreateLinearGradient(from, to, [first, last], SKShaderTileMode.Clamp),
    };

    /// <summary>One colour whose opacity changes on the way out. Distances are shares of the radius.</summary>
    public static SKPaint Halo(
        float x, float y, float radius, Color color, params (float Distance, float Opacity)[] stops)
    {
        SKColor[] colors = [.. stops.Select(stop => color.ToSkia(stop.Opacity))];
        float[] distances = [.. stops.Select(stop => stop.Distance)];
        var centre = new SKPoint(x, y);

        return new SKPaint
        {
            IsAntialias = true,
            Shader = SKShader.CreateRadialGradient(centre, radius, colors, distances, SKShaderTileMode.Clamp),
        };
    }

    public static SKPaint Blurred(Color color, float blur, float opacity = 1) => new()
    {
        IsAntialias = true,
        Color = color.ToSkia(opacity),
        MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur),
    };

    public static SKColor ToSkia(this Color color, float opacity = 1) =>
        (SKColor)new SKColorF(color.R, color.G, color.B, color.A * opacity);
}
