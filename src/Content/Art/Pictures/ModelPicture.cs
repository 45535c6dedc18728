using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Grimhold.Content.Art;

/// <summary>A corner of a triangle as it is seen: x to the right, y down, z towards the viewer.</summary>
internal readonly record struct LitCorner(Vector3 Place, Color Color);

/// <summary>A square of pixels into which a model is drawn without the GPU, with ink around it.</summary>
/// <remarks>Its loops run only a few times, too few for tiered compilation to optimise them.</remarks>
internal sealed class ModelPicture(int side)
{
    /// <summary>The width of the ink, as a share of the side.</summary>
    private const float Outline = 0.02f;

    private const float Empty = float.MinValue;

    private readonly PackedColor[] _pixels = new PackedColor[side * side];
    private readonly float[] _depths = new float[side * side];
    private readonly int _ink = (int)MathF.Ceiling(side * Outline);

    /// <summary>Fits the triangles into the square and fills them, the nearest on top.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Draw(Span<LitCorner> corners)
    {
        var (min, max) = (corners[0].Place, corners[0].Place);
        foreach (var (place, _) in corners) (min, max) = (Vector3.Min(min, place), Vector3.Max(max, place));

        var scale = (side - 2 * _ink - 4) / MathF.Max(max.X - min.X, max.Y - min.Y);
        foreach (ref var corner in corners)
            corner = corner with { Place = (corner.Place - (min + max) / 2) * scale + new Vector3(side / 2f) };

        Array.Fill(_depths, Empty);
        for (var i = 0; i < corners.Length; i += 3) Fill(corners[i], corners[i + 1], corners[i + 2]);
        AddOutline();
    }

    public SKImage ToImage() => SKImage.FromPixelCopy(
        new SKImageInfo(side, side, SKColorType.Rgba8888, SKAlphaType.Premul), MemoryMarshal.AsBytes(_pixels.AsSpan()));

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static float Area(Vector3 a, Vector3 b, Vector3 c) => (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void Fill(LitCorner a, LitCorner b, LitCorner c)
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
                if (u < -1e-4f || v < -1e-4f || w < -1e-4f || depth < _depths[y * side + x]) continue;

                _depths[y * side + x] = depth;
                _pixels[y * side + x] = Color.From(u * colorA + v * colorB + w * colorC);
            }
        }
    }

    /// <summary>Puts a dot of ink under each pixel at the model's edge.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void AddOutline()
    {
        PackedColor ink = Palette.Ink;
        for (var at = 0; at < _depths.Length; at++)
        {
            if (_depths[at] == Empty || !IsAtEdge(at)) continue;

            for (var y = -_ink; y <= _ink; y++)
            {
                var reach = (int)MathF.Sqrt(_ink * _ink - y * y);
                for (var dot = at + y * side - reach; dot <= at + y * side + reach; dot++)
                {
                    if (_depths[dot] == Empty) _pixels[dot] = ink;
                }
            }
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private bool IsAtEdge(int at) => _depths[at - 1] == Empty || _depths[at + 1] == Empty
        || _depths[at - side] == Empty || _depths[at + side] == Empty;
}
