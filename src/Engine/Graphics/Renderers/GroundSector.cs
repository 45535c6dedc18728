namespace Grimhold.Engine;

/// <summary>A piece of a ring in plain colour on the floor, opening to both sides of its object's forward.</summary>
public sealed class GroundSector : Renderer
{
    private const int PiecesOfWholeRing = 64;
    private const float Lift = 0.01f;

    /// <summary>Metres to the outer edge.</summary>
    [Authored] public float Radius = 1;

    /// <summary>Metres to the inner edge; 0 leaves no hole.</summary>
    [Authored] public float InnerRadius;

    /// <summary>Share of the whole circle, from 0 to 1.</summary>
    [Authored] public float Fill = 1;

    [Authored] public Color Color = Color.White;

    /// <summary>Factor for the opacity at the inner edge, towards which it fades.</summary>
    [Authored] public float InnerOpacity = 1;

    public override Bounds LocalBounds => Bounds.FromCenter(Vector3.Zero, new Vector3(2 * Radius, 0, 2 * Radius));

    protected override void Draw(Frame frame)
    {
        var fill = Mathf.Clamp01(Fill);
        var pieces = (int)MathF.Ceiling(fill * PiecesOfWholeRing);
        if (pieces == 0 || Radius <= InnerRadius) return;

        var white = new Vector2(frame.Atlas.White.CentreX, frame.Atlas.White.CentreY);
        var color = Color * Tint;
        var (lastInner, lastOuter) = Spoke(0);

        for (var piece = 1; piece <= pieces; piece++)
        {
            var (inner, outer) = Spoke(piece);
            frame.GroundQuads.Add(lastInner, lastOuter, outer, inner);
            (lastInner, lastOuter) = (inner, outer);
        }

        (QuadVertex Inner, QuadVertex Outer) Spoke(int number)
        {
            var (x, z) = MathF.SinCos((number / (float)pieces - 0.5f) * fill * MathF.Tau);
            var (direction, lift) = (new Vector3(x, 0, z), Vector3.Up * Lift);

            return (
                QuadVertex.At(Transform.ToWorld(direction * InnerRadius) + lift, white, color.Faded(InnerOpacity)),
                QuadVertex.At(Transform.ToWorld(direction * Radius) + lift, white, color));
        }
    }
}
