namespace Grimhold.Economy;

/// <summary>Makes rewards of combined ids such as "Loot-Gem_1". It knows the kinds that the draw tables use.</summary>
public static class RewardUtil
{
    public static (RewardType Type, string Id) SplitCombinedId(string combinedId)
    {
        var pieces = combinedId.Split('-', 2);
        var type = Enum.TryParse<RewardType>(pieces[0], ignoreCase: true, out var named) ? named : RewardType.None;
        return (type, pieces.Length > 1 ? pieces[1] : "");
    }

    public static RewardData GetInstanceWith(string combinedId, double amount)
    {
        var (type, id) = SplitCombinedId(combinedId);
        RewardData? reward = type switch
        {
            RewardType.Currency => new CurrencyReward { CurrencyType = Parse<CurrencyType>("Currency", id) },
            RewardType.Loot => new LootReward { LootType = Parse<LootType>("Loot", id) },
            RewardType.Shard => new ShardReward { ShardId = id },
            RewardType.Random => new RandomReward { RandomDrawId = id },
            _ => null,
        };
        if (reward is null) Log.Error($"Could not find class for type {type}");

        reward ??= new CurrencyReward();
        reward.Amount = (int)Math.Min(amount, int.MaxValue);
        return reward;
    }

    public static RewardIdentifier GetRewardIdentifier(string combinedId) =>
        GetInstanceWith(combinedId, 1).RewardIdentifier;

    private static T Parse<T>(string kind, string id) where T : struct, Enum =>
        Enum.TryParse<T>(id, ignoreCase: true, out var value)
            ? value
            : throw new ArgumentException($"{kind} type {id} not found");
}
