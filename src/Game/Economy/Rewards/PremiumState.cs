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

    /// <summary>At start-up: follows the dates of a limited period, then honours a permanent reward.</summary>
    public void Restore()
    {
        CheckNoAdsExpiration();
        if (Purchases.GetNonConsumableRewards<NoAdsReward>().Any(reward => !reward.IsLimitedTime))
            ZentarKit.EnablePremium();
    }

    public void Grant(NoAdsReward reward)
    {
        if (reward.IsVip)
        {
            // The end of a bought period would also end this permanent one.
            var ads = data.Get<AdDataContainer>();
            (ads.IsVip, ads.VipEndUtc) = (true, null);
        }

        if (!reward.IsLimitedTime) Purchases.OnFullNoAdsPurchased();
        else if (AdsController.instance.HasNoAdsForGood) return;
        else Purchases.RegisterTimeLimitedPremium(reward.Amount);

        ZentarKit.EnablePremium();
        ZentarLog.LogDebug(SdkModule.IAP, "RewardManager", $"Premium true. limited: {reward.IsLimitedTime}");
    }

    private void CheckNoAdsExpiration()
    {
        // The dates decide each time anew: a wrong clock may have ended a period that still runs, and the flag does not
        // follow the save to another device.
        var isRunning = Purchases.NoAdsDaysLeft >= 1;
        if (isRunning) ZentarKit.EnablePremium();
        if (isRunning == IsLimited) return;

        Purchases.IsLimitedTimePremium = isRunning;
        if (isRunning) return;

        ZentarKit.DisablePremium();
        ZentarLog.LogDebug(SdkModule.IAP, "PurchaseResult", "Limited time no ads expired");
    }
}
