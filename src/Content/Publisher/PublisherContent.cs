/*
 * Plugs the publisher features into the game. RegisterAssets records the windows, views and
 * screens, AddToCoreScene puts the controllers and menus into a scene, and Connect links objects
 * by looking them up there. Connect therefore needs a scene that already holds the legacy
 * UIManager and the NoAdsPopup.
 */
namespace Grimhold.Content;

/// <summary>Ads and the test store.</summary>
public sealed class PublisherContent : IFeatureContent
{
    public void RegisterAssets()
    {
        SdkWindows.Register();
        HouseAdViews.Register();
        CoffeeTimeScreen.Register();
        NoAdsScreens.Register();
        ScreenCatalog.Add<SkipItIntroductionScreen>(UiLayers.Popups, screen =>
        {
            screen.AsIntro("skipits_title", Icons.SkipIts, "skipits_intro");

            // The ticket may have paid for the last thing before a new scene.
            screen.Object.Add<PauseOnEnable>();
        });
    }

    public void AddToCoreScene(Scene scene)
    {
        scene.Add("InterstitialController").Add<InterstitialController>();
        // PublisherLinks lifts its button by the same constant, so the button stays clear of the
        // banner.
        scene.Add("BannerController").Add(new BannerController { bannerHeight = HouseAdViews.BannerHeight });
        scene.Add("RestorePurchasesController").Add<RestorePurchasesController>();
        NoAdsScreens.AddMenu(scene);
        RestoreViews.AddTo(scene);
    }

    public void Connect(Scene scene)
    {
        scene.Find<UI.Legacy.UIManager>()!._disableAdsPopup = scene.Find<NoAdsPopup>()!.menu.Require<DisableAdsPopup>();
        PublisherLinks.AddTo(scene);
    }
}
