/*
 * Follows the leagues from the first star to the list, the promotion, its rewards and the
 * introduction, against a local server. WorldPlay.Enter takes a callback that switches the leagues
 * on and, in most tests, a save that skips the introduction. Stars reach the table through a
 * server call, so tests let time pass after AddStars before they look. Some tests replace the
 * server's answers through LocalServer.Current.Intercept, and BlockQueue holds back the flows that
 * would otherwise open panels and use up the state under test.
 */
using Gameplay.GridSystemAdapter.Save.Data.Player;
using Grimhold.Content;
using Grimhold.Protocol;
using Meta.Leagues.Configuration;
using NakamaHttp;
using static Grimhold.Tests.LeaguePlay;

namespace Grimhold.Tests;

public sealed class LeagueScreenTests
{
    private static UIManager Ui => Service<UIManager>();

    /// <summary>
    /// Fails if the scene has no such button, so a test that expects none has to search for it
    /// itself.
    /// </summary>
    private static Button LeaguesButton => Scenes.Find<LeaguesButton>()!._button;

    [Fact]
    public void Offline_the_stars_are_kept_and_the_button_works_and_later_the_server_hears_of_them()
    {
        using var stage = WorldPlay.Enter(
            stage =>
            {
                SwitchLeaguesOn(stage);
                // The connection is cut in the callback, so the game is already offline when the
                // stars are earned.
                App.IsOnline = false;
                stage.ExpectError("No connection");
            },
            save: SkipIntroduction);

        AddStars(12);
        // The button is blocked right after the gain and must come back within two seconds,
        // although no answer can arrive.
        Assert.False(LeaguesButton.Interactable);
        stage.RunUntil(() => LeaguesButton.Interactable, limit: 2);
        // Without the server the player is alone in his table; once it has answered there are 101
        // members.
        Assert.Equal(12, Assert.Single(OpenList(stage).Data).RatingInt);

        App.IsOnline = true;
        stage.RunUntil(() => Leagues.CanShowButton, limit: 60);
        Assert.Equal((12, 101), (Leagues.CurrentRating, Service<LeagueStateHandler>().MemberCount));
    }

    [Fact]
    public void A_promotion_that_was_earned_offline_is_confirmed_at_the_next_start()
    {
        using var folder = new ScratchFolder();
        using (var stage = WorldPlay.Enter(SwitchLeaguesOn, folder.Path, save: SkipIntroduction))
        {
            App.IsOnline = false;
            AddStars(60);
            stage.Run(1);
            // Sixty stars suffice for a promotion, but the league does not change until the server
            // has confirmed it.
            Assert.Equal(0, Leagues.CurrentLeagueIndex);
            stage.CloseWindow();
        }

        // No save is passed this time, so the run goes on with what the first one left in the
        // folder.
        using var next = WorldPlay.Enter(SwitchLeaguesOn, folder.Path);
        next.RunUntil(Ui.IsOpen<IPlayerRankUpPanel>);
        Assert.Equal(1, Leagues.CurrentLeagueIndex);
    }

    [Fact]
    public void A_climb_that_was_seen_is_forgotten_but_a_promotion_stays_and_starts_from_the_present_place()
    {
        using var stage = WorldPlay.Enter(SwitchLeaguesOn, save: SkipIntroduction);
        // Otherwise the rank-up flow could show the climb and mark it as seen before the
        // assertions.
        BlockQueue();
        AddStars(20);
        stage.Run(2);
        Assert.True(Leagues is { HasPendingRankUp: true, PlayerRankUp.IsLeagueUp: false });

        Leagues.SetSeenPlayerRankedUp();
        Assert.True(Leagues is { HasPendingRankUp: false, PlayerRankUp: null });

        // The answer keeps league 0 and 25 points but reports a promotion, so the state alone has
        // to bring it about.
        var promoted = Wire.Write(
            new ChampionsLeagueSyncResp(new(new(0), new(Points: 25), State: ChampionsLeagueUserState.PROMOTED)));
        LocalServer.Current.Intercept = call => call.Url.Contains("/scores") ? new WebAnswer(200, promoted) : null;
        AddStars(5);
        stage.RunUntil(() => Leagues.PlayerRankUp is { IsLeagueUp: true }, limit: 3);
        // The earlier climb was marked as seen at 20 stars, so the new one starts there and not at
        // 0.
        Assert.Equal(20, Leagues.PlayerRankUp!.PreviousPlayerStars);

        Leagues.SetSeenPlayerRankedUp();
        // Being seen once does not clear a promotion; it only moves its start to the present place
        // and the present 25 stars. If it were cleared, the right side would be null and the
        // comparison would fail.
        Assert.Equal(
            (Leagues.CurrentLeaderboardTable!.PlayerIndex, 25),
            (Leagues.PlayerRankUp?.PreviousPlayerIndex, Leagues.PlayerRankUp?.PreviousPlayerStars));
    }

    [Fact]
    public void The_list_opens_at_the_old_place_and_the_row_climbs_to_the_new_one_once()
    {
        using var stage = WorldPlay.Enter(SwitchLeaguesOn, save: SkipIntroduction);
        // All three rivals get 21 points, one more than the player will have, so there are added
        // players right above his new place.
        AddPlayers(LocalServer.Current.Server, count: 3, league: 0, fewestPoints: 21, mostPoints: 21);
        AddStars(20);
        stage.Run(2);

        var list = OpenList(stage);
        var (own, table) = (Leagues.PlayerLeaderboardTableItem!, Leagues.CurrentLeaderboardTable!);
        // The table already has the new order while the list still shows the old one, with the
        // player at index 100, the 101st row.
        Assert.Equal((100, own.UserId), (list.Data.IndexOf(own), Service<LeagueStateHandler>().PlayerId));
        Assert.True(list.rows.RowAt(100)!.Require<PlayerView>()._playerObject.IsActive);

        // The blocker is hidden when the climb has ended; before that the rows need not match the
        // table.
        stage.RunUntil(() => !list.inputBlockerObject.IsActive);
        Assert.Equal(table.Members, list.Data);
        Assert.Equal(
            $"{table.PlayerIndex + 1}", list.rows.RowAt(table.PlayerIndex)!.Require<PlayerView>()._orderText.Text);
        var neighbour = list.rows.RowAt(table.PlayerIndex - 1)!.Require<PlayerView>()._nameText;
        // The row above belongs to an added player whose name begins with markup. It has to appear
        // as typed instead of changing the size of the text.
        Assert.True(neighbour.IsPlain && neighbour.Text.StartsWith("<size=99>"));

        Ui.Close<ILeaguesPanel>();
        stage.Run(0.5);
        // The climb has been shown, so opening the list again must not replay it.
        Assert.False(OpenList(stage).IsPlayerOrderChanged);
    }

    [Fact]
    public void A_long_climb_ends_in_three_seconds_at_its_place()
    {
        using var stage = WorldPlay.Enter(SwitchLeaguesOn, save: SkipIntroduction);
        // The rivals have 1 to 40 points. The player starts with 1 and ends with 46, which takes
        // him past all ninety.
        AddPlayers(LocalServer.Current.Server, count: 90, league: 0, fewestPoints: 1, mostPoints: 40);
        AddStars(1);
        stage.Run(2);
        // Opening and closing the list marks the low place as seen, so that the later climb starts
        // from there.
        OpenList(stage);
        Ui.Close<ILeaguesPanel>();
        stage.Run(0.5);
        AddStars(45);
        stage.Run(3);

        var list = OpenList(stage);
        stage.RunUntil(() => list.draggedRow.Object.IsActive);
        Assert.False(list.focusButton!.Interactable);

        // RunUntil returns the time it took. The lower bound makes sure that the row really
        // travels and does not jump.
        Assert.InRange(stage.RunUntil(() => !list.draggedRow.Object.IsActive), 0.5, 3);
        Assert.Equal(Leagues.CurrentLeaderboardTable!.Members, list.Data);
    }

    /// <summary>
    /// The waits come on top of the half second in OpenList, so the player leaves the list about 1
    /// and 2.5 seconds after he opened it.
    /// </summary>
    [Theory]
    [InlineData(0.5)]
    [InlineData(2)]
    public void A_climb_goes_on_when_the_player_comes_back_from_another_tab(double secondsBefore)
    {
        using var stage = WorldPlay.Enter(SwitchLeaguesOn, save: SkipIntroduction);
        AddStars(20);
        stage.Run(2);
        var list = OpenList(stage);
        stage.Run(secondsBefore);

        PressTab(LeaderboardType.LeagueRank);
        // Four seconds is longer than a whole climb may take, so the climb can't simply be caught
        // at its end on the way back.
        stage.Run(4);
        PressTab(LeaderboardType.PlayerRank);

        stage.RunUntil(() => !list.inputBlockerObject.IsActive);
        Assert.Equal(Leagues.CurrentLeaderboardTable!.Members, list.Data);

        void PressTab(LeaderboardType type) => stage.Press(
            ((LeaguesPanel)Ui.GetScreen<ILeaguesPanel>()!)._leaderboardViews
                .First(view => view.leaderboardType == type).leaderboardTab._tabButton);
    }

    [Fact]
    public void A_row_that_is_dragged_scrolls_the_list_and_can_be_dropped_put_back_or_handed_to_another_list()
    {
        using var stage = WorldPlay.Enter(SwitchLeaguesOn, save: SkipIntroduction);
        AddStars(20);
        stage.Run(2);
        var list = OpenList(stage);
        stage.RunUntil(() => !list.inputBlockerObject.IsActive);
        list.rows.ScrollTo(50);
        stage.Step();
        // A copy, because dragging changes the list's own data.
        var (before, orphans) = (list.Data.ToList(), new List<LeaderboardItem>());
        list.OnOrphaned += orphans.Add;
        var space = list.dragSpace.ScreenBox;
        Assert.False(list.PrepareDrag(0));

        // To the upper edge, where the list scrolls, and back to its place.
        Lift(50, space.Max - Vector2.One);
        stage.Run(0.5);
        // The pointer moves by one more pixel after the list has scrolled. Row 50 has left the
        // view by then, which is why no row object is found for it.
        list.Drag(space.Max - new Vector2(1, 2));
        Assert.Null(list.rows.RowAt(50));
        list.CancelDrag();
        Assert.Equal(before, list.Data);

        list.rows.ScrollTo(50);
        stage.Step();
        // Dropped on the centre of the next row, the item takes index 51 and its neighbour moves
        // up to 50.
        Lift(50, list.rows.RowAt(51)!.Rect.ScreenBox.Center);
        list.Drop();
        Assert.Equal((before[50], before[51]), (list.Data[51], list.Data[50]));

        // A point beyond the upper corner lies outside the list, so the item is handed to
        // OnOrphaned and the data lose one entry.
        Lift(51, space.Max + Vector2.One);
        list.Drop();
        Assert.Equal((before[50], before.Count - 1), (Assert.Single(orphans), list.Data.Count));
        // A point outside is refused and leaves the item with the caller; a point on row 50
        // inserts it at that index.
        Assert.False(list.TryTake(orphans[0], space.Max + Vector2.One));
        Assert.True(list.TryTake(orphans[0], list.rows.RowAt(50)!.Rect.ScreenBox.Center));
        Assert.Equal(before[50], list.Data[50]);

        // The order matters: a drag is prepared, which can be refused, then begun, and only then
        // moved.
        void Lift(int index, Vector2 to)
        {
            Assert.True(list.PrepareDrag(index));
            list.BeginDrag();
            list.Drag(to);
        }
    }

    [Fact]
    public void The_rewards_of_a_promotion_outlast_a_change_of_scene_and_come_once()
    {
        using var stage = WorldPlay.Enter(SwitchLeaguesOn, save: SkipIntroduction);
        // The rewards are 1, 10, 100 and 1000 gems, so each digit of the sum tells how often a
        // league was paid. The expected 111 means leagues 0, 1 and 2 once each; a second payment
        // for league 0 would give 112.
        Setting<LeagueConfiguration>().GetDeserialized().LeagueRewardConfiguration = new(
            from league in Enumerable.Range(0, 4)
            select new LeagueRewardConfigurationData
            {
                LeaguesIndex = (uint)league,
                Rewards = [new LootReward(LootType.Gem_1, (int)Math.Pow(10, league))],
            });
        var before = Gems;

        AddStars(100);
        stage.RunUntil(Ui.IsOpen<IPlayerRankUpPanel>);
        stage.Run(1);
        // Blocked only after the panel has opened, so that the promotion is shown but the rewards
        // can't get their turn before the scene changes.
        BlockQueue();
        Ui.Close<IPlayerRankUpPanel>();
        Ui.Close<ILeaguesPanel>();
        stage.Run(1);
        Assert.Equal(before, Gems);

        stage.RestartWorld();
        stage.RunUntil(() => Gems > before);
        Ui.TryClose<IRewardCardsView>();
        stage.Run(1);
        // Another visit to the list is a chance for the rewards to come twice, which the sum below
        // would reveal.
        OpenList(stage);
        stage.Run(1);
        Assert.Equal(before + 111, Gems);
    }

    [Fact]
    public void A_promotion_waits_for_a_running_flow_and_is_shown_in_the_next_scene()
    {
        using var stage = WorldPlay.Enter(SwitchLeaguesOn, save: SkipIntroduction);
        BlockQueue();

        AddStars(50);
        stage.Run(3);
        Assert.False(Ui.IsOpen<ILeaguesPanel>());

        // The endless flow ends with the old scene, and the promotion that waited behind it gets
        // its turn in the new one.
        stage.RestartWorld();
        stage.RunUntil(Ui.IsOpen<IPlayerRankUpPanel>);
    }

    /// <summary>
    /// A league beyond the end is shown as the last one, index 9, and a negative one as the first.
    /// </summary>
    [Theory]
    [InlineData(99, 9)]
    [InlineData(-3, 0)]
    public void A_league_outside_the_list_and_missing_lists_open_every_page(int reported, int shown)
    {
        using var stage = WorldPlay.Enter(SwitchLeaguesOn, save: SkipIntroduction);
        var tables = Setting<LeagueConfiguration>().GetDeserialized();
        (tables.LeagueStarConfig, tables.LeagueRewardConfiguration) = (new(), new([]));
        // The players ahead are left out altogether, and the list of those behind holds a null and
        // a player without data.
        var response = new ChampionsLeagueSyncResp(new(new(reported), new(Points: 5), BehindPlayers: [null!, new()]));
        LocalServer.Current.Intercept =
            call => call.Url.Contains("champions_league") ? new WebAnswer(200, Wire.Write(response)) : null;

        AddStars(5);
        stage.Run(2);
        var panel = (LeaguesPanel)Ui.TryOpen<ILeaguesPanel>()!;
        stage.Run(0.5);
        // Whether a promotion panel is open depends on the reported league, so it is closed only
        // if it is there.
        Ui.TryClose<IPlayerRankUpPanel>();
        foreach (var view in panel._leaderboardViews)
        {
            stage.Run(0.5);
            stage.Press(view.leaderboardTab);
            // After a press on its tab, this view must be the only active one.
            Assert.Equal([view], panel._leaderboardViews.Where(each => each.leaderboardObject!.IsActive));
        }

        Ui.Open<ILeagueInfoPanel>();
        stage.Run(0.5);
        Assert.Equal(shown, Leagues.CurrentLeagueIndex);
    }

    [Fact]
    public void The_rules_promise_no_more_stars_for_a_hat_than_the_dearest_on_sale_earns()
    {
        using var stage = WorldPlay.Enter(SwitchLeaguesOn);
        var hatsOnSale = HatsController.instance.skinDatas.Count(hat => !hat.isPremium);
        Ui.Open<ILeagueInfoPanel>();
        stage.Step();

        var stars = Setting<LeagueConfiguration>().GetHatStar(hatsOnSale);
        // The blank before the number matters: without it, a text ending in 15 would also pass for
        // 5.
        Assert.EndsWith($" {stars}", Scenes.Find<LeagueStarInfoView>()!._hatText.Text);
    }

    [Fact]
    public void Many_gains_bring_one_introduction_which_waits_for_open_popups()
    {
        using var stage = WorldPlay.Enter(SwitchLeaguesOn);
        // An open popup has to hold the introduction back, and two gains in a row must not queue
        // it twice.
        Ui.Open<ILeagueInfoPanel>();
        AddStars(1);
        AddStars(1);
        stage.Run(1);
        // Before the introduction there is no league button at all, hence the search by hand
        // instead of LeaguesButton.
        Assert.False(Ui.IsOpen<ILeagueButtonIntro>() || Scenes.Find<LeaguesButton>() is not null);

        Ui.Close<ILeagueInfoPanel>();
        stage.Run(6);
        // This gain and the next fall into the two steps of the introduction; neither may start it
        // again, which the last assertion checks.
        AddStars(1);
        stage.Press(((LeagueButtonIntro)Ui.GetScreen<ILeagueButtonIntro>()!)._introButton);
        stage.Run(0.5);
        AddStars(1);
        stage.Press(((LeaguesIntroPanel)Ui.GetScreen<ILeaguesIntroPanel>()!)._completeButton);
        stage.Run(2);

        Assert.True(LeagueSave.IsLeagueIntroduced && LeaguesButton.IsInteractable);
        Assert.Equal(1, Scenes.Find<LeaguesButton>()!.Require<Group>().Alpha);
        Assert.False(Ui.IsOpen<ILeagueButtonIntro>() || Time.IsPaused);
    }

    [Fact]
    public void A_reload_ends_the_retries_of_the_old_account()
    {
        var (calls, isDown) = (0, true);
        using var stage = WorldPlay.Enter(stage =>
        {
            SwitchLeaguesOn(stage);
            // The increment sits in the condition and is always above zero, so it only counts.
            // Since && stops early, calls to other addresses are not counted.
            LocalServer.Current.Intercept = call =>
                call.Url.Contains("champions_league") && ++calls > 0 && isDown ? new WebAnswer(503, "{}") : null;
        });
        // Kept because Leagues refers to a new object after the reload, and the old one has to be
        // inspected at the end.
        var old = Leagues;
        stage.RunUntil(() => calls == 2);

        stage.Await(ApplicationState.ReloadGameAsync());
        stage.RunUntilInCoreScene();
        stage.Run(0.5);
        (calls, isDown) = (0, false);
        // The counter is back at zero and the server answers again. One call within seven seconds
        // is the new account's own; a retry of the old one would make it two.
        stage.Run(7);

        Assert.Equal((1, true, false), (calls, old.IsEmptyTable, Leagues.IsEmptyTable));
    }

    [Fact]
    public void The_profile_that_went_with_the_first_star_is_read_back_from_the_server()
    {
        using var stage = WorldPlay.Enter(SwitchLeaguesOn, save: SkipIntroduction);
        LeagueSave.PlayerProfile.DisplayName = "Mara";
        AddStars(1);
        stage.Run(2);
        // The name is wiped only locally after it was sent, so the server is the one place it can
        // come back from.
        LeagueSave.PlayerProfile.DisplayName = "";

        Leagues.LoadServerPlayerProfile();
        stage.Run(1);

        Assert.Equal("Mara", LeagueSave.PlayerProfile.DisplayName);
    }

    [Fact]
    public void An_answer_that_was_overtaken_does_not_take_a_promotion_back()
    {
        using var stage = WorldPlay.Enter(SwitchLeaguesOn, save: SkipIntroduction);
        // Lets the calls made on entering finish, so that the first one counted below belongs to
        // the 40 stars.
        stage.Run(1);
        var calls = 0;
        LocalServer.Current.Intercept = call =>
        {
            if (!call.Url.Contains("champions_league")) return null;

            // The first answer comes last.
            var isFirst = ++calls == 1;
            // The answer to the first gain, league 0, takes two seconds; the one to the second
            // gain, league 1, comes at once. The check after about 1.2 seconds sees only the newer
            // answer, the check after about 4.2 seconds sees both.
            LocalServer.Current.Latency = isFirst ? 2 : 0;
            var data = new ChampionsLeagueData(new(isFirst ? 0 : 1), new(Points: 60));
            return new WebAnswer(200, Wire.Write(new ChampionsLeagueSyncResp(data)));
        };

        AddStars(40);
        stage.Run(0.2);
        AddStars(20);
        stage.Run(1);
        Assert.Equal(1, Leagues.CurrentLeagueIndex);
        stage.Run(3);
        Assert.Equal(1, Leagues.CurrentLeagueIndex);
    }

    /// <summary>
    /// With two known players ahead, place 3 means that they hold places 1 and 2, so the podium is
    /// complete. At place 204 the same two hold 202 and 203, and none of the first three is known.
    /// </summary>
    [Theory]
    [InlineData(3, true)]
    [InlineData(204, false)]
    public void The_podium_of_the_last_league_shows_its_first_places_or_nothing(int place, bool isShown)
    {
        using var stage = WorldPlay.Enter(SwitchLeaguesOn, save: SkipIntroduction);
        var (anna, ben) = (new PlayerData(UserId: "a", Points: 9), new PlayerData(UserId: "b", Points: 8));
        var response = new ChampionsLeagueSyncResp(new(
            new(9), new(Points: 5, PositionInRanking: place), AheadPlayers: [anna, ben], BehindPlayers: [new(), new()]));
        LocalServer.Current.Intercept =
            call => call.Url.Contains("champions_league") ? new WebAnswer(200, Wire.Write(response)) : null;
        AddStars(5);
        stage.Run(2);
        Ui.TryClose<IPlayerRankUpPanel>();

        var list = ((LeaguesPanel)Ui.TryOpen<ILeaguesPanel>()!).FindBelow<PlayersScrollView>()!;
        stage.Run(1);

        Assert.Equal(isShown, list.topPanel.IsActiveAndEnabled);
        // Even when the podium is switched on by force, its views must stay hidden if the first
        // places are unknown.
        list.topPanel.Toggle(true);
        Assert.All(list.topPanel._topPlayerViews, view => Assert.Equal(isShown, view.Object.IsActive));
    }

    [Fact]
    public void Rivals_see_the_name_of_the_players_base_also_after_he_has_changed_it()
    {
        using var stage = WorldPlay.Enter(SwitchLeaguesOn, save: SkipIntroduction);
        AddStars(1);
        stage.Run(1);
        // Puts a different name into the local profile, which the name of the base has to replace.
        LeagueSave.PlayerProfile.DisplayName = "Player_5665";

        DataManager.Instance.Get<PlayerBaseDataContainer>().BaseName = "Mara's Keep";
        stage.Run(1);

        Assert.Equal("Mara's Keep", Leagues.PlayerLeaderboardTableItem!.DisplayName);
        // Reading the profile back shows that the new name has reached the server and was not just
        // changed on the screen.
        Leagues.LoadServerPlayerProfile();
        stage.Run(1);
        Assert.Equal("Mara's Keep", LeagueSave.PlayerProfile.DisplayName);
    }

    /// <summary>Begins a flow that does not end, so that no other gets its turn.</summary>
    private static void BlockQueue() =>
        Service<ActionQueue>().AddAction(new(token => Wait.Until(() => false, token).AsTask(), priority: 0));

    private static PlayersScrollView OpenList(Stage stage)
    {
        // Goes through the real button, so it needs one that can be pressed. The view is fetched
        // after the panel has opened, and a panel that failed to open ends the test here.
        stage.Press(LeaguesButton);
        stage.Run(0.5);
        return ((LeaguesPanel)Ui.GetScreen<ILeaguesPanel>()!).FindBelow<PlayersScrollView>()!;
    }
}
