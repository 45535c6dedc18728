using Newtonsoft.Json;

namespace Gameplay.Roguelite.Data;

/// <summary>Stand-in for the saved roguelite run: it holds what the configuration reads.</summary>
public sealed class RogueliteData : DataContainer
{
    [JsonProperty("buff_levels")] private Dictionary<RogueliteBuffType, int> _buffLevels = [];

    /// <summary>Revives bought in this run.</summary>
    [JsonProperty("revive_count")]
    public int ReviveCount { get; private set; }

    public int GetBuffLevel(RogueliteBuffType perk) => _buffLevels.GetValueOrDefault(perk);

    /// <summary>Nothing of a run is counted yet.</summary>
    public RogueliteRunStats GetRunStatsAndReset() => default;

    /// <summary>The run begins again, without perks.</summary>
    public void ResetPlayer()
    {
        _buffLevels.Clear();
        ReviveCount = 0;
        SetDirty();
    }

    public void IncreaseReviveCount()
    {
        ReviveCount++;
        SetDirty();
    }
}
