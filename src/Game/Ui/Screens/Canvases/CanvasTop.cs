/*
 * Shows and hides the loading menu through SetPreLoading. Showing sets the progress to a fixed 99
 * percent and, until the first hide of a run, asks the event service for artwork; hiding releases
 * that artwork and restores the sprites that OnWake remembered. The static _isPreloaded is shared
 * by all instances, so a later canvas in the same run keeps its default pictures.
 */
namespace UI.Legacy;

/// <summary>Covers the core scene with the loading picture until its world can be played.</summary>
public sealed class CanvasTop : SceneComponent
{
    /// <summary>Only the first loading of a run shows the artwork of the season.</summary>
    private static bool _isPreloaded;

    [Authored] public SceneObject loadingMenu = null!;
    [Authored] public Label loadingText = null!;
    [Authored] public Slider loadingSlider = null!;
    [Authored] public SplashScreenEventConfiguration? eventConfiguration;
    [Authored] internal Image _backgroundImage = null!;
    [Authored] internal Image? _logoImage;

    [Inject] private readonly SplashScreenEventService _eventService = null!;

    private Sprite? _defaultBackground;
    private Sprite? _defaultLogo;

    static CanvasTop() => Statics.OnNewRun(() => _isPreloaded = false);

    public void SetPreLoading(bool value)
    {
        loadingMenu.SetActive(value);
        if (value) ShowAlmostDone();
        else PutArtworkBack();
    }

    /// <summary>
    /// The defaults must be read before the first SetPreLoading(true) replaces the sprites, or
    /// PutArtworkBack would restore the event artwork.
    /// </summary>
    protected override void OnWake()
    {
        (_defaultBackground, _defaultLogo) = (_backgroundImage.Sprite, _logoImage?.Sprite);
        if (eventConfiguration is not null) _eventService.SetConfiguration(eventConfiguration);
    }

    private void ShowAlmostDone()
    {
        (loadingSlider.Value, loadingText.Text) = (0.99f, 99.Percent());
        if (_isPreloaded) return;

        var background = ConfigManager.Instance.Get<LoadingConfig>().BackgroundAssetName;
        _eventService.LoadSplashSprite(this, background, sprite => _backgroundImage.Sprite = sprite);
        _eventService.LoadLogoSprite(this, sprite => _logoImage?.Sprite = sprite);
    }

    private void PutArtworkBack()
    {
        _eventService.SplashProvider?.ReleaseAll();
        _eventService.LogoProvider?.ReleaseAll();
        _backgroundImage.Sprite = _defaultBackground;
        _logoImage?.Sprite = _defaultLogo;
        // Set on hiding, not on showing, so a second show before the first hide requests the
        // artwork again.
        _isPreloaded = true;
    }
}
