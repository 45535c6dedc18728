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
    public bool isStageMaxLevel => level >= (WorldLimits?.CapOf(weaponType) ?? 0);

    /// <summary>A later world of this round sells a higher level.</summary>
    public bool IsSoldLater
    {
        get
        {
            var (worlds, last) = (Assets.Get<WorldUpgradesLimitsSettings[]>(), WorldsController.instance.GetNumberWorld());
            return worlds[..last].Skip(LevelController.instance.worldNum).Any(world => world.CapOf(weaponType) > level);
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
    private static WorldUpgradesLimitsSettings? WorldLimits =>
        (GameModeController.isInBaseMode
            ? WorldsController.instance.GetWorld(LevelController.instance.worldNum - 1)
            : WorldsController.instance.currentWorld)
        ?.worldGlobalSettings.worldUpgradesLimitsSettings;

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
