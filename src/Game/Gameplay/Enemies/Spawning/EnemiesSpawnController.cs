namespace Grimhold.Gameplay;

/// <summary>Says whether arriving and dead enemies leave their layer, and for which.</summary>
public sealed class EnemiesSpawnController : SceneService<EnemiesSpawnController>
{
    [Authored] public bool maskOnSpawn = true;

    [Authored] public int maskLayer = Layers.ArrivingEnemy;
}
