/*
 * Plays restarts and reloads of the running game on a simulated stage and checks what outlives
 * them. Each test enters the game anew, asks for a restart through GameController, the stage or
 * ApplicationState, and lets the stage run before it looks at the result. A restart replaces
 * GameController.instance, so controllers are fetched again afterwards instead of being kept in a
 * local.
 */
using R3;

namespace Grimhold.Tests;

public sealed class RestartTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Restarts_asked_for_at_once_or_while_loading_build_the_scene_once(bool withBar)
    {
        using var stage = Enter();
        var old = GameController.instance;
        old.asyncScenesLoading = withBar;
        var coreLoads = 0;
        Scenes.Activated.Subscribe(scene => coreLoads += scene.Name == SceneNames.Core ? 1 : 0);
        // Makes the old controller ask for a restart from inside its own leaving event, so
        // requests also arrive while one is being handled.
        GameController.OnPreRestart += old.Restart;

        old.Leave();
        old.Restart();
        stage.RunUntil(() => GameController.instance is { } next && next != old);
        // The new controller exists but the loading menu is still up, so this request falls into
        // the loading itself and must not add a second core load.
        GameController.instance.Restart();
        Assert.True(Scenes.Find<CanvasTop>(includeInactive: true)!.loadingMenu.IsActive);
        stage.RunUntilPlayable();
        stage.Run(1);

        Assert.Equal(1, coreLoads);
        Assert.False(Scenes.Find<CanvasTop>(includeInactive: true)!.loadingMenu.IsActive);
    }

    [Fact]
    public void A_restart_in_a_pause_keeps_rooms_and_counts_and_is_no_new_start_of_the_world()
    {
        using var stage = Enter();
        var hub = GameEventController.instance;
        hub.SendEvent(GameEvent.EnemyKill, 30);
        AllRooms[1].OpenRoom();
        TimeManager.Pause(this);

        var seconds = stage.RestartWorld();

        // The world was paused, so a restart that waited on paused time would not end within this
        // second.
        Assert.InRange(seconds, 0.5, 1);
        Assert.Equal(1, Time.ScaleInForce);
        Assert.Equal([true, true, false], AllRooms[..3].Select(room => room.IsOpen));
        Assert.Equal(30, CountOf(GameEvent.EnemyKill));
        // Still 1 from the first entry; a restart that sent LevelStart again would give 2.
        Assert.Equal(1, GameEventController.instance.GetValue(GameEvent.LevelStart));
    }

    [Fact]
    public void A_reload_puts_the_world_away_and_comes_back_into_the_saved_mode()
    {
        using var stage = Enter();
        var leavings = 0;
        GameController.OnPreRestart += () => leavings++;
        GameModeController.GoToBaseMode();
        stage.Await(DataManager.Instance.SaveNextFrameAsync());

        stage.Await(ApplicationState.ReloadGameAsync());
        stage.RunUntilPlayable();

        Assert.Equal(1, leavings);
        Assert.Equal((true, "Base"), (GameModeController.isInBaseMode, Levels.currentWorld!.worldName));
    }
}
