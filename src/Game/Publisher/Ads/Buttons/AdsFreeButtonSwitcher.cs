namespace Grimhold.Publisher;

/// <summary>Shows a VIP the free button in place of the one that costs a video.</summary>
public sealed class AdsFreeButtonSwitcher : SceneComponent
{
    [Authored] public SceneObject adsButton = null!;
    [Authored] public SceneObject freeButton = null!;

    public void UpdateButton()
    {
        var isVip = AdsController.instance.isVIPActive;
        adsButton.SetActive(!isVip);
        freeButton.SetActive(isVip);
    }

    protected override void OnStarted()
    {
        UpdateButton();
        AdsController.onVIPEnabled += UpdateButton;
        AdsController.onVIPDisabled += UpdateButton;
    }

    protected override void OnGone()
    {
        AdsController.onVIPEnabled -= UpdateButton;
        AdsController.onVIPDisabled -= UpdateButton;
    }
}
