/*
 * Follows a raid from its bet through the fight and its result to the return home. Start gives the
 * brain power, Stage.Raid takes the price and enters the target's base, and Give hands out brain
 * orbs as loot, which lift the rating at each milestone. The clock, a death or the last milestone
 * decides the raid, after which RunUntilResult waits for the result screen. Some tests close the
 * window and start again on the same folder, to see what was saved on the way. Others look at what
 * must wait until the player is home, such as offers, gifts, breaks and the report to the server.
 */
using Grimhold.Content;
using Grimhold.Protocol;
using Meta.InfiniteOffer.Data;
using Meta.InfiniteOffer.Data.Save;
using static Grimhold.Tests.RaidPlay;

namespace Grimhold.Tests;

public sealed class RaidRunTests : LeagueTest
{
    private const string Orb = BaseInfoUI.BrainOrbTag;

    [Fact]
    public void The_bet_is_a_capped_share_of_the_targets_score_and_the_row_shows_it()
    {
        // The price is a twentieth of the target's score rounded down, so 50 costs 2, and below 50
        // the raid is free. The cap holds only the price: at 10,000 it is 300 while the first
        // milestone is 500. A cap of 0 means no cap. The first milestone is at least 4.
        Start(brainPower: 300);
        (int Target, int Cap, int Price, int First)[] bets =
        [
            (40, 300, 0, 4), (49, 300, 0, 4), (50, 300, 2, 4), (200, 300, 10, 10), (6_000, 300, 300, 300),
            (10_000, 300, 300, 500), (10_000, 0, 500, 500),
        ];
        // Keeps the screen from fetching a list of its own over the one set here.
        League.NextRefreshTimeToAttack = Now.AddDays(1);
        var list = ((BaseAttackScreen)TestGame.Service<UIManager>().Open<IBaseAttackScreen>()!)._attack;

        foreach (var (target, cap, price, first) in bets)
        {
            BaseDefence.Config.MaxAttackPrice = cap;
            var scoring = BaseAttackScoring.CreateAttackScoreConfig(target);
            Assert.Equal(price, scoring.Price);
            Assert.Equal([first, 2 * first, 3 * first], scoring.Milestones);

            League.RefreshUsersToAttack([Bot(target)]);
            list.ShowCached();
            Assert.Equal(price == 0 ? "FREE" : Orb + price, list.Items[0]._priceLabel.Text);
            // The player owns 300, so only the uncapped price of 500 is out of his reach.
            Assert.Equal(price <= 300, list.Items[0]._attackButton.Interactable);
        }
    }

    [Fact]
    public void A_won_raid_is_multiplied_and_leads_home_without_a_coffee_break()
    {
        // With a single multiplier the outcome does not depend on chance.
        Start(brainPower: 100, arrange: _ => TestGame.Setting<BaseMultiplyConfig>().Multipliers = [1.5f]);
        Give(LootType.Gem_1, 10);
        var target = Bot(200);
        League.RefreshUsersToAttack([target]);

        // The second request is a double tap.
        Bus.Fire(new BaseSignals.InvadeBaseRequestSignal(target));
        Stage.Raid(target);
        // The price of 10 is taken once, and the orbs he owns are the same amount as his score.
        Assert.Equal((90, 90), (BrainPower, Owned(LootType.BrainOrb)));

        // The milestones for a score of 200 are 10, 20 and 30, so 12 orbs earn one star.
        Give(LootType.BrainOrb, 12);
        RunOutTheClock();
        Stage.Run(1.5);
        Assert.True(Scenes.Find<BaseInvasionPanel>()!._timeOutView.IsActive);
        Assert.Equal(0.25f, Time.Scale);

        // Even in slow motion he moves in every frame.
        Input.Inject(InputEvent.KeyDown(Key.W));
        Stage.Run(0.2);
        // At a quarter of the speed, movement that is tied to slower steps would leave him in the
        // same place for several frames.
        Assert.Equal(20, Enumerable.Range(0, 20).Select(_ => PlaceAfterAFrame()).Distinct().Count());

        var result = Stage.RunUntilResult();
        // A won raid reports its loot of 12 without taking off the price: 90 + 12 = 102.
        Assert.Equal((1, 12, 102), (target.UserBase.BaseDefenseRating, target.Stolen, BrainPower));
        Assert.Equal(Orb + "+12", result._result._amountLabel.Text);

        Stage.Run(1);
        Stage.Press(result._multiply._multiplyPurchaseButton);
        Stage.Run(1.2);
        // Only the loot is multiplied, 12 * 1.5 = 18, which makes 90 + 18 = 108.
        Assert.Equal((Orb + "+18", 108), (result._result._amountLabel.Text, BrainPower));

        Stage.Press(result._continueButton);
        Assert.False(BaseAttackController.PostponedCoffeeTime);
        Stage.RunIntoNextWorld();
        Stage.RunUntilGridStands();
        Assert.NotNull(Scenes.Find<AttackBaseBuilding>());
        Assert.Equal((false, 1f, false), (BaseAttackController.IsInvasionState, Time.Scale, Time.IsPaused));

        // The sync must not bring back an older score from the server or count the loot again.
        Sync();
        Assert.Equal(108, BrainPower);

        Vector3 PlaceAfterAFrame()
        {
            Stage.Step();
            return Hero.Position;
        }
    }

    [Fact]
    public void A_slow_server_holds_up_no_result_and_gets_the_report_from_home()
    {
        Start(brainPower: 100);
        var target = Bot(200);
        (target.IsBot, target.UserId) = (false, "victim");
        Stage.Raid(target);
        // A sync that is already waiting for its slow answer stands in the way of the report. The
        // result screen and the way home must not wait for it.
        LocalServer.Current.Latency = 9;
        BeginSync().Forget();

        Give(LootType.BrainOrb, 7);
        RunOutTheClock();
        var result = Stage.RunUntilResult();
        Stage.Press(result._continueButton);
        Stage.RunIntoNextWorld();
        Assert.Empty(Sent(Endpoints.DefenseLeagueAttackResult));

        // Other syncs may be ahead of it.
        Stage.RunUntil(() => Sent(Endpoints.DefenseLeagueAttackResult).Count > 0, limit: 60);
        var report = Sent(Endpoints.DefenseLeagueAttackResult)[0];
        // Seven orbs stay below the first milestone of 10, so the raid has no star, but the loot
        // is still reported.
        Assert.Equal(("victim", 0, 7), (report.DefenderUserId, report.InvasionRating, report.DefenderStolenPoints));
    }

    [Fact]
    public void A_raid_earns_as_many_league_stars_as_its_rating()
    {
        Start(brainPower: 4, arrange: LeaguePlay.SwitchLeaguesOn);
        Stage.Raid(Bot(200));

        // The third milestone is at 30, so this gift brings all three stars.
        Give(LootType.BrainOrb, 30);

        Assert.Equal(3, LeaguePlay.Leagues.CurrentRating);
    }

    [Fact]
    public void The_last_milestone_ends_the_raid_at_once_and_a_death_after_it_changes_nothing()
    {
        Start(brainPower: 4);
        var ratings = new List<int>();
        BaseAttackController.OnFinishInvasion += ratings.Add;
        Stage.Raid(Bot(200));
        // The price would be 10 but he owns 4, so the raid takes what he has and does not go below
        // zero.
        Assert.Equal(0, BrainPower);

        Give(LootType.BrainOrb, 30);
        Assert.Equal([3], ratings);
        // The raid is already over. A second finish would add another rating to the list.
        Bus.Fire<GameplaySignals.PlayerDiedSignal>();

        Stage.RunUntilResult();
        Assert.Equal([3], ratings);
        Assert.Equal(30, BrainPower);
    }

    [Fact]
    public void A_raid_lost_by_death_stays_lost_whatever_is_picked_up_after_it_and_is_remembered()
    {
        Start(brainPower: 100);
        League.RefreshUsersToAttack([Bot(200)]);
        // Waits until the list is saved, so that the second start can find the target in it.
        Stage.Await(DataManager.Instance.SaveTogether(() => { }));
        Stage.Raid(League.UsersToAttack[0]);

        Give(LootType.BrainOrb, 7);
        Strike(1_000_000);
        Stage.Run(1.5);
        Assert.True(Scenes.Find<BaseInvasionPanel>()!._deadView.IsActive);
        // The raid shows its own view for a death, and the usual banner must stay away.
        Assert.False(Scenes.Find<DeathPanel>()!.Banner.IsActive);
        Give(LootType.BrainOrb, 14);

        var result = Stage.RunUntilResult();
        // The loot is 7 + 14 = 21, which passes the second milestone, yet the raid stays lost. A
        // lost raid shows the change after the price, 21 - 10 = 11, so the score is 111. There is
        // nothing to multiply.
        Assert.Equal(
            (111, Orb + "+11", false),
            (BrainPower, result._result._amountLabel.Text, result._multiply.Object.IsActive));
        Stage.Press(result._continueButton);
        // A lost raid leaves a break owed for later, while a won one leaves none.
        Assert.True(BaseAttackController.PostponedCoffeeTime);

        Stage.CloseWindow();
        // The saved game goes on, so the 0 is not applied. It would show if the save had not been
        // read.
        Start(brainPower: 0);
        var saved = Assert.Single(League.UsersToAttack);
        Assert.Equal((true, 11, 0), (saved.IsInvaded, saved.Stolen, saved.UserBase.BaseDefenseRating));
    }

    [Fact]
    public void A_win_is_kept_if_the_window_closes_before_its_result_is_shown()
    {
        Start(brainPower: 100);
        Stage.Raid(Bot(200));
        Give(LootType.BrainOrb, 30);

        // The window closes right after the last orbs, so the win has to be saved at that moment
        // and not with the result screen.
        Stage.CloseWindow();
        Start(brainPower: 0);

        Assert.Equal(100 - 10 + 30, BrainPower);
    }

    [Fact]
    public void A_raid_that_the_player_breaks_off_is_listed_as_lost()
    {
        Start(brainPower: 100);
        var target = Bot(200);
        // An old rating from before the raid must not make the row look like a win.
        target.UserBase.BaseDefenseRating = 200;
        League.RefreshUsersToAttack([target]);
        Stage.Raid(target);

        Stage.CloseWindow();
        Start(brainPower: 0);

        var list = ((BaseAttackScreen)TestGame.Service<UIManager>().Open<IBaseAttackScreen>()!)._attack;
        var result = list.Items[0]._result;
        // The raid brought no loot, so only its price of 10 is left as a loss.
        Assert.Equal(
            (Orb + "-10", false, true),
            (result._amountLabel.Text, result._winViews[0].IsActive, result._lostViews[0].IsActive));
    }

    /// <summary>
    /// The two moments lie at different points on the way from the last orbs to the result.
    /// </summary>
    [Theory]
    [InlineData(1.5)]
    [InlineData(6)]
    public void A_restart_after_the_raid_is_decided_leads_home_with_the_win(double seconds)
    {
        Start(brainPower: 100);
        Stage.Raid(Bot(200));
        Give(LootType.BrainOrb, 30);
        Stage.Run(seconds);

        Stage.RestartWorld();
        Stage.RunUntilGridStands();
        Stage.Run(1);

        Assert.False(BaseAttackController.IsInvasionState);
        Assert.NotNull(Scenes.Find<AttackBaseBuilding>());
        Assert.Null(Scenes.Find<BaseInvasionResultScreen>());
        // The win counts in full, 100 - 10 + 30 = 120, and the pause or slow motion of the ending
        // does not follow him home.
        Assert.Equal((120, false), (BrainPower, Time.IsPaused));
    }

    [Fact]
    public void The_result_waits_for_a_popup_that_came_up_in_the_last_seconds()
    {
        Start(brainPower: 100);
        Stage.Raid(Bot(200));
        RunOutTheClock();
        // The popup has to open after the raid is decided but before the result appears.
        Stage.Run(2);
        var news = (BaseImproveScreen)TestGame.Service<UIManager>().Open<IBaseImproveScreen>()!;

        // Long enough for the result to have come up if the popup did not hold it back.
        Stage.Run(5);
        Assert.Null(Scenes.Find<BaseInvasionResultScreen>());

        news.UI_Close();
        Stage.RunUntilResult();
    }

    [Fact]
    public void An_offer_that_is_due_introduces_itself_at_home_and_not_in_the_middle_of_a_raid()
    {
        Start(brainPower: 100, arrange: stage =>
        {
            // The offer depends on the calendar, so the clock is set to a day on which it runs.
            // This is done before the world starts, like the switches in the configuration.
            stage.Clock.UtcNow = new DateTimeOffset(2026, 4, 1, 12, 0, 0, TimeSpan.Zero);
            var offers = TestGame.Setting<InfiniteOfferConfiguration>();
            (offers.IsEnabled, offers.UnlockLevel) = (true, 1);
        });
        Stage.Raid(Bot(200));
        Stage.Run(4);
        Assert.Equal((false, false), (IsIntroduced(), Time.IsPaused));

        // Leaves the raid directly, without its result, so that only the place differs from the
        // check before.
        GameModeController.GoToBaseMode();
        Stage.RestartWorld();
        Stage.RunUntil(IsIntroduced);

        static bool IsIntroduced() =>
            DataManager.Instance.Get<InfiniteOfferEventDataContainer>().GetEventData("easter").IsIntroduced;
    }

    [Fact]
    public void A_login_gift_that_is_due_is_offered_at_home_and_not_in_the_middle_of_a_raid()
    {
        Start(brainPower: 100, arrange: _ =>
        {
            // Both switches are set before the world starts, so the gift is already due when the
            // raid begins.
            TestGame.Setting<MissionsAchivementsConfig>().enabled = true;
            TestGame.Setting<GearsRemoteConfig>().IsEnable = true;
        });
        Stage.Raid(Bot(200));
        Stage.Run(4);
        Assert.False(IsOffered());

        GameModeController.GoToBaseMode();
        Stage.RestartWorld();
        Stage.RunUntil(IsOffered);

        static bool IsOffered() => Scenes.Find<MissionAchievementRewardPopup>() is not null;
    }

    [Fact]
    public void The_pallet_of_an_invaded_base_stands_only_if_it_is_switched_on_and_gives_its_components()
    {
        Start(brainPower: 0);
        // A target with a score of 0 costs nothing, so a player without brain power can raid it.
        Stage.Raid(Bot(0));
        Assert.Null(Scenes.Find<Pallet>());

        BaseDefence.Config.LootPalletEnabled = true;
        Stage.Raid(Bot(0));
        var pallet = Scenes.Find<Pallet>()!;
        Stage.DropSkipIts();
        Stage.Suspend(TimeSpan.FromHours(1));
        Stage.StandAt(pallet.Transform.Position - Vector3.UnitZ * 1.8f, seconds: 1);
        Stage.Press(pallet.Require<PalleteUI>().rvButton);
        Stage.WatchAd();

        Stage.RunUntil(() => Owned(LootType.BaseComponent1) > 0);
        // Taking the reward must leave the raid running, and the pallet must not offer it a second
        // time.
        Assert.True(Invasion.IsAttacking && !pallet.IsOffered);
    }

    [Fact]
    public void An_owed_coffee_break_comes_at_home_but_not_twice_within_its_cooldown()
    {
        // This test needs a profile of its own, so it enters a world by itself instead of using
        // Start.
        using var stage = Enter(profile: Profile.Classic, level: 6, save: HubPlay.SkipTutorial);
        Assert.True(BreaksAtHome());
        InterstitialController.instance.PerformFS();
        stage.WatchAd();
        stage.Run(2);
        Assert.False(BreaksAtHome());

        bool BreaksAtHome()
        {
            // The debt is set anew on each visit, so a break that fails to come the second time is
            // held back by the cooldown and not by a missing debt.
            BaseAttackController.PostponedCoffeeTime = true;
            GameModeController.GoToBaseMode();
            stage.RestartWorld();
            stage.Run(0.5);
            return InterstitialController.instance.isActiveMenu;
        }
    }

    /// <summary>
    /// With 30 safe cells, a victim with 100 can lose 70 although the raider took 90. One with 20
    /// has less than the cells protect and loses 0.
    /// </summary>
    [Theory]
    [InlineData(100, 70)]
    [InlineData(20, 0)]
    public void A_player_is_reported_as_robbed_down_to_his_safe_cells(int score, int stolen)
    {
        Start(brainPower: 100);
        SetValue(BaseDefence.BaseStation, BaseDefence.SafeCells, 30);
        // Names the victim without playing a raid, as SyncResult takes its target from here.
        Invasion.SetCurrent(new UserBaseRankedData { UserId = "victim", UserBase = { PlayerScore = score } });

        Stage.Await(TestGame.Service<BaseSyncHandler>().SyncResult(90, 3, CancellationToken.None));

        var report = Assert.Single(Sent(Endpoints.DefenseLeagueAttackResult));
        Assert.Equal(
            ("victim", score, stolen),
            (report.DefenderUserId, report.DefenderScoreBeforeBattle, report.DefenderStolenPoints));
    }

    [Fact]
    public void The_raid_shows_its_clock_a_plain_name_and_counts_what_is_destroyed()
    {
        Start(brainPower: 0);
        var target = Assets.Get<UserBaseData>(BaseBotLayouts.TutorialKey).ToBot();
        // The tag must not act on the label, or the name would fill the screen. The height of the
        // text is checked for that below.
        target.UserBase.PlayerBaseName = "<size=900>Huge";
        Stage.Raid(target);
        Assert.Equal(0, Invasion.Scoring.Price);
        Assert.False(UI.Legacy.UIManager.canvasMain.ButtonsLayout.IsActive);

        // Stops the clock, so that the label still shows the time that is set next.
        TimeManager.Pause(this);
        Scenes.Find<TimerBehaviour>()!.SetSecondsTime(75.456f);
        Stage.Step();
        var (panel, sign) = (Scenes.Find<BaseInvasionPanel>()!, Scenes.Find<BaseInvasionInfo>()!);
        // 75.456 seconds are 1 minute and 15 seconds, and the rest is cut to 45 hundredths,
        // written with three digits.
        Assert.Equal("01:15:045", panel._timerLabel.Text);
        Assert.All([panel._playerWidget._nameLabel, sign._playerNameLabel],
            name => Assert.InRange(name.PreferredSize.Y, 1, 100));

        Give(LootType.BrainOrb, 5);
        // Five orbs lower the sign by only one, but they pass the first milestone of 4 and light
        // one star.
        Assert.Equal($"{Orb}{target.UserBase.PlayerScore - 1} ", sign._brainPowerLabel.Text);
        Assert.Equal([true, false, false], panel._rating._milestoneIcons.Select(star => star.onEnabled[0].IsActive));
        // Together with the first five this is more than the base's score, and the sign must stop
        // at 0 instead of going below.
        for (var i = 0; i < target.UserBase.PlayerScore; i++) Give(LootType.BrainOrb, 1);
        Assert.Equal($"{Orb}0 ", sign._brainPowerLabel.Text);

        var walls = Scenes.Find<BaseDefenceLayout>()!.FindAllBelow<DestructibleProp>();
        walls.ForEach(wall => wall.OnHit(1_000_000));
        Assert.Equal(2, TestGame.Service<BaseAttackTracking>().DestroyedUnits[Wall]);
    }

    [Fact]
    public void A_vips_free_multiplies_are_limited_within_a_window()
    {
        Start(brainPower: 0, arrange: _ => TestGame.Setting<BaseMultiplyConfig>().VipLimitAmount = 2);
        Stage.Buy(NoAdsProducts.Vip);
        // No raid is played here, so the scoring that a raid would bring has to be made by hand.
        Invasion.CreateScoring(0);

        // The array is filled in order, so the third spin is the one over the limit of 2.
        Assert.Equal([true, true, false], new[] { Spin(), Spin(), Spin() });
        Stage.SkipHours(25);
        Assert.True(Spin());
        // A count of 1 shows that a new window begins from zero, where going on would give 3.
        Assert.Equal(1, BaseDefence.Save.VipMultiplyUsedAmount);

        // Opens a result with three stars, takes the free multiply if it is offered, and returns
        // whether it was. The screen gets half a second to close, so that the next spin does not
        // find the old one.
        bool Spin()
        {
            var frame = TestGame.Service<UIManager>();
            frame.Open<IBaseInvasionResultScreen>(new BaseInvasionResultScreenProperties(Bot(0), 12, [4, 8, 12], 3));
            var result = Stage.RunUntilResult();
            var isOffered = result._multiply._multiplyRvButton.Object.IsActive;
            if (isOffered) result._multiply._multiplyRvButton.Purchase();
            // After a multiply the continue button comes back only when it is done, so closing
            // earlier would cut it short.
            Stage.RunUntil(() => !isOffered || result._continueButton.Object.IsActive);
            result.UI_Close();
            Stage.Run(0.5);
            return isOffered;
        }
    }

    [Fact]
    public void Every_hand_built_base_keeps_the_grids_rules()
    {
        Start(brainPower: 0);
        var table = Assets.Get<RivalTable>();
        // The tutorial's base is kept apart from the other layouts and has to obey the same rules.
        foreach (var layout in table.Layouts.Prepend(table.Tutorial))
        {
            var bot = NakamaBaseAttackDefendProvider.ParseNakamaPlayerBaseData(table.ToBase(layout));
            Assert.Equal(layout.Ground, bot.LayoutIndex);

            // Built anew on an empty grid of its level, since a restore would not charge the energy.
            Invasion.SetCurrent(Bot(0));
            // The level has to be set before the yard is made, because the grid takes its size and
            // energy from it.
            Invasion.Current!.UserBase.BaseLevel = layout.Level;
            var yard = new GridYard(Stage, GridPieces.InvadedBase(layout.Ground));
            // Build returns null when the piece may stand there and otherwise a reason. Pieces are
            // placed in the order of the layout, so each is checked against those before it. The
            // name is in both tuples so that a failure tells which layout it was.
            Assert.All(bot.GridObjects, placed => Assert.Equal(
                (layout.Name, null),
                    (layout.Name, yard.Build(placed.Coordinate.x, placed.Coordinate.y, placed.ObjectId))));
            yard.Object.Destroy();
            // Gives the destroyed yard a frame to go before the next one is made.
            Stage.Step();
        }
    }
}
