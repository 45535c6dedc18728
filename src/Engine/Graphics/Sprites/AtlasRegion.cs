namespace Grimhold.Engine;

/// <summary>
/// Where a painted picture lies in the atlas, in pixels. The offset leads from the point at which it is
/// drawn to its upper left corner: letters reach above their line and stand a little beside it.
/// </summary>
public readonly record struct AtlasRegion(
    ushort X, ushort Y, ushort Width, ushort Height, short OffsetX = 0, short OffsetY = 0)
{
    /// <summary>True for a blank character, and for a picture that did not fit into the atlas.</summary>
    public bool IsEmpty => Width == 0;

    public PixelArea Area => new(X, Y, Width, Height);
}
