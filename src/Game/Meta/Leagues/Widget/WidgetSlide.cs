/*
 * Moves the widget between its resting place and an offscreen X, raising the canvas order for as
 * long as it is over a screen. WidgetEnter and WidgetExit are meant as a pair, and both rely on
 * the resting position that OnWake records.
 */
namespace Grimhold.Meta;

/// <summary>Slides a widget of the heads-up display in from the left, over whatever screen is open.</summary>
public sealed class WidgetSlide : SceneComponent
{
    [Authored] public Rect widget = null!;
    [Authored] public float offscreenXPosition = -165;

    /// <summary>In real seconds.</summary>
    [Authored] public float animationDuration = 0.3f;

    [Authored] public Canvas _canvas = null!;
    [Authored] public int _topSortOrder, _defaultSortOrder;

    private Vector2 finalPosition;

    public void ResetPosition()
    {
        // A tween left running would move the widget away again after the position is set.
        Tween.Stop(widget);
        (widget.Position, _canvas.Order) = (finalPosition, _defaultSortOrder);
    }

    public void WidgetEnter(Action onComplete)
    {
        ResetPosition();
        (widget.Position, _canvas.Order) = (finalPosition with { X = offscreenXPosition }, _topSortOrder);
        widget.TweenX(finalPosition.X, animationDuration).SetEase(Ease.OutBack).InRealTime().OnComplete(onComplete);
    }

    public void WidgetExit()
    {
        widget.Position = finalPosition;
        // Once out of view, the widget jumps back to its resting place with the default order,
        // ready for normal display.
        widget.TweenX(offscreenXPosition, animationDuration).SetEase(Ease.InBack).InRealTime()
            .OnComplete(ResetPosition);
    }

    protected override void OnWake() => finalPosition = widget.Position;
}
