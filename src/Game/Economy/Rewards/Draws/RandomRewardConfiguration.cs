using Newtonsoft.Json;

namespace ZentarKitIntegration.Load;

/// <summary>The draws that random rewards stand for.</summary>
public sealed class RandomRewardConfiguration : DeserializedConfiguration<RandomRewardConfigDeserialized>;

/// <summary>Holds the draw table, so that the CDN can replace it as a whole.</summary>
public sealed class RandomRewardConfigDeserialized
{
    [CdnJsonProvider("random_reward_config"), CsvConverter(typeof(RandomRewardsConfigCsvConverter))]
    public RandomRewardConfigData RandomRewardConfigData = new();
}

/// <summary>One list of candidates with their amounts, and packages that each give them other weights.</summary>
public sealed class RandomRewardConfigData
{
    [JsonProperty("reward_ids")] private string[] _rewardCombinedIds = [];
    [JsonProperty("multipliers")] private int[] _multipliers = [];
    [JsonProperty("draw_configs")] private RandomDrawConfig[] _drawConfigs = [];

    public RandomRewardConfigData() { }

    internal RandomRewardConfigData(string[] combinedIds, int[] multipliers, RandomDrawConfig[] packages) =>
        (_rewardCombinedIds, _multipliers, _drawConfigs) = (combinedIds, multipliers, packages);

    public RandomDrawConfig GetDrawConfig(string id)
    {
        if (Array.Find(_drawConfigs, package => package.RandomDrawId == id) is { } found) return found;

        var first = _drawConfigs.FirstOrDefault(new RandomDrawConfig());
        Log.Error($"Failed to find draw package {id}! Returning the default package {first.RandomDrawId}.");
        return first;
    }

    /// <summary>The candidates that the package can give. A mistyped one is logged and left out.</summary>
    public IEnumerable<RandomDrawItem> GetDrawItemsFor(string randomDrawId)
    {
        foreach (var (i, weight) in GetDrawConfig(randomDrawId).Weights.Index())
        {
            if (weight > 0 && TryIdentify(_rewardCombinedIds[i], out var identifier))
                yield return new RandomDrawItem(_rewardCombinedIds[i], identifier, weight, _multipliers[i]);
        }
    }

    /// <summary>The weight of each combined id, summed over its candidates and all packages of that name.</summary>
    public Dictionary<string, float> GetRewardWeights(string drawId) => _drawConfigs
        .Where(package => package.RandomDrawId == drawId)
        .SelectMany(package => _rewardCombinedIds.Zip(package.Weights, (id, weight) => (Id: id, Weight: weight)))
        .Where(candidate => candidate.Weight > 0)
        .GroupBy(candidate => candidate.Id, candidate => candidate.Weight)
        .ToDictionary(weights => weights.Key, weights => weights.Sum());

    public RewardData DrawReward(RandomReward randomReward)
    {
        var index = GetDrawConfig(randomReward.RandomDrawId).Weights.GetWeightedRandomIndex();
        return RewardUtil.GetInstanceWith(_rewardCombinedIds[index], _multipliers[index]);
    }

    public RewardIdentifier[] GetRewardIdentifiers() =>
        Array.ConvertAll(_rewardCombinedIds, RewardUtil.GetRewardIdentifier);

    private static bool TryIdentify(string combinedId, out RewardIdentifier identifier)
    {
        identifier = default;
        try
        {
            if (!RewardUtil.TryGetInstanceWith(combinedId, 1, out var reward)) return false;
            identifier = reward.RewardIdentifier;
            return true;
        }
        catch (ArgumentException error)
        {
            Log.Error($"Skipping the reward {combinedId}: {error.Message}");
            return false;
        }
    }
}

/// <summary>A package that a random reward can name.</summary>
public sealed class RandomDrawConfig
{
    [JsonProperty("random_draw_id")] public string RandomDrawId = "";

    /// <summary>One weight for each candidate of the table; 0 leaves it out.</summary>
    [JsonProperty("weights")] public float[] Weights = [];
}

/// <summary>A candidate of a draw, with its weight and amount.</summary>
public readonly record struct RandomDrawItem(
    string CombinedId, RewardIdentifier RewardIdentifier, float Weight, int Multiplier);
