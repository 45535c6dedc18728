/*
 * Draws the game's own poster in two sizes and registers both. BuildOverlay fills a canvas for
 * AdOverlay and hands it the countdown, the progress and the reward note to update; Banner returns
 * a template, which is registered under HouseAds.BannerKey.
 */
namespace Grimhold.Content;

/// <summary>The only ad there is, the game's own poster: over the whole window, and as a banner.</summary>
internal static class HouseAdViews
{
    /// <summary>In canvas units.</summary>
    public const float BannerHeight = 130;

    /// <summary>
    /// The poster's sky fades from this colour at the top to SkyLow. The banner starts from it too,
    /// but fades to the ground's colour.
    /// </summary>
    private static readonly Color SkyTop = 0x241A5E;
    private static readonly Color SkyLow = 0xB0578C;

    public static void Register()
    {
        SdkWindows.Add<AdOverlay>(BuildOverlay);
        Assets.Register(HouseAds.BannerKey, Banner);
    }

    private static void BuildOverlay(AdOverlay ad, Rect canvas)
    {
        var poster = canvas.Put("Poster", new Image { Color = SkyTop, LowerColor = SkyLow }).Stretch();
        // The whole poster is one button. A pressed scale of 1 keeps the full-window picture from
        // shrinking under the finger and baring its edges.
        poster.Object.Add(new Button { PressedScale = 1 }).OnClick.Wire(ad, a => a.Click());
        poster.AddImage("Ground", null, SplashArt.Ground).AlongBottom(300);
        poster.AddImage("Keep", SplashArt.Keep).Sized(1080, 1240).At(Anchor.Bottom);
        poster.AddImage("Logo", SplashArt.Logo).Sized(918, 493).At(Anchor.Top, 0, -120).Object.Add(new PopIn());
        poster.AddLabel("Slogan", "ad_slogan", TextStyles.Title).AlongTop(100, 606, sides: 60);

        var mark = poster.AddImage("Mark", Skin.Pill).Sized(330, 80).At(Anchor.TopLeft, 30, -52);
        mark.AddLabel("Text", "ad_mark", TextStyles.Caption).Stretch(24, 6, 24, 10);
        // Added to the canvas after the poster, not inside it, so it lies on top and its press
        // goes to CloseEarly instead of Click.
        canvas.AddCloseButton().At(Anchor.TopRight, -30, -30).OnClick.Wire(ad, a => a.CloseEarly());

        // Keeps 166 units from the right edge, which leaves the corner to the close button.
        var clock = poster.AddImage("Clock", Skin.Pill).Sized(110, 96).At(Anchor.TopRight, -166, -42);
        ad.Countdown = clock.AddLabel("Seconds", "", TextStyles.Button).Stretch(0, 0, 0, 6);
        // Starts empty and takes heights 60 to 100 from the bottom; the reward note stands above
        // it from 116.
        ad.Progress = poster.AddBar("Progress", Palette.Gold, 0, height: 40).AlongBottom(40, 60, sides: 90).Filling;
        ad.RewardNote = poster.AddLabel("Note", "ad_reward_note", TextStyles.Amount)
            .AlongBottom(70, 116, sides: 60).Object;
    }

    private static SceneObject Banner()
    {
        var template = SceneObject.Template("AdBanner");
        var strip = template.AddCanvas("Canvas", CanvasOrders.AdBanner).AddImage("Strip", null, SkyTop)
            .AlongBottom(BannerHeight);
        strip.LowerColor = SplashArt.Ground;

        // The strip spans the window, but its contents keep to 1000 units, so they stay together
        // when the window is wide.
        var face = strip.Rect.AddElement("Face").Sized(1000, BannerHeight);
        face.AddIcon("Emblem", SplashArt.Emblem, 110).At(Anchor.Left, 20);
        // The insets clear the neighbours: the emblem ends at 20 + 110 = 130 on the left, and the
        // mark takes 10 + 200 = 210 on the right.
        face.AddLabel("Slogan", "ad_slogan", TextStyles.Button).Stretch(150, 10, 230, 14);
        face.AddLabel("Mark", "ad_mark", TextStyles.Caption, Anchor.Right).AlongRight(200, 10);
        return template;
    }
}
