namespace Grimhold.Gameplay;

/// <summary>Releases the day's flying boxes into a story world, one at a time and away from the hero.</summary>
public sealed class WorldFlyingBoxSpawner : SceneComponent
{
    private const float RetrySeconds = 0.25f;

    [Authored] public List<SpawnData> spawnDatas = [];
    [Authored] public EnemieType enemieType;

    /// <summary>Seconds from the end of one box to the next.</summary>
    [Authored] public float respawnTime;

    /// <summary>In metres.</summary>
    [Authored] public float reqDistanceFromPlayer;

    public void StartSpawn()
    {
        if (MissionBossAttack.instance.IsAvailable && spawnDatas.Count > 0) Run(Spawn());
    }

    private IEnumerator<Wait> Spawn()
    {
        var boxes = BossAttackFlyingBoxController.instance;
        while (true)
        {
            EnemieSpawner? point = null;
            while (!boxes.HasBoxesLeft() || (point = PickPoint()) is null) yield return Wait.Seconds(RetrySeconds);

            var box = EnemiesPool.instance.GetEnemie(enemieType);
            box.WakeAt(point.Transform.Position);
            box.Require<EnemySpawn>().StartSpawn(point.Settings, spawner: null);

            while (!box.isDead) yield return Wait.NextFrame();
            while (!boxes.HasBoxesLeft()) yield return Wait.Seconds(RetrySeconds);

            yield return Wait.Seconds(respawnTime);
        }
    }

    private EnemieSpawner? PickPoint()
    {
        var (first, hero) = (Rng.Shared.Int(0, spawnDatas.Count), PlayerController.instance.Transform.Position);
        for (var i = 0; i < spawnDatas.Count; i++)
        {
            var (room, point) = spawnDatas[(first + i) % spawnDatas.Count];
            if (room.IsOpen && Vector3.Distance(point.Transform.Position, hero) >= reqDistanceFromPlayer) return point;
        }

        return null;
    }

    /// <param name="reqRoom">The point is used only once this room is open.</param>
    public sealed record SpawnData(Room reqRoom, EnemieSpawner spawner);
}
