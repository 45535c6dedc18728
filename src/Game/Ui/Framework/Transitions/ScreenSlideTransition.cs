namespace Zentar.BuiltInTransitions;

/// <summary>Slides the screen in from a side and out to one, by its own width or height.</summary>
public sealed class ScreenSlideTransition : TweenedTransition
{
    [Authored] public Direction openDirection = Direction.Left, closeDirection = Direction.Left;
    [Authored] public Ease openEase = Ease.Linear, closeEase = Ease.Linear;

    /// <summary>In seconds.</summary>
    [Authored] public float openDuration = 0.25f, closeDuration = 0.25f;

    public enum Direction
    {
        Left = 1,
        Right,
        Top,
        Bottom,
    }

    protected override Tween Opening(Transform target)
    {
        var rect = target.Object.Rect;
        var home = Settle(rect);
        rect.Position = home + Offset(rect, openDirection);
        return rect.TweenPosition(home, openDuration).SetEase(openEase);
    }

    protected override Tween Closing(Transform target)
    {
        var rect = target.Object.Rect;
        var home = Settle(rect);
        return rect.TweenPosition(home + Offset(rect, closeDirection), closeDuration).SetEase(closeEase)
            .OnComplete(() => rect.Position = home);
    }

    /// <summary>The resting place can only be read once nothing moves the screen any more.</summary>
    private static Vector2 Settle(Rect rect)
    {
        Tween.Finish(rect);
        Tween.Finish(rect.Transform);
        return rect.Position;
    }

    private static Vector2 Offset(Rect rect, Direction direction) => direction switch
    {
        Direction.Left => new(-rect.Width, 0),
        Direction.Right => new(rect.Width, 0),
        Direction.Top => new(0, rect.Height),
        Direction.Bottom => new(0, -rect.Height),
        _ => Vector2.Zero,
    };
}
