/*
 * Carries an enemy along its spawn curve and then hands it over to EnemieWalking. StartSpawn
 * records the senders and the settings, OnUpdate moves the enemy until the spawn time is up, and
 * LeavePoint frees the point for the next one. StartSpawnFast skips the journey. While _arrival is
 * set the enemy is on its way, and both OnUpdate and OnDisabled go by that. AddToRespawn later
 * reports to the recorded senders that still exist.
 */
namespace Grimhold.Gameplay;

/// <summary>Plays an enemy's arrival, and reports its death to whoever sent it.</summary>
public sealed class EnemySpawn : SceneComponent
{
    [Authored] public readonly WiredEvent onStartSpawn = new();

    private SpawnSettings? _arrival;
    private float _elapsed;

    public EnemieSpawner? enemieSpawner { get; private set; }

    public EnemieRoomSpawner? enemieRoomSpawner { get; private set; }

    public DMEnemiesSpawner? dmEnemiesSpawner { get; private set; }

    public EnemiesWavesSpawner? enemiesWavesSpawner { get; private set; }

    private Enemie enemie => field ??= Require<Enemie>();

    public void StartSpawn(
        SpawnSettings settings, EnemieSpawner? spawner, EnemieRoomSpawner? roomSpawner = null,
        DMEnemiesSpawner? survivalSpawner = null, EnemiesWavesSpawner? wavesSpawner = null)
    {
        (enemieSpawner, enemieRoomSpawner) = (spawner, roomSpawner);
        (dmEnemiesSpawner, enemiesWavesSpawner) = (survivalSpawner, wavesSpawner);

        onStartSpawn.Invoke();
        enemie.OnStartSpawn();
        Require<EnemyLayer>().SetSpawnLayer();
        if (settings.animKey != "") Require<EnemieAnims>().TriggerAnimation(settings.animKey);

        Transform.Position = settings.bezierCurve.PointAt(0);
        SetRotation(settings.bezierCurve);
        (_arrival, _elapsed) = (settings, 0);
        EnemiesController.instance.OnEnemySpawned(enemie);
    }

    public void StartSpawnFast(SpawnSettings settings, EnemieRoomSpawner? roomSpawner) =>
        StartSpawnFast(settings.bezierCurve.PointAt(1), roomSpawner);

    /// <summary>
    /// Sets no _arrival, so OnUpdate has nothing to play and the stroll is started from here.
    /// </summary>
    public void StartSpawnFast(Vector3 position, EnemieRoomSpawner? roomSpawner)
    {
        enemieRoomSpawner = roomSpawner;
        Transform.Position = position;
        enemie.OnEndSpawn();
        Require<EnemyLayer>().SetEnemyLayer();
        Require<EnemieWalking>().SetAtRandomPointOnStartAndSetNextWalkPoint();
        EnemiesController.instance.OnEnemySpawned(enemie);
    }

    public void AddToRespawn()
    {
        enemieRoomSpawner.IfAlive()?.AddToRespawnEnemie(enemie.enemieData.enemieType);
        dmEnemiesSpawner.IfAlive()?.OnEnemyDied();
        enemiesWavesSpawner.IfAlive()?.OnEnemyDied();
    }

    /// <summary>
    /// Faces from the start of the curve towards its middle, with the height left out so that the
    /// enemy stays upright.
    /// </summary>
    public void SetRotation(PathCurve path) =>
        Transform.Rotation = Quaternion.LookAlong((path.PointAt(0.5f) - path.PointAt(0)).Flat());

    protected override void OnUpdate()
    {
        if (_arrival is not { } arrival) return;

        _elapsed += Time.Delta;
        // With a spawnTime of 2, half a second gives 0.25. A spawnTime of 0 gives 1 at once,
        // without a division by zero.
        var share = _elapsed < arrival.spawnTime ? _elapsed / arrival.spawnTime : 1;
        if (arrival.bezierCurve.IsAlive())
            Transform.Position = arrival.bezierCurve.PointAt(arrival.spawnCurve.Evaluate(share));
        if (share < 1) return;

        enemie.OnEndSpawn();
        LeavePoint();
        Require<EnemieWalking>().ResumeWalk();
        Require<EnemyLayer>().SetEnemyLayer();
    }

    // One that is killed on its way in must not keep the point busy forever.
    protected override void OnDisabled()
    {
        // After a finished arrival the point may already belong to another enemy, so it is
        // released only while this one is still arriving.
        if (_arrival is not null) LeavePoint();
    }

    private void LeavePoint()
    {
        _arrival = null;
        enemieSpawner.IfAlive()?.OnEndSpawn();
    }
}
