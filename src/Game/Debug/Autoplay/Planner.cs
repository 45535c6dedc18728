using static Grimhold.Debug.KnownWorld;

namespace Grimhold.Debug;

/// <summary>Sends the scripted player to the exit, a bench, the boss, a zone, or after materials.</summary>
internal sealed class Planner(KnownWorld scene, Shopper shopper)
{
    /// <summary>Metres within which he sees loot, and from which he shoots.</summary>
    private const float LootSight = 9, ShootingDistance = 5.5f;

    /// <summary>A room at this distance, in metres, is worth half as much to him as the one he is in.</summary>
    private const float LongWalk = 40;

    /// <summary>How much more another room must promise before he changes his mind.</summary>
    private const float Loyalty = 1.5f;

    /// <summary>Seconds that he spends in a room he has not seen before, whatever it drops.</summary>
    private const float Curiosity = 12;

    /// <summary>Seconds for which he gathers what the boss has left.</summary>
    private const float Greed = 6;

    private readonly Dictionary<EnemieRoomSpawner, float> _secondsIn = [];
    private EnemieRoomSpawner? _huntingGround;
    private float _secondsSinceBoss;

    private static LootContainer Wallet => PlayerLootCollector.instance.lootContainer;

    /// <param name="elapsed">Seconds since the last decision.</param>
    public Errand Decide(float elapsed)
    {
        if (HubVisit.Decide(scene.World) is { } wayOn) return wayOn;
        if (scene.IsInBossFight) return Approach(scene.Boss!);
        if (scene.OpenExit is { } exit) return Leave(exit, elapsed);
        if (shopper.TripTo(isUrgent: scene.Boss is not null) is { } bench) return new(Purpose.Shopping, bench);
        if (scene.Boss is { } boss) return new(Purpose.Travelling, boss.Transform.Position);
        if (scene.NextZone is not { } zone) return NearestLoot() ?? new(Purpose.Waiting, Hero);
        if (LostLoot() is { } lost) return new(Purpose.Collecting, lost, 1);

        var unseen =
            scene.Spawners.Find(room => room.Object.IsActive && _secondsIn.GetValueOrDefault(room) < Curiosity);
        if (unseen is null && CanPay(zone)) return new(Purpose.Paying, zone.Transform.Position, 0.7f);

        _huntingGround = unseen ?? BestRoomFor(zone);
        return _huntingGround is null ? new(Purpose.Waiting, Hero) : Hunt(_huntingGround, elapsed);
    }

    private static float Missing(LootDropArea.ReqLootData wanted) => MathF.Max(0, (float)(
        wanted.ReqAmount - wanted.currAmount - Wallet.GetContainerLootData(wanted.lootType).amount));

    private static bool CanPay(LootDropArea zone) =>
        Array.TrueForAll(zone.GetReqLootData(), static wanted => Missing(wanted) == 0);

    private static Vector3? LostLoot() =>
        LootContainerDeathDroper.instance?.lootDeathDrops is [var drop, ..]
        && drop.lootDeathDatas is [{ lootView: { } piece }, ..]
            ? piece.Transform.Position
            : null;

    private static Errand? NearestLoot()
    {
        LootRegistry.GetLootsInRadius(Hero, LootSight, out var lying);
        var nearest = lying.MinBy(static piece => DistanceTo(piece.Transform.Position));
        return nearest is null ? null : new(Purpose.Collecting, nearest.Transform.Position, 1);
    }

    private static Errand Approach(Enemie enemie) => new(
        Purpose.Fighting, enemie.Transform.Position, PlayerShooter.instance.HasTarget ? ShootingDistance : 1);

    /// <summary>The materials that one filling of a room drops, weighted by how much of each is missing.</summary>
    private static float Promise(EnemieRoomSpawner room, LootDropArea zone)
    {
        var promise = 0f;
        foreach (var line in room.enemySpawnDatas)
        {
            foreach (var drop in EnemiesController.instance.GetEnemieByType(line.enemieType).enemieData.dropLootDatas)
            {
                foreach (var wanted in zone.GetReqLootData())
                {
                    if (wanted.lootType == drop.lootType) promise += line.maxCount * Worth(drop) * Missing(wanted);
                }
            }
        }

        return promise;
    }

    private static float Worth(DropLootData drop) => drop.dropCountRange.maxVal * drop.amountRange.maxVal;

    private Errand Leave(Vector3 exit, float elapsed) =>
        (_secondsSinceBoss += elapsed) < Greed && NearestLoot() is { } loot ? loot : new(Purpose.Leaving, exit, 0.1f);

    private EnemieRoomSpawner? BestRoomFor(LootDropArea zone) => scene.Spawners
        .Where(static room => room.Object.IsActive)
        .MaxBy(room => Promise(room, zone) * (room == _huntingGround ? Loyalty : 1)
            / (1 + DistanceTo(room.Transform.Position) / LongWalk));

    private Errand Hunt(EnemieRoomSpawner ground, float elapsed)
    {
        var room = ground.FindAbove<Room>(includeInactive: true)!;
        if (!PlayerRoomSpawnChecker.instance.HasRoomNumber(room.roomNumber))
            return new(Purpose.Travelling, room.Transform.Position);

        _secondsIn[ground] = _secondsIn.GetValueOrDefault(ground) + elapsed;
        if (NearestLoot() is { } loot) return loot;

        var prey = scene.Enemies
            .Where(enemie => enemie.Get<EnemySpawn>()?.enemieRoomSpawner == ground)
            .MinBy(static enemie => DistanceTo(enemie.Transform.Position));
        return prey is null ? new(Purpose.Waiting, room.Transform.Position, 2.5f) : Approach(prey);
    }
}
