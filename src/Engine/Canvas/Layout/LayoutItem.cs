namespace Grimhold.Engine;

/// <summary>Tells the layout of the parent to treat this element differently.</summary>
public sealed class LayoutItem : Element
{
    /// <summary>Leaves it to its own anchors, as a background or a badge is.</summary>
    [Authored] public bool IsIgnored;

    /// <summary>
    /// Above 0, its length in a row or column is this many shares of the space that the others leave.
    /// </summary>
    [Authored] public float Grow;
}
