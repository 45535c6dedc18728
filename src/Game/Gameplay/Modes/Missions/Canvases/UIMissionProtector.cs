/*
 * Opens the ladder menu from its bar, and decides on enabling whether the bar shows its playable
 * or its locked face.
 */
namespace UI.Legacy;

/// <summary>The bar that leads to the ladder of protector missions.</summary>
public sealed class UIMissionProtector : SceneComponent
{
    [Authored] public Label lockedLabelText = null!;

    public void ActivateMissionLadderUI() => MissionsController.instance.SetUILadderActive(true);

    public void X2Reward() => DMResultsController.instance.RewardedClaimX2();

    public void SetActiveMissionUI(bool active) => Require<MissionUI>().SetActiveMenuBar(active);

    protected override void OnEnabled()
    {
        var ladder = RemoteConfigLoader.MissionLadderConfig;
        // Show comes first because it also writes the label. Behind a false protectorEnabled, &&
        // would skip it and leave the old text.
        SetActiveMissionUI(
            MissionLock.Show(lockedLabelText, ladder.protectorVisibleAtLevel) && ladder.protectorEnabled);
    }
}
