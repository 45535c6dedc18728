namespace UI.Legacy;

/// <summary>The special offer. Its time is shown only if another offer takes over when that runs out.</summary>
public sealed class CanvasSpecialOffer : SceneComponent
{
    [Authored] internal SceneObject _timerView = null!;

    public void OnPurchase() => SpecialOfferController.instance.specialOfferButton?.OnPurchase();

    public void Close() => SpecialOfferMenuController.instance.CloseMenu();

    protected override void OnStarted() => _timerView.SetActive(SkinsOfferHandler.Config.IsEnabled);
}
