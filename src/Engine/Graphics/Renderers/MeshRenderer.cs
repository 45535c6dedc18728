namespace Grimhold.Engine;

/// <summary>Shows one mesh where its object stands.</summary>
public sealed class MeshRenderer : Renderer
{
    [Authored] public Mesh? Mesh;

    public override Bounds LocalBounds => Mesh?.Bounds ?? default;

    protected override void Draw(Frame frame)
    {
        if (Mesh is not null) frame.Models.Add(Mesh, Transform.Matrix, Paint, Coat);
    }
}
