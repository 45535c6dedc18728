namespace Grimhold.Content;

/// <summary>Puts into a room all that is played with: its zone, enemies, boss, benches and exit.</summary>
internal sealed class RoomPieces(Theme theme, RoomPlan plan, IReadOnlyDictionary<RoomPlan, Room> rooms)
{
    /// <summary>How far the hero must be inside the walls before the room's enemies come, in metres.</summary>
    private const float EntryDepth = 0.5f;

    private const float LockSize = 1.9f;

    /// <summary>The camera steps back to show what a boss announces on the ground.</summary>
    private const float BossViewDistance = 36;

    private readonly Room _room = rooms[plan];

    private SceneObject Contents => _room.dynamicObjects;

    /// <summary>What stands here falls into place with the walls.</summary>
    private SceneObject BuiltIn => _room.staticObjects;

    public void Build()
    {
        var description = plan.Description;
        if (description.Price.Count > 0) AddOpener(plan.Entrance!);
        if (plan.Entrance is not null) AddReveal();

        AddEntryArea();
        AddEnemies(description);
        foreach (var (fixture, spots) in description.Fixtures)
        {
            foreach (var spot in spots) BuiltIn.Place(Create(fixture), spot.Position, spot.Turn);
        }
    }

    /// <summary>The zone in the room before this one, and the staked plot that shows what it will buy.</summary>
    private void AddOpener(Door entrance)
    {
        var opener = _room.Object.AddChild("Opener");
        opener.Adopt(Theme.Plot(new(plan.Size.X, plan.Size.Z)));
        opener.AddChild("Lock", entrance.LockPlace)
            .Add(new GroundDecal { Sprite = Icons.Lock, Size = new(LockSize), Color = Color.White.Faded(0.9f) });

        var before = entrance.Other;
        var place = before.Center + before.Doors.First(door => door.Other == plan).ZonePlace - plan.Center;
        var zone = opener.Place(LootPieces.DepositZone(plan.Description.Price), place).Require<LootDropArea>();
        zone.onComplete.Wire(_room, room => room.OpenRoom());
        _room.openerDatas = [new(id: 0, opener, zone, rooms[before])];
    }

    /// <summary>A view that holds both the room and the hero.</summary>
    private void AddReveal()
    {
        var view = _room.Object.AddChild("View", active: false);
        view.Add(new ViewPoint { Follow = _room.Transform, BlendTime = 0.6f });
        view.Add(new ViewWithHero { sight = Bounds.FromCenter(default, plan.Size).GrownBy(1) });
        _room.Object.Add(new RoomReveal { focuser = _room.Object.Add(new CameraFocuser { focusVirtualCam = view }) });
    }

    private void AddEnemies(RoomDescription description)
    {
        EnemySpawnData[] list =
            [.. description.Enemies.Select(line => new EnemySpawnData(line.Key, line.Value, description.RespawnDelay))];
        Vector3[] points = [.. description.Spawns.Select(spot => spot.Position)];
        if (list.Length > 0) BuiltIn.Adopt(EnemyPieces.RoomSpawner(_room, list, points));
        foreach (var point in points) BuiltIn.Place(Props.Create(theme.SpawnProp), point);
        if (description.Boss is { } boss) AddBoss(boss);
    }

    private void AddBoss(EnemieType type)
    {
        var piece = Contents.Place(EnemyPieces.Boss(_room, type), plan.BossPlace);
        _room.followCameraSettings = new() { distance = BossViewDistance, armedEnemiesDistance = BossViewDistance };

        foreach (var (other, room) in rooms)
        {
            if (other.Entrance?.Other == plan && other.Description.Price.Count == 0)
                piece.Add(new RoomBehindBoss { room = room, boss = piece.Require<BossRoomSpawner>() });
        }
    }

    private void AddEntryArea()
    {
        var area = Contents.AddChild("Entry area", Vector3.Up);
        (area.Tag, area.Layer) = (Tags.RPESPA, Layers.Area);
        area.Add(new BoxCollider { Size = (plan.Size - new Vector3(2 * EntryDepth)) with { Y = 2 }, IsTrigger = true });
        area.Add(new RoomPlayerEnterSpawnArea());
    }

    private SceneObject Create(Fixture fixture) => fixture switch
    {
        Fixture.Respawn => HeroPieces.RespawnPoint(_room),
        Fixture.UpgradeBench => StationPieces.UpgradeBench(),
        Fixture.WeaponBench => StationPieces.WeaponBench(),
        _ => FlowPieces.Exit(),
    };
}
