namespace Legacy.Shop.NoAds;

/// <summary>Buys the VIP variant of the no-ads product where that is on offer, otherwise the plain one.</summary>
public sealed class NoAdsVariantIdSetter : SceneComponent
{
    [Inject] private readonly IapPurchaseManager _purchaseManager = null!;

    public static string ProductId =>
        ConfigManager.Instance.Get<GemsRVConfig>() is { IsNoAdsVIPVariantEnabled: true } vip
            ? vip.NoAdsVIPProductId
            : NoAdsProducts.Simple;

    public void PurchaseProduct() => _purchaseManager.Purchase(ProductId);
}
