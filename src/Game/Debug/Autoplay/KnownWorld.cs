namespace Grimhold.Debug;

/// <summary>What the scripted player knows of one world. He only reads it.</summary>
internal sealed class KnownWorld
{
    /// <summary>In metres.</summary>
    private const float BossSight = 12;

    private readonly List<Enemie> _everSeen = [];
    private readonly List<DangerArea> _dangers;

    public KnownWorld(World world, StepFinder guide)
    {
        (World, Guide) = (world, guide);
        Spawners = All<EnemieRoomSpawner>();
        Fields = All<PeriodicAreaDamage>();
        _dangers = All<DangerArea>();

        Scenes.FindAll<Enemie>().ForEach(Notice);
        EnemiesController.instance.onEnemySpawned += Notice;
    }

    public static Vector3 Hero => PlayerController.instance.Transform.Position;

    public static Room? HeroRoom => PlayerController.instance.roomChecker.currentRoom;

    public World World { get; }

    /// <summary>What the goal and the arrow on the screen tell him.</summary>
    public StepFinder Guide { get; }

    public List<EnemieRoomSpawner> Spawners { get; }

    /// <summary>Vents and boulders.</summary>
    public List<PeriodicAreaDamage> Fields { get; }

    /// <summary>The living enemies at the last look.</summary>
    public List<Enemie> Enemies { get; } = [];

    /// <summary>The red areas of hazards and enemies that are on the floor now.</summary>
    public IEnumerable<DangerArea> Dangers => _dangers.Where(static area => area.Object.IsActive);

    /// <summary>The boss in whose room he is, asleep or awake, or who has followed him out of it.</summary>
    public Enemie? Opponent => Lair is { isKilled: false, enemie: { isDead: false } boss } lair
        && (lair.IsPlayerInRoom || IsChasing(boss))
            ? boss
            : null;

    /// <summary>
    /// The boss room of the boss attack, which the guide does not know, or the one that the guide leads to.
    /// </summary>
    public BossRoomSpawner? Lair => GameModeController.isInMissionBossAttack
        ? HeroRoom?.FindBelow<BossRoomSpawner>()
        : Guide.Lair;

    public static float DistanceTo(Vector3 place) => (place - Hero).Flat().Length();

    public static bool IsInHerosRoom(Vector3 place) =>
        HeroRoom?.area is { } area && area.GrownBy(1).Contains(place with { Y = area.Center.Y });

    /// <summary>The walking distance through the rooms, in metres.</summary>
    public float WalkTo(SceneComponent thing) => Guide.Routes.To(thing.Transform.Position).Metres;

    /// <summary>Includes those that are hidden or in closed rooms.</summary>
    public List<T> All<T>() where T : class => World.FindAllBelow<T>(includeInactive: true);

    public void Look()
    {
        if (Lair?.enemie is { } boss) Notice(boss);

        Enemies.Clear();
        foreach (var enemie in _everSeen)
        {
            if (enemie is { isDead: false, Object.IsActive: true }) Enemies.Add(enemie);
        }
    }

    // The boss of an arena never leaves it, and heals while he is shot at from outside.
    private static bool IsChasing(Enemie boss) => boss.IsRaged && DistanceTo(boss.Transform.Position) < BossSight
        && boss.Get<BossBehaviour_SpinAndSummon>() is null;

    private void Notice(Enemie enemie)
    {
        if (_everSeen.Contains(enemie)) return;

        _everSeen.Add(enemie);
        _dangers.AddRange(enemie.FindAllBelow<DangerArea>(includeInactive: true));
    }
}
