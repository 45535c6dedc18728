namespace HelperSystems.SceneManagement;

/// <summary>Which of the engine's scenes stands for each kind of scene.</summary>
public sealed class SceneReferenceProvider(Dictionary<SceneType, string> scenes) : DataAsset
{
    public IReadOnlyDictionary<SceneType, string> Scenes => scenes;
}
