/*
 * Plays the weapon bench with the newer upgrade system switched off, from the purchase to the
 * weapon in the hero's hand, its card, the arrow to the bench and what a new round leaves him. A
 * test mostly sets prices and a cap with Sell, gives coins and calls the bench controller, then
 * reads the saved level, the coins and the screen objects. Sell overwrites settings of the current
 * world, which is possible because each case enters a stage of its own. The last test compares the
 * price table with the limits of the worlds.
 */
using static Grimhold.Progression.WeaponType;

namespace Grimhold.Tests;

public sealed class ClassicUpgradeTests : IDisposable
{
    private const LootType Coin = LootType.Coin_1;

    private readonly Stage _stage = Enter(_ => Setting<UpgradeSystemConfig>().enabled = false);

    /// <summary>
    /// Looked up at each use and not kept in a field, so it gives the controller that is current at
    /// that moment.
    /// </summary>
    private static WeaponUpgradesController Bench => WeaponUpgradesController.instance;

    private static CoreWeaponProgressData Saved => DataManager.Instance.Get<CoreWeaponProgressData>();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_weapon_is_sold_up_to_the_cap_of_the_world_and_taken_up_when_it_is_stronger()
    {
        Sell(Staff, cap: 2, 10, 20, 30);
        List<int> announced = [];
        Upgrade.OnUpgrade += (_, level) => announced.Add(level);
        Give(Coin, 100);
        UpgradeUIController.instance.SetActiveUI(UpgradeUIType.Weapons, true);
        var card = ((CanvasWeaponsUpgrades)Service<UIManager>().GetScreen<IWeaponUpgradePanel>()!)
            .upgradeButtons.Single(button => button.weaponType == Staff);

        // The first two presses cost 10 and 20 and leave 70 coins. The third could be paid with 30
        // but is stopped by the cap of 2, and the shotgun is missing from the limits that Sell has
        // set.
        foreach (var weapon in (WeaponType[])[Staff, Staff, Staff, Shotgun]) Bench.TryBuyWeaponUpgrade(weapon);

        Assert.Equal([1, 2], announced);
        Assert.Equal((70, 2u), (Owned(Coin), Saved.GetWeaponLevel(Staff)));
        Assert.Equal(Staff, WeaponsController.instance.currWeaponType);
        // At the cap the buy button gives way to the notice about the next stage.
        Assert.Equal((true, false), (card.onNextStageObj.IsActive, card.upgradeButton.Object.IsActive));
    }

    [Theory]
    [InlineData(11, true)]
    [InlineData(3, false)]
    public void A_card_promises_more_only_where_a_world_that_can_be_played_sells_it(int playableWorlds, bool isPromised)
    {
        (RemoteConfigLoader.LevelsLimitConfig.hasLimit, RemoteConfigLoader.LevelsLimitConfig.levelsAvailableCount) =
            (true, playableWorlds);
        UpgradeUIController.instance.SetActiveUI(UpgradeUIType.Weapons, true);
        // Hands over the first level without a purchase, so the card has to decide between a
        // promise of level 2 and "maxed". The refresh then brings the card up to date.
        WeaponsController.instance.OnWeaponUpgraded(Shotgun, 1);
        Bench.Refresh();

        var card = ((CanvasWeaponsUpgrades)Service<UIManager>().GetScreen<IWeaponUpgradePanel>()!)
            .upgradeButtons.Single(button => button.weaponType == Shotgun);
        Assert.Equal((isPromised, !isPromised), (card.onNextStageObj.IsActive, card.maxedObj.IsActive));

        // A card that promises more shows the damage of the level to come, a maxed one that of the
        // level he has.
        var shown = WeaponsController.instance.GetWeaponDataByType(Shotgun)!.DataOf(isPromised ? 2 : 1);
        Assert.Equal($"{StringFormats.FormatBigInt(shown.GetDPS())}/s", card.topText.Text);
    }

    [Fact]
    public void A_bench_has_its_arrow_and_its_icon_while_the_player_can_pay_there()
    {
        // The room is opened first and given five seconds, since the helper below needs an arrow
        // under an active parent.
        AllRooms[1].OpenRoom();
        _stage.Run(5);
        Sell(Staff, cap: 1, 10);
        Assert.Equal((false, false), Shown());
        Give(Coin, 10);
        Assert.Equal((true, true), Shown());
        // Buying takes the last 10 coins and reaches the cap of 1, so both signs have to go.
        Bench.TryBuyWeaponUpgrade(Staff);
        Assert.Equal((false, false), Shown());

        static (bool, bool) Shown()
        {
            var arrow = Current.weaponsUpgradeArrows!.helpArrows.First(each => each.Object.Parent!.IsActive);
            // Inactive icons are searched too, as the test also has to find the icon when it is
            // hidden. It is matched to the arrow by its target, and Single fails if there is none
            // or more than one.
            var icon = Scenes.FindAll<UIIndicator>(includeInactive: true)
                .Single(each => each.targetTransform == arrow.Transform);
            return (arrow.Object.IsActive, icon.Object.IsActive);
        }
    }

    [Fact]
    public void A_second_press_while_the_player_is_getting_coins_buys_nothing_more()
    {
        Sell(Staff, cap: 3, 10, 10, 10);
        // Without coins this press opens the screen that offers them, and the purchase stays
        // pending behind it.
        Bench.TryBuyWeaponUpgrade(Staff);
        _stage.RunUntil(() => Service<UIManager>().IsOpen<INoLootScreen>());

        Give(Coin, 100);
        Bench.TryBuyWeaponUpgrade(Staff);
        Service<UIManager>().TryClose<INoLootScreen>();
        _stage.Run(1);

        // One purchase leaves 90 coins and level 1. Price and cap would allow another, so a second
        // press that counted would show as 80 and level 2.
        Assert.Equal((90, 1u), (Owned(Coin), Saved.GetWeaponLevel(Staff)));
    }

    [Fact]
    public void The_weapon_list_appears_with_the_second_weapon_and_is_still_there_after_a_restart()
    {
        Assert.False(UI.Legacy.UIManager.weaponSelect!.Object.IsActive);
        WeaponsController.instance.OnWeaponUpgraded(Shotgun, 1);

        _stage.RestartWorld();

        Assert.True(UI.Legacy.UIManager.weaponSelect!.Object.IsActive);
        Assert.Equal(Shotgun, WeaponsController.instance.currWeaponType);
    }

    [Fact]
    public void A_new_round_takes_all_weapons_but_the_first_and_the_premium_ones()
    {
        // The round ends by leaving the last world, so the hero has to be there before he gets his
        // weapons.
        _stage.GoToWorld(Levels.worldsCount);
        WeaponsController.instance.OnWeaponUpgraded(Staff, 2);
        WeaponsController.instance.OnWeaponUpgraded(Staff_Gold, 2);

        _stage.LeaveAndTakeAnyReward();

        var kept = WeaponsController.instance.weaponDatas.Where(weapon => weapon.isOpen);
        Assert.Equal([(Gun, 1), (Staff_Gold, 2)], kept.Select(it => (it.weaponType, it.weaponLevel)));
    }

    [Fact]
    public void Each_weapon_that_a_world_sells_has_a_card_by_then()
    {
        var cards = Assets.Get<Content.WeaponPriceRow[]>();
        for (var world = 1; world <= Levels.worldsCount; world++)
        {
            // Worlds are counted from 1 in the table but from 0 in GetWorld. Cards add up over the
            // worlds, so world 3 is compared with the cards of worlds 1 to 3. Both lists are
            // sorted and compared whole, which finds a missing card as well as a surplus one.
            var limits = WorldsController.instance.GetWorld(world - 1)!.worldGlobalSettings.worldUpgradesLimitsSettings;
            Assert.Equal(
                limits.upgradeLimitSettings.Select(limit => limit.weaponType).Order(),
                cards.Where(card => card.world <= world).Select(card => card.type).Order());
        }
    }

    /// <summary>
    /// Makes the weapon the only one on sale in the current world. The cap is the highest level
    /// sold there, and the prices are in order of level, the first being that of level 1.
    /// </summary>
    private static void Sell(WeaponType weapon, int cap, params BigInteger[] prices)
    {
        Current.worldGlobalSettings.worldUpgradesLimitsSettings = new() { upgradeLimitSettings = [new(weapon, cap)] };
        Bench.Find(weapon)!.prices = prices;
    }
}
