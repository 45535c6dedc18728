/*
 * Plays whole games to check when the coffee menu opens, what its choices pay, and how the ad
 * banner follows from it. Tests built on AtLevel get a short, known ad configuration and a timer
 * reset to zero, then advance the stage by steps or seconds and read the menu through Screens and
 * the timer through InterstitialController. The shipped-profile test enters the world directly, so
 * the configuration set in AtLevel does not reach it. Simulated time drives the outcome, so the
 * steps before an assertion are part of what it checks.
 */
using UI.Ads.FS;
using static Grimhold.Tests.Till;

namespace Grimhold.Tests;

public sealed class CoffeeTimeTests
{
    private static InterstitialController Coffee => InterstitialController.instance;

    private static bool IsMenuOpen => Screens.IsOpen<IInterstitialMenu>();

    [Fact]
    public void The_menu_comes_after_three_minutes_and_the_first_reward_brings_the_banner_until_ads_are_off()
    {
        using var stage = AtLevel(2);
        stage.Step(179, dt: 1);
        Assert.False(IsMenuOpen);
        stage.Step(dt: 1);
        Assert.Equal((true, false), (IsMenuOpen, HouseAds.Instance.IsBannerShown));

        // A thumb that steers when it opens chooses nothing.
        stage.PressButton<IInterstitialMenu>("Watch ad");
        // PressButton already waits 0.6 seconds after the menu opens, and that press must still
        // start no ad. The next one lands about 2.2 seconds after opening and counts.
        Assert.Null(Scenes.Find<AdOverlay>());
        stage.Run(1);
        stage.PressButton<IInterstitialMenu>("Watch ad");
        stage.WatchAd();
        // The 2 gems are coffeeTimeFsReward from AtLevel; the timer has started over by now, so it
        // reads between 0 and 1 instead of 180.
        Assert.Equal((2, 1u), (Gems, AdsController.instance.fssCounter));
        Assert.InRange(InterstitialController.currCDTimer, 0, 1);
        stage.Run(0.5);
        var gain = ZKAnalytics.Events.Last(sent => sent.Name == "item_transaction").Values;
        Assert.Equal(["fs", "CoffeeMenuAutoOpen"], [gain["placement"], gain["sub_placement"]]);
        Assert.Equal((false, false), (IsMenuOpen, Time.IsPaused));
        Assert.True(HouseAds.Instance.IsBannerShown && BannerController.instance.isBannerEnabled);

        stage.Buy(NoAdsProducts.Simple);
        // One step is enough time for the purchase to take the banner away.
        stage.Step();
        Assert.False(HouseAds.Instance.IsBannerShown || BannerController.instance.isBannerEnabled);
    }

    [Theory]
    [InlineData("pause")]
    [InlineData("blocker")]
    [InlineData("popup")]
    [InlineData("no video")]
    [InlineData("no interstitial")]
    public void The_count_runs_on_and_the_menu_waits_for_the_end_of_a(string obstacle)
    {
        using var stage = AtLevel(2, delay: 5);
        Action<bool> set = obstacle switch
        {
            "pause" => isOn => Time.Scale = isOn ? 0 : 1,
            "blocker" => isOn => (isOn ? (Action<object>)Coffee.RegisterBlocker : Coffee.UnregisterBlocker)(this),
            "popup" => isOn => Coffee.RegisteredPopup = isOn,
            "no video" => isOn => HouseAds.Instance.Rewarded.HasFill = !isOn,
            _ => isOn => HouseAds.Instance.Interstitial.HasFill = !isOn,
        };

        set(true);
        // Eight one-second steps pass the delay of 5 by three; the timer must read 8, neither
        // frozen nor capped at 5. Once the obstacle goes, a single step opens the menu.
        stage.Step(8, dt: 1);
        Assert.Equal((false, 8), (IsMenuOpen, InterstitialController.currCDTimer));
        set(false);
        stage.Step(dt: 1);
        Assert.True(IsMenuOpen);
    }

    [Fact]
    public void Level_one_has_no_timer_and_later_the_count_outlives_a_restart_and_takes_the_time_away()
    {
        using var stage = AtLevel(1, delay: 600);
        stage.Step(5, dt: 1);
        // AtLevel sets MinLevelForFs to 2, so at level 1 the timer stays at 0.
        Assert.Equal(0, InterstitialController.currCDTimer);

        DataManager.Instance.Get<ProgressData>().SetLevel(GameMode.Story, 2);
        stage.RestartWorld();
        stage.Step(5, dt: 1);
        stage.RestartWorld();
        // Five seconds were counted before the restart; the range up to 7 leaves room for time the
        // restart itself takes.
        Assert.InRange(InterstitialController.currCDTimer, 5, 7);

        // Ten minutes away are 600 seconds, which together with the 5 or more already counted
        // exceed the delay of 600.
        stage.Suspend(TimeSpan.FromMinutes(10));
        stage.Run(1.1);
        Assert.True(IsMenuOpen);

        stage.RestartWorld();
        stage.Run(0.5);
        // Either state is accepted after a restart, but the controller's flag and the screen must
        // agree.
        Assert.Equal(Coffee.isActiveMenu, IsMenuOpen);
    }

    [Theory]
    [InlineData("close", 0, false)]
    [InlineData("video closed early, then close", 0, false)]
    [InlineData("video", 4, true)]
    [InlineData("no ads", 300, true)]
    public void The_caller_goes_on_after_a_reward_or_a_purchase_but_not_after_a_refusal(
        string choice, int gems, bool goesOn)
    {
        using var stage = AtLevel(2);
        var continuations = 0;
        Coffee.OpenMenu(() => continuations++, AdsPlacementType.CoffeeMenuAfterBaseAttack);
        stage.Run(1);
        // The choice text drives several branches: "video closed early, then close" starts the
        // video, ends it early and presses Close, while plain "video" watches to the end for 4
        // gems, the coffeeTimeRvReward.
        if (choice.StartsWith("video")) stage.PressButton<IInterstitialMenu>("Watch video");
        if (choice == "video") stage.WatchAd();
        if (choice.Contains("early")) stage.CloseAdEarly();
        if (choice.EndsWith("close")) stage.PressButton<IInterstitialMenu>("Close");
        if (choice == "no ads")
        {
            stage.PressButton<IInterstitialMenu>("No ads");
            stage.Run(0.5);
            stage.Press(NoAdsPopup.instance.menu.ButtonNamed("Buy"));
            stage.AnswerStore();
            stage.PressButton<IOneButtonPopup>("Okay");
        }

        stage.Run(4);
        Assert.Equal((gems, goesOn ? 1 : 0), (Gems, continuations));
        Assert.False(IsMenuOpen || Coffee.isActiveMenu || NoAdsPopup.instance.menu.isActive || Time.IsPaused);
    }

    [Fact]
    public void The_banner_goes_with_its_player_and_comes_back_with_him()
    {
        using var stage = AtLevel(2);
        foreach (var hasHadCoffee in new[] { true, false, true })
        {
            DataManager.Instance.Get<AdDataContainer>().IsCoffeeTimeIntroduced = hasHadCoffee;
            // The flag is saved before the reload so that the reloaded game can read it. True,
            // false, true covers the banner going away as well as coming back.
            DataManager.Instance.SaveNow();
            stage.Await(ApplicationState.ReloadGameAsync());
            stage.Run(3);
            Assert.Equal(hasHadCoffee, HouseAds.Instance.IsBannerShown);
        }
    }

    [Fact]
    public void The_shipped_game_never_opens_it()
    {
        using var stage = WorldPlay.Enter(_ => Prefs.SetInt("totalLvl", 20), profile: Profile.Shipped);
        stage.Suspend(TimeSpan.FromHours(1));
        stage.Run(2);

        // Checking level 20 shows that the preference took effect, so a low level cannot be why
        // the menu stays closed.
        Assert.Equal((20, false), (DataManager.Instance.CurrentLevel, IsMenuOpen));
        Assert.False(ZKAdsManager.Instance.CanDisplayInterstitial());
    }

    [Fact]
    public void The_menu_can_be_forced_before_its_time_and_comes_back_at_full_size()
    {
        using var stage = AtLevel(2);
        // The second round opens the menu after a close, which shows that closing leaves no
        // reduced scale behind.
        for (var round = 0; round < 2; round++)
        {
            Coffee.ForceShowFS();
            stage.Run(0.5);
            Assert.Equal(Vector3.One, Scenes.Find<CanvasInterstitialMenu>()!.Transform.LocalScale);

            Coffee.Close();
            stage.Run(0.5);
            Assert.False(IsMenuOpen);
        }
    }

    private static Stage AtLevel(int level, int delay = 180)
    {
        var stage = Open(() =>
        {
            Prefs.SetInt("totalLvl", level);
            var ads = RemoteConfigLoader.AdsConfig;
            (ads.fsDelay, ads.MinLevelForFs, ads.coffeeTimeFsReward, ads.coffeeTimeRvReward) = (delay, 2, 2, 4);
            (RemoteConfigLoader.BannerConfigs.bannerEnabled, RemoteConfigLoader.NoFSConfig.disableFS) = (true, false);
        });
        PlayerHealth.instance.MakeImmortal();
        // Resetting after the world is entered makes the count begin here, so a test can treat its
        // own steps as the whole count.
        Coffee.ResetTimer();
        return stage;
    }
}
