namespace Grimhold;

/// <summary>All that the first scene holds: it is on screen at once, and asks for the loader scene.</summary>
public sealed class PreLoadingHandler : SceneComponent
{
    [Authored] public string loaderSceneReference = SceneNames.Loader;

    protected override void OnWake() => Scenes.Load(loaderSceneReference).Forget();
}
