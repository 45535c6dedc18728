namespace Grimhold.Publisher;

/// <summary>Stand-in for the ads service: its signals are declared, and no ad fires them yet.</summary>
public static class ZKAdsManager
{
    public static void DeclareSignals(Container container)
    {
        container.DeclareSignal<RewardedAvailabilityChangedSignal>();
        container.DeclareSignal<AdShowSignal>();
        container.DeclareSignal<AdResultSignal>();
        container.DeclareSignal<AdRewardGrantedSignal>();
    }
}
