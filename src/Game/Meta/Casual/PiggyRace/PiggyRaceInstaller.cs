/*
 * Registers the signals of the race, the asset with its bots and its services in one container,
 * from which the manager, the screens and the reminders have each other injected.
 */
namespace Grimhold.Meta;

/// <summary>Binds the services of the piggy race.</summary>
public static class PiggyRaceInstaller
{
    public static void Install(Container container)
    {
        PiggyRaceSignals.Install(container);
        // PiggyRaceManager reads the curves of this asset while it parses its config: without any,
        // no race can be run.
        container.Bind<PiggyRaceBotsDynamic>().FromAsset(PiggyRaceBotsDynamic.AssetName);
        container.BindService<PiggyRacePlayerAndBotsProfiles>();
        container.BindService<PiggyRaceManager>();
        container.BindService<PiggyRaceViewController>();
        container.BindService<PiggyRaceBotListHelperWithPlayerPrefs>();
        container.BindService<BotOpponentScoreBonusHandler>();
        container.BindService<PiggyRaceFakeBackend>();
        container.BindService<PiggyRaceAnalytics>();
        container.BindService<PiggyRaceNotificationsHandler>();
    }
}
