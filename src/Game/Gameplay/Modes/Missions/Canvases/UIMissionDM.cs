/*
 * Brings the bar of the survival mission up to date whenever it is enabled: its lock text, its
 * playable or locked face, and the offer that ends the cooldown.
 */
namespace UI.Legacy;

/// <summary>The bar of the timed survival, whose waiting time can be skipped for a price.</summary>
public sealed class UIMissionDM : VideoOrGemsOffer
{
    [Authored] public Label lockedLabelText = null!;

    public void GoToDM() => DMController.instance.GoToDM();

    public void AdsReset() => MissionsController.instance.GetFirstMission()?.AdsReset();

    public void SetActiveMissionUI(bool active) => Require<MissionUI>().SetActiveMenuBar(active);

    protected override void OnEnabled()
    {
        MissionLock.Show(lockedLabelText, RemoteConfigLoader.MissionLadderConfig.dmvisibleAtLevel);
        // The result of Show is not used, because IsUnlocked also opens the bar at any level while
        // the new UI is off.
        SetActiveMissionUI(Mission.IsUnlocked);
        var hasFreeReset = MissionsController.instance.GetFirstMission()?.HasFreeReset ?? true;
        Offer(hasFreeReset && Gems.UseMissionDMRV(), Gems.MissionDMGemsPrice, AdsReset);
    }
}
