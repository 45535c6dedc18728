namespace Grimhold.Engine;

/// <summary>Tweens of one renderer's own values. They end with the renderer.</summary>
public static class RendererTweens
{
    extension(Renderer renderer)
    {
        public Tween TweenOpacity(float end, float seconds) =>
            Tween.Of(renderer, r => r.Values.Opacity, (r, value) => r.Values.Opacity = value, end, seconds);

        public Tween TweenTint(Color end, float seconds) =>
            Tween.Of(renderer, r => r.Values.Tint, (r, value) => r.Values.Tint = value, end, seconds);
    }
}
