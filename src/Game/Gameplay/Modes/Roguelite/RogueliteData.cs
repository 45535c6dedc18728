using Newtonsoft.Json;

namespace Gameplay.Roguelite.Data;

/// <summary>Stand-in for the saved roguelite run: it holds what the configuration reads.</summary>
public sealed class RogueliteData : DataContainer
{
    [JsonProperty("buff_levels")] private Dictionary<RogueliteBuffType, int> _buffLevels = [];

    static RogueliteData() => Statics.OnNewRun(() => (OnBuffsReset, OnBuffLevelChanged) = (null, null));

    public static event Action? OnBuffsReset;

    public static event Action<RogueliteBuffType, int>? OnBuffLevelChanged;

    /// <summary>Revives bought in this run.</summary>
    [JsonProperty("revive_count")]
    public int ReviveCount { get; private set; }

    [JsonProperty("current_exp")]
    public int CurrentExp { get; private set; }

    /// <summary>Enemies killed in this world.</summary>
    [JsonProperty("stage_kill_count")]
    public int StageKillCount { get; private set; }

    public void CountKill(int exp)
    {
        StageKillCount++;
        GainExp(exp);
    }

    public void GainExp(int exp)
    {
        CurrentExp += exp;
        SetDirty();
    }

    public int GetBuffLevel(RogueliteBuffType perk) => _buffLevels.GetValueOrDefault(perk);

    /// <summary>Nothing of a run is counted yet.</summary>
    public RogueliteRunStats GetRunStatsAndReset() => default;

    /// <summary>The run begins again, without perks.</summary>
    public void ResetPlayer()
    {
        _buffLevels.Clear();
        ReviveCount = CurrentExp = StageKillCount = 0;
        SetDirty();
        OnBuffsReset?.Invoke();
    }

    public void IncreaseBuffLevel(RogueliteBuffType perk, int increaseAmount)
    {
        _buffLevels[perk] = GetBuffLevel(perk) + increaseAmount;
        SetDirty();
        OnBuffLevelChanged?.Invoke(perk, increaseAmount);
    }

    public void IncreaseReviveCount()
    {
        ReviveCount++;
        SetDirty();
    }
}
