/*
 * Checks the scores, raids, opponents, seasons and bots of the defense league. A client sends its
 * rating and the gain it has not yet seen confirmed, and the server keeps the score that counts.
 * Most tests call Sync, which wraps Request, and read the result with ScoreAfter. The first sync
 * takes the rating as the score, and later ones move the score by what is new in the gain. A raid
 * can take points only after the server has paired the two players, which is why FindOpponents
 * precedes raids that are to count.
 */
namespace Grimhold.Tests;

public sealed class DefenseLeagueTests : IDisposable
{
    /// <summary>
    /// One object is enough to make a base, and a player without a base is not offered as an
    /// opponent.
    /// </summary>
    private static readonly AttackDefendGridObjectData Wall = new(new(2, 3), new(new(), new()), "Wall", 1, "0_A");

    private readonly TestServer _server = new();
    private readonly Session _ann, _bob;

    public DefenseLeagueTests()
    {
        // The five bots have the scores 100, 200, 300, 400 and 500. The ranks and opponents
        // expected below depend on these numbers.
        _server.Server.Settings.Rivals = () =>
            Enumerable.Range(1, 5).Select(n => new AttackDefendPlayerBaseData([Wall], [], n * 100, $"Bot {n * 100}"));
        (_ann, _bob) = (_server.SignIn("ann-device"), _server.SignIn("bob-device"));
    }

    public void Dispose() => _server.Dispose();

    [Fact]
    public void A_score_starts_from_the_rating_and_then_moves_by_the_gains_but_not_below_zero()
    {
        // On the first sync the rating already includes the gain, so the score is 120 and not 140.
        // Afterwards the rating of 999 is not taken over: 120 + 30 = 150. Last, 150 - 151 would be
        // -1 and becomes 0.
        Assert.Equal(120, ScoreAfter(Sync(_ann, rating: 120, gain: 20)));
        Assert.Equal(150, ScoreAfter(Sync(_ann, rating: 999, gain: 30)));
        Assert.Equal(0, ScoreAfter(Sync(_ann, gain: -151)));
    }

    [Fact]
    public void A_gain_that_is_sent_again_after_a_lost_response_counts_once()
    {
        Sync(_ann, rating: 100);
        Sync(_ann, rating: 120, gain: 20);

        // Rating minus gain shows where a gain started. 120 - 20 and 125 - 25 both give 100, so
        // the 25 contains the 20 already counted and adds only 5. 150 - 25 gives 125, a new start,
        // so that gain counts in full.
        Assert.Equal(120, ScoreAfter(Sync(_ann, rating: 120, gain: 20)));
        Assert.Equal(125, ScoreAfter(Sync(_ann, rating: 125, gain: 25)));
        Assert.Equal(150, ScoreAfter(Sync(_ann, rating: 150, gain: 25)));

        // The player has lost just as much since.
        Sync(_ann, rating: 170, gain: 20);
        // The rating of 150 without a gain starts where 170 - 20 did, so the net gain is now 0 and
        // the 20 already counted are taken back.
        Assert.Equal(150, ScoreAfter(Sync(_ann, rating: 150)));
    }

    [Fact]
    public void An_older_game_may_come_back_to_a_score_and_win_as_much_from_there_again()
    {
        // None of these calls sends changedAt, so it stays 0 and only rating and gain can tell a
        // new win from a repeated one.
        Sync(_ann, rating: 100);
        Sync(_ann, rating: 130, gain: 30);
        Sync(_ann, rating: 100, gain: -30);

        // This sync without a gain settles what came before. The same 130 with a gain of 30 is
        // therefore a new win afterwards, not a repetition.
        Assert.Equal(100, ScoreAfter(Sync(_ann, rating: 100)));
        Assert.Equal(130, ScoreAfter(Sync(_ann, rating: 130, gain: 30)));
    }

    [Fact]
    public void A_gain_that_makes_up_for_a_raid_counts_once_and_leaves_the_next_one_whole()
    {
        var ann = Sync(_ann, rating: 100).Player!.UserId;
        Sync(_bob, rating: 100);
        // Ann must have been sent to Bob as an opponent, or his raid would take nothing from her.
        FindOpponents(_bob);
        _server.Call(
            _bob, Endpoints.DefenseLeagueAttackResult,
            new AttackDefendDefenseLeagueAttackResultReq(Request(rating: 100), "raid", ann, 2, 100, 20));

        // The raid took 20 of Ann's 100 points, and this gain brings the 80 back to 100.
        Sync(_ann, rating: 120, gain: 20, changedAt: 1);
        Assert.Equal(100, ScoreAfter(Sync(_ann, rating: 120, gain: 20, changedAt: 1)));
        // 105 - 5 gives 100, just as 120 - 20 did, so rating and gain alone would make this look
        // like the earlier gain shrunk to 5. The new changedAt marks it as a separate one.
        Assert.Equal(105, ScoreAfter(Sync(_ann, rating: 105, gain: 5, changedAt: 2)));
    }

    [Fact]
    public void Two_devices_of_one_player_may_both_win_on_the_same_score()
    {
        Sync(_ann, rating: 100);
        var second = SignInOnSecondDevice();
        Assert.Equal(_ann.UserId, second.UserId);

        // Both devices start from 100. The gains of 50 and 10 have different changedAt values, so
        // both count and make 160, and repeating the first adds nothing.
        Assert.Equal(150, ScoreAfter(Sync(second, rating: 150, gain: 50, changedAt: 1)));
        Assert.Equal(160, ScoreAfter(Sync(_ann, rating: 110, gain: 10, changedAt: 2)));
        Assert.Equal(160, ScoreAfter(Sync(second, rating: 150, gain: 50, changedAt: 1)));

        // One takes over what the other has saved before the response.
        Sync(second, rating: 160);
        // The gain of 55 has the same changedAt as the 50 counted before, so it contains them and
        // only 5 are new: 160 + 5 = 165.
        Assert.Equal(165, ScoreAfter(Sync(_ann, rating: 155, gain: 55, changedAt: 1)));
    }

    [Fact]
    public void An_older_copy_of_a_saved_game_neither_repeats_nor_takes_back_what_another_device_has_won_since()
    {
        Sync(_ann, rating: 100);
        var second = SignInOnSecondDevice();

        // That copy was made during the raid, when only its bet was paid.
        Assert.Equal(115, ScoreAfter(Sync(_ann, rating: 115, gain: 15, changedAt: 1)));
        // The copy has the same changedAt and start as the gain of 15, but an earlier stage of it.
        // The lower gain of -5 must not pull the score down to 95.
        Assert.Equal(115, ScoreAfter(Sync(second, rating: 95, gain: -5, changedAt: 1)));

        Sync(_ann, rating: 120, gain: 5, changedAt: 2);
        // By now the gain with changedAt 2 has been counted. The older one with changedAt 1 comes
        // late and must not add its 15 again.
        Assert.Equal(120, ScoreAfter(Sync(second, rating: 115, gain: 15, changedAt: 1)));
    }

    [Fact]
    public void The_table_ranks_players_among_the_rivals_and_breaks_ties()
    {
        Sync(_ann, rating: 250);
        var table = Sync(_bob, rating: 250);
        // Ann's rank is read only after Bob has joined, since his equal score can move her by one
        // place. A sync without a gain leaves her score alone.
        var annRank = Sync(_ann).Player!.Rank;

        // The bots with 500, 400 and 300 are ahead, so the two players with 250 share out ranks 4
        // and 5. Either may come first, but they may not have the same rank.
        Assert.Equal([4, 5], new[] { annRank, table.Player!.Rank }.Order());
        Assert.Equal([(1, 500L), (2, 400L)], table.TopPlayers!.Select(row => (row.Rank, row.BaseData!.PlayerScore)));

        // Two rows on each side are asked for, and the player's own row is in neither list. Ann is
        // a direct neighbour of Bob whichever way the tie goes, so she is the one row that is no
        // bot.
        var around = table.AheadPlayers!.Concat(table.BehindPlayers!).ToList();
        Assert.Equal([-2, -1, 1, 2], around.Select(row => row.Rank - table.Player.Rank));
        Assert.Equal(annRank, around.Single(row => !row.IsBot).Rank);
        // OrderByDescending keeps equal rows in their order, so the lists match only if the rows
        // already ran from the best score down.
        Assert.Equal(around.OrderByDescending(row => row.BaseData!.PlayerScore), around);
    }

    [Fact]
    public void Opponents_are_players_with_a_base_in_the_window_then_its_bots_then_the_nearest()
    {
        Sync(_ann, rating: 210);
        Sync(_bob, rating: 220);
        Sync(_server.SignIn("empty-device"), rating: 230, objects: []);
        Sync(_server.SignIn("distant-device"), rating: 900);

        var lists = _server.Call(_bob, Endpoints.DefenseLeagueOpponentsGet, new([new(190, 240, 3), new(0, 0, 1)]))
            .OpponentLists!;

        Assert.Equal([3, 1], lists.Select(list => list.Request!.NumOpponents));
        // In the window from 190 to 240, Ann has 210 and a bot 200. Bob is the caller, and the
        // player with 230 has no base. The third place goes to the nearest bot outside: 300 is 60
        // above the window, 100 is 90 below it.
        Assert.Equal([210, 200, 300], lists[0].Opponents!.Select(found => found.BaseData!.PlayerScore));
        Assert.Equal([false, true, true], lists[0].Opponents!.Select(found => found.IsBot));
        Assert.Equal(Wall, Assert.Single(lists[0].Opponents![0].BaseData!.ObjectData!));
        // Nobody has a score of 0, so the second list is filled with the nearest one, the bot with
        // 100.
        Assert.Equal("Bot 100", Assert.Single(lists[1].Opponents!).BaseData!.PlayerBaseName);
    }

    [Fact]
    public void A_raid_counts_once_and_waits_for_the_defenders_own_acknowledgement()
    {
        var ann = Sync(_ann, rating: 30).Player!.UserId;
        var bob = Sync(_bob, rating: 100).Player!.UserId;
        var raid = new AttackDefendDefenseLeagueAttackResultReq(Request(gain: -10), "raid", ann, 2, 500, 15);
        FindOpponents(_bob);

        _server.Call(_bob, Endpoints.DefenseLeagueAttackResult, raid);
        // The repeated report is answered like the first, with the id of the raid, so that a
        // client which missed the response can stop sending it. Bob pays his 10 only once: 100 -
        // 10 = 90.
        var repeated = _server.Call(_bob, Endpoints.DefenseLeagueAttackResult, raid);
        Assert.Equal((90, "raid"), (ScoreAfter(repeated.Data!), repeated.AckAttackId));

        var news = Sync(_ann);
        var attack = Assert.Single(news.ReceivedAttacks!);
        // Bob acknowledges a raid that Ann received. This must not remove it from her list, or she
        // would not learn who took her points.
        _server.Call(_bob, Endpoints.DefenseLeagueAckReceivedAttacks, new([attack.AttackId!]));
        Assert.Single(Sync(_ann).ReceivedAttacks!);
        Assert.Equal(
            (15, bob, 15, 2), (ScoreAfter(news), attack.Attacker!.UserId, attack.StolenScore, attack.InvasionRating));

        _server.Call(_ann, Endpoints.DefenseLeagueAckReceivedAttacks, new([attack.AttackId!]));
        Assert.Empty(Sync(_ann).ReceivedAttacks!);

        // A later raid lies between the first report and its repetition.
        Sync(_ann, gain: 50);
        FindOpponents(_bob);
        FindOpponents(_bob);
        // Ann has 15 + 50 = 65 and loses 15, which leaves 50. Bob goes from 90 to 80. His rating
        // of 80 with a gain of -10 starts at 90, so it is a new loss and not the earlier one
        // repeated.
        _server.Call(
            _bob, Endpoints.DefenseLeagueAttackResult,
            raid with { AttackId = "later", AttackerData = Request(rating: 80, gain: -10) });
        _server.Call(_bob, Endpoints.DefenseLeagueAttackResult, raid);
        Assert.Equal((50, 80), (ScoreAfter(Sync(_ann)), ScoreAfter(Sync(_bob))));

        // Another attacker has chosen the same id.
        var cat = _server.SignIn("cat-device");
        // An attack id counts only together with its attacker. The raids of Bob and Cat are both
        // called "later", and Ann has to receive both.
        Sync(cat, rating: 100);
        FindOpponents(cat);
        _server.Call(cat, Endpoints.DefenseLeagueAttackResult, raid with { AttackId = "later" });
        Assert.Equal(2, Sync(_ann).ReceivedAttacks!.Count);
    }

    /// <summary>
    /// The report claims int.MaxValue points, so only the server's limit decides. The results fit a
    /// limit of a fifth or 20 points, whichever is more, and no more than there is: 1,000 loses
    /// 200, 50 loses 20, and 5 loses 5.
    /// </summary>
    [Theory]
    [InlineData(1_000, 800)]
    [InlineData(50, 30)]
    [InlineData(5, 0)]
    public void A_made_up_report_takes_a_fifth_at_most_and_only_from_somebody_whom_the_server_has_sent(
        int score, int rest)
    {
        var ann = Sync(_ann, rating: score).Player!.UserId;
        var bob = Sync(_bob, rating: 100).Player!.UserId;

        // Ann has not been sent to Bob yet. His own gain of 1 counts all the same, but she loses
        // nothing and hears of no raid.
        Raid(_bob, ann, gain: 1);
        Assert.Equal((score, 101), (ScoreAfter(Sync(_ann)), ScoreAfter(Sync(_bob))));
        Assert.Empty(Sync(_ann).ReceivedAttacks!);

        FindOpponents(_bob);
        Raid(_bob, ann);
        // One search allows one raid on the same player. If the second counted too, 1,000 would
        // fall to 640 instead of 800.
        Raid(_bob, ann);
        Assert.Equal(rest, ScoreAfter(Sync(_ann)));

        // The revenge.
        Raid(_ann, bob);
        // Ann has not searched for opponents, yet having been raided by Bob lets her strike back
        // once. This second raid takes nothing: a fifth of 101 is 20, and 81 remain.
        Raid(_ann, bob);
        Assert.Equal(101 - 20, ScoreAfter(Sync(_bob)));

        // The new id for each call keeps the server from treating a raid as a repetition of the
        // one before.
        void Raid(Session attacker, string? defender, int gain = 0) => _server.Call(
            attacker, Endpoints.DefenseLeagueAttackResult,
            new(Request(gain: gain), $"{Guid.NewGuid()}", defender, 3, 0, int.MaxValue));
    }

    [Fact]
    public void Bad_reports_are_refused_and_change_nothing()
    {
        var ann = Sync(_ann, rating: 30).Player!.UserId;
        var bob = Sync(_bob, rating: 100).Player!.UserId;
        var good = new AttackDefendDefenseLeagueAttackResultReq(Request(gain: 5), "raid", ann, 1, 30, 10);
        var twoLines = Request(gain: 5).PlayerData! with { PlayerBaseName = "Two\nlines" };
        // Each entry spoils a single value of a report that is otherwise in order, so a refusal
        // can be traced to that value.
        AttackDefendDefenseLeagueAttackResultReq[] bad =
        [
            good with { DefenderStolenPoints = -10 },
            good with { InvasionRating = 4 },
            good with { DefenderUserId = bob },
            good with { AttackerData = Request(gain: long.MaxValue) },
            good with { AttackerData = Request(objects: [Wall with { TransformData = null }]) },
            good with { AttackerData = Request(gain: 5) with { NumTopScores = 1_000_000 } },
            good with { AttackerData = Request(gain: 5) with { PlayerData = twoLines } },
        ];

        Assert.All(bad, raid =>
            Assert.Equal((400, 3), _server.Refused(_bob, Endpoints.DefenseLeagueAttackResult, raid)));
        // Bob's unchanged 100 shows that a refused report does not even count the attacker's gain
        // of 5.
        Assert.Equal((30, 100), (ScoreAfter(Sync(_ann)), ScoreAfter(Sync(_bob))));

        // Everybody who is sent this player as an opponent gets the whole base.
        var longNames = Wall with { ObjectId = new string('x', 64), GridId = new string('x', 64) };
        // The ids alone come to 400 × 2 × 64 = 51,200 characters. The objects are valid one by
        // one, so it is the size of the base that is refused.
        var huge = Request(objects: [.. Enumerable.Repeat(longNames, 400)]);
        Assert.Equal((413, 8), _server.Refused(_bob, Endpoints.DefenseLeagueSync, new(huge)));
    }

    [Fact]
    public void A_finished_season_is_ended_once_and_the_gain_that_both_calls_carry_counts_once()
    {
        var first = Sync(_ann, rating: 100).SeasonData!;
        _server.Clock.UtcNow += TimeSpan.FromDays(31);
        // The clock has jumped by a month, so the test takes a fresh session for the same account
        // instead of relying on the old one.
        var ann = _server.SignIn("ann-device");

        // The sync already counts the gain of 20, although the season is over. The call that ends
        // the season carries the same 20 again, and the score must be 120 and not 140.
        Assert.Equal(SeasonState.FINISHED, Sync(ann, gain: 20).SeasonData!.State);
        var ended = _server.Call(ann, Endpoints.DefenseLeagueEnd, new(Request(gain: 20))).Data!;

        Assert.Equal(120, ended.Player!.BaseData!.PlayerScore);
        Assert.NotEqual(first.SeasonId, ended.SeasonData!.SeasonId);
        Assert.Equal(SeasonState.ACTIVE, Sync(ann).SeasonData!.State);
    }

    [Fact]
    public void Bots_are_uploaded_only_where_that_is_allowed_and_a_flush_spares_the_rivals()
    {
        // With 9,000 points the uploaded bot stands above the best rival, so the first row of the
        // table shows whether it is there.
        var upload = new AttackDefendDefenseLeagueDebugBotsAddReq([new([Wall], [], 9_000, "Uploaded")]);
        Assert.Equal(403, _server.Refused(_ann, Endpoints.DefenseLeagueDebugBotsAdd, upload).Status);
        Assert.Equal(403, _server.Refused(_ann, Endpoints.DefenseLeagueDebugBotsFlush, new()).Status);

        _server.Server.Settings.AllowsBotUploads = true;
        var bot = Assert.Single(_server.Call(_ann, Endpoints.DefenseLeagueDebugBotsAdd, upload).Bots!);
        Assert.Equal([bot.UserId!], _server.Call(_ann, Endpoints.DefenseLeagueDebugBotsGet, new()).BotIds);
        Assert.Equal("Uploaded", Sync(_ann).TopPlayers![0].BaseData!.PlayerBaseName);

        _server.Call(_ann, Endpoints.DefenseLeagueDebugBotsFlush, new());
        Assert.Equal("Bot 500", Sync(_ann).TopPlayers![0].BaseData!.PlayerBaseName);
    }

    private static long ScoreAfter(AttackDefendDefenseLeagueData answer) => answer.Player!.BaseData!.PlayerScore;

    /// <summary>
    /// The gain goes third, where the data of a rival has its score, and the rating last. Without
    /// objects the base is a single wall; an empty list gives a player without a base.
    /// </summary>
    private static AttackDefendDefenseLeagueRequestData Request(
        int rating = 0, long gain = 0, List<AttackDefendGridObjectData>? objects = null, long changedAt = 0) =>
        new(new(objects ?? [Wall], [], gain, "Base", 1, rating),
            NumScoresBefore: 2, NumScoresAfter: 2, NumTopScores: 2, ScoreChangedAt: changedAt);

    /// <summary>
    /// Called for its effect on the server, which remembers whom it has sent. The window is wide,
    /// and players come before bots, so the intended victim is among the five.
    /// </summary>
    private void FindOpponents(Session caller) =>
        _server.Call(caller, Endpoints.DefenseLeagueOpponentsGet, new([new(0, 5_000, 5)]));

    /// <summary>
    /// Merging moves the second device to Ann's account and voids the session that the device had,
    /// so it has to sign in again.
    /// </summary>
    private Session SignInOnSecondDevice()
    {
        _server.Call(_ann, Endpoints.MergeAccount, new(_server.SignIn("second-device").Token));
        return _server.SignIn("second-device");
    }

    /// <summary>
    /// After a player's first sync, the default values merely read the standing, as neither a
    /// rating nor a gain of 0 normally moves the score.
    /// </summary>
    private AttackDefendDefenseLeagueData Sync(
        Session caller, int rating = 0, long gain = 0, List<AttackDefendGridObjectData>? objects = null,
        long changedAt = 0) =>
        _server.Call(caller, Endpoints.DefenseLeagueSync, new(Request(rating, gain, objects, changedAt))).Data!;
}
