namespace Grimhold.Store;

/// <summary>Chooses by the remote settings which of the no-ads products the shop shows.</summary>
public sealed class NoAdsConfigApplier : SceneComponent
{
    [Authored] public SceneObject _baseNoAdsButton = null!, _baseNoAdsGemsButton = null!;
    [Authored] public SceneObject _baseVIPButton = null!, _baseVIPVariantButton = null!;
    [Authored] public SceneObject _noAdsWithGemsButton = null!, _baseVIPSkipitsButton = null!;
    [Authored] public SceneObject _monthlyVIPButton = null!, _weeklyVIPButton = null!, _renewableVIPButton = null!;

    protected override void OnStarted()
    {
        var (vip, gems) = (RemoteConfigLoader.NoAdsVIPSubscriptionConfig, ConfigManager.Instance.Get<GemsRVConfig>());
        var hasSkipIts = ConfigManager.Instance.Get<SkipItsConfiguration>().IsActive;
        var (hasGems, hasVariant) = (gems.IsShopGemsVIPEnabled, gems.IsNoAdsVIPVariantEnabled);
        var (isRenewable, isSubscription) = (vip.Enabled && vip.Renewable, vip.Enabled && !vip.Renewable);
        var isBasic = !vip.Enabled && !hasSkipIts && !hasGems && !hasVariant;

        // Nobody can buy them where there are no ads to end, and "purchased" would promise their gems and skip-its.
        var sellsBundles = ZentarKit.HasForcedAds;

        _baseNoAdsButton.SetActive(isRenewable || hasVariant || hasSkipIts || isBasic);
        _baseNoAdsGemsButton.SetActive(hasGems);
        _baseVIPButton.SetActive(isBasic);
        _baseVIPVariantButton.SetActive(hasVariant);
        _noAdsWithGemsButton.SetActive(hasGems && sellsBundles);
        _baseVIPSkipitsButton.SetActive(!vip.Enabled && hasSkipIts && sellsBundles);
        _renewableVIPButton.SetActive(isRenewable);
        _weeklyVIPButton.SetActive(isSubscription && vip.IsWeekly);
        _monthlyVIPButton.SetActive(isSubscription && !vip.IsWeekly);

        FindAllBelow<NoAdsRenewableABButton>(includeInactive: true).ForEach(part => part.Init());
    }
}

/// <summary>Shows one of three objects: for the permanent VIP, or for the subscription that is on offer.</summary>
public sealed class NoAdsSubscriptionConfigApplier : SceneComponent
{
    [Authored] public SceneObject _baseVIPButton = null!, _monthlyVIPButton = null!, _weeklyVIPButton = null!;

    protected override void OnStarted()
    {
        var vip = RemoteConfigLoader.NoAdsVIPSubscriptionConfig;
        _baseVIPButton.SetActive(!vip.Enabled);
        _monthlyVIPButton.SetActive(vip.Enabled && !vip.IsWeekly);
        _weeklyVIPButton.SetActive(vip.Enabled && vip.IsWeekly);
    }
}

/// <summary>An object that belongs to the shop with the renewable VIP, or to the one without.</summary>
public sealed class NoAdsRenewableABButton : SceneComponent
{
    [Authored] public bool activeWhenABEnabled;

    public void Init() =>
        Object.SetActive(activeWhenABEnabled == RemoteConfigLoader.NoAdsVIPSubscriptionConfig.Renewable);
}
