namespace Grimhold.Progression;

/// <summary>Keeps the frame of the list of weapons as wide as its bars, within limits.</summary>
public sealed class WeaponsSelectorMenuSizeController : SceneComponent
{
    [Authored] public Rect targetRect = null!;
    [Authored] public Rect sourceRect = null!;

    /// <summary>The limits on the source's width, in units.</summary>
    [Authored] public float minSize, maxSize;

    /// <summary>Units that the frame adds to it.</summary>
    [Authored] public float additionalSize;

    protected override void OnUpdate()
    {
        var width = Math.Clamp(sourceRect.Width, minSize, maxSize) + additionalSize;
        if (width != targetRect.Width) targetRect.Sized(width, targetRect.Height);
    }
}
