namespace Grimhold.Gameplay;

/// <summary>Decides a run of the protector. A win and a loss are both final.</summary>
public sealed class MProtectorProgressController : SceneService<MProtectorProgressController>
{
    [Authored] public readonly WiredEvent onWin = new();
    [Authored] public readonly WiredEvent onLoose = new();

    /// <summary>Raised in place of the first loss.</summary>
    [Authored] public readonly WiredEvent onCanRevive = new();

    private EnemiesWavesSpawner enemiesWavesSpawner = null!;

    /// <summary>The run is won.</summary>
    public bool isFinished { get; private set; }

    public bool isLost { get; private set; }

    public bool canRevive { get; private set; }

    private bool IsDecided => isFinished || isLost;

    public void Init()
    {
        var world = WorldsController.instance.currentWorld!.mProtectorWorld!;
        (enemiesWavesSpawner, canRevive) = (world.enemiesWavesSpawner, true);
        enemiesWavesSpawner.onFinishSpawnWaves.Add(OnFinishSpawnWaves);
        world.enemyTarget.onDeactivated.Add(OnLoose);
    }

    public void OnFinishSpawnWaves() => Run(WinOnceClear());

    public void OnWin()
    {
        if (IsDecided) return;

        isFinished = true;
        onWin.Invoke();

        // Only now, since the ladder moves up after the reward is paid.
        DataManager.Instance.SaveNow();
    }

    /// <summary>The brain has been destroyed, or its revive declined.</summary>
    public void OnLoose()
    {
        // The brain also reports its destruction when its world is unloaded.
        if (IsDecided || IsGone || GameController.isOnLoading) return;

        if (!canRevive)
        {
            GiveUp();
            return;
        }

        canRevive = false;
        onCanRevive.Invoke();
    }

    /// <summary>Loses the run, without a revive offer.</summary>
    public void GiveUp()
    {
        if (IsDecided) return;

        isLost = true;
        StopRoutines();
        onLoose.Invoke();
        DataManager.Instance.SaveNow();
    }

    private IEnumerator<Wait> WinOnceClear()
    {
        while (enemiesWavesSpawner.currEnemiesCount >= 1) yield return Wait.NextFrame();

        OnWin();
    }
}
