namespace Grimhold.Meta;

/// <summary>A group as it is shown, the best first.</summary>
public sealed class LeaderboardTable
{
    /// <summary>The place in the group of the first row, counted from 0.</summary>
    public int TopPlace { get; set; }

    /// <summary>-1 in a table without the player.</summary>
    public int PlayerIndex { get; set; } = -1;

    public List<LeaderboardItem> Members { get; } = new(128);

    public LeaderboardItem PlayerMember => Members[PlayerIndex];

    public bool WithPlayer => PlayerIndex >= 0;

    public override string ToString() => string.Join('\n', Members.Select((row, index) =>
    {
        var line = $"Place: {TopPlace + index,10}. Name: {row.DisplayName,10}. Stars: {row.RatingInt,10}";
        return index == PlayerIndex ? $"[{line}]" : line;
    }));
}

/// <summary>One row of a table.</summary>
public class LeaderboardItem(Sprite? avatar = null)
{
    public string? UserId { get; set; }

    /// <summary>Comes from other players: show it as plain text.</summary>
    public string DisplayName { get; set; } = "";

    public bool IsBot { get; set; }

    public Sprite? Avatar { get; set; } = avatar;

    public float Rating { get; set; }

    public float LastSeenStarsValue { get; set; }

    public int BotPreset { get; set; }

    public int RatingInt => (int)MathF.Floor(Rating);

    public int LastSeenStarsCount => (int)MathF.Floor(LastSeenStarsValue);
}

/// <summary>Where the player stood before a climb or a promotion that he has not seen yet.</summary>
public sealed class RankUpInfo
{
    public int PreviousPlayerIndex { get; set; }

    public int PreviousPlayerStars { get; set; }

    public bool IsLeagueUp { get; init; }

    public int PreviousLeagueIndex { get; init; }

    public required LeaderboardTable PreviousLeaderboard { get; init; }
}
