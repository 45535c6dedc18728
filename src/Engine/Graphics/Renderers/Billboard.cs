namespace Grimhold.Engine;

/// <summary>A sprite that always faces the camera: an icon over a bench, a glow around a lamp.</summary>
public sealed class Billboard : SpriteRenderer
{
    /// <summary>Shows it even where a model stands in front of it.</summary>
    [Authored] public bool OnTop;

    /// <summary>Degrees counter-clockwise in the picture.</summary>
    [Authored] public float Angle;

    public override Bounds LocalBounds => Bounds.Around(Vector3.Zero, Size.Length() / 2);

    protected override void Draw(Frame frame)
    {
        var view = frame.View;
        var half = Size * Transform.WorldScale.AsVector2() / 2;
        var (sine, cosine) = MathF.SinCos(Angle * Mathf.Deg2Rad);
        var toRight = (view.Right * cosine + view.Up * sine) * half.X;
        var toTop = (view.Up * cosine - view.Right * sine) * half.Y;

        Add(frame, OnTop ? frame.OverlayQuads : frame.WorldQuads, Transform.Position, toRight, toTop);
    }
}
