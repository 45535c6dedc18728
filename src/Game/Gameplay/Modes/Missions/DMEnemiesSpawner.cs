namespace Grimhold.Gameplay;

/// <summary>Stand-in for the endless spawner of the survival mission: it sends nobody.</summary>
public sealed class DMEnemiesSpawner : SceneComponent
{
    public int DeathsReported { get; private set; }

    public void OnEnemyDied() => DeathsReported++;
}
