namespace Grimhold.Engine;

/// <summary>The way in which an image grows as its fill goes from 0 to 1. Round fills begin at the top.</summary>
public enum FillMode
{
    FromLeft,
    FromRight,
    FromBottom,
    FromTop,
    Clockwise,
    CounterClockwise,
}

/// <summary>A picture or a plain area of colour. The border of a picture keeps its shape at any size.</summary>
public sealed class Image : Graphic
{
    /// <summary>Without one the rectangle is filled with the colour.</summary>
    [Authored] public Sprite? Sprite;

    /// <summary>Shown instead, and not greyed, while the control that it is part of is not interactable.</summary>
    [Authored] public Sprite? DisabledSprite;

    /// <summary>With it the image runs from its colour at the top to this one at the bottom.</summary>
    [Authored] public Color? LowerColor;

    /// <summary>Fits the picture into the rectangle instead of stretching it.</summary>
    [Authored] public bool KeepAspect;

    /// <summary>How wide the picture's border is drawn, as a multiple of its own width.</summary>
    [Authored] public float BorderScale = 1;

    /// <summary>Draws with additive blending, as for a glow.</summary>
    [Authored] public bool AddsLight;

    [Authored] public FillMode FillMode;

    private Vector2 _paintedSize;

    public Image() => CatchesInput = true;

    /// <summary>How much is shown, 0 to 1. A picture with a border keeps its ends; others are cut.</summary>
    [field: Authored] public float Fill { get; set => field = value > 0 ? MathF.Min(value, 1) : 0; } = 1;

    internal override bool StaysNearRect => true;

    protected internal override void Draw(CanvasPainter painter)
    {
        if (Fill == 0 || (Alpha <= 0 && LowerColor is null) || Rect.Box.IsEmpty) return;

        var sprite = Sprite ?? Sprite.White;
        if (painter.IsDisabled && DisabledSprite is not null)
        {
            sprite = DisabledSprite;
            painter.Ungrey();
        }

        var box = KeepAspect ? Fitted(sprite) : Rect.Box;
        var area = new Box2(painter.Snap(box.Min), painter.Snap(box.Max));
        if (area.IsEmpty) area = box;

        painter.AddsLight = AddsLight;
        if (Fill < 1 && FillMode >= FillMode.Clockwise) DrawRound(painter, SourceOf(painter, sprite, box.Size), area);
        else if (sprite.Border > 0) DrawSliced(painter, sprite, Filled(area));
        else DrawCut(painter, SourceOf(painter, sprite, box.Size), area);
    }

    private Box2 Fitted(Sprite sprite)
    {
        var natural = new Vector2(sprite.Width, sprite.Height);
        return Box2.Around(Rect.Box.Center, natural * MathF.Min(Rect.Width / natural.X, Rect.Height / natural.Y));
    }

    /// <summary>While the size changes, a picture of about that size will do; at rest it is painted anew.</summary>
    private PixelArea SourceOf(CanvasPainter painter, Sprite sprite, Vector2 size)
    {
        var isResting = _paintedSize == size || _paintedSize == Vector2.Zero || sprite == Sprite.White;
        _paintedSize = size;

        return isResting
            ? painter.SourceOf(sprite, size)
            : painter.Atlas.GetAbout(sprite, painter.PixelsFor(sprite, size)).Area;
    }

    private Box2 Filled(Box2 area) => FillMode switch
    {
        FillMode.FromLeft => area with { Max = area.At(new Vector2(Fill, 1)) },
        FillMode.FromRight => area with { Min = area.At(new Vector2(1 - Fill, 0)) },
        FillMode.FromBottom => area with { Max = area.At(new Vector2(1, Fill)) },
        FillMode.FromTop => area with { Min = area.At(new Vector2(0, 1 - Fill)) },
        _ => area,
    };

    private void DrawCut(CanvasPainter painter, PixelArea source, Box2 area)
    {
        var part = Filled(new Box2(Vector2.Zero, Vector2.One));

        painter.Draw(
            Corner(source, area, part.At(Anchor.TopLeft)),
            Corner(source, area, part.At(Anchor.BottomLeft)),
            Corner(source, area, part.At(Anchor.BottomRight)),
            Corner(source, area, part.At(Anchor.TopRight)));
    }

    /// <summary>A fan of eighths, each of which lies along one edge of the rectangle.</summary>
    private void DrawRound(CanvasPainter painter, PixelArea source, Box2 area)
    {
        var (from, to) = FillMode == FillMode.Clockwise ? (8 - Fill * 8, 8f) : (0f, Fill * 8);

        for (; from < to; from = MathF.Floor(from) + 1)
        {
            painter.Draw(
                Corner(source, area, Anchor.Center),
                Corner(source, area, OnEdge(from)),
                Corner(source, area, OnEdge(MathF.Min(MathF.Floor(from) + 1, to))));
        }
    }

    private static Vector2 OnEdge(float eighths)
    {
        var (sin, cos) = float.SinCosPi(eighths / 4);
        return Anchor.Center + new Vector2(-sin, cos) / (2 * MathF.Max(MathF.Abs(sin), MathF.Abs(cos)));
    }

    private void DrawSliced(CanvasPainter painter, Sprite sprite, Box2 area)
    {
        var source = painter.SourceOf(sprite, new Vector2(sprite.Width, sprite.Height) * BorderScale);
        var cut = sprite.Border * source.Width / sprite.Width;
        var border = Vector2.Min(new Vector2(sprite.Border * BorderScale), area.Size / 2);

        ReadOnlySpan<float> columns = [area.Min.X, area.Min.X + border.X, area.Max.X - border.X, area.Max.X];
        ReadOnlySpan<float> rows = [area.Max.Y, area.Max.Y - border.Y, area.Min.Y + border.Y, area.Min.Y];
        ReadOnlySpan<float> xs = [source.X, source.X + cut, source.Right - cut, source.Right];
        ReadOnlySpan<float> ys = [source.Y, source.Y + cut, source.Bottom - cut, source.Bottom];

        for (var row = 0; row < 3 && source.Width > 0; row++)
        {
            var top = ColorAt((rows[row] - area.Min.Y) / area.Height);
            var bottom = ColorAt((rows[row + 1] - area.Min.Y) / area.Height);

            for (var column = 0; column < 3; column++)
            {
                var piece = new Box2(new(columns[column], rows[row + 1]), new(columns[column + 1], rows[row]));
                if (piece.IsEmpty) continue;

                // The middle of a picture that is all border has no width, and shows the line between its halves.
                var width = MathF.Max(xs[column + 1] - xs[column], 0.01f);
                painter.Draw(new PixelArea(xs[column], ys[row], width, ys[row + 1] - ys[row]), piece, top, bottom);
            }
        }
    }

    private CanvasVertex Corner(PixelArea source, Box2 area, Vector2 share) => new(
        area.At(share),
        new Vector2(source.X + source.Width * share.X, source.Bottom - source.Height * share.Y),
        ColorAt(share.Y));

    private Color ColorAt(float height) => LowerColor is { } lower ? Color.Lerp(lower, Color, height) : Color;
}
