/*
 * Measures an obstacle in two steps: Bounds gives the box worth looking at, and IsNearer then
 * tests a single place exactly.
 */
namespace Grimhold.Engine.Wayfinding;

/// <summary>An obstacle from above: a turned rectangle with a radius around it.</summary>
internal readonly record struct Footprint(
    Vector2 Center, Vector2 HalfSize, float Sin = 0, float Cos = 1, float Radius = 0)
{
    public Area Bounds
    {
        get
        {
            var (sin, cos) = (MathF.Abs(Sin), MathF.Abs(Cos));
            // Half sizes of 2 by 1, turned by a right angle (Sin 1, Cos 0), reach 1 by 2.
            var reach = new Vector2(cos * HalfSize.X + sin * HalfSize.Y, sin * HalfSize.X + cos * HalfSize.Y);
            return Area.Around(Center, reach).GrownBy(Radius);
        }
    }

    public bool IsNearer(Vector2 place, float distance)
    {
        var offset = place - Center;
        var local = new Vector2(offset.X * Cos - offset.Y * Sin, offset.X * Sin + offset.Y * Cos);
        // Zero along an axis where the place lies within the rectangle.
        var gap = Vector2.Max(Vector2.Abs(local) - HalfSize, Vector2.Zero);
        var reach = distance + Radius;
        return gap.LengthSquared() < reach * reach;
    }
}
