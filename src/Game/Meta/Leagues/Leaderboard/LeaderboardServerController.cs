using NakamaHttp;

namespace Grimhold.Meta;

/// <summary>Keeps the table of a league, and knows whether the player has climbed in it.</summary>
public interface ILeaderboardController
{
    bool HasPendingPlayerRankUp { get; }

    RankUpInfo? RankUpInfo { get; }

    LeaderboardTable CurrentLeagueTable { get; }

    void Refresh();

    void SetPlayerPlaceSeen(bool force);
}

/// <summary>Writes the server's players into the saved group, and builds the table from that.</summary>
public sealed class LeaderboardServerController(
    Func<int> getStars, Action<int> setStars, LeaderboardProfileData profile, LeaderboardData data, Action saveData)
    : ILeaderboardController
{
    /// <summary>The members of the previous response.</summary>
    private Dictionary<string, LeaderboardMemberData> _memberBuffer = [];

    public LeaderboardTable CurrentLeagueTable { get; } = new();

    public LeaderboardTable PreviousLeagueTable { get; } = new();

    public RankUpInfo? RankUpInfo { get; private set; }

    public bool HasPendingPlayerRankUp => RankUpInfo is not null;

    /// <summary>Whether the player stands above members with as many stars.</summary>
    public bool IsPlayerSortPriority { get; set; } = true;

    /// <summary>While it returns true, the server's order is out of date and each refresh sorts the table.</summary>
    public Func<bool>? SortMembersManually { get; set; }

    public int CurrentRating { get => getStars(); set => setStars(value); }

    public void Clear()
    {
        _memberBuffer = new(data.MembersWithId);
        data.UpperBots.Clear();
        data.LowerBots.Clear();
        data.MembersWithId.Clear();
        data.PlayerPlace = 0;
    }

    public void UpdateLeague(int leagueIndex, int promotionThreshold, int maxParticipantsCount, bool isPendingRankUp)
    {
        (data.BoardIndex, data.PromotionThreshold) = (leagueIndex, promotionThreshold);
        (data.ParticipantCount, data.IsRankUpPending) = (maxParticipantsCount, isPendingRankUp);
        saveData();
    }

    public void AddOrUpdateParticipant(PlayerData player, bool isUpperPlayer)
    {
        if (player.UserId == profile.UserId)
        {
            (CurrentRating, data.PlayerPlace) = (player.Points, player.PositionInRanking - 1);
            return;
        }

        var id = player.UserId ?? "";
        if (!_memberBuffer.TryGetValue(id, out var member)) data.MembersWithId[id] = member = new();

        (member.Profile.UserId, member.Profile.DisplayName, member.Rating) =
            (id, player.DisplayName ?? "", player.Points);
        if (!string.IsNullOrEmpty(player.AvatarId)) member.Profile.AvatarId = player.AvatarId;
        (isUpperPlayer ? data.UpperBots : data.LowerBots).Add(member);
    }

    public void Refresh()
    {
        ValidateAvatars();
        LeaderboardUtils.FillFromData(CurrentLeagueTable, data, profile, CurrentRating);
        if (SortMembersManually?.Invoke() == true) OrderMembersManually();
        ProcessPlayerRankUp();
        saveData();
    }

    public void OrderMembersManually() => OrderMembersByStars(CurrentLeagueTable);

    /// <summary>Ends a pending climb, but not a pending promotion.</summary>
    public void SetPlayerPlaceSeen(bool force)
    {
        data.LastSeenPlayerRating = CurrentRating;
        if (RankUpInfo is { IsLeagueUp: false }) RankUpInfo = null;
        saveData();
    }

    /// <summary>
    /// Gives every member a portrait of his own. Where there are too few, the pool is refilled for the rest, so that a
    /// second look changes nobody's.
    /// </summary>
    private void ValidateAvatars()
    {
        var rest = data.Members.ToList();
        while (rest.Count > 0 && BotAvatarsUtil.AvailableAvatarIds.Count > 0)
        {
            // Existing portraits are reserved before any is drawn, or a newcomer could take another member's.
            var pool = new List<string>(BotAvatarsUtil.AvailableAvatarIds);
            rest.RemoveAll(member => pool.Remove(member.AvatarId));
            var drawing = rest.Take(pool.Count).ToList();
            foreach (var member in drawing)
            {
                member.Profile.AvatarId = pool[Rng.Shared.Int(0, pool.Count)];
                pool.Remove(member.AvatarId);
            }

            rest.RemoveRange(0, drawing.Count);
        }
    }

    private void OrderMembersByStars(LeaderboardTable table)
    {
        var (player, edge) = (table.PlayerMember, IsPlayerSortPriority ? 0.5 : -0.5);
        var sorted = table.Members.OrderByDescending(row => row.RatingInt + (row == player ? edge : 0)).ToList();
        table.Members.Clear();
        table.Members.AddRange(sorted);
        table.PlayerIndex = sorted.IndexOf(player);
    }

    private void ProcessPlayerRankUp()
    {
        var table = data.IsRankUpPending ? PreviousLeagueTable : CurrentLeagueTable;
        if (data.IsRankUpPending) LeaderboardUtils.FillFromData(table, data, profile, CurrentRating);

        var seenIndex =
            LeaderboardUtils.CalculatePlayerIndexByStars(table, data.LastSeenPlayerRating, IsPlayerSortPriority);
        RankUpInfo = !data.IsRankUpPending && table.PlayerIndex >= seenIndex ? null : new RankUpInfo
        {
            IsLeagueUp = data.IsRankUpPending,
            PreviousPlayerIndex = seenIndex,
            PreviousPlayerStars = data.LastSeenPlayerRating,
            PreviousLeagueIndex = data.BoardIndex,
            PreviousLeaderboard = table,
        };
    }
}
