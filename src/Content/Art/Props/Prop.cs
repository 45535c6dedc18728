namespace Grimhold.Content.Art;

/// <summary>One thing that can stand in a world: its shape, and the light and motion that it brings along.</summary>
public sealed record Prop(string Key, Action<MeshBuilder> Shape)
{
    /// <summary>Has no collider however high it is: grass, or something to walk through.</summary>
    public bool IsPassable { get; init; }

    /// <summary>A pool of light on the floor, and its diameter in metres.</summary>
    public (Color Color, float Size)? Light { get; init; }

    /// <summary>Flames, bubbles or sparks, and the height in metres from which they rise.</summary>
    public (Emission[] Layers, float Height)? Effect { get; init; }

    internal void AddLife(SceneObject model)
    {
        if (Effect is var (layers, height))
        {
            model.AddChild("Source", Vector3.Up * height).AddEffect("Life", layers).Running();
        }

        if (Light is var (color, size))
        {
            model.AddChild("Light").Add(
                new GroundDecal { Sprite = Specks.Dot, Size = new(size), Color = color.Faded(0.36f), Glows = true });
        }
    }
}
