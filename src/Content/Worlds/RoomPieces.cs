/*
 * Fills one room with its playable parts and ties them to the world's wiring. Creating an instance
 * already registers the room's site; Build then declares its ports, sets up the zone that buys it
 * and places enemies, fixtures and objects. Connect comes last: it needs the room before this one
 * built and the wires joined, since it asks whether a wire opens this room and otherwise looks for
 * the boss in front of it.
 */
namespace Grimhold.Content;

/// <summary>Puts into a room all that is played with: its zone, enemies, boss, benches, exit and objects.</summary>
internal sealed class RoomPieces(RoomPlan plan, WorldWiring wiring)
{
    /// <summary>How far the hero must be inside the walls before the room's enemies come, in metres.</summary>
    private const float EntryDepth = 0.5f;

    private const float LockSize = 1.9f;

    private readonly Room _room = wiring.Rooms[plan];
    private readonly ObjectSite _site = wiring.AddRoom(plan);

    private SceneObject Contents => _room.dynamicObjects;

    /// <summary>What stands here falls into place with the walls.</summary>
    private SceneObject BuiltIn => _room.staticObjects;

    public void Build()
    {
        var description = plan.Description;
        // Kept inactive until the room has spawned, so the objects in it are not in play before
        // that.
        var objects = Contents.AddChild("Objects", active: false);
        _room.onRoomSpawned.Wire(objects, it => it.SetActive(true));
        AddPorts();

        if (description.Price.Count > 0) AddOpener(plan.Entrance!);
        if (plan.Entrance is not null) AddReveal();

        AddEntryArea();
        AddEnemies(description);
        foreach (var (fixture, spots) in description.Fixtures)
        {
            foreach (var spot in spots) BuiltIn.Place(Create(fixture), spot.Position, spot.Turn);
        }

        wiring.AddObjects(objects, plan, description.Objects);
    }

    /// <summary>Leaves a room that has no price, and that no wire opens, to the boss of the room before it.</summary>
    public void Connect()
    {
        if (plan.Description.Price.Count > 0 || plan.Entrance is not { } entrance) return;
        // Asked before the wires are joined, this would be false even for a wired room, which
        // would then be tied to a boss or refused.
        if (_site.IsWired("open")) return;

        _site.Expect(entrance.Other.Description.Boss is not null, "a price, a wire, or a boss in the room before it");
        // Found by name under the dynamic objects, where AddBoss of that room has put it.
        var boss = wiring.Rooms[entrance.Other].dynamicObjects.FindChild("Boss")!;
        boss.Add(new RoomBehindBoss { room = _room, boss = boss.Require<BossRoomSpawner>() });
    }

    /// <summary>At a load it reports only once all rooms and quests are there to hear it.</summary>
    private void AddPorts()
    {
        _site.Takes("open", _room, room => room.OpenRoom());
        // Events and actions are kept apart, so both can be called "open". As a reported state,
        // the event cannot be wired to an action that counts.
        _site.Reports("open", _room.Object.Add(new Relay()).OnRaised);
        _site.OnLoaded.Wire(_room, ReportOpen);
        // Covers a room that spawns during play. Before the worlds are initialized it stays quiet
        // and leaves the report to the wire above.
        _room.onRoomSpawned.Wire(_room, room =>
        {
            if (WorldsController.IsInitialized) ReportOpen(room);
        });

        static void ReportOpen(Room room)
        {
            if (room.IsOpen) room.Require<Relay>().Raise();
        }
    }

    /// <summary>The zone in the room before this one, and the staked plot that shows what it will buy.</summary>
    private void AddOpener(Door entrance)
    {
        var opener = _room.Object.AddChild("Opener");
        opener.Adopt(Theme.Plot(new(plan.Size.X, plan.Size.Z)));
        opener.AddChild("Lock", entrance.LockPlace)
            .Add(new GroundDecal { Sprite = Icons.Lock, Size = new(LockSize), Color = Color.White.Faded(0.45f) });

        var before = entrance.Other;
        // Turns the zone's place in the earlier room into this room's space, where the opener
        // hangs: with centres at x 0 and 20 and a zone at x 4, it is 0 + 4 - 20 = -16.
        var place = before.Center + before.Doors.First(door => door.Other == plan).ZonePlace - plan.Center;
        var description = plan.Description;
        _site.Expect(
            description.Title == "" || Localization.KeyExist(description.Title),
            $"a known text key, not \"{description.Title}\"");

        var piece = LootPieces.DepositZone(description.Price, description.AlternatePriceShare, description.Title);
        var zone = opener.Place(piece, place).Require<LootDropArea>();
        zone.onComplete.Wire(_room, room => room.OpenRoom());
        // Repeats the price for the Rehearsal, which pays from the role and knows nothing of the
        // zone.
        foreach (var (loot, amount) in description.Price) _site.Role.Asks[loot] = amount;
        _room.openerDatas = [new(id: 0, opener, zone, wiring.Rooms[before])];
        if (!description.Withheld) return;

        zone.SetActive(false);
        // Declared for withheld rooms alone, so a wire to "offer" of another room is refused as an
        // unknown action.
        _site.Takes("offer", zone, it => it.SetActive(true));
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
        foreach (var point in points) BuiltIn.Place(Props.Create(_site.Theme.SpawnProp), point);
        if (description.Boss is { } boss) AddBoss(boss);
        // Enemies that respawn make their drops endless, which also outweighs a finite amount of
        // the same loot from the boss.
        foreach (var type in description.Enemies.Keys) _site.Role.YieldsDropsOf(type, respawns: true);
    }

    private void AddBoss(EnemieType type)
    {
        var piece = Contents.Place(EnemyPieces.Boss(_room, type), plan.BossPlace);
        // Declared as a moment and not as a state, so it may be wired to actions that count.
        _site.Raises("bossKilled", piece.Require<BossRoomSpawner>().onKill);
        _site.Role.YieldsDropsOf(type, respawns: false);
    }

    private void AddEntryArea()
    {
        var area = Contents.AddChild("Entry area", Vector3.Up);
        (area.Tag, area.Layer) = (Tags.RPESPA, Layers.Area);
        // A room of 12 by 10 gets an area of 11 by 9. The height is set afterwards, as the
        // subtraction shrinks it too; 2 high around a centre at 1, the area starts at the floor.
        area.Add(new BoxCollider { Size = (plan.Size - new Vector3(2 * EntryDepth)) with { Y = 2 }, IsTrigger = true });
        area.Add(new RoomPlayerEnterSpawnArea());
    }

    private SceneObject Create(Fixture fixture) => fixture switch
    {
        Fixture.Respawn => HeroPieces.RespawnPoint(_room),
        Fixture.WeaponBench => StationPieces.WeaponBench(),
        Fixture.Exit => FlowPieces.Exit(_site.Plan.Description.Exit),
        _ => throw new ArgumentOutOfRangeException(nameof(fixture)),
    };
}
