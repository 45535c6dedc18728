/*
 * Maps the authored ads type to a product id and passes it to NoAdsButtonUI, which starts the
 * purchase and shows price or ownership.
 */
namespace Grimhold.Store;

/// <summary>Sells a product that removes ads permanently. <see cref="ShopPayouts"/> pays its bonus.</summary>
public sealed class NoAdsButton : SceneComponent
{
    [Authored] public AdsType adsType;
    [Authored] public NoAdsButtonUI noAdsButtonUI = null!;

    public enum AdsType
    {
        Forced = 0,
        All = 1,
        SkipItsVip = 2,
        GemsVip = 3,
    }

    public static string GetProductByAdsType(AdsType type) => type switch
    {
        AdsType.Forced => NoAdsProducts.Simple,
        AdsType.All => ConfigManager.Instance.Get<GemsRVConfig>() is { IsNoAdsVIPVariantEnabled: true } variant
            ? variant.NoAdsVIPProductId
            : NoAdsProducts.Vip,
        AdsType.SkipItsVip => NoAdsProducts.WithSkipIts,
        AdsType.GemsVip => NoAdsProducts.WithGems,
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
    };

    /// <summary>
    /// Looked up on first use and then kept, so a later change of type or config does not reach
    /// this instance.
    /// </summary>
    private string ProductId => field ??= GetProductByAdsType(adsType);

    public void PurchaseProduct() => noAdsButtonUI.PurchaseProduct(ProductId);

    /// <summary>
    /// The VIP product counts as owned only by VIP status, so a player whose ads are merely off can
    /// still buy it; the other types count as owned once ads are off.
    /// </summary>
    protected override void OnUpdate() => noAdsButtonUI.UpdateButton(
        ProductId, adsType == AdsType.All ? AdsController.instance.isVIP : !AdsController.instance.isAdsEnabled);
}
