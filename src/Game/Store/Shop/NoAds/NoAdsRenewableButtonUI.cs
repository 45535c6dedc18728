/*
 * Switches in every frame between an offer with duration and price and a panel for players who are
 * VIP already. Texts that need a lookup are fetched on enabling, so a changed price or language
 * appears only after the object is enabled again.
 */
namespace Grimhold.Store;

/// <summary>Sells a VIP period, and counts it down while it runs. Who is a VIP for good has no use for one.</summary>
public sealed class NoAdsRenewableButtonUI : SceneComponent
{
    [Authored] public string _productID = "";
    [Authored] public SceneObject availableContent = null!, activeContent = null!;
    [Authored] public Label durationText = null!, priceText = null!, timeRemainingText = null!;

    [Inject] private readonly IapPurchaseManager _purchaseManager = null!;

    private string _timePattern = "";
    private string _ownedText = "";

    /// <summary>
    /// Either kind of VIP, permanent or renewable, blocks a purchase and hides the offer.
    /// </summary>
    private static bool IsVip => AdsController.instance is { isVIPActive: true } or { isRenewableVIPActive: true };

    public void PurchaseProduct()
    {
        if (!IsVip && !_purchaseManager.WaitingForPurchase) _purchaseManager.Purchase(_productID);
    }

    protected override void OnEnabled()
    {
        if (_productID == "") Log.Error("Missing product ID for NoAdsRenewableButtonUI");

        var days = RemoteConfigLoader.NoAdsVIPSubscriptionConfig.RenewableDurationDay;
        // Values below 2, so 1 but also 0, take the singular text.
        durationText.Text = LocaHelper.GetText(days < 2 ? "shop_vip_last_day" : "shop_vip_last_days", days);
        priceText.Text = _purchaseManager.GetProductPriceText(_productID);
        _timePattern = LocaHelper.GetText("remainingTime") + "\n{0}";
        _ownedText = LocaHelper.GetText("l_purchased").ToLowerInvariant();
    }

    protected override void OnUpdate()
    {
        var isVip = IsVip;
        availableContent.SetActive(!isVip);
        activeContent.SetActive(isVip);
        // The running period is tested first, so a player with both kinds of VIP sees the
        // countdown, and the owned text appears only without one.
        if (AdsController.instance.isRenewableVIPActive)
            timeRemainingText.SetUnitsLeft(AdsController.instance.GetRemainingRenewableVIPTime(), _timePattern);
        else if (isVip)
            timeRemainingText.Text = _ownedText;
    }
}
