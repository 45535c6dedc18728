/*
 * Loads the battle pass from JSON and refuses it unless every level can be turned into rewards.
 * Read runs the checks before it hands out the table, and the row conversions lean on them:
 * RewardOf takes the single entry of a dictionary, which Check has already shown to exist.
 */
using Newtonsoft.Json;

namespace Grimhold.Content;

/// <summary>The battle pass, as <c>data/battle-pass.json</c> has it.</summary>
public sealed class BattlePassTable
{
    private const string FileName = "battle-pass.json";

    [JsonProperty] public int xpPerLevel = 10;
    [JsonProperty] public BattlePassIAP premium = new(), vip = new();

    /// <summary>From level 1.</summary>
    [JsonProperty] public BattlePassRow[] levels = [], levelsWithoutGear = [];

    public static BattlePassTable Read()
    {
        var table = DataFiles.Read<BattlePassTable>(FileName);
        if (table.xpPerLevel < 1) throw DataFiles.Fault(FileName, nameof(xpPerLevel), "at least 1");

        Check(table.levels, nameof(levels));
        Check(table.levelsWithoutGear, nameof(levelsWithoutGear));
        return table;
    }

    private static void Check(BattlePassRow[] track, string name)
    {
        foreach (var (index, row) in track.Index())
        {
            // The pattern matches exactly one value of at least 1, so an empty entry, two kinds on
            // one line or a quantity of 0 all fail. Index 0 is reported as level 1.
            if (new[] { row.free, row.premium, row.vip }.Any(entry => entry.Values.ToArray() is not [>= 1]))
                throw DataFiles.Fault(FileName, $"{name}, level {index + 1}", "one reward of 1 or more on each line");
        }
    }
}

/// <summary>The three rewards of one level, each a kind and its quantity.</summary>
public sealed class BattlePassRow
{
    [JsonProperty] public Dictionary<BattlePassUtils.RewardType, int> free = [], premium = [], vip = [];

    internal BattlePassUtils.RewardLine ToLine() => new(RewardOf(free), RewardOf(premium), RewardOf(vip));

    internal static BattlePassUtils.RewardData RewardOf(Dictionary<BattlePassUtils.RewardType, int> entry) =>
        new(entry.Keys.Single(), entry.Values.Single());
}
