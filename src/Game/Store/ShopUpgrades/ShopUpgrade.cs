namespace Grimhold.Store;

/// <summary>A stat that the shop raises for gems, level by level, each more expensive than the last.</summary>
/// <remarks>It starts after the <see cref="ShopBonusesController"/>.</remarks>
[HookOrder(2)]
public sealed class ShopUpgrade : SceneComponent
{
    /// <summary>The highest level while the stat upgrades are on.</summary>
    private const int MaxLevel = 10;

    /// <summary>The preference in which older versions kept its level.</summary>
    [Authored] public string key = "";

    [Authored] public ShopUpgradeType shopUpgradeType;

    /// <summary>Per cent that each level adds.</summary>
    [Authored] public int plusPercPerUpgrade;

    [Inject] private readonly LootSpendRequestHandler _lootSpend = null!;

    private bool _isBuying;

    /// <summary>Raised once its level and the shop's bonuses are loaded.</summary>
    public event Action? onInit;

    /// <summary>Raised after a level was bought.</summary>
    public event Action? onBonusUpdate;

    public int currLvl { get; private set; }

    public int currPriceLvl { get; private set; }

    /// <summary>Gems for the next level.</summary>
    public ulong currPrice => ulong.CreateSaturating(Prices.startPrice + (long)currPriceLvl * Prices.priceAddition);

    public int currPercValue => currLvl * plusPercPerUpgrade;

    public float currBonusValue => 1 + currPercValue / 100f;

    public bool IsMaxed => RemoteConfigLoader.UpgradeSystemConfig.enabled && currLvl >= MaxLevel;

    public bool enoughLoot => !IsMaxed && Gems >= currPrice;

    private static ShopUpgradesConfig Prices => RemoteConfigLoader.ShopUpgradesConfig;

    private static ShopUpgradeProgressData Progress => DataManager.Instance.Get<ShopUpgradeProgressData>();

    private static BigInteger Gems => DataManager.Instance.Get<LootDataContainer>().GetLoot(LootType.Gem_1);

    /// <summary>Buys the next level. A call while an earlier one still waits for gems does nothing.</summary>
    public async Task Upgrade()
    {
        if (IsMaxed || _isBuying) return;

        _isBuying = true;
        try
        {
            var placement = new AnalyticsPlacement(Placement.upgrade, $"{shopUpgradeType}");
            var request = LootUtility.GetSpendRequest(LootType.Gem_1, currPrice, placement);
            if ((await _lootSpend.RequestSpend(request, LifeToken)).Result) DoUpgrade();
        }
        finally
        {
            _isBuying = false;
        }
    }

    internal void Init()
    {
        currLvl = int.CreateSaturating(Progress.GetLevel(shopUpgradeType));
        currPriceLvl = int.CreateSaturating(Progress.GetPriceLevel(shopUpgradeType));
        if (IsMaxed) currLvl = MaxLevel;
    }

    protected override void OnStarted() => onInit?.Invoke();

    private void DoUpgrade()
    {
        Progress.SetLevel(shopUpgradeType, (uint)++currLvl);
        Progress.SetPriceLevel(shopUpgradeType, (uint)++currPriceLvl);
        DataManager.Instance.SaveNextFrame(localOnly: true);

        ZKAnalytics.SendShopUpgradePurchased($"{shopUpgradeType}", currLvl, $"{currPrice}", $"{Gems}");

        // The stat upgrades count all bought levels themselves. Counted here too, a level would do twice as much until
        // the next world.
        if (RemoteConfigLoader.UpgradeSystemConfig.enabled)
            NewUpgradeController.Instance.OnShopUpgrade(shopUpgradeType);
        else
            ShopBonusesController.instance.AddToBonus((ShopBonusType)shopUpgradeType, plusPercPerUpgrade / 100f);

        onBonusUpdate?.Invoke();
    }
}
