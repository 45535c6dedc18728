using SkiaSharp;

namespace Grimhold.Engine;

/// <summary>
/// A flat picture as code. It is painted when it is first shown, at the very size at which it is shown,
/// so it is always sharp and costs nothing without a window.
/// </summary>
/// <param name="width">Natural size in units of the canvas; the painter counts in the same units, y down.</param>
/// <param name="border">Width of the edge that keeps its shape when the picture is stretched.</param>
public sealed class Sprite(float width, float height, float border, Action<SKCanvas> paint)
{
    /// <summary>Nothing but white, for plain areas of colour.</summary>
    public static readonly Sprite White = new(4, 4, canvas => canvas.Clear(SKColors.White)) { Name = "white" };

    public Sprite(float width, float height, Action<SKCanvas> paint)
        : this(width, height, border: 0, paint)
    {
    }

    public string Name { get; set; } = "";

    /// <summary>A glow without sharp edges: it can be stretched, and is never painted large.</summary>
    public bool IsBlurry { get; init; }

    public float Width => width;

    public float Height => height;

    public float Border => border;

    public void Paint(SKCanvas canvas) => paint(canvas);

    /// <summary>Paints it into pixels of its own, which the caller disposes.</summary>
    public SKBitmap ToBitmap(int pixelsWide, int pixelsHigh)
    {
        var bitmap = new SKBitmap(pixelsWide, pixelsHigh, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        canvas.Scale(pixelsWide / width, pixelsHigh / height);
        paint(canvas);
        return bitmap;
    }

    /// <summary>The same picture with another natural size and border.</summary>
    public Sprite Scaled(float factor) =>
        new(width * factor, height * factor, border * factor, canvas =>
        {
            canvas.Scale(factor);
            paint(canvas);
        })
        { Name = Name, IsBlurry = IsBlurry };
}
