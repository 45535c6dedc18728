namespace Grimhold.Ui;

/// <summary>A label for something spent, which fades in, rises and fades out. Times are real seconds.</summary>
public sealed class ResourceSpentAnimation : SceneComponent
{
    [Authored] public SceneObject uiPrefab = null!;
    [Authored] public Transform uiParent = null!;
    [Authored] public Vector2 startPosition;

    /// <summary>How far it rises, in units.</summary>
    [Authored] public float yOffset = 100;

    [Authored] public float fadeInDuration = 0.3f;
    [Authored] public float moveDuration = 0.5f;

    /// <summary>How long it rests at the top.</summary>
    [Authored] public float interval = 0.3f;

    [Authored] public float fadeOutDuration = 0.3f;

    /// <summary>Every call shows a label of its own.</summary>
    public void ShowAndAnimateUIElement()
    {
        var label = uiPrefab.Copy(uiParent.Object, active: true);
        var group = label.GetOrAdd<Group>();
        (label.Rect.Position, group.Alpha) = (startPosition, 0);

        new Sequence().InRealTime().AsTransition().EndWith(label).OnComplete(label.Destroy)
            .Append(group.TweenAlpha(1, fadeInDuration))
            .Join(label.Rect.TweenY(startPosition.Y + yOffset, moveDuration))
            .Interval(interval)
            .Append(group.TweenAlpha(0, fadeOutDuration));
    }
}
