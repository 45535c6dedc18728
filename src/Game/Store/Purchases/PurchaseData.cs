using Newtonsoft.Json;

namespace HelperSystems.DataSystem.LocalSave.Containers;

/// <summary>What the player has bought, what he owns permanently, and for how long his ads are off.</summary>
public sealed class PurchaseData : DataContainer
{
    private static readonly RewardIdentifier LimitedNoAds = new(RewardType.NoAds, bool.TrueString);

    [JsonProperty("limited_premium_save")] private TimeLimitedNoAdsData? _limitedNoAdsData;
    [JsonProperty("iap_save_datas")] private List<IAPSaveData> _iapSaveDatas = [];
    [JsonProperty("non_consumables")] private List<RewardData> _nonConsumablesPurchased = [];
    [JsonProperty("is_limited_premium")] private bool _isLimitedTimePremium;

    /// <summary>The skip-its in all recorded purchases.</summary>
    [JsonProperty("skipits_purchased")]
    public int TotalSkipitsPurchased { get; set; }

    public bool IsLimitedTimePremium { get => _isLimitedTimePremium; set => Set(ref _isLimitedTimePremium, value); }

    /// <summary>To the nearest whole day, and never negative.</summary>
    public int NoAdsDaysLeft => _limitedNoAdsData is { } period
        ? (int)Math.Round(Math.Max(0, period.Days - (Time.Device.GetUtcNow() - period.PurchaseTimeUtc).TotalDays))
        : 0;

    /// <summary>Whether a reward has turned the ads off, permanently or for a period that still runs.</summary>
    public bool HasNoAds => PermanentNoAds is not null || (IsLimitedTimePremium && NoAdsDaysLeft > 0);

    private NoAdsReward? PermanentNoAds => GetNonConsumableRewards<NoAdsReward>().FirstOrDefault();

    /// <summary>Rewards that were won do not count. They are on record too, such as the shards of a free box.</summary>
    private bool HasPurchases => AnyProductPurchased() || HasNoAds;

    public void ProductPurchased(IAPSaveData saveData)
    {
        _iapSaveDatas.Add(saveData);
        foreach (var reward in saveData.ProductConfig.AllRewards)
        {
            AddNonConsumable(reward);
            if (reward is CurrencyReward { CurrencyType: CurrencyType.SkipIts }) TotalSkipitsPurchased += reward.Amount;
        }

        SetDirty();
    }

    public bool AnyProductPurchased() => _iapSaveDatas.Count > 0;

    public bool IsProductPurchased(string bundleId) => GetPurchasesOf(bundleId).Any();

    public IEnumerable<IAPSaveData> GetPurchasesOf(string bundleId) =>
        _iapSaveDatas.Where(entry => entry.ProductConfig.BundleId == bundleId);

    public IEnumerable<IAPSaveData> GetPurchasesWith(RewardIdentifier identifier) =>
        _iapSaveDatas.Where(entry => entry.ProductConfig.HasReward(identifier));

    public bool HasPurchaseWithTransactionId(string? transactionId) =>
        !string.IsNullOrWhiteSpace(transactionId)
        && _iapSaveDatas.Exists(entry => entry.TransactionId == transactionId);

    /// <summary>Keeps each reward once, and no consumable one.</summary>
    public void AddNonConsumable(RewardData rewardData)
    {
        if (rewardData.ProductType != PurchaseProductType.NonConsumable) return;
        if (IsNonConsumablePurchased(rewardData.RewardIdentifier)) return;

        _nonConsumablesPurchased.Add(rewardData);
        SetDirty();
    }

    public bool IsNonConsumablePurchased(RewardIdentifier identifier) =>
        _nonConsumablesPurchased.Exists(reward => reward.IsIdentifiedBy(identifier));

    public IEnumerable<T> GetNonConsumableRewards<T>() where T : RewardData => _nonConsumablesPurchased.OfType<T>();

    public IEnumerable<T> GetNonConsumableRewards<T>(RewardIdentifier identifier) where T : RewardData =>
        GetNonConsumableRewards<T>().Where(reward => reward.IsIdentifiedBy(identifier));

    /// <summary>Extends the running period, or begins one.</summary>
    public void RegisterTimeLimitedPremium(int days)
    {
        _limitedNoAdsData = NoAdsDaysLeft >= 1 && _limitedNoAdsData is { } running
            ? running with { Days = running.Days + days }
            : new(TimeExtensions.UtcNowUnixSeconds(), days);
        IsLimitedTimePremium = true;
    }

    public void OnFullNoAdsPurchased() => (_limitedNoAdsData, IsLimitedTimePremium) = (null, false);

    /// <summary>Only purchases take the place of purchases, and the longer time without ads stays.</summary>
    public override string GiveWay(string own, string other)
    {
        var (mine, copy) = (Read(own), Read(other));
        if (mine.HasPurchases && !copy.HasPurchases) return own;
        if (copy.PermanentNoAds is not null) return other;

        if (mine.PermanentNoAds is { } end)
        {
            copy.AddNonConsumable(end);
            copy.OnFullNoAdsPurchased();
        }
        else if (mine.NoAdsDaysLeft > copy.NoAdsDaysLeft)
        {
            (copy._limitedNoAdsData, copy._isLimitedTimePremium) = (mine._limitedNoAdsData, true);
        }
        else
        {
            return other;
        }

        return Json.Write(copy);
    }

    public override void OnLoaded()
    {
        // A reward of a kind that this version does not know is read as null.
        (_iapSaveDatas ??= []).RemoveAll(entry => entry?.ProductConfig is null);
        (_nonConsumablesPurchased ??= []).RemoveAll(reward => reward is null);
        if (!_isLimitedTimePremium || _limitedNoAdsData is not null) return;

        if (GetPurchasesWith(LimitedNoAds).OrderBy(entry => entry.PurchaseTimeUtcSecs).LastOrDefault() is { } last)
        {
            var days = last.ProductConfig.GetRewardsByIdentifier(LimitedNoAds).First().Amount;
            Set(ref _limitedNoAdsData, new TimeLimitedNoAdsData(last.PurchaseTimeUtcSecs, days));
        }
        else
        {
            _isLimitedTimePremium = false;
        }
    }

    private static PurchaseData Read(string document)
    {
        if (!Json.TryRead<PurchaseData>(document, out var copy)) return new();

        copy.OnLoaded();
        return copy;
    }
}

/// <summary>One purchase, with the product as it was configured at the time.</summary>
public sealed record IAPSaveData(
    [property: JsonProperty("product")] IAPProductConfig ProductConfig,
    [property: JsonProperty("transaction_id")] string? TransactionId,
    [property: JsonProperty("time_utc")] long PurchaseTimeUtcSecs)
{
    public DateTimeOffset PurchaseTimeUtc => PurchaseTimeUtcSecs.FromUnixTimeSeconds();
}

/// <summary>A period without ads.</summary>
public sealed record TimeLimitedNoAdsData(
    [property: JsonProperty("time_utc")] long PurchaseTimeUtcSecs, [property: JsonProperty("days")] int Days)
{
    public DateTimeOffset PurchaseTimeUtc => PurchaseTimeUtcSecs.FromUnixTimeSeconds();
}
