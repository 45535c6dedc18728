namespace UI.Legacy;

/// <summary>The starter offer, with the time that is left for it.</summary>
public sealed class CanvasSpecialOffer : SceneComponent
{
    [Authored] internal SceneObject _timerView = null!;
    [Authored] internal Label _timerLabel = null!;

    public void OnPurchase() => SpecialOfferController.instance.specialOfferButton?.OnPurchase();

    public void Close() => SpecialOfferMenuController.instance.CloseMenu();

    protected override void OnStarted()
    {
        var isTimed = ConfigManager.Instance.Get<OfferSkinsConfig>().IsEnabled;
        _timerView.SetActive(isTimed);
        if (isTimed) SpecialOfferController.instance.timerTexts.Add(_timerLabel);
    }
}
