namespace Grimhold.Content;

/// <summary>The one loading picture, as the start, the way between two scenes and the core scene show it.</summary>
public static class LoadingViews
{
    private const string UsualBackground = "keep";
    private const string BackgroundKey = "Splash/Keep";

    public static void Register()
    {
        Assets.Register(BackgroundKey, () => SplashArt.Keep);
        Assets.Register(() =>
        {
            var artwork = new SplashScreenEventConfiguration();
            artwork.SplashProvider.Add(UsualBackground, BackgroundKey);
            Seasons.AddLogosTo(artwork);
            return artwork;
        });
    }

    /// <summary>The picture alone, for the scenes that last a moment.</summary>
    public static void AddStill(Scene scene) => AddPicture(scene.AddScreenCanvas("Loading", CanvasOrders.Loading));

    /// <summary>The view of the loader scene, whose bar follows the start.</summary>
    public static void AddStartView(Scene scene, LoadingController controller)
    {
        var canvas = scene.AddScreenCanvas("LoadingView", CanvasOrders.Loading);
        var (background, logo) = AddPicture(canvas);
        var (bar, percent) = AddProgress(canvas);

        // What the configuration chooses fades in over the usual picture, so the screen is never empty.
        var chosen = background.AddImage("Chosen", null).Stretch();
        var eventLogo = canvas.AddLogo("EventLogo", null);
        canvas.Object.Add(new LoadingScreen { _loadingBar = bar, _percentageTMP = percent, _controller = controller });
        canvas.Object.Add(new LoadingScreenView
        {
            _loadingBackground = chosen,
            _backgroundGroup = chosen.Object.Add(new Group { Alpha = 0 }),
            _defaultBackgroundAssetName = UsualBackground,
            _originalLogoGroup = logo.Object.Add<Group>(),
            _eventLogoImage = eventLogo,
            _eventLogoGroup = eventLogo.Object.Add<Group>(),
            _eventConfiguration = Assets.Get<SplashScreenEventConfiguration>(),
        });
    }

    /// <summary>The cover of the core scene, which stays until its world stands.</summary>
    public static CanvasTop AddWorldCover(Scene scene)
    {
        var canvas = scene.AddScreenCanvas("CanvasTop", CanvasOrders.Loading);
        var menu = canvas.Rect.AddElement("Loading").Stretch();
        var (background, logo) = AddPicture(menu);
        var (bar, percent) = AddProgress(menu);
        canvas.Object.Add(new Afterimage { Original = menu.Object, Twin = AddFadingPicture(canvas).Hidden() });
        return canvas.Object.Add(new CanvasTop
        {
            loadingMenu = menu.Object,
            loadingSlider = bar,
            loadingText = percent,
            _backgroundImage = background,
            _logoImage = logo,
            eventConfiguration = Assets.Get<SplashScreenEventConfiguration>(),
        });
    }

    /// <summary>The picture in a group of its own, which lets presses through.</summary>
    private static Group AddFadingPicture(SceneComponent parent)
    {
        var group = parent.Put("Picture", new Group { Alpha = 0, CatchesInput = false }).Stretch();
        AddPicture(group);
        return group;
    }

    private static (Image Background, Image Logo) AddPicture(SceneComponent parent)
    {
        // Sky and ground are as large as any window; the castle stands in the middle and keeps its shape.
        var sky = parent.Put("Sky", new Image { Color = Palette.Night, LowerColor = 0xB0589E }).Stretch();
        AddStars(sky);
        sky.AddImage("Moonlight", Specks.Dot, new Color(1, 0.75f, 0.6f, 0.45f)).Sized(1300).On(Anchor.Bottom, 0, 890);
        sky.AddImage("Ground", null, SplashArt.Ground).AlongBottom(242);
        var background = sky.AddImage("Background", SplashArt.Keep).Sized(1080, 1240).At(Anchor.Bottom);
        return (background, parent.AddLogo("Logo", SplashArt.Logo));
    }

    private static void AddStars(Image sky)
    {
        // The same sky in every scene, or the stars would jump from one to the next.
        var rng = new Rng(seed: 7);
        for (var i = 0; i < 40; i++)
        {
            var place = new Vector2(rng.Float(), 0.35f + 0.65f * rng.Float());
            sky.AddImage("Star", Specks.Glint, Palette.Cream.WithAlpha(0.25f + 0.6f * rng.Float()))
                .Sized(14 + 26 * rng.Float()).On(place);
        }
    }

    private static Image AddLogo(this SceneComponent parent, string name, Sprite? logo) =>
        parent.AddIcon(name, logo).Sized(1040, 560).On(new Vector2(0.5f, 0.8f));

    private static (Slider Bar, Label Percent) AddProgress(SceneComponent parent)
    {
        var bar = parent.AddBar("Progress", Palette.Gold, fill: 0, height: 72).Sized(800, 72).At(Anchor.Bottom, 0, 90);
        bar.Label.Style = TextStyles.Amount;
        return (bar.Object.Add(new Slider { Fill = bar.Filling, Interactable = false }), bar.Label);
    }
}
