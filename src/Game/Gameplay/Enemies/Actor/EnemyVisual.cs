namespace Grimhold.Gameplay;

/// <summary>Swaps the material of all of an enemy's renderers.</summary>
public sealed class EnemyVisual : SceneComponent
{
    private List<Renderer>? _renderers;

    public void SetNewMaterial(Material material)
    {
        foreach (var renderer in _renderers ??= FindAllBelow<Renderer>()) renderer.Material = material;
    }
}
