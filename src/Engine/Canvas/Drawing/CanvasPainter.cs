using Grimhold.Engine.Typesetting;

namespace Grimhold.Engine;

/// <summary>
/// What a <see cref="Graphic"/> draws with, in its own units. Its place, the groups and masks above it and the kind
/// of its canvas are taken care of.
/// </summary>
public sealed class CanvasPainter
{
    /// <summary>Units that outlines, shadows and overlong texts may reach beyond their rectangle.</summary>
    private const float Overhang = 200;

    private QuadList _quads = null!;
    private CanvasPlane _plane;
    private float _pixelsPerUnit;
    private bool _isOnScreen;

    private Surroundings _around;
    private Color _tint;
    private bool _isOnPixels;

    public SpriteAtlas Atlas => Glyphs.Atlas;

    /// <summary>
    /// The pixels per unit at which pictures are best painted. It follows the element's scale in a few large steps,
    /// so that an animation does not fill the atlas.
    /// </summary>
    public float Density { get; private set; }

    /// <summary>While set, drawing uses additive blending.</summary>
    public bool AddsLight { get; set; }

    /// <summary>Whether the element is part of a control that is not interactable.</summary>
    public bool IsDisabled => _around.IsDisabled;

    internal GlyphCache Glyphs { get; private set; } = null!;

    /// <summary>Stretches a picture over an area.</summary>
    public void Draw(Sprite sprite, Box2 area, Color color) => Draw(SourceOf(sprite, area.Size), area, color, color);

    /// <summary>Draws a picture around a point, turned counter-clockwise. Its size may change all the time.</summary>
    public void Draw(Sprite sprite, Vector2 center, Vector2 size, float angle, Color color)
    {
        var source = sprite == Sprite.White ? Atlas.White : Atlas.GetAbout(sprite, size.X * Density).Area;
        var (sin, cos) = MathF.SinCos(angle * Mathf.Deg2Rad);
        var (right, up) = (new Vector2(cos, sin) * size.X / 2, new Vector2(-sin, cos) * size.Y / 2);

        Draw(center - right + up, right * 2, up * -2, source, color, color);
    }

    /// <summary>Stretches a part of the atlas over an area. The colour may change from top to bottom.</summary>
    public void Draw(PixelArea source, Box2 area, Color top, Color bottom) =>
        Draw(area.At(Anchor.TopLeft), new(area.Width, 0), new(0, -area.Height), source, top, bottom);

    /// <summary>Draws a convex shape, whose corners are listed counter-clockwise.</summary>
    public void Draw(params ReadOnlySpan<CanvasVertex> corners)
    {
        Span<CanvasVertex> shape = stackalloc CanvasVertex[corners.Length + 4];
        var isWhole = true;

        for (var i = 0; i < corners.Length; i++)
        {
            shape[i] = corners[i] with { Position = Vector2.Transform(corners[i].Position, _around.ToCanvas) };
            isWhole &= _around.Clip.Contains(shape[i].Position);
        }

        var count = isWhole ? corners.Length : CanvasVertex.Cut(shape, corners.Length, _around.Clip);
        for (var i = 1; i < count - 1; i += 2)
        {
            _quads.Add(Pack(shape[0]), Pack(shape[i]), Pack(shape[i + 1]), Pack(shape[Math.Min(i + 2, count - 1)]));
        }
    }

    /// <summary>The part of the atlas that shows a picture sharply at a size in units.</summary>
    public PixelArea SourceOf(Sprite sprite, Vector2 size) =>
        sprite == Sprite.White ? Atlas.White : Atlas.GetSoon(sprite, PixelsFor(sprite, size)).Area;

    /// <summary>The nearest point that lies between pixels, unless the element is turned or scaled.</summary>
    public Vector2 Snap(Vector2 point)
    {
        if (!_isOnPixels) return point;

        var pixel = _plane.At(point + _around.ToCanvas.Translation).AsVector2();
        return point + (Vector2.Round(pixel) - pixel) * new Vector2(1, -1) / _pixelsPerUnit;
    }

    /// <summary>For an element that has a disabled look of its own, and so is not greyed.</summary>
    internal void Ungrey() => _tint = Color.White.WithAlpha(_around.Alpha);

    internal float PixelsFor(Sprite sprite, Vector2 size) =>
        MathF.Max(size.X, size.Y * sprite.Width / sprite.Height) * Density;

    internal void Begin(SpriteAtlas atlas, QuadList quads, CanvasPlane plane, float pixelsPerUnit, bool isOnScreen)
    {
        if (Glyphs?.Atlas != atlas) Glyphs = new GlyphCache(atlas);
        (_quads, _plane, _pixelsPerUnit, _isOnScreen) = (quads, plane, pixelsPerUnit, isOnScreen);
    }

    internal void Paint(Graphic graphic, in Surroundings around)
    {
        var space = around.ToCanvas;
        var scale = MathF.Max(new Vector2(space.M11, space.M12).Length(), new Vector2(space.M21, space.M22).Length());
        if (around.Alpha <= 0 || scale * _pixelsPerUnit < 0.001f) return;
        if (graphic.StaysNearRect && !around.Around(graphic.Rect.Box).Inset(-Overhang).Overlaps(around.Clip)) return;

        (_around, _tint, AddsLight) = (around, around.Tint.Faded(around.Alpha), false);
        _isOnPixels = _isOnScreen && space is { M11: 1, M12: 0, M21: 0, M22: 1 };
        Density = _isOnScreen
            ? _pixelsPerUnit * InSteps(scale, stepsPerDoubling: 1, least: 0.5f, most: 2)
            : InSteps(_pixelsPerUnit * scale, stepsPerDoubling: 2, least: 0.25f, most: 4);

        try
        {
            graphic.Draw(this);
        }
        catch (Exception error)
        {
            Log.Exception(error, graphic);
        }
    }

    private static float InSteps(float value, int stepsPerDoubling, float least, float most) =>
        Math.Clamp(float.Exp2(MathF.Round(MathF.Log2(value) * stepsPerDoubling) / stepsPerDoubling), least, most);

    private void Draw(Vector2 upperLeft, Vector2 across, Vector2 down, PixelArea source, Color top, Color bottom)
    {
        if (source.Width <= 0) return;

        Draw(
            new CanvasVertex(upperLeft, new(source.X, source.Y), top),
            new CanvasVertex(upperLeft + down, new(source.X, source.Bottom), bottom),
            new CanvasVertex(upperLeft + down + across, new(source.Right, source.Bottom), bottom),
            new CanvasVertex(upperLeft + across, new(source.Right, source.Y), top));
    }

    private QuadVertex Pack(in CanvasVertex corner)
    {
        PackedColor color = corner.Color * _tint;
        return QuadVertex.At(_plane.At(corner.Position), corner.Source, AddsLight ? color.AsLight() : color);
    }
}
