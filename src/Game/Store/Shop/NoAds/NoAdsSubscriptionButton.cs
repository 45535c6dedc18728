namespace Grimhold.Store;

/// <summary>Shows the price of a VIP subscription, and leads to the popup that explains and sells it.</summary>
public sealed class NoAdsSubscriptionButton : SceneComponent
{
    [Authored] public string _productID = "";
    [Authored] public NoAdsButtonUI noAdsButtonUI = null!;

    [Inject] private readonly UIManager _uiManager = null!;

    public void OpenSubscriptionPopup() => _uiManager.TryOpen<ISubscriptionPopup>();

    protected override void OnUpdate()
    {
        var isSubscribed = ZentarKit.IsSubscribed(_productID);
        noAdsButtonUI.UpdateButton(_productID, isSubscribed);
        noAdsButtonUI.button.Interactable = !isSubscribed && !AdsController.instance.isVIP;
    }
}
