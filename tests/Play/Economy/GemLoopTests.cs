/*
 * Plays a save at one fixed level through restarts, clock changes, a sign-out and purchases, and
 * counts the gems before and after. Start enters a world on the folder of the running test, so a
 * second Start in that test finds the save of the first; stages that hand their save on call
 * CloseWindow before they are disposed. TakeAll and TakeAllAfter collect what is free and return
 * the gems, where 0 means that nothing paid gems again.
 */
using Grimhold.Content;
using Meta.LootBox;
using Meta.LuckyWheel;
using static Grimhold.Tests.MissionPlay;

namespace Grimhold.Tests;

/// <summary>With the shipped settings and tables, nothing that is free brings gems again and again.</summary>
public sealed class GemLoopTests : IDisposable
{
    private const int Level = 9;

    /// <summary>
    /// xUnit builds a new instance for each test, so each has its own folder. In a shared one,
    /// things taken by one test would be missing in the next.
    /// </summary>
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("grimhold-gems-");

    public void Dispose() => _folder.Delete(recursive: true);

    [Theory]
    [InlineData(Profile.Shipped, false)]
    [InlineData(Profile.Shipped, true)]
    [InlineData(Profile.Classic, false)]
    public void What_has_been_taken_stays_taken_through_new_starts_and_a_clock_set_back_and_forth(
        Profile profile, bool isVip)
    {
        DateTimeOffset tomorrow;
        using (var stage = Start(profile))
        {
            if (isVip) AdsController.instance.EnableNoAdsVIP();
            Assert.True(TakeAll(stage) > 0);
            // A restart without any time passing must bring nothing back.
            Assert.Equal(0, TakeAllAfter(stage, hours: 0));

            // 25 hours reach into the next day from any hour, so the daily things are on offer
            // again.
            Assert.True(TakeAllAfter(stage, hours: 25) > 0);
            tomorrow = stage.Clock.UtcNow;
            stage.CloseWindow();
        }

        // With the first visit at hour 0, the save has last seen hour 25. It now starts at hour 0
        // and then at hour 25 again: neither the step back nor the return may open a day that has
        // been used.
        foreach (var now in new[] { tomorrow.AddHours(-25), tomorrow })
        {
            using var stage = Start(profile, now);
            Assert.Equal(0, TakeAll(stage));
            stage.CloseWindow();
        }
    }

    [Fact]
    public void Signing_out_and_in_again_grants_and_charges_nothing_twice()
    {
        using var stage = Start(Profile.Shipped);
        stage.EnterAccountName("g");
        stage.ExpectToast("account_signin_success");
        stage.Run(2);
        // From here on the account gathers marks that the cloud has to bring back: kills, taken
        // gifts, a used survival, an open building and a beaten boss.
        GameEventController.instance.SendEvent(GameEvent.EnemyKill, 200_000);
        TakeAll(stage);
        new FreeThings(stage).ShelfGifts();
        Survival.OnMissionStarted();
        Plot().OpenBuilding();
        MissionBossAttack.instance.OnBossKilled();

        stage.PressInSettings("Sign out");
        stage.PressWhenShown("Primary");
        stage.RunThroughReload();
        // Shows that signing out cleared the device. Otherwise the kills below might never have
        // left it, and would prove nothing about the account.
        Assert.Equal(0, Kills());

        stage.EnterAccountName("g");
        stage.PressWhenShown("Keep Cloud");
        stage.RunThroughReload();

        // TakeAll runs while the tuple is built, and its 0 shows that the free things came back as
        // taken. The kills must be 200,000 again, neither lost nor added twice.
        Assert.Equal((Level, 200_000, 0), (Levels.totalLvl, Kills(), TakeAll(stage)));
        Assert.Equal((false, false), (Survival.canPlay, ShopResourcesController.instance.ShouldNotif()));
        // Plot makes a new object at each call, so an open building here gets its state from the
        // save and not from the one opened earlier.
        Assert.Equal((true, 2), (Plot().isOpen, MissionBossAttack.instance.currLvl));

        static float Kills() => GameEventController.instance.GetValue(GameEvent.EnemyKill);

        static Building Plot()
        {
            var plot = new SceneObject("Plot").Add<Building>();
            plot.Init(Scenes.Find<Room>());
            return plot;
        }
    }

    [Theory]
    [InlineData(false, "Video")]
    [InlineData(true, "Free")]
    public void The_survival_has_one_free_reset_for_each_cooldown_and_then_asks_for_gems(bool isVip, string freeWay)
    {
        using var stage = Start(Profile.Shipped);
        if (isVip) AdsController.instance.EnableNoAdsVIP();
        Assert.Contains(freeWay, ResetsAfterARun(stage));

        Survival.AdsReset();
        // An exact list, not Contains: once the free reset is used, gems must be the only way
        // left.
        Assert.Equal(["Gems"], ResetsAfterARun(stage));

        stage.SkipHours(1);
        stage.RunUntil(() => Survival.canPlay);
        // Another run after the hour shows that the free way returns with the next cooldown.
        Assert.Contains(freeWay, ResetsAfterARun(stage));
    }

    [Fact]
    public void A_clock_that_is_set_forth_and_back_ends_only_one_cooldown_of_the_survival()
    {
        using var stage = Start(Profile.Shipped);
        // Elements are evaluated from left to right on one stage. Starting at hour 0, the first
        // call goes to hour 1 and back and frees the survival; the second reaches the same hour 1,
        // which must not count again.
        bool[] ends = [EndsCooldown(), EndsCooldown()];
        Assert.Equal([true, false], ends);

        bool EndsCooldown()
        {
            Survival.OnMissionStarted();
            stage.Clock.Advance(TimeSpan.FromHours(1));
            stage.Run(2);
            stage.Clock.Advance(TimeSpan.FromHours(-1));
            // Read after the clock is back, so the end of the cooldown has to outlast the step
            // backwards.
            return Survival.canPlay;
        }
    }

    [Fact]
    public void A_survival_pays_less_than_its_reset_even_doubled_and_closing_the_window_does_not_repeat_it()
    {
        using (var stage = Start(Profile.Shipped))
        {
            var before = Holdings.Gems;
            HourOfPlay.Survive(stage);
            Scenes.Find<CanvasDMResult>()!.RewardedClaimX2();
            // Both bounds are inclusive: at least 1 gem, and at most one less than the reset
            // costs, with the doubling counted in. At the full price, runs and resets could feed
            // each other for ever.
            Assert.InRange(Holdings.Gems - before, 1, Setting<GemsRVConfig>().MissionDMGemsPrice - 1);
            stage.CloseWindow();
        }

        // The new start comes three minutes after a new clock's time, with the survival still
        // closed and no mission running whose results could be claimed again.
        using (var stage = Start(Profile.Shipped, new ManualClock().UtcNow.AddMinutes(3)))
            Assert.Equal((false, false), (GameModeController.isInMissionMode, Survival.canPlay));
    }

    [Fact]
    public void Whatever_is_bought_for_gems_or_a_key_gives_back_less_than_half_its_price_on_average()
    {
        // The contents are drawn at random, so each good is judged by its mean over many tries.
        const int tries = 400;

        using var stage = Start(Profile.Shipped);
        var (rewards, boxes) = (Service<RewardManager>(), Setting<LootBoxConfiguration>());
        var wheel = Setting<LuckyWheelConfig>();
        // Buy only hands out the contents and takes no payment, so the gems gained are the payout
        // itself and can be compared with the price directly.
        var goods = new List<(string Name, double Price, Action Buy)>
        {
            ("premium spin", wheel.PremiumSpinCurrencyPrices!.Min(), SpinPremium),
        };
        goods.AddRange(
            from box in boxes.GetDeserialized().LootBoxConfigDatas
            let price = boxes.GetPurchaseConfigFor(box.Identifier)!.PurchaseOptions.Max(option => option.Cost)
            select (box.Identifier, (double)price, (Action)(() => OpenBox(box.Identifier))));
        goods.AddRange(
            from offer in ChestsManager.Instance.Config.ShopChests
            select (offer.SavePref, (double)offer.GemsPrice, (Action)(() => OpenChest(offer.ChestConfig))));

        Assert.All(goods, good =>
        {
            var before = Holdings.Gems;
            for (var i = 0; i < tries; i++) good.Buy();
            // Keys won in the tries are turned into boxes before counting, so their gems belong to
            // the good that brought them.
            UseUpKeys();
            // For a price of 100, the 400 tries must bring between 400 and 20,000 gems in all, a
            // mean of 1 to 50.
            Assert.InRange((Holdings.Gems - before) / (double)tries, 1, good.Price / 2);
        });

        void OpenBox(string id) => rewards.SaveRewardsSilently(boxes.GetConfigFor(id)!.GetRandomRewards(), Gift);

        void SpinPremium()
        {
            var drawn = LuckyWheelManager.GetSegmentIndex(LuckyWheelType.Premium);
            var segment = wheel.GetDeserialized().SegmentsPremium[drawn];
            rewards.SaveRewardSilently(Service<LuckyWheelManager>().GetSegmentReward(segment.RewardId)!, Gift);
        }

        static void OpenChest(ChestConfig chest)
        {
            foreach (var (amount, item, rarity) in ChestsManager.Instance.GenerateChest(chest, Level).Loots)
            {
                // Other loot from the chest is not collected and adds nothing to the count.
                if (item is HardItemConfig) item.Collect(amount, rarity);
            }
        }

        // A box holds keys to further boxes. The most expensive go first, since they hold keys to the cheaper ones.
        void UseUpKeys()
        {
            (CurrencyType Key, string Box)[] locks =
            [
                (CurrencyType.KeyLegendary, "legendary"), (CurrencyType.KeyRare, "rare"),
                (CurrencyType.KeyBasic, "basic"),
            ];
            foreach (var (key, box) in locks)
            {
                // Spend is both the test and the payment: it takes one key, or gives false when
                // none is left.
                for (var opened = 0; DataManager.Instance.Get<CurrencyData>().Spend(key, 1, Gift); opened++)
                {
                    // The limit is 10 * 400 = 4,000 boxes of a kind for one good; keys that keep
                    // replacing themselves would run past it.
                    Assert.True(opened < 10 * tries, $"The {box} boxes hold keys without end.");
                    OpenBox(box);
                }
            }
        }
    }

    private static int TakeAll(Stage stage)
    {
        var free = new FreeThings(stage);
        free.Arrive();
        return free.TakeAll();
    }

    private static int TakeAllAfter(Stage stage, double hours)
    {
        // With 0 hours this is a plain restart; with more, the world starts anew at the later
        // time.
        stage.SkipHours(hours);
        stage.RestartWorld();
        return TakeAll(stage);
    }

    /// <summary>The names of the buttons on the survival's card.</summary>
    private static List<string> ResetsAfterARun(Stage stage)
    {
        // Uses up the run without playing it, so that the card has resets to show.
        Survival.OnMissionStarted();
        stage.RestartWorld();
        UIMissionsController.instance.EnableMenu();
        stage.RunUntil(() => Scenes.Find<UI.Legacy.UIMissionDM>() is not null);
        return [.. Scenes.Find<UI.Legacy.UIMissionDM>()!.FindAllBelow<Button>().Select(button => button.Object.Name)];
    }

    private Stage Start(Profile profile, DateTimeOffset? now = null)
    {
        // Without a given time the clock of the boot stays as it is.
        var stage = Enter(
            boot => boot.Clock.UtcNow = now ?? boot.Clock.UtcNow, _folder.FullName, profile, Level, FreeThings.Prepare);
        new FreeThings(stage).Arrive();
        return stage;
    }
}
