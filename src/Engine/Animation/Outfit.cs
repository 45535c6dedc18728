namespace Grimhold.Engine;

/// <summary>Which colour of its outfit a piece of a body takes.</summary>
public enum Wear
{
    Skin,
    Cloth,
    Trousers,
}

/// <summary>The colours of one body. Its meshes are shared, so these arrive with each instance.</summary>
public readonly record struct Outfit(Color Skin, Color Cloth, Color Trousers)
{
    public Color this[Wear wear] => wear switch
    {
        Wear.Skin => Skin,
        Wear.Cloth => Cloth,
        _ => Trousers,
    };
}
