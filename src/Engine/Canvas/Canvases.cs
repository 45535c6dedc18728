/*
 * Keeps the enabled canvases in one list, walked forwards to draw and backwards to find hits, so
 * what is painted last is asked first. Both walks sort the list beforehand, because a canvas's
 * mode and order are open to change between calls. The outermost canvas above an entry decides the
 * plane, while a nested canvas keeps its own entry and place in the order.
 */
namespace Grimhold.Engine;

/// <summary>All canvases that are switched on: their layout, their drawing and what lies under a point.</summary>
public static class Canvases
{
    /// <summary>Metres that elements may reach beyond the rectangle of a world canvas and still be drawn.</summary>
    private const float Overhang = 1.5f;

    private static readonly List<Canvas> InOrder = [];
    /// <summary>
    /// Shared by the canvases, so TryBegin must set its quad list, plane and scale before a
    /// canvas's elements are painted.
    /// </summary>
    private static readonly CanvasPainter Painter = new();

    /// <summary>Adds everything that can be seen to the frame.</summary>
    public static void Draw(Frame frame)
    {
        Sort();

        for (var i = 0; i < InOrder.Count; i++)
        {
            var canvas = InOrder[i];
            if (!canvas.IsAlive() || Canvas.RootOf(canvas.Object) is not { Enabled: true } root) continue;

            if (TryBegin(frame, root)) Draw(canvas.Object, Surroundings.Of(canvas.Object, root, asDrawn: true));
        }
    }

    internal static void Add(Canvas canvas) => InOrder.Add(canvas);

    internal static void Remove(Canvas canvas) => InOrder.Remove(canvas);

    internal static void Step()
    {
        // Screen canvases take the window's size first, so that the layout flushed next works from
        // it.
        for (var i = 0; i < InOrder.Count; i++) InOrder[i].FitScreen();
        LayoutQueue.Flush();
    }

    internal static void Reset()
    {
        InOrder.Clear();
        LayoutQueue.Reset();
        Fonts.Language = "en";
    }

    /// <summary>Adds the elements that catch a press at a pixel, the topmost first.</summary>
    internal static void Hit(Vector2 pixel, List<PointerHit> hits)
    {
        Sort();

        for (var i = InOrder.Count - 1; i >= 0; i--)
        {
            var canvas = InOrder[i];
            if (!canvas.TakesInput || !canvas.IsAlive()) continue;
            if (Canvas.RootOf(canvas.Object) is not { Enabled: true } root) continue;

            Hit(canvas.Object, Surroundings.Of(canvas.Object, root), root.ScreenToCanvas(pixel), hits);
        }
    }

    private static bool TryBegin(Frame frame, Canvas root)
    {
        if (!root.IsInWorld)
        {
            var scale = Canvas.Scale;
            // Pixel y grows downwards, so the plane's up is negative. A window of 540 by 960 has a
            // scale of 0.5 and its origin at (270, 480).
            var plane = new CanvasPlane(new Vector3(Screen.Size / 2, 0), new(scale, 0, 0), new(0, -scale, 0));
            Painter.Begin(frame.Atlas, frame.CanvasQuads, plane, scale, isOnScreen: true);
            return true;
        }

        var view = frame.View;
        var inWorld = root.PlaneIn(view);
        // The longer axis keeps the circle tested below large enough under uneven scaling. At 0.01
        // metres per unit, 400 by 300 units give a radius of 2.5 metres, plus the overhang.
        var unit = MathF.Max(inWorld.Right.Length(), inWorld.Up.Length());
        if (!view.Sees(inWorld.At(root.Rect.Box.Center), root.Rect.Size.Length() / 2 * unit + Overhang)) return false;

        var quads = root.Mode switch
        {
            CanvasMode.FacingCamera => frame.OverlayQuads,
            CanvasMode.OnFloor => frame.GroundQuads,
            _ => frame.WorldQuads,
        };
        Painter.Begin(frame.Atlas, quads, inWorld, view.PixelsPerMetre(inWorld.Origin) * unit, isOnScreen: false);
        return true;
    }

    private static void Draw(SceneObject element, in Surroundings around)
    {
        if (around.Clip.IsEmpty) return;

        foreach (var component in element.Components)
        {
            if (component is Graphic { Enabled: true, HasStarted: true } graphic) Painter.Paint(graphic, around);
        }

        for (var i = 0; i < element.ChildCount; i++)
        {
            var child = element.ChildAt(i);
            if (IsPartOfParent(child)) Draw(child, around.Enter(child, asDrawn: true));
        }
    }

    /// <summary>
    /// Runs opposite to Draw: later siblings first, and children before their parent. Only the clip
    /// ends a branch early, so a child that reaches beyond its parent's rectangle can still be hit.
    /// </summary>
    private static void Hit(SceneObject element, in Surroundings around, Vector2 point, List<PointerHit> hits)
    {
        if (!around.Clip.Contains(point)) return;

        for (var i = element.ChildCount - 1; i >= 0; i--)
        {
            var child = element.ChildAt(i);
            if (IsPartOfParent(child)) Hit(child, around.Enter(child, asDrawn: false), point, hits);
        }

        if (around.CatchesInput && Catches(element, around.ToLocal(point))) hits.Add(new(element, IsOnCanvas: true));
    }

    private static bool Catches(SceneObject element, Vector2 point)
    {
        foreach (var component in element.Components)
        {
            if (component is Element { Enabled: true } part && part.Catches(point)) return true;
        }

        return false;
    }

    /// <summary>
    /// A nested canvas is left to its own entry in the list; entering it here too would draw it
    /// twice and ignore its order.
    /// </summary>
    private static bool IsPartOfParent(SceneObject child) => child.IsActiveSelf && child.Get<Canvas>() is null;

    /// <summary>Insertion sort: it is stable, and the list is nearly always sorted already.</summary>
    private static void Sort()
    {
        for (var i = 1; i < InOrder.Count; i++)
        {
            for (var j = i; j > 0 && Rank(InOrder[j]).CompareTo(Rank(InOrder[j - 1])) < 0; j--)
            {
                (InOrder[j], InOrder[j - 1]) = (InOrder[j - 1], InOrder[j]);
            }
        }
    }

    /// <summary>
    /// False sorts before true, so a world canvas of order 50 is still drawn before a screen canvas
    /// of order 0.
    /// </summary>
    private static (bool IsOnScreen, int Order) Rank(Canvas canvas) => (!canvas.IsInWorld, canvas.Order);
}
