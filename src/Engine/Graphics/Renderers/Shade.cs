using SkiaSharp;

namespace Grimhold.Engine;

/// <summary>
/// The blob shadow under everything that stands. Where no shadows are drawn it has to be stronger.
/// </summary>
public static class Shade
{
    private const float HeightOverFloor = 0.012f;
    private const int Pixels = 64;

    private static readonly Sprite Patch = new(Pixels, Pixels, Paint);

    /// <param name="position">Only x and z count: the shade stays on the floor when its owner jumps.</param>
    public static void Add(Frame frame, Vector3 position, float radius, float opacity = 1) =>
        frame.GroundQuads.Add(
            position with { Y = HeightOverFloor },
            Vector3.UnitX * radius,
            Vector3.UnitZ * (radius * 0.92f),
            frame.Atlas.Get(Patch, Pixels),
            Color.White.WithAlpha(opacity * (frame.HasShadows ? 0.75f : 1)));

    private static void Paint(SKCanvas canvas)
    {
        var ink = new SKColor(0x1A, 0x12, 0x40);
        var middle = new SKPoint(Pixels / 2f, Pixels / 2f);
        SKColor[] steps = [ink.WithAlpha(158), ink.WithAlpha(105), ink.WithAlpha(0)];

        using var fading =
            SKShader.CreateRadialGradient(middle, middle.X, steps, [0, 0.45f, 1], SKShaderTileMode.Clamp);
        using var brush = new SKPaint { Shader = fading };
        canvas.DrawPaint(brush);
    }
}
