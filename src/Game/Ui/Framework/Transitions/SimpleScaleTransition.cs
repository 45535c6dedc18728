namespace Corvane.BuiltInTransitions;

/// <summary>The screen springs up out of nothing, and shrinks back into it.</summary>
public sealed class SimpleScaleTransition : TweenedTransition
{
    /// <summary>In seconds.</summary>
    [Authored] public float openDuration = 0.25f, closeDuration = 0.15f;

    [Authored] public Ease openEase = Ease.OutBack, closeEase = Ease.InBack;

    protected override Tween Opening(Transform target) => Scale(target, 0, 1, openDuration, openEase);

    protected override Tween Closing(Transform target) => Scale(target, 1, 0, closeDuration, closeEase);
}
