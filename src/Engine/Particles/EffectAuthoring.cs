namespace Grimhold.Engine;

/// <summary>Builds effects into templates.</summary>
public static class EffectAuthoring
{
    /// <summary>
    /// Adds a child with an effect in the world. Further layers lie below it, are played with it and drawn over it.
    /// </summary>
    public static Effect AddEffect(this SceneObject parent, string name, params Emission[] layers)
    {
        var top = Layer(parent, name, layers[0]);
        for (var i = 1; i < layers.Length; i++) Layer(top.Object, $"Layer {i}", layers[i]);
        return top;

        static Effect Layer(SceneObject parent, string name, Emission emission)
        {
            var effect = parent.AddChild(name).Add(new Effect { Emission = emission });
            effect.Object.Add<EffectRenderer>();
            return effect;
        }
    }
}
