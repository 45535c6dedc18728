/*
 * Checks the ranking league and the gift claims by calling a test server through its endpoints.
 * The league tests share the in-memory server, and Sync is their usual way in: it reports a
 * player's stars and returns the list that results. The gift tests run servers of their own over a
 * temporary folder, because gifts are read from a gifts.json there and one test restarts on the
 * same database. They dispose the server before they delete its folder.
 */
namespace Grimhold.Tests;

public sealed class LeagueTests : IDisposable
{
    /// <summary>
    /// xUnit builds a new instance for each test case, so no score or name carries over to the
    /// next.
    /// </summary>
    private readonly TestServer _server = new();

    public void Dispose() => _server.Dispose();

    [Fact]
    public void Real_players_and_rivals_stand_in_one_numbered_list()
    {
        var (anna, ben, idle) = (_server.SignIn("anna"), _server.SignIn("ben"), _server.SignIn("idle"));
        _server.Call(ben, Endpoints.UpdatePlayerProfile, new(DisplayName: "Ben", AvatarId: "face"));
        Sync(ben, 30);
        Sync(idle, 0);

        var league = Sync(anna, 20);
        // Each side may hold up to 100 rows, so the three parts joined give the entire list of
        // 102, best first.
        List<PlayerData> rows = [.. league.AheadPlayers!, league.UserData!, .. league.BehindPlayers!];

        Assert.Equal((ChampionsLeagueUserState.NEW, anna.UserId), (league.State, league.UserData!.UserId));
        Assert.Equal(new ChampionsLeagueLeagueData(0, true, 50, 102), league.LeagueData);
        Assert.Equal(Enumerable.Range(1, 102), rows.Select(row => row.PositionInRanking));
        // The sort is stable, so rows with equal points pass in whichever order the server gave
        // them.
        Assert.Equal(rows.OrderByDescending(row => row.Points), rows);
        Assert.Distinct(rows.Select(row => row.DisplayName));
        Assert.Contains(league.AheadPlayers!, row => row is { DisplayName: "Ben", AvatarId: "face", Points: 30 });

        // Fewer rows are the nearest ones, with the same places.
        var near = _server.Call(anna, Endpoints.ChampionsLeagueSync, new(new(20, 3, 2, 1))).Data!;
        // The request asks for 3 top rows, 2 ahead and 1 behind. Rows ahead run from best to
        // nearest, so the nearest two are the last, while the nearest one behind is the first.
        Assert.Equal(rows[..3], near.TopPlayers);
        Assert.Equal(league.AheadPlayers![^2..], near.AheadPlayers);
        Assert.Equal(league.BehindPlayers![..1], near.BehindPlayers);
    }

    [Theory]
    [InlineData(49, false, 0)]
    [InlineData(50, true, 1)]
    [InlineData(399, true, 4)]
    [InlineData(int.MaxValue, true, 9)]
    public void A_promotion_waits_for_its_confirmation_and_may_skip_leagues(int stars, bool isDue, int reached)
    {
        var player = _server.SignIn("anna");

        // With 399 stars, this sync still answers league 0 but reports PROMOTED. The
        // acknowledgement then moves the player straight to league 4 as RUNNING, and the later
        // sync with 1 star leaves both the league and the 399 points as they were.
        var before = Sync(player, stars);
        var after = _server.Call(player, Endpoints.ChampionsLeagueAck, new(new(stars, 0, 100, 100))).Data!;
        var overtaken = Sync(player, 1);

        Assert.Equal((0, isDue), (before.LeagueData!.LeagueId, before.State == ChampionsLeagueUserState.PROMOTED));
        Assert.Equal((reached, ChampionsLeagueUserState.RUNNING), (after.LeagueData!.LeagueId, after.State));
        Assert.Equal((reached, stars), (overtaken.LeagueData!.LeagueId, overtaken.UserData!.Points));
    }

    [Fact]
    public void Rivals_gain_points_with_time_and_stay_inside_their_league()
    {
        var player = _server.SignIn("anna");
        var morning = Sync(player, 0).AheadPlayers!.ToDictionary(rival => rival.UserId!, rival => rival.Points);

        _server.Clock.UtcNow += TimeSpan.FromHours(6);
        var noon = Sync(player, 0).AheadPlayers!;

        // The two lists need not hold the same rivals, so only those found in both can be
        // compared.
        var stayed = noon.FindAll(rival => morning.ContainsKey(rival.UserId!));
        Assert.InRange(stayed.Count, 70, 99);
        // Each must have gained at least one point, and 49 is the most a rival may have, as 50
        // would promote.
        Assert.All(stayed, rival => Assert.InRange(rival.Points, morning[rival.UserId!] + 1, 49));
    }

    [Fact]
    public void Bad_scores_and_names_are_refused_and_change_nothing()
    {
        var player = _server.SignIn("anna");
        // The cases are no data, a negative score, one row more than the 100 allowed ahead, and a
        // negative count of top rows.
        foreach (var data in (ChampionsLeagueRequestData?[])[null, new(-1), new(7, MaxAheadScores: 101), new(7, -1)])
            Assert.Equal((400, 3), _server.Refused(player, Endpoints.ChampionsLeagueSync, new(data)));

        foreach (var name in (string?[])[null, " ", "two\nlines", new('x', 65)])
        {
            // Unlike a bad score, a bad name is answered with status 200, which Call insists on,
            // and the refusal is in the result.
            var response = _server.Call(player, Endpoints.UpdatePlayerProfile, new(DisplayName: name));
            Assert.Equal(UpdatePlayerProfileResult.INVALID_DISPLAY_NAME, response.Result);
        }

        // A stored score does not fall, so syncing 0 would still reveal a 7 kept from a refused
        // request.
        Assert.True(Sync(player, 0).UserData is { Points: 0, DisplayName: "Player" });
    }

    [Fact]
    public void One_device_of_an_account_gets_each_of_its_gifts_and_a_broken_file_loses_none()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        using (var server = new TestServer(folder))
        {
            var (anna, ben) = (server.SignIn("anna"), server.SignIn("ben"));
            var file = Path.Combine(folder, "gifts.json");
            // While the file cannot be parsed, the list is empty but a claim fails with 503.
            // Answering false instead would tell the player that the gift is not hers.
            File.WriteAllText(file, "{ broken");
            Assert.Empty(Pending(anna));
            Assert.Equal(503, server.Refused(anna, Endpoints.ClaimGifts, new(["all"])).Status);

            File.WriteAllText(
                file, $$"""{ "everyone": [{ "id": "all" }, null], "{{anna.UserId}}": [{ "id": "hers" }] }""");
            // Her own gifts come before those for everyone, and the null entry is skipped.
            Assert.Equal(["hers", "all"], Pending(anna));
            Assert.Equal([true, false], Claim(ben, "all", "hers"));
            Assert.Equal([true, false], Claim(anna, "all", "unknown"));
            Assert.Empty(Pending(ben));

            // Her other device joins her account with what is still owed to its own, and to nobody else.
            var phone = server.SignIn("phone");
            File.WriteAllText(file, $$"""
                {
                    "everyone": [{ "id": "all" }], "{{anna.UserId}}": [{ "id": "hers" }],
                    "{{phone.UserId}}": [{ "id": "old" }, { "id": "new" }]
                }
                """);
            // Claimed before the merge, so this gift must stay confirmed to the phone afterwards
            // and no longer be pending for the joint account.
            Claim(phone, "old");
            server.Call(anna, Endpoints.MergeAccount, new(phone.Token));
            phone = server.SignIn("phone");
            Assert.Equal(["hers", "new"], Pending(anna));
            // The phone now acts for her account. It takes "new" and has "old" confirmed again, so
            // her first device gets false for both below.
            Assert.Equal([true, true], Claim(phone, "new", "old"));
            Assert.Equal([true, true, false, false], Claim(anna, "all", "hers", "new", "old"));

            // Whoever has missed the response asks again, after a restart with a new session.
            server.Clock.Advance(TimeSpan.FromHours(1));
            Assert.Equal([true, true, false], Claim(server.SignIn("anna"), "all", "hers", "new"));
            Assert.Equal([false, false, true], Claim(server.SignIn("phone"), "all", "hers", "new"));
            Assert.Empty(Pending(anna));

            // The gifts are withdrawn before he has asked again.
            File.WriteAllText(file, "{}");
            // A recorded claim is confirmed even though the file no longer lists the gift.
            Assert.Equal([true, false], Claim(server.SignIn("anna"), "all", "new"));

            // A device that signs in to another account keeps what it has claimed, with either session.
            var tablet = server.SignIn("tablet");
            File.WriteAllText(file, $$"""{ "{{tablet.UserId}}": [{ "id": "late" }] }""");
            Claim(tablet, "late");
            var kept = server.Call(null, Endpoints.AuthenticateGoogle, new("T"));
            server.Call(kept, Endpoints.MergeAccount, new(tablet.Token));
            Assert.All([kept, server.SignIn("tablet")], session => Assert.Equal([true], Claim(session, "late")));

            IEnumerable<string?> Pending(Session player) =>
                server.Call(player, Endpoints.GetPendingGifts, new()).Data!.Gifts!.Select(gift => gift.Id);

            // The expected values are matched by position, so the response must list the gifts in
            // the order of the ids asked for.
            IEnumerable<bool> Claim(Session player, params List<string> ids) =>
                server.Call(player, Endpoints.ClaimGifts, new(ids)).ClaimedGifts!.Values;
        }

        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_claim_that_an_earlier_version_has_stored_is_confirmed_to_one_device()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        File.WriteAllText(Path.Combine(folder, "gifts.json"), """{ "everyone": [{ "id": "all" }] }""");
        using (var server = new TestServer(folder))
        {
            var player = server.SignIn("anna");
            // Writes the row directly, since ClaimGifts would record the claim in today's manner.
            server.Server.Transact(call =>
                call.Db.Execute($"INSERT INTO claimed_gifts VALUES ({player.UserId}, 'all', 1)"));
        }

        using (var server = new TestServer(folder))
        {
            var player = server.SignIn("anna");
            // Ben's device joins the account before anyone asks, so both devices could lay claim
            // to the one stored row. Hers asks first and is confirmed, his is refused.
            server.Call(player, Endpoints.MergeAccount, new(server.SignIn("ben").Token));
            Assert.Empty(server.Call(player, Endpoints.GetPendingGifts, new()).Data!.Gifts!);
            Assert.True(server.Call(player, Endpoints.ClaimGifts, new(["all"])).ClaimedGifts!["all"]);
            Assert.False(server.Call(server.SignIn("ben"), Endpoints.ClaimGifts, new(["all"])).ClaimedGifts!["all"]);
        }

        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Asks for no top rows and for 100 on either side, the most that the server accepts ahead.
    /// </summary>
    private ChampionsLeagueData Sync(Session player, int stars) =>
        _server.Call(player, Endpoints.ChampionsLeagueSync, new(new(stars, 0, 100, 100))).Data!;
}
