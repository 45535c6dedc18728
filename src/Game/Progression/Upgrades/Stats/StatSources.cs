/*
 * Works out what a stat comes to with skins and gear included, and explains it as a formula and as
 * rows of sources. The value, the formula and the rows for skins and gear all take their factors
 * from FactorsOn, which keeps them in agreement. Nothing is cached: each call reads the upgrade,
 * shop and gear controllers again, so these must exist before a screen asks.
 */
using static Grimhold.Progression.NewUpgradeController;

namespace Grimhold.Progression;

/// <summary>One source of a stat, as texts.</summary>
public sealed record StatDetails(string Source, string Name, string Value);

/// <summary>The sources of one kind (added or multiplied).</summary>
public sealed record CategoryDetails(string TitleLoc, List<StatDetails> Details);

/// <summary>What the hero's stats come to, and where each part of them comes from.</summary>
public static class StatSources
{
    private const string ShopSource = "upgrade_source_shop";

    private static NewUpgradeController Upgrades => NewUpgradeController.Instance;

    /// <summary>
    /// The key contains the enum member's name, so renaming a member also changes the text that is
    /// looked up.
    /// </summary>
    public static string TitleKey(NewUpgradeEnum stat) => $"upgrade_stat_title_{stat}";

    public static double GetCurrentUpgradeIncludingInventory(NewUpgradeEnum stat)
    {
        var (skins, gear) = FactorsOn(stat);
        return Upgrades.GetCurrentUpgrade(stat) * skins * gear;
    }

    /// <summary>A stat that consists only of factors is shown as the percentage that they add.</summary>
    public static string ValueText(NewUpgradeEnum stat) => Upgrades.IsMultiplyOnly(stat)
        ? Number(GetCurrentUpgradeIncludingInventory(stat) * 100 - 100) + ScreenNumbers.Marks.PercentSymbol
        : Number(GetCurrentUpgradeIncludingInventory(stat));

    /// <summary>How the sources make the value: "30 × 1.2 × 1.15 = 41.4". Empty for a single term.</summary>
    public static string Calculation(NewUpgradeEnum stat)
    {
        var (skins, gear) = FactorsOn(stat);
        double[] factors = [Upgrades.GetFactor(stat), skins, gear];
        // A factor of exactly 1 changes nothing and is left out of the formula.
        var terms = factors.Where(factor => factor != 1).Select(factor => factor.OnScreen("0.###")).ToList();
        // The sum leads even when it is 0; a stat that consists only of factors has none.
        if (!Upgrades.IsMultiplyOnly(stat)) terms.Insert(0, Number(Upgrades.GetSum(stat)));
        // The result is the plain product: factors 1.2 and 1.15 end in 1.38 here, where ValueText
        // shows the same stat as 38 percent.
        return terms.Count < 2
            ? ""
            : $"{string.Join(" × ", terms)} = {Number(GetCurrentUpgradeIncludingInventory(stat))}";
    }

    /// <summary>What is added, then what multiplies. A category without rows is left out.</summary>
    public static List<CategoryDetails> ProcessUpgrades(NewUpgradeEnum stat)
    {
        var added = new CategoryDetails("upgrade_more_cat_additive", []);
        var multiplied = new CategoryDetails("upgrade_more_cat_multiply", []);
        foreach (var initial in Upgrades.DefaultValues.Where(initial => initial.UpgradeEnum == stat))
            added.Details.Add(Row("upgrade_initial_source", "upgrade_initial_title", Number(initial.Value)));

        // Upgrades still at level 0 are skipped unless their config asks to be shown. A config
        // that several groups share gives one row, under the first of them.
        var bought = Upgrades.Groups.SelectMany(group => group.Configs.Select(config => (group, config)))
            .Where(it => it.config.UpgradeEnum == stat)
            .Where(it => it.config.CurrentLevel >= 1 || it.config.ShowInitialLevelInStats)
            .DistinctBy(it => it.config);
        foreach (var (group, config) in bought)
        {
            var value = "+ " + NewUpgradeElement.StatsFormat(config.CurrentValue, config.UpgradeType);
            (config.UpgradeType == UpgradeType.Multiply ? multiplied : added).Details
                .Add(Row(group.SourceLoc, config.LocTitle, value));
        }

        // Extras reports a source without effect as 0 percent, and this filter drops it.
        multiplied.Details.AddRange(
            from extra in Extras(stat)
            where extra.Percent > 0
            select Row(extra.Source, extra.Name, $"+ {Number(extra.Percent)}{ScreenNumbers.Marks.PercentSymbol}"));
        return [.. new[] { added, multiplied }.Where(category => category.Details.Count > 0)];
    }

    private static IEnumerable<(string Source, string Name, double Percent)> Extras(NewUpgradeEnum stat)
    {
        // Yields percentages, not factors: a factor of 1.2 becomes 20. Number later rounds away
        // the floating-point remainder.
        if (stat == NewUpgradeEnum.Damage)
            yield return (ShopSource, "upgrade_more_premium", PremiumWeaponShare * 100);

        // Several shop upgrades may act on the same stat, and each gets its own row.
        foreach (var type in Enum.GetValues<ShopUpgradeType>().Where(type => StatOf(type) == stat))
        {
            var bonus = ShopUpgradesController.instance.GetUpgradeByType(type).currBonusValue;
            yield return (ShopSource, "upgrade_more_incremental", (bonus - 1) * 100);
        }

        var (skins, gear) = FactorsOn(stat);
        yield return ("shop_tab_skins", TitleKey(stat), (skins - 1) * 100);
        yield return ("upgrade_more_gear", TitleKey(stat), (gear - 1) * 100);
    }

    /// <summary>What the owned skins and the worn gear do. Only the better of the two makes the hero faster.</summary>
    private static (float Skins, float Gear) FactorsOn(NewUpgradeEnum stat)
    {
        ShopBonusType? type = stat switch
        {
            NewUpgradeEnum.Damage => ShopBonusType.Damage,
            NewUpgradeEnum.Health => ShopBonusType.Health,
            NewUpgradeEnum.Resources => ShopBonusType.Resources,
            NewUpgradeEnum.Speed => ShopBonusType.Speed,
            _ => null,
        };
        // Factors of 1 leave the value unchanged for a stat that no shop bonus covers.
        if (type is not { } bonus) return (1, 1);

        var skins = ShopBonusesController.instance.GetShopBonusByType(bonus).currBonusValue;
        var gear = GearsManager.FactorOn(bonus);
        // The weaker speed factor is replaced by 1, so it neither multiplies nor gets a row: skins
        // 1.2 and gear 1.1 become 1.2 and 1. On a tie the gear counts.
        return bonus != ShopBonusType.Speed ? (skins, gear) : skins > gear ? (skins, 1) : (1, gear);
    }

    /// <summary>Without the last digits, which single precision gets wrong.</summary>
    private static string Number(double value) => StringFormats.FormatDouble(Math.Round(value, 3));

    /// <summary>
    /// The first two arguments are localization keys, while the value must already be formatted.
    /// </summary>
    private static StatDetails Row(string sourceKey, string nameKey, string value) =>
        new(LocaHelper.GetText(sourceKey), LocaHelper.GetText(nameKey), value);
}
