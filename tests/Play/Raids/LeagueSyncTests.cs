/*
 * Checks how the score, here called brain power, and the list of received attacks stay in step
 * with the league's server. A test starts a game through LeagueTest, changes the save, shapes the
 * answers with Rig or the server's latency, runs a sync, and compares the local state with the
 * recorded requests. Start runs the first sync before recording begins, so Gains holds only what
 * the test itself caused. The score travels as a gain over the last agreed value, so many tests
 * ask whether a gain is lost or counted twice.
 */
using Gameplay.BaseAttackDefenceFeature.OpponentGravestones;
using Grimhold.Content;
using Grimhold.Protocol;
using NakamaHttp;
using static Grimhold.Tests.RaidPlay;

namespace Grimhold.Tests;

public sealed class LeagueSyncTests : LeagueTest
{
    /// <summary>
    /// Reads the recorded requests anew at each enumeration, so it shows only the syncs that have
    /// been sent by then.
    /// </summary>
    private IEnumerable<long> Gains =>
        Sent(Endpoints.DefenseLeagueSync).Select(sync => sync.Data!.PlayerData!.PlayerIncrementalScore);

    [Fact]
    public void A_stone_claimed_while_a_sync_is_under_way_is_kept_and_travels_with_the_next()
    {
        Start(brainPower: 80, atHome: true);
        League.AddRevenge(
            new() { BaseUserData = Bot(0), Stolen = -12, StartAttackTime = Now, EndAttackTime = Now.AddHours(1) });
        Bus.Fire<BaseSignals.BaseUsersToRevengeUpdatedSignal>();
        var stone = Scenes.Find<OpponentGravestoneView>()!;
        // The start left 80 as the agreed score, so 100 gives the first sync a gain of 20.
        BaseDefence.Save.SetScore(100);
        LocalServer.Current.Latency = 1;

        // Both are begun before the clicks, so the second has to work out its gain when its turn
        // comes and not when it is called.
        var (first, second) = (BeginSync(), BeginSync());
        stone.OnPointerClick(default);
        // This click must add nothing, or the score would end at 124.
        stone.OnPointerClick(default);
        Stage.Await(first);
        Assert.Equal(112, BrainPower);
        Stage.Await(second);

        Assert.Equal([20, 12], Gains.Take(2));
        Assert.Equal(112, BrainPower);

        // The signal builds the stones from the list again, so a claim that was not noted there
        // would bring the stone back.
        Bus.Fire<BaseSignals.BaseUsersToRevengeUpdatedSignal>();
        Assert.Null(Scenes.Find<OpponentGravestoneView>());
    }

    /// <summary>
    /// The answer is a long and the score an int, so five billion has to stop at int.MaxValue
    /// instead of wrapping round.
    /// </summary>
    [Theory]
    [InlineData(-5, 0)]
    [InlineData(5_000_000_000, int.MaxValue)]
    public void A_score_out_of_range_is_clamped(long answer, int score)
    {
        Start(brainPower: 100);
        AnswerSyncs(answer);
        Sync();
        Assert.Equal(score, BrainPower);
    }

    /// <summary>
    /// One answer fails by its status, the other comes with 200 but an empty player. Neither may
    /// touch the local score or mark the gain as delivered.
    /// </summary>
    [Theory]
    [InlineData(503, "{}")]
    [InlineData(200, """{"data":{"player":{}}}""")]
    public void A_failed_sync_changes_nothing_and_its_gain_is_sent_again(int status, string body)
    {
        Start(brainPower: 100);
        BaseDefence.Save.AddScore(5);
        Rig = _ => new WebAnswer(status, body);
        Sync();
        Assert.Equal(105, BrainPower);

        Rig = null;
        Sync();
        Assert.Equal([5, 5], Gains);
        Assert.Equal(105, BrainPower);

        // By this the server tells a gain that is sent again from a new one on the same score.
        Sync();
        var moments = Sent(Endpoints.DefenseLeagueSync).ConvertAll(sent => sent.Data!.ScoreChangedAt);
        Assert.NotEqual(0, moments[0]);
        // The repeated gain keeps the moment of its first sending. The third sync has no gain to
        // report, so its moment is 0.
        Assert.Equal([moments[0], moments[0], 0], moments);
    }

    [Fact]
    public void A_gain_whose_response_was_lost_is_not_doubled()
    {
        Start(brainPower: 100);
        BaseDefence.Save.AddScore(5);
        LocalServer.Current.Latency = double.PositiveInfinity;
        // No answer ever arrives, so the sync has to give up by itself within the limit.
        Stage.Await(BeginSync(), limit: 60);

        LocalServer.Current.Latency = 0;
        BaseDefence.Save.AddScore(2);
        Sync();

        // This is 100 + 5 + 2. If the 5 counted in both syncs, the score would be 112.
        Assert.Equal(107, BrainPower);
    }

    [Fact]
    public void More_attacks_than_fit_into_one_request_do_not_keep_the_score_from_the_server()
    {
        Start(brainPower: 200);
        // The bound is inclusive, which makes one attack more than a request has room for: 101
        // losses of 1, each in an hour of its own.
        for (var attack = 0; attack <= AttackDefendDefenseLeagueRequestData.MostSharedChanges; attack++)
            BaseDefence.Save.RemoveScore(1, Now.AddHours(-attack));

        Sync();
        Sync();

        Assert.Equal(99, BrainPower);
        Assert.Equal([-101, 0], Gains);
    }

    [Theory]
    [InlineData(57, 320)]
    [InlineData(500, 500)]
    public void A_save_that_is_kept_for_another_account_loses_no_brain_power(int ofAccount, int kept)
    {
        Start(brainPower: 320);
        // This must come before SyncedAccount is changed, because the answer takes its account
        // from the save.
        AnswerSyncs(ofAccount);
        BaseDefence.Save.SyncedAccount = "the one before";
        Sync();
        Assert.Equal(kept, BrainPower);

        Sync();
        // The first sync claims no gain from the other account, and the higher score is kept. The
        // next sends the difference: 320 - 57 = 263, or 500 - 500 = 0.
        Assert.Equal([0, kept - ofAccount], Gains);
    }

    [Fact]
    public void A_new_season_keeps_the_score_and_the_table_lists_the_player_once_in_his_place()
    {
        Start(brainPower: 1_000_000);
        var season = League.SeasonId;
        Stage.SkipHours(32 * 24);
        BaseDefence.Save.AddScore(7);
        Sync();

        Assert.NotEqual(season, League.SeasonId);
        Assert.Equal((1_000_007, 1), (BrainPower, BaseDefence.Save.Rank));
        Assert.Equal(Enumerable.Range(1, 10), League.LeaderboardUsers.Select(row => row.Rank));
    }

    [Fact]
    public void Attacks_of_one_player_make_one_entry_in_local_time_and_all_are_acknowledged()
    {
        // Eight hours from UTC, a mix-up of local time and UTC would show in the time left for
        // revenge.
        Start(brainPower: 100, arrange: stage =>
            stage.Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("West", TimeSpan.FromHours(-8), null, null));
        var attack = new AttackDefendDefenseLeagueReceivedAttack(
            new(new([], [], 50, "Foe"), "foe"), "a", (int)Stage.Clock.UtcNow.ToUnixTimeSeconds() - 60, 9, 2);
        AnswerSyncs(91, attack, attack with { AttackId = "b" });
        Sync();
        Stage.RunUntil(() => Sent(Endpoints.DefenseLeagueAckReceivedAttacks).Count > 0);

        // Both attacks stole 9, yet the entry says 9 and not 18. The score is the 91 of the
        // answer, with nothing taken off again.
        Assert.Equal((9, 91), (Assert.Single(League.UsersToRevenge).Stolen, BrainPower));
        Assert.True(TestGame.Service<BaseDefenceRevengeHandler>().HasPossibleRevenge());
        Assert.Equal(["a", "b"], Sent(Endpoints.DefenseLeagueAckReceivedAttacks)[0].AttackIds);

        // When the time for revenge is over, he may attack again.
        Stage.SkipHours(13);
        var now = (int)Stage.Clock.UtcNow.ToUnixTimeSeconds();
        AnswerSyncs(84, attack with { AttackId = "c", AttackTime = now, StolenScore = 7 });
        Sync();
        Assert.Equal(7, Assert.Single(League.UsersToRevenge).Stolen);
    }

    [Fact]
    public void An_attack_that_cannot_be_saved_is_not_acknowledged()
    {
        Start(brainPower: 100);
        AnswerSyncs(91, new AttackDefendDefenseLeagueReceivedAttack(
            new(new([], [], 50, "Foe"), "foe"), "a", (int)Stage.Clock.UtcNow.ToUnixTimeSeconds(), 9, 2));
        DataManager.Instance.StopSaving();
        Sync();
        // Gives a late acknowledgement the time to show up.
        Stage.Run(1);

        Assert.Single(League.UsersToRevenge);
        Assert.Empty(Sent(Endpoints.DefenseLeagueAckReceivedAttacks));
    }

    [Fact]
    public void The_bases_of_a_hundred_attackers_do_not_keep_the_saved_game_from_the_server()
    {
        Start(brainPower: 100);
        var wall = new AttackDefendGridObjectData(new(10, 10), new(new(10, 10), new()), Wall, Level: 1, "4_A");
        var fullest = new AttackDefendPlayerBaseData([.. Enumerable.Repeat(wall, 126)], [], 50, "Foe");
        AnswerSyncs(91, [.. Enumerable.Range(0, 100).Select(n => new AttackDefendDefenseLeagueReceivedAttack(
            new(fullest, $"foe {n}"), $"{n}", (int)Stage.Clock.UtcNow.ToUnixTimeSeconds(), 9, 2))]);
        Sync();

        var isSaved = DataManager.Instance.SaveToCloudAsync();
        Stage.Await(isSaved);
        Assert.True(isSaved.Result);
        Assert.Equal("foe 99", League.UsersToRevenge[^1].BaseUserData.UserId);
    }

    [Fact]
    public void Only_a_failed_call_counts_as_a_bad_answer()
    {
        Start(brainPower: 100);
        Rig = _ => new WebAnswer(200, """{"data":{"season_data":{},"player":{"base_data":{"unit_data":[null]}}}}""");
        Sync();
        Assert.Equal(100, BrainPower);

        var provider = TestGame.Service<NakamaBaseAttackDefendProvider>();
        // A mistake in the call itself has to come through as its own exception instead of passing
        // for a failed request.
        Assert.Throws<NullReferenceException>(() => Stage.Await(provider.GetOpponents(null!)));
    }
}
