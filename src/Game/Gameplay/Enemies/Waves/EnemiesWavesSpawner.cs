namespace Grimhold.Gameplay;

/// <summary>Sends enemies in timed waves along some of its paths. Waves may overlap.</summary>
public sealed class EnemiesWavesSpawner : SceneComponent
{
    private const float RetrySeconds = 0.25f;

    [Authored] public EnemiesWavesData enemiesWavesData = new();
    [Authored] public EnemiesWavesPath[] enemiesWavesPaths = [];

    /// <summary>Seconds before the first wave's own delay.</summary>
    [Authored] public float startCD;

    /// <summary>One entry for each wave; later waves keep the last.</summary>
    [Authored] public WaveSettings[] waveSettings = [];

    /// <summary>Raised once, when the last wave has placed its last enemy.</summary>
    [Authored] public readonly WiredEvent onFinishSpawnWaves = new();

    [Authored] public readonly WiredEvent onWaveStarted = new();
    [Authored] public readonly WiredEvent<Enemie> onEnemyPlaced = new();

    public int totalEnemiesCount { get; private set; }

    /// <summary>Its enemies that are alive.</summary>
    public int currEnemiesCount { get; private set; }

    public int totalEnemiesKilledCount { get; private set; }

    public bool finishded { get; private set; }

    /// <summary>How many waves have started.</summary>
    public int currWave { get; private set; }

    /// <summary>How many waves still have enemies to send.</summary>
    public int wavesCount { get; private set; }

    /// <summary>Begins with the first wave, in place of any that are still to come.</summary>
    public void StartSpawn()
    {
        StopRoutines();
        (finishded, currWave) = (false, 0);
        Run(SendWaves());
    }

    public void SetEnemiesWavesData(EnemiesWavesData data) => enemiesWavesData = data;

    public void CalculateTotalEnemiesCount() =>
        totalEnemiesCount = enemiesWavesData.enemiesWaves.Sum(wave => wave.enemiesWaveSpawnDatas.Sum(row => row.count));

    public static EnemieSpawner? GetNextEnemieSpawner(out int freeSpawnersAmount, List<EnemieSpawner> spawners) =>
        EnemieSpawner.PickFree(spawners, out freeSpawnersAmount);

    /// <summary>The spawn points of a random choice of the settings' paths.</summary>
    public List<EnemieSpawner> GetSpawnersFromWaveSettingsData(WaveSettings settings)
    {
        List<int> ids = [.. settings.pathesIds];
        while (ids.Count > settings.pathesCount) ids.RemoveAt(Rng.Shared.Int(0, ids.Count));
        return [.. ids.SelectMany(id => enemiesWavesPaths[id].enemieSpawners)];
    }

    public void SpawnNewEnemie(EnemieType type, EnemieSpawner spawner)
    {
        var enemie = EnemiesPool.instance.GetEnemie(type);
        enemie.WakeAt(spawner.Transform.Position);
        enemie.Require<EnemySpawn>().StartSpawn(spawner.Settings, spawner, wavesSpawner: this);
        spawner.OnStartSpawn();
        currEnemiesCount++;
        onEnemyPlaced.Invoke(enemie);
    }

    public void OnEnemyDied()
    {
        currEnemiesCount--;
        totalEnemiesKilledCount++;
    }

    private IEnumerator<Wait> SendWaves()
    {
        yield return Wait.Until(static () => GameController.instance.loaded);

        if (UI.Legacy.UIManager.waveSpawner?.enemiesWaveSpawnUIBar is { } bar)
        {
            bar.SetNewData(enemiesWavesData);
            bar.BeginFill();
        }

        CalculateTotalEnemiesCount();
        yield return Wait.Seconds(startCD);

        wavesCount = enemiesWavesData.enemiesWaves.Length;
        foreach (var wave in enemiesWavesData.enemiesWaves)
        {
            yield return Wait.Seconds(wave.startSpawnDelay);
            Run(SendWave(wave));
        }
    }

    private IEnumerator<Wait> SendWave(EnemiesWave wave)
    {
        var types = wave.enemiesWaveSpawnDatas.SelectMany(row => Enumerable.Repeat(row.enemieType, row.count)).ToList();
        IListExtensions.Shuffle(types);
        var points = GetSpawnersFromWaveSettingsData(waveSettings[Math.Min(currWave++, waveSettings.Length - 1)]);
        onWaveStarted.Invoke();

        foreach (var type in types)
        {
            EnemieSpawner? point;
            while ((point = GetNextEnemieSpawner(out _, points)) is null) yield return Wait.Seconds(RetrySeconds);

            SpawnNewEnemie(type, point);
            if (wave.spawnDelay > 0) yield return Wait.Seconds(wave.spawnDelay);
        }

        if (--wavesCount > 0 || finishded) yield break;

        finishded = true;
        onFinishSpawnWaves.Invoke();
    }

    /// <summary>The spawn points along one entry path.</summary>
    public sealed class EnemiesWavesPath
    {
        public List<EnemieSpawner> enemieSpawners = [];
    }

    /// <summary>Which paths a wave may use, and how many of them it uses.</summary>
    public sealed class WaveSettings
    {
        public int[] pathesIds = [];
        public int pathesCount = 1;
    }
}
