/*
 * Waits for the game's configuration, then dresses the loading screen. OnWake hides the event logo
 * and subscribes; OnConfigReady hands the artwork to the event service and asks it for a
 * background and a logo. A sprite that is found comes back through a callback that fades it in;
 * without one that part of the screen stays as it was. OnGone unsubscribes and releases the
 * artwork.
 */
namespace Grimhold.Ui;

/// <summary>Fades in the background of the loading screen, and an event's logo in place of the game's.</summary>
public sealed class LoadingScreenView : SceneComponent
{
    public const string BackgroundAssetKey = "loading_background_asset";

    private const float FadeDuration = 0.33f;

    [Authored] internal Image _loadingBackground = null!;
    [Authored] internal Group _backgroundGroup = null!;

    /// <summary>The background of a player who has none saved.</summary>
    [Authored] internal string _defaultBackgroundAssetName = "";

    [Authored] internal Image _eventLogoImage = null!;
    [Authored] internal Group _originalLogoGroup = null!;
    [Authored] internal Group _eventLogoGroup = null!;
    [Authored] internal SplashScreenEventConfiguration? _eventConfiguration;

    protected override void OnWake()
    {
        _eventLogoGroup.Object.SetActive(false);
        ConfigManager.SubscribeOnInitFinished(OnConfigReady);
    }

    protected override void OnGone()
    {
        ConfigManager.OnInitFinished -= OnConfigReady;
        _eventConfiguration?.ReleaseAll();
    }

    private static Tween Fade(Group group, float from, float to)
    {
        // A fade still running on this group would compete for the same alpha.
        Tween.Stop(group);
        group.Alpha = from;
        return group.TweenAlpha(to, FadeDuration).InRealTime();
    }

    private void OnConfigReady()
    {
        // The view is on screen before any service exists, so it cannot have this one injected.
        var eventService = Project.Container.Resolve<SplashScreenEventService>();
        if (_eventConfiguration is not null) eventService.SetConfiguration(_eventConfiguration);

        var background = Prefs.GetString(BackgroundAssetKey, _defaultBackgroundAssetName);
        // Saving the default pins it: a later change of the authored default does not reach a
        // player who has been here once.
        Prefs.SetString(BackgroundAssetKey, background);
        // The saved name is only the fallback; a running event's own background wins and is not
        // saved.
        eventService.LoadSplashSprite(this, background, ShowBackground);
        eventService.LoadLogoSprite(this, SwitchToEventLogo);
    }

    private void ShowBackground(Sprite sprite)
    {
        _loadingBackground.Sprite = sprite;
        Fade(_backgroundGroup, 0, 1);
    }

    private void SwitchToEventLogo(Sprite sprite)
    {
        _eventLogoImage.Sprite = sprite;
        _eventLogoGroup.Object.SetActive(true);
        Fade(_eventLogoGroup, 0, 1);
        // The old logo is switched off only when its fade ends, so the two cross-fade.
        Fade(_originalLogoGroup, 1, 0).OnComplete(() => _originalLogoGroup.Object.SetActive(false));
    }
}
