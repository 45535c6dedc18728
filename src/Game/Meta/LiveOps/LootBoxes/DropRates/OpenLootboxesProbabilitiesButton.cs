using Meta.LootBox;

namespace Meta.Probabilties;

/// <summary>Works out what each box may give, and opens the screen that lists it.</summary>
public sealed class OpenLootboxesProbabilitiesButton : SceneComponent
{
    /// <summary>In the order in which they are listed.</summary>
    [Authored] public List<LootBoxRewardable> lootboxes = [];

    [Inject] private readonly UIManager _uiManager = null!;

    public void Select()
    {
        var boxes = ConfigManager.Instance.Get<LootBoxConfiguration>();
        var packages = ConfigManager.Instance.Get<RandomRewardConfiguration>().GetDeserialized().RandomRewardConfigData;

        var categories = new OrderedDictionary<string, OrderedDictionary<string, float>>();
        foreach (var box in lootboxes)
        {
            if (boxes.GetConfigFor(box.Identifier) is { } config)
                categories[box.RewardCardNameLocKey] = WeightsOf(config, packages);
        }

        _uiManager.TryOpen<IProbabilitiesScreen>(new ProbabilitiesScreenProperties(categories));
    }

    /// <summary>The weight of each reward that this player can find in a box, the rarest first.</summary>
    internal static OrderedDictionary<string, float> WeightsOf(LootBoxConfigData box, RandomRewardConfigData packages)
    {
        var totals = new OrderedDictionary<string, float>();
        foreach (var (drawId, drawWeight) in box.GetDrawsWithWeights())
        {
            var rewards = packages.GetRewardWeights(drawId).ToList();
            RandomRewardHandler.KeepDrawable(rewards, reward => RewardUtil.GetRewardIdentifier(reward.Key));
            foreach (var (rewardId, weight) in rewards)
                totals[rewardId] = totals.GetValueOrDefault(rewardId) + drawWeight * weight;
        }

        return new(totals.OrderBy(total => total.Value));
    }
}
