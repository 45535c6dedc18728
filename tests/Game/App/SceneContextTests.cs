/*
 * Tests the static registry that finds the container for a scene type, and the controller that
 * shows objects while its scene is active. In the registry, the order of registration decides
 * which container Latest means. The controller hears of scene changes through signals on the bus
 * of the project container, which are declared before it is added.
 */
namespace Grimhold.Tests;

public sealed class SceneContextTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void The_latest_context_is_the_last_registered_and_after_its_removal_the_first_remaining()
    {
        var (project, core) = (new Container(), new Container());
        SceneContextHelper.InitSceneContext(project, SceneContextType.Project);
        SceneContextHelper.InitSceneContext(new Container(), SceneContextType.Loading);
        SceneContextHelper.InitSceneContext(core, SceneContextType.Core);

        SceneContextHelper.RemoveSceneContext(SceneContextType.Loading);
        // Loading is no longer registered, so naming it as the latest has no effect and Core
        // stays.
        SceneContextHelper.UpdateLatest(SceneContextType.Loading);
        Assert.Same(core, SceneContextHelper.GetContainerFor(SceneContextType.Latest));

        core.Bind<Material>().FromInstance(new Material());
        var replacement = new Material();
        SceneContextHelper.Rebind(replacement, SceneContextType.Core);
        Assert.Same(replacement, core.Resolve<Material>());

        // Core was the latest; with it gone, Latest falls back to Project. Asking for the removed
        // context then answers false and does not throw.
        SceneContextHelper.RemoveSceneContext(SceneContextType.Core);
        Assert.Same(project, SceneContextHelper.GetContainerFor(SceneContextType.Latest));
        Assert.False(SceneContextHelper.TryResolveUsingDi<Container>(SceneContextType.Core, out _));
    }

    [Fact]
    public void A_scene_controller_shows_its_objects_only_while_its_scene_is_the_active_one()
    {
        GameFlowSignals.DeclareSignals(Project.Container);
        var bus = Project.Container.Resolve<SignalBus>();
        var menu = new SceneObject("Menu");
        new SceneObject("Controller").Add(new CoreController { _activationDependentObjects = [menu] });
        Assert.False(menu.IsActive);

        // The first argument is the scene that became active and decides alone; the menu was
        // hidden from the moment the controller was added.
        bus.Fire(new SceneChangedSignal(SceneType.Core, SceneType.Loader));
        Assert.True(menu.IsActive);

        bus.Fire(new SceneChangedSignal(SceneType.LoadingUi, SceneType.None));
        Assert.False(menu.IsActive);
    }

    private sealed class CoreController : SceneController
    {
        protected override SceneType _sceneType => SceneType.Core;
    }
}
