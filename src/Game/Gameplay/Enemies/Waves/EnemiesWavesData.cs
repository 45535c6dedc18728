namespace Grimhold.Gameplay;

/// <summary>The waves of one fight, in their order.</summary>
public sealed class EnemiesWavesData
{
    public EnemiesWave[] enemiesWaves = [];
}

/// <summary>One wave. Its enemies come in a random order.</summary>
public sealed class EnemiesWave
{
    /// <summary>Seconds from the start of the previous wave, or from the end of the countdown.</summary>
    public float startSpawnDelay;

    /// <summary>Seconds after each of its enemies.</summary>
    public float spawnDelay;

    public EnemiesWaveSpawnData[] enemiesWaveSpawnDatas = [];
}

/// <summary>How many enemies of one type a wave has.</summary>
public readonly record struct EnemiesWaveSpawnData(EnemieType enemieType, int count);
