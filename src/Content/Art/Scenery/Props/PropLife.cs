/*
 * Hangs particle effects and glowing floor decals on a prop, chosen by its key. Props.Create calls
 * AddTo once the prop has its mesh; a key without a case is left as it is, so a prop renamed in
 * Props but not here loses its effects without an error.
 */
namespace Grimhold.Content.Art;

/// <summary>The flames, bubbles and pools of light of those props that have some.</summary>
internal static class PropLife
{
    public static void AddTo(SceneObject prop, string key)
    {
        switch (key)
        {
            case "fire-drum" or "brazier":
                AddEffect(prop, 1.15f, Effects.Embers);
                AddLight(prop, Palette.Orange, 3.6f);
                break;
            case "lamp":
                AddLight(prop, Palette.Gold, 3);
                break;
            case "toxic-drum":
                AddEffect(prop, 0.95f, Effects.Bubbles);
                break;
            case "tank":
                AddLight(prop, Palette.Green, 3);
                break;
            case "reactor":
                AddEffect(prop, 0.8f, Effects.Bubbles);
                AddLight(prop, Palette.Green, 6);
                break;
            case "coil":
                AddEffect(prop, 1.5f, Effects.Crackle);
                break;
            case "glow-crystals":
                AddLight(prop, 0xF050C8, 3.4f);
                break;
        }
    }

    /// <summary>
    /// The height counts from the prop's origin and has to follow its shape by hand: changing a
    /// mesh does not move the particles.
    /// </summary>
    private static void AddEffect(SceneObject prop, float height, Emission[] layers) =>
        prop.AddChild("Source", Vector3.Up * height).AddEffect("Life", layers).Running();

    private static void AddLight(SceneObject prop, Color color, float size) => prop.AddChild("Light")
        .Add(new GroundDecal { Sprite = Specks.Dot, Size = new(size), Color = color.Faded(0.36f), Glows = true });
}
