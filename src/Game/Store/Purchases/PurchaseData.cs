using Newtonsoft.Json;

namespace HelperSystems.DataSystem.LocalSave.Containers;

/// <summary>What the player has bought, and whether his ads are off.</summary>
public sealed class PurchaseData : DataContainer
{
    [JsonProperty("limited_premium_save")] private TimeLimitedNoAdsData? _limitedNoAdsData;
    [JsonProperty("non_consumables")] private List<RewardData?> _nonConsumablesPurchased = [];
    [JsonProperty("is_limited_premium")] private bool _isLimitedTimePremium;

    public bool IsLimitedTimePremium { get => _isLimitedTimePremium; set => Set(ref _isLimitedTimePremium, value); }

    /// <summary>To the nearest whole day.</summary>
    public int NoAdsDaysLeft => _limitedNoAdsData is { } period
        ? (int)Math.Round(Math.Max(0, period.Days - (Time.Device.GetUtcNow() - period.PurchaseTimeUtc).TotalDays))
        : 0;

    public void AddNonConsumable(RewardData rewardData)
    {
        if (rewardData.ProductType != PurchaseProductType.NonConsumable) return;
        if (IsNonConsumablePurchased(rewardData.RewardIdentifier)) return;

        _nonConsumablesPurchased.Add(rewardData);
        SetDirty();
    }

    public bool IsNonConsumablePurchased(RewardIdentifier identifier) =>
        _nonConsumablesPurchased.Exists(reward => reward?.IsIdentifiedBy(identifier) == true);

    public IEnumerable<T> GetNonConsumableRewards<T>() where T : RewardData => _nonConsumablesPurchased.OfType<T>();

    /// <summary>Extends the running period, or begins one.</summary>
    public void RegisterTimeLimitedPremium(int days)
    {
        _limitedNoAdsData = NoAdsDaysLeft >= 1 && _limitedNoAdsData is { } running
            ? running with { Days = running.Days + days }
            : new(Time.Device.GetUtcNow().ToUnixTimeSeconds(), days);
        IsLimitedTimePremium = true;
    }

    public void OnFullNoAdsPurchased() => (_limitedNoAdsData, IsLimitedTimePremium) = (null, false);
}

/// <summary>A period without ads.</summary>
public sealed record TimeLimitedNoAdsData(
    [property: JsonProperty("time_utc")] long PurchaseTimeUtcSecs, [property: JsonProperty("days")] int Days)
{
    public DateTimeOffset PurchaseTimeUtc => DateTimeOffset.FromUnixTimeSeconds(PurchaseTimeUtcSecs);
}
