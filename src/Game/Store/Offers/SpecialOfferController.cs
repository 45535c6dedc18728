namespace Grimhold.Store;

/// <summary>
/// Sells a bundle of gems, coins and one skin, with ad removal while the player still has ads. Each time its timer runs
/// out it draws another skin, and takes turns with the skins offer as long as that lasts.
/// </summary>
public sealed partial class SpecialOfferController : SceneService<SpecialOfferController>
{
    public const string PlainProductId = "spec_offer_gems_and_gold";

    private const string TargetSkinKey = "SpecialOfferTargetSkinKey";

    /// <summary>The skin that was shown when the last purchase of the offer began.</summary>
    private const string SoldSkinKey = "SpecialOfferSoldSkinKey";

    private const int CoinPacks = 2;

    /// <summary>The timer counts whole seconds, so a turn of one would be over as soon as it began.</summary>
    private const int ShortestTurn = 2;

    /// <summary>Switched on once the length of the current turn is known.</summary>
    [Authored] public HTimer.Timer lifetimeTimer = null!;

    /// <summary>Null until the menu is built.</summary>
    [Authored] public SpecialOfferButton? specialOfferButton;

    [Inject] private readonly SkinsOfferHandler _skinsOffer = null!;
    [Inject] private readonly IapPurchaseManager _iapPurchaseManager = null!;
    [Inject] private readonly PurchasePayer _payer = null!;
    [Inject] private readonly AdsController _ads = null!;

    private IDisposable? _payout;

    /// <summary>Raised when the offer, or the turn, has changed.</summary>
    public event Action? onUpdate;

    /// <summary>The variant that is on offer.</summary>
    public SpecialOfferData targetData => _ads.isAdsEnabled ? dataWithNoAds : dataDefault;

    /// <summary>Null when the player owns every skin that it could hold.</summary>
    public ShopSkin? targetShopSkin { get; private set; }

    public bool IsSkinsOfferActive => _skinsOffer.IsAvailable && SkinsOfferHandler.Data.IsSkinsOfferActive;

    private static SpecialOfferConfig Config => RemoteConfigLoader.SpecialOfferConfig;

    private static ShopSkinsController Skins => ShopSkinsController.instance;

    private SpecialOfferData dataDefault => field ??= new(PlainProductId,
        new(SpecialOfferItemType.Gems, Config.gemsAmount), new(SpecialOfferItemType.Coins, GetBigCoinPacks(CoinPacks)));

    private SpecialOfferData dataWithNoAds =>
        field ??= new(NoAdsProducts.SpecialOffer, [.. dataDefault.offerDatas, new(SpecialOfferItemType.NoAds, 1)]);

    /// <summary>The coins in this many of the largest packs of the current story world; 0 if it sells none.</summary>
    public static BigInteger GetBigCoinPacks(int count) =>
        WorldsController.instance.GetWorld(LevelController.instance.worldNum - 1)?.Get<ShopResourcesWorldData>()
            ?.GetDataByLootType(LootType.Coin_1)?.amounts is [.., var largest]
            ? largest.Value * count
            : 0;

    /// <param name="isRestoration">Restores only the ad removal.</param>
    public static void ApplyOfferDatas(OfferData[] items, string placement, bool isRestoration)
    {
        foreach (var item in items)
        {
            if (item.Loot is not { } loot) AdsController.instance.EnableNoAdsSpecialOffer();
            else if (!isRestoration) FlyingLoot.Grant(loot, item.amount, PurchasePayer.PlacementOf(placement));
        }
    }

    /// <summary>Opens whichever offer has its turn.</summary>
    /// <param name="over">Shows it at once, over the menu from which it is opened.</param>
    public void OpenMenu(bool over = false)
    {
        if (IsSkinsOfferActive) _skinsOffer.ShowScreen();
        else SpecialOfferMenuController.instance.OpenMenu(over);
    }

    /// <summary>Ends the current turn at once.</summary>
    public void Finish() => lifetimeTimer.CompleteImidiate();

    public void OnLifetimeTimerComplete()
    {
        SpecialOfferMenuController.instance.CloseMenu();
        _skinsOffer.HandleTimerComplete();
        DrawTargetSkin();
        UpdateTimerLength();
        lifetimeTimer.ResetTimer();
        UpdateMenu();
    }

    public void UpdateMenu()
    {
        specialOfferButton?.SetNewProductID(targetData.productID);
        Log.GuardEach(onUpdate);
    }

    protected override void OnStarted()
    {
        _payout = _payer.Register(Pay);
        _iapPurchaseManager.OnPurchaseBegin += RememberSkin;
        _iapPurchaseManager.OnRestored += IAP_OnRestored;
        _ads.onAdsDisabled += OnAdsDisabled;
        Skins.onShopSkinPurchased += OnSkinPurchased;

        if (Prefs.GetString(TargetSkinKey) is { Length: > 0 } key) targetShopSkin = Skins.GetShopSkinByKey(key);
        if (targetShopSkin is not { isPurchased: false }) DrawTargetSkin();
        Run(Begin());
    }

    protected override void OnGone()
    {
        _payout?.Dispose();
        _iapPurchaseManager.OnPurchaseBegin -= RememberSkin;
        _iapPurchaseManager.OnRestored -= IAP_OnRestored;
        _ads.onAdsDisabled -= OnAdsDisabled;
        base.OnGone();
    }

    private void UpdateTimerLength() => lifetimeTimer.maxSeconds =
        Math.Max(ShortestTurn, IsSkinsOfferActive ? SkinsOfferHandler.Config.SecondsDuration : Config.SecondsDuration);

    private void DrawTargetSkin()
    {
        targetShopSkin = Skins.GetRandomNotPurchasedShopSkin(targetShopSkin);
        Prefs.SetString(TargetSkinKey, targetShopSkin?.key ?? "");
    }

    private void OnAdsDisabled(AdsController.NoAdsSource source) => UpdateMenu();

    private void OnSkinPurchased(ShopSkin skin)
    {
        if (skin == targetShopSkin) DrawTargetSkin();
        _skinsOffer.OnSkinPurchased();
        UpdateMenu();
    }

    // The turn can end while the store still asks, or before a purchase that was cut short is paid at the next start.
    private void RememberSkin(string bundleId)
    {
        if (bundleId is not (NoAdsProducts.SpecialOffer or PlainProductId)) return;

        Prefs.SetString(SoldSkinKey, targetShopSkin?.key ?? "");
        Prefs.Flush();
    }

    // By the product and not by the variant on offer: this very purchase may have ended the ads already.
    private void Pay(string bundleId)
    {
        if (bundleId == NoAdsProducts.SpecialOffer) Deliver(dataWithNoAds, isRestoration: false);
        else if (bundleId == PlainProductId) Deliver(dataDefault, isRestoration: false);
    }

    private void IAP_OnRestored(string bundleId)
    {
        if (bundleId == NoAdsProducts.SpecialOffer && !SkinsOfferHandler.Data.HasDeliveredNoAdsOffer)
            Deliver(dataWithNoAds, isRestoration: true);
    }

    private void Deliver(SpecialOfferData variant, bool isRestoration)
    {
        if (variant == dataWithNoAds) SkinsOfferHandler.Data.HasDeliveredNoAdsOffer = true;

        ApplyOfferDatas(variant.offerDatas, variant.productID, isRestoration);
        var sold = Prefs.GetString(SoldSkinKey) is { Length: > 0 } key ? Skins.GetShopSkinByKey(key) : null;
        var skin = sold is { isPurchased: false } ? sold : targetShopSkin;
        var isOnOffer = skin == targetShopSkin;
        Prefs.Delete(SoldSkinKey);
        if (skin is not null) Skins.PurchaseSkin(skin, select: true);
        if (isOnOffer) Finish();
    }
}
