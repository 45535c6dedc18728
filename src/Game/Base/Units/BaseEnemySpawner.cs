namespace Grimhold.Base;

/// <summary>A unit that sends out creatures while its base is being invaded, as many as its level allows.</summary>
public sealed class BaseEnemySpawner : SceneComponent
{
    public const string SpawnerMaxCount = nameof(SpawnerMaxCount);
    public const string SpawnerRespawnDelay = nameof(SpawnerRespawnDelay);

    /// <summary>The unit's type.</summary>
    [Authored] public string targetId = "";

    /// <summary>Its count and delay are used if the defender's data does not list the unit.</summary>
    [Authored] public EnemySpawnData enemySpawnData;

    private EnemieRoomSpawner Spawner => field ??= Require<EnemieRoomSpawner>();

    public void RegisterToSpawnEvent(Action<Enemie> onSpawned) => Spawner.OnEnemySpawned += onSpawned;

    public void UnRegisterFromSpawnEvent(Action<Enemie> onSpawned) => Spawner.OnEnemySpawned -= onSpawned;

    public void SpawnEnemies() => Spawner.StartSpawn(onStart: true);

    protected override void OnWake() =>
        (Spawner.spawnAllOnStart, Spawner.reqPlayerRoomChecker, Spawner.enemySpawnDatas) =
            (true, false, [enemySpawnData]);

    protected override void OnStarted()
    {
        if (!BaseAttackController.IsInvasionState) return;

        if (BaseUnitUtility.GetDefenderLevel(targetId) is { } level)
        {
            enemySpawnData = new(enemySpawnData.enemieType, Whole(SpawnerMaxCount), Whole(SpawnerRespawnDelay));
            Spawner.enemySpawnDatas = [enemySpawnData];

            int Whole(string stat) => (int)MathF.Floor(BaseDefence.Tables.GetUpgradeValue(targetId, stat, level, 0));
        }

        SpawnEnemies();
    }
}

/// <summary>The rarity of the card that a defender creature belongs to.</summary>
public sealed class BaseEnemyCardRarityHolder : SceneComponent
{
    [Authored] public CardRarity cardRarity;
}
