namespace Grimhold.Store;

/// <summary>Moves what stands at the foot of a screen up by the height of the ad banner.</summary>
public sealed class ShopMenuBannerLayoutAdjuster : SceneComponent
{
    /// <summary>Fills the canvas, and holds all that must stay clear of the banner.</summary>
    [Authored] public Rect content = null!;

    private BannerController? _banner;

    protected override void OnEnabled()
    {
        _banner = BannerController.instance.IfAlive();
        _banner?.onHeightUpdate += Apply;
        _banner?.onBannerHidden += OnBannerHidden;
        Apply(_banner is { isBannerEnabled: true } ? _banner.bannerHeight : 0);
    }

    protected override void OnDisabled()
    {
        _banner?.onHeightUpdate -= Apply;
        _banner?.onBannerHidden -= OnBannerHidden;
    }

    private void OnBannerHidden() => Apply(0);

    private void Apply(float height) => content.Stretch(new Padding(0, 0, 0, height));
}
