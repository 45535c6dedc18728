namespace Grimhold.Content.Art;

/// <summary>Shows loot. It floats a little and turns from side to side, so that it always shows its face.</summary>
public sealed class PickupRenderer : Renderer
{
    private const float TiltToViewer = 0.7f;

    [Authored] public Mesh Mesh = null!;

    /// <summary>Metres from the object's place up to the middle of the mesh.</summary>
    [Authored] public float Height = 0.32f;

    public override Bounds LocalBounds => Bounds.Around(new Vector3(0, Height, 0), 0.35f);

    protected override void Draw(Frame frame)
    {
        // The place sets the phase, so that a heap does not sway as one.
        var place = Transform.Position;
        var phase = (float)(Time.Game.Seconds * 2.4 % (20 * Math.PI)) + place.X * 1.7f + place.Z * 1.1f;
        var scale = Transform.WorldScale;

        var pose = Matrix4x4.CreateScale(scale)
            * Matrix4x4.CreateRotationY(MathF.Sin(phase) * 0.8f)
            * Matrix4x4.CreateRotationX(TiltToViewer);
        pose.Translation = place + Vector3.Up * ((Height + MathF.Sin(phase * 1.3f) * 0.05f) * scale.Y);

        frame.Models.Add(Mesh, pose, Paint, Coat);
    }
}
