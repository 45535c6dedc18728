namespace Grimhold.Ui;

/// <summary>The direction from a scroll view's window to what is out of sight.</summary>
public enum ScrollDirection
{
    LeftToRight = 0,
    RightToLeft = 1,
    BottomToTop = 2,
    TopToBottom = 3,
}

/// <summary>Shows an arrow at each side of a scroll view beyond which there is more.</summary>
public sealed class ScrollViewDirectionArrowsHandler : SceneComponent
{
    private const int FramesBetweenChecks = 10;

    /// <summary>Pixels by which a child may stick out through rounding.</summary>
    private const float Slack = 0.01f;

    [Authored] public ScrollView? scrollRect;
    [Authored] public Dictionary<ScrollDirection, SceneObject> arrows = [];

    private int _frames;

    protected override void OnStarted()
    {
        if (scrollRect is null) Object.Remove(this);
        else ShowArrows(scrollRect);
    }

    protected override void OnUpdate()
    {
        if (++_frames % FramesBetweenChecks == 0) ShowArrows(scrollRect!);
    }

    private void ShowArrows(ScrollView view)
    {
        foreach (var (direction, arrow) in arrows)
            arrow.SetActive(Scrolls(view, direction) && HasMore(view, direction));
    }

    private static bool Scrolls(ScrollView view, ScrollDirection direction) =>
        view.Enabled && (direction >= ScrollDirection.BottomToTop ? view.Vertical : view.Horizontal);

    private static bool HasMore(ScrollView view, ScrollDirection direction)
    {
        var window = view.Viewport.ScreenBox;
        foreach (var child in view.Content.Object.Children)
        {
            if (!child.IsActive || child.Get<Rect>()?.ScreenBox is not { } box) continue;

            var overhang = direction switch
            {
                ScrollDirection.LeftToRight => box.Max.X - window.Max.X,
                ScrollDirection.RightToLeft => window.Min.X - box.Min.X,
                ScrollDirection.BottomToTop => box.Max.Y - window.Max.Y,
                _ => window.Min.Y - box.Min.Y,
            };
            if (overhang > Slack) return true;
        }

        return false;
    }
}
