/*
 * Checks how project and scene containers supply components: at scene start, on copying, on
 * loading a scene, on late activation and on a rebuild. Project.Install describes the project's
 * bindings and is set before the project is first used, which is why those tests call
 * Stage.Prepare instead of Stage.Start. Spender is the probe: it records the Purse it had on
 * waking, counts its injections, and counts itself in and out of the Purse's users.
 */
namespace Grimhold.Tests;

public sealed class SceneContainerTests
{
    [Fact]
    public void Objects_and_copies_with_their_hidden_children_are_injected_before_their_first_hook()
    {
        using var stage = Stage.Start(scene =>
        {
            scene.Container.Bind<Purse>();
            scene.Add("Authored").Add<Spender>();
        });
        var template = SceneObject.Template("Copied");
        // An inactive child does not wake, so its Purse field is checked and not PurseAtWake.
        template.AddChild("Hidden", active: false).Add<Spender>();

        var hidden = template.Copy().FindBelow<Spender>(includeInactive: true)!;

        var purse = Scenes.Active.Container.Resolve<Purse>();
        Assert.Same(purse, Scenes.Find<Spender>()!.PurseAtWake);
        Assert.Same(purse, hidden.Purse);
    }

    [Fact]
    public void Each_scene_gets_its_own_copied_service_which_ends_before_the_next_scene_wakes()
    {
        using var stage = Stage.Prepare();
        Project.Install = project => project.Bind<Purse>().CopyToScenes();
        Scenes.Register("Town", scene => scene.Add("Context").Add<SceneContext>().Object.Add<Spender>());
        Loop.Open("Town");
        // Taken before the load, because the search afterwards finds the new scene's Spender.
        var first = Scenes.Find<Spender>()!.Purse;

        stage.Await(Scenes.Load("Town"));

        var second = Scenes.Find<Spender>()!.Purse;
        Assert.True(first.IsDisposed);
        Assert.False(second.IsDisposed);
        // The project keeps an instance of its own beside the copies.
        Assert.NotSame(Project.Container.Resolve<Purse>(), second);
    }

    [Fact]
    public void A_context_that_is_switched_off_builds_nothing_until_it_is_switched_on()
    {
        SceneObject context = null!;
        using var stage = Stage.Start(scene =>
        {
            (context = scene.Add("Context")).SetActive(false);
            // The object is switched off before its components are added, so neither wakes and
            // nothing is built yet.
            context.Add<SceneContext>();
            context.Add<PurseInstaller>();
            scene.Add("Loader").Add<Spender>();
        });
        var spender = Scenes.Find<Spender>()!;
        Assert.False(Project.IsBuilt);

        context.SetActive(true);

        Assert.NotNull(spender.Purse);
        // The Spender woke without a Purse and is served later, exactly once.
        Assert.Equal(1, spender.Injections);
    }

    [Fact]
    public void A_container_can_inject_a_copy_that_goes_to_the_survivors()
    {
        using var stage = Stage.Start(scene => scene.Container.Bind<Purse>());
        var frame = Scenes.Kept.Add("Frame");

        // The copy goes below an object of the kept scene, yet takes its services from the
        // container that copies it.
        var screen = Scenes.Active.Container.Copy(SceneObject.Template("Screen").Add<Spender>(), frame);

        Assert.Same(Scenes.Active.Container.Resolve<Purse>(), screen.PurseAtWake);
    }

    [Fact]
    public void A_component_whose_service_is_missing_is_named_in_the_log_and_the_scene_goes_on()
    {
        using var stage = Stage.Start();
        // The error must be announced before the component is added, since that is when it is
        // logged.
        stage.ExpectError("Nothing is bound as Purse, which Spender needs. [Shop (Spender)]");

        Assert.True(new SceneObject("Shop").Add<Spender>().IsActiveAndEnabled);
    }

    [Fact]
    public void Two_rebuilds_at_once_are_one_and_survivors_leave_the_old_service_before_they_get_the_new()
    {
        using var stage = Stage.Prepare();
        var builds = 0;
        Project.Install = project =>
        {
            builds++;
            project.Bind<Purse>();
            project.Bind<Clock>().FromNewObject().Eager();
        };
        // The first build has happened by the time this Spender holds its Purse. The two calls
        // below share one more, which makes 2.
        var survivor = Scenes.Kept.Add("Survivor").Add<Spender>();
        var old = survivor.Purse;

        stage.Await(Task.WhenAll(Project.Rebuild(), Project.Rebuild()));

        Assert.Equal(2, builds);
        // No users are left because the survivor is disabled while its field still holds the old
        // Purse, and enabled again only with the new one. The reverse order would leave 1 here.
        Assert.Equal((true, 0), (old.IsDisposed, old.Users));
        Assert.Same(Project.Container.Resolve<Purse>(), survivor.Purse);
        Assert.Equal(1, survivor.Purse.Users);
        // Clock lives on an object of its own, so the rebuild must also remove the old one.
        Assert.Same(Project.Container.Resolve<Clock>(), Assert.Single(Scenes.FindAll<Clock>()));
    }

    private sealed class Purse : IDisposable
    {
        public int Users;
        public bool IsDisposed;

        public void Dispose() => IsDisposed = true;
    }

    private sealed class Clock : SceneComponent;

    private sealed class PurseInstaller : Installer
    {
        protected override void InstallBindings() => Container.Bind<Purse>();
    }

    private sealed class Spender : SceneComponent, IInjectionListener
    {
        [Inject] public readonly Purse Purse = null!;

        public Purse? PurseAtWake;
        public int Injections;

        public void OnInjected() => Injections++;

        protected override void OnWake() => PurseAtWake = Purse;

        /// <summary>
        /// Purse is null when the service is missing or its context is not on yet; the component
        /// must get through its hooks all the same.
        /// </summary>
        protected override void OnEnabled() => Purse?.Users += 1;

        protected override void OnDisabled() => Purse?.Users -= 1;
    }
}
