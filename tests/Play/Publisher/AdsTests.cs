/*
 * Checks when ads are shown, refused or replaced by a free reward, and how purchases that end the
 * ads begin, expire and return. ZKAdsManager shows the ads and AdsController holds what the player
 * has bought; HouseAds and TestStore play the ad network and the store, with answers that a test
 * can set. Results are read from the returned task, from callbacks or from the signals that
 * Signals collects. Values that matter at the start of the game are set in the action passed to
 * Open, later ones on the running game.
 */
using static Grimhold.Publisher.AdsController.NoAdsSource;
using static Grimhold.Tests.Till;

namespace Grimhold.Tests;

public sealed class AdsTests
{
    private const AdsPlacementType Wheel = AdsPlacementType.LuckyWheel;

    /// <summary>
    /// A property and not a field, so each use asks for the current instance and none is kept from
    /// an earlier stage.
    /// </summary>
    private static ZKAdsManager Ads => ZKAdsManager.Instance;

    private static AdsController Entitlement => AdsController.instance;

    [Fact]
    public void A_vip_is_rewarded_within_the_call_and_the_sdk_is_not_asked()
    {
        using var stage = Open();
        Entitlement.EnableNoAdsVIP();
        // Collected from here on, so the signals hold only what the video itself causes.
        var signals = Signals();
        var video = Ads.ShowRewardedAsync(Wheel);

        Assert.Equal(
            [
                new RewardedAvailabilityChangedSignal(false), new AdShowSignal(AdType.Rewarded, Wheel),
                new AdResultSignal(AdType.Rewarded, Wheel, AdResult.Completed),
            ],
            signals);
        // No frame has run since the call, so the reward came within it. The count of 0 below
        // shows that it is not recorded as a watched video.
        Assert.True(video.IsCompletedSuccessfully);
        Assert.Equal(AdResult.Completed, video.Result.Result);
        Assert.Equal(0, AnalyticsStorageHelper.Instance.RewardedVideoCount);
    }

    [Theory]
    [InlineData(true, AdResult.Skipped, 0)]
    [InlineData(false, AdResult.Completed, 1)]
    public void A_player_without_forced_ads_still_watches_videos_in_a_paused_game(
        bool closesEarly, AdResult result, uint counted)
    {
        using var stage = Open();
        Entitlement.EnableNoAdsSimple();
        var video = Ads.ShowRewardedAsync(Wheel);

        // The banner's result is no result of the video.
        Ads.HideBanner();
        // The video is still open after 2.5 seconds. The game is paused meanwhile, and no second
        // video is on offer.
        stage.Run(2.5);
        Assert.Equal((false, true, false), (video.IsCompleted, Time.IsPaused, Ads.RewardedAvailable.CurrentValue));
        if (closesEarly) stage.CloseAdEarly();
        else stage.Run(0.6);

        Assert.Equal((result, counted), (stage.Await(video, limit: 0.1).Result, Entitlement.rwsCounter));
        Assert.Equal((false, true), (Time.IsPaused, Ads.RewardedAvailable.CurrentValue));
    }

    [Fact]
    public void An_interstitial_is_refused_for_the_first_of_its_conditions_that_fails()
    {
        using var stage = Open(() =>
        {
            // Both graces count from the start, so they are set before the game runs. They are 100
            // and 200 seconds.
            ZentarKit.GetItemOrDefault<GameAdsConfiguration>().ShowInters = false;
            var graces = ZentarKit.GetItemOrDefault<CustomAdsConfig>();
            (graces.FirstOpenFsGrace, graces.FsGracePerSession) = (100, 200);
        });
        var (rules, sdk) = (ConfigManager.Instance.Get<GameAdsConfiguration>(), HouseAds.Instance);
        (rules.MinimumLevelToShowAds, sdk.Answer, sdk.Interstitial.HasFill) = (1, AdAnswer.ClosedEarly, false);
        ZentarKit.EnablePremium();
        Ads.SetSkipitToInterstitialCooldown();
        var signals = Signals();

        (string Reason, Action Mend)[] conditions =
        [
            ("is premium", ZentarKit.DisablePremium),
            ("fs disabled", () => rules.ShowInters = true),
            ("current level below minimum", () => DataManager.Instance.Get<ProgressData>().SetLevel(GameMode.Story, 2)),
            ("fs not available", () => sdk.Interstitial.HasFill = true),
            ("zk fs conditions are not met", () => stage.Step(dt: HouseAds.InterstitialPause + 1)),
            ("first open grace", () => stage.Suspend(TimeSpan.FromSeconds(100))),
            ("session fs grace", () => stage.Suspend(TimeSpan.FromSeconds(100))),
        ];
        foreach (var (reason, mend) in conditions)
        {
            Ads.ShowInterstitial(shown => Assert.False(shown), Wheel);
            Assert.StartsWith("[AdManager FS Condition Fail] " + reason, stage.Lines[^1].Text);
            mend();
        }

        // With all conditions met the ad is shown, and a null callback is allowed. The network
        // answers that it was closed early, yet an interstitial counts as completed: it has no
        // reward to lose.
        Ads.ShowInterstitial(null, Wheel);
        Assert.Equal(
            [.. Enumerable.Repeat(AdResult.Failed, 7), AdResult.Completed],
            signals.OfType<AdResultSignal>().Select(signal => signal.Result));
    }

    /// <summary>
    /// A VIP product keeps its own reason even when any purchase ends the ads, and is not announced
    /// a second time as Simple. Keys end the ads only through that setting.
    /// </summary>
    [Theory]
    [InlineData(NoAdsProducts.Simple, false, Simple, false)]
    [InlineData(Vip, false, VIP, true)]
    [InlineData(Vip, true, VIP, true)]
    [InlineData(NoAdsProducts.RenewableVip, false, RenewableVIP, true)]
    [InlineData(NoAdsProducts.WeeklyVip, false, SubscriptionVIP, true)]
    [InlineData(Keys, true, Simple, false)]
    [InlineData(Forever, false, Unknown, true)]
    public void A_product_that_ends_the_ads_is_announced_once_with_its_own_reason(
        string product, bool anyPurchaseEndsAds, AdsController.NoAdsSource source, bool isVip)
    {
        using var stage = Open();
        ConfigManager.Instance.Get<CustomAdsConfig>().ShouldDisableAdsAfterAnyPurchase = anyPurchaseEndsAds;
        var (sources, vips) = (new List<AdsController.NoAdsSource>(), 0);
        Entitlement.onAdsDisabled += sources.Add;
        AdsController.onVIPEnabled += () => vips++;
        stage.Buy(product);
        // Null until the store answers. Restoring brings the same product back and must not
        // announce it again.
        bool? isRestored = null;
        Purchases.RestorePurchases(success => isRestored = success);
        stage.RunUntil(() => isRestored == true);

        Assert.Equal([source], sources);
        Assert.Equal((isVip ? 1 : 0, isVip), (vips, Entitlement.isVIP));
    }

    /// <summary>
    /// A renewable VIP lasts 15 days here, so 14.9 and 15.1 lie on both sides of its end. Simple,
    /// bought besides, keeps the ads away after the VIP has ended. A VIP without an end wins
    /// whichever of the two is bought first. The weekly one ends after 7 days.
    /// </summary>
    [Theory]
    [InlineData(NoAdsProducts.RenewableVip, null, 14.9, true, true)]
    [InlineData(NoAdsProducts.RenewableVip, null, 15.1, false, false)]
    [InlineData(NoAdsProducts.RenewableVip, NoAdsProducts.Simple, 15.1, false, true)]
    [InlineData(NoAdsProducts.RenewableVip, Vip, 15.1, true, true)]
    [InlineData(Vip, NoAdsProducts.RenewableVip, 15.1, true, true)]
    [InlineData(NoAdsProducts.WeeklyVip, null, 7.1, false, false)]
    public void Only_a_vip_with_an_end_date_expires_and_the_ads_return_unless_they_were_bought_away(
        string first, string? second, double days, bool isVip, bool isPremium)
    {
        using var stage = Open();
        var config = RemoteConfigLoader.NoAdsVIPSubscriptionConfig;
        (config.Renewable, config.RenewableDurationDay) = (true, 15);
        var expiries = 0;
        AdsController.onVIPDisabled += () => expiries++;
        stage.Buy(first);
        if (second is not null) stage.Buy(second);
        stage.Suspend(TimeSpan.FromDays(days));
        stage.Step(2);

        // The end is announced once when the VIP is lost and not at all when it stays.
        Assert.Equal((isVip, isPremium, isVip ? 0 : 1), (Entitlement.isVIP, ZentarKit.IsPremium(), expiries));
    }

    [Fact]
    public void A_vip_period_that_is_bought_again_while_its_first_payment_is_on_its_way_lasts_twice_as_long()
    {
        // Both stages use this folder, so what the first leaves unfinished is found by the second.
        // It is declared first and therefore disposed last.
        using var folder = new ScratchFolder();
        using (var stage = Open(userFolder: folder.Path))
        {
            (TestStore.Instance.Answer, TestStore.Instance.Delay) = (StoreAnswer.Buy, 10);
            Purchases.Purchase(NoAdsProducts.RenewableVip);
            stage.Run(1);
        }

        using var next = Open(userFolder: folder.Path);
        next.Buy(NoAdsProducts.RenewableVip);
        next.RunUntil(() => !TestStore.Instance.HasPendingPurchases);

        var days = RemoteConfigLoader.NoAdsVIPSubscriptionConfig.RenewableDurationDay;
        Assert.Equal(2, Records.GetPurchasesOf(NoAdsProducts.RenewableVip).Count());
        // The second period is added to the first and does not replace it, in whichever order the
        // two payments arrive.
        Assert.Equal(2 * days, Entitlement.GetRemainingRenewableVIPTime().TotalDays, 0.01);
    }

    [Fact]
    public void A_vip_whom_a_wrong_date_has_ended_is_one_again_after_the_next_start_without_a_second_bonus()
    {
        using var stage = Open();
        (RemoteConfigLoader.NoAdsVIPSubscriptionConfig.Renewable, var vips) = (true, 0);
        AdsController.onVIPEnabled += () => vips++;
        stage.Buy(NoAdsProducts.RenewableVip);
        stage.Suspend(TimeSpan.FromDays(365));
        stage.Step(2);
        Assert.Equal((false, 1), (Entitlement.isVIP, vips));

        // 365 days forward and 364 back leave one day since the purchase, well within the period.
        // The end date must therefore have outlived the expiry.
        stage.Clock.Advance(TimeSpan.FromDays(-364));
        stage.Await(ApplicationState.ReloadGameAsync());
        stage.RunUntilPlayable();

        // The VIP is back after the reload, but the event has still fired only once, so what hangs
        // on it is not given twice.
        Assert.Equal((true, 1), (AdsController.instance.isVIP, vips));
    }

    [Fact]
    public void The_end_of_a_vip_is_told_and_set_in_local_time()
    {
        using var stage = Open();
        Assert.Equal(DateTime.MinValue, Entitlement.GetRenewableVIPEndDate());
        var end = stage.Clock.UtcNow.AddDays(3).LocalDateTime;

        // Equality of DateTime looks at the ticks and not at the kind, so the date alone would not
        // show a mix-up of local time and UTC. The remaining 72 hours do, wherever the two differ.
        Entitlement.SetRenewableVIPEndDate(end);

        Assert.Equal(end, Entitlement.GetRenewableVIPEndDate());
        Assert.Equal(72, Entitlement.GetRemainingRenewableVIPTime().TotalHours, 0.01);
    }

    [Fact]
    public void The_flag_of_an_older_version_ends_the_ads_without_an_announcement()
    {
        // The flag has to be in place before the game starts, since it is taken over then.
        using var stage = Open(() => Prefs.SetInt("isAdsEnabled", 0));

        Assert.True(ZentarKit.IsPremium() && Entitlement.isNoAdsSimpleOrSpecialOfferActive);
        Assert.DoesNotContain(ZKAnalytics.Events, sent => sent.Name == "AdsDisabled");
    }

    [Theory]
    [InlineData(540, 326, 52)]
    [InlineData(1300, 732, 92)]
    public void The_banner_has_the_size_of_a_phones_or_a_tablets(int windowWidth, float widthDp, float heightDp)
    {
        using var stage = Open();
        // 320 dots per inch are two pixels per dp, so the windows are 270 and 650 dp wide. That is
        // also why the height in pixels is twice the one in dp: 52 gives 104.
        Screen.Resize(windowWidth, 2000, windowScale: 320 / 96f);
        var height = 0f;
        Ads.ShowBanner(pixels => height = pixels);
        stage.Step(2);

        Assert.Equal((true, heightDp * 2), (Ads.IsBannerVisible, MathF.Round(height, 2)));
        Assert.Equal(widthDp, AdMediation.GetBannerWidth(ZKAdsManager.GetBannerAdId()));
    }

    [Fact]
    public void Each_kind_of_ad_has_its_own_availability()
    {
        using var stage = Open();
        Assert.True(Entitlement.HasRevardedLoaded());
        HouseAds.Instance.Rewarded.HasFill = false;

        // Only the rewarded video has lost its fill, and the interstitial must not follow it. A
        // kind that does not exist throws instead of counting as unavailable.
        Assert.Equal([true, false], new[] { AdType.Interstitial, AdType.Rewarded }.Select(Ads.IsAdAvailable));
        Assert.False(Entitlement.HasRevardedLoaded());
        Assert.Throws<ArgumentOutOfRangeException>(() => Ads.IsAdAvailable((AdType)99));
    }

    /// <summary>
    /// Gathers three kinds of signal in one list, which keeps their order across the kinds. The
    /// list goes on filling after the return. It takes the bus of the running game, so it must be
    /// called after the stage is open and before the act that is watched.
    /// </summary>
    private static List<object> Signals()
    {
        var (bus, signals) = (TestGame.Service<SignalBus>(), new List<object>());
        bus.Subscribe<RewardedAvailabilityChangedSignal>(signals.Add);
        bus.Subscribe<AdShowSignal>(signals.Add);
        bus.Subscribe<AdResultSignal>(signals.Add);
        return signals;
    }
}
