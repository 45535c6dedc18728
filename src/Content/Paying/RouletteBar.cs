/*
 * Builds the bar that a RouletteMultiplierComponent drives: a grooved frame, a row for segments,
 * and a cursor that carries the needle. AddSegment makes one hidden segment, which the component
 * receives as its sample along with the cursor, the width of the swing and the colours. Nothing
 * moves here; the swing and the multipliers are left to the component.
 */
namespace Grimhold.Content;

/// <summary>A bar of multipliers from blue to gold, with an arrow that swings below it.</summary>
public static class RouletteBar
{
    private const float Height = 110;
    private const float Rim = 10;

    private static readonly Gradient Colors =
        new((0, Palette.Sky), (0.35f, Palette.Green), (0.7f, Palette.Gold), (1, Palette.Coral));

    public static RouletteMultiplierComponent AddRoulette(this SceneComponent parent, string name, float width = 780)
    {
        var frame = parent.AddImage(name, Skin.Groove).Sized(width, Height);
        var segments = frame.AddRow("Segments", spacing: 0).Stretch(Rim);
        segments.FillsAcross = true;

        // It has no size of its own and only carries needle and arrow, so moving it moves both. At
        // the usual width its amplitude is 780 / 2 - 10 = 380, which ends at the rim.
        var cursor = frame.Rect.AddElement("Cursor").Sized(0);
        var needle = cursor.AddImage("Needle", Skin.Plate, Palette.Cream).Sized(10, Height - Rim);
        needle.BorderScale = 0.3f;
        needle.AddIcon("Arrow", Icons.Upgrade, 84).On(Anchor.Bottom, 0, -30);

        return frame.Object.Add(new RouletteMultiplierComponent
        {
            segmentSample = AddSegment(segments),
            cursor = cursor,
            cursorAmplitude = new Vector2(width / 2 - Rim, 0),
            segmentColors = Colors,
            pointerVariants = [needle.Object],
        });
    }

    private static RouletteMultiplierSegment AddSegment(Row segments)
    {
        var segment = segments.Put("Segment", new RouletteMultiplierSegment()).Hidden();
        segment.weightTarget = segment.Object.Add<LayoutItem>();
        segment.colorTarget = segment.AddImage("Color", Skin.Filling).Stretch(2, 0, 2, 0);
        // The negative inset lets the glow reach 8 units past the segment on each side.
        segment._segmentGlow = segment.AddImage("Glow", Skin.Plate).Stretch(-8);
        segment._segmentGlow.AddsLight = true;
        segment.label = segment.AddLabel("Multiplier", "", TextStyles.Caption with { Size = 34 }).Stretch(6);
        segment._highlightFeedbackVfx = segment.AddRays(260).Hidden().Object;
        // The rays are added after colour, glow and label, so they must be moved to the front of
        // the order to lie behind them.
        segment._highlightFeedbackVfx.MoveToFirst();
        segment._highlightFeedbackTxt = segment.AddLabel("Feedback", "", TextStyles.Title).Hidden();
        return segment;
    }
}
