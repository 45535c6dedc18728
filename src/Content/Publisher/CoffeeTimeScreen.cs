/*
 * Registers the coffee-time menu and builds it for CanvasInterstitialMenu. The video card is
 * common to both variants of the menu; under it lie two groups in the same space, one offering a
 * short ad and one for a game without such breaks. Each variant has its own way out, the sheet's
 * close button or the red one. The screen receives the groups and both ways out as objects to
 * switch, and the presses are wired to its methods.
 */
using UI.Ads.FS;
using Zentar.BuiltInTransitions;

namespace Grimhold.Content;

/// <summary>
/// The coffee-time menu: a card for each ad with the gems that it pays, and a cup. It opens by itself in the middle of
/// play, so the cup stands where the thumb steers, and the screen takes presses only once it stands still.
/// </summary>
internal static class CoffeeTimeScreen
{
    /// <summary>
    /// The positions below count on this: the video card runs from 90 to 262, and the short ad
    /// begins at 272.
    /// </summary>
    private const float CardHeight = 172;

    /// <summary>It is set down like a cup, and rocks until it stands.</summary>
    private static readonly StateMachine Serving = new StateMachine()
        .State("Show", new TransformClip(0.8f)
            .Scale("", (0, 0), (0.22f, 1.06f), (0.38f, 1), (1, 1))
            .Turn(
                "", (0, new Vector3(0, 0, -10)), (0.25f, new Vector3(0, 0, 3)), (0.5f, new Vector3(0, 0, -2)),
                (0.75f, new Vector3(0, 0, 1)), (1, Vector3.Zero)))
        .State("Hide", new TransformClip(0.15f).Scale("", (0, 1), (0.3f, 1.05f), (1, 0)));

    public static void Register() => ScreenCatalog.Add<CanvasInterstitialMenu>(UiLayers.Popups, Build);

    private static void Build(CanvasInterstitialMenu screen)
    {
        var popup = screen.AddSheet("coffee_title", 1220);
        // The animator plays the states Show and Hide of Serving: 0.8 s to settle, but 0.15 s to
        // leave. The transition goes on the same object and becomes the screen's own.
        screen.Object.Add(new Animator { Machine = Serving });
        screen.transition = screen.Object.Add<AnimatorTransition>();
        // The stage's height of 0 doesn't matter, because AlongBottom sets it to 390 right after.
        popup.Body.AddStage(0, raysSize: 420).AlongBottom(390).AddIcon("Cup", Icons.Coffee, 330);
        popup.Body.AddLabel("Line", "coffee_line", TextStyles.Note with { Size = 40 }).AlongTop(70);

        var video = AddChoice(popup.Body, "Video", Icons.Ads, "coffee_video").AlongTop(CardHeight, 90);
        screen.rwRewardText = video.Note;
        screen.rvButton =
            video.End.AddVideoPurchase("Watch video", AdsPlacementType.CoffeeMenuAutoOpen).Sized(260, 128);
        screen.rvButton.buttonTmp!.MinSize = 22;
        // The name is taken from the same enum member as the button's placement, so renaming the
        // member changes both together.
        screen.rvButton.analyticsPlacement = new(Placement.rv, nameof(AdsPlacementType.CoffeeMenuAutoOpen));
        // The reward hangs on the completed purchase, not on the press, unlike the short ad's
        // button below.
        screen.rvButton.onPurchaseComplete.Wire(screen, s => s.PerformRV());

        // The group covers the whole body, so its children are placed as if they stood in the body
        // itself, and one switch hides them together.
        var breaks = popup.Body.AddElement("With interstitials").Stretch();
        var shortAd = AddChoice(breaks, "Short ad", Icons.Clock, "coffee_short_ad").AlongTop(CardHeight, 272);
        var watch = shortAd.End.AddButton("Watch ad", "coffee_watch", ButtonColor.Blue).Sized(260, 128);
        watch.Label.Style = TextStyles.Amount;
        watch.OnClick.Wire(screen, s => s.PerformFS());
        // Starts at 466, 22 units under the short ad's card, which ends at 272 + 172 = 444.
        breaks.AddButton("No ads", "product_no_ads", ButtonColor.Violet, Icons.NoAds).Sized(560, 150)
            .At(Anchor.Top, 0, -466).OnClick.Wire(screen, s => s.ActivateNoAdsPopup());
        (screen.fsRewardText, screen.FS_Buttons) = (shortAd.Note, breaks.Object);

        // Overlaps the other group: this button takes 286 to 436, where the short ad's card would
        // be. The two groups are not meant to show together.
        var videosOnly = popup.Body.AddElement("Without interstitials").Stretch();
        videosOnly.AddButton("No breaks", "coffee_no_breaks", ButtonColor.Violet, Icons.NoAds)
            .Sized(560, 150).At(Anchor.Top, 0, -286).OnClick.Wire(screen, s => s.ActivateNoAdsPopup());
        // Belongs to the body, not to the group above, and reaches the screen as a field of its
        // own. Whoever switches the variant has to switch this button as well.
        var decline = popup.Body.AddButton("Decline", "coffee_decline", ButtonColor.Red).Sized(560, 150)
            .At(Anchor.Top, 0, -456);
        decline.Object.Add<EscapeAnswer>();
        screen.NoFS_Buttons = videosOnly.Object;

        (screen.FS_CloseButton, screen.NoFS_CloseButton) = (popup.Close.Object, decline.Object);
        popup.Close.OnClick.Wire(screen, s => s.Close());
        decline.OnClick.Wire(screen, s => s.Close());
    }

    private static ListCard AddChoice(Rect parent, string name, Sprite icon, string titleKey)
    {
        // The note is a blank rather than left out: the card then has a note to restyle here and
        // to hand to the screen as its reward text.
        var card = parent.AddListCard(name, icon, titleKey, note: " ");
        card.Note.Style = TextStyles.Heading;
        return card;
    }
}
