using Grimhold.Content;

namespace Grimhold.Tests;

/// <summary>The real game on a stage: <c>using var stage = TestGame.Boot();</c></summary>
public static class TestGame
{
    /// <summary>Starts the game and steps until the core scene runs and all its services have started.</summary>
    /// <param name="arrange">Runs before the first scene: set preferences, write saves, replace assets.</param>
    /// <param name="userFolder">The folder of an earlier stage that was given one, to start with its files.</param>
    public static Stage Boot(Action<Stage>? arrange = null, int seed = 1, string? userFolder = null)
    {
        var stage = Launch(arrange, seed, userFolder);
        stage.RunUntilInCoreScene();
        return stage;
    }

    /// <summary>Only opens the first scene.</summary>
    public static Stage Launch(Action<Stage>? arrange = null, int seed = 1, string? userFolder = null)
    {
        var stage = Stage.Prepare(seed, userFolder);
        GrimholdGame.Register();
        arrange?.Invoke(stage);
        GrimholdGame.Open();
        return stage;
    }

    /// <summary>Also for after a restart or a reload. Answers the seconds that it took.</summary>
    public static double RunUntilInCoreScene(this Stage stage, double limit = 20) => stage.RunUntil(
        () => !ApplicationState.IsReloading && Scenes.Progress >= 1 && Scenes.Active.Name == SceneNames.Core
            && Service<InitializablesManager>().AllInitFinished,
        limit);

    /// <summary>A service of the active scene or of the project.</summary>
    public static T Service<T>() => SceneContextHelper.ResolveUsingDi<T>(SceneContextType.Latest);
}
