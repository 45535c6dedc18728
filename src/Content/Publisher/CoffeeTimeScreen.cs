using UI.Ads.FS;
using Zentar.BuiltInTransitions;

namespace Grimhold.Content;

/// <summary>The coffee-time menu: a cup, and a card for each ad with the gems that it pays.</summary>
internal static class CoffeeTimeScreen
{
    private const float CardHeight = 172;

    /// <summary>It is set down like a cup, and rocks once.</summary>
    private static readonly StateMachine Serving = new StateMachine()
        .State("Show", new TransformClip(0.3f)
            .Scale("", (0, 0), (0.6f, 1.06f), (1, 1))
            .Turn("", (0, new Vector3(0, 0, -10)), (0.6f, new Vector3(0, 0, 3)), (1, Vector3.Zero)))
        .State("Hide", new TransformClip(0.15f).Scale("", (0, 1), (0.3f, 1.05f), (1, 0)));

    public static void Register() => ScreenCatalog.Add<CanvasInterstitialMenu>(UiLayers.Popups, Build);

    private static void Build(CanvasInterstitialMenu screen)
    {
        var popup = screen.AddSheet("coffee_title", 1220);
        screen.Object.Add(new Animator { Machine = Serving });
        screen.transition = screen.Object.Add<AnimatorTransition>();
        var stage = popup.Body.AddStage(390, raysSize: 420);
        stage.AddIcon("Cup", Icons.Coffee, 330);
        popup.Body.AddLabel("Line", "coffee_line", TextStyles.Note with { Size = 40 }).AlongTop(70, 390);

        var video = AddChoice(popup.Body, "Video", Icons.Ads, "coffee_video").AlongTop(CardHeight, 480);
        screen.rwRewardText = video.Note;
        screen.rvButton =
            video.End.AddVideoPurchase("Watch video", AdsPlacementType.CoffeeMenuAutoOpen).Sized(260, 128);
        screen.rvButton.buttonTmp!.MinSize = 22;
        screen.rvButton.analyticsPlacement = new(Placement.rv, nameof(AdsPlacementType.CoffeeMenuAutoOpen));
        screen.rvButton.onPurchaseComplete.Wire(screen, s => s.PerformRV());

        var breaks = popup.Body.AddElement("With interstitials").Stretch();
        var shortAd = AddChoice(breaks, "Short ad", Icons.Clock, "coffee_short_ad").AlongTop(CardHeight, 662);
        var watch = shortAd.End.AddButton("Watch ad", "coffee_watch", ButtonColor.Blue).Sized(260, 128);
        watch.Label.Style = TextStyles.Amount;
        watch.OnClick.Wire(screen, s => s.PerformFS());
        breaks.AddButton("No ads", "product_no_ads", ButtonColor.Violet, Icons.NoAds).Sized(560, 150)
            .At(Anchor.Bottom).OnClick.Wire(screen, s => s.ActivateNoAdsPopup());
        (screen.fsRewardText, screen.FS_Buttons) = (shortAd.Note, breaks.Object);

        var videosOnly = popup.Body.AddElement("Without interstitials").Stretch();
        videosOnly.AddButton("No breaks", "coffee_no_breaks", ButtonColor.Violet, Icons.NoAds)
            .Sized(560, 150).At(Anchor.Bottom, 0, 180).OnClick.Wire(screen, s => s.ActivateNoAdsPopup());
        var decline = popup.Body.AddButton("Decline", "coffee_decline", ButtonColor.Red).Sized(560, 150)
            .At(Anchor.Bottom);
        decline.Object.Add<EscapeAnswer>();
        screen.NoFS_Buttons = videosOnly.Object;

        (screen.FS_CloseButton, screen.NoFS_CloseButton) = (popup.Close.Object, decline.Object);
        popup.Close.OnClick.Wire(screen, s => s.Close());
        decline.OnClick.Wire(screen, s => s.Close());
    }

    private static ListCard AddChoice(Rect parent, string name, Sprite icon, string titleKey)
    {
        var card = parent.AddListCard(name, icon, titleKey, note: " ");
        card.Note.Style = TextStyles.Heading;
        return card;
    }
}
