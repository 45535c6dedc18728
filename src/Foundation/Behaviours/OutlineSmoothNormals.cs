using System.Runtime.CompilerServices;

namespace Grimhold.Foundation;

/// <summary>
/// Prepares its object's meshes for a larger copy around them, which their own normals would tear at edges.
/// </summary>
public sealed class OutlineSmoothNormals : SceneComponent
{
    private static readonly ConditionalWeakTable<Mesh, Vector3[]> Known = [];

    /// <summary>For each vertex, the mean normal of all vertices at its position. Cached per mesh.</summary>
    public static IReadOnlyList<Vector3> Of(Mesh mesh) => Known.GetValue(mesh, Smooth);

    protected override void OnWake()
    {
        foreach (var component in Object.Components)
        {
            if (component is MeshRenderer { Mesh: { } mesh }) Of(mesh);
            if (component is not BodyRenderer { Model: var body }) continue;

            foreach (var joint in body.Joints)
                if (joint.Mesh is not null) Of(joint.Mesh);
        }
    }

    private static Vector3[] Smooth(Mesh mesh)
    {
        var sums = new Dictionary<Vector3, Vector3>();
        foreach (var (position, packed) in mesh.Vertices.Select(vertex => (vertex.Position, vertex.Normal)))
            sums[position] = sums.GetValueOrDefault(position)
                + new Vector3((sbyte)packed, (sbyte)(packed >> 8), (sbyte)(packed >> 16));
        return Array.ConvertAll(mesh.Vertices, vertex => sums[vertex.Position].Normalized());
    }
}
