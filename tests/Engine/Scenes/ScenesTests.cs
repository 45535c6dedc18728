/*
 * Drives scene loading frame by frame on a Stage that the constructor starts and Dispose ends.
 * xUnit makes a new instance for each test, so each begins with a running "Core" scene, an empty
 * "Between" as the transition, and a diary cleared of the first load's entries. The Diarist in
 * "Core" writes its hooks to the shared diary as "core.Update" and so on, and the tests compare
 * that order. Loads are only requested by Scenes.Load; it takes _stage.Await or _stage.Step to
 * carry them out.
 */
using R3;

namespace Grimhold.Tests;

public sealed class ScenesTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();
    private readonly List<string> _diary = [];

    public ScenesTests()
    {
        Scenes.Register("Core", scene => scene.Add("core").Add(new Diarist(_diary)));
        Scenes.Register("Between", static _ => { });
        Scenes.Transition = "Between";
        _stage.Await(Scenes.Load("Core"));
        _stage.Step();
        _diary.Clear();
    }

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_restart_waits_for_the_end_of_the_frame_passes_the_transition_and_frees_time()
    {
        var activated = new List<string>();
        Scenes.Activated.Subscribe(scene => activated.Add(scene.Name));
        var survivor = new SceneObject("survivor");
        survivor.KeepAcrossScenes();
        Time.Pause(survivor);
        Time.Scale = 0.5f;

        var load = Scenes.Load("Core");
        // A second request for the scene that is already on its way joins the first and gets the
        // same task, so a double click restarts once.
        Assert.Same(load, Scenes.Load("Core"));
        Assert.Equal((0, 0f), (_diary.Count, Scenes.Progress));
        _stage.Await(load);

        // "core.Update" comes first because the old scene finishes its frame. It is then disabled
        // and destroyed before the new "core" wakes, so the two never overlap.
        Assert.Equal(["core.Update", "core.Disabled", "core.Gone", "core.Wake", "core.Enabled"], _diary);
        Assert.Equal(["Between", "Core"], activated);
        Assert.True(survivor.IsActive);
        // The survivor still lives and never resumed time, so a scale of 1 shows that the load
        // itself lifts both its pause and the 0.5.
        Assert.Equal((1f, 1f), (Time.ScaleInForce, Scenes.Progress));
    }

    [Fact]
    public void A_load_that_fails_leaves_the_scene_running_and_blocks_no_later_one()
    {
        Scenes.Register("Broken", static _ => throw new IOException());

        var broken = Scenes.Load("Broken");
        // Requested while "Broken" is still pending, so it has to wait its turn and must not be
        // dragged down by the failure before it.
        var later = Scenes.Load("Between", LoadMode.Additive);

        Assert.Throws<IOException>(() => _stage.Await(broken));
        _stage.Await(later);
        Assert.Equal("Core", Scenes.Active.Name);
        Assert.Equal(["Core", "Between"], Scenes.Loaded.Select(scene => scene.Name));
        Assert.DoesNotContain("core.Disabled", _diary);
    }

    [Fact]
    public void A_prepared_scene_runs_no_hook_until_it_is_loaded_and_is_not_built_twice()
    {
        var builds = 0;
        // The counter is part of the name: a second build would wake "next2" and leave builds at
        // 2.
        Scenes.Register("Next", _ => new SceneObject($"next{++builds}").Add(new Diarist(_diary)));

        _stage.Await(Scenes.Prepare("Next"));
        Assert.DoesNotContain("next1.Wake", _diary);
        _stage.Await(Scenes.Load("Next"));

        Assert.Contains("next1.Wake", _diary);
        Assert.Equal(1, builds);
    }

    [Fact]
    public void The_frame_after_a_slow_load_is_an_ordinary_one_but_real_time_has_passed()
    {
        _stage.Await(Scenes.Load("Between"));
        var before = Time.Real.Seconds;

        // The clock moves 0.8 s in one frame. Both deltas are still one FrameLength, so game code
        // sees no leap, while Time.Real counts the full 0.8.
        _stage.Step(1, dt: 0.8);

        Assert.Equal((Time.FrameLength, Time.FrameLength), (Time.Delta, Time.RealDelta));
        Assert.Equal(0.8, Time.Real.Seconds - before, 6);
    }

    [Fact]
    public void The_handlers_after_one_that_restarts_still_run_in_the_old_scene()
    {
        var bus = new SignalBus();
        bus.Declare<Defeat>();
        var restart = Task.CompletedTask;
        bus.Subscribe<Defeat>(() => restart = Scenes.Load("Core"));
        // Runs after Load was called. If the load tore the scene down on the spot, Find would give
        // null and the entry would lack the name "core".
        bus.Subscribe<Defeat>(() => _diary.Add($"heard in {Scenes.Find<Diarist>()?.Object.Name}"));

        bus.Fire<Defeat>();
        _stage.Await(restart);

        Assert.Equal(["heard in core", "core.Update", "core.Disabled", "core.Gone", "core.Wake"], _diary[..5]);
    }

    [Fact]
    public void A_restart_in_the_middle_of_a_closing_popup_closes_it_and_frees_input_and_time()
    {
        var popup = new SceneObject("popup");
        popup.KeepAcrossScenes();
        Input.Block(popup);
        Time.Pause(popup);
        Time.Scale = 0.25f;
        // The popup is kept across scenes, so the load does not destroy it; IsActive turns false
        // only through this OnComplete. The tween runs in real time because the popup has paused
        // the game's time.
        popup.Transform.TweenScale(0, 5).InRealTime().AsTransition().OnComplete(() => popup.SetActive(false));
        _stage.Step(5);

        _stage.Await(Scenes.Load("Core"));
        // The press counts as WentDown only if the popup's Input.Block is gone.
        _stage.Hold(Screen.Size / 2);

        Assert.Equal((false, true, 1f), (popup.IsActive, Input.Pointer.WentDown, Time.ScaleInForce));
    }

    [Fact]
    public void Developers_are_told_who_outlived_his_scene_in_a_static_event_or_a_signal()
    {
        App.IsDevelopment = true;
        Project.Container.DeclareSignal<Defeat>();
        var bus = Project.Container.Resolve<SignalBus>();
        // Three cases: careless dies with the scene and stays subscribed, careful dies but EndWith
        // ends its subscription, and survivor stays subscribed but is alive. Just the first may be
        // reported, once per source.
        var (careless, careful, survivor) = (Listener("careless"), Listener("careful"), Listener("survivor"));
        survivor.Object.KeepAcrossScenes();
        App.Suspending += careless.StopRoutines;
        App.Suspending += survivor.StopRoutines;
        // The delegate's target is the lambda's closure and not the Diarist, so naming "careless"
        // requires a look at what the closure captured.
        bus.Subscribe<Defeat>(HiddenInLambda(careless));
        bus.Subscribe<Defeat>(careful.StopRoutines).EndWith(careful);

        _stage.Await(Scenes.Load("Between"));

        Assert.Equal(
            [
                "A dead subscriber still listens to App.Suspending. [careless (Diarist)]",
                "A dead subscriber still listens to the signal Defeat. [careless (Diarist)]",
            ],
            _stage.Lines.Select(line => line.Text));

        static Diarist Listener(string name) => new SceneObject(name).Add(new Diarist([]));
        static Action HiddenInLambda(Diarist listener) => () => listener.StopRoutines();
    }

    private sealed record Defeat;
}
