using static Grimhold.Debug.KnownWorld;

namespace Grimhold.Debug;

/// <summary>Where the scripted player fights for materials, and what he does in that room.</summary>
internal sealed class Hunter(KnownWorld scene)
{
    /// <summary>Metres within which he sees loot, and from which he shoots.</summary>
    private const float LootSight = 9, ShootingDistance = 5.5f;

    /// <summary>A room at this distance, in metres, is worth half as much to him as the one he is in.</summary>
    private const float LongWalk = 40;

    /// <summary>How much more another room must promise before he changes his mind.</summary>
    private const float Loyalty = 1.5f;

    /// <summary>Seconds that he spends in a room he has not seen before, whatever it drops.</summary>
    private const float Curiosity = 12;

    private readonly List<Turret> _turrets = scene.All<Turret>();

    // After a restart he remembers all but the last of the rooms that are open.
    private readonly Dictionary<EnemieRoomSpawner, float> _secondsIn = scene.Spawners
        .Where(static room => room.Object.IsActive).SkipLast(1).ToDictionary(room => room, _ => Curiosity);

    private EnemieRoomSpawner? _ground;

    /// <summary>Degrees round a boss to the place that he walks to.</summary>
    private float _circling = 40;

    public static Errand Approach(Transform foe) =>
        IsInHerosRoom(foe.Position) ? CloseIn(foe) : new(Purpose.Travelling, foe.Position);

    /// <summary>
    /// He walks round a boss who shoots, and turns back at a wall. He comes no closer to one behind its shield, and
    /// lures one that has come out back into its lair, away from the crowd.
    /// </summary>
    /// <param name="elapsed">Seconds since the last decision.</param>
    public Errand Duel(Enemie boss, float elapsed)
    {
        if (scene.Lair is { IsPlayerInRoom: false } lair) return new(Purpose.Fighting, lair.Transform.Position, 1);

        // Afterwards he has no reason to come back for a look at the room.
        if (scene.Spawners.Find(IsHeroIn) is { } ground) LookRound(ground, elapsed);

        var middle = boss.Transform.Position;
        if (boss.Get<EnemieShooter>() is null)
        {
            var isShielded = !boss.colliderTransform.Object.IsActive;
            return isShielded ? new(Purpose.Fighting, middle, ShootingDistance) : CloseIn(boss.Transform);
        }

        Vector3 Ahead() => middle
            + Quaternion.Around(Vector3.Up, _circling).Rotate((Hero - middle).Flat().Normalized()) * ShootingDistance;

        if (!NavSurface.TryNearest(Ahead(), 1.5f, out _)) _circling = -_circling;
        return new(Purpose.Fighting, Ahead());
    }

    /// <summary>Null once he has seen every open room.</summary>
    public Errand? Explore(float elapsed) => scene.Spawners.Find(IsUnseen) is { } room ? HuntIn(room, elapsed) : null;

    /// <summary>Null if no enemy drops any of it.</summary>
    public Errand? HuntFor(IReadOnlyList<Lack> lacks, float elapsed) => scene.Spawners
        .Where(room => room.Object.IsActive && Promise(room, lacks) > 0)
        .MaxBy(room => Promise(room, lacks) * (room == _ground ? Loyalty : 1) / (1 + scene.WalkTo(room) / LongWalk))
        is { } best
        ? HuntIn(best, elapsed)
        : null;

    /// <summary>Takes on the turrets of the room he is in, then its loot and its enemies.</summary>
    public Errand ClearRoom()
    {
        var turret = NearestHere(_turrets.Where(static turret => turret is { Object.IsActive: true, isKilled: false }));
        if (turret is not null) return CloseIn(turret.Transform);
        if (NearestLoot() is { } loot) return loot;

        return NearestHere(scene.Enemies) is { } prey
            ? CloseIn(prey.Transform)
            : new(Purpose.Waiting, HeroRoom?.Transform.Position ?? Hero, 2.5f);
    }

    public Errand? NearestLoot()
    {
        LootRegistry.GetLootsInRadius(Hero, LootSight, out var lying);
        return NearestHere(lying.Where(piece => !IsOnFire(piece.Transform.Position))) is { } nearest
            ? new(Purpose.Collecting, nearest.Transform.Position, 1)
            : null;
    }

    private static Errand CloseIn(Transform foe) =>
        new(Purpose.Fighting, foe.Position, PlayerShooter.instance.HasTarget ? ShootingDistance : 1);

    private static Room RoomOf(EnemieRoomSpawner ground) => ground.FindAbove<Room>(includeInactive: true)!;

    private static bool IsHeroIn(EnemieRoomSpawner ground) =>
        PlayerRoomSpawnChecker.instance.HasRoomNumber(RoomOf(ground).roomNumber);

    private static T? NearestHere<T>(IEnumerable<T> things) where T : SceneComponent => things
        .Where(static thing => IsInHerosRoom(thing.Transform.Position))
        .MinBy(static thing => DistanceTo(thing.Transform.Position));

    /// <summary>
    /// The materials that one full set of a room's enemies drops, weighted by how much of each is missing.
    /// </summary>
    private static float Promise(EnemieRoomSpawner room, IReadOnlyList<Lack> lacks) =>
    (
        from line in room.enemySpawnDatas
        from drop in EnemiesController.instance.GetEnemieByType(line.enemieType).enemieData.dropLootDatas
        from lack in lacks
        where lack.Loot == drop.lootType
        select (float)line.maxCount * drop.dropCountRange.maxVal * drop.amountRange.maxVal * lack.Amount
    ).Sum();

    private bool IsUnseen(EnemieRoomSpawner room) =>
        room.Object.IsActive && _secondsIn.GetValueOrDefault(room) < Curiosity;

    private bool IsOnFire(Vector3 place) =>
        scene.Fields.Exists(field => (field.Transform.Position - place).Flat().Length() < field._radius);

    private Errand HuntIn(EnemieRoomSpawner ground, float elapsed)
    {
        _ground = ground;
        if (!IsHeroIn(ground)) return new(Purpose.Travelling, RoomOf(ground).Transform.Position);

        LookRound(ground, elapsed);
        return ClearRoom();
    }

    private void LookRound(EnemieRoomSpawner ground, float elapsed) =>
        _secondsIn[ground] = _secondsIn.GetValueOrDefault(ground) + elapsed;
}
