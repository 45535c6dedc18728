namespace Grimhold;

/// <summary>The only content of the first scene: it appears at once and requests the loader scene.</summary>
public sealed class PreLoadingHandler : SceneComponent
{
    [Authored] public string loaderSceneReference = SceneNames.Loader;

    protected override void OnWake() => Scenes.Load(loaderSceneReference).Forget();
}
