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
        Assert.Same(load, Scenes.Load("Core"));
        Assert.Equal((0, 0f), (_diary.Count, Scenes.Progress));
        _stage.Await(load);

        Assert.Equal(["core.Update", "core.Disabled", "core.Gone", "core.Wake", "core.Enabled"], _diary);
        Assert.Equal(["Between", "Core"], activated);
        Assert.True(survivor.IsActive);
        Assert.Equal((1f, 1f), (Time.ScaleInForce, Scenes.Progress));
    }

    [Fact]
    public void A_load_that_fails_leaves_the_scene_running_and_blocks_no_later_one()
    {
        Scenes.Register("Broken", static _ => throw new IOException());

        var broken = Scenes.Load("Broken");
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

        _stage.Step(1, dt: 0.8);

        Assert.Equal((Time.FrameLength, Time.FrameLength), (Time.Delta, Time.RealDelta));
        Assert.Equal(0.8, Time.Real.Seconds - before, 6);
    }
}
