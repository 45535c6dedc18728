/*
 * Binds the LoadingController found in the scene, while the base class registers the scene's
 * container under the Loading type.
 */
namespace DI;

/// <summary>The bindings of the loader scene.</summary>
public sealed class LoadingInstaller : BaseGameInstaller
{
    public override SceneContextType Type => SceneContextType.Loading;

    protected override void InstallBindings()
    {
        base.InstallBindings();
        Container.Bind<LoadingController>().AsSelfAndInterfaces().FromComponentInScene();
    }
}
