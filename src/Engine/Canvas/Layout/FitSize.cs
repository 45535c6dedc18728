namespace Grimhold.Engine;

/// <summary>Gives a rectangle the size of its content: its label's text, or what its layout places.</summary>
public sealed class FitSize : Element
{
    [Authored] public bool FitsWidth = true;

    [Authored] public bool FitsHeight = true;

    /// <summary>The minimum width and height, in units.</summary>
    [Authored] public Vector2 Min;

    /// <summary>The largest width and height, in units. A label then wraps or shrinks, if it may.</summary>
    [Authored] public Vector2 Max = Vector2.PositiveInfinity;

    protected override void OnEnabled() => LayoutQueue.ContentChanged(this);

    internal void Fit(int axis)
    {
        if (!(axis == 0 ? FitsWidth : FitsHeight) || Object.Get<IContent>() is not { } content) return;

        Rect.Size = Rect.Size.WithAxis(axis, MathF.Max(Min[axis], MathF.Min(content.Measure(axis), Max[axis])));
    }
}
