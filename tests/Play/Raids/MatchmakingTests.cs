/*
 * Checks which opponents are listed, when a new list costs gems, and how a listed player's base
 * may be swapped for a bot's. Most tests begin with StartAtHome, which sets a score of 500 and two
 * small score windows, and then ask for a list by firing a request signal, through Refresh for a
 * free one or Press for a paid one. The windows become requests to the server, and its offers are
 * filtered into League.UsersToAttack, which Listed reads by name. NextRefreshTimeToAttack decides
 * whether a list is free, so tests set it by hand to choose the case. The last two tests call
 * BaseBotReplacer directly.
 */
using Grimhold.Content;
using Grimhold.Protocol;
using NakamaHttp;
using Zentar.Nakama.Server;
using static Grimhold.Tests.RaidPlay;

namespace Grimhold.Tests;

public sealed class MatchmakingTests : LeagueTest
{
    /// <summary>
    /// Evaluated at each use, so it can serve as a condition while the stage runs.
    /// </summary>
    private static IEnumerable<string> Listed => League.UsersToAttack.Select(user => user.UserBase.PlayerBaseName);

    /// <summary>
    /// At a score of 500, halfway between the two rows, the power limit is 200 and the differences
    /// are -125 and 75. A power of 250 is above it, so 375-575 takes the place of 450-550 and goes
    /// last. A power of 200 is just on the limit and keeps the usual windows. Each request asks for
    /// three times the amount wanted.
    /// </summary>
    [Theory]
    [InlineData(250, "550-700:3 375-575:6")]
    [InlineData(200, "450-550:6 550-700:3")]
    public void A_base_too_strong_for_its_score_gets_another_window(int power, string windows)
    {
        StartAtHome();
        Tables.MatchmakingOverpower =
        [
            new() { Score = 0, PowerMax = 100, RatingDiffMin = -50, RatingDiffMax = 50 },
            new() { Score = 1_000, PowerMax = 300, RatingDiffMin = -200, RatingDiffMax = 100 },
        ];
        BuildOwnBase(power);

        Refresh();

        var sent = Sent(Endpoints.DefenseLeagueOpponentsGet)[0].Requests!;
        Assert.Equal(windows, string.Join(' ', sent.Select(w => $"{w.StartScore}-{w.EndScore}:{w.NumOpponents}")));
        Assert.Equal(3, League.UsersToAttack.Count);
    }

    [Fact]
    public void The_player_and_listed_opponents_are_skipped_and_the_table_makes_up_for_them()
    {
        StartAtHome();
        League.RefreshUsersToAttack([new() { UserId = "old" }]);
        var own = TestGame.Service<NakamaServer>().UserId;
        // The first request carries two windows, and any other shape is taken as the follow-up for
        // the places still empty.
        Rig = call => !call.Url.Contains(Endpoints.DefenseLeagueOpponentsGet.Path) ? null
            : Wire.Read<AttackDefendDefenseLeagueOpponentsGetReq>(call.Body!).Requests! is [var near, var far]
                ? Answer(Offer(near, own, "old", "a"), Offer(far, "a", "b", "spare"))
                : Answer(Offer(new(), "b", "longest", "c"));

        Refresh();

        // The near window wants two, but only "a" is left once the player and "old" drop out. The
        // far one wants one and gives "b", as "a" is taken. The follow-up fills the third place,
        // with "c" chosen over "longest".
        Assert.Equal(["a", "b", "c"], Listed);

        // The score is the length of the id, so "c" has 1 and "longest" has 7.
        static AttackDefendOpponentsList Offer(AttackDefendGetOpponentsRequest request, params string[] ids) =>
            new(request, [.. ids.Select(id => new AttackDefendRankedPlayer(new([], [], id.Length, id), id))]);

        static AttackDefendDefenseLeagueOpponentsGetResp Answer(params AttackDefendOpponentsList[] lists) =>
            new([.. lists]);
    }

    [Fact]
    public void A_window_gives_players_then_its_fullest_bots_and_only_then_the_nearest_from_outside()
    {
        StartAtHome();
        Tables.MatchmakingConfigs = [new() { RatingDiffMin = -50, RatingDiffMax = 50, Amount = 4 }];
        // The powers offered run from 0 to 90, so this band holds them all and no one is swapped
        // for a bot's layout.
        Tables.MatchmakingReplace = [new() { ScoreMax = 1_000, PowerMax = 1_000 }];
        List<AttackDefendRankedPlayer> offered =
        [
            Rival("far", 900, walls: 9), Rival("near", 440, walls: 5), Rival("bare", 500, walls: 1),
            Rival("full", 550, walls: 2), Rival("player", 500, walls: 0) with { IsBot = false },
        ];
        Rig = call => call.Url.Contains(Endpoints.DefenseLeagueOpponentsGet.Path)
            ? new AttackDefendDefenseLeagueOpponentsGetResp(
                [new(Wire.Read<AttackDefendDefenseLeagueOpponentsGetReq>(call.Body!).Requests![0], offered)])
            : null;

        Refresh();

        // The window is 450 to 550 with its ends included. The player comes first though he has no
        // walls, then "full" with two walls before "bare" with one. Of those outside, "near"
        // misses by 10 and "far" by 350, so "far" is left out.
        Assert.Equal(["player", "full", "bare", "near"], Listed);

        static AttackDefendRankedPlayer Rival(string name, int score, int walls)
        {
            // All walls share one cell, since only their number matters for the power.
            var wall = new AttackDefendGridObjectData(new(0, 0), new(new(0, 0), new()), Wall, Level: 1, "none");
            return new(new([.. Enumerable.Repeat(wall, walls)], [], score, name), name, IsBot: true);
        }
    }

    [Fact]
    public void After_a_wrong_date_the_next_free_list_is_one_usual_wait_away()
    {
        StartAtHome();
        League.RefreshUsersToAttack([Bot(0, "old")]);
        // Stands for a time that was saved while the device's date was wrong. Left as it is, it
        // would hold back the free list for a year.
        League.NextRefreshTimeToAttack = Now.AddYears(1);

        TestGame.Service<UIManager>().Open<IBaseAttackScreen>();
        Stage.Run(0.5);

        Assert.InRange((League.NextRefreshTimeToAttack - Now).TotalHours, 23.9, 24);
    }

    [Fact]
    public void An_empty_answer_is_retried_in_a_pause_with_growing_waits_and_a_list_is_paid_for_only_when_it_comes()
    {
        StartAtHome();
        Give(LootType.Gem_1, 35);
        League.RefreshUsersToAttack([Bot(0, "old")]);
        // With the free list an hour away, a press has a price.
        League.NextRefreshTimeToAttack = Now.AddHours(1);
        Rig = _ => new WebAnswer(503, "{}");
        TimeManager.Pause(this);

        Press();
        Stage.Run(12);
        // One press leads to four syncs in twelve seconds although the game is paused, and no gem
        // is taken while the answers fail.
        Assert.Equal((4, 35), (Sent(Endpoints.DefenseLeagueSync).Count, Owned(LootType.Gem_1)));

        Rig = null;
        Stage.RunUntil(() => !Listed.Contains("old"));
        // The list arrives without a further press, and only now are the 10 gems taken.
        Assert.Equal(25, Owned(LootType.Gem_1));
        Assert.InRange((League.NextRefreshTimeToAttack - Now).TotalHours, 23.9, 24);

        // The second press of a double tap buys nothing, and a later one does.
        Press();
        Stage.Run(1);
        Assert.Equal(25, Owned(LootType.Gem_1));
        Press();
        Stage.Run(0.5);
        Assert.Equal(15, Owned(LootType.Gem_1));
    }

    [Fact]
    public void A_list_that_comes_late_is_not_paid_for_once_a_free_one_is_due()
    {
        StartAtHome();
        Give(LootType.Gem_1, 10);
        League.RefreshUsersToAttack([Bot(0, "old")]);
        League.NextRefreshTimeToAttack = Now.AddHours(1);
        Rig = call => call.Url.Contains(Endpoints.DefenseLeagueOpponentsGet.Path) ? new WebAnswer(503, "{}") : null;
        Press();
        // The free list falls due while the paid request is still being retried, so its price has
        // to be judged when the list arrives and not at the press.
        Stage.SkipHours(2);

        Rig = null;
        Stage.RunUntil(() => !Listed.Contains("old"));
        Assert.Equal(10, Owned(LootType.Gem_1));
    }

    [Fact]
    public void The_first_visit_finds_opponents_and_a_double_click_while_a_free_list_is_due_costs_nothing()
    {
        Start(brainPower: 500);
        // Makes the game treat the coming visit as the first one, with no list fetched before.
        League.CachedForDefenceApi = false;
        GoHome();
        Stage.RunUntil(() => League.UsersToAttack.Count > 0);

        Give(LootType.Gem_1, 25);
        Stage.SkipHours(25);
        LocalServer.Current.Latency = 2;
        Bus.Fire(new BaseSignals.BaseUsersToAttackRequestSignal(IsFree: true));
        Stage.Run(1);
        // The free request needs two seconds, so this press falls in the middle of it.
        Press();
        Stage.RunUntil(() => League.NextRefreshTimeToAttack > Now);
        // This one comes right after the new list, when a refresh would have a price again.
        Press();
        Stage.Run(6);
        Assert.Equal(25, Owned(LootType.Gem_1));
    }

    [Fact]
    public void A_press_on_an_opponent_does_not_raid_the_one_who_has_just_taken_his_place()
    {
        StartAtHome();
        // A raid on a score of 1000 would cost brain power, so a score still at 500 shows that
        // none has begun.
        League.RefreshUsersToAttack([Bot(1000, "old")]);
        League.NextRefreshTimeToAttack = Now.AddSeconds(1);
        TestGame.Service<UIManager>().Open<IBaseAttackScreen>();

        Stage.RunUntil(() => !Listed.Contains("old"));
        Stage.Run(0.85);
        var button = Scenes.Find<BaseAttackItemUI>()!._attackButton;
        // The presses come 0.85 and 1.05 seconds after the list has changed, and both must be
        // ignored. One more second later the same button works.
        Stage.Press(button);
        Stage.Run(0.2);
        Stage.Press(button);
        Assert.Equal((500, false), (BrainPower, BaseAttackController.IsInvasionState));

        Stage.Run(1);
        Stage.Press(button);
        Assert.True(BaseAttackController.IsInvasionState);
    }

    [Fact]
    public void A_second_tap_on_the_way_to_the_list_raids_nobody()
    {
        StartAtHome();
        League.RefreshUsersToAttack([Bot(1000, "old")]);
        League.NextRefreshTimeToAttack = Now.AddHours(1);
        var frame = TestGame.Service<UIManager>();
        frame.Open<IBaseAttackScreen>();
        Stage.Run(0.5);
        // Taken while the screen is open, because the taps below go to a place on the screen and
        // not to the button.
        var place = Scenes.Find<BaseAttackItemUI>()!._attackButton.Rect.ScreenBox.Center;
        frame.Close<IBaseAttackScreen>();
        Stage.Run(1);

        Stage.Press(place);
        frame.Open<IBaseAttackScreen>();
        Stage.Run(0.8);
        // Only 0.8 seconds after opening, the tap still counts as part of a double tap. After 1.4
        // seconds it is meant for the opponent.
        Stage.Press(place);
        Assert.Equal((500, false), (BrainPower, BaseAttackController.IsInvasionState));

        Stage.Run(0.6);
        Stage.Press(place);
        Assert.True(BaseAttackController.IsInvasionState);
    }

    [Fact]
    public void Opponents_outside_the_band_give_way_to_unused_bots_and_then_to_the_nearest()
    {
        Start(brainPower: 0);
        Tables.MatchmakingReplace = [new() { ScoreMax = 10, PowerMin = 100, PowerMax = 200 }];
        Assets.Get<BaseBotLayouts>().botLayouts =
            [BaseOf("far", 400), BaseOf("listed", 150), BaseOf("fitting", 200), BaseOf("near", 90)];
        League.RefreshUsersToAttack([Bot(0, "listed")]);
        int[] powers = [250, 100, 250, 0, 0];

        TestGame.Service<BaseBotReplacer>().HandleUsersToAttack(
            [.. powers.Select(power => new UserBaseRankedData { UserBase = BaseOf($"player {power}", power) })]);

        // The first 250 gives way to "fitting", as "listed" is already in the list, and 100 stays
        // because the band includes its ends. The second 250 gets "near", which misses the band by
        // 10 while "far" misses it by 200; the distance to the band counts, not that to the
        // player's own power. The last player stays because no unused bot is left.
        Assert.Equal(["fitting", "player 100", "near", "far", "player 0"], Listed);
    }

    [Theory]
    [InlineData(false, 120)]
    [InlineData(true, 100)]
    public void A_player_in_the_band_is_raided_on_a_bots_layout_of_his_own_size_unless_bots_may_replace_him(
        bool mayReplace, int power)
    {
        Start(brainPower: 0);
        BaseDefence.Config.AllowReplacingUsersWithBots = mayReplace;
        Tables.MatchmakingReplace = [new() { ScoreMax = 10, PowerMin = 100, PowerMax = 200 }];
        // Twenty layouts of the wrong size stand before the right one, so a choice by order or by
        // chance would hardly find it.
        Assets.Get<BaseBotLayouts>().botLayouts =
            [.. Enumerable.Repeat(BaseOf("small", 150), 20), BaseOf("same size", 120, level: 11)];
        var player = new UserBaseRankedData { UserBase = BaseOf("player", 100, level: 15) };

        TestGame.Service<BaseBotReplacer>().HandleInvasionBase(player);

        // Without replacing he keeps his name but gets the layout of power 120. With it his own
        // base of power 100 stays, as it is within the band.
        Assert.Equal(("player", power), (player.UserBase.PlayerBaseName, player.UserBase.CalculatePower()));
    }

    /// <summary>
    /// The tables are set after Start because Start replaces some of them itself. At a score of 500
    /// the windows are 450-550 for two opponents and 550-700 for one.
    /// </summary>
    private void StartAtHome()
    {
        Start(brainPower: 500, atHome: true);
        Tables.MatchmakingConfigs =
        [
            new() { RatingDiffMin = -50, RatingDiffMax = 50, Amount = 2 },
            new() { RatingDiffMin = 50, RatingDiffMax = 200, Amount = 1 },
        ];
    }

    private static void Press() => Bus.Fire(new BaseSignals.BaseUsersToAttackRequestSignal(IsFree: false));

    private void Refresh()
    {
        // The wait has to be set up before the request is fired, or an update that comes at once
        // would be missed.
        var updated = Bus.Next<BaseSignals.BaseUsersToAttackUpdatedSignal>(CancellationToken.None);
        Bus.Fire(new BaseSignals.BaseUsersToAttackRequestSignal(IsFree: true));
        Stage.Await(updated);
    }
}
