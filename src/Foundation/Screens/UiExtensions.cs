namespace ExtensionsLibrary;

/// <summary>Helpers for the positions and colours of canvas elements.</summary>
public static class UiExtensions
{
    /// <summary>The mask that ignores no layer, although all its bits are set.</summary>
    public const uint NoFilter = uint.MaxValue;

    /// <summary>Whether an element catches input at a pixel. The mask holds the layers to ignore.</summary>
    public static bool IsOverUI(this Vector2 position, uint mask = NoFilter)
    {
        var hits = Pointers.HitsAt(position);
        for (var i = 0; i < hits.Count; i++)
            if (hits[i].IsOnCanvas && (mask == NoFilter || !Layers.IsIn(hits[i].Object.Layer, mask))) return true;
        return false;
    }

    public static bool IsOverUI(this FingerTouch touch, uint mask = NoFilter) => touch.Position.IsOverUI(mask);

    public static Vector4 CalculateBounds(this Rect parent, bool includeInactive = true) =>
        parent.CalculateBounds(parent.FindAllBelow<Graphic>(includeInactive));

    public static Vector4 CalculateBounds(this Rect parent, IEnumerable<Graphic> graphics) =>
        parent.CalculateBounds(graphics.Select(graphic => graphic.Rect));

    /// <summary>Least x, greatest x, least y and greatest y, from the parent's pivot and scaled as on screen.</summary>
    public static Vector4 CalculateBounds(this Rect parent, IEnumerable<Rect> rects)
    {
        Box2? all = null;
        foreach (var rect in rects)
        {
            var box = BoxIn(parent, rect);
            all = all?.Encapsulating(box.Min).Encapsulating(box.Max) ?? box;
        }

        return all is var (min, max) ? new Vector4(min.X, max.X, min.Y, max.Y) : Vector4.Zero;
    }

    public static Box2 ToScreenSpace(this Rect rect) => rect.ScreenBox;

    public static void SetAlpha(this Graphic image, float a) => image.Color = image.Color.WithAlpha(a);

    public static Color Rgb2Gray(this Graphic image) => image.Color.Rgb2Gray();

    private static Box2 BoxIn(Rect parent, Rect rect)
    {
        var own = rect.Transform;
        var place = parent.Transform.ToLocal(own.Position).GetXYVector();
        var scale = own.WorldScale.GetXYVector();
        var centre = scale * place + own.Rotation.Rotate((scale * rect.Box.Center).Get3D()).GetXYVector();
        var size = scale * rect.Size;
        return Box2.Around(centre, (own.Right.Abs() * size.X + own.Up.Abs() * size.Y).GetXYVector());
    }
}
