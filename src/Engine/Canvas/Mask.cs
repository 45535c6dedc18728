namespace Grimhold.Engine;

/// <summary>Clips an element and all below it to its axis-aligned rectangle, for drawing and for input.</summary>
public sealed class Mask : Element
{
    /// <summary>How far inside the rectangle the cut runs, in units.</summary>
    [Authored] public Padding Padding;
}
