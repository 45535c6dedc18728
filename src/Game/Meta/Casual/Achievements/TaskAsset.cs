using Gameplay.Core.Data.MissionsAndAchievements;
using Newtonsoft.Json;

namespace Grimhold.Meta;

/// <summary>A mission, a milestone reward or an achievement, as it was designed. The player's state is saved.</summary>
public abstract class TaskAsset : DataAsset
{
    /// <summary>Part of the saved keys, and the name that analytics reports.</summary>
    [JsonProperty] public string uniqueId = "";

    /// <summary>Names it in the log.</summary>
    public string Name = "";

    protected static MissionsAchievementsDataContainer SaveData =>
        DataManager.Instance.Get<MissionsAchievementsDataContainer>();

    /// <summary>Returns the assets that have an id which was not seen before, and logs the others.</summary>
    /// <param name="kind">What the log calls them.</param>
    internal static List<T> Valid<T>(IEnumerable<T?> assets, string kind, HashSet<string> seen) where T : TaskAsset
    {
        List<T> valid = [];
        foreach (var asset in assets)
        {
            if (asset is null) Log.Error($"Ignoring null {kind}");
            else if (asset.uniqueId == "") Log.Error($"Ignoring {kind} with missing unique id: {asset.Name}");
            else if (seen.Add(asset.uniqueId)) valid.Add(asset);
            else Log.Error($"Ignoring {kind} with duplicate unique id '{asset.uniqueId}':{asset.Name}");
        }

        return valid;
    }
}
