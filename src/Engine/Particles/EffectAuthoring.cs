namespace Grimhold.Engine;

/// <summary>
/// Builds effects into templates. Further layers lie below the first, play with it and are drawn over it.
/// </summary>
public static class EffectAuthoring
{
    /// <summary>Adds a child with an effect in the world.</summary>
    public static Effect AddEffect(this SceneObject parent, string name, params Emission[] layers) =>
        Stack(parent, name, layers, InWorld);

    /// <summary>
    /// Adds a child with an effect on the canvas. It runs in real time, since screens may pause the game.
    /// </summary>
    public static Effect AddEffect(this Rect parent, string name, params Emission[] layers) =>
        Stack(parent.Object, name, layers, OnCanvas);

    /// <summary>Lets it play whenever it is shown, without being asked.</summary>
    public static Effect Running(this Effect effect)
    {
        effect.PlaysWhenEnabled = true;
        return effect;
    }

    private static Effect Stack(
        SceneObject parent, string name, Emission[] layers, Func<SceneObject, Emission, Effect> equip)
    {
        var top = equip(parent.AddChild(name), layers[0]);
        for (var i = 1; i < layers.Length; i++) equip(top.Object.AddChild($"Layer {i}"), layers[i]);
        return top;
    }

    private static Effect InWorld(SceneObject layer, Emission emission)
    {
        var effect = layer.Add(new Effect { Emission = emission });
        layer.Add<EffectRenderer>();
        return effect;
    }

    private static Effect OnCanvas(SceneObject layer, Emission emission)
    {
        var effect = layer.Rect.Object.Add(new Effect { Emission = emission, InRealTime = true });
        layer.Add<EffectGraphic>();
        return effect;
    }
}
