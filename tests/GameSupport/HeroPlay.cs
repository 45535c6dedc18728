namespace Grimhold.Tests;

/// <summary>Test shortcuts to the hero of the running game and to what he owns.</summary>
public static class HeroPlay
{
    /// <summary>Where loot comes from that a test hands out.</summary>
    public static readonly AnalyticsPlacement Gift = new(Placement.debug);

    public static Transform Hero => PlayerController.instance.Transform;

    public static LootContainer Carried => PlayerLootCollector.instance.lootContainer;

    public static LootDataContainer Wallets => DataManager.Instance.Get<LootDataContainer>();

    public static int Owned(LootType type) => (int)Wallets.GetLoot(type);

    public static int Gems => Owned(LootType.Gem_1);

    public static void Give(LootType type, int amount) => Carried.AddLoot(type, amount, Gift);

    /// <summary>A hit by an enemy, which armour, shields and protection may stop.</summary>
    public static void Strike(BigInteger damage, bool isRanged = false) => Hero.Object.Require<EnemyTarget>()
        .GetHit(damage, useHpDropUI: true, isEnemy: true, fevered: false, new DamageDefinition("test", isRanged));

    /// <summary>How often something has happened in this session.</summary>
    public static float CountOf(GameEvent gameEvent) => GameEventController.instance.GetSessionValue(gameEvent);
}
