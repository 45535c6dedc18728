using Newtonsoft.Json;

namespace Meta.SkinsOffer;

/// <summary>Which offer has its turn.</summary>
public sealed class OffersDataContainer : DataContainer
{
    [JsonProperty("is_skins_offer_active")] private bool _isSkinsOfferActive = true;
    [JsonProperty("no_ads_offer_delivered")] private bool _hasDeliveredNoAdsOffer;

    public bool IsSkinsOfferActive { get => _isSkinsOfferActive; set => Set(ref _isSkinsOfferActive, value); }

    /// <summary>The special offer with ad removal has given its skin: a restore gives no further one.</summary>
    public bool HasDeliveredNoAdsOffer
    {
        get => _hasDeliveredNoAdsOffer;
        set => Set(ref _hasDeliveredNoAdsOffer, value);
    }
}
