using Newtonsoft.Json;

namespace Zentar.Tessik.Internal;

/// <summary>One ad of the history, put together from its loading and its closing.</summary>
[JsonObject(MemberSerialization.OptIn)]
internal sealed class TessikAdData
{
    [JsonProperty] public string? Id;
    [JsonProperty] public string? Placement;
    [JsonProperty] public string? AdNetwork;
    [JsonProperty] public double? Cpm;
    [JsonProperty] public string? CreativeId;
    [JsonProperty] public string? ReviewCreativeId;
    [JsonProperty] public bool IsShown;
    [JsonProperty] public bool? IsClicked;
    [JsonProperty] public int? Duration;
    [JsonProperty] public bool? IsSkipped;
    [JsonProperty] public string? Date;

    /// <summary>What is known stays; only the date and whether it was shown follow the newer record.</summary>
    public void Update(TessikAdData newer)
    {
        AdNetwork ??= newer.AdNetwork;
        Cpm ??= newer.Cpm;
        CreativeId ??= newer.CreativeId;
        ReviewCreativeId ??= newer.ReviewCreativeId;
        IsClicked ??= newer.IsClicked;
        Duration ??= newer.Duration;
        IsSkipped ??= newer.IsSkipped;
        (Date, IsShown) = (newer.Date, newer.IsShown);
    }

    public TokenObject ToDictionary() => new()
    {
        { "placement", Placement ?? "" }, { "crea_id", CreativeId }, { "review_crea_id", ReviewCreativeId },
        { "ad_network", AdNetwork }, { "cpm", Cpm }, { "date", Date }, { "duration", Duration },
        { "is_shown", IsShown }, { "is_clicked", IsClicked }, { "is_skipped", IsSkipped },
    };
}

/// <summary>An amount for interstitials and one for rewarded videos.</summary>
internal sealed class TessikAdsAmount
{
    [JsonProperty] public double FsAmount;
    [JsonProperty] public double RvAmount;
}

/// <summary>The campaign that brought the player.</summary>
internal sealed class TessikAttributionData
{
    [JsonProperty] public string? Network;
    [JsonProperty] public string? Campaign;
    [JsonProperty] public string? CostType;
    [JsonProperty] public double? CostAmount;
    [JsonProperty] public string? CostCurrency;

    public TokenObject ToDictionary() => new()
    {
        { "network", Network }, { "campaign", Campaign }, { "cost_type", CostType }, { "cost_amount", CostAmount },
        { "cost_currency", CostCurrency },
    };
}
