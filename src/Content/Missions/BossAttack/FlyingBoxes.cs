namespace Grimhold.Content;

/// <summary>Lets the boss attack's flying boxes come from the spawn points of the running story world.</summary>
public sealed class FlyingBoxes : SceneComponent
{
    /// <summary>A box appears at least this many metres from the hero.</summary>
    private const float Distance = 9;

    private static readonly Mesh Crate = MeshBuilder.Build(mesh =>
    {
        mesh.Solid(Palette.Red, gloss: 0.4f).At(0, 0.3f).Box(0.62f, 0.5f, 0.62f, 0.05f);
        mesh.Ornament(Palette.Gold, glow: 0.5f).At(0, 0.3f).Box(0.16f, 0.54f, 0.66f)
            .At(0, 0.3f).Box(0.66f, 0.54f, 0.16f);
    });

    /// <summary>Seconds between two boxes.</summary>
    [Authored] public float Seconds;

    /// <summary>Turns the template of an enemy into that of a flying box.</summary>
    internal static void Equip(SceneObject enemy)
    {
        var box = enemy.Add(new EnemyBossAttackFlyingBox());
        enemy.AddModel("Crate", Crate);
        enemy.Require<EnemieRaging>().isAgressive = false;
        enemy.Require<EnemySpawn>().onStartSpawn.Wire(box, it => it.OnStartSpawn());
        enemy.Require<Enemie>().onDie.Wire(box, it => it.OnKilled());
    }

    protected override void OnStarted()
    {
        if (MissionBossAttack.instance.IsAvailable) Run(Begin());
    }

    private IEnumerator<Wait> Begin()
    {
        yield return Wait.Until(static () => GameController.instance.loaded);

        var world = WorldsController.instance.currentWorld!;
        var points =
            from room in world.rooms.roomsArray
            from spawner in room.FindAllBelow<EnemieRoomSpawner>(includeInactive: true)
            from point in spawner.FindAllBelow<EnemieSpawner>(includeInactive: true)
            select new WorldFlyingBoxSpawner.SpawnData(room, point);

        world.Object.Add(new WorldFlyingBoxSpawner
        {
            spawnDatas = [.. points],
            enemieType = EnemieType.BossAttack_FlyingBox,
            respawnTime = Seconds,
            reqDistanceFromPlayer = Distance,
        }).StartSpawn();
    }
}
