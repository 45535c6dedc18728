/*
 * Builds small sprites for effects, each held in a static field and painted by the callback given
 * to its constructor. Their form lies mostly in alpha and outline, so a tint can colour them; a
 * new one should stay white or pale for the same reason.
 */
using SkiaSharp;
using static Grimhold.Content.Art.Shape;

namespace Grimhold.Content.Art;

/// <summary>The pictures of particles and trails. They are white and take their colour when they are drawn.</summary>
public static class Specks
{
    public static readonly Sprite Dot = new(48, 48, canvas =>
    {
        // The halo reaches zero at radius 23, just inside the edge at 24, so filling the whole
        // canvas leaves no visible square.
        var light = Brush.Halo(24, 24, 23, Color.White, (0, 1), (0.25f, 0.8f), (0.6f, 0.22f), (1, 0));
        canvas.DrawRect(0, 0, 48, 48, light);
    })
    { IsBlurry = true };

    public static readonly Sprite Puff = new(48, 48, canvas =>
    {
        var cloud = Circle(24, 24, 20);
        canvas.DrawFlat(cloud, Color.White);
        // Cutting away a copy moved up and left leaves a crescent at the lower right, which stays
        // darker under a tint.
        canvas.DrawFlat(cloud.Without(cloud.Moved(-4, -6)), 0x9FA8D8, 0.45f);
    });

    /// <summary>The tail of a shot, fading to the left.</summary>
    public static readonly Sprite Beam = new(64, 16, canvas =>
    {
        var fade = Brush.Gradient(new SKPoint(2, 0), new SKPoint(58, 0), Color.White.ToSkia(0), Color.White.ToSkia());
        canvas.DrawPath(Polygon((2, 8), (52, 3), (60, 8), (52, 13)), fade);
    });

    public static readonly Sprite Glint = new(48, 48, canvas =>
    {
        canvas.DrawFlat(Star(24, 24, 22, 5, tips: 4), Color.White);
        canvas.DrawCircle(24, 24, 8, Brush.Blurred(Color.White, 4, 0.6f));
    });

    /// <summary>
    /// The stroke reaches 27 + 2.5 = 29.5 from the middle, within the half canvas of 32.
    /// </summary>
    public static readonly Sprite Ring = new(64, 64, canvas =>
        canvas.DrawCircle(32, 32, 27, Brush.Line(Color.White, 5)));

    public static readonly Sprite Chip = new(32, 32, canvas =>
        canvas.DrawBox(3, 8, 26, 16, 4, Brush.Fill(Color.White)));

    /// <summary>
    /// Each curve gets halfway to its control point: the leaf spans y 9 to 22, not 2 to 28.
    /// </summary>
    public static readonly Sprite Leaf = new(32, 32, canvas =>
        canvas.DrawFlat(Path("M2 16Q14 2 30 16Q14 28 2 16Z"), Color.White));

    public static readonly Sprite Star = new(48, 48, canvas =>
        canvas.DrawFlat(Shape.Star(24, 25, 19, 10).Rounded(5), Color.White));

    public static readonly Sprite Flash = new(64, 64, canvas =>
        canvas.DrawFlat(Shape.Star(32, 32, 29, 14, tips: 7).Rounded(3), Color.White));

    public static readonly Sprite Plus = new(48, 48, canvas => canvas.DrawFlat(Cross(24, 24, 20, 14), Color.White));

    /// <summary>A ring with a soft inside, for shock waves that grow large.</summary>
    public static readonly Sprite Wave = new(128, 128, canvas =>
        canvas.DrawPaint(Brush.Halo(64, 64, 63, Color.White, (0.55f, 0), (0.9f, 0.55f), (0.95f, 1), (1, 0))));
}
