namespace Grimhold.Engine;

/// <summary>A sprite that lies on the floor with its top pointing forward: a zone, a ring, a warning.</summary>
public sealed class GroundDecal : SpriteRenderer
{
    /// <summary>Metres above its object, so that it does not sink into what it lies on.</summary>
    private const float Lift = 0.01f;

    public override Bounds LocalBounds => Bounds.FromCenter(Vector3.Zero, new Vector3(Size.X, 0, Size.Y));

    protected override void Draw(Frame frame)
    {
        ref readonly var pose = ref Transform.Matrix;
        var centre = pose.Translation + Vector3.Up * Lift;
        Add(frame, frame.GroundQuads, centre, pose.X.AsVector3() * Size.X / 2, pose.Z.AsVector3() * Size.Y / 2);
    }
}
