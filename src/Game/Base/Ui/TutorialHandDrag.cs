namespace Grimhold.Base;

/// <summary>A hand that shows a drag over and over, in real time: it presses, moves, presses and returns.</summary>
public sealed class TutorialHandDrag : SceneComponent
{
    /// <summary>A sibling, so that the popup around both may still be moving. Its place is read once.</summary>
    [Authored] public Transform target = null!;

    /// <summary>In seconds.</summary>
    [Authored] public float scaleDuration = 0.5f, moveDuration = 1;

    /// <summary>The scale of the hand while it presses.</summary>
    [Authored] public float handScale = 0.9f;

    [Authored] public Ease easing = Ease.InOutQuad;

    protected override void OnStarted()
    {
        var scaleUp = Transform.LocalScale;
        var cycle = new Sequence();
        foreach (var place in (Vector3[])[target.LocalPosition, Transform.LocalPosition])
        {
            cycle.Append(Transform.TweenScale(handScale, scaleDuration).SetEase(easing))
                .Append(Transform.TweenScale(scaleUp, scaleDuration).SetEase(easing))
                .Append(Transform.TweenLocalPosition(place, moveDuration).SetEase(easing));
        }

        cycle.Loop().InRealTime().EndWith(this);
    }
}
