namespace Grimhold.Content;

/// <summary>What a room needs to have enemies. Each piece stands on its own origin and listens to its room.</summary>
public static class EnemyPieces
{
    private const float ArrivalTime = 0.9f;
    private const float AwakeningTime = 1.6f;

    /// <summary>The camera steps back to show what a boss announces on the ground.</summary>
    private const float BossViewDistance = 36;

    /// <param name="points">Where the enemies climb out of the floor.</param>
    public static SceneObject RoomSpawner(Room room, EnemySpawnData[] list, Vector3[] points)
    {
        var piece = SceneObject.Template("Enemies");
        var spawner = piece.Add(new EnemieRoomSpawner
        {
            enemySpawnDatas = list,
            startSpawnBeginDelay = 0.2f,
            startSpawnDelay = 0.1f,
        });
        foreach (var place in points) AddSpawnPoint(piece, place);

        room.onRoomSpawned.Wire(spawner, s => s.StartSpawn(onStart: true));
        return piece;
    }

    /// <summary>A boss that sleeps until the hero comes in. Its <see cref="BossRoomSpawner"/> is on top.</summary>
    /// <param name="appears">The event at which he appears; by default, as soon as the room is built.</param>
    public static SceneObject Boss(Room room, EnemieType type, WiredEvent? appears = null)
    {
        room.followCameraSettings = new() { distance = BossViewDistance, armedEnemiesDistance = BossViewDistance };
        var piece = SceneObject.Template("Boss");
        var lair = piece.Add(new BossRoomSpawner
        {
            key = $"Boss_{type}_",
            enemieType = type,
            enemieSpawner = AddPoint(piece, Vector3.Zero, AwakeningTime, animKey: ""),
            prespawnAnimKey = "Prespawn",
            prespawnRotOffset = new(0, 180, 0),
        });
        var name = Assets.Get<EnemyTable>().Find(type)?.NameKey ?? "";
        var fanfare = piece.Add(new BossFanfare { Lair = lair, NameKey = name });

        appears ??= room.onRoomSpawned;
        appears.Wire(lair, l => l.Prespawn());
        appears.Wire(lair, l => l.ActivateAfterPrespawn());
        lair.onStartSpawn.Wire(fanfare, f => f.Awaken());
        lair.onKill.Wire(fanfare, f => f.Fall());
        return piece;
    }

    /// <summary>A place at which enemies climb out of the floor.</summary>
    public static EnemieSpawner AddSpawnPoint(SceneObject piece, Vector3 place)
    {
        var point = AddPoint(piece, place, ArrivalTime, "Arrive");
        point.onStartSpawn.Wire(point, p => SharedEffects.Play(EffectKeys.SpawnDust, p.Transform.Position));
        return point;
    }

    /// <summary>The way in is a small step towards the viewer, so that everybody arrives showing his face.</summary>
    private static EnemieSpawner AddPoint(SceneObject piece, Vector3 place, float seconds, string animKey)
    {
        var point = piece.AddChild("Spawn point", place);
        var way = point.Add(new PathCurve { Anchors = [new(Vector3.Zero), new(Vector3.Forward * -0.2f)] });
        point.Add(new SpawnSettings { bezierCurve = way, spawnTime = seconds, animKey = animKey });
        return point.Add(new EnemieSpawner());
    }
}
