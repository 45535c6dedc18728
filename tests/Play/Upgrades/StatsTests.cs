/*
 * Checks that the explanation of a stat (its sources, its formula and its final value) agrees with
 * the values used in play. The tests put small configs straight into the upgrade controller, add
 * skins, gear or a shop purchase, let the controller process them and then read the texts of
 * StatSources. Per builds the upgrades for this, with 25 per cent at level 1 and nothing at level
 * 0.
 */
using static Grimhold.Progression.NewUpgradeController;

namespace Grimhold.Tests;

public sealed class StatsTests : IDisposable
{
    private readonly Stage _stage = Enter();

    private static NewUpgradeController Upgrades => NewUpgradeController.Instance;

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void The_breakdown_names_each_source_once_and_adds_up_to_the_hits_of_a_fight()
    {
        var bought = Per(NewUpgradeEnum.Damage, "bought", level: 1);
        var unbought = Per(NewUpgradeEnum.Damage, "unbought", level: 0);
        var listing = new LevelConfig(new(bought, 1), new(unbought, 1));
        // The same listing stands twice in the first group and once more in the second. It must
        // still count once, under "first", and the upgrade at level 0 must not be listed.
        Upgrades.BenchUpgrades = new("bench") { SourceLoc = "first", LevelConfigs = [listing, listing] };
        Upgrades.HelpersUpgrades = new("helpers") { SourceLoc = "second", LevelConfigs = [listing] };
        Upgrades.DefaultValues = [new(NewUpgradeEnum.Damage, 1000)];
        Prefs.SetInt(IAP_Gun_Purchased, 2);
        WeaponsController.instance.weaponDatas[0].weaponLevelDatas = [new() { shootDelay = 0.5f }];
        Upgrades.TriggerOnUpgradeChanged(bought);
        GearPlay.Wear<GearGlassesConfig>(ShopBonusType.Damage, 0.2f);

        var screen = (NewUpgradeStatsPopup)Service<UIManager>().Open<INewUpgradeStatsPopup>()!;

        Assert.Equal(
            [["Hero: 1K"], ["first: + 25%", "Shop: + 20%", "Gear: + 20%"]],
            StatSources.ProcessUpgrades(NewUpgradeEnum.Damage)
                .Select(category => category.Details.Select(row => $"{row.Source}: {row.Value}").ToArray()));
        // Upgrades and shop are added up, 1 + 0.25 + 0.2 = 1.45, and gear multiplies the result:
        // 1000 × 1.45 × 1.2 = 1740. At a shot every 0.5 s that makes the 870 a hit below.
        Assert.Equal("1K × 1.45 × 1.2 = 1,74K", StatSources.Calculation(NewUpgradeEnum.Damage));
        Assert.Equal("870 a hit", screen.Hits.Text);
    }

    [Fact]
    public void Skins_and_gear_count_as_in_play_where_only_the_better_of_two_makes_him_faster()
    {
        (Upgrades.BenchUpgrades, Upgrades.DefaultValues) = (new("bench"), [new(NewUpgradeEnum.Damage, 1000)]);
        Upgrades.ProcessUpgrades();
        foreach (var bonus in Enum.GetValues<ShopSkinBonusType>())
        {
            var skin = new ShopSkin { key = $"{bonus}", shopSkinBonusType = bonus, bonusValue = 10 };
            ShopSkinsController.instance.shopSkins.Add(skin);
            // Unlocked but not selected, so a skin gives its bonus without being worn.
            ShopSkinsController.instance.UnlockSkin(skin, select: false);
        }

        GearPlay.Wear<GearGlassesConfig>(ShopBonusType.Resources, 0.2f);
        GearPlay.Wear<GearBootsConfig>(ShopBonusType.Speed, 0.2f);

        Assert.Equal("1K × 1.1 = 1,1K", StatSources.Calculation(NewUpgradeEnum.Damage));
        // For resources skin and gear multiply: 1.1 × 1.2 = 1.32, shown as 32%. For speed only the
        // larger of 10% and 20% counts, and the smaller is left out of the sources too.
        Assert.Equal("32%", StatSources.ValueText(NewUpgradeEnum.Resources));
        Assert.Equal("20%", StatSources.ValueText(NewUpgradeEnum.Speed));
        Assert.Equal(["Skins: + 10%", "Gear: + 20%"], Sources(NewUpgradeEnum.Resources));
        Assert.Equal(["Gear: + 20%"], Sources(NewUpgradeEnum.Speed));

        static IEnumerable<string> Sources(NewUpgradeEnum stat) => StatSources.ProcessUpgrades(stat)
            .SelectMany(category => category.Details).Select(row => $"{row.Source}: {row.Value}");
    }

    [Fact]
    public void A_stat_of_factors_alone_is_shown_in_per_cent_and_one_without_sources_has_no_breakdown()
    {
        // Spread has a factor here but no default value, so there is no base amount to show and
        // the text gives the gain itself.
        Upgrades.BenchUpgrades = new("bench") { MainConfig = Per(NewUpgradeEnum.Spread, "spread", level: 1) };
        Upgrades.ProcessUpgrades();

        Assert.Equal("25%", StatSources.ValueText(NewUpgradeEnum.Spread));
        Assert.Empty(StatSources.ProcessUpgrades(NewUpgradeEnum.Armor));
    }

    /// <summary>
    /// StatsArray is indexed by level. The level is set directly, without a price or a check.
    /// </summary>
    private static NewUpgradeConfig Per(NewUpgradeEnum stat, string name, int level) => new(name)
    {
        UpgradeEnum = stat,
        UpgradeType = UpgradeType.Multiply,
        StatsArray = new([0, 25]),
        CurrentLevel = level,
    };
}
