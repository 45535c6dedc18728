namespace Grimhold.Gameplay;

/// <summary>Says whether arriving and dead enemies leave their layer, and for which.</summary>
public sealed class EnemiesSpawnController : SceneComponent
{
    [Authored] public bool maskOnSpawn = true;

    [Authored] public int maskLayer = Layers.ArrivingEnemy;

    public static EnemiesSpawnController instance { get; private set; } = null!;

    protected override void OnWake() => instance = this;
}
