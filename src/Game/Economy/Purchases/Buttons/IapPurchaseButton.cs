using System.Diagnostics.CodeAnalysis;
using HelperSystems.IapSystem.Configuration;
using R3;

namespace Grimhold.Economy;

/// <summary>Buys a product of the store, which grants its own rewards. Those of the button come on top.</summary>
public sealed class IapPurchaseButton : PurchaseButton
{
    [Authored] public IAPProductConfig? productConfig;

    [Inject] private readonly IapPurchaseManager _purchaseManager = null!;

    public override ReadOnlyReactiveProperty<bool> IsPurchasableReactive { get; } = AlwaysPurchasable;

    public override PurchaseOption PurchaseOption => new(PurchaseType.IAP, BundleId);

    private string BundleId => productConfig?.BundleId ?? "";

    public static bool TryGetProduct(string? bundleId, [NotNullWhen(true)] out IAPProductConfig? product) =>
        ConfigManager.Instance.Get<PurchaseConfiguration>().GetDeserialized().GetByBundleId(bundleId, out product);

    public static bool IsBundleIdValid(string? bundleId) => TryGetProduct(bundleId, out _);

    protected override void OnInitialized(PurchaseButtonData data)
    {
        if (!TryGetProduct(data.Option.Identifier, out var product))
        {
            Log.Error($"Couldn't initialize iap button! Bundle:{data.Option.Identifier}", this);
            return;
        }

        productConfig = product;
        RefreshButtonText();
    }

    protected override void OnEnabled() => RefreshButtonText();

    // The token is not used: the store may still take the money after the button is gone.
    protected override async Task<bool> TryPurchase(CancellationToken token) => productConfig is not null
        && (await _purchaseManager.PurchaseAsync(BundleId, analyticsPlacement, showRewardCards)).IsSuccessful;

    protected override void RefreshButtonText()
    {
        if (!string.IsNullOrWhiteSpace(BundleId)) SetButtonTextInternal(_purchaseManager.GetProductPriceText(BundleId));
    }
}
