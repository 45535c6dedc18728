namespace Grimhold.Progression;

/// <summary>The levels of one weapon, sold for coins where there is no upgrade system.</summary>
public sealed class Upgrade : SceneComponent
{
    private const LootType Coin = LootType.Coin_1;

    /// <summary>The preference under which older versions kept the level.</summary>
    [Authored] public string key = "";

    /// <summary>What it costs to leave each level, from 0, which is locked.</summary>
    [Authored] public BigInteger[] prices = [0];

    [Authored] public WeaponType weaponType;

    [Inject] private readonly LootSpendRequestHandler _lootSpend = null!;

    static Upgrade() => Statics.OnReset(() => OnUpgrade = null);

    /// <summary>Raised with the new level after each purchase.</summary>
    public static event Action<WeaponType, int>? OnUpgrade;

    public int level => Data?.weaponLevel ?? 0;

    public BigInteger currentPrice => prices.AtOrLast(level);

    public bool canBuy => NewUpgradeController.GetCurrency(Coin) >= currentPrice;

    public bool isLastUpgrade => level >= prices.Length;

    /// <summary>This world sells no higher level. It sells none of a weapon that it does not list.</summary>
    public bool isStageMaxLevel
    {
        get
        {
            var cap = 0;
            foreach (var limit in WorldLimits)
            {
                if (limit.weaponType == weaponType) cap = limit.maxLvl;
            }

            return level >= cap;
        }
    }

    public bool IsOnSale => !isLastUpgrade && !isStageMaxLevel && Data is { isOpen: true } or { IsPremium: false };

    /// <summary>What the next purchase leads to.</summary>
    public WeaponLevelData NextLevel => Data!.DataOf(level + 1);

    /// <summary>A payment is under way, perhaps while the player is getting more coins.</summary>
    public bool IsBuying { get; private set; }

    public WeaponData? Data => field ??= WeaponsController.instance.GetWeaponDataByType(weaponType);

    private static CoreWeaponProgressData Progress => DataManager.Instance.Get<CoreWeaponProgressData>();

    /// <summary>In the base, these are the limits of the story world that the player has come from.</summary>
    private static UpgradeLimitSettings[] WorldLimits =>
        (GameModeController.isInBaseMode
            ? WorldsController.instance.GetWorld(LevelController.instance.worldNum - 1)
            : WorldsController.instance.currentWorld)
        ?.worldGlobalSettings.worldUpgradesLimitsSettings.upgradeLimitSettings ?? [];

    /// <summary>Takes over the level that an older version has left in the preferences.</summary>
    public void Init()
    {
        if (Prefs.Has(key) && WeaponMigrationHelper.TryMigrate(Progress, weaponType, key, level))
            WeaponsController.instance.RefreshWeaponData(weaponType);
    }

    public async Task BuyUpgrade()
    {
        if (IsBuying || !IsOnSale) return;

        var (from, price) = (level, currentPrice);
        var request = LootUtility.GetSpendRequest(Coin, price, new(Placement.upgrade, weaponType.ToString()));
        IsBuying = true;
        try
        {
            if (await _lootSpend.SpendIfStillWanted(request, () => !IsGone && level == from)) DoUpgrade(price);
        }
        finally
        {
            IsBuying = false;
        }
    }

    /// <summary>A new round takes away all but a premium weapon. The scene's restart does the rest.</summary>
    public void ResetData()
    {
        if (Data is null) Log.Error($"Couldn't find data for {weaponType}! Let devs know.");
        if (Data is not { IsPremium: true } && Progress.IsWeaponUnlocked(weaponType))
            Progress.SetWeaponLevel(weaponType, 0);
    }

    private void DoUpgrade(BigInteger paid)
    {
        WeaponsController.instance.OnWeaponUpgraded(weaponType, level + 1);
        OnUpgrade?.Invoke(weaponType, level);
        var balance = NewUpgradeController.GetCurrency(Coin);
        ZKAnalytics.SendWeaponPurchase(
            isBase: false, $"{weaponType}", level, isUnlock: false, Coin, $"{paid}", $"{balance}");
        WeaponUpgradesController.instance.Refresh();
    }
}
