namespace Grimhold.Publisher;

/// <summary>
/// Shows the banner once the player has had his first coffee-time reward, and hides it when his ads are off. It
/// outlives scenes, and tells the screens that leave space for the banner.
/// </summary>
public sealed class BannerController : KeptService<BannerController>
{
    /// <summary>What layouts leave free for it, in canvas units.</summary>
    [Authored] public float bannerHeight;

    private Routine? _showing;
    private bool _isTried;

    public event Action? onBannerShown;

    public event Action? onBannerUnhidden;

    public event Action? onBannerHidden;

    public event Action<float>? onHeightUpdate;

    /// <summary>It has been on the screen at some time since the start or the last reload.</summary>
    public bool isBannerShown { get; private set; }

    /// <summary>It is on the screen now.</summary>
    public bool isBannerEnabled { get; private set; }

    public bool IsFirstInterShown() => DataManager.Instance.Get<AdDataContainer>().IsCoffeeTimeIntroduced;

    public void TryToEnableBanner()
    {
        var isWanted = RemoteConfigLoader.BannerConfigs.bannerEnabled && IsFirstInterShown();
        if (isWanted && !isBannerShown && AdsController.instance.isAdsEnabled) SetActiveBanner(true);
    }

    public void SetActiveBanner(bool value)
    {
        if (value && isBannerEnabled) return;

        _showing?.Stop();
        _showing = value ? Run(Show()) : null;
        if (value) return;

        ZentarKit.HideBanner();
        isBannerEnabled = false;
        Log.GuardEach(onBannerHidden);
    }

    public void UpdateHeight() => Log.GuardEach(onHeightUpdate, bannerHeight);

    // Comes again after a reload, which may bring another player: for him the banner has never been shown.
    protected override void OnEnabled()
    {
        SetActiveBanner(false);
        isBannerShown = _isTried = false;
    }

    // The flag is watched, not the event: a sign-in can bring a game without ads, and that is never announced.
    protected override void OnUpdate()
    {
        if (!_isTried && GameController.instance is { loaded: true })
        {
            _isTried = true;
            TryToEnableBanner();
        }

        if (_showing is not null && ZentarKit.IsPremium()) SetActiveBanner(false);
    }

    private IEnumerator<Wait> Show()
    {
        yield return Wait.Until(
            static () => ZentarKit.IsBannerAvailable() && GameController.instance is { loaded: true });
        ZentarKit.ShowBanner(_ => OnDisplayed());
        UpdateHeight();
    }

    private void OnDisplayed()
    {
        var listeners = isBannerShown ? onBannerUnhidden : onBannerShown;
        isBannerShown = isBannerEnabled = true;
        Log.GuardEach(listeners);
    }
}
