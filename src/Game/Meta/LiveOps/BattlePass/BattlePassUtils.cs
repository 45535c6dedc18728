/*
 * Defines what a track can give and maps each kind of reward to the system it belongs to. Loot,
 * Bonus, ShardKind and Chest each answer for their own kinds and return null for the rest, and no
 * kind belongs to two of them. GetIconFor and FormatQuantity build on these answers, so a new kind
 * needs an entry in one of the four to get an icon.
 */
using Newtonsoft.Json;
using static Grimhold.Progression.GearsGlobalConfig;

namespace Grimhold.Meta;

/// <summary>The rewards of the two tracks, the battle pass and the player level, and how they are shown.</summary>
public static partial class BattlePassUtils
{
    /// <summary>
    /// RewardData is serialized with this type, and Json.NET writes enums as numbers by default.
    /// Keep the existing values and give new kinds new numbers.
    /// </summary>
    public enum RewardType
    {
        Gems = 0,
        BoostDamagePercent = 1,
        BoostLifePercent = 2,
        BoostResourcePercent = 3,
        Shard_Glasses = 4,
        Shard_Boots = 5,
        Shard_Watches = 6,
        Shard_Random = 7,
        Silver_Key = 8,
        Gold_Key = 9,
        Chest_Epic = 10,
        Chest_Ultimate = 11,
        Component1 = 12,
        Component2 = 13,
        Component3 = 14,
    }

    public enum RewardState
    {
        /// <summary>Its line has not been bought.</summary>
        NotAvailable = 0,
        /// <summary>
        /// The line is owned, but the level has not been reached.
        /// </summary>
        Locked = 1,
        /// <summary>
        /// Reached and owned, and waiting to be claimed; ClaimReward accepts no other state.
        /// </summary>
        Unlocked = 2,
        Claimed = 3,
    }

    /// <summary>
    /// 20 gems read +20 and 3 keys read x3, while a booster gets a plus and a percentage.
    /// </summary>
    public static string FormatQuantity(RewardType rewardType, int quantity) =>
        rewardType.Bonus() is not null ? $"+{quantity.Percent()}"
        : rewardType == RewardType.Gems ? $"+{quantity}"
        : $"x{quantity}";

    /// <param name="isClaimed">A claimed chest stands open.</param>
    public static Sprite? GetIconFor(RewardType rewardType, bool isClaimed) =>
        rewardType.Loot() is { } loot ? loot.Icon()
        : rewardType.Bonus() is { } bonus ? Assets.Get<Sprite>(BoosterIconKey(bonus))
        : rewardType.ShardKind() is { } kind ? GearsManager.Instance.Config.GetShardIcon(kind)
        : isClaimed ? rewardType.Chest()?.IconOpened
        : rewardType.Chest()?.IconClosed;

    /// <summary>
    /// The enum's name is part of the asset key, as in Boosters/Damage, so renaming a member also
    /// changes where its icon is looked up.
    /// </summary>
    public static string BoosterIconKey(ShopBonusType bonus) => $"Boosters/{bonus}";

    public static LootType? Loot(this RewardType type) => type switch
    {
        RewardType.Gems => LootType.Gem_1,
        RewardType.Silver_Key => LootType.GearSilverKey,
        RewardType.Gold_Key => LootType.GearGoldKey,
        RewardType.Component1 => LootType.BaseComponent1,
        RewardType.Component2 => LootType.BaseComponent2,
        RewardType.Component3 => LootType.BaseComponent3,
        _ => null,
    };

    /// <summary>The stat that a booster raises.</summary>
    public static ShopBonusType? Bonus(this RewardType type) => type switch
    {
        RewardType.BoostDamagePercent => ShopBonusType.Damage,
        RewardType.BoostLifePercent => ShopBonusType.Health,
        RewardType.BoostResourcePercent => ShopBonusType.Resources,
        _ => null,
    };

    /// <summary>
    /// Random shards count as the generic kind, which gives them an icon of their own kind too.
    /// </summary>
    public static GearTypeEnum? ShardKind(this RewardType type) => type switch
    {
        RewardType.Shard_Glasses => GearTypeEnum.Glasses,
        RewardType.Shard_Boots => GearTypeEnum.Boots,
        RewardType.Shard_Watches => GearTypeEnum.Watch,
        RewardType.Shard_Random => GearTypeEnum.Generic,
        _ => null,
    };

    /// <summary>
    /// Only the two chest kinds touch ChestsManager, so other rewards can be asked about without
    /// it.
    /// </summary>
    public static ChestConfig? Chest(this RewardType type) => type switch
    {
        RewardType.Chest_Epic => ChestsManager.Instance.Config.FindChest("epic"),
        RewardType.Chest_Ultimate => ChestsManager.Instance.Config.FindChest("ultimate"),
        _ => null,
    };

    /// <summary>
    /// Immutable, so WithVipGems makes a changed copy and leaves the authored track as it was.
    /// </summary>
    public sealed record RewardData([property: JsonProperty] RewardType type, [property: JsonProperty] int quantity);
}
