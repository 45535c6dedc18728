/*
 * Checks the offers of the shop that come back with time: the ladder of free gems, the daisy
 * chain, the daily packs, and the badges and links that point to them. Each test boots its own
 * stage with Enter, most of them changing settings or stored values in its callback, and moves the
 * clock with SkipHours. Ladder and Shelves are the controllers under test, called directly or
 * through the buttons of the shop. Claim turns one step of the ladder into the number of gems it
 * paid.
 */
using Meta.DaisyChain.Data;
using static Grimhold.Economy.LootType;

namespace Grimhold.Tests;

public sealed class DailyOfferTests
{
    private static ShopAdGemsController Ladder => ShopAdGemsController.instance;

    private static ShopResourcesController Shelves => ShopResourcesController.instance;

    /// <summary>
    /// The 0 that ends each row is a claim too many, which proves that the ladder is used up. Fixed
    /// gems replace the amounts but keep the four steps, unless ads are switched off, which leaves
    /// one.
    /// </summary>
    [Theory]
    [InlineData(false, 0, false, new[] { 5, 10, 15, 25, 0 })]
    [InlineData(true, 0, false, new[] { 7, 8, 0 })]
    [InlineData(false, 20, false, new[] { 20, 20, 20, 20, 0 })]
    [InlineData(false, 20, true, new[] { 20, 0 })]
    public void The_free_gems_are_claimed_step_by_step_and_return_the_next_day(
        bool isDaisy, int fixedGems, bool hasNoAds, int[] claims)
    {
        using var stage = Enter(_ =>
        {
            (Setting<DaisyChainConfig>().IsEnabled, Setting<DaisyChainConfig>().GemAmounts) = (isDaisy, [7, 8]);
            Setting<GemsRVConfig>().RegularFreeGems = fixedGems;
        });
        if (hasNoAds) AdsController.instance.EnableNoAdsSimple();

        // Claims as often as the row is long, in order, since ToArray runs the query once.
        Assert.Equal(claims, claims.Select(_ => Claim()).ToArray());
        stage.RestartWorld();
        // A restart within the same day must not refill the ladder.
        Assert.Equal(0, Claim());

        stage.SkipHours(24);
        Assert.Equal(claims[0], Claim());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_next_step_is_claimed_by_a_tap_right_after_the_last_or_after_its_video(bool isVip)
    {
        using var stage = Enter();
        if (isVip) AdsController.instance.EnableNoAdsVIP();
        var claim = stage.OpenShop().FindBelow<ShopFreeGemsView>()!.claimButton;

        for (var tap = 0; tap < 3; tap++)
        {
            claim.Purchase();
            if (isVip) stage.Run(0.3);
            else stage.WatchAd();
        }

        Assert.Equal(3, Ladder.currCollectsCount);
    }

    [Fact]
    public void A_video_that_outlasts_the_day_pays_the_step_that_it_was_watched_for()
    {
        using var stage = Enter();
        // Takes the first step, worth 5, so that the video below is watched for the second, worth
        // 10.
        Ladder.Collect();
        var gems = Owned(Gem_1);

        stage.OpenShop().FindBelow<ShopFreeGemsView>()!.claimButton.Purchase();
        stage.RunUntil(() => Scenes.Find<AdOverlay>() is not null);
        stage.SkipHours(24);
        stage.WatchAd();

        // The video pays the 10 it was started for. The new day's ladder stays at 0, so its first
        // step is not used up by it.
        Assert.Equal((gems + 10, 0), (Owned(Gem_1), Ladder.currCollectsCount));
    }

    /// <summary>
    /// The first reset lies an hour ahead and the others follow at a fixed distance. With 720
    /// minutes they fall at 1, 13, 25 and 37 hours, so after 30 hours 7 are left. Zero or a
    /// negative setting counts as 720 as well.
    /// </summary>
    [Theory]
    [InlineData(720, 30, 7)]
    [InlineData(720, 0.5, 0.5)]
    [InlineData(0, 30, 7)]
    [InlineData(-5, 13.5, 11.5)]
    public void The_daisy_chain_keeps_to_its_grid_through_an_absence(int minutes, double hoursAway, double hoursLeft)
    {
        using var stage = Enter(_ => Setting<DaisyChainConfig>().ResetMinutes = minutes);
        var (chain, clock) = (DataManager.Instance.Get<DaisyChainDataContainer>(), Service<ITimeProvider>());
        chain.SaveNextReset(clock.Instant.AddHours(1));

        stage.SkipHours(hoursAway);

        Assert.Equal(hoursLeft, (chain.GetNextResetDateTime(clock) - clock.Instant).TotalHours, 0.01);
        Assert.Equal(hoursLeft, (chain.GetResetDateTime(clock) - clock.Instant).TotalHours, 0.01);
    }

    [Fact]
    public void A_daily_pack_is_sold_once_until_local_midnight_even_if_it_is_pressed_twice_while_gems_are_short()
    {
        // At 13 hours from UTC, local midnight is far from midnight in UTC, so a mix-up of the two
        // would show.
        using var stage = Enter(started => started.Clock.Zone =
            TimeZoneInfo.CreateCustomTimeZone("Far", TimeSpan.FromHours(13), "Far", "Far"));
        Shelves.shopResourcesShelfItems = [new() { usesTimer = true, price = 10 }];
        var coins = new ShopResourcesWorldData.ShopResourcesData { lootType = Coin_1, amounts = [new(7)] };

        // Both sales begin without any gems and stay open until the gems arrive.
        Task<bool>[] sales = [Shelves.Sell(coins, 0), Shelves.Sell(coins, 0)];
        Give(Gem_1, 100);
        Service<UIManager>().Close<INoGemsScreen>();
        Assert.Equal([true, false], sales.Select(sale => stage.Await(sale)));
        // One price of 10 and one pack of 7, although both sales could have been paid for.
        Assert.Equal((90, 7), (Owned(Gem_1), Owned(Coin_1)));

        stage.RestartWorld();
        // Goes to 0.1 hours before local midnight; the next skip of 0.2 ends 0.1 hours after it.
        stage.SkipHours(24 - Time.Device.GetLocalNow().TimeOfDay.TotalHours - 0.1);
        Assert.False(stage.Await(Shelves.Sell(coins, 0)));

        stage.SkipHours(0.2);
        Assert.True(stage.Await(Shelves.Sell(coins, 0)));
    }

    [Fact]
    public void An_unknown_name_among_the_days_claims_is_skipped()
    {
        // "Mud_9" is no loot type, and "7" is a trap because the usual enum parsing accepts
        // numbers. The text is stored during boot, before the claims are asked for.
        using var stage = Enter(_ => Prefs.SetString("claimedLootTypesToday", "Coin_1 Mud_9 7 Brick_1"));

        // The strict comparison also fails on a type too many; the order does not matter.
        Assert.Equivalent(new[] { Coin_1, Brick_1 }, LootUtility.LootTypes.Where(Shelves.IsLootTypeClaimedToday), true);
    }

    [Fact]
    public void The_badge_goes_out_with_the_last_daily_pack()
    {
        using var stage = Enter(level: 2);
        var badge = Scenes.Find<ShopMenuButton>()!.UINotif;

        foreach (var packs in ShopResourcesController.Stock)
        {
            stage.Run(1.1);
            Assert.True(badge.IsLit);
            // Sells the first pack of each kind. The badge must stay lit until the last kind is
            // sold.
            stage.Await(Shelves.Sell(packs, 0));
        }

        stage.Run(1.1);
        Assert.False(badge.IsLit);
    }

    [Theory]
    [InlineData(true, 1, true)]
    [InlineData(true, 2, false)]
    [InlineData(false, 1, false)]
    public void A_zone_links_to_the_shop_until_it_has_what_the_shop_sells(bool isOn, int fromWorld, bool isShown)
    {
        using var stage = Enter(_ =>
        {
            Setting<DoorOpeningHelperConfig>().enableLinkToShop = isOn;
            Setting<DoorOpeningHelperConfig>().startAtWorld = fromWorld;
        });
        var sign = Current.FindBelow<ReqLootVisual>()!;
        var price = new LootDropArea.ReqLootData { lootType = Coin_1, reqAmount = 5 };

        // The zone asks for coins, which the shop sells, and for a medal, which it does not.
        sign.SetData([price, new() { lootType = HelperMedal_1, reqAmount = 1 }]);
        Assert.Equal(isShown, sign.goToShopHelper!.Object.IsActiveSelf);

        // The coins are now complete at 5 of 5. The medal is still missing, but the link has to
        // go.
        price.currAmount = 5;
        sign.UpdateReqLootVisual(price);
        Assert.False(sign.goToShopHelper.Object.IsActiveSelf);
    }

    [Fact]
    public void The_stores_tab_has_a_badge_until_the_last_free_gems_are_claimed()
    {
        using var stage = Enter(_ =>
            (Setting<DaisyChainConfig>().IsEnabled, Setting<DaisyChainConfig>().GemAmounts) = (true, [7, 8]));
        ShopMenuController.instance.OpenShop(ShopSubMenu.Store, 1);
        stage.RunUntil(() => Scenes.Find<UINotificParent>() is not null);
        var badge = Scenes.Find<UINotificParent>()!.myUINotific;

        // Two amounts mean two claims, so the badge is lit before each of them and dark at the
        // third look. The claim after that finds nothing left.
        foreach (var isLit in new[] { true, true, false })
        {
            stage.Step(2);
            Assert.Equal(isLit, badge.IsLit);
            Claim();
        }
    }

    /// <summary>
    /// Returns 0 when there is nothing to collect, since it compares the gems owned before and
    /// after.
    /// </summary>
    private static int Claim()
    {
        var before = Owned(Gem_1);
        Ladder.Collect();
        return Owned(Gem_1) - before;
    }
}
