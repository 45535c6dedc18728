using static Grimhold.Progression.GearsGlobalConfig;

namespace DailyRewards;

/// <summary>Grants the rewards of logins, milestones and daily chests, and provides their icons.</summary>
public static class RewardUtils
{
    /// <summary>The gear kinds over which the random shards of a chest and of a login are spread.</summary>
    public const int ShardKindsOfChests = 1, ShardKindsOfLogins = 3;

    /// <summary>False for an empty entry, and for gear rewards while their feature is off.</summary>
    public static bool IsPaid(DailyRewardData entry) => entry.Quantity >= 1 && entry.Type switch
    {
        RewardType.GEMS or RewardType.COINS => true,
        RewardType.SILVER_KEY or RewardType.GOLD_KEY => RemoteConfigLoader.GearsRemoteConfig.IsEnable,
        _ => Enum.IsDefined(entry.Type) && GearsManager.IsActivated,
    };

    /// <param name="shardKinds">The number of gear kinds over which random shards are spread.</param>
    public static void CollectReward(List<DailyRewardData> rewards, AnalyticsPlacement placement, int shardKinds)
    {
        List<ChestLoot> chests = [];
        foreach (var entry in rewards.Where(IsPaid))
        {
            if (LootOf(entry.Type) is { } loot)
            {
                DropLoot(loot, entry.Quantity, placement);
            }
            else if (entry.Type == RewardType.SHARD_RANDOM)
            {
                foreach (var (kind, count) in entry.TakeShards(shardKinds))
                    GearsManager.Instance.AddShards(kind, count);
            }
            else if (GearOf(entry.Type) is { } gear)
            {
                GearsManager.Instance.AddShards(TypeFromEnum(gear)!, entry.Quantity);
            }
            else if (DailyRewardsManager.instance.GetChest(entry.Type) is { } chest)
            {
                chests.Add(ChestsManager.Instance.OpenChest(chest, ChestsManager.GetPlayerLevel()));
            }
        }

        if (chests.Count == 0) return;

        SceneContextHelper.ResolveUsingDi<UIManager>(SceneContextType.Latest)
            .TryOpen<IChestOpeningView>()?.Show(chests, null);
    }

    /// <summary>Adds loot to the wallet, and flies its icons to their bar.</summary>
    public static void DropLoot(LootType type, int quantity, AnalyticsPlacement placement)
    {
        PlayerLootCollector.instance.lootContainer.AddLoot(type, quantity, placement);
        UILootDropController.instance.DropLoot(type, quantity);
    }

    public static Sprite? GetIconFor(RewardType type) =>
        LootOf(type) is { } loot ? loot.Icon()
        : GearOf(type) is { } gear ? GearsManager.Instance.Config.GetShardIcon(gear)
        : DailyRewardsManager.instance.GetChestIcon(type);

    private static LootType? LootOf(RewardType type) => type switch
    {
        RewardType.GEMS => LootType.Gem_1,
        RewardType.COINS => LootType.Coin_1,
        RewardType.SILVER_KEY => LootType.GearSilverKey,
        RewardType.GOLD_KEY => LootType.GearGoldKey,
        _ => null,
    };

    private static GearTypeEnum? GearOf(RewardType type) => type switch
    {
        RewardType.SHARD_GLASSES => GearTypeEnum.Glasses,
        RewardType.SHARD_BOOTS => GearTypeEnum.Boots,
        RewardType.SHARD_WATCHES => GearTypeEnum.Watch,
        RewardType.SHARD_RANDOM => GearTypeEnum.Generic,
        _ => null,
    };
}
