/*
 * Covers how gear chests are rolled, opened and shown, and how the shop sells chests and daily
 * deals. Rules are tested directly on ChestsManager, GearDailyDealsController and ShopChestConfig,
 * while screen tests press real buttons on the stage and compare what the hero owns. Time matters
 * throughout: SkipHours moves the calendar for daily limits, and Run passes the short spells in
 * which a fresh screen ignores taps. Tests change the shared configuration, so each one begins
 * with its own stage.
 */
using static Grimhold.Tests.GearPlay;

namespace Grimhold.Tests;

public sealed class GearShopTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each test case, so this initializer enters a fresh game
    /// with gear switched on, and Dispose ends it.
    /// </summary>
    private readonly Stage _stage = Enter(_ => Setting<GearsRemoteConfig>().IsEnable = true);

    private static ChestsManager Chests => ChestsManager.Instance;

    private static GearDailyDealsController Deals => GearDailyDealsController.Instance;

    private static UIManager Ui => Service<UIManager>();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void Each_piece_keeps_the_rarity_that_was_rolled_for_it()
    {
        var chest = new ChestConfig
        {
            GearAmountCurve = 8,
            CanIncreaseRarity = false,
            ForcedRarities = [new(Rarity.Rare, 0.2f), new(Rarity.Ultimate, 0.05f)],
        };

        // 2000 chests of 8 pieces give the 16000 below. For independent rolls both tolerances are
        // about four standard deviations, so chance alone hardly fails the test. CanIncreaseRarity
        // is off because upgrades would shift the shares.
        var pieces = Enumerable.Range(0, 2000).SelectMany(_ => Chests.GenerateChest(chest, 1).Loots).ToList();

        Assert.Equal(0.2, pieces.Count(piece => piece.Rarity == Rarity.Rare) / 16000.0, tolerance: 0.012);
        Assert.Equal(0.05, pieces.Count(piece => piece.Rarity == Rarity.Ultimate) / 16000.0, tolerance: 0.007);
        Assert.All(pieces, piece => Assert.True(piece.Config.LevelRequired <= 1));
    }

    [Fact]
    public void Luck_can_raise_a_piece_all_the_way()
    {
        // A chance above 1 lets no upgrade roll fail. Of the two pieces one stays Common and the
        // other climbs through all rarities to Ultimate.
        Chests.Config.LootUpgradePercent = 1.1f;
        var chest = Chests.GenerateChest(new ChestConfig { GearAmountCurve = 2 }, 1);
        Assert.Equal([Rarity.Common, Rarity.Ultimate], chest.Loots.Select(piece => piece.Rarity));
    }

    [Fact]
    public void Without_an_unlocked_design_chests_hold_money_and_there_are_no_deals_of_gear()
    {
        // Level 99 puts every design out of reach of the level 1 chest opened below.
        Gears.Config._configs.ForEach(design => design!.LevelRequired = 99);
        var chest = new ChestConfig { GearAmountCurve = 3, MinHard = 5, MaxHard = 5 };
        chest.SoftAmountCurve = Curve.Constant(100);

        Chests.OpenChest(chest, 1);
        Deals.RefreshDeals();

        // Equal minimum and maximum fix the gems at 5. Without gear designs four deals remain of
        // the usual six, and no piece enters the save.
        Assert.Equal((5, 0, 4), (Owned(LootType.Gem_1), Gears.Save.Gears.Count, Deals.Deals.Count));
        Assert.InRange(Owned(LootType.Coin_1), 100, 110);
    }

    [Fact]
    public void The_last_world_of_a_shorter_chain_unlocks_every_design()
    {
        (RemoteConfigLoader.LevelsLimitConfig.hasLimit, RemoteConfigLoader.LevelsLimitConfig.levelsAvailableCount) =
            (true, 5);
        // The chain ends at world 5, so a design that needs level 8 could never be reached. It is
        // missing at 4, but the last world hands out the full list.
        Design<GearWatchConfig>().LevelRequired = 8;

        var (before, last) = (Gears.Config.DesignsUnlockedAt(4), Gears.Config.DesignsUnlockedAt(5));

        Assert.DoesNotContain(before, design => design.LevelRequired > 4);
        Assert.Equal(Gears.Config.AllConfigsDic.Count, last.Count);
    }

    [Fact]
    public void The_first_default_chests_are_the_scripted_ones_and_are_granted_before_they_are_shown()
    {
        var scripted = new ChestConfig { ForcedLoot = [new(2, Design<GearWatchConfig>(), Rarity.Epic)] };
        (Chests.Config.TutorialChests, Chests.Config.DefaultChest) = ([scripted], new ChestConfig());

        Chests.OpenDefaultChest(null);

        // Read directly after the call, without running the stage, so the two forced pieces must
        // be in the save before the opening is played.
        Assert.Equal([Rarity.Epic, Rarity.Epic], Gears.Save.Gears.Select(gear => gear.Rarity));
        var report = ZKAnalytics.Events.Single(sent => sent.Name == "gear_collected");
        Assert.Equal("gameplay", report.Values["purchase_type"]);
        Assert.Same(Chests.Config.DefaultChest, Chests.OpenChest(Chests.Config.DefaultChest, 1).Config);
    }

    [Fact]
    public void Free_chests_and_prices_begin_anew_at_midnight_without_a_restart()
    {
        // Starts at one in the morning, so that the two skips of 1.5 hours below stay within the
        // same day.
        _stage.SkipHours((LocalDay.End - LocalDay.Now).TotalHours + 1);
        var entry = new ShopChestConfig("test", new())
        {
            FreeDailyCount = 2,
            FreeTimerMinutes = 60,
            GemsPrice = 50,
            GemsPriceIncrease = 2,
        };
        for (var taken = 0; taken < 2; taken++)
        {
            Assert.True(entry.IsFreeAvailable());
            entry.OnFreeTaken();
            entry.OnPurchaseTaken();
            // After the first chest the 60 minute timer blocks the next one, and the 1.5 hours
            // then free it. After the second chest the daily count of 2 is used up, and only
            // midnight helps.
            Assert.False(entry.IsFreeAvailable());
            _stage.SkipHours(1.5);
        }

        // It is now four in the morning, 20 hours before midnight. Two purchases doubled the price
        // twice: 50, 100, 200.
        Assert.Equal((20, 200), (Math.Round(entry.NextFreeChestTimeSpan().TotalHours), entry.GemCalculatedPrice()));
        _stage.SkipHours(20.1);
        Assert.Equal((true, 50), (entry.IsFreeAvailable(), entry.GemCalculatedPrice()));

        // Resetting the timer makes the free chest wait again but leaves the price as it is.
        entry.ResetTimer();
        Assert.Equal((false, 50), (entry.IsFreeAvailable(), entry.GemCalculatedPrice()));
    }

    [Fact]
    public void A_silver_key_drops_from_the_second_world_on_and_then_not_for_a_while()
    {
        (Chests.Config.SilverKeyPercent, Chests.Config.SilverKeyHoursDelay) = (101, 2);
        // At 101 per cent the roll cannot fail, so this refusal comes from being in the first
        // world.
        Assert.False(Chests.DropSilverKey());

        _stage.GoToWorld(2);
        // The second try is refused by the delay of 2 hours, which 2.1 hours then let run out.
        Assert.Equal((true, false), (Chests.DropSilverKey(), Chests.DropSilverKey()));
        _stage.SkipHours(2.1);
        Assert.True(Chests.DropSilverKey());
    }

    [Fact]
    public void A_chest_card_takes_a_key_before_the_price_and_gives_nothing_for_a_broken_off_video()
    {
        var entry = Chests.Config.ShopChests[0];
        (entry.GemsPrice, entry.UseSilverKey, entry.UseGoldKey, entry.FreeDailyCount) = (30, true, true, 1);
        var card = OpenShop().FindBelow<GearChestShopUI>()!;
        Give(LootType.GearGoldKey, 1);
        Give(entry.Currency, 40);

        _stage.Press(card.FreeButton);
        _stage.CloseAdEarly();
        // A video closed early neither uses up the free chest nor counts as an opened one.
        Assert.Equal((true, 0), (entry.IsFreeAvailable(), Chests.TutorialIndex));

        // The order matters: the key pays for the first chest, the currency for the second.
        foreach (var button in (Button[])[card.KeyButton, card.PayButton])
        {
            // Without this wait the press would fall into the time in which the shop ignores taps
            // after a chest.
            _stage.Run(1.5);
            _stage.Press(button);
            Ui.Close<IChestOpeningView>();
        }

        _stage.Step();
        // 40 - 30 leaves 10, so opening with the key had not raised the price. Only the paid chest
        // did, to 60, which the hero can no longer afford.
        Assert.Equal((0, 10, 2), (Owned(LootType.GearGoldKey), Owned(entry.Currency), Chests.TutorialIndex));
        Assert.Equal(("60", false), (card.PriceText.Text, card.PayButton.Interactable));
    }

    [Fact]
    public void Who_opens_one_chest_after_the_other_has_time_to_see_that_his_last_key_is_gone()
    {
        var card = OpenShop().FindBelow<GearChestShopUI>()!;
        Give(LootType.GearSilverKey, 2);
        Give(LootType.BaseComponent3, 100);
        _stage.Step();

        // A fixed point on the screen, not a button: once the keys are gone, a tap on the same
        // place pays with currency.
        var place = card.KeyButton.Rect.ScreenBox.Center;
        for (var chest = 0; chest < 2; chest++)
        {
            _stage.Run(1);
            _stage.Press(place);
            // The first Escape skips the dealing, the second collects and closes the view.
            _stage.Press(Key.Escape);
            _stage.Press(Key.Escape);
        }

        // After 0.7 s the tap is still ignored and the 100 stay. Another 0.6 s later the same tap
        // pays 60.
        _stage.Run(0.7);
        _stage.Press(place);
        Assert.Equal((0, 100), (Owned(LootType.GearSilverKey), Owned(LootType.BaseComponent3)));

        _stage.Run(0.6);
        _stage.Press(place);
        Assert.Equal(40, Owned(LootType.BaseComponent3));
    }

    [Fact]
    public void Deals_stay_for_the_day_are_taken_once_and_change_at_midnight()
    {
        // The deals are read before the shop opens, and the currency given next pays for deal 4
        // exactly once.
        var (before, cards) = (Deals.Deals, OpenShop().FindAllBelow<GearDailyShopUI>());
        Give(GearDailyDealsController.Currency, before[4].GemPrice);

        // Deals 0 and 4 are clicked twice and must be granted once. Deal 1 starts a video, which
        // is still running when deal 4 is clicked.
        foreach (var index in (int[])[0, 0, 1, 4, 4]) cards[index].OnClicked();
        _stage.WatchAd();
        _stage.RunUntil(() => !Deals.HasNotif());
        _stage.RestartWorld();

        Assert.Equal(before, Deals.Deals);
        Assert.Equal([true, true, false, false, true, false], Deals.Deals.Select(deal => deal.Purchased));
        // The 15 shards come from deals 0 and 1; deal 4 is the single piece of gear.
        Assert.Equal((15, 0), (Gears.Save.ShardsPerType.Values.Sum(), Owned(GearDailyDealsController.Currency)));
        Assert.Equal(before[4].Config!.ID, Assert.Single(Gears.Save.Gears).ConfigID);

        _stage.SkipHours(24);
        Assert.NotEqual(before, Deals.Deals);
        Assert.DoesNotContain(Deals.Deals, deal => deal.Purchased);
    }

    [Fact]
    public void A_video_that_runs_over_midnight_pays_what_it_was_for_and_leaves_the_new_days_offers()
    {
        var (entry, shop) = (Chests.Config.ShopChests[0], OpenShop());
        (entry.FreeDailyCount, entry.FreeTimerMinutes) = (1, 60);
        // Kept from before midnight, because index 1 names another offer once the day has changed.
        var deal = Deals.Deals[1];

        shop.FindAllBelow<GearDailyShopUI>()[1].OnClicked();
        // The day changes while the video runs. The reward must follow the old deal, and the new
        // deal at the same index must stay unsold.
        _stage.SkipHours(24);
        _stage.WatchAd();
        Assert.Equal(deal.Amount, Gears.ShardsAmount(deal.Type!));
        Assert.False(Deals.Deals[1].Purchased);

        shop.FindBelow<GearChestShopUI>()!.OnFreeClicked();
        _stage.SkipHours(24);
        _stage.WatchAd();
        Assert.Equal(1, Chests.TutorialIndex);
        // The chest was paid by yesterday's video, so today's only free one is still there.
        Assert.True(entry.IsFreeAvailable());
    }

    [Fact]
    public void A_chest_waits_for_a_tap_and_then_deals_by_itself()
    {
        var view = Show(chests: 1, onEnd: null);
        _stage.Run(4);
        // Four seconds without a tap change nothing; the chest does not open by itself.
        Assert.Equal(ChestOpeningView.State.ChestOpen, view.CurrentState);

        _stage.Press(view.SkipButton);

        // The 3 is the number of pieces that Show puts in a chest, at half a second each: 3.25 s
        // in total.
        Assert.Equal(0.75 + 3 * 0.5 + 1, _stage.RunUntil(() => view.CollectButton.Object.IsActive), tolerance: 0.15);
    }

    [Fact]
    public void Who_taps_on_after_a_chest_buys_nothing_in_the_shop_below()
    {
        var shop = OpenShop();
        Give(GearDailyDealsController.Currency, 1000);
        var view = Show(chests: 1, onEnd: null);
        _stage.Run(0.5);
        _stage.Press(view.SkipAllButton);
        _stage.Run(0.5);

        var place = view.CollectButton.Rect.ScreenBox.Center + new Vector2(0, 24);
        // Guards the premise: the tapped point must lie over the gem price of deal 4, or the test
        // would pass without proving anything.
        Assert.True(shop.FindAllBelow<GearDailyShopUI>()[4].GemParent.Rect.ScreenBox.Contains(place));
        // Five taps within a second: an early one closes the view, and the later ones reach the
        // shop while it still ignores them.
        for (var tap = 0; tap < 5; tap++)
        {
            _stage.Press(place);
            _stage.Run(0.2);
        }

        Assert.Equal((false, 1000), (Ui.IsOpen<IChestOpeningView>(), Owned(GearDailyDealsController.Currency)));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_second_tap_on_the_way_to_the_shop_starts_no_video(bool isChest)
    {
        var shop = OpenShop();
        var place = (isChest
            ? shop.FindBelow<GearChestShopUI>()!.FreeButton.Rect
            : shop.FindAllBelow<GearDailyShopUI>()[1].RVParent.Rect).ScreenBox.Center;
        // The shop was opened only to measure where its video button lies. The first tap hits that
        // place while the shop is closed.
        Ui.Close<IGearsShopScreen>();
        _stage.Run(1);

        _stage.Press(place);
        OpenShop();
        // With the half second in OpenShop this tap comes 0.8 s after opening, too early to start
        // a video. The one 0.6 s later has to work, which shows that the place does react.
        _stage.Run(0.3);
        _stage.Press(place);
        _stage.Step(2);
        Assert.Null(Scenes.Find<AdOverlay>());

        _stage.Run(0.6);
        _stage.Press(place);
        _stage.WatchAd();
    }

    [Fact]
    public void A_long_queue_deals_without_taps_can_be_skipped_and_ends_once()
    {
        var ends = 0;
        var view = Show(chests: 3, () => ends++);

        for (var chest = 0; chest < 2; chest++)
        {
            // The limit is below the 3.25 s of a single chest, so dealing goes faster in a queue,
            // and it starts without a tap.
            _stage.RunUntil(() => view.CollectButton.Object.IsActive, limit: 2.2);
            _stage.Run(0.3);
            _stage.Press(view.CollectButton);
        }

        // For the third chest the first Escape only skips to the collect button; the end callback
        // must wait for the second.
        _stage.Press(Key.Escape);
        Assert.Equal((0, true), (ends, view.CollectButton.Object.IsActive));
        _stage.Press(Key.Escape);
        _stage.Run(0.5);
        Assert.Equal((1, false, false), (ends, Ui.IsOpen<IChestOpeningView>(), Time.IsPaused));
    }

    /// <summary>
    /// Opens the view with generated chests of three pieces each for level 1. The stage is not run
    /// here, so the caller's timings start at the opening.
    /// </summary>
    private static ChestOpeningView Show(int chests, Action? onEnd)
    {
        var view = (ChestOpeningView)Ui.Open<IChestOpeningView>()!;
        var config = new ChestConfig { GearAmountCurve = 3 };
        view.Show([.. Enumerable.Range(0, chests).Select(_ => Chests.GenerateChest(config, 1))], onEnd);
        return view;
    }

    /// <summary>
    /// Opens the shop and runs half a second, which counts towards the time in which early taps are
    /// ignored.
    /// </summary>
    private CanvasGearsShop OpenShop()
    {
        var shop = (CanvasGearsShop)Ui.Open<IGearsShopScreen>()!;
        _stage.Run(0.5);
        return shop;
    }
}
