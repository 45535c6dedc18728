namespace Grimhold.Gameplay;

/// <summary>What a demo scene knows of one exhibit.</summary>
public sealed class DemoObject : SceneComponent
{
    [Authored] public int ViewMode;
    [Authored] public bool TrailMode;
    [Authored] public List<ColorVariant> ColorVariants = [];

    /// <summary>One colour of the exhibit, and the picture of the button that chooses it.</summary>
    public readonly record struct ColorVariant(Sprite UIButtonSprite, SceneObject Prefab);
}
