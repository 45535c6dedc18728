/*
 * Describes each way of paying as a small record that can produce a purchase option and, from it,
 * the request a handler needs to build a button. GetOption wraps the result of GetPurchaseOption
 * with the placement, the callback and the disable flag, so a subclass mostly supplies only the
 * option and that flag.
 */
namespace Grimhold.Economy;

/// <summary>An option that a template fixes, for a handler that builds its buttons by itself.</summary>
public abstract record PurchaseOptionData
{
    public List<RewardData> rewards = [];
    public bool ShowRewards;

    /// <summary>
    /// A new list on each read: adding to it does not change the rewards field.
    /// </summary>
    public List<RewardData> Rewards => [.. rewards];

    public AnalyticsPlacement AnalyticsPlacement { get; set; }

    protected virtual bool DisableWhenNotEnough => false;

    public abstract PurchaseOption GetPurchaseOption();

    public virtual PurchaseOptionRequest GetOption(Action? onPurchaseComplete) =>
        new(GetPurchaseOption(), AnalyticsPlacement, onPurchaseComplete, DisableWhenNotEnough: DisableWhenNotEnough);
}

public sealed record CurrencyPurchaseOptionData(CurrencyType type, uint cost) : PurchaseOptionData
{
    protected override bool DisableWhenNotEnough => true;

    /// <summary>
    /// The enum name serves as identifier, and cost takes no part in equality. Prices of 100 and
    /// 200 in one currency are therefore equal options, and a handler registers only the first.
    /// </summary>
    public override PurchaseOption GetPurchaseOption() => new(PurchaseType.Currency, type.ToString(), cost);
}

public sealed record LootPurchaseOptionData(LootType type, uint cost) : PurchaseOptionData
{
    protected override bool DisableWhenNotEnough => true;

    public override PurchaseOption GetPurchaseOption() => new(PurchaseType.Loot, type.ToString(), cost);
}

/// <param name="type">The id of the shard.</param>
public sealed record ShardPurchaseOptionData(string? type, uint cost) : PurchaseOptionData
{
    public override PurchaseOption GetPurchaseOption() => new(PurchaseType.Shard, type, cost);
}

public sealed record IapPurchaseOptionData(string? bundleIdentifier) : PurchaseOptionData
{
    public override PurchaseOption GetPurchaseOption() => new(PurchaseType.IAP, bundleIdentifier);
}

public sealed record FreePurchaseOptionData : PurchaseOptionData
{
    public override PurchaseOption GetPurchaseOption() => new(PurchaseType.Free);
}

public sealed record RewardedVideoPurchaseOptionData(AdsPlacementType adsPlacementType) : PurchaseOptionData
{
    protected override bool DisableWhenNotEnough => true;

    public override PurchaseOption GetPurchaseOption() => new(PurchaseType.RewardedVideo);

    /// <summary>
    /// A video option has no room for the ad placement, so it is added to the request here;
    /// GetPurchaseOption alone loses it.
    /// </summary>
    public override PurchaseOptionRequest GetOption(Action? onPurchaseComplete) =>
        base.GetOption(onPurchaseComplete) with { AdsPlacementType = adsPlacementType };
}
