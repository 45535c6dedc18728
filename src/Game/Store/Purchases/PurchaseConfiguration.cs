using System.Diagnostics.CodeAnalysis;

namespace HelperSystems.IapSystem.Configuration;

/// <summary>The store's settings, and its list of products.</summary>
public sealed class PurchaseConfiguration : DeserializedConfiguration<PurchaseConfigDeserialized>
{
    /// <summary>Any purchase also grants the no-ads reward.</summary>
    public bool DisableAdsOnAnyPurchase;
}

/// <summary>The products on sale. Every list that it returns is in the order of the file.</summary>
public sealed class PurchaseConfigDeserialized
{
    private static readonly RewardIdentifier PermanentNoAds = new(RewardType.NoAds, bool.FalseString);

    [CdnJsonProvider("active_products"), CsvConverter(typeof(ProductConfigCsvConverter))]
    public DataDictionary<IAPProductConfig> ActiveProducts = new();

    /// <summary>Products that are bought once and restored, although none of their rewards says so.</summary>
    public List<string> NonConsumables = [];

    /// <summary>The subscriptions, and how many days one period of each lasts.</summary>
    public Dictionary<string, int> SubscriptionDays = [];

    public IAPProductConfig? GetByBundleId(string? bundleId) => GetByBundleId(bundleId, out var config) ? config : null;

    public bool GetByBundleId(string? bundleId, [NotNullWhen(true)] out IAPProductConfig? config) =>
        ActiveProducts.TryGetData(bundleId ?? "", out config);

    public PurchaseProductType GetProductType(IAPProductConfig product)
    {
        if (SubscriptionDays.ContainsKey(product.BundleId)) return PurchaseProductType.Subscription;

        return NonConsumables.Contains(product.BundleId) || product.NonConsumableRewards().Any()
            ? PurchaseProductType.NonConsumable
            : PurchaseProductType.Consumable;
    }

    public IEnumerable<IAPProductConfig> GetProductsContaining(RewardType rewardType) =>
        ActiveProducts.Where(product => product.HasReward(rewardType));

    public IEnumerable<IAPProductConfig> GetProductsContaining(RewardIdentifier identifier) =>
        ActiveProducts.Where(product => product.HasReward(identifier));

    public IEnumerable<IAPProductConfig> GetFilteredByReward(int totalRewardCount, RewardType rewardType) =>
        GetProductsContaining(rewardType).Where(product => product.RewardCount == totalRewardCount);

    public IEnumerable<IAPProductConfig> GetFilteredByReward(int totalRewardCount, RewardIdentifier identifier) =>
        GetProductsContaining(identifier).Where(product => product.RewardCount == totalRewardCount);

    /// <summary>The first product that sells ad removal and nothing else.</summary>
    public IAPProductConfig? GetNoAdsProduct() => GetFilteredByReward(1, PermanentNoAds).FirstOrDefault();
}
