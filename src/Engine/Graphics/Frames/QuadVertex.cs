using System.Runtime.InteropServices;

namespace Grimhold.Engine;

/// <summary>One vertex of a quad, 20 bytes.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct QuadVertex(Vector3 position, ushort u, ushort v, PackedColor color)
{
    /// <summary>
    /// A place in the atlas is counted in sixteenths of a pixel, which fits two bytes and still cuts cleanly.
    /// </summary>
    public const int StepsPerPixel = 16;

    public Vector3 Position = position;
    public ushort U = u;
    public ushort V = v;
    public PackedColor Color = color;

    /// <summary>A corner that shows a place of the atlas, given in pixels.</summary>
    public static QuadVertex At(Vector3 position, Vector2 place, PackedColor color) =>
        new(position, (ushort)(place.X * StepsPerPixel), (ushort)(place.Y * StepsPerPixel), color);
}
