/*
 * Checks InitializablesManager, which watches sources for InitFinished and then calls the services
 * that wait for them. Start installs the manager, the sources Early and Late and the given
 * dependants, then resolves the manager. Waiter logs each call with the frame it came in, so the
 * expected strings state both order and timing. Early is finished from the beginning, Late from
 * frame 5 on.
 */
namespace Grimhold.Tests;

public sealed class StartProtocolTests : IDisposable
{
    private readonly Stage _stage = Stage.Prepare();
    private readonly List<string> _calls = [];

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void Dependants_are_called_a_frame_after_their_source_and_the_rest_a_frame_after_the_last()
    {
        var manager = Start(project => project.BindService<Waiter>());

        // Late is finished in frame 5 and its dependants hear of it in frame 6. The call for all
        // follows in frame 7, so after six steps the start is still incomplete.
        _stage.Step(6);
        Assert.False(manager.AllInitFinished);
        _stage.Step();

        Assert.Equal(["1 Early", "6 ILate", "6 Late", "7 all"], _calls);
        Assert.True(manager.AllInitFinished);
    }

    [Fact]
    public void A_disposed_manager_calls_nobody_further()
    {
        var manager = Start(project => project.BindService<Waiter>());

        // Four steps lie between the call for Early and the frame in which Late finishes, so later
        // calls are still due at disposal.
        _stage.Step(4);
        manager.Dispose();
        _stage.Step(10);

        Assert.Equal(["1 Early"], _calls);
    }

    [Fact]
    public void A_failing_dependant_ends_the_calls_for_its_source_and_those_after_all()
    {
        _stage.ExpectError("Clumsy, starting after Early");
        var manager = Start(project =>
        {
            // Clumsy is bound before Waiter, so its exception also costs Waiter the call for
            // Early. Late is unaffected, but the call after all is dropped.
            project.BindService<Clumsy>();
            project.BindService<Waiter>();
        });

        _stage.Step(10);

        Assert.Equal(["6 ILate", "6 Late"], _calls);
        Assert.Equal((false, true), (manager.AllInitFinished, manager.HasFailed));
    }

    [Fact]
    public void A_source_that_throws_fails_the_start_at_once_and_the_others_go_on()
    {
        _stage.ExpectError("Broken, while starting");
        var manager = Start(project =>
        {
            project.BindService<Broken>();
            project.BindService<Waiter>();
        });
        // Checked before any step: the getter is already read during the start.
        Assert.True(manager.HasFailed);

        _stage.Step(10);
        Assert.Equal(["1 Early", "6 ILate", "6 Late"], _calls);
    }

    [Fact]
    public void A_service_of_a_scene_is_called_once_for_sources_that_were_ready_long_ago()
    {
        Start(_ => { });
        // By now both sources have long been finished, and no dependant has asked for them. The
        // scene's Waiter therefore hears of both in one frame, 21, and of the end in 22.
        _stage.Step(19);
        Scenes.Register("Town", scene => scene.Container.BindService<Waiter>());

        _stage.Await(Scenes.Load("Town"));
        _stage.Step(10);

        Assert.Equal(["21 Early", "21 ILate", "21 Late", "22 all"], _calls);
    }

    private InitializablesManager Start(Action<Container> bindDependants)
    {
        // The installer must be in place before Project.Container is used below.
        Project.Install = project =>
        {
            project.Bind<List<string>>().FromInstance(_calls);
            // Scenes get a manager of their own, which serves dependants bound only there.
            project.BindService<InitializablesManager>().CopyToScenes();
            project.BindService<Early>();
            project.BindService<Late>();
            bindDependants(project);
        };
        return Project.Container.Resolve<InitializablesManager>();
    }

    /// <summary>
    /// Late can be awaited under this interface as well as its class, so Waiter gets two calls for
    /// the one source.
    /// </summary>
    private interface ILate : IRequireInit;

    private sealed class Early : IRequireInit
    {
        public bool InitFinished => true;
    }

    private sealed class Broken : IRequireInit
    {
        public bool InitFinished => throw new InvalidOperationException();
    }

    private sealed class Late : ILate
    {
        public bool InitFinished => Time.Frame >= 5;
    }

    private sealed class Clumsy : IInitializableAfter<Early>
    {
        public void OnInitFinishedFor(Early source) => throw new InvalidOperationException("Dropped it.");
    }

    private sealed class Waiter(List<string> calls)
        : IInitializableAfter<Early>, IInitializableAfter<Late>, IInitializableAfter<ILate>, IInitializableAfterAll
    {
        public void OnInitFinishedFor(Early source) => calls.Add($"{Time.Frame} Early");

        public void OnInitFinishedFor(Late source) => calls.Add($"{Time.Frame} Late");

        public void OnInitFinishedFor(ILate source) => calls.Add($"{Time.Frame} ILate");

        public void OnAllInitFinished() => calls.Add($"{Time.Frame} all");
    }
}
