using static Grimhold.Gameplay.AutoFerryPlatform;

namespace Grimhold.Content;

/// <summary>
/// A deck that goes round by itself, from its spot along a path and back, or up and down as a lift. Other objects can
/// ride on it, and enemies can arrive on it.
/// </summary>
public sealed class PlatformDescription : ObjectDescription
{
    /// <summary>
    /// The further spots of its round, which may lie outside the room. Its way between them is curved.
    /// </summary>
    public Spots Path = [];

    /// <summary>Makes it a lift that rises by this many metres, in place of a path.</summary>
    public float Rise;

    /// <summary>Metres a second.</summary>
    public float Speed = 2;

    /// <summary>Seconds for which it rests at each spot.</summary>
    public float Rest;

    /// <summary>The side of its deck in metres. With 0 nothing is seen of it but what rides on it.</summary>
    public float Size = 3;

    /// <summary>How many of each kind stand on it while the hero is in its room.</summary>
    public Dictionary<EnemieType, int> Enemies = [];

    /// <summary>Seconds until a killed one is replaced.</summary>
    public float RespawnDelay = 8;

    /// <summary>They arrive only on this leg of the round, from 1; with 0 on any.</summary>
    public int SpawnLeg;

    public override Bounds? Footprint => Rise > 0 ? Bounds.Around(default, Size / 2) : null;

    public override IEnumerable<Bounds> Outskirts => At.Concat(Path).Zip(Path.Concat(At), (from, to) =>
        Bounds.Around(from.Position, 0).Encapsulating(to.Position).GrownBy(Size * 0.75f));

    public override void Build(ObjectSite site)
    {
        site.Expect(At.Count == 1 && Rise > 0 != Path.Count > 0, "one spot, and either a path or a rise");
        site.Expect(Speed > 0 && Rest >= 0 && RespawnDelay > 0, "a speed and a respawnDelay above 0");

        var mover = site.Carrier = site.Root.AddChild("Platform");
        var platform = mover.Add(new AutoFerryPlatform { platformTransform = mover.Transform, isVertical = Rise > 0 });
        Vector3[] stops = Rise > 0 ? [default, Vector3.Up * Rise] : [default, .. Path.Select(site.ToOwn)];
        platform.autoFerryPlatformMoveDatas = [.. stops.Select((_, leg) => MoveOf(site.Root, stops, leg))];
        site.Root.Add(new AutoFerryPlatformsMover { autoFerryPlatforms = [platform] });

        if (Rise > 0) AddLift(site, platform);
        else if (Size > 0) site.AddDeck(mover, Size);
        if (Enemies.Count > 0) AddEnemies(site, platform);

        site.Raises("boarded", platform.onPlayerEnter);
        site.Role.Repeats = true;
    }

    private AutoFerryPlatformMoveData MoveOf(SceneObject root, Vector3[] stops, int leg)
    {
        var (from, to) = (Stop(0), Stop(1));
        var isRound = stops.Length > 2;
        return new()
        {
            stayOnStartTime = Rest,
            moveTime = Vector3.Distance(from, to) / Speed,
            moveCurve = isRound
                ? root.AddLeg(from, to, (to - Stop(-1)).Normalized(), (Stop(2) - from).Normalized())
                : root.AddLeg(from, to),
            evaluateCurve = isRound && Rest == 0 ? Curve.Linear() : Curve.EaseInOut(),
            enemiesSpawnConditionRanges = SpawnLeg == 0 ? [] : [SpawnLeg == leg + 1 ? new(0.1f, 0.9f) : new(-1, -1)],
        };

        Vector3 Stop(int ahead) => stops[(leg + ahead + stops.Length) % stops.Length];
    }

    // It is solid down to the floor, so that nobody gets under it.
    private void AddLift(ObjectSite site, AutoFerryPlatform lift)
    {
        site.AddDeck(lift.Object, Size, FerryMeshes.LiftPlate, depth: Rise + 0.5f);
        lift.Object.AddModel("Shaft", FerryMeshes.LiftShaft).Transform.LocalScale = new(Size, Rise, Size);
        foreach (var move in lift.autoFerryPlatformMoveDatas)
            move.onBeginMoveWithPlayer.Wire(lift, _ => Sound.Play(SoundKeys.Door));
    }

    private void AddEnemies(ObjectSite site, AutoFerryPlatform platform)
    {
        site.Expect(Size > 0 && !Hidden && SpawnLeg <= Path.Count + 1, "a deck in sight and a leg for its enemies");

        site.Room.isSafeRoom = false;
        EnemySpawnData[] list = [.. Enemies.Select(line => new EnemySpawnData(line.Key, line.Value, RespawnDelay))];
        var points = VectorExtensions.GenerateCircularPattern(Vector3.Zero, Size / 4, Enemies.Values.Sum());
        var gate = platform.enemiesRoomSpawnerCondition = platform.Object.Add(new EnemiesRoomSpawnerCondition());
        platform.Object.Adopt(EnemyPieces.RoomSpawner(site.Room, list, points))
            .Require<EnemieRoomSpawner>().enemiesRoomSpawnerConditions = [gate];
        foreach (var type in Enemies.Keys) site.Role.YieldsDropsOf(type, respawns: true);
    }
}
