/*
 * Checks what GameSceneManager does with scene requests that overlap, come early, repeat or fail.
 * Each test boots a game of its own, and the constructor records in _entered the names of the
 * scenes activated after that boot. The tests start one or more requests, let the stage run until
 * their tasks end and compare the record, so the order of entries is part of the expectation.
 */
using R3;

namespace Grimhold.Tests;

public sealed class SceneSwitchTests : IDisposable
{
    /// <summary>
    /// Must stay the first field: initializers run in order, and the service below is looked up in
    /// the game that Boot has started.
    /// </summary>
    private readonly Stage _stage = TestGame.Boot();
    private readonly GameSceneManager _manager = TestGame.Service<GameSceneManager>();
    private readonly List<string> _entered = [];

    public SceneSwitchTests() => Scenes.Activated.Subscribe(scene => _entered.Add(scene.Name));

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_restart_goes_through_the_transition_scene_and_a_second_request_ends_with_the_first()
    {
        var told = new List<SceneType>();
        // Skip(1) drops the current value that comes on subscribing. The transition scene must not
        // show up here, although it is in _entered.
        _manager.ActiveScene.Skip(1).Subscribe(told.Add);
        var (data, start) = (TestGame.Service<DataManager>(), TestGame.Service<InitializablesManager>());
        _stage.ExpectError("Double load call!");

        var first = _manager.Activate(SceneType.Core);
        Assert.Equal(0, _manager.LoadingPercentage);
        _stage.Await(_manager.Activate(SceneType.Core));

        Assert.True(first.IsCompletedSuccessfully);
        Assert.Equal(["LoadingUiScene", "SampleScene"], _entered);
        Assert.Equal([SceneType.Core], told);
        Assert.Same(Scenes.Active.Container, SceneContextHelper.GetContainerFor(SceneContextType.Latest));
        Assert.Same(data, TestGame.Service<DataManager>());
        Assert.NotSame(start, TestGame.Service<InitializablesManager>());
    }

    [Fact]
    public void A_scene_that_was_loaded_ahead_is_not_shown_until_it_is_asked_for()
    {
        _stage.Await(_manager.StartLoadingSceneAsync(SceneType.LoadingUi));
        Assert.Empty(_entered);

        _stage.Await(_manager.Activate(SceneType.LoadingUi));
        Assert.Equal(["LoadingUiScene"], _entered);
    }

    [Fact]
    public void A_scene_that_is_unloaded_is_built_anew_when_it_is_next_asked_for()
    {
        _stage.Await(_manager.Activate(SceneType.LoadingUi));
        _stage.Await(_manager.Unload(SceneType.LoadingUi));
        Assert.Equal(SceneType.None, _manager.ActiveScene.Value);
        Assert.False(_manager.Get(SceneType.LoadingUi).CheckIfLoaded());

        // Unloading a type that has no scene passes quietly, whereas Activate throws
        // KeyNotFoundException for the same 9 in a later test.
        _stage.Await(_manager.Unload((SceneType)9));
        _stage.Await(_manager.Activate(SceneType.LoadingUi));
        Assert.Equal(["LoadingUiScene", "LoadingUiScene"], _entered);
    }

    [Fact]
    public void Another_scene_is_refused_during_the_detour()
    {
        _stage.ExpectError("Tried to load Loader while loading for Core is in progress.");

        // The refusal is only logged: the refused task completes too, or WhenAll would throw or
        // not end.
        _stage.Await(Task.WhenAll(_manager.Activate(SceneType.Core), _manager.Activate(SceneType.Loader)));

        Assert.Equal(["LoadingUiScene", "SampleScene"], _entered);
    }

    [Fact]
    public void Outside_the_detour_another_scene_waits_for_its_turn()
    {
        // Core finds the transition scene already active and does not enter it a second time.
        _stage.Await(Task.WhenAll(_manager.Activate(SceneType.LoadingUi), _manager.Activate(SceneType.Core)));

        Assert.Equal(["LoadingUiScene", "SampleScene"], _entered);
        Assert.Equal(SceneType.Core, _manager.ActiveScene.Value);
    }

    [Fact]
    public void A_failed_activation_fails_its_task_and_holds_up_no_later_one()
    {
        Scenes.Register(SceneNames.Loader, _ => throw new IOException("Broken scene"));

        Assert.Throws<IOException>(() => _stage.Await(_manager.Activate(SceneType.Loader)));
        Assert.Throws<KeyNotFoundException>(() => _stage.Await(_manager.Activate((SceneType)9)));
        _stage.Await(_manager.Activate(SceneType.Core));

        Assert.Equal("SampleScene", _entered[^1]);
    }
}
