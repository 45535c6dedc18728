/*
 * Runs a room's enemy population with two routines: Fill places the authored or configured list
 * once, and Respawn places one replacement for each reported death. OnEnabled settles the list,
 * and StartSpawn must then collect the points before either routine can place anything. Both
 * routines reserve a point, wait for the conditions and end in SpawnNewEnemie, which takes an
 * enemy from the pool and counts it. The counters currEnemiesCount and enemiesToRespawnCount are
 * shared by the running Respawn routines, which use them to agree on when a batch is complete.
 */
using Gameplay.NewRoomEnemyConfig.Config;

namespace Grimhold.Gameplay;

/// <summary>Fills a room with enemies once the player is in it, and replaces each one that dies.</summary>
public sealed class EnemieRoomSpawner : SceneComponent
{
    private const float SlowPoll = 0.25f;
    private const float FastPoll = 0.1f;

    /// <summary>Seconds for which a placed replacement still counts towards its batch.</summary>
    private const float BatchMemory = 3;

    [Authored] public EnemySpawnData[] enemySpawnDatas = [];

    /// <summary>Seconds before the first enemy.</summary>
    [Authored] public float startSpawnBeginDelay;

    /// <summary>Seconds after each enemy of the first fill.</summary>
    [Authored] public float startSpawnDelay;

    /// <summary>Further seconds after each line of the list.</summary>
    [Authored] public float startSpawnDelayBetweenTypes;

    [Authored] public bool spawnAllOnStart = true;

    /// <summary>Enemies come only while the player is in the room.</summary>
    [Authored] public bool reqPlayerRoomChecker = true;

    /// <summary>How many replacements gather before they come.</summary>
    [Authored] public int reqCountToRespawn = 1;

    /// <summary>Points that it uses besides those below it.</summary>
    [Authored] public List<EnemieSpawner> additionalSpawners = [];

    /// <summary>All must hold before an enemy is placed.</summary>
    [Authored] public EnemiesRoomSpawnerCondition[] enemiesRoomSpawnerConditions = [];

    /// <summary>The first fill waits until it is complete.</summary>
    [Authored] public Quest? reqQuest;

    [Authored] public StepsQuest? reqStepsQuest;

    private List<EnemieSpawner> enemieSpawners = [];
    private Room? room;
    private int _largestBatch;

    /// <summary>Raised before the enemy is activated.</summary>
    public event Action<Enemie>? OnEnemySpawned;

    /// <summary>Its enemies, corpses included.</summary>
    public int currEnemiesCount { get; private set; }

    public int enemiesToRespawnCount { get; private set; }

    /// <summary>
    /// A stronger fire effect makes batches smaller: 4 at a factor of 2 becomes 2. The result stays
    /// at 1 or more, and authored values below 2 are left alone.
    /// </summary>
    public int ReqCountToRespawn => PowerUpDrinksController.IsEnabled && reqCountToRespawn >= 2
        ? Math.Max(1, Mathf.RoundToInt(reqCountToRespawn / FireFactor))
        : reqCountToRespawn;

    private static float FireFactor => PowerUpDrinksStatsHandler.FireSpawnFactor;

    /// <summary>
    /// Also true when the check is on and no room was found above this object.
    /// </summary>
    private bool IsPlayerAwaited =>
        reqPlayerRoomChecker && !(room is not null && PlayerRoomSpawnChecker.instance.HasRoomNumber(room.roomNumber));

    public void StartSpawn(bool onStart)
    {
        enemieSpawners = [.. FindAllBelow<EnemieSpawner>(), .. additionalSpawners];
        // The upper limit for a batch: with 3 points and lines of 4 and 2 enemies it is 6.
        _largestBatch = Math.Max(1, Math.Max(enemieSpawners.Count, enemySpawnDatas.Sum(entry => entry.maxCount)));
        if (onStart && spawnAllOnStart) SpawnAllOnStart();
    }

    public void SpawnAllOnStart() => Run(Fill());

    /// <summary>
    /// Only the first line of the type is used, and its respawnDelay sets the wait. A type that is
    /// not on the list gets no replacement.
    /// </summary>
    public void AddToRespawnEnemie(EnemieType type)
    {
        foreach (var entry in enemySpawnDatas)
        {
            if (entry.enemieType != type) continue;

            Run(Respawn(entry));
            return;
        }
    }

    public void AddEnemie() => currEnemiesCount++;

    /// <summary>
    /// The counterpart of the AddEnemie call in SpawnNewEnemie. The count falls here, when the body
    /// goes back to the pool, and not when AddToRespawnEnemie is called.
    /// </summary>
    public void RemoveEnemie(Enemie enemie)
    {
        currEnemiesCount--;
        EnemiesPool.instance.EnqueueEnemie(enemie);
    }

    /// <summary>
    /// At a factor of 1.5 a count of 4 becomes 6, while a single enemy stays single.
    /// </summary>
    public int GetFirePowerUpSpawnCount(int initialMaxCount) =>
        PowerUpDrinksController.IsEnabled && initialMaxCount >= 2
            ? Mathf.RoundToInt(FireFactor * initialMaxCount)
            : initialMaxCount;

    /// <summary>
    /// With the drinks enabled the result is in whole seconds: 6.8 at a factor of 2 is 3.4 and
    /// becomes 3.
    /// </summary>
    public float GetRespawnDelay(EnemySpawnData data) =>
        PowerUpDrinksController.IsEnabled ? Mathf.RoundToInt(data.respawnDelay / FireFactor) : data.respawnDelay;

    public EnemieSpawner? GetNextEnemieSpawner(out int freeSpawnersAmount) =>
        EnemieSpawner.PickFree(enemieSpawners, out freeSpawnersAmount);

    public int ActiveSpawnerCount()
    {
        var count = 0;
        foreach (var point in enemieSpawners) count += point.isActive ? 1 : 0;
        return count;
    }

    public bool CustomConditionsState() => Array.TrueForAll(enemiesRoomSpawnerConditions, static gate => gate.state);

    public void SpawnNewEnemie(EnemieType type, EnemieSpawner spawner, bool imidiateSpawn)
    {
        var enemie = EnemiesPool.instance.GetEnemie(type);
        OnEnemySpawned?.Invoke(enemie);
        enemie.WakeAt(spawner.Transform.Position);

        var spawn = enemie.Require<EnemySpawn>();
        if (imidiateSpawn)
        {
            spawn.StartSpawnFast(spawner.Settings, this);
        }
        else
        {
            // The point stays taken until the enemy calls OnEndSpawn on it, at the end of its
            // arrival or when it is disabled on the way.
            spawn.StartSpawn(spawner.Settings, spawner, this);
            spawner.OnStartSpawn();
        }

        enemie.Get<GeneralUpgradePropertiesApplier>()?.SetUpgrades();
        AddEnemie();
    }

    protected override void OnEnabled()
    {
        room = FindAbove<Room>();
        if (!GameModeController.isInStoryMode && !GameModeController.isInHardcoreMode) return;

        if (ConfigManager.Instance.Get<NewRoomEnemyConfig>() is { IsEnabled: true } config && room is not null)
        {
            // Sibling indices start at 0 and configured rooms at 1, so the third child is room 3.
            var (worldNumber, roomNumber) = (LevelController.instance.worldNum, room.Object.SiblingIndex + 1);
            if (!config.RoomExists(worldNumber, roomNumber)) return;

            enemySpawnDatas = config.GetEnemySpawnDatas(worldNumber, roomNumber);
        }

        // Building a template takes long enough to cause a stutter in a fight.
        foreach (var entry in enemySpawnDatas) EnemiesController.instance.GetEnemieByType(entry.enemieType);
    }

    protected override void OnGone() => OnEnemySpawned = null;

    private IEnumerator<Wait> Fill()
    {
        while (!GameController.instance.loaded || IsPlayerAwaited) yield return Wait.NextFrame();
        while (reqQuest is { isComplete: false }) yield return Wait.Seconds(1);
        while (reqStepsQuest is { isComplete: false }) yield return Wait.Seconds(1);
        yield return Wait.Seconds(startSpawnBeginDelay);

        foreach (var entry in enemySpawnDatas)
        {
            // The limit is read anew for each enemy, so a change of the fire factor during the
            // fill still changes how many come.
            for (var placed = 0; placed < GetFirePowerUpSpawnCount(entry.maxCount); placed++)
            {
                EnemieSpawner? point;
                while ((point = GetNextEnemieSpawner(out _)) is null) yield return Wait.Seconds(SlowPoll);

                // Reserved before the wait for the conditions, since another routine could
                // otherwise pick the same point meanwhile.
                point.isOnSpawn = true;
                while (!CustomConditionsState()) yield return Wait.Seconds(FastPoll);

                SpawnNewEnemie(entry.enemieType, point, imidiateSpawn: false);
                if (startSpawnDelay > 0) yield return Wait.Seconds(startSpawnDelay);
            }

            if (startSpawnDelayBetweenTypes > 0) yield return Wait.Seconds(startSpawnDelayBetweenTypes);
        }
    }

    private IEnumerator<Wait> Respawn(EnemySpawnData entry)
    {
        // Kept for comparison after the wait. If a factor of 2 cut 10 seconds to 5 and has ended
        // since, the difference of 5 is waited as well; differences of up to 1 second are ignored.
        var delay = GetRespawnDelay(entry);
        yield return Wait.Seconds(delay);

        // A fire drink may have run out meanwhile.
        if (GetRespawnDelay(entry) - delay is > 1 and var rest) yield return Wait.Seconds(rest);
        while (IsPlayerAwaited) yield return Wait.Seconds(SlowPoll);

        // Counted only from here, so replacements still waiting out their delay or the player's
        // return do not help to complete a batch.
        enemiesToRespawnCount++;
        EnemieSpawner? point;
        while (IsBatchGathering(out point)) yield return Wait.Seconds(SlowPoll);
        // A complete batch does not guarantee a free point, so this one may still have to wait for
        // its own.
        for (; point is null; point = GetNextEnemieSpawner(out _)) yield return Wait.Seconds(FastPoll);

        point.isOnSpawn = true;
        while (!CustomConditionsState()) yield return Wait.Seconds(FastPoll);

        SpawnNewEnemie(entry.enemieType, point, imidiateSpawn: false);
        // The others poll every 0.25 seconds. If this one stopped counting at once, they could see
        // the batch as incomplete again and stay behind.
        yield return Wait.Seconds(BatchMemory);
        enemiesToRespawnCount--;
    }

    /// <summary>
    /// Gathering ends when enough points are free or enough enemies are counted. With 4 active
    /// points and a batch of 3, 3 free points, 1 enemy and 1 replacement make 2, so it waits; a
    /// second replacement makes 3 and releases them.
    /// </summary>
    private bool IsBatchGathering(out EnemieSpawner? point)
    {
        point = GetNextEnemieSpawner(out var free);

        // A batch that outnumbers both the points and the enemies would never fill up.
        var batch = Math.Min(ReqCountToRespawn, _largestBatch);
        // Free points never exceed active ones, so a batch larger than the list of points can be
        // released only by the count of enemies.
        var pointsNeeded = ActiveSpawnerCount() + Math.Max(batch - enemieSpawners.Count, 0);
        return free < pointsNeeded && currEnemiesCount + enemiesToRespawnCount < batch;
    }
}
