namespace Grimhold.Gameplay;

/// <summary>
/// A wave fight in a story world: only one run at a time, which reports when its last enemy has fallen.
/// </summary>
public sealed class WaveFight : SceneComponent
{
    /// <summary>Metres within which its enemies see the hero: across any room.</summary>
    private const float Sight = 24;

    [Authored] public EnemiesWavesSpawner Spawner = null!;

    /// <summary>Active while the fight goes on, for the guide.</summary>
    [Authored] public SceneObject Mark = null!;

    [Authored] public readonly WiredEvent OnCleared = new();

    private bool _isWanted;

    private bool IsRunning { get => Mark.IsActiveSelf; set => Mark.SetActive(value); }

    public static void Enlist(Enemie enemie)
    {
        var data = enemie.enemieData;
        (data.rageRadius, data.relaxRadius, data.relaxDistance) = (Sight, Sight + 2, 2 * Sight);
        enemie.startPos = enemie.Transform.Position;
        enemie.Require<EnemieWalking>().IsGuard = true;
    }

    public static void HideBar() => UI.Legacy.UIManager.waveSpawner?.enemiesWaveSpawnUIBar.SetActiveBar(false);

    /// <summary>In a room that is still building itself up, the fight begins when that is done.</summary>
    public void Begin() => _isWanted = true;

    protected override void OnUpdate()
    {
        if (!_isWanted) return;

        if (!IsRunning)
        {
            IsRunning = true;
            Spawner.StartSpawn();
        }
        else if (Spawner is { finishded: true, currEnemiesCount: < 1 })
        {
            _isWanted = IsRunning = false;
            Sound.Play(SoundKeys.Reward);
            OnCleared.Invoke();
        }
    }

    // Hiding its object ends the spawner's routines.
    protected override void OnDisabled()
    {
        if (IsRunning && !IsGone) HideBar();
        _isWanted = IsRunning = false;
    }
}
