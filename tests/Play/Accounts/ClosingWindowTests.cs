/*
 * Closes the window of device A at awkward moments and checks what the next start finds, on A
 * itself or on a device B that joins the same account. Most tests bring A to level 3, start
 * something that is still under way, and close through CloseWhileAnotherDeviceSaves, which puts a
 * level 5 save into the cloud during the close. The next start must then take level 5 without a
 * conflict screen, or take it and still pay out what was pending. The first two tests instead read
 * the cloud's level from the conflict that B is shown.
 */
using Grimhold.Content;
using Meta.NakamaUserGifting;
using static Grimhold.Tests.AccountPlay;

namespace Grimhold.Tests;

/// <summary>What a closing window still sends, and what it leaves to the next start on whatever device.</summary>
public sealed class ClosingWindowTests : IDisposable
{
    private readonly AccountDevices _devices = new();

    public void Dispose() => _devices.Dispose();

    [Fact]
    public void An_upload_that_is_late_does_not_take_the_place_of_the_last_one_before_the_window_closed()
    {
        using (var a = _devices.Start("A", error: "Failed to write."))
        {
            a.SignInAtLevel(3);
            // No response ever arrives at this latency, so the save has to give up by itself
            // within the limit of 30 seconds.
            LocalServer.Current.Latency = double.PositiveInfinity;
            a.Await(DataManager.Instance.SaveToCloudAsync(), limit: 30);

            // After a lost response, the next upload first asks what the cloud holds.
            LocalServer.Current.Latency = 1;
            SetLevel(4);
            DataManager.Instance.SaveToCloudAsync().Forget();
            // With one second of latency the level 4 upload is still waiting after 0.5 seconds.
            // The level 5 save of the close, at no latency, overtakes it and must not be
            // overwritten when it comes through.
            a.Run(0.5);
            LocalServer.Current.Latency = 0;
            SetLevel(5);
            a.CloseWindow();
        }

        using var b = _devices.Start("B");
        b.EnterAccountName("G");
        Assert.Equal("Level 5", b.ReadConflict().There);
    }

    [Fact]
    public void The_last_seconds_before_a_suspension_reach_the_cloud_when_the_window_closes_after_the_sessions_end()
    {
        using (var a = _devices.Start("A", error: "The session is not valid."))
        {
            LocalServer.Current.Server.Settings.SessionLifetime = TimeSpan.FromDays(1);
            // A new session is needed for the lifetime of one day to apply, so this follows the
            // setting and precedes the sign-in.
            Server.ReAuthenticate();
            a.SignInAtLevel(3);
            SetLevel(4);
            // The network is off while the focus goes, so level 4 cannot reach the cloud then and
            // is left for the close to send.
            App.IsOnline = false;
            App.SetFocus(false);
            App.IsOnline = true;
            // 30 hours is past the session's 24, so the closing upload starts with an expired
            // session.
            a.Clock.Advance(TimeSpan.FromHours(30));
            a.CloseWindow();
        }

        using var b = _devices.Start("B");
        b.EnterAccountName("G");
        Assert.Equal("Level 4", b.ReadConflict().There);
    }

    /// <summary>
    /// 0 closes right after the focus is lost; 30 lets more than a day of timed events fall due
    /// first.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(30)]
    public void What_is_due_while_a_closed_window_waits_is_no_progress_that_another_devices_save_lacks(int hoursAway)
    {
        const int worldWithBed = 9;
        using (var a = _devices.Start("A"))
        {
            a.GoToWorld(worldWithBed);
            a.SignInAtLevel(3);

            // Closed from the task bar, or by the machine's shutdown, a window does not get the focus back.
            App.SetFocus(false);
            a.Clock.Advance(TimeSpan.FromHours(hoursAway));
            CloseWhileAnotherDeviceSaves(a);
        }

        ExpectOtherSaveUnasked();
    }

    [Fact]
    public void League_calls_that_a_closing_window_cuts_short_ask_nobody_which_save_to_keep()
    {
        using (var a = _devices.Start("A"))
        {
            LeaguePlay.SwitchLeaguesOn(a);
            a.SignInAtLevel(3);
            a.Await(ApplicationState.ReloadGameAsync());
            a.Run(3);
            LocalServer.Current.Latency = 0.3;
            Service<BaseSyncHandler>().ForceSync(CancellationToken.None).Forget();
            a.Run(0.3);
            // The sync is not awaited: stars are added 0.3 seconds into it and the close follows
            // at 0.4, while each call takes 0.3.
            LeaguePlay.AddStars(3);
            a.Run(0.1);
            CloseWhileAnotherDeviceSaves(a);
        }

        ExpectOtherSaveUnasked();
    }

    [Fact]
    public void Attacks_that_are_being_planned_while_the_window_closes_ask_nobody_which_save_to_keep()
    {
        using (var a = _devices.Start("A"))
        {
            a.SignInAtLevel(3);
            a.Run(2);
            BaseDefence.Config.IsEnabled = true;
            HubPlay.SkipTutorial(DataManager.Instance);

            // This takes several calls: a sync is followed by a search for attackers.
            LocalServer.Current.Latency = 0.3;
            Service<SignalBus>().Fire<BaseSignals.BaseUsersToRevengeRequestSignal>();
            // At 0.3 seconds a call, calls made one after the other are in their third at 0.8, so
            // the close falls between steps.
            a.Run(0.8);
            CloseWhileAnotherDeviceSaves(a);
        }

        ExpectOtherSaveUnasked();
    }

    [Fact]
    public void A_purchase_that_the_store_confirms_to_a_closing_window_is_paid_into_the_save_of_the_next_start()
    {
        using (var a = _devices.Start("A"))
        {
            a.SignInAtLevel(3);
            a.Run(2);
            (TestStore.Instance.Answer, TestStore.Instance.Delay) = (StoreAnswer.Buy, 0.5);
            Service<IapPurchaseManager>().Purchase("com.zentar.grimhold.keys_rare_3", showRewardCards: false);
            CloseWhileAnotherDeviceSaves(a);
        }

        using var next = _devices.Start("A");
        next.RunUntil(() => !TestStore.Instance.HasPendingPurchases);
        var keys = DataManager.Instance.Get<CurrencyData>().GetAmount(CurrencyType.KeyRare);
        // Level 5 shows that the other device's save was taken, and 3 keys that the purchase was
        // paid into that save rather than lost with the old one.
        Assert.Equal((5, 3), (DataManager.Instance.CurrentLevel, keys));
    }

    [Fact]
    public void A_gift_that_reaches_a_closing_window_is_paid_into_the_save_of_the_next_start()
    {
        using (var a = _devices.Start("A"))
        {
            a.SignInAtLevel(3);
            // Signing in left the settings open.
            Scenes.Find<CanvasSettings>()!.Require<UIMenu>().Close();
            a.Run(2);
            LeaguePlay.OfferGift("\"Loot-Gem_1\": 2345");
            a.Suspend(TimeSpan.FromSeconds(1));
            CloseWhileAnotherDeviceSaves(a);
        }

        using var next = _devices.Start("A");
        // The gems must turn up in the save that also has level 5; paid only into the replaced
        // level 3 save, they would be missing here.
        next.RunUntil(() => Gems == 2345);
        Assert.Equal(5, DataManager.Instance.CurrentLevel);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_box_or_a_spin_that_ends_in_a_closing_window_is_paid_at_the_next_start(bool isBox)
    {
        using (var a = _devices.Start("A"))
        {
            a.SignInAtLevel(3);
            Scenes.Find<CanvasSettings>()!.Require<UIMenu>().Close();
            a.Run(2);
            if (isBox)
            {
                Service<RewardManager>().SaveRewardSilently(new LootBoxReward("basic", 1), new(Placement.debug));
                // The box has to be pressed open before the close, so that its opening is what the
                // closing window interrupts.
                a.RunUntil(() => Scenes.Find<LootBoxScreen>()?.GetState() == ScreenState.Opened);
                a.Press(Scenes.Find<LootBoxScreen>()!._openButton);
            }
            else
            {
                var spin = new LuckyWheelSignals.LuckyWheelSpinPurchasedSignal(LuckyWheelSpinType.Free, 1);
                Service<SignalBus>().Fire(spin);
            }

            CloseWhileAnotherDeviceSaves(a);
        }

        using var next = _devices.Start("A");
        next.RunUntil(() => isBox ? Screens.IsOpen<ILootBoxView>() : Screens.IsOpen<IRewardCardsView>());
        Assert.Equal(5, DataManager.Instance.CurrentLevel);
    }

    /// <summary>
    /// The handler must be added before the window closes. It takes its hold before its first
    /// await, so the exit is already held when the handler returns to the event. The 1.5 real
    /// seconds let the closing game send its own saves first, which makes the other device's save
    /// the later one.
    /// </summary>
    private static void CloseWhileAnotherDeviceSaves(Stage stage)
    {
        App.Closing += async () =>
        {
            using var hold = App.HoldExit();
            await Wait.RealSeconds(1.5);
            AccountDevices.SaveElsewhere();
        };
        stage.CloseWindow();
    }

    /// <summary>The first device starts with what the other one has saved meanwhile.</summary>
    private void ExpectOtherSaveUnasked()
    {
        using var next = _devices.Start("A");
        next.Run(2);
        // A had level 3, so 5 can only come from the other save. An open conflict screen would
        // mean that A's closing had been counted as progress of its own.
        Assert.Equal((5, false), (DataManager.Instance.CurrentLevel, Screens.IsOpen<IDataConflictScreen>()));
    }
}
