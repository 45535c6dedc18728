using System.Runtime.CompilerServices;
using Grimhold.Foundation;

namespace Grimhold.Content;

/// <summary>A glassy skin a little above a body, which moves with it.</summary>
public sealed class ShieldSkin : Renderer
{
    /// <summary>Between the body and the skin, in metres of a body of natural size.</summary>
    private const float Distance = 0.07f;

    private static readonly ConditionalWeakTable<Mesh, Mesh> Skins = [];

    [Authored] public BodyRenderer Body = null!;

    public override Bounds LocalBounds => Body.LocalBounds;

    /// <summary>Its own object may stand anywhere.</summary>
    public override Bounds Bounds => Body.Bounds;

    protected override void Draw(Frame frame)
    {
        Span<Matrix4x4> poses = stackalloc Matrix4x4[Posture.Parts];
        Body.GetPoses(poses);
        foreach (var joint in Body.Model.Joints)
        {
            if (joint.Mesh is null) continue;

            frame.Models.Add(
                Skins.GetValue(joint.Mesh, Grow), joint.Stretched(poses[(int)joint.Part]), Paint, Coat);
        }
    }

    private static Mesh Grow(Mesh mesh)
    {
        var normals = OutlineSmoothNormals.Of(mesh);
        var vertices = mesh.Vertices.Select((vertex, i) => vertex with
        {
            Position = vertex.Position + normals[i] * Distance,
            Color = Color.White,
            Material = MeshVertex.PackMaterial(tint: 1, glow: 0.6f, skyLight: 1, gloss: 1),
        });
        return new Mesh([.. vertices], mesh.Indices, shadowIndices: []);
    }
}
