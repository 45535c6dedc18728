/*
 * Feeds the arena from the free spawn points below this object. Starting the component gathers the
 * points and launches the Spawn routine, which waits for the countdown and then alternates between
 * placing an enemy and pausing. It ends when the countdown stops being active or the mission is
 * finished. Strength and pace come from DMSettingsController.
 */
namespace Grimhold.Gameplay;

/// <summary>Sends one enemy after another into the arena for as long as the mission's countdown runs.</summary>
public sealed class DMEnemiesSpawner : SceneComponent
{
    private const float RetrySeconds = 0.1f;

    [Authored] public EnemieType enemieType;

    private List<EnemieSpawner> enemieSpawners = [];

    /// <summary>How many of its enemies are alive.</summary>
    public int enemiesCount { get; private set; }

    public void StartSpawn() => Run(Spawn());

    public void WriteSpawners() => enemieSpawners = FindAllBelow<EnemieSpawner>();

    public EnemieSpawner? GetNextEnemieSpawner() => EnemieSpawner.PickFree(enemieSpawners, out _);

    public void SpawnNewEnemie(EnemieSpawner spawner)
    {
        var level = DMSettingsController.instance.DrawEnemyLevel();
        var enemie = EnemiesPool.instance.GetEnemie(enemieType);
        (enemie.enemieData.health.Value, enemie.enemieData.damage.Value) = (level.hpAmount, level.damageAMount);
        enemie.Require<EnemieRaging>().constantRage = true;

        enemie.WakeAt(spawner.Transform.Position);
        // Passing this spawner along ties the enemy to the count, which rises below and falls
        // through OnEnemyDied.
        enemie.Require<EnemySpawn>().StartSpawn(spawner.Settings, spawner, survivalSpawner: this);
        enemie.Require<EnemyVisual>().SetNewMaterial(level.enemyMaterial);
        spawner.OnStartSpawn();
        enemiesCount++;
    }

    public void OnEnemyDied() => enemiesCount--;

    protected override void OnStarted()
    {
        WriteSpawners();
        StartSpawn();
    }

    private IEnumerator<Wait> Spawn()
    {
        var mission = DMController.instance;
        // The countdown starts later than this routine may; without the wait, the loop below would
        // find it inactive and end at once.
        yield return Wait.Until(() => mission.dmCountDown.isActive);

        while (mission.dmCountDown.isActive && !mission.IsFinished)
        {
            // With all points taken, it tries again after 0.1 seconds, checking first that the
            // mission still runs.
            if (GetNextEnemieSpawner() is not { } point)
            {
                yield return Wait.Seconds(RetrySeconds);
                continue;
            }

            SpawnNewEnemie(point);
            while (mission.isPlayerDead) yield return Wait.NextFrame();

            // The delay is read afresh after each enemy, so a change of complexity takes effect at
            // the next pause. It begins after any wait for a dead hero, so a revive is followed by
            // the full delay.
            yield return Wait.Seconds(DMSettingsController.instance.currSpawnComplexityData.spawnDelay);
        }
    }
}
