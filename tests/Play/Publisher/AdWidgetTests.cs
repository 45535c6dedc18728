/*
 * Checks the buttons, popups and small components around ads and purchases by placing them on a
 * canvas of their own or opening their screen. The stage comes from Till's Open, and presses,
 * purchases and watched videos go through it. Components read their configuration when they are
 * set up, so a test changes the configuration first, then adds the object, and runs a step or more
 * before it looks at the result.
 */
using Grimhold.Content;
using Legacy.Shop.NoAds;
using UI.ConfigTogglers;
using UI.Discord;
using Zentar.Tessik;
using static Grimhold.Tests.Till;

namespace Grimhold.Tests;

public sealed class AdWidgetTests : IDisposable
{
    /// <summary>
    /// Field initializers run in the order of the text, and the canvas below needs the scene that
    /// this opens. xUnit creates a new instance for each test, so no stage is shared.
    /// </summary>
    private readonly Stage _stage = Open();
    private readonly Canvas _canvas = Scenes.Active.AddScreenCanvas("Test", CanvasOrders.Menu);

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void An_ads_button_follows_the_video_and_a_vip_gets_the_free_button_in_its_place()
    {
        var (paid, free, changes) = (_canvas.AddButton("Ad", ""), _canvas.AddButton("Free", ""), new List<bool>());
        paid.Object.Add(new AdsButton { checkCD = 1 }).onStateChanged.Add(changes.Add);
        _canvas.Object.Add(new AdsFreeButtonSwitcher { adsButton = paid.Object, freeButton = free.Object });
        HouseAds.Instance.Rewarded.HasFill = false;
        // The button looks again every second, so 2.1 seconds cover more than one check. The list
        // still holds a single false: only a change is reported.
        _stage.Run(2.1);
        Assert.Equal([false], changes);
        // Without a video the paid button stays visible but cannot be pressed, and the free one
        // stays hidden.
        Assert.Equal((false, true, false), (paid.Interactable, paid.Object.IsActive, free.Object.IsActive));

        AdsController.instance.EnableNoAdsVIP();
        // The swap happens within the call, with no step in between.
        Assert.Equal((false, true), (paid.Object.IsActive, free.Object.IsActive));
    }

    [Fact]
    public void A_skip_it_stands_in_for_the_video_once_for_a_double_click_and_the_first_is_explained()
    {
        ConfigManager.Instance.Get<SkipItsConfiguration>().IsEnabled = true;
        DataManager.Instance.Get<CurrencyData>().Add(CurrencyType.SkipIts, 2, new(Placement.debug));
        // The panel stays hidden until the button has its placement, its handler and its injected
        // services, so that it starts complete.
        var (panel, rewards) = (_canvas.AddPanel("Panel").Hidden(), 0);
        var button = panel.AddVideoPurchase("Video");
        button.analyticsPlacement = new(Placement.rv);
        button.OnPurchaseComplete += () => rewards++;
        Scenes.Active.Container.Inject(panel.Object);
        panel.Object.SetActive(true);
        _stage.Step(4);
        // Two tickets owned, one needed.
        Assert.EndsWith(" 2/1", button.buttonTmp!.Text);

        // Stands for another owner of the pause. The introduction pauses and releases for itself,
        // and the game must stay paused while this owner holds on.
        Time.Pause(this);
        _stage.Press(button);
        _stage.PressButton<ISkipItIntroductionScreen>("Continue");
        _stage.Run(0.5);
        Assert.True(Time.IsPaused);
        Time.Release(this);
        _stage.Press(button);
        _stage.Run(0.15);
        // This press follows the one before by 0.15 seconds and counts as its double. Both tickets
        // are spent for two rewards, and no ad has opened.
        _stage.Press(button);
        _stage.Run(0.5);
        Assert.Equal((2, false, null), (rewards, Time.IsPaused, Scenes.Find<AdOverlay>()));
        Assert.DoesNotContain("/1", button.buttonTmp.Text);

        _stage.Press(button);
        // With no tickets left, the same button falls back to the video.
        _stage.WatchAd();
        Assert.Equal(3, rewards);

        // A ticket that came as the reward is not spent by a tap that was meant for its card.
        DataManager.Instance.Get<CurrencyData>().Add(CurrencyType.SkipIts, 1, new(Placement.debug));
        _stage.Press(button);
        Assert.Equal(3, rewards);
    }

    [Fact]
    public void The_subscription_popup_stays_for_other_products_and_closes_for_a_subscription()
    {
        RemoteConfigLoader.NoAdsVIPSubscriptionConfig.IsWeekly = true;
        var popup = (SubscriptionPopup)Screens.Open<ISubscriptionPopup>()!;
        // A purchase that is no subscription leaves the popup open.
        _stage.Buy(Keys);
        Assert.Equal((true, "$1.99"), (popup.IsStaying, popup._priceText.Text));

        _stage.PressButton<ISubscriptionPopup>("Buy");
        _stage.AnswerStore();
        _stage.PressButton<IOneButtonPopup>("Okay");
        // The popup closes only after the confirmation has been answered, and this gives it time
        // to do so.
        _stage.Run(1);
        Assert.Equal((false, true), (popup.IsStaying, ZentarKit.IsSubscribed(NoAdsProducts.WeeklyVip)));
    }

    [Fact]
    public void The_debuggers_page_keeps_each_switch_and_hands_it_to_the_ad_network()
    {
        var debugger = DebuggerCanvas.Open();
        _stage.PressInWindow<DebuggerCanvas>("Tessik Debugger");
        _stage.Step();
        _stage.Press(debugger.Object.FindAllBelow<Toggle>().Last());
        // Leaving the page and opening it again builds the check on what was stored and not on the
        // toggle that was just pressed.
        debugger.Back();
        _stage.PressInWindow<DebuggerCanvas>("Tessik Debugger");
        _stage.PressInWindow<DebuggerCanvas>("Copy Debug Info");

        Assert.Equal([false, true], debugger.Object.FindAllBelow<Toggle>().Select(toggle => toggle.IsOn));
        Assert.Contains("diagnostic_sampling_percentage", App.Clipboard);
        Assert.True(TessikSdk.IsSdkInitialized());
    }

    [Fact]
    public void Objects_of_an_offer_set_themselves_up_from_the_configuration()
    {
        ConfigManager.Instance.Get<GemsRVConfig>().SkipRewardedAmountVIP = 77;
        // The hub starts hidden and the old view visible, the reverse of what is expected, so both
        // have to be changed by the component.
        var (skips, old, hub) = (Add("Skips"), Add("Old"), Add("Hub").Hidden());
        var (with, without) = (Add("With"), Add("Without"));
        skips.Object.Add(new SkipRewardedAmountLabel { skipRewardedAmountText = skips, isVIP = true });
        _canvas.Object.Add(new OfferButtons { _legacyOfferViews = [old.Object], _hubOfferViews = [hub.Object] });
        with.Object.Add(new SkipItsAbObjectToggler { shouldEnable = true });
        without.Object.Add(new SkipItsAbObjectToggler { shouldEnable = false });
        _canvas.Object.Add(new ZKCanvasCrossPromo { CrossPromoCanvasPrefabMenuV2 = SceneObject.Template("Promo") });
        _stage.Step();

        Assert.Contains("77", skips.Text);
        // Skip-its are off here, so the object that wants them on is hidden and the one that wants
        // them off is shown.
        Assert.Equal([false, true, false, true], new[] { old, hub, with, without }.Select(v => v.Object.IsActive));
        Assert.Contains(Scenes.Active.Objects, found => found.Name == "Promo");

        Label Add(string name) => _canvas.AddLabel(name, "", TextStyles.Note);
    }

    [Theory]
    [InlineData("https://example.com/invite", 0)]
    [InlineData("file:///bin/sh", 1)]
    public void The_community_button_opens_web_addresses_only(string url, int refusals)
    {
        var button = _canvas.AddButton("Community", "");
        button.Object.Add(new OpenDiscord { discordUrl = url, discordButton = button });
        _stage.Step();
        _stage.Press(button);

        Assert.Equal(refusals, _stage.Lines.Count(line => line.Text.Contains("was not opened")));
    }
}
