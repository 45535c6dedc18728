/*
 * Gathers rectangles whose children, content or size changed, and lays them out later in Flush or
 * at once through Rebuild. Each change is queued as its root, found by climbing while the parent
 * has an enabled Layout, so many changes in one tree cost one pass. A pass handles width
 * completely, then height, and for each axis fits sizes from the leaves up before it arranges from
 * the root down. The root being laid out is shared state that keeps a pass from queueing itself
 * again.
 */
namespace Grimhold.Engine;

/// <summary>The elements whose layout is out of date. While nothing changes, layout costs nothing.</summary>
internal static class LayoutQueue
{
    /// <summary>Listeners that keep resizing one another go on in the next frame instead of hanging this one.</summary>
    private const int MostRounds = 4;

    private static readonly List<Rect> Waiting = [];
    private static Rect? _underWay;

    public static void ChildrenChanged(SceneObject? parent)
    {
        if (parent?.Get<Layout>() is { } layout) Add(layout.Rect);
    }

    public static void ContentChanged(Element content)
    {
        if (content.Object?.Get<FitSize>() is not null) Add(content.Rect);
    }

    public static void SizeChanged(Rect rect)
    {
        // Sizes that the running pass sets itself are skipped, or each pass would queue its own
        // root again.
        if (!IsUnderWay(rect) && (Has<Layout>(rect) || Has<FitSize>(rect) || Has<Layout>(rect.ParentRect))) Add(rect);
    }

    public static void Flush()
    {
        for (var round = 0; round < MostRounds && Waiting.Count > 0; round++)
        {
            // Counts only what waited when the round began. Rebuild can also remove further
            // entries, hence the second check.
            for (var left = Waiting.Count; left > 0 && Waiting.Count > 0; left--)
            {
                var rect = Waiting[0];
                Waiting.RemoveAt(0);
                if (rect.IsAlive() && rect.Object.IsActive) Rebuild(rect);
            }
        }
    }

    /// <summary>Widths come before heights, since the height of a wrapped text follows from its width.</summary>
    public static void Rebuild(Rect rect)
    {
        if (IsUnderWay(rect)) return;

        var (root, outer) = (RootOf(rect), _underWay);
        _underWay = root;
        // Done before the work, as this pass covers these entries; content or child changes queued
        // during it stay for a later round.
        Waiting.RemoveAll(static waiting => IsUnderWay(waiting));

        try
        {
            for (var axis = 0; axis < 2; axis++)
            {
                Fit(root.Object, axis);
                Arrange(root.Object, axis);
            }
        }
        finally
        {
            // Restores the outer root, since a Resized listener may call Rebuild for another tree
            // in mid-pass.
            _underWay = outer;
        }

        root.ParentRect?.FindAbove<ScrollView>(includeInactive: true)?.ApplyWish();
    }

    public static bool IsWaiting(Rect rect) => Waiting.Contains(RootOf(rect));

    public static void Reset() => Waiting.Clear();

    private static void Add(Rect rect)
    {
        // With a row inside a column, a change in the row queues the column, once.
        if (rect.Object.IsActive && RootOf(rect) is var root && !Waiting.Contains(root)) Waiting.Add(root);
    }

    /// <summary>The outermost of the layouts that a change can reach.</summary>
    private static Rect RootOf(Rect rect) =>
        rect.ParentRect is { } parent && Has<Layout>(parent) ? RootOf(parent) : rect;

    private static bool IsUnderWay(Rect rect) => _underWay is not null && rect.Object.IsWithin(_underWay.Object);

    private static bool Has<T>(Rect? rect) where T : Element => rect?.Object.Get<T>() is { Enabled: true };

    private static void Fit(SceneObject element, int axis)
    {
        for (var i = 0; i < element.ChildCount; i++)
        {
            // Children go first, so that a parent is fitted around their new sizes.
            if (element.ChildAt(i).IsActiveSelf) Fit(element.ChildAt(i), axis);
        }

        if (element.Get<FitSize>() is { Enabled: true } fit) fit.Fit(axis);
    }

    private static void Arrange(SceneObject element, int axis)
    {
        if (element.Get<Layout>() is { Enabled: true } layout) layout.Arrange(axis);

        for (var i = 0; i < element.ChildCount; i++)
        {
            if (element.ChildAt(i).IsActiveSelf) Arrange(element.ChildAt(i), axis);
        }

        // Waits for the second axis, when both width and height below are settled.
        if (axis == 1) element.Get<ScrollView>()?.ApplyWish();
    }
}
