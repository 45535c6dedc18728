/*
 * Computes edges, centre and insets from the upper left corner and size.
 */
namespace Grimhold.Engine;

/// <summary>An axis-aligned rectangle, y pointing down.</summary>
public readonly record struct PixelArea(float X, float Y, float Width, float Height)
{
    public float Right => X + Width;
    public float Bottom => Y + Height;
    public float CentreX => X + Width / 2;
    public float CentreY => Y + Height / 2;

    /// <summary>
    /// Trims both sides: a width of 4 inset by 1 leaves 2.
    /// </summary>
    public PixelArea Inset(float horizontal, float vertical) =>
        new(X + horizontal, Y + vertical, Width - 2 * horizontal, Height - 2 * vertical);

    /// <summary>
    /// Strict, so areas that only share an edge do not overlap.
    /// </summary>
    public bool Overlaps(PixelArea other) => X < other.Right && Right > other.X && Y < other.Bottom && Bottom > other.Y;
}
