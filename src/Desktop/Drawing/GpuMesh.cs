/*
 * Copies a mesh's vertices and indices into GPU buffers once, in the constructor, and records
 * their layout in a vertex array. Draw then issues one instanced call for either the shape or the
 * shadow. The attributes of the instances come from a buffer that this class does not own;
 * ModelBuffer binds it before it calls Draw.
 */
using Raylib_cs;
using Mesh = Grimhold.Engine.Mesh;

namespace Grimhold.Desktop;

/// <summary>One mesh in the memory of the GPU. Its shadow's triangles follow those of its shape.</summary>
internal sealed unsafe class GpuMesh : IDisposable
{
    private const int FirstInstanceAttribute = 4;
    private const int AttributeCount = 10;

    private readonly uint _layout = Rlgl.LoadVertexArray();
    private readonly uint _vertices;
    private readonly uint _indices;
    private readonly int _shapeLength;
    private readonly int _shadowLength;

    public GpuMesh(Mesh mesh)
    {
        (_shapeLength, _shadowLength) = (mesh.Indices.Length, mesh.ShadowIndices.Length);
        Rlgl.EnableVertexArray(_layout);

        var stride = sizeof(MeshVertex);
        fixed (MeshVertex* vertices = mesh.Vertices)
        {
            _vertices = Rlgl.LoadVertexBuffer(vertices, mesh.Vertices.Length * stride, false);
        }

        // An attribute reads from the buffer bound at this moment, so the vertices must be loaded
        // first. Three floats fill 12 bytes, and three groups of four bytes follow at 12, 16 and
        // 20.
        Rlgl.SetVertexAttribute(0, 3, NativeGl.Float, false, stride, 0);
        Rlgl.SetVertexAttribute(1, 4, NativeGl.SignedByte, true, stride, 12);
        Rlgl.SetVertexAttribute(2, 4, NativeGl.UnsignedByte, true, stride, 16);
        Rlgl.SetVertexAttribute(3, 4, NativeGl.UnsignedByte, true, stride, 20);

        ushort[] allIndices = [.. mesh.Indices, .. mesh.ShadowIndices];
        fixed (ushort* indices = allIndices)
        {
            _indices = Rlgl.LoadVertexBufferElement(indices, allIndices.Length * sizeof(ushort), false);
        }

        for (uint attribute = 0; attribute < AttributeCount; attribute++)
        {
            Rlgl.EnableVertexAttribute(attribute);
            // Attributes 4 to 9 advance once per instance instead of once per vertex.
            if (attribute >= FirstInstanceAttribute) Rlgl.SetVertexAttributeDivisor(attribute, 1);
        }

        Rlgl.DisableVertexArray();
    }

    public int Triangles => _shapeLength / 3;

    /// <summary>Draws a run of the instances in the buffer that is bound.</summary>
    public void Draw(int firstInstance, int count, bool isShadow)
    {
        // With 300 shape and 120 shadow indices, the shadow is drawn from index 300 on.
        var (first, length) = isShadow ? (_shapeLength, _shadowLength) : (0, _shapeLength);
        if (length == 0) return;

        Rlgl.EnableVertexArray(_layout);
        PointAtInstances(firstInstance * sizeof(ModelInstance));
        Rlgl.DrawVertexArrayElementsInstanced(first, length, null, count);
        Frame.DrawCalls++;
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(_layout);
        Rlgl.UnloadVertexBuffer(_vertices);
        Rlgl.UnloadVertexBuffer(_indices);
    }

    /// <summary>OpenGL 3.3 cannot start with a later instance, so the attributes are moved to where it lies.</summary>
    private static void PointAtInstances(int offset)
    {
        var stride = sizeof(ModelInstance);

        for (var i = 0; i < 3; i++)
        {
            // Three groups of four floats fill bytes 0 to 47 of an instance; three groups of four
            // bytes follow at 48, 52 and 56.
            Rlgl.SetVertexAttribute((uint)(4 + i), 4, NativeGl.Float, false, stride, offset + 16 * i);
            Rlgl.SetVertexAttribute((uint)(7 + i), 4, NativeGl.UnsignedByte, true, stride, offset + 48 + 4 * i);
        }
    }
}
