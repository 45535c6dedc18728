/*
 * Plays the ways in which a save and an account can meet: sign-in, conflict, merge, sign-out and
 * deletion. A device is a folder below one temporary root, and starting the same name again
 * continues its game. The devices take turns, so a stage is disposed before the next one starts,
 * and what passes between them goes through the server's folder. Nearly all tests sign in under
 * the name "G" and then answer the conflict screen. ReadConflict gives the level here, the level
 * in the cloud, and true where entering an account name raised the question, false where a save
 * did.
 */
using Game.Meta.Shards;
using Game.Util.MobileNotification.Android;
using Game.Util.MobileNotification.Interface;
using Grimhold.Content;
using Meta.NakamaUserGifting;
using Zentar.Nakama.Server;
using static Grimhold.Tests.AccountPlay;

namespace Grimhold.Tests;

public sealed class AccountFlowTests : IDisposable
{
    /// <summary>
    /// The same text as in the CreateNotification calls below, so that the tests can look for that
    /// notice by its number among the planned ones.
    /// </summary>
    private static readonly int Reminder = AndroidNotificationHandler.NumericId("shown to nobody");

    /// <summary>
    /// Holds a folder for each device and one named "server", which no device may therefore be
    /// called.
    /// </summary>
    private readonly string _root = Directory.CreateTempSubdirectory("grimhold-accounts").FullName;
    /// <summary>
    /// While this is null, each stage starts the server inside the test's own process. It has to be
    /// set before the first device starts, because StartDevice chooses by it.
    /// </summary>
    private ServeProcess? _socket;

    private static NakamaServer Server => Project.Container.Resolve<NakamaServer>();

    private static NewUpgradeConfig HealthUpgrade =>
        NewUpgradeController.Instance.BenchUpgrades.Configs.Single(upgrade => upgrade.Name == "Bench_Health");

    /// <summary>
    /// Counted in the database itself, so it shows what the server holds whatever the game
    /// believes.
    /// </summary>
    private static long? Accounts =>
        LocalServer.Current.Server.Transact(call => call.Db.Number($"SELECT count(*) FROM accounts"));

    public void Dispose()
    {
        // The server goes first, because it works in a folder below the one that is deleted next.
        _socket?.Dispose();
        Directory.Delete(_root, recursive: true);
    }

    /// <summary>
    /// The level in the cloud goes from 9 to 10 by device A, and back to 9 when B insists on its
    /// older save. The last start of A shows that this choice reaches the other device too.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Two_devices_share_one_account_and_the_player_settles_their_conflicts(bool overTheSocket)
    {
        if (overTheSocket) _socket = new ServeProcess(Path.Combine(_root, "server"));
        using (var a = StartDevice("A")) SignInAtLevel(a, 9);

        using (var b = StartDevice("B"))
        {
            // Without a level of its own B would have nothing to set against the 9 in the cloud.
            SetLevel(4);
            b.EnterAccountName("G");
            Assert.Equal(("Level 4", "Level 9", true), b.ReadConflict());
            b.PressWhenShown("Keep Cloud");
            b.RunThroughReload();
            Assert.Equal((9, true), (DataManager.Instance.CurrentLevel, IsLoggedIn));
        }

        using (var a = StartDevice("A"))
        {
            SetLevel(10);
            // A mark that only the losing save carries. Its absence at the end shows that the
            // saves were not mixed.
            DataManager.Instance.Get<GenericDataContainer>().SetBoolValue("only on A", true);
            Assert.True(a.Await(DataManager.Instance.SaveToCloudAsync()));
        }

        // Only one game can run in a process, so B misses that save by starting without a connection.
        using (var b = StartDevice("B", isOnline: false))
        {
            // B still has level 9 and knows nothing of level 10. Its first save with a connection
            // is what brings up the conflict.
            App.IsOnline = true;
            DataManager.Instance.SaveNextFrame();
            Assert.Equal(("Level 9", "Level 10", false), b.ReadConflict());
            b.PressWhenShown("Keep This device");
            b.RunUntil(() => !Screens.IsOpen<IDataConflictScreen>());
            // Closing the screen has not uploaded anything yet: the cloud keeps 10 until the next
            // regular save, which then has to go through without asking again.
            Assert.Equal(10, LevelInCloud(b));

            b.Run(DataManager.RegularSaveSeconds);
            Assert.Equal((9, false), (LevelInCloud(b), Screens.IsOpen<IDataConflictScreen>()));
        }

        using var lastA = StartDevice("A");
        Assert.Equal(9, DataManager.Instance.CurrentLevel);
        Assert.False(DataManager.Instance.Get<GenericDataContainer>().GetBoolValue("only on A"));
    }

    /// <summary>
    /// B gets something of each kind before it takes A's save. Level, upgrade, shards, boss mark
    /// and planned notice have to give way, while the bought end of ads and the sound setting
    /// belong to the player or the device and stay.
    /// </summary>
    [Fact]
    public void The_save_that_is_kept_brings_all_of_its_game_and_leaves_nothing_of_the_other()
    {
        using (var a = StartDevice("A"))
        {
            // Set before the sign-in, so that it is part of the save that the new account
            // receives.
            HealthUpgrade.CurrentLevel = 5;
            SignInAtLevel(a, 9);
        }

        using var b = StartDevice("B");
        var purchases = DataManager.Instance.Get<PurchaseData>();
        purchases.AddNonConsumable(new NoAdsReward());
        DataManager.Instance.Get<ShardsData>().Add("M4", 5, new(Placement.debug));
        HealthUpgrade.CurrentLevel = 2;
        Prefs.SetInt("Boss_World_1", 1);
        Prefs.SetInt("isSoundEnabled", 0);
        INotificationHandler.Instance.CreateNotification("shown to nobody", "", "", TimeSpan.FromHours(1));
        SetLevel(4);
        b.Run(30);
        b.EnterAccountName("G");
        b.PressWhenShown("Keep Cloud");
        b.RunThroughReload();

        Assert.Equal((9, 5), (DataManager.Instance.CurrentLevel, HealthUpgrade.CurrentLevel));
        // B alone has run for thirty seconds before the change, which is the upper bound here. The
        // lower bound rules out a play time that starts again from zero.
        Assert.InRange(GameController.instance.classicModeGameTime, 0.1, 30);
        Assert.Equal(0, DataManager.Instance.Get<ShardsData>().GetShardBalance("M4"));
        Assert.Equal((false, true), (Prefs.Has("Boss_World_1"), Prefs.Has("isSoundEnabled")));
        Assert.True(DataManager.Instance.Get<PurchaseData>().HasNoAds);
        Assert.DoesNotContain(Notices.Planned, notice => notice.Id == Reminder);
    }

    /// <summary>
    /// The longer period wins and the two are not added: 7 days in the cloud against 30 here leave
    /// 30, not 37, and 60 against 30 leave 60.
    /// </summary>
    [Theory]
    [InlineData(0, 30)]
    [InlineData(7, 30)]
    [InlineData(60, 60)]
    public void A_period_without_ads_gives_way_only_to_a_longer_one_of_the_other_save(int daysInCloud, int daysLeft)
    {
        using (var a = StartDevice("A"))
        {
            SignInAtLevel(a, 9);

            // Like those of a free box. The records list them with what was paid for.
            Service<RewardManager>().SaveRewardsSilently([new ShardReward("M4", 5)], new(Placement.shop));
            if (daysInCloud > 0) DataManager.Instance.Get<PurchaseData>().RegisterTimeLimitedPremium(daysInCloud);
            // Marks all the containers as changed, so that the save to the cloud does not pass
            // over any of them.
            foreach (var record in DataManager.Instance.Containers) record.SetDirty();
            Assert.True(a.Await(DataManager.Instance.SaveToCloudAsync()));
        }

        using var b = StartDevice("B");
        SetLevel(4);
        DataManager.Instance.Get<PurchaseData>().RegisterTimeLimitedPremium(30);
        // Only B has this VIP, so finding it after the reload shows that it came along into A's
        // save.
        AdsController.instance.EnableRenewableVIP();
        b.EnterAccountName("G");
        b.PressWhenShown("Keep Cloud");
        b.RunThroughReload();

        var purchases = DataManager.Instance.Get<PurchaseData>();
        Assert.Equal((9, daysLeft), (DataManager.Instance.CurrentLevel, purchases.NoAdsDaysLeft));
        Assert.True(AdsController.instance is { isVIP: true, isRenewableVIPActive: true });
    }

    [Fact]
    public void A_permanent_vip_and_the_end_of_ads_by_any_purchase_outlast_the_change_to_a_save_without_purchases()
    {
        using (var a = StartDevice("A")) SignInAtLevel(a, 9);
        using var b = StartDevice("B");
        SetLevel(4);
        // With this switch the one purchase below counts twice, as a VIP and as the purchase that
        // ends the ads. Both effects are checked after the change to a save that has neither.
        ConfigManager.Instance.Get<CustomAdsConfig>().ShouldDisableAdsAfterAnyPurchase = true;
        b.Buy(NoAdsProducts.Vip);
        b.EnterAccountName("G");
        b.PressWhenShown("Keep Cloud");
        b.RunThroughReload();

        Assert.True(AdsController.instance is { isVIP: true, isNoAdsSimpleOrSpecialOfferActive: true });
    }

    /// <summary>
    /// Each save holds one of the two benefits, and the cases swap which of them lies in the cloud.
    /// The result has to be the same both ways.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_vip_and_an_end_of_ads_add_up_when_one_save_takes_the_others_place(bool isVipInCloud)
    {
        using (var a = StartDevice("A"))
        {
            SignInAtLevel(a, 9);
            Pay(isVipInCloud);
            Assert.True(a.Await(DataManager.Instance.SaveToCloudAsync()));
        }

        using var b = StartDevice("B");
        SetLevel(4);
        Pay(!isVipInCloud);
        b.EnterAccountName("G");
        b.PressWhenShown("Keep Cloud");
        b.RunThroughReload();

        Assert.True(AdsController.instance is { isRenewableVIPActive: true, isNoAdsSimpleOrSpecialOfferActive: true });

        static void Pay(bool forVip)
        {
            if (forVip) AdsController.instance.EnableRenewableVIP();
            else AdsController.instance.EnableNoAdsSimple();
        }
    }

    /// <summary>
    /// A reward of 0 days has no term: HasNoAds is true, while NoAdsDaysLeft stays at 0.
    /// </summary>
    [Theory]
    [InlineData(30)]
    [InlineData(0)]
    public void A_player_without_ads_sees_none_either_after_the_change_to_a_save_with_purchases(int days)
    {
        const string keys = "com.zentar.grimhold.keys_rare_3";
        using (var a = StartDevice("A"))
        {
            SignInAtLevel(a, 9);
            // A purchase that has nothing to do with ads. The save in the cloud thus has a record
            // of purchases, and the end of ads from B has to be added to it without replacing it.
            a.Buy(keys);
            Assert.True(a.Await(DataManager.Instance.SaveToCloudAsync()));
        }

        using var b = StartDevice("B");
        SetLevel(4);
        Service<RewardManager>().SaveRewardSilently(new NoAdsReward { Amount = days }, new(Placement.shop));
        b.EnterAccountName("G");
        b.PressWhenShown("Keep Cloud");
        b.RunThroughReload();

        var purchases = DataManager.Instance.Get<PurchaseData>();
        Assert.True(purchases is { HasNoAds: true } && purchases.IsProductPurchased(keys));
        Assert.Equal((days, false), (purchases.NoAdsDaysLeft, AdsController.instance.isAdsEnabled));
    }

    /// <summary>
    /// Follows one payment through four changes: from A's save into B's, back to A, off the device
    /// at the sign-out, and onto it again with the account. The level tells whose save is running,
    /// and 4 is always B's.
    /// </summary>
    [Fact]
    public void What_was_paid_for_outlasts_another_devices_save_reaches_that_device_and_follows_the_account()
    {
        using (var a = StartDevice("A"))
        {
            SignInAtLevel(a, 9);
            DataManager.Instance.Get<PurchaseData>().RegisterTimeLimitedPremium(30);
            AdsController.instance.EnableRenewableVIP();
            Assert.True(a.Await(DataManager.Instance.SaveToCloudAsync()));
        }

        using (var b = StartDevice("B"))
        {
            SetLevel(4);
            b.EnterAccountName("G");
            b.PressWhenShown("Keep This device");
            // Keeping this device's save needs no reload, so the toast is the sign that the merge
            // is done and that the next save goes to the shared account.
            b.ExpectToast("account_signin_success");
            Assert.True(b.Await(DataManager.Instance.SaveToCloudAsync()));
        }

        // Its session ended with the account that was given up.
        using (var a = StartDevice("A", error: "Error getting account info"))
        {
            DataManager.Instance.SaveNextFrame();
            a.PressWhenShown("Keep Cloud");
            a.RunThroughReload();
            // Level 4 comes from B's save, the VIP and the 30 days from what A had paid for.
            Assert.Equal((4, true, 30), Paid());
            Assert.True(a.Await(DataManager.Instance.SaveToCloudAsync()));
        }

        using var again = StartDevice("B");
        Assert.Equal((4, true, 30), Paid());

        Confirm(again, "Sign out");
        again.RunThroughReload();
        // A new game without any benefits: what was paid for belongs to the account and does not
        // stay behind on the device.
        Assert.Equal((1, false, 0), Paid());

        again.EnterAccountName("G");
        again.PressWhenShown("Keep Cloud");
        again.RunThroughReload();
        Assert.Equal((4, true, 30), Paid());

        static (int Level, bool IsVip, int DaysWithoutAds) Paid() =>
            (DataManager.Instance.CurrentLevel, AdsController.instance.isVIP,
                DataManager.Instance.Get<PurchaseData>().NoAdsDaysLeft);
    }

    /// <summary>
    /// With 1 the answer to the merge alone is lost, and the game has to get over it by itself.
    /// With int.MaxValue no answer arrives from the merge on, until the test lifts the disturbance.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(int.MaxValue)]
    public void A_merge_whose_response_is_lost_costs_neither_save_nor_account(int lostResponses)
    {
        using (var a = StartDevice("A")) SignInAtLevel(a, 9);
        using var b = StartDevice("B");
        SetLevel(4);
        b.ExpectError("Can't merge accounts.");
        if (lostResponses > 1) b.ExpectError("Failed to log in.");
        var isMerged = false;
        // The server has already done its work when this runs, so the accounts are merged although
        // the game waits for ever. The count goes down only once a merge has been seen, because
        // the earlier operand stops the evaluation before that.
        LocalServer.Current.Distort = (call, answer) =>
        {
            isMerged |= call.Url.EndsWith("/merge");
            return isMerged && lostResponses-- > 0 ? answer with { Latency = double.PositiveInfinity } : answer;
        };

        b.EnterAccountName("G");
        b.PressWhenShown("Keep Cloud");
        // Either outcome ends the wait: the reload after a success, or the closed screen after the
        // game has given up.
        b.RunUntil(() => ApplicationState.IsReloading || !Screens.IsOpen<IDataConflictScreen>(), limit: 90);
        // The lambda has counted this variable down. It is 0 or less in the first case and still
        // huge in the second, so only the second goes in here.
        if (lostResponses > 1)
        {
            LocalServer.Current.Distort = null;
            b.RunUntil(() => Server.IsOnline, limit: 20);
            // The last value is false now: the merge has gone through on the server, and what is
            // left to settle is a conflict between two saves of one account.
            Assert.Equal(("Level 4", "Level 9", false), b.ReadConflict());
            b.PressWhenShown("Keep Cloud");
        }

        b.RunThroughReload();
        Assert.Equal((9, true, 1), (DataManager.Instance.CurrentLevel, IsLoggedIn, Accounts));
    }

    [Fact]
    public void On_an_empty_server_he_is_no_longer_signed_in_and_plays_on()
    {
        using (var a = StartDevice("A")) SignInAtLevel(a, 3);
        // Done between two stages, while no game uses the server. The device still has its
        // session, but the server no longer knows the account.
        Directory.Delete(Path.Combine(_root, "server"), recursive: true);

        using var again = StartDevice("A", error: "Error getting account info");

        Assert.Equal((3, false), (DataManager.Instance.CurrentLevel, IsLoggedIn));
    }

    [Fact]
    public void Taking_the_other_devices_save_in_a_conflict_reloads_the_game_with_it()
    {
        using var stage = StartInConflict();
        Assert.Equal(("Level 3", "Level 5", false), stage.ReadConflict());
        stage.PressWhenShown("Keep Cloud");
        stage.RunThroughReload();

        // The time scale is checked as well, because the conflict screen holds the game while it
        // is open.
        Assert.Equal((5, 1f), (DataManager.Instance.CurrentLevel, Time.Scale));
        Assert.False(Screens.IsOpen<IDataConflictScreen>());
    }

    [Fact]
    public void A_finger_that_was_busy_when_a_conflict_opened_chooses_no_save()
    {
        using var stage = StartInConflict();
        stage.RunUntil(Screens.IsOpen<IDataConflictScreen>, limit: 20);

        var keep = Scenes.Find<DataConflictScreen>()!._remoteProfile.Button;
        // Seven presses in quick succession, the first as soon as the screen is open. The loop
        // ends at a reload, since the button would be gone with its scene.
        for (var press = 0; press < 7 && !ApplicationState.IsReloading; press++)
        {
            stage.Press(keep);
            stage.Run(0.1);
        }

        Assert.False(ApplicationState.IsReloading);
    }

    [Fact]
    public void A_conflict_that_is_open_while_the_world_changes_holds_the_new_world_until_it_is_settled()
    {
        using var stage = StartInConflict();
        stage.RunUntil(Screens.IsOpen<IDataConflictScreen>, limit: 20);

        var before = Scenes.Active;
        GameController.instance.Restart();
        // The old scene and the new one have the same name, so the name alone would end the wait
        // at once.
        stage.RunUntil(() => Scenes.Active != before && Scenes.Active.Name == SceneNames.Core);
        // Runs past the patience of the loading watch, so that a popup of its own would be up by
        // now. A conflict that is waiting for an answer must not pass for a loading that hangs.
        stage.Run(LoadingWatch.Patience + 1);
        Assert.Equal((0f, false), (Time.Delta, Screens.IsOpen<ITwoButtonPopup>()));

        stage.PressWhenShown("Keep This device");
        stage.RunUntil(() => !Screens.IsOpen<IDataConflictScreen>());
        Assert.False(Time.IsPaused);
    }

    [Fact]
    public void Signing_out_keeps_the_latest_progress_in_the_account_and_nothing_on_the_device()
    {
        using var stage = StartDevice("A");
        SignInAtLevel(stage, 3);
        var device = Server.DeviceId;
        SetLevel(4);
        INotificationHandler.Instance.CreateNotification("shown to nobody", "", "", TimeSpan.FromHours(1));

        // Without a connection the latest progress could not be uploaded, so the sign-out has to
        // fail and leave both level and session as they are.
        App.IsOnline = false;
        Confirm(stage, "Sign out");
        stage.ExpectToast("account_logout_failed");
        Assert.Equal((4, true), (DataManager.Instance.CurrentLevel, IsLoggedIn));

        App.IsOnline = true;
        stage.Run(2);
        Confirm(stage, "Sign out");
        stage.RunUntil(() => ApplicationState.IsReloading);
        // Written when the reload has already begun. Neither this preference nor the save that
        // follows may find its way into the new game.
        Prefs.SetInt("written during the fade", 1);
        DataManager.Instance.SaveNow();
        stage.RunThroughReload();

        Assert.Equal((1, false), (DataManager.Instance.CurrentLevel, IsLoggedIn));
        Assert.False(Prefs.Has("written during the fade"));
        Assert.DoesNotContain(Notices.Planned, notice => notice.Id == Reminder);
        // Looks at names and contents alike, because the old device number would be a trace of the
        // account in either place.
        Assert.DoesNotContain(
            Directory.GetFiles(stage.UserFolder, "*", SearchOption.AllDirectories),
            file => file.Contains(device) || File.ReadAllText(file).Contains(device));

        // The small letter leads to the same account. Level 4 in the cloud shows that the progress
        // made after the sign-in at level 3 was uploaded.
        stage.EnterAccountName("g");
        Assert.Equal(("Level 1", "Level 4", true), stage.ReadConflict());
    }

    [Fact]
    public void A_gift_that_is_claimed_but_not_shown_yet_is_paid_into_the_account_at_the_sign_out()
    {
        using var stage = StartDevice("A");
        SignInAtLevel(stage, 3);
        stage.Run(2);
        LeaguePlay.OfferGift("\"Loot-Gem_1\": 2345");
        // Not by way of Confirm, which would answer at once. The question has to stay open while
        // the gift arrives.
        stage.PressInSettings("Sign out");
        // Coming back from the background makes the game claim the gift, and the open question
        // keeps it from being shown.
        stage.Suspend(TimeSpan.FromSeconds(1));
        stage.Run(0.5);
        Assert.NotEmpty(DataManager.Instance.Get<NakamaGiftDataContainer>().UnansweredClaims);

        stage.PressWhenShown("Primary");
        stage.RunUntil(() => ApplicationState.IsReloading);
        // Read from the server's table as soon as the reload begins, since the device itself
        // forgets the gems.
        Assert.Contains("2345", LocalServer.Current.Server.Transact(call =>
            call.Db.Text($"SELECT value FROM storage WHERE key = {nameof(LootDataContainer)}")));
    }

    [Fact]
    public void A_gift_that_is_claimed_but_not_shown_yet_is_paid_into_the_save_that_takes_this_ones_place()
    {
        using var stage = StartInConflict();
        stage.ReadConflict();
        LeaguePlay.OfferGift("\"Loot-Gem_1\": 2345");
        stage.Suspend(TimeSpan.FromSeconds(1));
        stage.Run(0.5);
        Assert.NotEmpty(DataManager.Instance.Get<NakamaGiftDataContainer>().UnansweredClaims);

        stage.PressWhenShown("Keep Cloud");
        stage.RunThroughReload();
        // The payment may follow some time after the reload, so this waits for the balance and
        // does not check it just once.
        stage.RunUntil(() => Gems == 2345);
    }

    /// <summary>
    /// The purchase is confirmed while it is still open which save will live on. In both cases the
    /// three keys have to arrive in the one that is kept, and the store must have nothing pending
    /// afterwards.
    /// </summary>
    [Theory]
    [InlineData("Keep Cloud")]
    [InlineData("Keep This device")]
    public void A_purchase_that_the_store_confirms_during_a_conflict_is_paid_into_the_save_that_is_kept(string button)
    {
        using var stage = StartInConflict();
        stage.ReadConflict();
        TestStore.Instance.Answer = StoreAnswer.Buy;
        Service<IapPurchaseManager>().Purchase("com.zentar.grimhold.keys_rare_3", showRewardCards: false);
        stage.Run(2);

        stage.PressWhenShown(button);
        // Only the cloud's save has to be loaded anew; the device's own simply goes on.
        if (button == "Keep Cloud") stage.RunThroughReload();
        stage.RunUntil(() => !TestStore.Instance.HasPendingPurchases);
        Assert.Equal(3, DataManager.Instance.Get<CurrencyData>().GetAmount(CurrencyType.KeyRare));
    }

    [Fact]
    public void Deleting_the_account_begins_anew_unless_the_server_fails()
    {
        using var stage = StartDevice("A");
        SignInAtLevel(stage, 3);
        var account = Server.UserId;

        // An answer given here takes the place of the server's, so the account is not touched.
        // Null lets the call through to the server.
        LocalServer.Current.Intercept = call => call.Url.EndsWith("/delete") ? new WebAnswer(503, "busy") : null;
        stage.ExpectError("Error deleting account");
        Confirm(stage, "Delete account");
        stage.ExpectToast("account_delete_failed");

        LocalServer.Current.Intercept = null;
        stage.Run(2);
        Confirm(stage, "Delete account");
        stage.RunUntil(() => ApplicationState.IsReloading);
        // Asks for a new session in the middle of the reload, which must not bring the deleted
        // account back.
        Server.ReAuthenticate();
        stage.RunThroughReload();

        // One account is left on the server, and the different user id below shows that it is a
        // new one.
        Assert.Equal((1, false, 1), (DataManager.Instance.CurrentLevel, IsLoggedIn, Accounts));
        Assert.NotEqual(account, Server.UserId);
    }

    [Fact]
    public void A_deletion_whose_response_is_lost_is_one_all_the_same()
    {
        using var stage = StartDevice("A", error: "Error deleting account");
        SignInAtLevel(stage, 3);
        // The deletion takes place and only its answer is lost, unlike in the test above, where
        // the call never gets to the server.
        LocalServer.Current.Distort = (call, answer) =>
            call.Url.EndsWith("/delete") ? answer with { Latency = double.PositiveInfinity } : answer;

        Confirm(stage, "Delete account");
        stage.RunUntil(() => ApplicationState.IsReloading, limit: 20);
        stage.RunThroughReload();

        Assert.Equal((1, false), (DataManager.Instance.CurrentLevel, IsLoggedIn));
    }

    [Fact]
    public void A_merge_that_is_cancelled_or_fails_leaves_both_saves_and_one_that_keeps_this_device_needs_no_reload()
    {
        using (var a = StartDevice("A")) SignInAtLevel(a, 9);
        using var stage = StartDevice("B");
        stage.ExpectError("Can't merge accounts.");
        LocalServer.Current.Intercept = call => call.Url.EndsWith("/merge") ? new WebAnswer(503, "busy") : null;

        Choose("Close", "account_signin_failed");
        Choose("Keep Cloud", "account_signin_failed");
        // A's account and the one that B has had without a name are both still there.
        Assert.Equal((false, 2), (IsLoggedIn, Accounts));

        LocalServer.Current.Intercept = null;
        Choose("Keep This device", "account_signin_success");
        // Now the two have become one. Its level is 1 because B never got another, which shows
        // that A's level 9 has given way.
        Assert.Equal((true, 1, 1), (IsLoggedIn, Accounts, LevelInCloud(stage)));

        // Goes through the whole sign-in anew each time, so a merge that failed must leave the
        // game able to ask again. The two seconds at the end would also reveal a screen that comes
        // back.
        void Choose(string button, string toast)
        {
            stage.EnterAccountName("G");
            stage.ReadConflict();
            stage.PressWhenShown(button);
            stage.ExpectToast(toast);
            stage.Run(2);
            Assert.False(Screens.IsOpen<IDataConflictScreen>());
        }
    }

    [Fact]
    public void A_merge_asks_its_question_after_one_about_a_save_that_is_still_open()
    {
        using (var a = StartDevice("A")) SignInAtLevel(a, 9);
        using var stage = StartDevice("B");
        SetLevel(4);
        stage.EnterAccountName("G");
        // Opened by hand with 1 and 2 in its profiles, so that the levels 4 and 9 read at the end
        // can only be those of the merge, whose question had to wait.
        Screens.Open<IDataConflictScreen>(new DataConflictScreenProperties(new(1, 0), new(2, 0)));
        stage.Run(2);

        Screens.Close<IDataConflictScreen>();
        stage.Run(1);

        Assert.Equal(("Level 4", "Level 9", true), stage.ReadConflict());
    }

    /// <summary>
    /// For an account that is new or has no differing save, because no conflict is answered here.
    /// The level comes first, so that the account starts with it, and the toast tells that the
    /// sign-in is complete.
    /// </summary>
    private static void SignInAtLevel(Stage stage, int level)
    {
        SetLevel(level);
        stage.EnterAccountName("G");
        stage.ExpectToast("account_signin_success");
    }

    /// <summary>
    /// Presses through the question but does not wait for the outcome, which the callers do by a
    /// toast or by the reload.
    /// </summary>
    private static void Confirm(Stage stage, string button)
    {
        stage.PressInSettings(button);
        stage.PressWhenShown("Primary");
    }

    /// <summary>
    /// Reads the record that was uploaded and not the state of the running game, so it shows
    /// whether a save has really arrived.
    /// </summary>
    private static int LevelInCloud(Stage stage) => stage
        .Await(Project.Container.Resolve<CloudSaveManager>().DataHandler.ReadFromCloud<MetaData>())!
        .GetSummaryWithUpdate().Level;

    /// <summary>A device at level 3, while another has brought the same account to level 5.</summary>
    private Stage StartInConflict()
    {
        var stage = StartDevice("A");
        SignInAtLevel(stage, 3);
        // The changed version makes the stored save look like one that this device has not seen.
        // The level is written under two keys, and both replacements look for the 3 of the sign-in
        // above, so the two numbers have to change together.
        LocalServer.Current.Server.Transact(call => call.Db.Execute($"""
            UPDATE storage SET version = 'newer',
                value = replace(replace(value, '"level":3', '"level":5'), '"Story":3', '"Story":5')
            """));
        // Not awaited, because the save raises a question that the test has yet to answer.
        DataManager.Instance.SaveToCloudAsync().Forget();
        return stage;
    }

    /// <summary>
    /// Returns once the world can be played. The arrangement runs before the first scene, so that
    /// server, login switch and connection are settled before the game makes use of them.
    /// </summary>
    private Stage StartDevice(string name, bool isOnline = true, string? error = null) => Enter(
        userFolder: Path.Combine(_root, name),
        arrange: stage =>
        {
            if (_socket is null) LocalServer.Start(Path.Combine(_root, "server"));
            else ServerSetup.Use(_socket.Address);

            TestGame.Setting<CustomKillSwitches>().LoginActive = true;
            App.IsOnline = isOnline;
            if (error is not null) stage.ExpectError(error);
            if (isOnline) return;

            // The two errors that a start without a connection brings with it.
            foreach (var text in (string[])["server_time", "Trusted Time"]) stage.ExpectError(text);
        });
}
