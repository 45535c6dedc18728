/*
 * Tests the league rules on the client: the tiers and their rewards, the ranking of the player
 * among others, the avatars of members, and the saved data. Receive stands in for a server
 * response by clearing a controller and adding members above the player; nothing is ranked until
 * Refresh is called. Controllers made in one test share _data and _stars, so what one Refresh
 * leaves behind is seen by the next. The remaining tests check conversions and comparisons without
 * a controller.
 */
using Grimhold.Protocol;
using Meta.Leagues.Configuration;
using Meta.Leagues.Data;
using NakamaHttp;

namespace Grimhold.Tests;

public sealed class LeagueRulesTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();
    private readonly LeaderboardData _data = new();
    private int _stars;

    /// <summary>
    /// Exactly three avatar sprites exist in these tests unless one replaces them again. The field
    /// initialisers run before this body, so the stage is already started.
    /// </summary>
    public LeagueRulesTests() => Assets.Replace(BotAvatarsUtil.AtlasKey, () => Enumerable.Range(0, 3)
        .Select(number => new Sprite(1, 1, _ => { }) { Name = BotAvatarsUtil.GetBotAvatarId(number) }).ToArray());

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// Entries take the league names in order, and a closing Godlike with its own settings is
    /// added. With 12 entries the ten names run out, so the last two become Godlike_1 and Godlike_2
    /// before the closing one, 13 tiers in all.
    /// </summary>
    [Theory]
    [InlineData(0, "Godlike")]
    [InlineData(2, "Wood Bronze Godlike")]
    [InlineData(12, "Immortal Godlike Godlike_1 Godlike_2 Godlike")]
    public void The_remote_tiers_are_named_in_order_and_closed_by_the_last_league(int count, string ending)
    {
        var entries = Enumerable.Repeat("""{ "EndScore": 7, "ParticipantsPerInstance": 3 }""", count);
        ZentarKit.GetItemOrDefault<ChampionsLeagueConfig>().PromotionLeagues = $"[{string.Join(',', entries)}]";

        var tiers = new LeagueConfiguration().Tiers;

        Assert.EndsWith(ending, string.Join(' ', tiers.Select(tier => tier.Id)));
        Assert.Equal(
            [.. Enumerable.Repeat(new LeaderboardSettings(7, 3), count), new(4000, 2000)],
            tiers.Select(tier => tier.Leaderboard));
    }

    /// <summary>
    /// Absent text, a JSON null and a list holding null all count as unreadable, so the whole set
    /// is replaced, not just the bad entry.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData("null")]
    [InlineData("[null]")]
    public void Unreadable_remote_tiers_leave_the_ten_default_ones(string? text)
    {
        ZentarKit.GetItemOrDefault<ChampionsLeagueConfig>().PromotionLeagues = text;
        _stage.ExpectError("Couldn't deserialize remote champions league data! Using local.");

        Assert.Equal(LeagueConfiguration.LeagueNames, new LeagueConfiguration().Tiers.Select(tier => tier.Id));
    }

    [Fact]
    public void The_shipped_tiers_are_the_servers_and_each_above_the_first_has_its_rewards()
    {
        // The settings must be in place before the configuration is built, as it is compared with
        // the server's ladder straight away.
        ZentarDialManager.UseShippedSettings();
        var config = new LeagueConfiguration();
        var entries = config.GetDeserialized().LeagueRewardConfiguration.RewardData;

        Assert.Equal(LeagueLadder.MaxScores, config.Tiers.Select(tier => tier.Leaderboard.MaxScore));
        Assert.Equal(Enumerable.Range(1, 9), entries.Select(entry => (int)entry.LeaguesIndex));
        Assert.All(entries, entry => Assert.NotEmpty(entry.Rewards));
    }

    /// <summary>
    /// A blank index continues the group above, and a repeated index joins it rather than opening a
    /// second one. The amount -5 is raised to 0, and the short last row adds nothing.
    /// </summary>
    [Fact]
    public void A_sheet_groups_its_rewards_under_the_last_index()
    {
        string[][] sheet =
        [
            ["league", "reward", "amount"], ["0", "Loot-Gem_1", "1"], ["", "Loot-Gem_1", "2"], ["1", "Loot-Gem_1", "3"],
            ["1", "Loot-Gem_1", "4"], ["1", "Loot-Gem_1", "-5"], [""],
        ];

        var groups = LeagueRewardConfigurationSheetConverter.Convert(sheet).RewardData;

        Assert.Equal(
            ["0: 1 2", "1: 3 4 0"],
            groups.Select(group =>
                $"{group.LeaguesIndex}: {string.Join(' ', group.Rewards.Select(each => each!.Amount))}"));
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 2)]
    public void A_tie_goes_by_the_players_priority_and_a_climb_is_pending_until_it_is_seen(bool hasPriority, int index)
    {
        var controller = Receive(
            new(UserId: "a", Points: 10), new(UserId: "b", Points: 7), new(UserId: "c", Points: 3));
        (_stars, controller.IsPlayerSortPriority) = (7, hasPriority);

        controller.Refresh();
        Assert.Equal(index, controller.CurrentLeagueTable.PlayerIndex);
        // The previous index is 3 because the response placed all three members above the player.
        Assert.True(controller.RankUpInfo is { IsLeagueUp: false, PreviousPlayerIndex: 3, PreviousLeagueIndex: 0 });
        Assert.True(controller.RankUpInfo.PreviousLeaderboard.WithPlayer);
        // Marking the place as seen settles the climb, so the same stars do not raise it again at
        // the next Refresh.
        controller.SetPlayerPlaceSeen(force: false);
        controller.Refresh();
        Assert.False(controller.HasPendingPlayerRankUp);

        controller.UpdateLeague(0, 50, 4, isPendingRankUp: true);
        controller.Refresh();
        controller.SetPlayerPlaceSeen(force: true);
        // A climb to another league is still reported here, even after the place was marked as
        // seen by force.
        Assert.True(controller.RankUpInfo is { IsLeagueUp: true });
    }

    [Fact]
    public void Members_keep_their_faces_and_no_two_share_one()
    {
        var face = BotAvatarsUtil.GetBotAvatarId(129);
        Receive(new(UserId: "a", AvatarId: face), new(UserId: "b", AvatarId: face)).Refresh();
        var faces = _data.UpperBots.ConvertAll(member => member.AvatarId);

        // The newcomer is listed first and has no avatar. Handing out faces in list order would
        // give it one that "a" or "b" already wears, so the earlier faces have to be respected
        // before it gets the one left over.
        Receive(new(UserId: "new"), new(UserId: "a"), new(UserId: "b")).Refresh();

        Assert.Equal("Avatars_Atlas_1", faces[0]);
        Assert.Equal(faces, _data.UpperBots.Skip(1).Select(member => member.AvatarId));
        Assert.Distinct(_data.UpperBots.Select(member => member.AvatarId));
    }

    [Fact]
    public void Where_there_are_fewer_faces_than_members_nobodys_changes_either()
    {
        PlayerData[] members = [.. "abcdefgh".Select(id => new PlayerData(UserId: $"{id}"))];
        Receive(members).Refresh();
        var faces = _data.UpperBots.ConvertAll(member => member.AvatarId);

        Receive(members).Refresh();

        Assert.Equal(faces, _data.UpperBots.ConvertAll(member => member.AvatarId));
        // Eight members over three faces can be spread no more evenly than 3, 3 and 2.
        Assert.All(faces.CountBy(face => face), face => Assert.InRange(face.Value, 2, 3));
    }

    [Fact]
    public void Without_any_faces_the_league_is_listed_all_the_same()
    {
        Assets.Replace<Sprite[]>(BotAvatarsUtil.AtlasKey, () => []);
        Assets.Replace(BotAvatarsUtil.DefaultIconKey, () => new Sprite(1, 1, _ => { }));
        // Static state outlives a single test, so it is reset once the empty atlas is in place.
        BotAvatarsUtil.ResetStaticVariables();

        Receive(new PlayerData(UserId: "a")).Refresh();

        Assert.Equal("a", Assert.Single(_data.UpperBots).Profile.UserId);
    }

    [Fact]
    public void The_saved_league_survives_its_file_and_its_stars_stay_in_range()
    {
        var (saved, loaded) = (new LeagueDataContainer(), new LeagueDataContainer());
        var controller = Receive(new PlayerData(UserId: "a", DisplayName: "Anna", Points: 9));
        controller.Refresh();
        LeaderboardUtils.FillFromTable(saved.LeaderboardData, controller.CurrentLeagueTable);
        // The rating starts at 0 and cannot go below it: a result of -5 would turn the next line's
        // 7 into 2. The huge increase after that has to stop at int.MaxValue rather than overflow.
        saved.ReduceRating(5);
        saved.IncreaseRating(7);
        Assert.Equal(7, saved.Rating);
        saved.IncreaseRating(uint.MaxValue);
        saved.SetLeagueRewardClaimed(3);
        saved.SetServerTimeStamp(1000);
        saved.SetLastUpdateTimeStamp(2000);

        // Filling an existing container with JsonLists.Replace lets the saved lists take the place
        // of its own.
        Json.Fill(loaded, Json.Write(saved), JsonLists.Replace);

        var member = Assert.Single(loaded.LeaderboardData.UpperBots);
        Assert.Equal(
            (int.MaxValue, "Anna", 9), (loaded.RatingProperty.CurrentValue, member.DisplayName, member.StarsCount));
        Assert.Equal(
            (1000, 2000), (loaded.TransformedToServerLeaguesTimestamp, loaded.LastLeagueTierUpdateTimestamp));
        Assert.Equal(_data.UpperBots[0].AvatarId, member.AvatarId);
        // A reset clears the rating and the members but keeps the record of claimed rewards, so a
        // reward cannot be claimed twice.
        loaded.Reset();
        Assert.True(loaded is { Rating: 0, LeaderboardData.UpperBots: [] } && loaded.IsLeagueRewardClaimed(3));
    }

    [Fact]
    public void A_row_tells_a_simulated_member_and_the_whole_stars_that_were_last_seen()
    {
        _data.UpperBots = [Member(" ", 7.9f), Member("a", 3)];
        var table = new LeaderboardTable();

        LeaderboardUtils.FillFromData(table, _data, Member("me", 0).Profile, playerStars: 0);

        // A blank user id marks a simulated member. Stars are cut to whole numbers, 7.9 to 7, and
        // the player's row comes last with 0.
        Assert.Equal(
            [(true, 7), (false, 3), (false, 0)], table.Members.Select(row => (row.IsBot, row.LastSeenStarsCount)));

        static LeaderboardMemberData Member(string id, float seen) =>
            new() { Profile = new() { UserId = id, UserProfileData = new("Anna", "none", "") }, LastSeenRating = seen };
    }

    [Fact]
    public void Two_players_with_the_same_name_and_looks_are_still_two()
    {
        var (player, twin) = (new UserProfileData("Anna", "1", "gold"), new UserProfileData("Anna", "1", ""));
        twin.ChangeFrame("gold");

        Assert.Equal(player.FrameId, twin.FrameId);
        // Name, avatar and frame are equal by now, so IsSame cannot rest on them; the player
        // matches itself and not the twin.
        Assert.Equal([true, false], new[] { player, twin }.Select(player.IsSame));
    }

    /// <summary>
    /// A tier's maximum already belongs to the next one: 49 is in tier 0 and 50 in tier 1. A rating
    /// beyond the last maximum stays in the last tier.
    /// </summary>
    [Theory]
    [InlineData(49, 0)]
    [InlineData(50, 1)]
    [InlineData(9999, 2)]
    public void A_rating_belongs_to_the_first_tier_that_ends_above_it(int rating, int tier) =>
        Assert.Equal(tier, LeaderboardUtils.GetBoardIndexByRating([new(50, 3), new(100, 3), new(200, 3)], rating));

    /// <summary>A response in which these members stand above the player.</summary>
    private LeaderboardServerController Receive(params PlayerData[] members)
    {
        var profile = new LeaderboardProfileData { UserId = "me", UserProfileData = new("Me", "", "") };
        var controller =
            new LeaderboardServerController(() => _stars, stars => _stars = stars, profile, _data, () => { })
            {
                SortMembersManually = () => true,
            };
        // Clearing comes before the members are added, so each response replaces the list of the
        // one before.
        controller.Clear();
        foreach (var member in members) controller.AddOrUpdateParticipant(member, isUpperPlayer: true);
        return controller;
    }
}
