using static Grimhold.Progression.NewUpgradeController;

namespace Grimhold.Progression;

/// <summary>One upgrade: the stat that it raises, its values and prices, and the level bought so far.</summary>
/// <param name="name">Part of the saved game.</param>
public sealed class NewUpgradeConfig(string name) : DataAsset
{
    /// <summary>Its picture at each level. Higher levels keep the last one.</summary>
    public List<Sprite> Icon = [];

    /// <summary>The background of the icon at each level.</summary>
    public List<Sprite> Backgrounds = [];

    public string LocTitle = "";
    public string LocDesc = "";

    /// <summary>The group's main upgrade doesn't wait for this one.</summary>
    public bool IgnoreForParentUpgrade;

    /// <summary>A list of the hero's stats names it even at level 0.</summary>
    public bool ShowInitialLevelInStats;

    public NewUpgradeEnum UpgradeEnum;
    public UpgradeType UpgradeType;
    public CurvedDoubleArray StatsArray = new();

    /// <summary>All of these are paid for a level.</summary>
    public List<UpgradeCostConfig> Prices = [];

    private int? _level;

    public string Name => name;

    public string FinalPref { get; } = "ZT_NewUpgradeConfig_" + name;

    public int CurrentLevel
    {
        get => _level ??= Prefs.GetInt(FinalPref);
        set
        {
            _level = value;
            Prefs.SetInt(FinalPref, value);
        }
    }

    public int MaxLevel => StatsArray.Array.Length - 1;

    public double CurrentValue => GetValueForLevel(CurrentLevel);

    private bool IsForSale => CurrentLevel < MaxLevel && Prices.Count > 0;

    public double GetValueForLevel(int level) => StatsArray[level];

    /// <summary>The price of the next level; empty when there is none.</summary>
    public List<UpgradeCostCalculated> UpgradeCost() =>
        IsForSale ? Prices.ConvertAll(line => line.At(CurrentLevel)) : [];

    /// <param name="notEnough">The first currency that the player is short of.</param>
    public bool CanUpgrade(out LootType notEnough)
    {
        notEnough = LootType.Gem_1;
        if (!IsForSale) return false;

        foreach (var line in Prices)
        {
            if (line.At(CurrentLevel).IsAffordable) continue;

            notEnough = line.Currency;
            return false;
        }

        return true;
    }

    public bool UpgradeContainsGems() => IsForSale && Prices.Exists(static line => line.Currency == LootType.Gem_1);

    /// <summary>Buys the next level, if the player can pay for it.</summary>
    public void Upgrade()
    {
        if (!CanUpgrade(out _)) return;

        var costs = UpgradeCost();
        var placement = new AnalyticsPlacement(Placement.upgrade, Name);
        foreach (var cost in costs) SpendCurrency(cost.Currency, cost.Price, placement);

        CurrentLevel++;
        DataManager.Instance.SaveNow();
        Instance.TriggerOnUpgradeChanged(this);

        var (currency, price) = costs[0];
        ZKAnalytics.SendNewUpgradePurchase(Name, CurrentLevel, $"{price}", $"{GetCurrency(currency)}", $"{currency}");
    }
}
