/*
 * Exercises a RewardManager from the grant through to what the player sees. The tests hand rewards
 * to its silent methods or to its card methods and let Stage run the screens, so that what is
 * saved can be checked apart from what is shown. Where cards are dealt, icons fly to the counters
 * only after the claim. The tests of ad-free periods move Stage.Clock and may call
 * OnInitFinishedFor to repeat the check made at a start. The base class holds game time from the
 * beginning, yet Stage still moves the screens on.
 */
using Game.Meta.Shards;

namespace Grimhold.Tests;

public sealed class GrantTests : RewardTest
{
    private static PurchaseData Purchases => DataManager.Instance.Get<PurchaseData>();

    [Fact]
    public void A_grant_is_saved_then_dealt_as_cards_then_flown_to_its_counters()
    {
        // The same reward is granted again below. As it is owned by then, it turns into gems: 4350
        // in all, less 150 from the draw, leaves 4200, the "4.2K" on the second card.
        Rewards.SaveRewardSilently(Reward("NoAds-vip"), Gift);
        OfferDraws(("Loot-Gem_1", 50, 1));
        DataManager.Instance.Get<CoreGameplayDataContainer>().CurrentGameMode = GameMode.Hardcore;
        // The handler notes whether the card view is open at that moment; false proves that the
        // announcement comes before the cards.
        List<(int Count, bool HasCards)> announced = [];
        Rewards.OnUserRewarded += list => announced.Add((list.Count, Screens.IsOpen<IRewardCardsView>()));
        var (keys, gems) = (AddCounter("Currency-KeyBasic"), AddCounter("Loot-Gem_1"));

        var grant = Rewards.SaveRewardsWithCardView(
            [Reward("Currency-KeyBasic", 2), Reward("NoAds-vip"), Reward("Random-test", 3)], Gift);

        // No step has run since the call, so the balances are written before it hands back its
        // task. The gems are found under Story although Hardcore is being played.
        Assert.Equal((2, 4350), (Keys(), (int)Wallets.GetLoot(LootType.Gem_1, GameMode.Story)));
        Assert.Equal([(3, false)], announced);
        // The draw offers 50 gems and is granted three times, hence 150 on one card.
        Assert.Equal(["x2", "4.2K", "150"], Cards.Cards.Select(card => card._countTxt!.Text));
        Assert.InRange(Stage.RunUntil(() => Cards.CanClaim), 0.78, 0.84);
        Assert.Equal(0, FlyingIcons);

        ClaimCards();
        Stage.Await(grant);
        // Two keys fly as two icons, but 4200 and 150 gems as ten each: the number of icons does
        // not follow large amounts.
        Assert.Equal(2 + 10 + 10, FlyingIcons);
        var landing = Stage.RunUntil(() => !keys.WillReceive);
        // Both counters are released by the first landing at 1.5 seconds, although the last icon
        // is gone only two seconds later.
        Assert.False(gems.WillReceive);
        Assert.Equal(1.5, landing, 0.02);
        Assert.Equal(3.5, landing + Stage.RunUntil(() => FlyingIcons == 0), 0.02);
        Assert.Single(announced);
    }

    [Fact]
    public void A_second_grant_saves_at_once_and_deals_its_cards_after_the_first()
    {
        AddCounter("Currency-KeyBasic");
        var first = Rewards.SaveRewardWithCardView(Reward("Currency-KeyBasic", 2), Gift);
        var second = Rewards.SaveRewardWithCardView(Reward("Currency-KeyBasic", 3), Gift);
        // Both grants are saved at once, 2 + 3 = 5 keys, while the only card on the table still
        // belongs to the first.
        Assert.Equal((5, "x2"), (Keys(), Cards.Cards.Single()._countTxt!.Text));

        ClaimCards();
        Stage.Step(2);
        // The first task ends with its claim and does not wait for its two icons to land.
        Assert.Equal((true, false, 2), (first.IsCompleted, second.IsCompleted, FlyingIcons));
        Assert.Equal("x3", Cards.Cards.Single()._countTxt!.Text);

        ClaimCards();
        Stage.Await(second);
    }

    [Fact]
    public void The_loot_bar_keeps_its_amount_until_the_icons_land()
    {
        Give(LootType.Coin_1, 5);
        Stage.Run(0.5);
        var bar = LootBarsController.instance!.GetLootBarByLootType(LootType.Coin_1)!;

        Rewards.SaveRewardWithCardView(Reward("Loot-Coin_1", 900), Gift, showCards: false).Forget();
        // Just short of the 1.5 seconds after which icons land.
        Stage.Run(1.4);
        Assert.Equal("5", bar.amountText.Text);

        Stage.Run(2);
        Assert.Equal(("905", Vector3.One), (bar.amountText.Text, bar.lootImage.Transform.LocalScale));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_game_waits_until_the_cards_are_claimed_also_in_a_world_that_begins_under_them(bool isRestarted)
    {
        // Lifts the hold set by the base class. Otherwise time would stand still even if the cards
        // did not stop it.
        Time.Release(this);
        var grant = Rewards.SaveRewardsWithCardView([Reward("Loot-Gem_1"), Reward("Currency-KeyRare")], Gift, true);
        // The restart replaces the world while the cards are open, so the new one must begin
        // paused as well.
        if (isRestarted) Stage.RestartWorld();
        else Stage.Run(1);

        var start = Time.Now;
        Stage.Run(1);
        Assert.Equal(start, Time.Now);
        Assert.All(Cards.Cards, card => Assert.Equal((true, 1), (card.Object.IsActive, card.CanvasGroup.Alpha)));

        ClaimCards();
        Stage.Await(grant);
        Assert.False(Time.IsPaused);
    }

    [Fact]
    public void A_reward_that_fails_costs_no_other_and_not_the_announcement()
    {
        // The draw can only yield a loot type that does not exist, so this reward fails while it
        // is resolved.
        OfferDraws(("Loot-Gem_9", 1, 1));
        Wallets.OnLootValueIncreased += (_, _, _) => throw new InvalidOperationException("A listener broke");
        var announced = 0;
        Rewards.OnUserRewarded += _ => throw new InvalidOperationException("So did this one");
        // Subscribed after the handler that throws. A plain call of the event would stop at the
        // first exception, so the count reaches 1 only if handlers are called one by one.
        Rewards.OnUserRewarded += _ => announced++;
        foreach (var error in new[] { "Gem_9 not found", "A listener broke", "So did this" }) Stage.ExpectError(error);

        // The shards stand last, behind a null and two rewards that fail, so their balance of 4
        // proves that the loop goes on.
        Rewards.SaveRewardsSilently([null, Reward("Random-test"), Reward("Loot-Gem_1"), Reward("Shard-x", 4)], Gift);

        Assert.Equal((4, 1), (DataManager.Instance.Get<ShardsData>().GetShardBalance("x"), announced));
    }

    [Fact]
    public void A_store_purchase_without_cards_is_confirmed_by_a_message()
    {
        // An amount of 0 means ad-free for good, a number above 0 a count of days.
        var grant = Rewards.SaveRewardWithCardView(Reward("NoAds", 0), new(Placement.iap));
        Stage.Run(0.5);
        Assert.False(grant.IsCompleted);

        Stage.Press(((OneButtonPopupV2)Screens.GetScreen<IOneButtonPopup>()!).okayButton);

        Stage.Await(grant);
    }

    [Fact]
    public void A_period_without_ads_can_be_extended_and_made_permanent_but_not_shortened()
    {
        Rewards.SaveRewardsSilently([Reward("NoAds", 3)], Gift);
        Rewards.SaveRewardsSilently([Reward("NoAds", 3)], Gift);
        // The second period is added to the first, 3 + 3 = 6 days.
        Assert.Equal((true, true, 6), (Rewards.IsPremium, Rewards.IsLimitedPremium(), Purchases.NoAdsDaysLeft));

        Rewards.SaveRewardsSilently([Reward("NoAds", 0)], Gift);
        // Three days on top of the permanent purchase must not turn it back into a limited one.
        Rewards.SaveRewards([Reward("NoAds", 3)], Gift);

        Assert.Equal((true, false), (Rewards.IsPremium, Rewards.IsLimitedPremium()));
    }

    [Fact]
    public void A_reward_without_ads_outlasts_a_vip_period_that_hid_them_already()
    {
        TestGame.Setting<NoAdsVIPSubscriptionConfig>().Enabled = true;
        AdsController.instance.EnableRenewableVIP();
        Rewards.SaveRewardSilently(Reward("NoAds", 30), Gift);
        Stage.Clock.Advance(TimeSpan.FromDays(16));
        Stage.Step(2);

        // The 30 days count from the grant, not from the end of the VIP period: 30 - 16 = 14
        // remain.
        Assert.Equal((false, true, 14), (AdsController.instance.isVIP, Rewards.IsPremium, Purchases.NoAdsDaysLeft));
    }

    [Theory]
    [InlineData(1, false, true)]
    [InlineData(3, false, false)]
    [InlineData(3, true, true)]
    public void At_a_start_a_spent_period_ends_unless_it_was_also_bought_for_good(int days, bool forGood, bool isOn)
    {
        Rewards.SaveRewardSilently(Reward("NoAds", 3), Gift);
        // Written straight into the purchase data, so that the save holds both the period and the
        // permanent purchase when the start is repeated.
        if (forGood) Purchases.AddNonConsumable(Reward("NoAds", 0));
        Stage.Clock.Advance(TimeSpan.FromDays(days));

        Rewards.OnInitFinishedFor(DataManager.Instance);

        Assert.Equal((isOn, isOn), (Rewards.IsPremium, ZentarKit.IsPremium()));

        // The clock had been wrong: what was paid for still runs.
        Stage.Clock.Advance(TimeSpan.FromDays(1 - days));
        Rewards.OnInitFinishedFor(DataManager.Instance);
        // Whatever the case, the clock now stands one day after the grant, for instance 3 - 2 = 1,
        // so 2 of the 3 days remain. An expired period must therefore stay in the save.
        Assert.Equal((true, 2), (ZentarKit.IsPremium(), Purchases.NoAdsDaysLeft));
    }

    [Fact]
    public void A_period_without_ads_also_runs_on_a_device_that_has_only_received_the_save()
    {
        Rewards.SaveRewardSilently(Reward("NoAds", 3), Gift);
        // Switches only the kit off. The save keeps its period, from which the next start has to
        // restore the state.
        ZentarKit.DisablePremium();

        Rewards.OnInitFinishedFor(DataManager.Instance);

        Assert.True(Rewards.IsPremium);
    }

    [Theory]
    [InlineData(WeaponType.Bunny_Shooter)]
    [InlineData(WeaponType.Gun_Gold)]
    [InlineData(WeaponType.MicroSMG_Gold)]
    public void A_granted_weapon_stays_in_hand_until_the_bench_gives_the_next(WeaponType weapon)
    {
        NewUpgradeController.Instance.ForceUpgradeGroupLevel(NewUpgradeController.Instance.BenchUpgrades, 4);
        // Granted first, so that the second weapon has to replace another granted one in the hand.
        Rewards.SaveRewardSilently(new WeaponReward(WeaponType.Shotgun_Gold), Gift);
        Rewards.SaveRewardSilently(new WeaponReward(weapon), Gift);
        var bench = NewUpgradeController.Instance.BenchUpgrades.MainLevel;

        Stage.RestartWorld();
        Assert.Equal(weapon, WeaponsController.instance.currWeaponType);
        // A weapon that is owned already drops out of the final rewards and leaves nothing to
        // grant.
        Assert.Empty(Rewards.GetFinalRewards([new WeaponReward(weapon)]));

        // Counted from the level read after the grants, so that the bench really moves up by one.
        NewUpgradeController.Instance.ForceUpgradeGroupLevel(NewUpgradeController.Instance.BenchUpgrades, bench + 1);
        WeaponSelector.instance.Init();
        Assert.False(WeaponsController.instance.GetWeaponDataByType(WeaponSelector.instance.weaponType)!.IsPremium);
    }

    [Fact]
    public void Every_reward_but_no_ads_and_perks_has_a_picture_and_its_name_has_a_text()
    {
        // Names with an identifier of their own choosing, added by hand to those the reward types
        // list themselves.
        string[] openEnded = ["Shard-x", "Skin-x", "Hat-999", "LootBox-x", "Random-basic"];
        var names = Enum.GetValues<RewardType>().Except([RewardType.None, RewardType.NoAds, RewardType.RogueliteBuff])
            .SelectMany(type => RewardUtil.Create(type)!.GetAllPossibleCombinedIds());

        Assert.All(names.Concat(openEnded), name => Assert.NotNull(Reward(name).GetSpriteForReward()));
        Assert.Null(Reward("NoAds").GetSpriteForReward());
        // A missing picture is accepted silently for NoAds but reported for a perk, so the error
        // has to be announced before the call.
        Stage.ExpectError("It has no picture");
        Assert.Null(Reward("RogueliteBuff-Speed").GetSpriteForReward());
        Assert.All(
            RewardableContainer.Shared.Rewardables.Select(look => look.RewardCardNameLocKey).Except([""]),
            key => Assert.True(LocaHelper.HasKey(key), key));
    }
}
