namespace Grimhold.Engine;

/// <summary>Cuts an element and all below it to its upright rectangle, for the eye and for the hand.</summary>
public sealed class Mask : Element
{
    /// <summary>How far inside the rectangle the cut runs, in units.</summary>
    [Authored] public Padding Padding;
}
