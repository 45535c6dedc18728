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
        var level = RemoteConfigLoader.MissionLadderConfig.dmvisibleAtLevel;
        var isReached = MissionLock.Show(lockedLabelText, level);
        SetActiveMissionUI(isReached || !CanvasMain.HubConfig.IsNewUIEnabled);
        var hasFreeReset = MissionsController.instance.GetFirstMission()?.HasFreeReset ?? true;
        Offer(hasFreeReset && Gems.UseMissionDMRV(), Gems.MissionDMGemsPrice, AdsReset);
    }
}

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
        SetActiveMissionUI(
            MissionLock.Show(lockedLabelText, ladder.protectorVisibleAtLevel) && ladder.protectorEnabled);
    }
}

/// <summary>The bar of the attack on a boss, which that mission unlocks itself.</summary>
public sealed class UIMissionBossAttack : SceneComponent
{
    public void SetActiveMissionUI(bool active) => Require<MissionUI>().SetActiveMenuBar(active);
}

/// <summary>The level from which a mission can be played.</summary>
internal static class MissionLock
{
    private const string LockedLocalizationKey = "l_unlocked_at_";

    /// <summary>Writes it on the locked face of a bar, and returns whether the player has reached it.</summary>
    public static bool Show(Label lockedLabel, int level)
    {
        lockedLabel.Text = $"{LocaHelper.GetText(LockedLocalizationKey)} {level}";
        return LevelController.instance.totalLvl >= level;
    }
}
