using Newtonsoft.Json;

namespace Grimhold.Content;

/// <summary>The reward track of the player level, as <c>data/player-level.json</c> has it.</summary>
public sealed class PlayerLevelTable
{
    private const string FileName = "player-level.json";

    /// <summary>The store's product that opens the premium rewards.</summary>
    [JsonProperty] public string product = "";

    /// <summary>From level 1.</summary>
    [JsonProperty] public PlayerLevelRow[] levels = [];

    /// <exception cref="InvalidDataException">A level does not have exactly one reward of each tier.</exception>
    public static PlayerLevelTable Read()
    {
        var table = DataFiles.Read<PlayerLevelTable>(FileName);
        foreach (var (index, row) in table.levels.Index())
        {
            if (row.free.Count != 1 || row.premium.Count != 1)
                throw DataFiles.Fault(FileName, $"level {index + 1}", "one free reward and one premium reward");
        }

        return table;
    }
}

/// <summary>The two rewards of one level, each a kind and its quantity.</summary>
public sealed class PlayerLevelRow
{
    [JsonProperty] public Dictionary<BattlePassUtils.RewardType, int> free = [], premium = [];

    internal PlayerLevelUtils.RewardLine ToLine() => new(BattlePassRow.RewardOf(free), BattlePassRow.RewardOf(premium));
}
