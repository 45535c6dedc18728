using HelperSystems.DooberSystem;

namespace HelperSystems.HackyInjection;

/// <summary>The bindings of the core scene, made anew at every restart of play.</summary>
public sealed class CoreSceneInstaller : BaseGameInstaller
{
    public override SceneContextType Type => SceneContextType.Core;

    protected override void InstallBindings()
    {
        base.InstallBindings();
        Container.BindService<PerformanceMetricsLocationHandler>();
        Container.BindService<Level11AnnouncementHandler>();
        Container.Bind<EnemyPrefabProvider>().FromAsset();
        Container.BindService<DooberScreenOpener>();
        LoadingLog.AppendStep("Game scene context initialized");
    }
}
