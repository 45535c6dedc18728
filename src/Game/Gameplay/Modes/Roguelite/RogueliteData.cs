using Newtonsoft.Json;

namespace Gameplay.Roguelite.Data;

/// <summary>How a run through one world went.</summary>
public readonly record struct RogueliteRunStats(int WorldNum, int DurationSeconds, int EnemiesKillCount);

/// <summary>The saved run: perks, experience, revives, and the perks that a death has taken away.</summary>
public sealed class RogueliteData : DataContainer
{
    /// <summary>Seconds played in this world. Like the kills, it is saved with the next change of the record.</summary>
    [JsonProperty("stage_time_seconds")] public int StageTimeSeconds;

    [JsonProperty("stage_kill_count")] public int StageKillCount;

    [JsonProperty("buff_levels")] private Dictionary<RogueliteBuffType, int> _buffLevels = [];
    [JsonProperty("current_level")] private int _currentLevel;
    [JsonProperty("current_exp")] private int _currentExp;
    [JsonProperty("staged_revive_buffs")] private List<RogueliteBuffReward>? _buffRewards;
    [JsonProperty("revive_count")] private int _reviveCount;
    [JsonProperty("use_rv_revive_count")] private int _useRvReviveCount;
    [JsonProperty("is_rv_double_perk_claimed_for_vip")] private bool _isRvDoublePerkClaimedForVip;
    [JsonProperty("rv_buff_level_counter_before_show")] private int _rvBuffLevelCounterBeforeShow;

    /// <summary>The world is won: until the next one has begun, nothing counts.</summary>
    private bool _isOver;

    static RogueliteData() => Statics.OnNewRun(() =>
    {
        (OnBuffLevelChanged, OnBuffsReset) = (null, null);
        (OnExpGained, OnLevelUpStart, OnLevelUpComplete) = (null, null, null);
    });

    /// <summary>Carries the requested increase, and is raised even if the cap left the level as it was.</summary>
    public static event Action<RogueliteBuffType, int>? OnBuffLevelChanged;

    public static event Action? OnBuffsReset;

    public static event Action<int>? OnExpGained;

    /// <summary>Carries the level that is being left. It repeats with each gain until the level-up completes.</summary>
    public static event Action<int>? OnLevelUpStart;

    /// <summary>Carries the new level.</summary>
    public static event Action<int>? OnLevelUpComplete;

    /// <summary>Counted from 0.</summary>
    public int CurrentLevel => _currentLevel;

    public int CurrentExp => _currentExp;

    /// <summary>Revives bought in this run.</summary>
    public int ReviveCount => _reviveCount;

    /// <summary>Those of them that were paid with a video.</summary>
    public int UseRvReviveCount => _useRvReviveCount;

    public bool IsRvDoublePerkClaimedForVip => _isRvDoublePerkClaimedForVip;

    /// <summary>Level-ups completed in all runs.</summary>
    public int RvBuffLevelCounterBeforeShow => _rvBuffLevelCounterBeforeShow;

    /// <summary>The perks that the last death took, until the player has bought them back or given up.</summary>
    public IReadOnlyList<RogueliteBuffReward> BuffRewards => _buffRewards ?? [];

    public bool HasBuffRewards => _buffRewards is { Count: > 0 };

    public bool IsLevelUpDue => !IsMaxLevel() && _currentExp >= GetMaxExp();

    private static RogueliteConfig Config => ConfigManager.Instance.Get<RogueliteConfig>();

    private static List<int> Thresholds => Config.GetDeserialized().LevelRogueliteConfigs.ExpValues;

    public int GetBuffLevel(RogueliteBuffType perk) => _buffLevels.GetValueOrDefault(perk);

    /// <summary>Also true for a perk that has no values, so that it is never offered.</summary>
    public bool IsBuffMaxLevel(RogueliteBuffType perk) => GetBuffLevel(perk) >= Config.GetBuffMaxLevel(perk);

    public void IncreaseBuffLevel(RogueliteBuffType perk, int increaseAmount)
    {
        var cap = Math.Max(0, Config.GetBuffMaxLevel(perk));
        Set(_buffLevels, perk, (int)Math.Clamp((long)GetBuffLevel(perk) + increaseAmount, 0, cap));
        OnBuffLevelChanged?.Invoke(perk, increaseAmount);
    }

    public void ResetBuffLevels()
    {
        _buffLevels.Clear();
        Set(ref _isRvDoublePerkClaimedForVip, false);
        OnBuffsReset?.Invoke();
    }

    public void CountSecond()
    {
        if (!_isOver) StageTimeSeconds++;
    }

    public void CountKill(int exp)
    {
        if (_isOver) return;

        StageKillCount++;
        GainExp(exp);
    }

    public void GainExp(int exp)
    {
        if (_isOver || IsMaxLevel()) return;

        Set(ref _currentExp, _currentExp + exp);
        OnExpGained?.Invoke(exp);
        CheckForLevelUp();
    }

    public void CheckForLevelUp()
    {
        if (IsLevelUpDue) OnLevelUpStart?.Invoke(_currentLevel);
    }

    /// <summary>Experience beyond the threshold counts for the next level.</summary>
    public void CompleteLevelUp()
    {
        _currentExp = Math.Max(0, _currentExp - GetMaxExp());
        _currentLevel++;
        _rvBuffLevelCounterBeforeShow++;
        SetDirty();
        OnLevelUpComplete?.Invoke(_currentLevel);
    }

    public bool IsMaxLevel() => _currentLevel >= Thresholds.Count;

    /// <summary>The experience that it takes to leave the current level; 0 at the top.</summary>
    public int GetMaxExp() => IsMaxLevel() ? 0 : Thresholds[_currentLevel];

    public void ResetExp()
    {
        (_currentLevel, _currentExp) = (0, 0);
        SetDirty();
        OnExpGained?.Invoke(0);
    }

    /// <summary>The run through a world begins, or goes on.</summary>
    public void BeginRun() => _isOver = false;

    /// <summary>Nothing of the run goes on in the next one, also no death that is not settled.</summary>
    public void EndRun()
    {
        ConsumeBuffRewards();
        ResetPlayer();
        ResetRunStats();
        _isOver = true;
    }

    /// <summary>The run begins again. Its statistics stay for the screen that shows them.</summary>
    public void ResetPlayer()
    {
        ResetBuffLevels();
        ResetExp();
        ResetReviveCount();
        ResetUseRvReviveCount();
    }

    /// <summary>Takes the perks away and keeps them for a revive. An empty list changes nothing.</summary>
    public void SetBuffRewards(List<RogueliteBuffReward> rewards)
    {
        if (rewards.Count == 0) return;

        _buffRewards = rewards;
        ResetBuffLevels();
    }

    public void ConsumeBuffRewards() => Set(ref _buffRewards, null);

    public void IncreaseReviveCount() => Set(ref _reviveCount, _reviveCount + 1);

    public void ResetReviveCount() => Set(ref _reviveCount, 0);

    public void IncreaseUseRvReviveCount() => Set(ref _useRvReviveCount, _useRvReviveCount + 1);

    public void ResetUseRvReviveCount() => Set(ref _useRvReviveCount, 0);

    public void ClaimFreeVipDoubleBuff() => Set(ref _isRvDoublePerkClaimedForVip, true);

    /// <summary>The caller fills in the world.</summary>
    public RogueliteRunStats GetRunStats() => new(WorldNum: 0, StageTimeSeconds, StageKillCount);

    public void ResetRunStats()
    {
        (StageTimeSeconds, StageKillCount) = (0, 0);
        SetDirty();
    }
}
