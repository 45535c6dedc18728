/*
 * Keeps the league state that is saved for the player, and tells listeners when his stars change
 * or the leagues are introduced. Gains and losses both pass through MoveRating, which holds the
 * stars within range. The setters here mark the container dirty themselves, but the profile and
 * the group are also changed from outside, so LeagueManager and its controller must call SetDirty
 * afterwards.
 */
using Newtonsoft.Json;
using R3;

namespace Meta.Leagues.Data;

/// <summary>The player's stars, his league as the server last reported it, and the rewards that he has had.</summary>
public sealed class LeagueDataContainer : DataContainer
{
    [JsonProperty("rating")] private readonly ReactiveProperty<int> _rating = new();
    [JsonProperty("claimed_reward_indices")] private readonly List<uint> _claimedRewardIndices = [];

    public event Action? OnLeaguesIntroduced;

    /// <summary>
    /// Reset puts new objects in place of this and the group, so a holder of the old ones must be
    /// rebuilt, as LeagueManager.Reset does with its controller.
    /// </summary>
    [JsonProperty("profile")] public LeaderboardProfileData PlayerProfile { get; private set; } = new();

    [JsonProperty("leaderboard_data")] public LeaderboardData LeaderboardData { get; private set; } = new();

    /// <summary>In Unix seconds.</summary>
    [JsonProperty("server_time_stamp")] public long TransformedToServerLeaguesTimestamp { get; private set; }

    /// <summary>In Unix seconds.</summary>
    [JsonProperty("tier_update_time_stamp")] public long LastLeagueTierUpdateTimestamp { get; private set; }

    [JsonProperty("is_introduced")] public bool IsLeagueIntroduced { get; private set; }

    public int Rating => _rating.Value;

    public ReadOnlyReactiveProperty<int> RatingProperty => _rating;

    public void IncreaseRating(uint change) => MoveRating(change);

    /// <summary>
    /// Negating a uint yields a long, so the change arrives as a true negative.
    /// </summary>
    public void ReduceRating(uint change) => MoveRating(-change);

    public void SetServerTimeStamp(long timestamp)
    {
        TransformedToServerLeaguesTimestamp = timestamp;
        SetDirty();
    }

    public void SetLastUpdateTimeStamp(long timestamp)
    {
        LastLeagueTierUpdateTimestamp = timestamp;
        SetDirty();
    }

    public void OnLeagueIntroduced()
    {
        IsLeagueIntroduced = true;
        SetDirty();
        // Raised last, so that handlers already find the flag set.
        Log.GuardEach(OnLeaguesIntroduced);
    }

    public bool IsLeagueRewardClaimed(uint leagueIndex) => _claimedRewardIndices.Contains(leagueIndex);

    public void SetLeagueRewardClaimed(uint leagueIndex)
    {
        if (!IsLeagueRewardClaimed(leagueIndex)) _claimedRewardIndices.Add(leagueIndex);
        SetDirty();
    }

    /// <summary>Claimed rewards stay claimed.</summary>
    public void Reset()
    {
        (PlayerProfile, LeaderboardData, IsLeagueIntroduced) = (new(), new(), false);
        (TransformedToServerLeaguesTimestamp, LastLeagueTierUpdateTimestamp, _rating.Value) = (0, 0, 0);
        SetDirty();
    }

    private void MoveRating(long change)
    {
        if (change == 0) return;

        // The sum is a long and cannot overflow before it is clamped: 5 stars less 8 gives 0.
        _rating.Value = (int)Math.Clamp(Rating + change, 0, int.MaxValue);
        SetDirty();
    }
}
