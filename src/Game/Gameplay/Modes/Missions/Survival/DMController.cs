namespace Grimhold.Gameplay;

/// <summary>Runs the timed survival: its start, the hero's one revive, and the payout at its end.</summary>
public sealed class DMController : SceneService<DMController>
{
    private const float SecondsBeforeOffer = 1;
    private const float SecondsBeforeResults = 1;

    [Authored] public CountDown dmCountDown = null!;
    [Authored] public DMStartController dMStartController = null!;

    /// <summary>Hidden for the length of the mission.</summary>
    [Authored] public SceneObject[] objectsToDisable = [];

    /// <summary>The one revive of the run has been used.</summary>
    public bool isRevived { get; private set; }

    public bool isPlayerDead { get; private set; }

    public bool IsFinished { get; private set; }

    private BigInteger _paidGems;

    private float Progress => 1 - Mathf.Clamp01(dmCountDown.currTimer / dmCountDown.startTime);

    public void GoToDM()
    {
        GameModeController.StartMission(MissionMode.DM);
        GameController.instance.Restart();
    }

    public void OnPlayerDied()
    {
        dmCountDown.SetPaused(true);
        isPlayerDead = true;
        if (isRevived && !DMProgressController.instance.IsCleared) OnFinish();
        else After(SecondsBeforeOffer, EnableRevive);
    }

    public void EnableRevive()
    {
        // A shot that was on its way when he fell may have won the mission.
        if (!IsFinished && !DMProgressController.instance.IsCleared)
            ReviveController.instance.EnableReviveMenu(OnRevive, OnNotRevive, AdsPlaces.reviveDM);
    }

    public void OnRevive()
    {
        (isPlayerDead, isRevived) = (false, true);
        PlayerReviveController.instance.Revive(() =>
        {
            PlayerFeverController.instance.ActivateEndless();
            dmCountDown.SetPaused(IsFinished);
        });
    }

    public void OnNotRevive() => OnFinish();

    /// <summary>Pays what has been gathered since the last payment. A VIP gets it twice.</summary>
    public void Pay()
    {
        GearsManager.Instance?.CollectMissionShards(times: AdsController.instance.isVIP ? 2 : 1);

        var gems = DMProgressController.instance.totalGemsCollected - _paidGems;
        if (gems.IsZero) return;

        _paidGems += gems;
        MissionRewards.Wallet.AddLoot(
            LootType.Gem_1, gems, new(Placement.enemy_drop, ZKAnalytics.GetTrackingIdForMission(MissionMode.DM)));
        if (AdsController.instance.isVIP) PayAgain(gems);
    }

    public static void PayAgain(BigInteger gems) =>
        MissionRewards.Wallet.AddLoot(LootType.Gem_1, gems, new(Placement.rv, "FREE_" + AdsPlaces.x2GemsDM));

    /// <summary>The last enemy, a death and the exit button all lead here; only the first of them counts.</summary>
    public void OnFinish()
    {
        if (IsFinished) return;

        IsFinished = true;
        PlayerHealth.instance.onDieOnDM.Remove(OnPlayerDied);
        dmCountDown.SetPaused(true);
        MissionEnd.StandDown(this);

        var run = DMProgressController.instance;
        ReportFinish(run.totalGemsCollected);
        ZKAnalytics.TrackStayAliveFinishFunnel(
            Progress, dmCountDown.currTimer - dmCountDown.startTime, run.EnemiesKilled);

        // The results only show what is paid here.
        Pay();
        DataManager.Instance.SaveNow();

        if (run.totalGemsCollected.IsZero) MissionEnd.Leave();
        else After(SecondsBeforeResults, ShowResults);
    }

    protected override void OnStarted()
    {
        if (!GameModeController.isInMissionDM) return;

        PlayerHealth.instance.onDieOnDM.Add(OnPlayerDied);
        Run(Begin());
    }

    private IEnumerator<Wait> Begin()
    {
        yield return Wait.Until(static () => GameController.instance.loaded);

        UI.Legacy.UIManager.missionTimer?.SetActive(true);
        MissionRewards.Wallet.RemoveLoot(LootType.GearRandomShard);
        MissionEnd.KeepWhenClosed(this, Pay);
        foreach (var unwanted in objectsToDisable) unwanted.SetActive(false);

        dmCountDown.ResetCD(updateText: true);
        dMStartController.StartCD();
        ZKAnalytics.SendMissionStarted(MissionMode.DM);
        ZKAnalytics.TrackMissionStartFunnel(MissionMode.DM);
    }

    private void ShowResults()
    {
        // Some may have been in the air until now.
        Pay();
        PlayerController.instance.SetActiveControll(false);
        DMResultsController.instance.SetData(_paidGems);
        ReportFinish(_paidGems);
    }

    private void ReportFinish(BigInteger gems) => ZKAnalytics.SendMissionFinished(MissionMode.DM, Progress, $"{gems}");
}
