namespace Grimhold.Economy;

/// <summary>Binds the services that grant and show rewards.</summary>
public static class RewardsInstaller
{
    public static void Install(Container container)
    {
        container.BindService<RewardManager>();
        container.BindService<RewardPresenter>();
    }
}
