namespace Grimhold.Engine;

/// <summary>Where a canvas is shown.</summary>
public enum CanvasMode
{
    Screen,

    /// <summary>At its place in the world, turned to the camera and hidden by no model: bars and numbers.</summary>
    FacingCamera,

    /// <summary>Flat on the floor with its top forward, under everything that stands there: zones.</summary>
    OnFloor,

    /// <summary>In the plane of its transform's x and y, hidden by models before it: signs.</summary>
    Upright,
}

/// <summary>
/// Shows the elements below it. A nested canvas only adds its own draw order and input switch.
/// </summary>
[HookOrder(-1000)]
public sealed class Canvas : Element
{
    /// <summary>The smallest area that a screen canvas shows, in units. A wider or taller window shows more.</summary>
    public static readonly Vector2 ReferenceSize = new(1080, 1920);

    [Authored] public CanvasMode Mode;

    /// <summary>Canvases of a higher order are drawn later, and asked for input first.</summary>
    [Authored] public int Order;

    /// <summary>When off, presses pass through all of its elements.</summary>
    [Authored] public bool TakesInput = true;

    /// <summary>
    /// The length of a unit in the world, at a scale of 1. The transforms of the elements know nothing of it:
    /// ask <see cref="Rect.ScreenBox"/> where one is seen.
    /// </summary>
    [Authored] public float MetresPerUnit = 0.01f;

    /// <summary>Pixels per unit of every screen canvas.</summary>
    public static float Scale => MathF.Min(Screen.Width / ReferenceSize.X, Screen.Height / ReferenceSize.Y);

    public bool IsInWorld => Mode != CanvasMode.Screen;

    /// <summary>The outermost canvas above an object, which decides where it is shown.</summary>
    public static Canvas? RootOf(SceneObject element)
    {
        Canvas? root = null;
        for (var above = element; above is not null; above = above.Parent) root = above.Get<Canvas>() ?? root;
        return root;
    }

    protected override void OnEnabled()
    {
        FitScreen();
        Canvases.Add(this);
    }

    protected override void OnDisabled() => Canvases.Remove(this);

    /// <summary>Makes a screen canvas cover the screen, so that the positions of its elements are pixels.</summary>
    internal void FitScreen()
    {
        if (IsInWorld || RootOf(Object) != this) return;

        var (middle, scale) = (new Vector3(Screen.Size / 2, 0), new Vector3(Scale));
        if (Object.Parent is { } parent) scale /= parent.Transform.WorldScale;

        Rect.Pivot = Anchor.Center;
        Rect.Size = Screen.Size / Scale;
        if (Transform.LocalScale != scale) Transform.LocalScale = scale;
        if (Transform.Position != middle) Transform.Position = middle;
    }

    /// <summary>Where its units lie in the world.</summary>
    internal CanvasPlane PlaneIn(in View view)
    {
        var (unit, turn) = (Transform.WorldScale * MetresPerUnit, Transform.Rotation);
        var (right, up) = Mode switch
        {
            CanvasMode.FacingCamera => (view.Right, view.Up),
            CanvasMode.OnFloor => (turn.Rotate(Vector3.Right), turn.Rotate(Vector3.Forward)),
            _ => (turn.Rotate(Vector3.Right), turn.Rotate(Vector3.Up)),
        };

        return new CanvasPlane(Transform.Position, right * unit.X, up * unit.Y);
    }

    internal Vector2 CanvasToScreen(Vector2 point) =>
        Camera.Main?.View is { } view ? view.WorldToScreen(PlaneIn(view).At(point)).AsVector2() : Vector2.NaN;

    /// <summary>NaN where the pixel misses the canvas's plane, so that no rectangle contains it.</summary>
    internal Vector2 ScreenToCanvas(Vector2 pixel)
    {
        if (!IsInWorld) return (pixel - Screen.Size / 2) / Scale;
        if (Camera.Main?.View is not { } view) return Vector2.NaN;

        return PlaneIn(view).Meet(view.Position, view.ScreenToWorld(pixel, 1) - view.Position);
    }
}
