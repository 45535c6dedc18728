/*
 * Guides a boss attempt from loading to its result. Begin waits for the game to load and starts
 * the mission; SetBoss equips the boss; then a kill, the hero's death, the timer or an exit ends
 * it. All endings pass through Finish, which lets only the first one through, so results are
 * reported once. A loss stores the boss's remaining health for the next attempt, and a win clears
 * it.
 */
namespace Grimhold.Gameplay;

/// <summary>Runs one attempt on the boss. Whatever ends it first decides it.</summary>
public sealed class BossAttackController : SceneService<BossAttackController>
{
    /// <summary>Hidden for the length of the mission.</summary>
    [Authored] public SceneObject[] objectsToDisable = [];

    [Authored] public readonly WiredEvent onMissionStart = new();
    [Authored] public readonly WiredEvent onMissionEnd = new();

    public Enemie? enemie { get; private set; }

    public bool IsFinished { get; private set; }

    public void OnMissionBegin() => WorldsController.instance.currentWorld!.Require<WorldBossAttack>().onBegin.Invoke();

    /// <summary>Gives the boss the season's strength, and the damage from earlier attempts.</summary>
    public void SetBoss(Enemie boss)
    {
        var (settings, health) = (BossAttackSettingsController.instance, boss.Require<Health>());
        enemie = boss;
        health.SetNewTotalHealth(settings.GetTotalHealth());
        // A missing or zero saved value reads as the full total, and a saved value above the total
        // is cut down to it, for instance when the total has become smaller since.
        health.SetNewCurrHealth(BossAttackProgressController.SavedHealth);
        boss.enemieData.damage.Value = settings.GetDamage().CastToIntMaxed();
        boss.enemieData.dropLootDatas = [];
    }

    public void OnBossKilled()
    {
        if (!Finish()) return;

        BossAttackProgressController.ResetHealth();
        BossAttackResultsController.instance.OnResults(isWin: true, LocaHelper.GetText("l_victory"));
        MissionBossAttack.instance.OnBossKilled();
        DataManager.Instance.SaveNow();
    }

    public void OnPlayerDied() => Lose("l_defeat");

    public void OnTimeIsUp() => Lose("l_timesUp");

    public void OnExitFromMission() => Lose("l_defeat");

    public void LeaveMission() => MissionEnd.Leave();

    protected override void OnStarted() => Run(Begin());

    private IEnumerator<Wait> Begin()
    {
        yield return Wait.Until(static () => GameController.instance.loaded);

        MissionBossAttack.instance.Init();
        // Outside this mission the scene's objects stay visible and onMissionStart is not raised.
        if (!GameModeController.isInMissionBossAttack) yield break;

        UI.Legacy.UIManager.missionTimer?.SetActive(true);
        foreach (var unwanted in objectsToDisable) unwanted.SetActive(false);

        onMissionStart.Invoke();
        MissionEnd.KeepWhenClosed(this, KeepWounds);
    }

    private void KeepWounds()
    {
        // After the end the saved value must stand: it has been reset by a win, or fixed by a
        // loss, and hits landing before the results menu appears no longer count.
        if (!IsFinished && enemie is not null)
            BossAttackProgressController.SavedHealth = enemie.Require<Health>().currHealth.Value;
    }

    private void Lose(string statusKey)
    {
        // Must come before Finish, since KeepWounds does nothing once IsFinished is set. OnResults
        // also reads the saved health to show how much the boss had left.
        KeepWounds();
        if (!Finish()) return;

        BossAttackResultsController.instance.OnResults(isWin: false, LocaHelper.GetText(statusKey));
        DataManager.Instance.SaveNow();
    }

    /// <summary>Returns false if the attempt has ended before.</summary>
    private bool Finish()
    {
        if (IsFinished) return false;

        // Set before onMissionEnd is raised, so a listener that tries to end the attempt again
        // gets false.
        IsFinished = true;
        MissionEnd.StandDown(this);
        onMissionEnd.Invoke();
        return true;
    }
}
