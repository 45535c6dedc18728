using static Grimhold.Content.Art.Shape;

namespace Grimhold.Content.Art;

/// <summary>The icon of the button that opens the tasks.</summary>
public static partial class Icons
{
    /// <summary>A clipboard with two things ticked off.</summary>
    public static readonly Sprite Checklist = Icon(canvas =>
    {
        canvas.DrawSolid(RoundBox(20, 18, 60, 70, 7), Palette.Cream, rounding: 2, lip: 4);
        canvas.DrawSolid(RoundBox(36, 11, 28, 14, 5), Palette.Orange, outline: 6, rounding: 1, lip: 3);
        foreach (var y in (float[])[43, 65])
        {
            canvas.DrawStroke(Path($"M28 {y} l6 7 l11 -14"), 0x3FA832, 6);
            canvas.DrawFlat(RoundBox(51, y - 2, 22, 6, 3), Palette.Navy);
        }
    });
}
