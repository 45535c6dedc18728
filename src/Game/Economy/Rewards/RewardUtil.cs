using System.Diagnostics.CodeAnalysis;

namespace Grimhold.Economy;

/// <summary>Makes rewards from combined ids such as "Loot-Gem_1", and merges equal ones.</summary>
public static class RewardUtil
{
    private static readonly DictionaryPool<RewardIdentifier, RewardData> Maps = new();

    public static Type? GetRewardClass(this RewardType type) => Create(type)?.GetType();

    /// <summary>Only the first '-' splits. An unknown kind reads as <see cref="RewardType.None"/>.</summary>
    public static (RewardType Type, string Id) SplitCombinedId(string combinedId)
    {
        var pieces = combinedId.Split('-', 2);
        var type = Enum.TryParse<RewardType>(pieces[0], ignoreCase: true, out var named) ? named : RewardType.None;
        return (type, pieces.Length > 1 ? pieces[1] : "");
    }

    /// <summary>An unknown kind is logged, and gives a reward of no currency, which is never granted.</summary>
    /// <param name="amount">For dynamic loot, the multiplier of its pack.</param>
    /// <exception cref="ArgumentException">The currency, loot, drink or perk does not exist.</exception>
    public static RewardData GetInstanceWith(string combinedId, double amount) =>
        TryGetInstanceWith(combinedId, amount, out var reward)
            ? reward
            : new CurrencyReward(CurrencyType.None, uint.CreateSaturating(amount));

    /// <inheritdoc cref="GetInstanceWith" path="/exception"/>
    public static bool TryGetInstanceWith(string combinedId, double amount, [NotNullWhen(true)] out RewardData? reward)
    {
        var (type, id) = SplitCombinedId(combinedId);
        if (!TryGetEmptyClass(type, out reward)) return false;

        reward.SetAmount(amount);
        reward.InitializeWithCombinedId(id);
        return true;
    }

    /// <summary>A reward of that kind with the amount 1, which names nothing yet.</summary>
    public static bool TryGetEmptyClass(RewardType type, [NotNullWhen(true)] out RewardData? reward)
    {
        reward = Create(type);
        if (reward is null) Log.Error($"Could not find class for type {type}");

        reward?.SetAmount(1);
        return reward is not null;
    }

    public static RewardIdentifier GetRewardIdentifier(string combinedId) =>
        GetInstanceWith(combinedId, 1).RewardIdentifier;

    /// <summary>
    /// Returns one reward for each thing, in the order of first appearance. They are copies, so that configured rewards
    /// keep their amounts.
    /// </summary>
    public static List<RewardData> AggregateRewards(this IEnumerable<RewardData?> rewards)
    {
        var merged = Maps.GetObject()!;
        foreach (var reward in rewards.OfType<RewardData>())
        {
            if (merged.TryGetValue(reward.MergeKey, out var held)) held.Merge(reward);
            else merged.Add(reward.MergeKey, reward.Copy());
        }

        List<RewardData> bundle = [.. merged.Values];
        Maps.ReleaseObject(merged);
        foreach (var reward in bundle.OfType<DynamicLootReward>()) reward.AvoidOthersIn(bundle);
        return bundle;
    }

    internal static RewardData? Create(RewardType type) => type switch
    {
        RewardType.Currency => new CurrencyReward(),
        RewardType.NoAds => new NoAdsReward(),
        RewardType.Random => new RandomReward(),
        RewardType.Shard => new ShardReward(),
        RewardType.LootBox => new LootBoxReward(),
        RewardType.Loot => new LootReward(),
        RewardType.DynamicLoot => new DynamicLootReward(),
        RewardType.Skin => new SkinReward(),
        RewardType.PlayerLife => new PlayerLifeReward(),
        RewardType.PowerUpDrink => new PowerUpDrinkReward(),
        RewardType.Hat => new HatReward(),
        RewardType.Weapon => new WeaponReward(),
        RewardType.RogueliteBuff => new RogueliteBuffReward(),
        _ => null,
    };
}
