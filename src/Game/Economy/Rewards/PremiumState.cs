namespace Grimhold.Economy;

/// <summary>
/// Keeps the SDK's premium mode, which switches forced ads off, in step with the no-ads rewards owned.
/// </summary>
internal sealed class PremiumState(DataManager data)
{
    /// <summary>The saved flag, which others set too. In a game without forced ads it can be off.</summary>
    public static bool IsOn => ZentarPremium.IsPremium();

    public bool IsLimited => Purchases.IsLimitedTimePremium;

    private PurchaseData Purchases => data.Get<PurchaseData>();

    /// <summary>At start-up: ends a period that has run out, then honours a permanent reward.</summary>
    public void Restore()
    {
        CheckNoAdsExpiration();
        if (Purchases.GetNonConsumableRewards<NoAdsReward>().Any(reward => !reward.IsLimitedTime))
            ZentarKit.EnablePremium();
    }

    public void Grant(NoAdsReward reward)
    {
        if (reward.IsVip) data.Get<AdDataContainer>().IsVip = true;
        if (!reward.IsLimitedTime) Purchases.OnFullNoAdsPurchased();
        else if (AdsController.instance.HasNoAdsForGood) return;
        else Purchases.RegisterTimeLimitedPremium(reward.Amount);

        ZentarKit.EnablePremium();
        ZentarLog.LogDebug(SdkModule.IAP, "RewardManager", $"Premium true. limited: {reward.IsLimitedTime}");
    }

    private void CheckNoAdsExpiration()
    {
        if (!IsLimited || Purchases.NoAdsDaysLeft >= 1) return;

        ZentarKit.DisablePremium();
        Purchases.IsLimitedTimePremium = false;
        ZentarLog.LogDebug(SdkModule.IAP, "PurchaseResult", "Limited time no ads expired");
    }
}
