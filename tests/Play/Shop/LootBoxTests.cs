/*
 * Plays the loot boxes of the base shop as a player would: a test sets the box and its prices with
 * Offer, opens the card, presses its buttons and then counts medals, gems and open screens. xUnit
 * makes a new object of the class for each case, so _stage begins a fresh game every time and
 * Dispose ends it. The configuration tables are shared state that Start fills; tests that need
 * other terms replace them before they open the card. Medals are the usual measure of opened
 * boxes, because a box from Offer pays exactly five.
 */
using Game.Util.MobileNotification.Android;
using Meta.LootBox;
using Meta.Probabilties;

namespace Grimhold.Tests;

public sealed class LootBoxTests : IDisposable
{
    /// <summary>
    /// The weights stand in the order of reward_ids, so the draw medal yields medals alone (4 to
    /// 0), while mix yields a coin in one of four draws on average (3 to 1). The drop rates
    /// expected further down are worked out from these numbers.
    /// </summary>
    private const string Packages = """
        {
          "reward_ids": ["Loot-HelperMedal_1", "Loot-Coin_1"],
          "multipliers": [1, 1],
          "draw_configs": [
            { "random_draw_id": "medal", "weights": [4, 0] }, { "random_draw_id": "mix", "weights": [3, 1] }
          ]
        }
        """;

    /// <summary>
    /// Not readonly, because the test of the killed game disposes it and starts another from a
    /// saved folder; Dispose then ends whichever stage is current.
    /// </summary>
    private Stage _stage = Start();

    private static LootBoxConfigDeserialized Tables => Setting<LootBoxConfiguration>().GetDeserialized();

    private static int Medals => Owned(LootType.HelperMedal_1);

    private static UIManager Ui => Service<UIManager>();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void The_free_box_comes_first_then_the_video_and_then_a_countdown_to_the_sooner_of_them()
    {
        Offer(freeHours: 4, videoHours: 3, "Loot,Gem_1,300");
        _stage.DropSkipIts();
        var card = OpenCard();
        Assert.Equal("Free", ButtonsOf(card));

        _stage.Press(card._freeButton);
        _stage.OpenBoxAndClaim();
        Assert.Equal(("Video,Loot", 5), (ButtonsOf(card), Medals));
        Assert.Contains(Notices.Planned, notice => notice.Body.Contains(LocaHelper.GetText("reward_box_basic")));

        _stage.Run(0.5);
        _stage.Press(card.rvButton);
        _stage.WatchAd();
        _stage.OpenBoxAndClaim();
        Assert.Equal(("Loot", 10), (ButtonsOf(card), Medals));
        // The 3 hours of the video end before the 4 of the free box, so the countdown runs to the
        // video. Seconds are left out of the check because some play time has already passed.
        Assert.StartsWith("02:59:", card._countdownView._text.Text);

        // Three hours bring back the video, while the free box still lacks almost one. The further
        // hour completes its 4, and the free button then takes the place of the other two.
        _stage.SkipHours(3);
        _stage.Run(0.5);
        Assert.Equal("Video,Loot", ButtonsOf(card));

        _stage.SkipHours(1);
        _stage.Run(0.5);
        Assert.Equal("Free", ButtonsOf(card));
    }

    [Fact]
    public void The_reminder_of_a_free_box_comes_back_with_its_account_and_follows_the_language()
    {
        Offer(freeHours: 4, videoHours: -1);
        _stage.Press(OpenCard()._freeButton);
        _stage.OpenBoxAndClaim();

        // Removes what the claim has planned, so a reminder found after the reload must have been
        // planned by the reload itself.
        INotificationHandler.Instance.ClearAll();
        _stage.Await(ApplicationState.ReloadGameAsync());
        _stage.Run(3);
        Assert.Equal(LocaHelper.GetText("notification_lootbox_title"), Reminder()?.Title);

        // The expected title is looked up again after the switch, so a notice that kept its
        // earlier text would fail.
        Localization.SetLanguage("DE");
        Assert.Equal(LocaHelper.GetText("notification_lootbox_title"), Reminder()?.Title);

        // Without the base there is no box to claim.
        Setting<BaseDefenceConfig>().IsEnabled = false;
        _stage.Await(ApplicationState.ReloadGameAsync());
        _stage.Run(3);
        Assert.Null(Reminder());
        Setting<BaseDefenceConfig>().IsEnabled = true;
        _stage.Await(ApplicationState.ReloadGameAsync());
        _stage.Run(3);

        // What falls due is told, although all is planned again.
        _stage.SkipHours(5);
        _stage.Step();
        Localization.SetLanguage("EN");
        Assert.NotNull(Reminder());

        // Searches planned and shown notices together, so it does not matter whether the reminder
        // has fallen due. SingleOrDefault gives null for none and throws for two, which also
        // catches a reminder planned twice.
        static Notice? Reminder() => Notices.Planned.Concat(Notices.Shown).SingleOrDefault(notice =>
            notice.Id == AndroidNotificationHandler.NumericId(LootboxNotificationHandler.GetNotificationKey("basic")));
    }

    /// <summary>
    /// A KeyBasic is asked for when it is the first key listed; with KeyRare listed before it, the
    /// same key is passed over and gems are asked for. Gems are shown even to a player who has
    /// none. Coins come up where there is no gem price and 600 cover the 500; with 100 the card
    /// shows no button at all.
    /// </summary>
    [Theory]
    [InlineData("Currency,KeyBasic,1 Loot,Gem_1,300 Loot,Coin_1,500", 1, 600, "KeyBasic")]
    [InlineData("Currency,KeyBasic,1 Loot,Gem_1,300 Loot,Coin_1,500", 0, 600, "Gem_1")]
    [InlineData("Currency,KeyBasic,1 Currency,KeyRare,1 Loot,Gem_1,300", 1, 0, "KeyBasic")]
    [InlineData("Currency,KeyRare,1 Currency,KeyBasic,1 Loot,Gem_1,300", 1, 0, "Gem_1")]
    [InlineData("Currency,KeyBasic,1 Loot,Coin_1,500", 0, 600, "Coin_1")]
    [InlineData("Currency,KeyBasic,1 Loot,Coin_1,500", 0, 100, "")]
    public void A_card_asks_for_a_key_if_the_player_has_one_then_for_gems_and_then_for_what_he_can_pay(
        string prices, int keys, int coins, string shown)
    {
        Offer(freeHours: 0, videoHours: -1, prices.Split(' '));
        var card = OpenCard();

        // Keys and coins arrive while the card is open, so it has to follow the wallet without
        // being opened again.
        DataManager.Instance.Get<CurrencyData>().Add(CurrencyType.KeyBasic, keys, Gift);
        Give(LootType.Coin_1, coins);

        var buttons = card._purchaseOptionsHandler.FindAllBelow<PurchaseButton>();
        Assert.Equal(shown, string.Join(',', buttons.Select(button => button.PurchaseOption.Identifier)));
    }

    /// <summary>
    /// With two keys the press 0.7 seconds after the first claim still opens a box, so the delay
    /// applies when the price changes to gems, not between boxes. After the last box a press at 0.7
    /// seconds spends nothing, and one about 1.3 seconds after the claim spends the 300 gems.
    /// </summary>
    [Theory]
    [InlineData(4, 0, 1)]
    [InlineData(0, 2, 2)]
    public void Who_taps_on_after_the_free_box_or_his_last_key_has_time_to_see_the_price_in_gems(
        float freeHours, int keys, int boxes)
    {
        Offer(freeHours, videoHours: -1, "Currency,KeyBasic,1", "Loot,Gem_1,300");
        DataManager.Instance.Get<CurrencyData>().Add(CurrencyType.KeyBasic, keys, Gift);
        Give(LootType.Gem_1, 300);
        // Keeps the point on the screen and not the button, because another button takes over that
        // place once the free box or the last key is gone.
        var place = OpenCard()._freeButton.Object.Parent!.FindBelow<Button>()!.Rect.ScreenBox.Center;
        for (var box = 0; box < boxes; box++)
        {
            _stage.Press(place);
            _stage.OpenBoxAndClaim(place);
            _stage.Run(0.7);
        }

        _stage.Press(place);
        Assert.Equal((5 * boxes, 300), (Medals, Owned(LootType.Gem_1)));

        _stage.Run(0.6);
        _stage.Press(place);
        Assert.Equal(0, Owned(LootType.Gem_1));
    }

    [Fact]
    public void The_last_key_buys_a_box_although_its_button_vanishes_with_it()
    {
        Offer(freeHours: 0, videoHours: -1, "Currency,KeyBasic,1", "Loot,Gem_1,300");
        DataManager.Instance.Get<CurrencyData>().Add(CurrencyType.KeyBasic, 1, Gift);
        var card = OpenCard();

        // Paying takes away the key, and with it the reason to show the pressed button. The box
        // must open all the same, and the gem price is what remains.
        _stage.Press(card.FindBelow<PurchaseButtonCurrency>()!);
        _stage.OpenBoxAndClaim();

        Assert.Equal(("Loot", 5), (ButtonsOf(card), Medals));
    }

    [Fact]
    public void The_boxes_of_one_grant_open_one_after_the_other_and_never_over_the_cards()
    {
        var isCovered = false;
        // The flag gathers over all openings, so a single overlap with the reward cards is
        // remembered even if it has passed by the end.
        Ui.AddEventForScreen<ILootBoxView>(OnScreenEvent.Opening, () => isCovered |= Ui.IsOpen<IRewardCardsView>());

        // The tables describe just the box basic. The box odd has no entry, yet 15 medals from
        // three boxes mean that it has to pay five as well.
        Service<RewardManager>().SaveRewardsSilently(
            [new LootBoxReward("basic", 2), new LootBoxReward("odd", 1)], Gift);
        for (var box = 0; box < 3; box++) _stage.OpenBoxAndClaim();
        _stage.Run(0.5);

        Assert.Equal((15, false, false, false), (Medals, isCovered, Ui.IsOpen<ILootBoxView>(), Time.IsPaused));
    }

    [Fact]
    public void A_box_of_the_shop_waits_for_one_that_has_arrived_during_its_video()
    {
        Offer(freeHours: -1, videoHours: 3);
        _stage.DropSkipIts();
        _stage.Press(OpenCard().rvButton);
        // This box arrives before the video for the shop's own box has been watched. Both pay
        // five, so ten medals show that neither has displaced the other.
        Service<RewardManager>().SaveRewardsSilently([new LootBoxReward("basic", 1)], Gift);
        _stage.WatchAd();

        for (var box = 0; box < 2; box++) _stage.OpenBoxAndClaim();

        Assert.Equal(10, Medals);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Boxes_that_wait_are_neither_lost_nor_doubled_by_a_restart_or_a_reload(bool isReload)
    {
        Service<RewardManager>().SaveRewardsSilently([new LootBoxReward("basic", 3)], Gift);
        _stage.OpenBoxAndClaim();
        _stage.Run(0.5);

        if (isReload) _stage.Await(ApplicationState.ReloadGameAsync());
        else GameController.instance.Restart();
        _stage.Run(3);
        // The pause shows that a waiting box has opened by itself. The total must come to 3 x 5 =
        // 15; a lost box would leave 10.
        Assert.True(Time.IsPaused);
        for (var box = 0; box < 2; box++) _stage.OpenBoxAndClaim();
        _stage.Run(1);

        Assert.Equal((15, false), (Medals, Ui.IsOpen<ILootBoxView>()));
    }

    /// <summary>
    /// KilledGame gathers user folders in the course of one purchase, and each is then started as a
    /// game of its own. Payment and box must agree in all of them: five medals if the box was
    /// taken, none if it was not. With 0 hours the box costs gems, with 4 it is free.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(4)]
    public void A_box_comes_exactly_once_wherever_the_game_is_killed(float freeHours)
    {
        const int price = 40;
        using var killed = new KilledGame();
        Offer(freeHours, videoHours: -1, $"Loot,Gem_1,{price}");
        Give(LootType.Gem_1, price);
        _stage.Suspend(TimeSpan.Zero);
        var card = OpenCard();
        // The first folder shows the state before the press. It must already hold the 40 gems,
        // since having fewer than the price counts as taken below.
        killed.KillNow(_stage);

        _stage.Press(card._freeButton.Object.Parent!.FindBelow<Button>()!);
        killed.KillDuring(_stage, seconds: 0.8);
        _stage.Press(Screen.Size / 2);
        killed.KillDuring(_stage, seconds: 2.5);

        var found = new List<(bool IsTaken, int Medals)>();
        foreach (var folder in killed.Folders)
        {
            _stage.Dispose();
            _stage = Start(folder);
            // Start sets terms without a free box, so the cooldown has to be restored before the
            // card is asked. Prices are left out because nothing is bought here.
            Offer(freeHours, videoHours: -1);
            _stage.Run(1);
            // A box that was taken but not claimed opens again after the start; it has to be
            // claimed before the medals are counted.
            if (Ui.IsOpen<ILootBoxView>()) _stage.OpenBoxAndClaim();
            var isTaken = freeHours > 0 ? !OpenCard().CanGetForFree() : Owned(LootType.Gem_1) < price;
            found.Add((isTaken, Medals));
        }

        Assert.All(found, box => Assert.Equal(box.IsTaken ? 5 : 0, box.Medals));
        // Makes sure that the folders span the purchase. If all lay on one side of it, the check
        // above would prove little.
        Assert.Equal((false, true), (found[0].IsTaken, found[^1].IsTaken));
    }

    [Fact]
    public void A_box_for_a_video_opens_for_nothing_else_and_may_hold_only_what_is_guaranteed()
    {
        _stage.DropSkipIts();
        var isSaved = false;
        var properties = new LootBoxViewProperties(
            new("basic", 1), Gift, AdsPlacementType.ShopShardLootbox, onRewardsSaved: () => isSaved = true,
            useOnlyGuaranteedRewards: true)
        {
            RewardedOnly = true,
            GuaranteedRewards = [new LootReward(LootType.HelperMedal_1, 2)],
        };
        var screen = (LootBoxScreen)Ui.Open<ILootBoxView>(properties)!;
        _stage.Run(0.5);

        // With RewardedOnly a tap on the screen must not open the box, so the medals stay at 0
        // until the video has been watched.
        _stage.Press(Screen.Size / 2);
        _stage.Run(2);
        Assert.Equal(0, Medals);

        _stage.Press(screen._rewardedOpenButton);
        _stage.WatchAd();
        _stage.OpenBoxAndClaim();
        _stage.RunUntil(() => isSaved);
        // Two medals and not five: useOnlyGuaranteedRewards leaves out the draws of the configured
        // box.
        Assert.Equal(2, Medals);
    }

    [Fact]
    public void The_stated_drop_rates_are_the_real_ones()
    {
        // A draw takes its package, least and greatest amount, and chance. On average the first
        // gives 2 x 0.5 = 1 piece, the second 2 and the third 1, so 4 in all. A quarter of the 3
        // from mix are coins: 0.75 / 4 = 18.75%, and medals make up the other 81.25%.
        var box = Box(0, -1, new("mix", 1, 3, 0.5f), new("mix", 2, 2, 1), new("medal", 1, 1, 1));
        Tables.LootBoxConfigDatas = new([box]);
        var rates = _stage.OpenShop(ShopSubMenu.Base).FindBelow<OpenLootboxesProbabilitiesButton>()!;

        // The second opening must not add to the first.
        rates.Select();
        Ui.Close<IProbabilitiesScreen>();
        _stage.Run(0.5);
        rates.Select();
        var sections = Scenes.FindAll<ProbabilityCategoryView>();
        Assert.Equal(3, sections.Count);
        var items = sections[0].FindAllBelow<ProbabilityItemView>();
        Assert.Equal(["18.75%", "81.25%"], items.Select(item => item.chanceLabel.Text));

        var drawn = Service<RewardManager>()
            .GetFinalRewards(Enumerable.Range(0, 3000).SelectMany(_ => box.GetRandomRewards()));
        var coins = drawn.Where(reward => reward.IsIdentifiedBy(RewardIdentifier.Of(LootType.Coin_1)));
        // Compares amounts and not numbers of draws, as the stated rates do. 3000 boxes give about
        // 12000 pieces, and chance may move the share between 0.1725 and 0.2025.
        Assert.Equal(0.1875, (double)coins.Sum(coin => coin.Amount) / drawn.Sum(reward => reward.Amount), 0.015);
    }

    [Fact]
    public void Shards_of_a_finished_unit_come_no_more_and_are_not_listed()
    {
        const string unit = "BarricadeBasic";
        // The shard takes the place of the coin, so one piece of mix shows 25% for it and 75% for
        // the medal. At the unit's highest level its weight must go as well, which leaves the
        // medal with 100%.
        Setting<RandomRewardConfiguration>().GetDeserialized().RandomRewardConfigData =
            Json.Read<RandomRewardConfigData>(Packages.Replace("Loot-Coin_1", $"Shard-{unit}"));
        Tables.LootBoxConfigDatas = new([Box(0, -1, new LootBoxConfigData.RandomDrawRewardConfig("mix", 1, 1, 1))]);
        Assert.Equal("25.00% 75.00%", Rates());

        BaseDefence.Save.SetUpgradeLevel(unit, (uint)BaseDefence.Tables.GetMaxLevel(unit));
        Assert.Equal("100.00%", Rates());

        string Rates()
        {
            _stage.OpenShop(ShopSubMenu.Base).FindBelow<OpenLootboxesProbabilitiesButton>()!.Select();
            var items = Scenes.FindAll<ProbabilityCategoryView>()[0].FindAllBelow<ProbabilityItemView>();
            var rates = string.Join(' ', items.Select(item => item.chanceLabel.Text));
            Ui.Close<IProbabilitiesScreen>();
            _stage.Run(0.5);
            return rates;
        }
    }

    [Fact]
    public void A_sheet_of_prices_is_grouped_by_box_and_loses_what_cannot_be_read()
    {
        string[] sheet =
        [
            "id,type,with,cost", ",Loot,Gem_1,5", "a,Currency,KeyBasic,1", "a,Free", "b,Loot,Gem_1,none",
            "c,Loot,Coin_1,9", ",Mud",
        ];

        // Two rows name a, yet three options are expected for it, so a row that does not name it
        // has to count there too. The one row of b has a cost that is no number, and b yields no
        // box at all.
        var boxes = PurchaseConfigurationCsvConverter.ConvertInternal(sheet.Select(row => row.Split(',')));

        Assert.Equal([("a", 3), ("c", 1)], boxes.Select(box => (box.Identifier, box.PurchaseOptions.Count)));
    }

    private static Stage Start(string? folder = null) => Enter(
        _ =>
        {
            Setting<BaseDefenceConfig>().IsEnabled = true;
            Setting<RandomRewardConfiguration>().GetDeserialized().RandomRewardConfigData =
                Json.Read<RandomRewardConfigData>(Packages);
            Offer(freeHours: 0, videoHours: -1);
        },
        folder, save: ShopPlay.FinishBaseTutorial);

    private static LootBoxConfigData Box(
        float freeHours, float videoHours, params LootBoxConfigData.RandomDrawRewardConfig[] draws) =>
        new() { Identifier = "basic", FreeCooldownHrs = freeHours, RvCooldownHrs = videoHours, _randomRewards = draws };

    /// <summary>One box, which holds five medals.</summary>
    private static void Offer(float freeHours, float videoHours, params string[] prices)
    {
        // The second draw has the chance -1 and must add nothing; its nine pieces would upset the
        // medal counts at once.
        Tables.LootBoxConfigDatas = new([Box(freeHours, videoHours, new("medal", 5, 5, 1), new("mix", 9, 9, -1))]);
        // The empty row takes the place of the heading with which a sheet begins.
        Tables.LootboxPurchaseConfiguration =
            PurchaseConfigurationCsvConverter.ConvertInternal([[], .. prices.Select(row => $"basic,{row}".Split(','))]);
    }

    /// <summary>
    /// Joins the names in the order in which the buttons are found, so one string checks both which
    /// are offered and their sequence.
    /// </summary>
    private static string ButtonsOf(ShopLootBoxCard card) => string.Join(
        ',', card._freeButton.Object.Parent!.FindAllBelow<Button>().Select(button => button.Object.Name));

    private ShopLootBoxCard OpenCard() => _stage.OpenShop(ShopSubMenu.Base).SkipItsAlternativeLootboxCard;
}
