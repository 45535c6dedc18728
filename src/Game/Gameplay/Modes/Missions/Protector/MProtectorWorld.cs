/*
 * Passes the settings of the current ladder level to whatever is wired to its four events, and
 * counts the turrets built. Init reads the level that MProtectorSettingsController.SetCurrentDatas
 * has chosen, so that choice must come first. MProtectorProgressController reaches the wave
 * spawner and the brain through the two fields held here.
 */
namespace Grimhold.Gameplay;

/// <summary>The yard of the protector mission. It hands the level's settings to its waves, turrets and brain.</summary>
public sealed class MProtectorWorld : SceneComponent
{
    [Authored] public EnemiesWavesSpawner enemiesWavesSpawner = null!;

    /// <summary>The brain.</summary>
    [Authored] public EnemyTarget enemyTarget = null!;

    [Authored] public readonly WiredEvent<EnemiesWavesData> onWavesDataInit = new();
    [Authored] public readonly WiredEvent<PlayerTurret.PlayerTurretSettings> onPlayerTurretSettingsInit = new();
    [Authored] public readonly WiredEvent<int> onTurretPriceInit = new();
    [Authored] public readonly WiredEvent<double> onBtainHealthInit = new();

    public event Action? OnTurretActivated;

    /// <summary>The turrets built in this run.</summary>
    public int ActiveTurrets { get; private set; }

    public void Init()
    {
        if (!GameModeController.isInMissionProtector) return;

        var level = MProtectorSettingsController.instance.currMProtectorSettingsLevelData;
        onWavesDataInit.Invoke(level.enemiesWavesData);
        onPlayerTurretSettingsInit.Invoke(level.playerTurretSettings);
        onTurretPriceInit.Invoke(level.turretPrice);
        onBtainHealthInit.Invoke(level.brainHealth);
    }

    public void OnTurretBuilt()
    {
        // The count rises before the event, so a listener that reads ActiveTurrets finds the new
        // turret included.
        ActiveTurrets++;
        OnTurretActivated?.Invoke();
    }
}
