using Newtonsoft.Json;

namespace Gameplay.GridSystemAdapter.Save.Data.Base;

/// <summary>The known opponents, the attacks received and planned, and the latest league data.</summary>
public sealed class BaseAttackDefenceCacheData : DataContainer
{
    /// <summary>Each comes with the attacker's whole base, and the server takes no saved game of any size.</summary>
    private const int MostRevenges = 25;

    [JsonProperty("cached_for_defence_api")] private bool _cachedForDefenceApi;
    [JsonProperty("users_to_attack")] private List<UserBaseRankedData> _usersToAttack = [];
    [JsonProperty("next_refresh_time_to_attack")] private DateTimeOffset _nextRefreshTimeToAttack;
    [JsonProperty("users_to_revenge")] private List<BaseDefenceData> _usersToRevenge = [];
    [JsonProperty("users_to_revenge_schedule")] private List<BaseDefenceData> _usersToRevengeSchedule = [];
    [JsonProperty("leaderboard")] private List<LeaderboardPlayerData> _leaderboardUsers = [];
    [JsonProperty("current_season")] private BaseSeasonData _currentSeason = new();
    [JsonProperty("last_attacked_time")] private DateTimeOffset _lastAttackedTime;
    [JsonProperty("base_out_of_range_shown_time")] private DateTimeOffset _baseOutOfRangeShownTime;

    public IReadOnlyList<UserBaseRankedData> UsersToAttack => _usersToAttack;

    /// <summary>Attacks that have landed and can be avenged.</summary>
    public IReadOnlyList<BaseDefenceData> UsersToRevenge => _usersToRevenge;

    /// <summary>Simulated attacks that will land later.</summary>
    public IReadOnlyList<BaseDefenceData> UsersToRevengeSchedule => _usersToRevengeSchedule;

    public IReadOnlyList<LeaderboardPlayerData> LeaderboardUsers => _leaderboardUsers;

    public string SeasonId => _currentSeason.SeasonId;

    public bool CachedForDefenceApi { get => _cachedForDefenceApi; set => Set(ref _cachedForDefenceApi, value); }

    /// <summary>The time from which a new list of opponents is free.</summary>
    public DateTimeOffset NextRefreshTimeToAttack
    {
        get => Read(
            ref _nextRefreshTimeToAttack,
            TimeSpan.FromMinutes(BaseDefence.Config.RefreshUsersToAttackCooldownMinutes));
        set => Set(ref _nextRefreshTimeToAttack, value);
    }

    /// <summary>The same, but a list that has never been filled is due at once.</summary>
    public DateTimeOffset NextFreeList => _usersToAttack.Count > 0 ? NextRefreshTimeToAttack : default;

    public DateTimeOffset LastAttackedTime
    {
        get => Read(ref _lastAttackedTime);
        set => Set(ref _lastAttackedTime, value);
    }

    /// <summary>When the player was last told that his base is too weak.</summary>
    public DateTimeOffset BaseOutOfRangeShownTime
    {
        get => Read(ref _baseOutOfRangeShownTime);
        set => Set(ref _baseOutOfRangeShownTime, value);
    }

    public void ScheduleRevenge(BaseDefenceData data)
    {
        _usersToRevengeSchedule.Add(data);
        SetDirty();
    }

    public void RemoveScheduledRevenge(BaseDefenceData data)
    {
        if (_usersToRevengeSchedule.Remove(data)) SetDirty();
    }

    public void ClearRevengeSchedule()
    {
        if (_usersToRevengeSchedule.Count == 0) return;

        _usersToRevengeSchedule.Clear();
        SetDirty();
    }

    public void AddRevenge(BaseDefenceData data)
    {
        if (_usersToRevenge.Contains(data)) return;

        if (_usersToRevenge.Count >= MostRevenges) _usersToRevenge.RemoveAt(0);
        _usersToRevenge.Add(data);
        SetDirty();
    }

    public void RemoveRevenge(BaseDefenceData data)
    {
        if (_usersToRevenge.Remove(data)) SetDirty();
    }

    public void ResetRevenge()
    {
        if (_lastAttackedTime == default && _usersToRevenge.Count == 0 && _usersToRevengeSchedule.Count == 0) return;

        _usersToRevenge.Clear();
        _usersToRevengeSchedule.Clear();
        LastAttackedTime = default;
    }

    public void RefreshUsersToAttack(IEnumerable<UserBaseRankedData> users) => Set(ref _usersToAttack, [.. users]);

    public void SetLeaderboardUsers(IEnumerable<LeaderboardPlayerData> users) => Set(ref _leaderboardUsers, [.. users]);

    public void SetSeason(BaseSeasonData data) => Set(ref _currentSeason, data);
}
