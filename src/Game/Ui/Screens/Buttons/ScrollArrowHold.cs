namespace Grimhold.Ui;

/// <summary>An arrow that scrolls a list for as long as it is held.</summary>
public sealed class ScrollArrowHold : SceneComponent, IPointerDownHandler, IPointerUpHandler
{
    [Authored] public ScrollView scrollRect = null!;
    [Authored] public bool scrollUp;

    /// <summary>The share of the list's length that it scrolls per second of real time.</summary>
    [Authored] public float scrollSpeed = 0.2f;

    private bool _isHeld;

    public void OnPointerDown(PointerEvent pointer) => _isHeld = true;

    public void OnPointerUp(PointerEvent pointer) => _isHeld = false;

    protected override void OnUpdate()
    {
        if (!_isHeld) return;

        var step = (scrollUp ? scrollSpeed : -scrollSpeed) * Time.RealDelta;
        scrollRect.VerticalPosition = Mathf.Clamp01(scrollRect.VerticalPosition + step);
    }
}
