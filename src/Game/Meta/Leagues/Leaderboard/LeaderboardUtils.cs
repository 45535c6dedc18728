/*
 * Converts between a saved group, which keeps the members above and below the player in two lists
 * without him, and a table, in which he has a row of his own. LeaderboardServerController fills
 * its tables here on each refresh, then asks for the row that the last seen stars would give, to
 * tell whether he has climbed. The order of the rows is taken over as it stands; nothing here
 * sorts.
 */
using Meta.Leagues.Configuration;

namespace Grimhold.Meta;

/// <summary>Turns saved groups into tables and back, and finds places in them.</summary>
public static class LeaderboardUtils
{
    /// <summary>
    /// The player's row comes right after the upper members, so their count is his index. With
    /// PlayerPlace 10 and three members above, the table starts at place 7 and he is row 3.
    /// </summary>
    public static void FillFromData(
        LeaderboardTable table, LeaderboardData data, LeaderboardProfileData playerProfile, int playerStars)
    {
        SceneContextHelper.TryResolveUsingDi<AvatarHandler>(SceneContextType.Project, out var avatars);

        (table.TopPlace, table.PlayerIndex) = (data.PlayerPlace - data.UpperBots.Count, data.UpperBots.Count);
        // The same table is filled again on each refresh, so old rows would pile up.
        table.Members.Clear();
        table.Members.AddRange(data.UpperBots.Select(RowOf));
        table.Members.Add(new LeaderboardItem(avatars?.Avatar)
        {
            UserId = playerProfile.UserId,
            DisplayName = playerProfile.OwnName,
            Rating = playerStars,
            LastSeenStarsValue = data.LastSeenPlayerRating,
        });
        table.Members.AddRange(data.LowerBots.Select(RowOf));
        // AddOrUpdateParticipant puts a returning member into the lists only, and the next Clear
        // takes its buffer from MembersWithId, so the lookup has to follow the lists.
        data.RefreshMembersWithId();
    }

    /// <summary>
    /// Needs a table with the player: his row splits the list and is left out, and his stars are
    /// not written back.
    /// </summary>
    public static void FillFromTable(LeaderboardData data, LeaderboardTable table)
    {
        data.PlayerPlace = table.TopPlace + table.PlayerIndex;
        data.UpperBots = [.. table.Members.Take(table.PlayerIndex).Select(MemberOf)];
        data.LowerBots = [.. table.Members.Skip(table.PlayerIndex + 1).Select(MemberOf)];
        data.RefreshMembersWithId();
    }

    public static void FillFromTableItem(LeaderboardProfileData profile, LeaderboardItem item) =>
        (profile.UserId, profile.DisplayName, profile.AvatarId) =
            (item.UserId, item.DisplayName, item.Avatar?.Name ?? "");

    public static void FillFromProfile(LeaderboardItem item, LeaderboardProfileData profile)
    {
        (item.UserId, item.DisplayName) = (profile.UserId, profile.DisplayName);
        item.Avatar = BotAvatarsUtil.GetAvatarSpriteById(profile.AvatarId);
    }

    /// <summary>The row that the player would have with so many stars.</summary>
    /// <param name="sortPlayerPriority">Whether he stands above those who have as many.</param>
    public static int CalculatePlayerIndexByStars(LeaderboardTable table, int stars, bool sortPlayerPriority) =>
        table.Members.Where((_, index) => index != table.PlayerIndex)
            .TakeWhile(row => sortPlayerPriority ? row.RatingInt > stars : row.RatingInt >= stars).Count();

    /// <summary>
    /// Needs tiers in ascending order. With MaxScore 100, 200 and 300, a rating of 100 already
    /// gives index 1, and 350 passes all three but is held at 2.
    /// </summary>
    public static int GetBoardIndexByRating(IReadOnlyList<LeaderboardSettings> tiers, int rating) =>
        Math.Min(tiers.TakeWhile(tier => tier.MaxScore <= rating).Count(), tiers.Count - 1);

    public static int GetMinRatingForLeague(IReadOnlyList<LeaderboardSettings> tiers, int leagueIndex) =>
        leagueIndex == 0 ? 0 : tiers[leagueIndex - 1].MaxScore;

    private static LeaderboardItem RowOf(LeaderboardMemberData member)
    {
        var row = new LeaderboardItem
        {
            Rating = member.Rating,
            LastSeenStarsValue = member.LastSeenRating,
            BotPreset = member.PresetIndex,
            IsBot = member.IsBot,
        };
        FillFromProfile(row, member.Profile);
        return row;
    }

    private static LeaderboardMemberData MemberOf(LeaderboardItem row)
    {
        var member = new LeaderboardMemberData
        {
            Rating = row.Rating,
            LastSeenRating = row.LastSeenStarsValue,
            PresetIndex = row.BotPreset,
        };
        FillFromTableItem(member.Profile, row);
        return member;
    }
}
