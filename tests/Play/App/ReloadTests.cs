/*
 * Reloads and restarts the game at awkward moments and checks that it ends in one playable,
 * uncovered world. A reload announces itself, fades to a cover, hands over to a new project
 * container, goes through the loading scene and enters the core scene. Requests that come in
 * meanwhile must join or give way to the one that is running. IsCovered serves as the common check
 * that no cover is left behind.
 */
using R3;

namespace Grimhold.Tests;

public sealed class ReloadTests
{
    [Fact]
    public void A_reload_in_a_pause_fades_hands_over_and_builds_every_service_anew_once()
    {
        using var stage = TestGame.Boot();
        stage.Run(1);
        var old = Project.Container;
        var (began, handedOver, reloads) = (0.0, 0.0, 0);
        var entered = new List<string>();
        Scenes.Activated.Subscribe(scene => entered.Add(scene.Name));
        // Asks for another reload from inside the announcement. The counter must still end at 1,
        // as it would without this call.
        ApplicationState.WillReloadGame += () =>
        {
            (began, reloads) = (Time.Real.Seconds, reloads + 1);
            ApplicationState.ReloadGame();
        };
        // The old services must still exist at the hand-over. If they don't, the -1 pushes the
        // difference out of the expected range.
        ApplicationState.OnGameReloaded += () => handedOver = old.IsDisposed ? -1 : Time.Real.Seconds;
        // With game time stopped, the fade can finish only if it runs on real time.
        Time.Scale = 0;

        stage.Await(Task.WhenAll(ApplicationState.ReloadGameAsync(), ApplicationState.ReloadGameAsync()));
        stage.RunUntilInCoreScene();

        Assert.Equal(1, reloads);
        Assert.InRange(handedOver - began, 0.29, 0.32);
        Assert.Equal(["LoadingUiScene", "SampleScene"], entered);
        Assert.True(old.IsDisposed);
        Assert.Same(Project.Container, SceneContextHelper.GetContainerFor(SceneContextType.Project));
        Assert.Equal(GameMode.Story, GameModeController.currentGameMode);
        Assert.False(IsCovered());

        var before = TrustedTime.Timestamp;
        stage.Run(10);
        // If the old clock were still ticking beside the new one, ten seconds would count as more
        // than ten.
        Assert.Equal(10, TrustedTime.Timestamp - before);
    }

    [Fact]
    public void A_reload_at_any_moment_of_the_start_ends_in_a_playable_world()
    {
        // Tries frames 1, 4, 7 and so on up to 79, each with a game of its own, so that the reload
        // cuts into the start at many different points.
        for (var frame = 1; frame < 80; frame += 3)
        {
            using var stage = TestGame.Launch();
            stage.Step(frame);

            stage.Await(ApplicationState.ReloadGameAsync());

            stage.RunUntil(() => !GameController.isOnLoading, 3);
            Assert.False(IsCovered());
        }
    }

    [Fact]
    public void A_restart_at_any_moment_of_a_reload_ends_in_a_playable_world()
    {
        using var stage = Enter();
        for (var frame = 0; frame < 26; frame++)
        {
            var reload = ApplicationState.ReloadGameAsync();
            stage.Step(frame);
            // Between two worlds there is no controller, and the frame then passes without a
            // restart.
            GameController.instance?.Restart();
            stage.Await(reload);
            stage.RunUntilPlayable();

            Assert.False(IsCovered());
        }
    }

    [Fact]
    public void A_restart_at_the_moment_of_the_hand_over_leaves_the_way_into_the_core_scene_to_the_reload()
    {
        using var stage = TestGame.Boot();
        var scenes = TestGame.Service<GameSceneManager>();
        // Requests the core scene just as the reload hands over, as a restart would. Two entries
        // would mean that the world was built twice.
        ApplicationState.OnGameReloaded += () => scenes.Activate(SceneType.Core).Forget();
        var entries = 0;
        Scenes.Activated.Subscribe(scene => entries += scene.Name == SceneNames.Core ? 1 : 0);

        stage.Await(ApplicationState.ReloadGameAsync());
        stage.RunUntilPlayable();

        Assert.Equal(1, entries);
    }

    [Fact]
    public void A_screen_that_closes_on_a_restart_stays_until_the_next_world_stands()
    {
        using var stage = Enter();
        TestGame.Service<UIManager>().Open<ILoadingPopup>();
        // The popup is looked up among the kept objects, which outlive a scene change; otherwise
        // it would vanish with the old world.
        var screen = Scenes.Kept.FindAll<UIScreenBase>().Single(open => open is ILoadingPopup);
        screen.Object.Add<CloseScreenOnWorldRestart>();

        GameController.instance.Restart();
        stage.RunUntil(() => Scenes.Active.Name == SceneNames.LoadingUi);
        Assert.True(screen.IsStaying);

        stage.RunUntilPlayable();
        Assert.False(screen.IsStaying);
    }

    [Fact]
    public void A_reload_that_fails_takes_its_cover_away_and_can_be_tried_again()
    {
        using var stage = TestGame.Boot();
        // Replaces the builder of the core scene with one that throws, so the reload fails after
        // its cover has gone up.
        Scenes.Register(SceneNames.Core, _ => throw new IOException("Broken scene"));

        Assert.Throws<IOException>(() => stage.Await(ApplicationState.ReloadGameAsync()));
        Assert.False(IsCovered());

        // The real builder has to be back before the second attempt, which shows that the failure
        // left no reload marked as running.
        Scenes.Register(SceneNames.Core, Content.GameScenes.BuildCore);
        stage.Await(ApplicationState.ReloadGameAsync());
        stage.RunUntilInCoreScene(1);
    }

    [Fact]
    public void Observers_of_the_focus_come_before_those_that_must_be_last()
    {
        using var stage = TestGame.Boot();
        var told = new List<string>();
        // The late observer subscribes first on purpose, so the expected order can't come from the
        // order of subscription. Skip(1) drops the current value that is sent on subscribing.
        ApplicationState.PostHasFocus.Skip(1).Subscribe(hasFocus => told.Add($"last {hasFocus}"));
        ApplicationState.HasFocus.Skip(1).Subscribe(hasFocus => told.Add($"first {hasFocus}"));

        stage.Suspend(TimeSpan.FromSeconds(1));

        Assert.Equal(["first False", "last False", "first True", "last True"], told);
    }

    /// <summary>
    /// The cover is an object among the kept ones, recognised by its name alone.
    /// </summary>
    private static bool IsCovered() => Scenes.Kept.Objects.Any(survivor => survivor.Name == ApplicationState.FaderName);
}
