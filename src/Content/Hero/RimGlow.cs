namespace Grimhold.Content;

/// <summary>
/// A colour that is dense at the rim of its rectangle and fades inwards. The clear middle is not drawn at all: a
/// software renderer pays for every pixel, also for one that it leaves as it was.
/// </summary>
internal sealed class RimGlow : Graphic
{
    /// <summary>A multiple of eight, so that a spoke runs into each corner.</summary>
    private const int Spokes = 32;

    /// <summary>How far the clear middle reaches towards the sides, 0 to 1.</summary>
    private const float Clearing = 0.78f;

    protected override void Draw(CanvasPainter painter)
    {
        var plain = new Vector2(painter.Atlas.White.CentreX, painter.Atlas.White.CentreY);
        for (var i = 0; i < Spokes; i++)
        {
            var (from, to) = (Spoke(i, plain), Spoke(i + 1, plain));
            painter.Draw(from.Inner, from.Outer, to.Outer, to.Inner);
        }
    }

    private (CanvasVertex Inner, CanvasVertex Outer) Spoke(int index, Vector2 source)
    {
        var (sin, cos) = MathF.SinCos(MathF.Tau * index / Spokes);
        var reach = 1 / MathF.Max(MathF.Abs(sin), MathF.Abs(cos));
        var (middle, way) = (Rect.Box.Center, new Vector2(cos, sin) * Rect.Box.Size / 2);
        return (
            new CanvasVertex(middle + way * Clearing * MathF.Sqrt(reach), source, Color.WithAlpha(0)),
            new CanvasVertex(middle + way * reach, source, Color.Faded(reach - 0.55f)));
    }
}
