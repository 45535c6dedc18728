using Meta.Leagues.Configuration;
using Newtonsoft.Json;

namespace Meta.Leagues.Data;

/// <summary>The counters that accumulate towards the next stars.</summary>
public sealed class LeagueStateDataContainer : DataContainer
{
    [JsonProperty("killed_enemy")] private int _killedEnemy;

    /// <summary>The start of the last piggy race whose finish has paid its stars.</summary>
    [JsonProperty("rewarded_race_start")] private DateTimeOffset? _rewardedRaceStart;

    public event Action? OnKillEnemyCountComplete;

    public void KillEnemy()
    {
        Set(ref _killedEnemy, _killedEnemy + 1);
        if (_killedEnemy < ConfigManager.Instance.Get<LeagueConfiguration>().Stars.KillCount) return;

        _killedEnemy = 0;
        OnKillEnemyCountComplete?.Invoke();
    }

    /// <summary>Returns true only the first time that it is asked about a race.</summary>
    public bool TryRewardRace(DateTimeOffset joinedStartTime)
    {
        if (_rewardedRaceStart == joinedStartTime) return false;

        Set(ref _rewardedRaceStart, joinedStartTime);
        return true;
    }
}
