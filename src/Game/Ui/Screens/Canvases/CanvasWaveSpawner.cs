namespace UI.Legacy;

/// <summary>The canvas of the bar that fills while waves of enemies come.</summary>
public sealed class CanvasWaveSpawner : SceneComponent
{
    [Authored] public EnemiesWaveSpawnUIBar enemiesWaveSpawnUIBar = null!;
}
