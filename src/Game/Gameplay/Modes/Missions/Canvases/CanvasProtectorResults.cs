/*
 * Passes the presses on the results to the protector controllers and lets their callers choose
 * which buttons are shown. It holds no state of its own, so the order of steps is left to those
 * controllers.
 */
namespace UI.Legacy;

/// <summary>The buttons under the results of a protector mission.</summary>
public sealed class CanvasProtectorResults : SceneComponent
{
    [Authored] public SceneObject nextButtonObj = null!;
    [Authored] public SceneObject adsButtonObj = null!;
    [Authored] public SceneObject noThanksObj = null!;

    public void LeaveMission() => MProtectorController.instance.LeaveMission();

    public void OnAdsButtonPressed() => MprotectorResultsController.instance.OnAdsButtonPressedClaimX2();

    public void OnNextButtonPressed() => MprotectorResultsController.instance.OnNextButtonPressed();

    public void OnNoThanks() => MprotectorResultsController.instance.OnNoThanks();

    public void SetActiveNextButton(bool value) => nextButtonObj.SetActive(value);

    public void SetActiveAdsButton(bool value) => adsButtonObj.SetActive(value);

    /// <summary>
    /// Blocks or allows presses while leaving visibility to SetActiveAdsButton. The button object
    /// must carry a PurchaseButton.
    /// </summary>
    public void SetAdsButtonUsable(bool value) => adsButtonObj.Require<PurchaseButton>().IsInteractable = value;

    public void SetActiveNoThanks(bool value) => noThanksObj.SetActive(value);
}
