namespace Grimhold.Base;

/// <summary>Binds the services of the base that outlive the core scene.</summary>
public static class GlobalBaseElementsInstaller
{
    public static void Install(Container container)
    {
        // The upgrade buttons that subscribe to these signals belong to the core scene, not to the yard.
        BaseTutorialSignals.Declare(container);
        container.BindService<BaseBotReplacer>();
        container.BindService<NakamaBaseAttackDefendProvider>();
        container.BindService<BaseSyncHandler>();
        container.BindService<BaseDefenceRevengeHandler>();
        container.BindService<BaseUpgradeHandler>();
        container.BindService<BaseUpgradeQueue>();
        container.BindService<BaseMultiplierUtil>();
        container.BindService<BaseNotificationsHandler>();
        container.BindService<BaseUpgradesTrackingHandler>();
        container.BindService<BaseAttackViewController>();
        container.BindService<BaseInvasionHandler>();
        container.BindService<BaseAttackTracking>();
        container.BindService<BaseTutorialTrackingHandler>();
    }
}
