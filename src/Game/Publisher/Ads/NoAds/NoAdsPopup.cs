namespace Grimhold.Publisher;

/// <summary>Opens the menu that sells the game without ads, and closes it when a purchase has ended.</summary>
public sealed class NoAdsPopup : SceneService<NoAdsPopup>
{
    [Authored] public UIMenu menu = null!;

    [Inject] private readonly IapPurchaseManager _iapPurchaseManager = null!;

    private AdsController? _ads;

    public void SetActiveMenu(bool state)
    {
        if (state) menu.Open(over: true);
        else menu.Close();
    }

    protected override void OnStarted()
    {
        _ads = AdsController.instance;
        _ads.onAdsDisabled += OnAdsDisabled;
        _iapPurchaseManager.OnPurchaseFailed += OnPurchaseFailed;
    }

    protected override void OnGone()
    {
        base.OnGone();
        _ads?.onAdsDisabled -= OnAdsDisabled;
        _iapPurchaseManager.OnPurchaseFailed -= OnPurchaseFailed;
    }

    private void OnAdsDisabled(AdsController.NoAdsSource source) => SetActiveMenu(false);

    // The menu is drawn over the UI frame, where it would hide the popup that reports the failure.
    private void OnPurchaseFailed(string productId) => SetActiveMenu(false);
}
