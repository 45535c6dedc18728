using Grimhold.Content;

namespace Grimhold.Tests;

/// <summary>Gives a stage a loaded configuration and saved game, without the rest of the application.</summary>
public static class SavedGame
{
    /// <summary>Builds the project's container with these services, and steps until the save is loaded.</summary>
    public static DataManager LoadSavedGame(
        this Stage stage, Action<Container>? alsoInstall = null, double limit = 10)
    {
        var data = Begin(alsoInstall).Resolve<DataManager>();
        stage.RunUntil(() => data.InitFinished, limit);
        return data;
    }

    /// <summary>The same services, before their first frame.</summary>
    public static Container Begin(Action<Container>? alsoInstall = null)
    {
        if (LocalServer.Current is null) LocalServer.Start();
        Project.Install = container =>
        {
            container.InstallSignalBus();
            container.BindService<InitializablesManager>().CopyToScenes();
            container.BindService<ConfigManager>();
            container.BindService<ZentarKitInitWrapper>();
            DataInstaller.Install(container);
            container.BindService<RewardManager>();
            container.BindService<RandomRewardHandler>();
            CloudSaveInstaller.InstallConnection(container);
            container.Bind<FakeSignIn>().AsSelfAndInterfaces();

            // A new player's free ticket would be a change and an event that the test did not make.
            ZentarKit.GetItemOrDefault<SkipItsConfiguration>().IsEnabled = false;
            alsoInstall?.Invoke(container);
        };
        return Project.Container;
    }

    /// <summary>A container as the next start would load it.</summary>
    public static T Reread<T>(this T container) where T : DataContainer, new()
    {
        var loaded = new T();
        Json.Fill(loaded, Json.Write(container), JsonLists.Replace);
        loaded.OnLoaded();
        return loaded;
    }
}
