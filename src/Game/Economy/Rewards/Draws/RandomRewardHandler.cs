using System.Diagnostics.CodeAnalysis;
using Gameplay.GridSystemAdapter.Save.Data.Player;

namespace Grimhold.Economy;

/// <summary>Turns random rewards into concrete ones, preferring what the player can still use.</summary>
public sealed class RandomRewardHandler : IInitializableAfterData
{
    private readonly List<RandomDrawItem> _candidates = [];
    private readonly List<float> _weights = [];

    private RandomRewardConfigData _randomConfig = new();

    private static BaseDefenceConfigDeserialized BaseTables =>
        ConfigManager.Instance.Get<BaseDefenceConfig>().GetDeserialized();

    public void OnInitFinishedFor(DataManager source) => _randomConfig =
        ConfigManager.Instance.Get<RandomRewardConfiguration>().GetDeserialized().RandomRewardConfigData;

    [return: NotNullIfNotNull(nameof(reward))]
    public RewardData? GetConcreteReward(RewardData? reward) =>
        reward is RandomReward random ? GetRewardFor(random) : reward;

    /// <summary>If any is random, the draws come last and equal rewards are merged.</summary>
    public List<RewardData> GetConcreteRewards(IEnumerable<RewardData> rewards)
    {
        List<RewardData> all = [.. rewards];
        var drawn = all.OfType<RandomReward>().Select(GetRewardFor).ToList();
        if (drawn.Count == 0) return all;

        return all.Where(reward => reward is not RandomReward).Concat(drawn).AggregateRewards();
    }

    /// <summary>One weighted draw. A package without entries gives a basic key.</summary>
    public RewardData GetRewardFor(RandomReward randomReward)
    {
        _candidates.Clear();
        _candidates.AddRange(_randomConfig.GetDrawItemsFor(randomReward.RandomDrawId));
        if (_candidates.Count == 0) return new CurrencyReward(CurrencyType.KeyBasic, 1);

        KeepDrawable(_candidates, item => item.RewardIdentifier);

        _weights.Clear();
        foreach (var candidate in _candidates) _weights.Add(candidate.Weight);

        var drawn = _candidates[_weights.GetWeightedRandomIndex()];
        var reward = RewardUtil.GetInstanceWith(drawn.CombinedId, (double)drawn.Multiplier * randomReward.Amount);
        TryReplaceRewards(ref reward);
        return reward;
    }

    /// <summary>Everything is usable but the shards of a unit that is fully upgraded.</summary>
    public static bool IsUsable(RewardIdentifier identifier)
    {
        if (identifier is not (RewardType.Shard, { } id)) return true;
        if (BaseTables.IsIdValid(id))
            return !BaseTables.IsMaxLevel(id, DataManager.Instance.Get<PlayerBaseDataContainer>().GetLevel(id));

        Log.Warning($"Shard {id} is not a base shard!");
        return true;
    }

    /// <summary>
    /// Useless shards stay in the draw if they are rare or better, since their compensation is a prize.
    /// </summary>
    public static bool CanDraw(RewardIdentifier identifier) =>
        IsUsable(identifier) || BaseTables.GetRarityForShard(identifier.StringIdentifier!) > ShardRarity.Uncommon;

    /// <summary>Removes what cannot be drawn, unless nothing else is left.</summary>
    public static void KeepDrawable<T>(List<T> candidates, Func<T, RewardIdentifier> identify)
    {
        if (candidates.Exists(item => CanDraw(identify(item)))) candidates.RemoveAll(item => !CanDraw(identify(item)));
    }

    /// <summary>Exchanges useless shards for loot, by the rarity of their unit.</summary>
    public static void TryReplaceRewards(ref RewardData reward)
    {
        if (reward is not ShardReward shard || IsUsable(shard.RewardIdentifier)) return;

        var rates = ConfigManager.Instance.Get<ShardCompensationConfiguration>().GetDeserialized();
        if (rates.BaseUnitsCompensationData.Count == 0) return;

        var rate = rates.GetBaseCompensationData(BaseTables.GetBaseUnitStats(shard.ShardId).UnitRarity);
        reward = new LootReward(rate.LootType, (shard.Amount * rate.Amount).ToIntSafe());
        Log.Warning($"[Lootbox] Replacing {shard.ShardId} shards with {reward.Amount} {reward.RewardType}!");
    }
}
