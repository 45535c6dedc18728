namespace Grimhold.Engine;

/// <summary>
/// A finished model: its triangles, and a few large ones that cast its shadow. It never changes, and the window
/// hands it to the GPU when it first sees it. Make each mesh once and share it: all its copies are one draw call.
/// </summary>
public sealed class Mesh
{
    private static int _made;

    private Mesh? _plain;

    /// <param name="indices">Three vertex indices for each triangle.</param>
    /// <param name="shadowIndices">
    /// The same for the triangles that are drawn only into the shadow map; may be empty.
    /// </param>
    public Mesh(MeshVertex[] vertices, ushort[] indices, ushort[] shadowIndices)
    {
        if (vertices.Length > ushort.MaxValue + 1)
        {
            throw new ArgumentException("The mesh has more corners than an index of two bytes can count.");
        }

        (Vertices, Indices, ShadowIndices) = (vertices, indices, shadowIndices);
        Bounds = Measure(vertices);
    }

    /// <summary>A sequential id from 0, for use as an index into lists.</summary>
    public int Number { get; } = Interlocked.Increment(ref _made) - 1;

    public MeshVertex[] Vertices { get; }

    public ushort[] Indices { get; }

    public ushort[] ShadowIndices { get; }

    public Bounds Bounds { get; }

    public int Triangles => Indices.Length / 3;

    /// <summary>Builds the same shape from fewer triangles.</summary>
    public Func<Mesh>? Simplify { private get; init; }

    /// <summary>What the lowest quality draws in this mesh's place.</summary>
    public Mesh Plain => _plain ??= Simplify?.Invoke() ?? this;

    private static Bounds Measure(MeshVertex[] vertices)
    {
        if (vertices.Length == 0) return default;

        var (min, max) = (vertices[0].Position, vertices[0].Position);
        foreach (var vertex in vertices)
        {
            min = Vector3.Min(min, vertex.Position);
            max = Vector3.Max(max, vertex.Position);
        }

        return new Bounds(min, max);
    }
}
