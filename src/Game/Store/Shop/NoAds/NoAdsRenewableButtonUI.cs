namespace Grimhold.Store;

/// <summary>Sells a VIP period, and counts it down while it runs.</summary>
public sealed class NoAdsRenewableButtonUI : SceneComponent
{
    [Authored] public string _productID = "";
    [Authored] public SceneObject availableContent = null!, activeContent = null!;
    [Authored] public Label durationText = null!, priceText = null!, timeRemainingText = null!;

    [Inject] private readonly IapPurchaseManager _purchaseManager = null!;

    private string _timePattern = "";

    public void PurchaseProduct()
    {
        if (!AdsController.instance.isRenewableVIPActive && !_purchaseManager.WaitingForPurchase)
            _purchaseManager.Purchase(_productID);
    }

    protected override void OnEnabled()
    {
        if (_productID == "") Log.Error("Missing product ID for NoAdsRenewableButtonUI");

        var days = RemoteConfigLoader.NoAdsVIPSubscriptionConfig.RenewableDurationDay;
        durationText.Text = LocaHelper.GetText(days < 2 ? "shop_vip_last_day" : "shop_vip_last_days", days);
        priceText.Text = _purchaseManager.GetProductPriceText(_productID);
        _timePattern = LocaHelper.GetText("remainingTime") + "\n{0}";
    }

    protected override void OnUpdate()
    {
        var isRunning = AdsController.instance.isRenewableVIPActive;
        availableContent.SetActive(!isRunning);
        activeContent.SetActive(isRunning);
        if (isRunning)
            timeRemainingText.SetUnitsLeft(AdsController.instance.GetRemainingRenewableVIPTime(), _timePattern);
    }
}
