namespace HelperSystems.HackyInjection;

/// <summary>
/// A scene's installer, which keeps the scene's container in the registry for as long as the scene lives.
/// </summary>
public abstract class BaseGameInstaller : Installer
{
    public abstract SceneContextType Type { get; }

    protected override void InstallBindings() => FindAbove<SceneContext>()!.Installed += OnPostInstall;

    protected virtual void OnPostInstall() => SceneContextHelper.InitSceneContext(Container, Type);

    protected override void OnGone() => SceneContextHelper.RemoveSceneContext(Type);
}
