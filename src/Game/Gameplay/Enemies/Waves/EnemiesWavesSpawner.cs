namespace Grimhold.Gameplay;

/// <summary>Stand-in for the spawner of waves: it sends none, and only holds their counts.</summary>
public sealed class EnemiesWavesSpawner : SceneComponent
{
    public int currEnemiesCount;
    public int totalEnemiesKilledCount;
}
