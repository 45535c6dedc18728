/*
 * Builds each tween by handing Tween.Of the target, a getter, a setter, the end value and a
 * duration in seconds. The lambdas receive the target as an argument and capture nothing, so one
 * cached delegate serves repeated calls.
 */
namespace Grimhold.Engine;

/// <summary>Tweens of rectangles, colours and fills. They run in game time unless told otherwise.</summary>
public static class CanvasTweens
{
    /// <summary>Moves the anchored position.</summary>
    public static Tween TweenPosition(this Rect rect, Vector2 end, float seconds) =>
        Tween.Of(rect, r => r.Position, (r, value) => r.Position = value, end, seconds);

    /// <summary>
    /// The setter reads the position anew and replaces only X, so a TweenY on the same rectangle
    /// can run beside it. TweenPosition writes both axes and would compete with either.
    /// </summary>
    public static Tween TweenX(this Rect rect, float end, float seconds) =>
        Tween.Of(rect, r => r.Position.X, (r, x) => r.Position = r.Position with { X = x }, end, seconds);

    public static Tween TweenY(this Rect rect, float end, float seconds) =>
        Tween.Of(rect, r => r.Position.Y, (r, y) => r.Position = r.Position with { Y = y }, end, seconds);

    public static Tween TweenSize(this Rect rect, Vector2 end, float seconds) =>
        Tween.Of(rect, r => r.Size, (r, value) => r.Size = value, end, seconds);

    public static Tween TweenColor(this Graphic graphic, Color end, float seconds) =>
        Tween.Of(graphic, g => g.Color, (g, value) => g.Color = value, end, seconds);

    public static Tween TweenAlpha(this Graphic graphic, float end, float seconds) =>
        Tween.Of(graphic, g => g.Alpha, (g, value) => g.Alpha = value, end, seconds);

    public static Tween TweenAlpha(this Group group, float end, float seconds) =>
        Tween.Of(group, g => g.Alpha, (g, value) => g.Alpha = value, end, seconds);

    public static Tween TweenFill(this Image image, float end, float seconds) =>
        Tween.Of(image, i => i.Fill, (i, value) => i.Fill = value, end, seconds);
}
