/*
 * Plays the lucky wheel through the running game, from its notifications and prices to what each
 * spin pays. A test enters a world with Enter, which fixes the draw through segment weights,
 * brings up the spin screen with Open and presses buttons through Buttons; Spin and Close carry a
 * spin through to its reward cards and away again. Results are read from the wallet, from Offered,
 * from the wheel's save and from the planned notices. Tests that start the game twice pass through
 * the same _folder, so the second start finds what the first one saved.
 */
using Meta.LuckyWheel;
using static Grimhold.Meta.LuckyWheelSignals;
using static Grimhold.Tests.CasualPlay;
using Rates = Meta.LuckyWheel.UI.Screens;

namespace Grimhold.Tests;

public sealed class WheelTests : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory();

    /// <summary>
    /// Looked up in the scene at each use, so after a restart of the world it gives the new buttons
    /// and not the old ones. It needs an open spin screen.
    /// </summary>
    private static LuckyWheelSpinButtons Buttons => Scenes.Find<LuckyWheelSpinButtons>()!;

    /// <summary>
    /// The types stand in the order in which the buttons are found, so comparing with a text such
    /// as "RV Currency" checks the order as well as the choice.
    /// </summary>
    private static string Offered =>
        string.Join(' ', Buttons.FindAllBelow<LuckyWheelSpinButton>().Select(button => button.spinType));

    /// <summary>
    /// xUnit makes a new instance for each test, so each has its own folder. The stages are
    /// disposed when the test method returns, before the folder is deleted here.
    /// </summary>
    public void Dispose() => _folder.Delete(recursive: true);

    [Fact]
    public void A_free_spin_stops_on_the_segment_that_pays_and_comes_back_after_its_hours()
    {
        using var stage = Enter();
        var (screen, gems) = (Open(stage), Gems);
        Assert.Equal("Free", Offered);

        Buttons.spinFreeButton.button.Purchase();
        Assert.False(screen.closeButtons[0].Interactable);
        var cards = stage.RunUntilOpen<RewardCardsView>();

        var wheel = screen.wheelRegular;
        // Measured from the icons' places in the scene, so it tells which prize a player sees at
        // the arrow, independently of the angle the wheel reports.
        var underPointer = wheel.FindAllBelow<LuckyWheelSegmentView>()
            .MinBy(segment => Vector3.Distance(segment.rewardIcon.Transform.Position, wheel.arrowView.Position))!;
        // The segment of 4 gems has index 3 of eight, each 45 degrees wide. Three full turns and 3
        // * 45 degrees make 1080 + 135 = 1215.
        Assert.Equal((-1215, "4", gems + 4), (wheel.Angle, underPointer.rewardAmount.Text, Gems));

        Close(stage, cards);
        Assert.Equal("RV Currency", Offered);
        Assert.Equal(20, (Assert.Single(Notices.Planned).Due - stage.Clock.UtcNow).TotalHours, 0.01);
        // A change of language has the notice planned again: first with the German title, then,
        // while the feature is off, not at all.
        Localization.SetLanguage("DE");
        Assert.Equal(LocaHelper.GetText("lucky_wheel_notification_title"), Assert.Single(Notices.Planned).Title);
        LuckyWheelManager.Config.IsEnabled = false;
        Localization.SetLanguage("EN");
        Assert.Empty(Notices.Planned);
        LuckyWheelManager.Config.IsEnabled = true;

        // Turning the clock back must not bring the free spin. Then -30 + 50 leaves it 20 hours
        // ahead, just the wait measured above.
        stage.SkipHours(-30);
        stage.Step(2);
        Assert.Equal("RV Currency", Offered);
        stage.SkipHours(50);
        stage.Step(2);
        Assert.Equal("Free", Offered);
    }

    [Theory]
    [InlineData(5)]
    [InlineData(-5)]
    public void The_free_spin_is_announced_in_its_time_where_the_devices_clock_is_wrong(int gameAhead)
    {
        using var stage = Enter(save: _ => CoolDown(), arrange: () =>
        {
            SystemTimeDebugUtil.SetTimeType(TimeType.Manual);
            SystemTimeDebugUtil.SetManualOffset(TimeSpan.FromHours(gameAhead));
        });

        // CoolDown sets the time one hour ahead by the game's clock, while a notice is due by the
        // device's. The difference must be 1 hour, not the 6 or -4 that an unconverted offset of 5
        // or -5 would give.
        Assert.Equal(1, (Assert.Single(Notices.Planned).Due - stage.Clock.UtcNow).TotalHours, 0.01);
    }

    [Fact]
    public void The_widget_counts_anew_when_the_date_is_put_right()
    {
        using var stage = Enter();
        stage.SkipHours(365 * 24);
        // Set while the clock is a year ahead, so after the step back the spin would be 8760 + 1
        // hours away. The widget is expected to start over with the full 20 hours instead.
        CoolDown();

        stage.SkipHours(-365 * 24);
        stage.Step(2);
        Assert.Equal("20:00:00", Scenes.Find<LuckyWheelWidget>()!.freeTimer._timerLabel.Text);
    }

    [Fact]
    public void A_free_spin_that_came_back_while_the_game_was_closed_is_told_at_the_next_start()
    {
        using (var stage = Enter())
        {
            CoolDown();
            // The plan has to rest on the restore time just set before the window closes, because
            // the next start a day later is checked for this one notice.
            Service<LuckyWheelNotificationsHandler>().RescheduleNotifications();
            stage.CloseWindow();
        }

        using var later = Enter(daysLater: 1);
        Assert.Equal(
            [LocaHelper.GetText("lucky_wheel_notification_title")], Notices.Shown.Select(notice => notice.Title));
    }

    [Fact]
    public void A_double_click_opens_the_wheel_once()
    {
        using var stage = Enter();
        var widget = Scenes.Find<LuckyWheelWidget>()!;
        stage.Press(widget.button);
        stage.Press(widget.button);

        // If the second press had opened or queued another screen, it would be found once the
        // first is closed and the game has run on.
        Close(stage, stage.RunUntilOpen<LuckyWheelSpinScreen>());
        Assert.Null(Scenes.Find<LuckyWheelSpinScreen>());
    }

    [Fact]
    public void Premium_spins_grow_dearer_until_the_period_ends()
    {
        using var stage = Enter(save: _ => CoolDown());
        // Enough gems for all three spins, so no price can stop the loop.
        DataManager.Instance.Get<LootDataContainer>().AddLoot(LootType.Gem_1, 1000, new(Placement.debug));
        Open(stage);

        // Enter configures the prices 10 and 20, so the third spin shows that the last price
        // repeats. Each spin also wins 104, so the first one changes the gems by -10 + 104 = 94.
        foreach (var price in (int[])[10, 20, 20])
        {
            var gems = Gems;
            Spin(stage, Buttons.spinCurrencyButton);
            Assert.Equal(gems - price + 104, Gems);
        }

        Assert.Equal(
            ["1 True", "2 True", "3 True"],
            ZKAnalytics.Events.Where(sent => sent.Name == "spinning_wheel_spinned")
                .Select(sent => $"{sent.Values["spin_index"]} {sent.Values["premium"]}"));

        // CoolDown left one hour until the free spin. Two hours later that period is over and the
        // count of premium spins must be back at zero.
        stage.SkipHours(2);
        stage.Step(2);
        Assert.Equal(0, WheelSave.PremiumSpinsCount);
    }

    [Fact]
    public void A_vip_gets_one_more_free_spin_and_then_the_premium_wheel()
    {
        using var stage = Enter(save: _ => CoolDown());
        Service<RewardManager>().SaveRewardSilently(RewardUtil.GetInstanceWith("NoAds-Vip", 1)!, new(Placement.debug));
        // The restore time is kept to show that the extra spin leaves the running cooldown as it
        // was: the free button is offered although the hour isn't over.
        var (screen, restoreTime) = (Open(stage), WheelSave.FreeSpinRestoreTime);
        Assert.Equal("Free Currency", Offered);

        Spin(stage, Buttons.spinFreeButton);

        Assert.Equal(("Currency", restoreTime), (Offered, WheelSave.FreeSpinRestoreTime));
        Assert.True(screen.premiumViews[0].IsActive);
    }

    [Fact]
    public void A_spin_whose_screen_goes_away_is_paid_all_the_same()
    {
        using var stage = Enter();
        // The drawn prize becomes coins of no stated amount, so the check at the end can only ask
        // for more coins than before.
        Setting<LuckyWheelConfig>().GetDeserialized().Rewards.Find(reward => reward.Id == "4")!.Reward =
            new DynamicLootReward { LootType = LootType.Coin_1 };
        Open(stage);
        var coins = Owned(LootType.Coin_1);
        Buttons.spinFreeButton.button.Purchase();
        stage.Run(1);

        // Comes while the wheel is still turning, so the screen that would have shown the reward
        // cards is gone before it can do so.
        stage.RestartWorld();
        stage.Run(1);

        Assert.True(Owned(LootType.Coin_1) > coins);
    }

    [Fact]
    public void A_spin_that_was_turning_when_the_game_was_closed_pays_what_it_had_drawn_at_the_next_start()
    {
        // Declared outside the block because the sum is compared after the second start.
        BigInteger gems;
        using (var stage = Enter())
        {
            Open(stage);
            gems = Gems;
            Buttons.spinFreeButton.button.Purchase();
            stage.Run(1);
        }

        // The wheel has been configured anew, and another prize lies where it stopped.
        using var next = Enter(drawn: 7);
        // With drawn at 7, index 3, where the wheel stopped, holds 7 gems. A gain of exactly 4
        // after one more restart shows that the old prize was paid, and only once.
        next.RestartWorld();
        Assert.Equal(gems + 4, Gems);
    }

    [Fact]
    public void A_spin_from_the_store_is_paid_once_with_or_without_its_screen()
    {
        using var stage = Enter(save: _ => CoolDown());
        Setting<LuckyWheelConfig>().PremiumSpinCurrencyPrices = null;
        var (screen, gems) = (Open(stage), Gems);

        Buttons.spinIapButton.button.Purchase();
        // A refused purchase must end in a popup and give the close button back, or the player
        // would be stuck on the wheel.
        stage.AnswerStore(buy: false);
        Close(stage, stage.RunUntilOpen<OneButtonPopupV2>());
        Assert.True(screen.closeButtons[0].Interactable);

        Buttons.spinIapButton.button.Purchase();
        stage.AnswerStore();
        Close(stage, stage.RunUntilOpen<RewardCardsView>());
        Assert.Equal(gems + 104, Gems);

        Buttons.spinIapButton.button.Purchase();
        // The world restarts between the order and the store's answer, so the answer arrives
        // without the screen that asked for it.
        stage.RestartWorld();
        stage.AnswerStore();
        Close(stage, stage.RunUntilOpen<RewardCardsView>());
        Assert.Equal(gems + 208, Gems);

        // Ordered without any button of the wheel. Three paid spins make 3 * 104 = 312, so a spin
        // paid twice or lost would show in the sum.
        Service<IapPurchaseManager>().Purchase(LuckyWheelManager.SpinProductId);
        stage.AnswerStore();
        stage.Run(1);
        Assert.Equal(gems + 312, Gems);
    }

    [Fact]
    public void The_stated_drop_rates_are_the_real_ones()
    {
        using var stage = Enter();
        // Two segments share the reward of 1 gem, and the list must add them up: 0.5 + 0.37655 =
        // 0.87655, shown as 87.7%, beside 0.12345 as 12.3%.
        Setting<LuckyWheelConfig>().GetDeserialized().SegmentsPremium =
            [Segment(1, 0.5f), Segment(2, 0.12345f), Segment(1, 0.37655f)];
        Open(stage).FindBelow<Rates.LuckyWheelProbabilitiesOpenButton>()!.Select();

        var lines = stage.RunUntilOpen<Rates.ProbabilitiesScreen>().FindAllBelow<Rates.ProbabilityItemView>();
        Assert.Equal(
            ["X2 12.3%", "X1 87.7%"], lines.Select(line => $"{line.amountLabel.Text} {line.chanceLabel.Text}"));

        // Index 1 is the segment of weight 0.12345. Over 20,000 draws the share strays by about
        // 0.0023 as a standard deviation, so the tolerance of 0.01 is some four of them and a
        // chance failure is rare.
        var wins = Enumerable.Range(0, 20_000)
            .Count(_ => LuckyWheelManager.GetSegmentIndex(LuckyWheelType.Premium) == 1);
        Assert.Equal(0.123, wins / 20_000.0, 0.01);
    }

    [Theory]
    [InlineData(true, "Currency-SkipIts x2")]
    [InlineData(false, "Loot-Gem_1 x100")]
    public void Tickets_are_won_only_where_they_can_be_used(bool areUsed, string won)
    {
        using var stage = Enter();
        Setting<SkipItsConfiguration>().IsEnabled = areUsed;

        // Where tickets are switched off, the two of them are exchanged for 100 gems rather than
        // paid out unusable.
        var prize = Service<LuckyWheelGrimholdHandler>().ProcessReward(new CurrencyReward(CurrencyType.SkipIts, 2));

        Assert.Equal(won, $"{prize}");
    }

    [Fact]
    public void The_button_flies_to_its_place_while_nothing_else_can_be_pressed()
    {
        using var stage = Enter(save: _ => WheelSave.SetIntroduced(false));
        var intro = stage.RunUntilOpen<LuckWheelTutorialWidgetScreen>().intro;
        Assert.True(intro.blocker.CatchesInput);

        // RunUntil returns the time it waited, so this checks the length of the flight as well as
        // its end.
        Assert.Equal(2.7, stage.RunUntil(() => intro.button.Interactable), 0.1);
        var place = UI.Legacy.UIManager.canvasMain.LuckyWheelWidget!.Transform.Position;
        Assert.Equal(0, Vector3.Distance(place, intro.uiElement.Transform.Position), 1);
        Assert.Equal(new Vector3(-30, 0, 0), intro.tutorialHand.Transform.Position - place);
    }

    [Fact]
    public void An_introduction_that_a_restart_cuts_short_comes_again_and_then_never()
    {
        using var stage = Enter(save: _ => WheelSave.SetIntroduced(false));
        stage.RunUntilOpen<LuckWheelTutorialWidgetScreen>();
        stage.RestartWorld();

        // Closing the tutorial leads to the intro screen and closing that leads to the wheel. Only
        // a run through the whole chain counts as seen, which the second restart then shows.
        stage.RunUntilOpen<LuckWheelTutorialWidgetScreen>().UI_Close();
        stage.RunUntilOpen<LuckyWheelIntroScreen>().closeButton.OnClick.Invoke();
        stage.RunUntilOpen<LuckyWheelSpinScreen>();
        Assert.Equal(1, UI.Legacy.UIManager.canvasMain.LuckyWheelWidget!.Require<Group>().Alpha);

        stage.RestartWorld();
        stage.Run(3);
        Assert.False(ScreenOwner.IsScreenTaken || Time.IsPaused);
    }

    [Fact]
    public void The_video_goes_when_its_spins_are_used_up_and_returns_after_the_next_free_spin()
    {
        using var stage = Enter();
        Setting<LuckyWheelConfig>().RvSpinsPerPeriod = 1;
        HouseAds.Instance.Answer = AdAnswer.Watched;
        stage.DropSkipIts();
        Open(stage);

        Spin(stage, Buttons.spinFreeButton);
        Spin(stage, Buttons.spinRvButton);
        Assert.Equal("Currency", Offered);

        // Past the 20 hours of the free spin. Its use begins a new period, in which the single
        // video allowed is offered again.
        stage.SkipHours(21);
        stage.Step(2);
        Spin(stage, Buttons.spinFreeButton);
        Assert.Equal("RV Currency", Offered);
    }

    /// <summary>
    /// The id is the amount as text and has to match one of the rewards that Enter lists, 1 to 108.
    /// </summary>
    private static LuckyWheelSegmentConfig Segment(int gems, float weight) =>
        new() { RewardId = $"{gems}", Weight = weight };

    /// <summary>
    /// Uses the game's own time, which differs from the stage's clock where a test sets an offset.
    /// </summary>
    private static void CoolDown() => WheelSave.SetFreeSpinRestoreTime(Service<ITimeProvider>().Instant.AddHours(1));

    private static LuckyWheelSpinScreen Open(Stage stage)
    {
        // Asks for the wheel by signal, without the widget, so it works whatever the widget shows.
        // The frames stepped afterwards let the buttons settle before they are read.
        Service<SignalBus>().Fire<LuckyWheelOpenRequestSignal>();
        var screen = stage.RunUntilOpen<LuckyWheelSpinScreen>();
        stage.Step(2);
        return screen;
    }

    private static void Spin(Stage stage, LuckyWheelSpinButton way)
    {
        way.button.Purchase();
        Close(stage, stage.RunUntilOpen<RewardCardsView>());
    }

    private static void Close(Stage stage, UIScreenBase screen)
    {
        screen.UI_Close();
        stage.Run(1);
    }

    /// <summary>Both wheels always draw the same of eight segments: 4 gems, or 104 on the premium one.</summary>
    private Stage Enter(
        Action<DataManager>? save = null, int drawn = 4, int daysLater = 0, Action? arrange = null) => WorldPlay.Enter(
        stage =>
        {
            // The clock moves first, so arrange and the settings below already run at the later
            // date.
            stage.Clock.Advance(TimeSpan.FromDays(daysLater));
            arrange?.Invoke();
            var config = Setting<LuckyWheelConfig>();
            (config.IsEnabled, config.UnlockLevel, config.ForceIntroLevel) = (true, 1, 1);
            config.PremiumSpinCurrencyPrices = [10, 20];

            var wheels = config.GetDeserialized();
            // The drawn amount lies at index 3 whatever its size: 4 gives 1 to 8, and 7 gives 4 to
            // 11. It must be 4 to 8, since ids start at 1 and the premium wheel below holds only
            // 101 to 108.
            wheels.Segments = [.. Enumerable.Range(drawn - 3, 8).Select(gems => Segment(gems, gems == drawn ? 1 : 0))];
            wheels.SegmentsPremium = [.. Enumerable.Range(101, 8).Select(gems => Segment(gems, gems == 100 + drawn ? 1 : 0))];
            wheels.Rewards =
            [
                .. Enumerable.Range(1, 108).Select(gems =>
                    new LuckyWheelRewardConfig { Id = $"{gems}", Reward = new LootReward(LootType.Gem_1, gems) }),
            ];
        },
        _folder.FullName,
        save: data =>
        {
            // Done before the test's own save action, so a test about the introduction can set it
            // back to false.
            WheelSave.SetIntroduced(true);
            save?.Invoke(data);
        });
}
