using Meta.SkinsOffer;

namespace Grimhold.Store;

/// <summary>
/// Sells several skins in one bundle with gems, coins and ad removal. What the player has already is made up for in
/// gems. It ends permanently once it is bought, or once all its skins are owned.
/// </summary>
public sealed class SkinsOfferHandler : IInitializableAfterAll, IDisposable
{
    public const string ProductId = "com.zentar.grimhold.offerskins";

    [Inject] private readonly UIManager _uiManager = null!;
    [Inject] private readonly IapPurchaseManager _iapPurchaseManager = null!;
    [Inject] private readonly PurchasePayer _payer = null!;

    private readonly CancellationTokenSource _lifetime = new();

    private IDisposable? _payout;

    /// <summary>The items from before the purchase: after it, the bundle's own skins would count as owned.</summary>
    private OfferData[]? _currentOffers;

    public static OfferSkinsConfig Config => ConfigManager.Instance.Get<OfferSkinsConfig>();

    public static OffersDataContainer Data => DataManager.Instance.Get<OffersDataContainer>();

    public bool IsInited { get; private set; }

    public bool IsAvailable { get; private set; }

    /// <summary>The keys of its skins; none if the store lacks the product.</summary>
    public static List<string> GetRewardSkins() => IapPurchaseButton.TryGetProduct(ProductId, out var product)
        ? [.. product.GetRewards<SkinReward>().Select(reward => reward.SkinKey)]
        : [];

    public static bool HasAllOfferSkins() =>
        GetRewardSkins().TrueForAll(ShopSkinsController.SkinProgressData.IsSkinUnlocked);

    public static OfferData[] GetOffers()
    {
        var keys = GetRewardSkins();
        var gems = Config.GemsAmount + ShopSkinsController.instance.shopSkins
            .Where(skin => skin.isPurchased && keys.Contains(skin.key)).Sum(skin => (long)skin.GemsPrice);
        var coins = new OfferData(
            SpecialOfferItemType.Coins, SpecialOfferController.GetBigCoinPacks(Config.CoinsPacksAmount));

        return AdsController.instance.isAdsEnabled
            ? [new(SpecialOfferItemType.Gems, gems), new(SpecialOfferItemType.NoAds, 1), coins]
            : [new(SpecialOfferItemType.Gems, gems + Config.NoAdsCompensation), coins];
    }

    public void OnAllInitFinished()
    {
        _payout = _payer.Register(ProductId, _ => Deliver(_currentOffers ?? GetOffers(), isRestoration: false));
        _iapPurchaseManager.OnRestored += OnRestored;
        SetUp().Forget();
    }

    public void ShowScreen()
    {
        _currentOffers = GetOffers();
        _uiManager.TryOpen<ISkinsOfferScreen>(
            new SkinsOfferScreenProperties(_currentOffers, GetRewardSkins(), ProductId));
    }

    /// <summary>Hands the turn to the other offer.</summary>
    public void HandleTimerComplete()
    {
        if (!IsAvailable) return;

        _uiManager.TryClose<ISkinsOfferScreen>();
        Data.IsSkinsOfferActive = !Data.IsSkinsOfferActive;
    }

    public void OnSkinPurchased()
    {
        if (HasAllOfferSkins()) Finish();
    }

    public void Dispose()
    {
        _lifetime.Cancel();
        _payout?.Dispose();
        _iapPurchaseManager.OnRestored -= OnRestored;
    }

    private async Task SetUp()
    {
        await Wait.Until(static () => ShopSkinsController.instance is not null, _lifetime.Token);
        IsAvailable = Config.IsEnabled && !HasAllOfferSkins()
            && !DataManager.Instance.Get<PurchaseData>().IsProductPurchased(ProductId);
        IsInited = true;

        // For a purchase that an earlier run left unpaid.
        await Wait.Until(static () => WorldsController.IsInitialized, _lifetime.Token);
        if (IsAvailable) _currentOffers ??= GetOffers();
    }

    private void OnRestored(string bundleId)
    {
        if (bundleId == ProductId) Deliver(GetOffers(), isRestoration: true);
    }

    private void Deliver(OfferData[] items, bool isRestoration)
    {
        SpecialOfferController.ApplyOfferDatas(items, ProductId, isRestoration);
        Finish();
    }

    private void Finish()
    {
        if (!IsAvailable) return;

        // First, or the end of the turn would flip it.
        IsAvailable = false;
        SpecialOfferController.instance.Finish();
        _uiManager.TryClose<ISkinsOfferScreen>();
    }
}
