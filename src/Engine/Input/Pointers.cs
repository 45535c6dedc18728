namespace Grimhold.Engine;

/// <summary>Routes presses to the elements and world objects under them.</summary>
public static class Pointers
{
    /// <summary>How far apart, in real time and on the screen, two clicks may be to count as a double click.</summary>
    public const double DoubleClickSeconds = 0.5;

    public const float DoubleClickInches = 0.25f;

    private const float WorldReach = 1000;

    private static readonly List<Press> Presses = [];
    private static readonly List<PointerHit> Hits = [];
    private static (SceneObject? Target, Vector2 Place, double Time) _lastClick;

    /// <summary>The layers whose colliders can be pressed, where no canvas catches the press.</summary>
    public static uint WorldMask { get; set; } = Layers.All;

    /// <summary>
    /// All that lies under a pixel, the topmost first and the world last. Beside the picture, as in a window that is
    /// wider, it is what reaches to the edge. Valid until asked again.
    /// </summary>
    public static IReadOnlyList<PointerHit> HitsAt(Vector2 pixel)
    {
        pixel = Vector2.Clamp(pixel, Vector2.Zero, Screen.Size - Vector2.One);
        Hits.Clear();
        Canvases.Hit(pixel, Hits);

        if (WorldMask != 0 && Camera.Main is { } camera
            && Physics.Ray(camera.ScreenRay(pixel), WorldReach, out var hit, WorldMask))
        {
            Hits.Add(new PointerHit(hit.Collider.Object, IsOnCanvas: false));
        }

        return Hits;
    }

    /// <summary>For tools: tells the handlers on one object of an event, whatever lies over it.</summary>
    public static void Send<T>(SceneObject target, PointerEvent pointer, Action<T, PointerEvent> call) =>
        Handlers.Tell(target, pointer, call);

    /// <summary>
    /// Lets an object have the fingers that are down but press nothing, if they landed where it lies on top: they came
    /// during a block, or on something that has gone since.
    /// </summary>
    /// <param name="yields">Tells of an object that lies over the heir whether it leaves such fingers to him.</param>
    public static void TakeOver(SceneObject heir, Predicate<SceneObject> yields)
    {
        if (Input.IsBlocked) return;

        foreach (var press in Presses)
        {
            if (press.IsIdle && TopAt(press.Landing) is { } top && (top == heir || yields(top))) press.Begin(heir);
        }
    }

    internal static void Hold(FingerTouch touch, Vector2 landing) => PressOf(touch.Finger).Hold(touch, landing);

    internal static SceneObject? TopAt(Vector2 pixel) => HitsAt(pixel) is [var top, ..] ? top.Object : null;

    /// <summary>Whether a running press began on an object or below it.</summary>
    internal static bool IsHolding(SceneObject target)
    {
        foreach (var press in Presses)
        {
            if (press.FirstHit?.IsWithin(target) == true) return true;
        }

        return false;
    }

    /// <summary>
    /// Refuses the second click of a double click if something else has come under the finger by then. Called once for
    /// each click.
    /// </summary>
    internal static bool IsMeantFor(SceneObject target, Vector2 place)
    {
        var isSecond = _lastClick.Target is not null && Time.Real.Seconds - _lastClick.Time < DoubleClickSeconds
            && Vector2.Distance(place, _lastClick.Place) < DoubleClickInches * Screen.Dpi;
        if (isSecond && target != _lastClick.Target) return false;

        _lastClick = (target, place, Time.Real.Seconds);
        return true;
    }

    internal static void Step()
    {
        for (var i = 0; i < Input.Touches.Length; i++)
        {
            var touch = Input.Touches[i];
            PressOf(touch.Finger).Follow(touch);
        }

        if (Input.Wheel == 0) return;

        var target = Handlers.Nearest<IWheelHandler>(TopAt(Input.Pointer.Position));
        Handlers.Tell<IWheelHandler>(target, default, static (handler, _) => handler.OnWheel(Input.Wheel));
    }

    internal static void Reset()
    {
        Presses.Clear();
        Hits.Clear();
        _lastClick = default;
        WorldMask = Layers.All;
    }

    private static Press PressOf(int finger)
    {
        Press? idle = null;

        foreach (var press in Presses)
        {
            if (press.Finger == finger) return press;
            if (press.Finger is null) idle = press;
        }

        if (idle is null) Presses.Add(idle = new Press());
        return idle;
    }
}
