/*
 * Shows or hides the panel on enabling and again after each reported purchase; since it stops
 * listening while disabled, the refresh on enabling catches up with purchases made in between.
 */
namespace Grimhold.Store;

/// <summary>Shows a panel while any purchase would end the player's ads.</summary>
public sealed class RemoveAdsPanel : SceneComponent
{
    [Authored] public SceneObject shouldDisplayRemoveAdsPanel = null!;

    protected override void OnEnabled()
    {
        AnyPurchaseCompleteHandler.OnPurchaseOccured += Refresh;
        Refresh();
    }

    protected override void OnDisabled() => AnyPurchaseCompleteHandler.OnPurchaseOccured -= Refresh;

    private void Refresh() => shouldDisplayRemoveAdsPanel.SetActive(
        ShouldDisplayAdsAfterAnyPurchaseController.IsEnabled && AdsController.instance.isAdsEnabled);
}
