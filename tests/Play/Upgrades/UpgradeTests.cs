/*
 * Tests the upgrade rules themselves: paying, forcing and resetting levels, what counts as
 * available, where a refused purchase leads, and whether the whole bench can be bought to its end.
 * Most tests act on configs and on elements made by hand, without walking to a station. The base
 * class supplies the stage and the controllers, and SellOnly a single upgrade for sale. NextOnSale
 * gives the order of buying that the long run through the bench follows.
 */
using Grimhold.Content;

namespace Grimhold.Tests;

public sealed class UpgradeTests : RangeTest
{
    private static NewUpgradeGroupConfig Bench => Upgrades.BenchUpgrades;

    private static WeaponLevelData Held => Weapons.currentWeapon!.weaponLevelData;

    private static BigInteger HeldDps => Held.GetDPS();

    [Fact]
    public void A_price_in_two_currencies_is_paid_whole_or_not_at_all()
    {
        // The factor applies to coins only: 999 × 1.5 = 1498.5, of which 1498 is taken, leaving 2
        // of 1500. The bricks stay at 4.
        RemoteConfigLoader.UpgradeSystemConfig.priceMultiplication = 1.5f;
        var upgrade = SellOnly(NewUpgradeEnum.Armor, 25);
        upgrade.Prices = [new(LootType.Coin_1, new(999)), new(LootType.Brick_1, new(4))];
        Give(LootType.Coin_1, 1500);

        // The coins would do but the bricks are missing, so nothing at all may be taken and the
        // stat keeps its neutral factor of 1.
        upgrade.Upgrade();
        Assert.Equal((false, LootType.Brick_1), (upgrade.CanUpgrade(out var missing), missing));
        Assert.Equal((1500, 1.0), (Owned(LootType.Coin_1), Upgrades.GetCurrentUpgrade(NewUpgradeEnum.Armor)));

        Give(LootType.Brick_1, 4);
        upgrade.Upgrade();
        Assert.Equal((2, 0), (Owned(LootType.Coin_1), Owned(LootType.Brick_1)));
        Assert.Equal(1.25, Upgrades.GetCurrentUpgrade(NewUpgradeEnum.Armor));
        // Gem_1 is no part of this price. A refusal therefore does not always name a currency that
        // the price asks for.
        Assert.Equal((false, LootType.Gem_1), (upgrade.CanUpgrade(out missing), missing));
    }

    [Fact]
    public void Forcing_a_level_completes_the_one_before_it_and_a_prestige_takes_all_back()
    {
        var first = HeldDps;
        Upgrades.ForceUpgradeGroupLevel(Bench, 3);
        // The restart shows that forced levels are kept beyond the scene in which they were set.
        Stage.RestartWorld();
        // MaxLevel can be below zero, for which the level bought is expected to be 0.
        Assert.All(Bench.SubsAt(2), sub => Assert.Equal(Math.Max(sub.MaxLevel, 0), sub.Config.CurrentLevel));
        Assert.Equal(Weapons.GetBenchWeapon(3)!.weaponType, Weapons.currWeaponType);
        Assert.Equal(0, Bench.Progress().Done);

        Upgrades.ResetPrestige();
        Stage.RestartWorld();
        Assert.Equal((WeaponType.Gun, first), (Weapons.currWeaponType, HeldDps));
    }

    /// <summary>
    /// There are 30 bricks and a limit of 4. Two draws from the start can just be paid or cost
    /// less, two after the first are too dear, and with 3 bought only the last one is left, which
    /// is not sold.
    /// </summary>
    [Theory]
    [InlineData(0, 2, true)]
    [InlineData(1, 1, true)]
    [InlineData(1, 2, false)]
    [InlineData(3, 1, false)]
    public void A_farm_sells_draws_that_can_be_paid_for_but_never_its_last(int bought, int draws, bool isSold)
    {
        var upgrade = new NewUpgradeConfig("Farm") { CurrentLevel = bought };
        var lots = new NewUpgradeGroupConfig("Lots") { LevelConfigs = [new(new SingleUpgradeLimitations(upgrade, 4))] };
        var farm = new FarmGroupConfig(LootType.Brick_1, new("Farm"), lots, new(10, 20));
        Give(LootType.Brick_1, 30);

        Assert.Equal(isSold, farm.CanRandomUpgrade(draws));
    }

    [Theory]
    [InlineData(LootType.Gem_1, ShopSubMenu.Store)]
    [InlineData(LootType.Coin_1, ShopSubMenu.Resource)]
    public void A_price_that_cannot_be_paid_leads_to_its_page_of_the_shop(LootType currency, ShopSubMenu page)
    {
        var (upgrade, element) = (SellOnly(NewUpgradeEnum.Armor, 25), new NewUpgradeElement());
        upgrade.Prices = [new(currency, new(1_000_000))];
        // The element has no scene object of its own. Refresh gives it the upgrade and the state
        // that the click then acts on.
        element.Refresh(upgrade, currentMaxLevel: 1, locked: false, unlockLevel: 0, () => { });

        element.OnUpgradeClicked();

        Assert.Equal((page, 0), (Scenes.Find<ShopUICanvas>()!.currSubShopMenu!.type, upgrade.CurrentLevel));
    }

    [Fact]
    public void A_quick_second_tap_on_an_upgrade_that_has_become_too_dear_does_not_open_the_shop()
    {
        var (upgrade, element) = (SellOnly(NewUpgradeEnum.Armor, 25), new NewUpgradeElement());
        upgrade.Prices = [new(LootType.Coin_1, new(10))];
        Give(LootType.Coin_1, 10);
        element.Refresh(upgrade, currentMaxLevel: 2, locked: false, unlockLevel: 0, () => { });

        element.OnUpgradeClicked();
        // The first tap spends the only 10 coins. A tap 0.3 s later is taken for part of the same
        // tapping and ignored, while one 0.8 s after the purchase is meant and opens the shop.
        Stage.Run(0.3);
        element.OnUpgradeClicked();
        Assert.Equal((1, null), (upgrade.CurrentLevel, Scenes.Find<ShopUICanvas>()));

        Stage.Run(0.5);
        element.OnUpgradeClicked();
        Assert.NotNull(Scenes.Find<ShopUICanvas>());
    }

    [Fact]
    public void An_upgrade_with_no_level_on_sale_shows_an_empty_bar()
    {
        var element = new NewUpgradeElement { Slider = new Image() };

        // With a highest level of 0 the share bought would be 0 / 0, so the bar has to be set to 0
        // without that division.
        element.Refresh(Bench.MainConfig!, currentMaxLevel: 0, locked: false, unlockLevel: 0, () => { });

        Assert.Equal((GenericStatesHandler.State.Maxed, 0f), (element.State, element.Slider.Fill));
    }

    [Fact]
    public void A_weapon_that_the_world_holds_back_draws_no_arrow()
    {
        Give(LootType.Coin_1, 1_000_000);
        Upgrades.ForceUpgradeGroupLevel(Bench, 1);
        // With the lesser upgrades finished only the next weapon is left to buy. The answer can
        // then change through the world lock alone.
        foreach (var sub in Bench.SubsAt(1)) sub.Config.CurrentLevel = Math.Max(sub.MaxLevel, 0);
        Assert.True(Bench.HasAnyUpgradeAvailable(ignoreGems: true));

        RemoteConfigLoader.UpgradeSystemConfig.lockWeaponsPerWorld = true;

        Assert.False(Bench.HasAnyUpgradeAvailable(ignoreGems: true));
    }

    [Fact]
    public void The_whole_bench_can_be_bought_and_every_step_of_damage_shows_in_the_weapon()
    {
        Give(LootType.Coin_1, 1_000_000_000);
        // Collects the weapon data held after each purchase. The set keeps a repeated one only
        // once, so it counts the different weapons.
        HashSet<WeaponLevelData> held = [Held];
        while (NextOnSale() is { } upgrade)
        {
            // Taken before the purchase, which changes the level and may put another weapon into
            // his hand.
            var (level, dps) = (upgrade.CurrentLevel, HeldDps);

            // More than five bullets beat the damage stat. What follows them may deal a third less if it hits many.
            var leavesAFan = upgrade == Bench.MainConfig && Held.shotsCount > 5;
            upgrade.Upgrade();
            held.Add(Held);
            // Multiplies first, as these are whole numbers: 100 × 2 / 3 gives 66, whereas 2 / 3
            // alone would be 0.
            if (leavesAFan && HitsMany(Held.bulletType)) dps = dps * 2 / 3;

            Assert.Equal(level + 1, upgrade.CurrentLevel);
            Assert.True(
                upgrade.UpgradeEnum != NewUpgradeEnum.Damage || HeldDps > dps,
                $"{upgrade.Name} {level + 1} takes the {Weapons.currWeaponType} from {dps} to {HeldDps} a second");
        }

        Assert.All(Bench.Configs, upgrade => Assert.Equal(upgrade.MaxLevel, upgrade.CurrentLevel));
        // One weapon for the start and a different one for each main level bought.
        Assert.Equal(Bench.MainLevel + 1, held.Count);
    }

    [Fact]
    public void The_tables_have_every_row_text_and_sound_that_is_asked_for()
    {
        var bullets = BulletRow.ReadAll();
        // Bullet rows may stand in any order but must have each type exactly once. The weapons
        // below are compared unsorted, so their order has to be that of the enum.
        Assert.Equal(Enum.GetValues<BulletType>(), bullets.Select(row => row.type).Order());
        Assert.All(bullets, row => Assert.True(Assets.Has<SoundClip>(row.sound), row.sound));
        Assert.Equal(Enum.GetValues<WeaponType>(), Weapons.weaponDatas.Select(weapon => weapon.weaponType));

        string[] keys =
        [
            .. Bench.Configs.SelectMany(upgrade => new[] { upgrade.LocTitle, upgrade.LocDesc }),
            .. Enum.GetValues<WeaponType>().Select(WeaponNames.KeyOf).SelectMany(key => new[] { key, $"{key}_trait" }),
        ];
        Assert.All(keys, key => Assert.True(LocaHelper.HasKey(key), key));
    }

    /// <summary>
    /// First throws if a bullet type has no row.
    /// </summary>
    private static bool HitsMany(BulletType bullet) =>
        BulletRow.ReadAll().First(row => row.type == bullet).kind != BulletKind.Simple;

    /// <summary>
    /// Offers the first unfinished upgrade of the current main level, and the main upgrade only
    /// when none is left there. It gives null once the highest level on offer is reached, which
    /// ends the buying loop.
    /// </summary>
    private static NewUpgradeConfig? NextOnSale() =>
        Bench.SubsAt(Bench.MainLevel).Where(sub => !sub.IsMaxed).Select(sub => sub.Config).FirstOrDefault()
        ?? (Bench.MainLevel < Bench.OfferedMainLevel ? Bench.MainConfig : null);
}
