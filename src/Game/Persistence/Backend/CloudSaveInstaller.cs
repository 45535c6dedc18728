namespace Grimhold.Persistence;

/// <summary>Binds the side of the save system that faces the game server.</summary>
public static class CloudSaveInstaller
{
    public static void Install(Container container)
    {
        container.BindService<CloudSaveManager>();
        container.BindService<NakamaForcedUpdateHandler>();
        container.Bind<NakamaServer>();
    }
}
