namespace Grimhold.Base;

/// <summary>The state of the farms. Each fills by the device's clock, also while the game is closed.</summary>
public static class FarmController
{
    private const string KeyPrefix = "ZT_FARM_COLLECT_";

    /// <summary>By the name of the farm's group, which every scene builds anew.</summary>
    private static readonly Dictionary<string, FarmData> Farms = [];

    static FarmController() => Statics.OnReset(Farms.Clear);

    private static NewUpgradeController Upgrades => NewUpgradeController.Instance;

    /// <summary>Units per hour.</summary>
    public static double GetFarmIncome(NewUpgradeGroupConfig config) =>
        Upgrades.GetCurrentUpgrade(DataOf(config).IncomeEnum);

    public static BigInteger GetFarmCapacity(NewUpgradeGroupConfig config) =>
        new(Upgrades.GetCurrentUpgrade(DataOf(config).CapacityEnum));

    public static BigInteger GetFarmAmount(NewUpgradeGroupConfig config)
    {
        var hours = Math.Max((StringFormats.GetCurrentUtcDateTime() - GetLastCollect(config)).TotalHours, 0);
        return BigInteger.Min(new BigInteger(GetFarmIncome(config) * hours), GetFarmCapacity(config));
    }

    /// <summary>From 0 to 1. A farm that can hold nothing is empty.</summary>
    public static float GetFarmFill(NewUpgradeGroupConfig config) =>
        GetFarmCapacity(config) is { Sign: > 0 } capacity
            ? (float)((double)GetFarmAmount(config) / (double)capacity)
            : 0;

    public static bool IsFarmFull(NewUpgradeGroupConfig config) =>
        GetFarmCapacity(config) is { Sign: > 0 } capacity && GetFarmAmount(config) >= capacity;

    public static bool AnyBaseFarmFull() => Upgrades.FarmConfigs.Exists(static farm => IsFarmFull(farm.FarmConfig));

    /// <summary>The start of the current filling, in UTC.</summary>
    public static DateTime GetLastCollect(NewUpgradeGroupConfig config) => DataOf(config).LastCollect;

    public static void ResetLastCollect(NewUpgradeGroupConfig config) => Restart(config.Name, DataOf(config));

    /// <summary>
    /// Takes out the whole units. The one that has begun is kept, or a better income of a slow farm would bring nothing
    /// to who collects often.
    /// </summary>
    public static BigInteger Collect(NewUpgradeGroupConfig config)
    {
        var (farm, amount) = (DataOf(config), GetFarmAmount(config));
        var made = TimeSpan.FromHours((double)amount / GetFarmIncome(config));
        Restart(config.Name, farm, IsFarmFull(config) ? null : farm.LastCollect + made);
        return amount;
    }

    /// <summary>
    /// After the clock was set back the farms fill from now on, instead of waiting for it to catch up.
    /// </summary>
    internal static void FollowClock()
    {
        var now = StringFormats.GetCurrentUtcDateTime();
        foreach (var (name, farm) in Farms)
        {
            if (farm.LastCollect > now) Restart(name, farm);
        }
    }

    /// <summary>A farm that has just been built comes with the first level of its upgrades, and begins empty.</summary>
    public static void StartFarm(NewUpgradeGroupConfig config)
    {
        if (config.Configs.Any(upgrade => upgrade.CurrentLevel > 0)) return;

        foreach (var upgrade in config.Configs) upgrade.CurrentLevel = 1;
        ResetLastCollect(config);
        Upgrades.ProcessUpgrades();
    }

    private static void Restart(string name, FarmData farm, DateTime? since = null) =>
        LocalDay.Write(KeyPrefix + name, farm.LastCollect = since ?? StringFormats.GetCurrentUtcDateTime());

    private static FarmData DataOf(NewUpgradeGroupConfig config) =>
        Farms.TryGetValue(config.Name, out var farm) ? farm : Create(config);

    private static FarmData Create(NewUpgradeGroupConfig config)
    {
        var farm = Farms[config.Name] = new FarmData(StatNamed("Income"), StatNamed("Capacity"))
        {
            LastCollect = LocalDay.Read(KeyPrefix + config.Name).UtcDateTime,
        };
        if (farm.LastCollect == default) Restart(config.Name, farm);
        return farm;

        NewUpgradeEnum StatNamed(string word) => config.SubsAt(0).Select(sub => sub.Config.UpgradeEnum)
            .LastOrDefault(stat => stat.ToString().Contains(word, StringComparison.Ordinal));
    }

    private sealed record FarmData(NewUpgradeEnum IncomeEnum, NewUpgradeEnum CapacityEnum)
    {
        public DateTime LastCollect { get; set; }
    }
}
