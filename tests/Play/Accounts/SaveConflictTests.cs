/*
 * Sets two saves of one account against each other and checks what the player's choice does to the
 * game, its rewards and its purchases. A conflict is made by stages A and B in turn, by
 * StartInConflict, or by SaveElsewhere behind the back of a running game. "Keep Cloud" reloads the
 * game, so a test must then call RunThroughReload and fetch containers anew, whereas "Keep This
 * device" closes the screen without a reload. Gifts and purchases that arrive around the choice
 * must end up in the save that is kept.
 */
using Game.Meta.Shards;
using Grimhold.Content;
using Meta.NakamaUserGifting;
using static Grimhold.Tests.AccountPlay;

namespace Grimhold.Tests;

public sealed class SaveConflictTests : IDisposable
{
    private readonly AccountDevices _devices = new();

    /// <summary>
    /// Looked up at each use, because a reload can replace the controller and its configs. Single
    /// throws if the upgrade is missing or there twice.
    /// </summary>
    private static NewUpgradeConfig HealthUpgrade =>
        NewUpgradeController.Instance.BenchUpgrades.Configs.Single(upgrade => upgrade.Name == "Bench_Health");

    public void Dispose() => _devices.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Two_devices_share_one_account_and_the_player_settles_their_conflicts(bool overTheSocket)
    {
        if (overTheSocket) _devices.ShareSocket();
        using (var a = _devices.Start("A")) a.SignInAtLevel(9);

        using (var b = _devices.Start("B"))
        {
            SetLevel(4);
            b.EnterAccountName("G");
            // The last part is true for a conflict at sign-in and false for the later one between
            // saves of an account already in use.
            Assert.Equal(("Level 4", "Level 9", true), b.ReadConflict());
            b.PressWhenShown("Keep Cloud");
            b.RunThroughReload();
            Assert.Equal((9, true), (DataManager.Instance.CurrentLevel, IsLoggedIn));
        }

        using (var a = _devices.Start("A"))
        {
            SetLevel(10);
            // Marks A's save. If the mark is still there at the end, the two saves were mixed and
            // not replaced.
            DataManager.Instance.Get<GenericDataContainer>().SetBoolValue("only on A", true);
            Assert.True(a.Await(DataManager.Instance.SaveToCloudAsync()));
        }

        // Only one game can run in a process, so B misses that save by starting without a connection.
        using (var b = _devices.Start("B", isOnline: false))
        {
            App.IsOnline = true;
            // Back online, B tries to write its level 9 over the level 10 it has not seen, and
            // that opens the conflict.
            DataManager.Instance.SaveNextFrame();
            Assert.Equal(("Level 9", "Level 10", false), b.ReadConflict());
            b.PressWhenShown("Keep This device");
            b.RunUntil(() => !Screens.IsOpen<IDataConflictScreen>());
            // Closing the screen does not upload the kept save: the cloud still has 10, and only
            // the regular save brings the 9.
            Assert.Equal(10, b.LevelInCloud());

            b.Run(DataManager.RegularSaveSeconds);
            Assert.Equal((9, false), (b.LevelInCloud(), Screens.IsOpen<IDataConflictScreen>()));
        }

        using var lastA = _devices.Start("A");
        Assert.Equal(9, DataManager.Instance.CurrentLevel);
        Assert.False(DataManager.Instance.Get<GenericDataContainer>().GetBoolValue("only on A"));
    }

    [Fact]
    public void The_save_that_is_kept_brings_all_of_its_game_and_leaves_nothing_of_the_other()
    {
        using (var a = _devices.Start("A"))
        {
            // Set before the sign-in, so that it belongs to the save A puts into the cloud. The 5
            // must replace B's 2 later.
            HealthUpgrade.CurrentLevel = 5;
            a.SignInAtLevel(9);
        }

        using var b = _devices.Start("B");
        var purchases = DataManager.Instance.Get<PurchaseData>();
        purchases.AddNonConsumable(new NoAdsReward());
        DataManager.Instance.Get<ShardsData>().Add("M4", 5, new(Placement.debug));
        HealthUpgrade.CurrentLevel = 2;
        // The two keys have different fates: the beaten boss belongs to the game and must go, the
        // sound setting belongs to the device and must stay.
        Prefs.SetInt("Boss_World_1", 1);
        Prefs.SetInt("isSoundEnabled", 0);
        PlanReminder();
        SetLevel(4);
        // Gives B's game a long play time, against which the upper bound of 30 in the check below
        // is set.
        b.Run(30);
        b.EnterAccountName("G");
        b.PressWhenShown("Keep Cloud");
        b.RunThroughReload();

        Assert.Equal((9, 5), (DataManager.Instance.CurrentLevel, HealthUpgrade.CurrentLevel));
        Assert.InRange(GameController.instance.classicModeGameTime, 0.1, 30);
        Assert.Equal(0, DataManager.Instance.Get<ShardsData>().GetShardBalance("M4"));
        Assert.Equal((false, true), (Prefs.Has("Boss_World_1"), Prefs.Has("isSoundEnabled")));
        // The end of ads is the exception to the rule that nothing of B's game remains, since it
        // was paid for.
        Assert.True(DataManager.Instance.Get<PurchaseData>().HasNoAds);
        Assert.False(IsReminderPlanned);
    }

    [Fact]
    public void Taking_the_other_devices_save_in_a_conflict_reloads_the_game_with_it()
    {
        using var stage = _devices.StartInConflict();
        Assert.Equal(("Level 3", "Level 5", false), stage.ReadConflict());
        stage.PressWhenShown("Keep Cloud");
        stage.RunThroughReload();

        // An open conflict stops the time, so the reload must also bring the scale back to 1.
        Assert.Equal((5, 1f), (DataManager.Instance.CurrentLevel, Time.Scale));
        Assert.False(Screens.IsOpen<IDataConflictScreen>());
    }

    [Fact]
    public void A_finger_that_was_busy_when_a_conflict_opened_chooses_no_save()
    {
        using var stage = _devices.StartInConflict();
        stage.RunUntil(Screens.IsOpen<IDataConflictScreen>, limit: 20);

        var keep = Scenes.Find<DataConflictScreen>()!._remoteProfile.Button;
        // Seven presses 0.1 seconds apart cover the first 0.7 seconds of the screen. None may
        // count, as a choice gives up a save. The loop stops early at a reload, which the
        // assertion then reports.
        for (var press = 0; press < 7 && !ApplicationState.IsReloading; press++)
        {
            stage.Press(keep);
            stage.Run(0.1);
        }

        Assert.False(ApplicationState.IsReloading);
    }

    [Fact]
    public void Rewards_are_not_shown_over_a_conflict_which_the_next_tap_would_settle()
    {
        using var stage = _devices.StartInConflict();
        stage.ReadConflict();
        var (rewards, placement) = (Service<RewardManager>(), new AnalyticsPlacement(Placement.debug));
        // One reward asks for the card view at once, the other is saved silently and is a loot box
        // with a view of its own. Both views must wait until the conflict is settled.
        rewards.SaveRewardWithCardView(new LootReward(LootType.Gem_1, 5), placement).Forget();
        rewards.SaveRewardSilently(new LootBoxReward("basic", 1), placement);
        stage.Run(1);
        Assert.False(Screens.IsOpen<IRewardCardsView>() || Screens.IsOpen<ILootBoxView>());

        stage.PressWhenShown("Keep This device");
        stage.RunUntil(() => Screens.IsOpen<IRewardCardsView>() || Screens.IsOpen<ILootBoxView>());
    }

    [Fact]
    public void A_conflict_that_is_open_while_the_world_changes_holds_the_new_world_until_it_is_settled()
    {
        using var stage = _devices.StartInConflict();
        stage.RunUntil(Screens.IsOpen<IDataConflictScreen>, limit: 20);

        // The new world can have the same scene name as the old one, so the wait compares the
        // scene itself as well as the name.
        var before = Scenes.Active;
        GameController.instance.Restart();
        stage.RunUntil(() => Scenes.Active != before && Scenes.Active.Name == SceneNames.Core);
        // Waits longer than the loading watch has patience. A world held by the conflict must not
        // count as stuck and bring up the offer of a new game.
        stage.Run(LoadingWatch.Patience + 1);
        Assert.Equal((0f, false), (Time.Delta, Screens.IsOpen<ITwoButtonPopup>()));

        stage.PressWhenShown("Keep This device");
        stage.RunUntil(() => !Screens.IsOpen<IDataConflictScreen>());
        Assert.False(Time.IsPaused);
    }

    [Fact]
    public void A_gift_that_is_claimed_but_not_shown_yet_is_paid_into_the_save_that_takes_this_ones_place()
    {
        using var stage = _devices.StartInConflict();
        stage.ReadConflict();
        LeaguePlay.OfferGift("\"Loot-Gem_1\": 2345");
        // Coming back from a suspension makes the game look for gifts.
        stage.Suspend(TimeSpan.FromSeconds(1));
        stage.Run(0.5);
        // Makes sure the gift is in the state under test, claimed but not yet finished, before the
        // save is swapped.
        Assert.NotEmpty(DataManager.Instance.Get<NakamaGiftDataContainer>().UnansweredClaims);

        stage.PressWhenShown("Keep Cloud");
        stage.RunThroughReload();
        stage.RunUntil(() => Gems == 2345);
    }

    [Fact]
    public void A_gift_before_another_devices_save_is_noticed_is_paid_into_the_save_that_takes_this_ones_place()
    {
        using var stage = _devices.Start("A");
        stage.SignInAtLevel(3);
        stage.Run(2);
        // Unlike in the test above, the game does not know of the other save yet when the gift
        // arrives. The claim and the conflict both come up after the suspension.
        AccountDevices.SaveElsewhere();
        LeaguePlay.OfferGift("\"Loot-Gem_1\": 2345");
        stage.Suspend(TimeSpan.FromSeconds(1));

        stage.PressWhenShown("Keep Cloud");
        stage.RunThroughReload();
        stage.RunUntil(() => Gems == 2345);
    }

    /// <summary>
    /// With the name entered, the gift comes while the choice between the saves is open. Without
    /// it, the gift comes while the name is still being asked for, and the sign-in goes on
    /// afterwards.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_gift_that_comes_during_a_sign_in_is_paid_into_the_save_that_is_kept(bool isNameEntered)
    {
        using (var a = _devices.Start("A")) a.SignInAtLevel(9);

        using var b = _devices.Start("B");
        SetLevel(4);
        if (isNameEntered) b.EnterAccountName("G");
        else b.PressInSettings("Sign in");
        b.Run(1);
        // Passes the user ID as it stands in the middle of the sign-in, before a save has been
        // chosen.
        LeaguePlay.OfferGift("\"Loot-Gem_1\": 2345", Server.UserId);
        b.Suspend(TimeSpan.FromSeconds(1));
        b.Run(0.5);

        if (!isNameEntered)
        {
            b.Type("G");
            b.PressWhenShown("Confirm");
        }

        b.PressWhenShown("Keep Cloud");
        b.RunThroughReload();
        b.RunUntil(() => Gems == 2345);
    }

    [Fact]
    public void A_gift_behind_an_open_menu_is_paid_at_once_to_who_is_signed_in_and_shown_when_the_menu_closes()
    {
        // Signs in and ends, so that the next stage starts with a player who is signed in already.
        using (var a = _devices.Start("A")) a.SignInAtLevel(3);

        using var stage = _devices.Start("A");
        var menu = Scenes.Find<CanvasSettings>(includeInactive: true)!.Require<UIMenu>();
        menu.Open();
        LeaguePlay.OfferGift("\"Loot-Gem_1\": 2345");
        stage.Suspend(TimeSpan.FromSeconds(1));
        stage.Run(0.5);

        // The gems are there before the cards are, so closing the game behind the menu would not
        // cost the gift.
        Assert.Equal((2345, false), (Gems, Screens.IsOpen<IRewardCardsView>()));
        menu.Close();
        stage.RunUntil(() => Screens.IsOpen<IRewardCardsView>());
    }

    [Theory]
    [InlineData("Keep Cloud")]
    [InlineData("Keep This device")]
    public void A_purchase_that_the_store_confirms_during_a_conflict_is_paid_into_the_save_that_is_kept(string button)
    {
        using var stage = _devices.StartInConflict();
        stage.ReadConflict();
        TestStore.Instance.Answer = StoreAnswer.Buy;
        Service<IapPurchaseManager>().Purchase("com.zentar.grimhold.keys_rare_3", showRewardCards: false);
        stage.Run(2);

        stage.PressWhenShown(button);
        // Only the cloud's save causes a reload. Waiting for one after "Keep This device" would
        // never end well.
        if (button == "Keep Cloud") stage.RunThroughReload();
        stage.RunUntil(() => !TestStore.Instance.HasPendingPurchases);
        // Three keys are one pack: 0 would mean that the purchase went to the save given up, 6
        // that it was paid twice.
        Assert.Equal(3, DataManager.Instance.Get<CurrencyData>().GetAmount(CurrencyType.KeyRare));
    }

    [Theory]
    [InlineData("Keep Cloud", true)]
    [InlineData("Keep Cloud", false)]
    [InlineData("Keep This device", true)]
    public void A_purchase_before_another_devices_save_is_noticed_is_paid_into_the_save_that_is_kept(
        string button, bool isAwaited)
    {
        using var stage = _devices.Start("A");
        stage.SignInAtLevel(3);
        stage.Run(2);
        AccountDevices.SaveElsewhere();

        // The store delivers a purchase that an earlier run has left unpaid without being asked.
        const string keys = "com.zentar.grimhold.keys_rare_3";
        // The first way goes through the game's purchase manager, which then waits for the result.
        // The second asks the store directly, so the game gets a purchase it has not requested.
        if (isAwaited) Service<IapPurchaseManager>().Purchase(keys, showRewardCards: false);
        else ZentarKit.Purchase(keys);
        stage.Run(3);
        stage.AnswerStore();

        stage.PressWhenShown(button);
        if (button == "Keep Cloud") stage.RunThroughReload();
        stage.RunUntil(() => !TestStore.Instance.HasPendingPurchases);
        Assert.Equal(3, DataManager.Instance.Get<CurrencyData>().GetAmount(CurrencyType.KeyRare));
    }

    [Fact]
    public void What_was_paid_for_or_given_reaches_the_cloud_at_once()
    {
        using var stage = _devices.Start("A");
        stage.SignInAtLevel(3);
        Scenes.Find<CanvasSettings>()!.Require<UIMenu>().Close();
        stage.Run(2);

        LeaguePlay.OfferGift("\"Loot-Gem_1\": 2345");
        stage.Suspend(TimeSpan.FromSeconds(1));
        stage.RunUntil(() => Gems == 2345);
        // One second is allowed for the upload, so that the gift cannot count on a later regular
        // save.
        stage.Run(1);
        Assert.Equal(2345, InCloud<MetaData>().GemCount);

        stage.Buy("com.zentar.grimhold.keys_rare_3");
        stage.Run(1);
        Assert.Equal(3, InCloud<CurrencyData>().GetAmount(CurrencyType.KeyRare));

        // Reads the container from the cloud and not from the running game, whose own copy would
        // show the gems in any case.
        T InCloud<T>() where T : DataContainer => stage.Await(Service<CloudSaveManager>().DataHandler.ReadFromCloud<T>())!;
    }

    [Fact]
    public void A_server_that_falls_silent_holds_back_no_purchase()
    {
        using var stage = _devices.Start("A");
        stage.SignInAtLevel(3);
        stage.ExpectError("Failed to write.");
        // An endless latency means that answers never come. It is set after the sign-in, which
        // still needs them.
        LocalServer.Current.Distort = (_, answer) => answer with { Latency = double.PositiveInfinity };

        TestStore.Instance.Answer = StoreAnswer.Buy;
        Service<IapPurchaseManager>().Purchase("com.zentar.grimhold.keys_rare_3", showRewardCards: false);
        // The keys must be paid within six seconds although the write to the server cannot
        // succeed.
        stage.RunUntil(() => DataManager.Instance.Get<CurrencyData>().GetAmount(CurrencyType.KeyRare) == 3, limit: 6);
        // Leaves time for the failed write to be logged, as the stage expects that error.
        stage.Run(10);
    }

    [Fact]
    public void A_second_tap_on_the_stores_button_buys_nothing_behind_it_while_the_server_is_silent()
    {
        using var stage = _devices.Start("A");
        stage.SignInAtLevel(3);
        stage.ExpectError("Failed to write.");
        HeroPlay.Give(LootType.Gem_1, 5000);
        var gems = Gems;
        var shop = stage.OpenShop(ShopSubMenu.Resource);
        LocalServer.Current.Distort = (_, answer) => answer with { Latency = double.PositiveInfinity };
        Service<IapPurchaseManager>().Purchase("com.zentar.grimhold.keys_rare_3");
        stage.Run(1.2);
        // Keeps the place on the screen and not the button, so that a later press hits whatever is
        // there by then.
        var place = Scenes.Find<PurchaseBox>()!.ButtonNamed("Buy").Rect.ScreenBox.Center;
        // Scrolls the shop from 1 towards 0 in steps of 0.02 until the button of a pack lies under
        // the place of "Buy". Without such a pack behind it, the second tap could buy nothing and
        // the test would prove nothing.
        for (var scroll = 1f; scroll > 0 && !IsPrice(); scroll -= 0.02f)
        {
            shop.SetMenuScrollValue(scroll);
            stage.Step(3);
        }

        Assert.True(IsPrice());
        stage.Press(place);
        stage.Run(0.7);
        // The first tap answers the store's box. This one falls on the same place 0.7 seconds
        // later, where the pack behind would cost gems if the shop took it.
        stage.Press(place);
        var left = Gems;
        stage.Run(10);
        Assert.Equal(gems, left);

        bool IsPrice() => shop.FindAllBelow<ShopResourceButton>()
            .Exists(pack => pack.iD > 0 && pack.button.Rect.ScreenBox.Contains(place));
    }
}
