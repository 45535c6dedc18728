using SkiaSharp;

namespace Grimhold.Engine.Typesetting;

/// <summary>Paints each glyph in white, once for every size and outline in which it is asked for.</summary>
internal sealed class GlyphCache(SpriteAtlas atlas)
{
    private readonly Dictionary<Key, AtlasRegion> _regions = [];
    private int _generation = atlas.Generation;

    public SpriteAtlas Atlas => atlas;

    /// <param name="size">Pixels, as is the outline.</param>
    public AtlasRegion Get(FontFace face, ushort glyph, float size, float outline)
    {
        if (_generation != atlas.Generation) _regions.Clear();
        _generation = atlas.Generation;

        var key = new Key(face, glyph, size, outline);
        if (!_regions.TryGetValue(key, out var region)) region = _regions[key] = Paint(key);
        return region;
    }

    private AtlasRegion Paint(Key key)
    {
        using var shape = key.Face.PathOf(key.Glyph, key.Size);
        if (shape is null || shape.IsEmpty) return default;

        var bounds = shape.Bounds;
        bounds.Inflate(key.Outline + 1, key.Outline + 1);
        var box = SKRectI.Ceiling(bounds, outwards: true);

        var region = atlas.Add(box.Width, box.Height, canvas =>
        {
            using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
            canvas.Translate(-box.Left, -box.Top);
            canvas.DrawPath(shape, paint);
            if (key.Outline <= 0) return;

            // Stroked separately from the fill: done in one go, a stroke that crosses itself leaves holes.
            paint.Style = SKPaintStyle.Stroke;
            paint.StrokeJoin = SKStrokeJoin.Round;
            paint.StrokeWidth = key.Outline * 2;
            canvas.DrawPath(shape, paint);
        });

        return region with { OffsetX = (short)box.Left, OffsetY = (short)box.Top };
    }

    private readonly record struct Key(FontFace Face, ushort Glyph, float Size, float Outline);
}
