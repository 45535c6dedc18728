namespace Grimhold.Ui;

/// <summary>What brings the player on in his world.</summary>
public enum WorldGoal
{
    None,

    /// <summary>He carries too little for any zone.</summary>
    Collect,

    OpenRoom,
    Boss,
    Exit,
}

/// <summary>Works out a few times a second what the player should do next, and points an indicator there.</summary>
public sealed class WorldGuide : SceneComponent
{
    private const double SecondsBetweenLooks = 0.25;

    /// <summary>The pictures on the indicator.</summary>
    [Authored] public Sprite ZoneIcon = null!, ExitIcon = null!;

    /// <summary>Raised after each look at the world.</summary>
    [Authored] public readonly WiredEvent<WorldGuide> OnLooked = new();

    private BossRoomSpawner[] _bosses = [];
    private ExitPad[] _exits = [];
    private GuideMark[] _marks = [];
    private Source[] _sources = [];
    private RoomRoutes _routes = null!;
    private UIIndicator _wayArrow = null!;
    private UIIndicator _bossArrow = null!;
    private double _nextLook;

    public World? World { get; private set; }

    public WorldGoal Goal { get; private set; }

    /// <summary>The zone to collect for or to pay, if that is the goal.</summary>
    public LootDropArea? Zone { get; private set; }

    /// <summary>How many pieces he has still to find, beyond those that he has delivered or carries.</summary>
    public static int Lacking(LootDropArea.ReqLootData wanted)
    {
        var carried = PlayerLootCollector.instance.lootContainer.GetContainerLootData(wanted.lootType).amount;
        var delivered = BigInteger.Max(wanted.currAmount, wanted.currAmountForCheck);
        return (int)BigInteger.Max(0, wanted.reqAmount - delivered - carried);
    }

    protected override void OnStarted()
    {
        _wayArrow = UIIndicatorsController.instance.CreateNewIndicator(IndicatorType.Generic, Transform);
        _bossArrow = UIIndicatorsController.instance.CreateNewIndicator(IndicatorType.BossAttack, Transform);
        Point(_wayArrow, null);
        Point(_bossArrow, null);
    }

    protected override void OnUpdate()
    {
        if (Time.Real.Seconds < _nextLook || !WorldsController.IsInitialized) return;
        if (WorldsController.instance.currentWorld is not { } world) return;

        _nextLook = Time.Real.Seconds + SecondsBetweenLooks;
        if (world != World) Enter(world);
        var hero = PlayerController.instance;
        _routes.StartAt(hero.roomChecker.currentRoom, hero.Transform.Position);
        Look(world);

        // What a bench has to offer changes with every coin, and without a base the registry does not look by itself.
        UIIndicatorsController.instance.RefreshNotifs(instant: false);
        OnLooked.Invoke(this);
    }

    private void Enter(World world)
    {
        World = world;
        _bosses = [.. world.FindAllBelow<BossRoomSpawner>(includeInactive: true)];
        _exits = [.. world.FindAllBelow<ExitPad>(includeInactive: true)];
        _marks = [.. world.FindAllBelow<GuideMark>(includeInactive: true)];
        _sources =
        [
            .. world.FindAllBelow<EnemieRoomSpawner>(includeInactive: true).SelectMany(SourcesOf).Distinct(),
            .. from mark in _marks where mark.Yields is not null select new Source(mark.Transform, mark.Yields!.Value),
        ];
        UIIndicatorsController.instance.Routes = _routes = new RoomRoutes(world.rooms.roomsArray);
    }

    private void Look(World world)
    {
        var boss = Array.Find(_bosses, static lair => lair.Object.IsActive && !lair.isKilled);
        var exit = Array.Find(_exits, static pad => pad.Object.IsActive);
        Zone = boss is null && exit is null ? FindZone(world) : null;

        (Goal, var target) = (boss, exit, Zone) switch
        {
            ({ }, _, _) => (WorldGoal.Boss, boss.IsPlayerInRoom ? null : boss.Transform),
            (_, { }, _) => (WorldGoal.Exit, exit.Transform),
            (_, _, { } zone) => CanBePaid(zone) ? (WorldGoal.OpenRoom, zone.Transform) : (WorldGoal.Collect, null),
            _ => (WorldGoal.None, Array.Find(_marks, IsButtonToPress)?.Transform),
        };

        var icon = Goal == WorldGoal.Exit ? ExitIcon : ZoneIcon;
        if (Goal == WorldGoal.Collect && FindSource(Zone!) is var (place, material))
            (target, icon) = (place, LootController.instance.GetLootDataByType(material).LootSprite);

        _wayArrow.SetSprite(icon);
        Point(_wayArrow, boss is null ? target : null);
        Point(_bossArrow, boss is null ? null : target);
    }

    /// <summary>
    /// The first offered zone that can be paid, otherwise the first. Those of rooms come before others.
    /// </summary>
    private LootDropArea? FindZone(World world)
    {
        LootDropArea? first = null;
        foreach (var room in world.rooms.roomsArray)
        {
            foreach (var opener in room.openerDatas)
            {
                if (!opener.lootDropArea.Object.IsActive) continue;
                if (CanBePaid(opener.lootDropArea)) return opener.lootDropArea;

                first ??= opener.lootDropArea;
            }
        }

        foreach (var mark in _marks)
        {
            if (mark.Zone is not { Object.IsActive: true, isComplete: false } zone) continue;
            if (CanBePaid(zone)) return zone;

            first ??= zone;
        }

        return first;
    }

    /// <summary>The nearest room whose enemies drop something that he lacks; none while he is in such a room.</summary>
    private Source? FindSource(LootDropArea zone)
    {
        Source? nearest = null;
        var shortest = float.PositiveInfinity;
        foreach (var wanted in zone.GetReqLootData())
        {
            if (Lacking(wanted) == 0) continue;

            foreach (var source in _sources)
            {
                if (source.Material != wanted.lootType) continue;

                var route = _routes.To(source.Place.Position);
                if (route is { First: null, Metres: < float.PositiveInfinity }) return null;
                if (route.Metres < shortest) (nearest, shortest) = (source, route.Metres);
            }
        }

        return nearest;
    }

    private static IEnumerable<Source> SourcesOf(EnemieRoomSpawner spawner) => spawner.enemySpawnDatas
        .SelectMany(line => EnemiesController.instance.GetEnemieByType(line.enemieType).enemieData.dropLootDatas)
        .Select(drop => new Source(spawner.Transform, drop.lootType));

    private static bool IsButtonToPress(GuideMark mark) => mark.Button is { Object.IsActive: true, isActive: true };

    private static bool CanBePaid(LootDropArea zone) =>
        Array.TrueForAll(zone.GetReqLootData(), static wanted => Lacking(wanted) == 0);

    private static void Point(UIIndicator arrow, Transform? target)
    {
        if (target == arrow.targetTransform) return;

        arrow.targetTransform = target;
        arrow.SetActive(target is not null);
        arrow.Object.MoveToLast();
    }

    private sealed record Source(Transform Place, LootType Material);
}
