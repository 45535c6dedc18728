/*
 * Registers the league services in the given container, taking the presence of LeagueManager as
 * the sign that the whole set is there.
 */
namespace Grimhold.Meta;

/// <summary>Binds the services of the leagues.</summary>
public static class LeaguesInstaller
{
    public static void Install(Container container)
    {
        // Leaves a container that already has the manager untouched, so a repeated call binds
        // nothing twice.
        if (container.Has<LeagueManager>()) return;

        container.Bind<LeagueTierSkinsDatabase>().FromAsset(LeagueTierSkinsDatabase.AssetName);
        container.Bind<LeaguesBackendManager>().AsSelfAndInterfaces();
        container.BindService<LeagueManager>();
        container.BindService<LeagueStateHandler>();
        container.BindService<LeagueRewardsHandler>();
        container.BindService<LeagueScoreHandler>();
    }
}
