namespace Grimhold.Gameplay;

/// <summary>Dresses all of an enemy in another material.</summary>
public sealed class EnemyVisual : SceneComponent
{
    private List<Renderer>? _renderers;

    public void SetNewMaterial(Material material)
    {
        foreach (var renderer in _renderers ??= FindAllBelow<Renderer>()) renderer.Material = material;
    }
}
