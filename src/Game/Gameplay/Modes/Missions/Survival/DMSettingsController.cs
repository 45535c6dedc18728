namespace Grimhold.Gameplay;

/// <summary>One level of difficulty of the timed survival.</summary>
/// <param name="spawnDelay">Seconds between two enemies.</param>
public sealed record DMSpawnComplexityData(float spawnDelay, int hpAmount, int damageAMount, Material enemyMaterial);

/// <summary>Raises the difficulty of the timed survival on a fixed schedule, until the hero first falls.</summary>
public sealed class DMSettingsController : SceneService<DMSettingsController>
{
    /// <summary>An enemy is drawn from so many of the last levels reached.</summary>
    private const int MixedLevels = 5;

    [Authored] public DMSpawnComplexityData[] dMSpawnComplexityDatas = [];

    /// <summary>Seconds between two levels.</summary>
    [Authored] public float complexityUpgradeDelay;

    /// <summary>One in so many enemies drops loot.</summary>
    [Authored] public int mobsCountToDrop;

    /// <summary>Counts from 1.</summary>
    public int currComplexityLvl { get; private set; } = 1;

    public DMSpawnComplexityData currSpawnComplexityData => dMSpawnComplexityDatas[currComplexityLvl - 1];

    public void StartIncreaseComplexity() => Run(Rise());

    public DMSpawnComplexityData DrawEnemyLevel() =>
        dMSpawnComplexityDatas[Rng.Shared.Int(Math.Max(0, currComplexityLvl - MixedLevels), currComplexityLvl)];

    protected override void OnStarted()
    {
        if (GameModeController.isInMissionDM) StartIncreaseComplexity();
    }

    private IEnumerator<Wait> Rise()
    {
        while (currComplexityLvl < dMSpawnComplexityDatas.Length)
        {
            yield return Wait.Seconds(complexityUpgradeDelay);
            if (DMController.instance is { isPlayerDead: true } or { isRevived: true }) yield break;

            currComplexityLvl++;
        }
    }
}
