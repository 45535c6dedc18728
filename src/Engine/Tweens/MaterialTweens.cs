namespace Grimhold.Engine;

/// <summary>
/// Tweens of a material's values by name. A material is never destroyed, so give them an owner with <c>EndWith</c>.
/// </summary>
public static class MaterialTweens
{
    extension(Material material)
    {
        public Tween TweenFloat(string name, float end, float seconds) =>
            Tween.Of(material, m => m.GetFloat(name), (m, value) => m.SetFloat(name, value), end, seconds);

        public Tween TweenColor(string name, Color end, float seconds) =>
            Tween.Of(material, m => m.GetColor(name), (m, value) => m.SetColor(name, value), end, seconds);
    }
}
