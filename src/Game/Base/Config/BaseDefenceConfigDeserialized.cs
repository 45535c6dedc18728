/*
 * Holds the base's configured rows and answers questions about prices, stats, units and upgrade
 * targets from them. Prices go through a lookup that joins both price tables, and each price asked
 * for is then kept by target and level. That lookup, the price cache and the id arrays are built
 * on first use and not refreshed, so the lists must be complete before the first query. Unit and
 * stat queries scan their lists on each call.
 */
namespace ZentarKitIntegration.Load;

/// <summary>The tables of the base, and the look-ups in them.</summary>
public sealed class BaseDefenceConfigDeserialized
{
    [CdnJsonProvider("unit_stats")] public List<UnitBaseConfig> BaseUnits = [];

    /// <summary>The prices of everything but the units.</summary>
    [CdnJsonProvider("upgrade_prices")] public List<BaseUpgradePriceConfig> UpgradePrices = [];

    [CdnJsonProvider("upgrade_prices_units")] public List<BaseUpgradePriceConfig> UpgradePricesUnits = [];
    [CdnJsonProvider("upgrade_values")] public List<BaseUpgradeValuesConfig> UpgradeValuesConfigs = [];
    [CdnJsonProvider("start_base")] public List<StartUpgradeConfig> StartConfigs = [];
    [CdnJsonProvider("revenge")] public List<RevengeConfig> RevengeConfigs = [];
    [CdnJsonProvider("multiplier_config")] public List<MultiplierConfig> MultiplierConfigs = [];
    [CdnJsonProvider("matchmaking")] public List<MatchmakingRequestConfig> MatchmakingConfigs = [];
    /// <summary>
    /// While this is null or empty, BaseDefenceConfig.IsLegacyMatchmaking is true.
    /// </summary>
    [CdnJsonProvider("matchmaking_replace")] public List<MatchmakingReplaceConfig>? MatchmakingReplace;
    [CdnJsonProvider("matchmaking_overpower")] public List<MatchmakingOverpowerConfig> MatchmakingOverpower = [];

    private readonly Dictionary<(string TargetId, int Level), BaseUpgradePriceConfig> _upgradePriceConfigs = [];
    private ILookup<string, BaseUpgradePriceConfig>? _allUpgradePrices;
    private string[]? _allUpgradeTargets;
    private string[]? _allUnits;

    /// <summary>
    /// An id without rows gives an empty sequence here, not an exception, and the methods below
    /// rely on that.
    /// </summary>
    private ILookup<string, BaseUpgradePriceConfig> PricesByTarget =>
        _allUpgradePrices ??= UpgradePrices.Concat(UpgradePricesUnits).ToLookup(row => row.TargetId);

    /// <summary>The price of a level: its own row, a blend of the rows around it, otherwise the nearest row.</summary>
    public BaseUpgradePriceConfig GetUpgradePrice(string targetId, int level)
    {
        // Fallback prices are cached too, so a missing target logs its error once for each level.
        // Callers share the returned object, which may be a configured row itself, so they must
        // not change it.
        if (!_upgradePriceConfigs.TryGetValue((targetId, level), out var price))
            _upgradePriceConfigs[(targetId, level)] = price = BuildPrice(targetId, level);

        return price;
    }

    /// <summary>
    /// True as well for a target without price rows, since All holds for an empty sequence.
    /// </summary>
    public bool IsMaxLevel(string targetId, int level) => PricesByTarget[targetId].All(row => row.Level <= level);

    /// <summary>
    /// The cast to a nullable int makes Max return null instead of throwing when there are no rows,
    /// which gives 0.
    /// </summary>
    public int GetMaxLevel(string targetId) => PricesByTarget[targetId].Max(row => (int?)row.Level) ?? 0;

    public UnitBaseConfig GetBaseUnitStats(string unitId)
    {
        if (FindUnit(unitId) is { } unit) return unit;

        Log.Error("No stats for unit " + unitId);
        return new UnitBaseConfig();
    }

    public bool IsIdValid(string identifier) => UpgradeValuesConfigs.Exists(row => row.TargetId == identifier);

    public bool IsBaseUnit(string targetId) => FindUnit(targetId) is not null;

    /// <summary>
    /// The result tells a real Common unit from an unknown id, for which the rarity is Common too.
    /// </summary>
    public bool TryGetRarityForShard(string identifier, out ShardRarity rarity)
    {
        rarity = GetRarityForShard(identifier);
        return IsBaseUnit(identifier);
    }

    public ShardRarity GetRarityForShard(string identifier) => FindUnit(identifier)?.UnitRarity ?? ShardRarity.Common;

    /// <summary>A stat at a level. Levels past the table read its last entry.</summary>
    public float GetUpgradeValue(string targetId, string upgradeType, int level, float defaultValue)
    {
        foreach (var row in UpgradeValuesConfigs)
        {
            // The first matching row wins. With three values, level 1 reads index 1 and level 7
            // reads index 2. The level must not be negative, nor the row empty.
            if (row.TargetId == targetId && row.UpgradeType == upgradeType)
                return row.Values[Math.Min(level, row.Values.Length - 1)];
        }

        Log.Warning($"Upgrade value not found for {targetId} / {upgradeType} / {level}");
        return defaultValue;
    }

    /// <summary>One of the targets whose upgrades take shards, each as likely as the others.</summary>
    public string GetRandomShardId()
    {
        // Grouping by target counts each one once, however many of its rows take shards.
        var targets = PricesByTarget.Where(rows => rows.Any(row => row.Shards > 0)).ToList();
        return targets[Rng.Shared.Int(0, targets.Count)].Key;
    }

    /// <summary>
    /// Later calls return the same array, so a caller that changed it would change it for the
    /// others.
    /// </summary>
    public string[] GetAllUpgradeTargets() =>
        _allUpgradeTargets ??= [BaseDefence.BaseStation, .. BaseDefence.AllPlayerUpgrades, .. GetAllUnits()];

    public string[] GetAllUnits() => _allUnits ??= [.. BaseUnits.Select(unit => unit.UnitType)];

    private UnitBaseConfig? FindUnit(string unitId) => BaseUnits.Find(unit => unit.UnitType == unitId);

    // Only configured rows are blended. Blending earlier results would make a price depend on the order of asking.
    private BaseUpgradePriceConfig BuildPrice(string targetId, int level)
    {
        var rows = PricesByTarget[targetId];
        var lower = rows.Where(row => row.Level <= level).MaxBy(row => row.Level);
        var higher = rows.Where(row => row.Level >= level).MinBy(row => row.Level);
        // A level with its own row finds that row from both sides, so it skips the blend and its
        // division by zero.
        if (lower is not null && higher is not null && lower != higher)
        {
            // With rows at levels 10 and 20, level 13 gives 3 / 10 = 0.3. The cast comes first
            // because integer division would give 0.
            var share = (float)(level - lower.Level) / (higher.Level - lower.Level);
            return BaseUpgradePriceConfig.CreateInterpolated(level, lower, higher, share);
        }

        // Beyond either end only one side exists: with a last row at 20, level 25 gets that row,
        // whose Level still says 20.
        if ((lower ?? higher) is { } nearest) return nearest;

        Log.Error("No Upgrade Configs for Unit " + targetId);
        return BaseUpgradePriceConfig.CreateDefault(targetId, level);
    }
}
