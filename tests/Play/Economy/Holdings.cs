/*
 * Puts a value in gems on what the player has, by multiplying amounts from the save by a fixed
 * worth or, for coins and materials, by a rate taken from the shop's shelves. No result is kept:
 * each property reads the wallets and save data when asked, so a gain is the difference between
 * two readings in a running world.
 */
using Game.Meta.Shards;
using Gameplay.Core.Hats.Data;

namespace Grimhold.Tests;

/// <summary>What the player owns, in gems' worth.</summary>
internal static class Holdings
{
    private const double Drink = 30, GearShard = 2, CommonGear = 20, MediumPack = 50, PrizeHat = 500;

    /// <summary>
    /// Indexed by the number of the unit's rarity, so the order must follow that enum, and a rarity
    /// above 4 would need a further entry.
    /// </summary>
    private static readonly double[] BaseShardByRarity = [2, 4, 10, 25, 60];

    /// <summary>
    /// The d matters in 1 / 200d: as whole numbers the division would give 0, and the component
    /// would count for nothing.
    /// </summary>
    private static readonly (LootType Type, double Worth)[] Loot =
    [
        (LootType.Gem_1, 1), (LootType.BaseComponent1, 1 / 200d), (LootType.BaseComponent2, 1),
        (LootType.BaseComponent3, 1), (LootType.GearSilverKey, 60), (LootType.GearGoldKey, 200),
    ];

    private static readonly (CurrencyType Type, double Worth)[] Currencies =
    [
        (CurrencyType.SkipIts, 50), (CurrencyType.KeyBasic, 40), (CurrencyType.KeyRare, 120),
        (CurrencyType.KeyLegendary, 400),
    ];

    public static int Gems => Owned(LootType.Gem_1);

    public static double Worth =>
        Loot.Sum(loot => Owned(loot.Type) * loot.Worth)
        + Currencies.Sum(one => DataManager.Instance.Get<CurrencyData>().GetAmount(one.Type) * one.Worth)
        + Enum.GetValues<PowerUpDrinkType>().Sum(PowerUpsHelper.GetPowerUpAmount) * Drink
        + PiggyRaceManager.HatRewardIds.Count(DataManager.Instance.Get<CoreHatProgressData>().IsHatUnlocked) * PrizeHat
        + Gear + BaseShards + CoinsAndMaterials;

    /// <summary>
    /// Each step of rarity triples the worth of a piece: 20, 60 and 180 for the values 0, 1 and 2.
    /// Shards count at one flat worth, whatever their type.
    /// </summary>
    private static double Gear =>
        GearPlay.Gears.Save.ShardsPerType.Values.Sum() * GearShard
        + GearPlay.Gears.GetAllGearInstances().Sum(piece => CommonGear * Math.Pow(3, (int)piece.Rarity));

    private static double BaseShards => BaseDefence.Tables.BaseUnits.Sum(unit =>
        DataManager.Instance.Get<ShardsData>().GetShardBalance(unit.UnitType)
        * BaseShardByRarity[(int)unit.UnitRarity]);

    /// <summary>At the prices of the shop's shelves in this world.</summary>
    private static double CoinsAndMaterials => ShopResourcesController.Stock.Sum(shelf =>
        (double)Wallets.GetLoot(shelf.lootType) / (double)shelf.amounts[1].Value * MediumPack);
}
