/*
 * Shows the title and price of one VIP subscription and passes its id to the purchase manager. The
 * screen listens for purchases and restores from its creation to its destruction, so the two
 * subscriptions in OnCreated must stay matched by those in OnDestroyed.
 */
namespace UI.Legacy;

public interface ISubscriptionPopup : IScreen;

/// <summary>Sells the weekly or the monthly VIP subscription, and closes when either is bought or restored.</summary>
public sealed class SubscriptionPopup : UIScreen, ISubscriptionPopup
{
    [Authored] internal Label _priceText = null!;
    [Authored] internal Label _productText = null!;

    [Inject] private readonly IapPurchaseManager _iapPurchaseManager = null!;

    public override ScreenType ScreenType => ScreenType.Panel;

    /// <summary>
    /// Price, title and purchase all ask here, so what is shown and what is bought follow the same
    /// config flag.
    /// </summary>
    public static string GetSubProductID() =>
        RemoteConfigLoader.NoAdsVIPSubscriptionConfig.IsWeekly ? NoAdsProducts.WeeklyVip : NoAdsProducts.MonthlyVip;

    public void Purchase() => _iapPurchaseManager.Purchase(GetSubProductID());

    public void Close() => UI_Close();

    public void OnEulaClicked() => App.OpenUrl(ZentarSettings.PrivacyPolicyUrl);

    public void OnTermsClicked() => App.OpenUrl(ZentarSettings.TermsOfUseUrl);

    protected override void OnCreated()
    {
        _iapPurchaseManager.OnPurchaseComplete += OnPurchased;
        _iapPurchaseManager.OnRestored += OnPurchased;
    }

    protected override void OnOpening()
    {
        _priceText.Text = _iapPurchaseManager.GetProductPriceText(GetSubProductID());
        _productText.Text = LocaHelper.GetText(PurchaseBox.TitleKey(GetSubProductID()));
    }

    protected override void OnDestroyed()
    {
        _iapPurchaseManager.OnPurchaseComplete -= OnPurchased;
        _iapPurchaseManager.OnRestored -= OnPurchased;
    }

    private void OnPurchased(string bundleId)
    {
        // Other products' ids are ignored. The pattern takes in both ids before the && applies, so
        // IsStaying is required for either.
        if (IsStaying && bundleId is NoAdsProducts.WeeklyVip or NoAdsProducts.MonthlyVip) Close();
    }
}
