namespace Grimhold.Economy;

/// <summary>Stand-in for the button that is paid with a video: it does nothing.</summary>
public sealed class PurchaseButtonRewardedVideo : SceneComponent
{
    public void SetText(string text) { }

    public void ResetCustomText() { }
}
