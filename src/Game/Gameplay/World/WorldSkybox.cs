namespace Grimhold.Gameplay;

/// <summary>A world's sky. Seen from above, that is its sun, its ambient light and its haze.</summary>
public sealed class WorldSkybox : SceneComponent
{
    [Authored] public Lighting skyboxMaterial = Lighting.Default;

    public void Init() => Object.GetOrAdd<SceneLighting>().Lighting = skyboxMaterial;
}
