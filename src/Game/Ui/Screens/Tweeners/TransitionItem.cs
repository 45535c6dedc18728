namespace Grimhold.Ui;

/// <summary>How one element of a screen enters and leaves.</summary>
public enum UITransitionType
{
    scale,
    move,

    /// <summary>The element's own <see cref="ITransitionable"/> brings the animation.</summary>
    callback,
    scaleFromTo,
}

/// <summary>An element's own animation, if any, and how many seconds it holds up the elements after it.</summary>
public readonly record struct TransitionCallbackStruct(Sequence? Sequence, float SeqLength);

/// <summary>An element that animates itself within the transition of its screen.</summary>
public interface ITransitionable
{
    TransitionCallbackStruct StartTransitions(bool isIntro = false);

    void OnTransitionFinished();
}

/// <summary>One element of a <see cref="GenericUITransitionsBase"/>.</summary>
public sealed record TransitionItem
{
    public Rect? TargetUIItem;
    public UITransitionType TransitionType;

    /// <summary>The anchored position from which it moves in, and to which it moves out.</summary>
    public Vector2 TargetPos;

    /// <summary>The anchored position at which it rests.</summary>
    public Vector2 CachedPos;

    /// <summary>The scale from which it grows, and to which it shrinks.</summary>
    public float TargetScale;

    /// <summary>The two ends of <see cref="UITransitionType.scaleFromTo"/>, the same in both directions.</summary>
    public Vector3 ScaleStart, ScaleFinal;

    /// <summary><see cref="FadeTarget"/> fades in while the element comes, and out while it goes.</summary>
    public bool HasFading;

    public Group? FadeTarget;

    /// <summary>It fades out in the opening and in in the closing.</summary>
    public bool ReverseFade;

    /// <summary>It is switched off and on when its opening begins, so that its effects start anew.</summary>
    public bool EnableOnActivation;

    public Ease EaseType = Ease.OutQuad;

    /// <summary>Seconds that the motion and the fade take.</summary>
    public float TweenDuration = 0.15f;

    /// <summary>Its start within the transition, in seconds.</summary>
    public float TweenPosition;

    /// <summary>Seconds by which the motion, but not the fade, starts later still.</summary>
    public float Delay;

    /// <summary>Takes the element's present place as the one at which it rests.</summary>
    public void CacheCurrentPosition() => CachedPos = TargetUIItem?.Position ?? CachedPos;

    /// <summary>Lets it fade by a group on the element itself.</summary>
    public void AddCanvasGroup() => (HasFading, FadeTarget) = (true, TargetUIItem?.Object.GetOrAdd<Group>());

    public void RemoveCanvasGroup()
    {
        FadeTarget?.Object.Remove(FadeTarget);
        (HasFading, FadeTarget) = (false, null);
    }

    /// <summary>Lets a fading item take its element's group. Returns false if it fades and there is none.</summary>
    public bool CheckForCanvasGroup() => !HasFading || (FadeTarget = TargetUIItem?.Get<Group>()) is not null;
}
