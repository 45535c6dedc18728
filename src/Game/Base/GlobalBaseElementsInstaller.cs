namespace Grimhold.Base;

/// <summary>Binds the services of the base that outlive the core scene.</summary>
public static class GlobalBaseElementsInstaller
{
    public static void Install(Container container)
    {
        container.BindService<BaseBotReplacer>();
        container.BindService<BaseUpgradeHandler>();
        container.BindService<BaseUpgradeQueue>();
        container.BindService<BaseMultiplierUtil>();
        container.BindService<BaseUpgradesTrackingHandler>();
    }
}
