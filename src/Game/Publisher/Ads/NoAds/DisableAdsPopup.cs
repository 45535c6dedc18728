namespace UI.Legacy;

/// <summary>What the buttons of the no-ads menu are wired to.</summary>
public sealed class DisableAdsPopup : SceneComponent
{
    [Inject] private readonly IapPurchaseManager _iapPurchaseManager = null!;

    public void Purchase(string productId) => _iapPurchaseManager.Purchase(productId);
}
