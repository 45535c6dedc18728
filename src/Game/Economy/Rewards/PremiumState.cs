using R3;

namespace Grimhold.Economy;

/// <summary>
/// Keeps the SDK's premium mode, which switches forced ads off, in step with the no-ads rewards owned.
/// </summary>
internal sealed class PremiumState(DataManager data) : IDisposable
{
    private readonly ReactiveProperty<bool> _isPremium = new(ZentarKit.IsPremium());

    public ReadOnlyReactiveProperty<bool> IsOn => _isPremium;

    public bool IsLimited => Purchases.IsLimitedTimePremium;

    private PurchaseData Purchases => data.Get<PurchaseData>();

    /// <summary>At start-up: ends a period that has run out, then honours a permanent reward.</summary>
    public void Restore()
    {
        CheckNoAdsExpiration();
        if (Purchases.GetNonConsumableRewards<NoAdsReward>().Any(reward => !reward.IsLimitedTime)) SetPremium(true);
    }

    public void Grant(NoAdsReward reward)
    {
        if (reward.IsVip) data.Get<AdDataContainer>().IsVip = true;
        if (_isPremium.Value && !IsLimited) return;

        if (reward.IsLimitedTime) Purchases.RegisterTimeLimitedPremium(reward.Amount);
        else Purchases.OnFullNoAdsPurchased();
        SetPremium(true);
        ZentarLog.LogDebug(SdkModule.IAP, "RewardManager", $"Premium true. limited: {reward.IsLimitedTime}");
    }

    public void Dispose() => _isPremium.Dispose();

    private void CheckNoAdsExpiration()
    {
        if (!IsLimited || Purchases.NoAdsDaysLeft >= 1) return;

        SetPremium(false);
        Purchases.IsLimitedTimePremium = false;
        ZentarLog.LogDebug(SdkModule.IAP, "PurchaseResult", "Limited time no ads expired");
    }

    private void SetPremium(bool enabled)
    {
        if (enabled) ZentarKit.EnablePremium();
        else ZentarKit.DisablePremium();
        _isPremium.Value = enabled;
    }
}
