using Zentar.Nakama.Server;

namespace Grimhold.Persistence;

/// <summary>Binds the side of the save system that faces the game server.</summary>
public static class CloudSaveInstaller
{
    public static void Install(Container container)
    {
        InstallConnection(container);
        container.BindService<LoginFlowHandler>();
        container.BindService<KeptClaims>();
        container.BindService<NakamaForcedUpdateHandler>();
        container.Bind<IPlayGames>().To<TestAccountSignIn>();
        container.Bind<IDataConflictPrompt>().To<DataConflictPrompt>();
    }

    /// <summary>The part that shows nothing to the player.</summary>
    public static void InstallConnection(Container container)
    {
        container.BindService<CloudSaveManager>();
        container.Bind<NakamaCloudProvider>();
        container.Bind<NakamaServer>().FromFactory(_ => new NakamaServer(ServerSetup.Table));
    }
}
