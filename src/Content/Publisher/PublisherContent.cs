namespace Grimhold.Content;

/// <summary>Ads and the test store.</summary>
public sealed class PublisherContent : IFeatureContent
{
    public void RegisterAssets()
    {
        SdkWindows.Register();
        HouseAdViews.Register();
        ScreenCatalog.Add<SkipItIntroductionScreen>(
            UiLayers.Popups, screen => screen.AsIntro("skipits_title", Icons.SkipIts, "skipits_intro"));
    }
}
