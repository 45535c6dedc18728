using SkiaSharp;
using static Grimhold.Content.Art.Shape;

namespace Grimhold.Content.Art;

/// <summary>What lies on the floor or hangs over heads. Most are white and take their colour when drawn.</summary>
public static class Marks
{
    /// <summary>The dashed frame of a place where something can be paid for.</summary>
    public static readonly Sprite ZoneFrame = new(200, 200, canvas =>
    {
        const int dashes = 16;
        var frame = RoundBox(12, 12, 176, 176, 30);
        using var measure = new SKPathMeasure(frame);
        var step = measure.Length / dashes;

        var dashed = Brush.Line(Color.White, 8);
        dashed.PathEffect = SKPathEffect.CreateDash([step * 0.58f, step * 0.42f], step * 0.29f);

        canvas.DrawFlat(frame, Color.White, 0.08f);
        canvas.DrawPath(frame, dashed);
    });

    /// <summary>Lies under the frame, so that it stands out on any floor.</summary>
    public static readonly Sprite ZonePlate = new(200, 200, canvas =>
        canvas.DrawBox(1, 1, 198, 198, 40, Brush.Fill(Color.White)));

    /// <summary>Fills the frame from below while it is paid for.</summary>
    public static readonly Sprite ZoneFilling = new(200, 200, canvas =>
        canvas.DrawBox(26, 26, 148, 148, 20, Brush.Fill(Color.White)));

    public static readonly Sprite HealthRim = new(32, 14, border: 6, canvas =>
        canvas.DrawBox(0, 0, 32, 14, 7, Brush.Fill(Palette.Ink, 0.92f)));

    public static readonly Sprite HealthFilling = new(20, 8, border: 3.5f, canvas =>
        canvas.DrawBox(0, 0, 20, 8, 4, Brush.Gradient(0, 8, Color.White, 0xC8C4D8)));

    /// <summary>Under the hero, and around whatever has a reach.</summary>
    public static readonly Sprite Ring = new(200, 200, canvas =>
    {
        canvas.DrawCircle(100, 100, 94, Brush.Halo(100, 100, 94, Color.White, (0.6f, 0), (1, 0.3f)));
        canvas.DrawCircle(100, 100, 94, Brush.Line(Color.White, 8));
    });

    /// <summary>Where a blow is going to land.</summary>
    public static readonly Sprite Danger = new(200, 200, canvas =>
    {
        canvas.DrawCircle(100, 100, 95, Brush.Halo(100, 100, 95, Color.White, (0, 0.25f), (1, 0.55f)));
        canvas.DrawCircle(100, 100, 95, Brush.Line(Color.White, 6));
    });
}
