namespace Grimhold.Progression;

/// <summary>Purchases: the wallet, the weapon offers and the arrows that point to what can be bought.</summary>
public sealed partial class NewUpgradeController
{
    private static LootContainer Wallet => PlayerLootCollector.instance.lootContainer;

    public static BigInteger GetCurrency(LootType currency) =>
        LootUtility.GetLoot(DataManager.Instance.Get<LootDataContainer>(), currency);

    public static void SpendCurrency(LootType currency, BigInteger amount, AnalyticsPlacement placement) =>
        Wallet.WithdrawLoot(currency, amount, placement);

    public static void EarnCurrency(LootType currency, BigInteger amount, AnalyticsPlacement placement) =>
        Wallet.AddLoot(currency, amount, placement);

    /// <summary>Each premium weapon that was ever bought makes all weapons stronger.</summary>
    public void OnGunPurchased()
    {
        Prefs.SetInt(IAP_Gun_Purchased, Prefs.GetInt(IAP_Gun_Purchased) + 1);
        ProcessUpgrades();
    }

    public bool HasGunUpgradeLeft() =>
        !HeroStats.UsesUpgrades || BenchUpgrades.MainLevel < BenchUpgrades.MainConfig?.MaxLevel;

    /// <summary>The premium weapon that belongs to the next bench level, with its own level counted from 1.</summary>
    public WeaponData? NextWeapon(out int level)
    {
        var next = BenchUpgrades.MainLevel + 1;
        var catalogue = WeaponsController.instance.weaponDatas;
        var weapon = Array.Find(catalogue, each => each.IsPremium && each.LevelAt(next) > 0);
        level = weapon?.LevelAt(next) ?? 0;
        return weapon;
    }

    /// <summary>Lets the arrows of the world's stations show while something can be bought there.</summary>
    public void OnWorldInit()
    {
        if (!HeroStats.UsesUpgrades || WorldsController.instance?.currentWorld is not { } world) return;

        Register(world.weaponsUpgradeArrows, BenchUpgrades, IndicatorType.WeaponUpgrade);
        Register(world.hatsUpgradeArrows, HatsUpgrades, IndicatorType.HatsUpgrade);
        Register(world.helpersUpgradeArrows, HelpersUpgrades, IndicatorType.HelpersUpgrade);
        UIIndicatorsController.instance?.AskForRefresh(instant: true);
    }

    private static void Register(HelpArrows? arrows, NewUpgradeGroupConfig group, IndicatorType type)
    {
        foreach (var arrow in arrows?.helpArrows ?? [])
        {
            UIIndicatorsController.instance?.RegisterIndicator(
                group.Name, arrow, type, () => group.HasAnyUpgradeAvailable(ignoreGems: true));
        }
    }
}
