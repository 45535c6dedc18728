using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Grimhold.Content.Art;

/// <summary>A corner of a triangle as it is seen: x to the right, y down, z towards the viewer.</summary>
internal readonly record struct LitCorner(Vector3 Place, Color Color);

/// <param name="Indices">Three for each triangle.</param>
internal sealed record LitMesh(LitCorner[] Corners, ushort[] Indices);

/// <summary>A square of pixels into which a model is drawn without the GPU, with ink around it.</summary>
/// <remarks>Its loops run only a few times, too few for tiered compilation to optimise them.</remarks>
internal sealed class ModelPicture(int side) : IDisposable
{
    /// <summary>The width of the ink, as a share of the side.</summary>
    private const float Outline = 0.02f;

    private const float Empty = float.MinValue;

    // Bitmaps, the second of floats: arrays of this size would make the runtime collect its whole heap all the time.
    private readonly SKBitmap _pixels = new(side, side, SKColorType.Rgba8888, SKAlphaType.Premul);
    private readonly SKBitmap _depths = new(side, side, SKColorType.Rgba8888, SKAlphaType.Opaque);
    private readonly int _ink = (int)MathF.Ceiling(side * Outline);

    /// <summary>Fits the meshes into the square and fills their triangles, the nearest on top.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Draw(List<LitMesh> meshes)
    {
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var (corners, indices) in meshes)
        {
            foreach (var index in indices)
                (min, max) = (Vector3.Min(min, corners[index].Place), Vector3.Max(max, corners[index].Place));
        }

        var pixels = MemoryMarshal.Cast<byte, PackedColor>(_pixels.GetPixelSpan());
        var depths = MemoryMarshal.Cast<byte, float>(_depths.GetPixelSpan());
        pixels.Clear();
        depths.Fill(Empty);

        var scale = (side - 2 * _ink - 4) / MathF.Max(max.X - min.X, max.Y - min.Y);
        foreach (var (corners, indices) in meshes)
        {
            foreach (ref var corner in corners.AsSpan())
                corner = corner with { Place = (corner.Place - (min + max) / 2) * scale + new Vector3(side / 2f) };

            for (var i = 0; i < indices.Length; i += 3)
                Fill(corners[indices[i]], corners[indices[i + 1]], corners[indices[i + 2]], pixels, depths);
        }

        AddOutline(pixels, depths);
    }

    public SKImage ToImage() => SKImage.FromBitmap(_pixels);

    public void Dispose()
    {
        _pixels.Dispose();
        _depths.Dispose();
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static float Area(Vector3 a, Vector3 b, Vector3 c) => (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void Fill(LitCorner a, LitCorner b, LitCorner c, Span<PackedColor> pixels, Span<float> depths)
    {
        var area = Area(a.Place, b.Place, c.Place);
        if (MathF.Abs(area) < 1e-3f) return;

        var (colorA, colorB, colorC) = (a.Color.ToVector(), b.Color.ToVector(), c.Color.ToVector());
        var from = Vector3.Min(a.Place, Vector3.Min(b.Place, c.Place));
        var to = Vector3.Max(a.Place, Vector3.Max(b.Place, c.Place));
        for (var y = (int)from.Y; y <= to.Y; y++)
        {
            for (var x = (int)from.X; x <= to.X; x++)
            {
                var point = new Vector3(x, y, 0);
                var (u, v) = (Area(b.Place, c.Place, point) / area, Area(c.Place, a.Place, point) / area);
                var w = 1 - u - v;
                var depth = u * a.Place.Z + v * b.Place.Z + w * c.Place.Z;
                if (u < -1e-4f || v < -1e-4f || w < -1e-4f || depth < depths[y * side + x]) continue;

                depths[y * side + x] = depth;
                pixels[y * side + x] = Color.From(u * colorA + v * colorB + w * colorC);
            }
        }
    }

    /// <summary>Puts a dot of ink under each pixel at the model's edge.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void AddOutline(Span<PackedColor> pixels, Span<float> depths)
    {
        PackedColor ink = Palette.Ink;
        for (var at = 0; at < depths.Length; at++)
        {
            if (depths[at] == Empty || !IsAtEdge(at, depths)) continue;

            for (var y = -_ink; y <= _ink; y++)
            {
                var reach = (int)MathF.Sqrt(_ink * _ink - y * y);
                for (var dot = at + y * side - reach; dot <= at + y * side + reach; dot++)
                {
                    if (depths[dot] == Empty) pixels[dot] = ink;
                }
            }
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private bool IsAtEdge(int at, Span<float> depths) => depths[at - 1] == Empty || depths[at + 1] == Empty
        || depths[at - side] == Empty || depths[at + side] == Empty;
}
