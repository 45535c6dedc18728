/*
 * Streams the corners of a quad list to the GPU and draws them as indexed triangles. The index
 * pattern is the same for each batch, so the constructor builds it once, and Draw moves the corner
 * attributes forward from batch to batch. Upload must come before Draw with the same list, since
 * Draw takes its count from the list and not from the buffer.
 */
using Raylib_cs;

namespace Grimhold.Desktop;

/// <summary>Draws a list of quads with one call, or with a few when it is very long.</summary>
internal sealed unsafe class QuadBuffer
{
    private const int CornersPerQuad = 4;
    private const int IndicesPerQuad = 6;

    /// <summary>An index has two bytes, so it reaches this far.</summary>
    private const int QuadsPerCall = (ushort.MaxValue + 1) / CornersPerQuad;

    private readonly uint _layout = Rlgl.LoadVertexArray();
    private readonly StreamBuffer<QuadVertex> _corners = new();

    public QuadBuffer()
    {
        Rlgl.EnableVertexArray(_layout);

        fixed (ushort* indices = BuildIndices())
        {
            // The vertex array remembers this index buffer, so binding the array in Draw is enough
            // to use it.
            Rlgl.LoadVertexBufferElement(indices, QuadsPerCall * IndicesPerQuad * sizeof(ushort), false);
        }

        for (uint attribute = 0; attribute < 3; attribute++)
        {
            Rlgl.EnableVertexAttribute(attribute);
        }

        Rlgl.DisableVertexArray();
    }

    public void Upload(QuadList quads) => _corners.Upload(quads.Corners);

    public void Draw(QuadList quads)
    {
        if (quads.Count == 0) return;

        Rlgl.EnableVertexArray(_layout);
        _corners.Bind();

        // A call covers 65536 / 4 = 16384 quads, so 20000 quads take two calls, of 16384 and 3616.
        for (var first = 0; first < quads.Count; first += QuadsPerCall)
        {
            PointAtCorners(first * CornersPerQuad * sizeof(QuadVertex));
            Rlgl.DrawVertexArrayElements(0, Math.Min(quads.Count - first, QuadsPerCall) * IndicesPerQuad, null);
            Frame.DrawCalls++;
        }

        Rlgl.DisableVertexArray();
    }

    private static void PointAtCorners(int offset)
    {
        var stride = sizeof(QuadVertex);

        Rlgl.SetVertexAttribute(0, 3, NativeGl.Float, false, stride, offset);
        // Not normalised, so the shader receives whole numbers from 0 to 65535.
        Rlgl.SetVertexAttribute(1, 2, NativeGl.UnsignedShort, false, stride, offset + 12);
        Rlgl.SetVertexAttribute(2, 4, NativeGl.UnsignedByte, true, stride, offset + 16);
    }

    /// <summary>Two triangles for each quad: 0 1 2 and 0 2 3.</summary>
    private static ushort[] BuildIndices()
    {
        var indices = new ushort[QuadsPerCall * IndicesPerQuad];

        for (var quad = 0; quad < QuadsPerCall; quad++)
        {
            ReadOnlySpan<int> corners = [0, 1, 2, 0, 2, 3];

            for (var i = 0; i < IndicesPerQuad; i++)
            {
                // The last quad ends at 16383 * 4 + 3 = 65535, the largest value a ushort holds.
                indices[quad * IndicesPerQuad + i] = (ushort)(quad * CornersPerQuad + corners[i]);
            }
        }

        return indices;
    }
}
