using static Grimhold.Progression.GearsGlobalConfig;

namespace Grimhold.Meta;

/// <summary>Pays the rewards of the battle pass and the player level.</summary>
public static class TrackRewards
{
    /// <summary>
    /// Call this before a reward is marked as claimed: its chest or its kind of shards may not exist.
    /// </summary>
    public static bool CanGrant(BattlePassUtils.RewardType type) => type.ShardKind() switch
    {
        GearTypeEnum.Generic => GearsManager.Instance.Config.GearConfigurations.Count > 0,
        { } kind => GearsManager.Instance.Config.KindOf(kind) is not null,
        null => type.Loot() is not null || type.Bonus() is not null || type.Chest() is not null,
    };

    /// <summary>Grants it, shows it arriving, and saves the game. Each track counts its own boosters.</summary>
    public static void Grant(BattlePassUtils.RewardData reward, AnalyticsPlacement placement)
    {
        var (type, quantity) = reward;
        if (type.Loot() is { } loot)
        {
            ChestsManager.EarnCurrency(loot, quantity, placement);
            UILootDropController.instance?.DropLoot(loot, quantity);
        }
        else if (type.Bonus() is { } bonus)
        {
            ShopBonusesController.instance.AddToBonus(bonus, quantity / 100f);
            if (bonus == ShopBonusType.Health) PlayerHealth.instance?.OnBonusChanged();
        }
        else if (type.ShardKind() is { } kind)
        {
            var gears = GearsManager.Instance;
            var kinds = gears.Config.GearConfigurations.Keys.ToList();
            gears.AddShards(kind == GearTypeEnum.Generic ? Rng.Shared.Pick(kinds) : TypeFromEnum(kind)!, quantity);
        }
        else if (type.Chest() is { } chest)
        {
            ChestsManager.Instance.OpenAndShow(chest);
        }

        DataManager.Instance.SaveNow();
    }
}
