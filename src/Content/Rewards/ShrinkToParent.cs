/*
 * While enabled, refits whenever its own or its parent's size changes.
 */
namespace Grimhold.Content;

/// <summary>Scales an element down while it is wider than its parent.</summary>
public sealed class ShrinkToParent : Element
{
    protected override void OnEnabled()
    {
        Rect.Resized += Fit;
        Rect.ParentRect?.Resized += Fit;
        Fit();
    }

    protected override void OnDisabled()
    {
        Rect.Resized -= Fit;
        Rect.ParentRect?.Resized -= Fit;
    }

    private void Fit()
    {
        // 500 units in a parent of 400 give 0.8; with no parent, or one of zero width, the scale
        // is 1.
        var available = Rect.ParentRect?.Width ?? 0;
        Transform.LocalScale = new Vector3(available > 0 && Rect.Width > available ? available / Rect.Width : 1);
    }
}
