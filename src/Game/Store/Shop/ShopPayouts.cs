using static Grimhold.Publisher.AdsController;

namespace Grimhold.Store;

/// <summary>
/// Pays the gems of the gem packs and the bonuses of the no-ads products: once for each purchase, whichever button
/// began it and whether or not the shop has ever been opened.
/// </summary>
/// <remarks>It is bound after the ads' services, so it pays when they have acted on the same purchase.</remarks>
public sealed class ShopPayouts : IInitializableAfterData, IDisposable
{
    public const int NoAdsGems = 300;
    public const int VipGems = 800;
    public const int SkipItsBundleGems = 3500;
    public const int SkipItsBundleTickets = 60;

    private const int BonusParticles = 50;

    [Inject] private readonly PurchasePayer _payer = null!;
    [Inject] private readonly DataManager _dataManager = null!;
    [Inject] private readonly AdsController _ads = null!;

    private IDisposable? _payout;
    private long? _plainNoAdsFrame;

    private static GemsRVConfig Config => ConfigManager.Instance.Get<GemsRVConfig>();

    public void OnInitFinishedFor(DataManager source)
    {
        _payout = _payer.Register(Pay);
        _ads.onAdsDisabled += OnAdsDisabled;
    }

    public void Dispose()
    {
        _payout?.Dispose();
        _ads.onAdsDisabled -= OnAdsDisabled;
    }

    private void OnAdsDisabled(NoAdsSource source) =>
        _plainNoAdsFrame = source == NoAdsSource.Simple ? Time.Frame : null;

    private void Pay(string productId)
    {
        // Not only the plain product earns this: any purchase does while it is the one that ends the ads.
        if (_plainNoAdsFrame == Time.Frame) AddGems(NoAdsGems, "no_ads");
        _plainNoAdsFrame = null;

        if (GemPacks.Find(productId) is { } pack)
        {
            AddGems(pack.Gems, productId, pack.Particles);
        }
        else if (IsNoAdsVIP(productId) || productId == NoAdsProducts.RenewableVip)
        {
            AddGems(VipGems, "no_ads_vip");
        }
        else if (productId == NoAdsProducts.WithGems)
        {
            AddGems(Config.ShopGemsAmount, "no_ads_gems");
        }
        else if (productId == NoAdsProducts.WithSkipIts)
        {
            AddGems(SkipItsBundleGems, "no_ads_skipits");
            _dataManager.Get<CurrencyData>()
                .Add(CurrencyType.SkipIts, SkipItsBundleTickets, new(Placement.iap, "no_ads_skipits"));
        }
    }

    private void AddGems(int amount, string subPlacement, int particles = BonusParticles)
    {
        var placement = new AnalyticsPlacement(Placement.iap, subPlacement);
        if (PlayerLootCollector.instance is { } hero) hero.lootContainer.AddLoot(LootType.Gem_1, amount, placement);
        else _dataManager.Get<LootDataContainer>().AddLoot(LootType.Gem_1, amount, placement);

        ShopGemsButtonsController.instance?.CollectEffect(particles);
    }
}
