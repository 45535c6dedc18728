namespace Grimhold.Content;

/// <summary>Turns the plan of a world into its template.</summary>
public static class WorldBuilder
{
    /// <summary>How near the hero comes to a wall, in metres.</summary>
    private const float WallGap = 1;

    /// <param name="index">Its place in the story, from 0.</param>
    public static SceneObject Build(WorldPlan plan, int index) => Build(plan, WorldsContent.KeyOf(index), index + 1);

    /// <param name="number">Its place in the story, from 1; 0 for a world outside the story.</param>
    /// <exception cref="InvalidDataException">Names the object whose fields or wires are at fault.</exception>
    public static SceneObject Build(WorldPlan plan, string name, int number = 0)
    {
        var index = number - 1;
        var world = SceneObject.Template(name);
        world.Add(new World { worldNumber = number });
        world.Add(new QuestsController());
        world.Add(SettingsOf(plan.Description));
        world.Add(Assets.Get<ResourcePackTable>().PacksOf(plan.Description, index));
        world.Add(new WorldSkybox { skyboxMaterial = plan.Theme.Lighting });
        world.Add(new NavigationController { navMeshSurface = world.Add<NavSurface>() });

        var rooms = AddRooms(world, plan);
        var toOpen = plan.Rooms.Select(room => rooms[room]).Where(room => room.openerDatas.Length > 0);
        world.Add(new WorldObjectives { objectives = [.. toOpen.Select(room => new WorldObjective(room, null))] });
        world.Add(new RespawnPointsController());
        var root = world.Require<World>();
        root.weaponsUpgradeArrows = StationPieces.GatherArrows(world, UpgradeUIType.Weapons);
        root.hatsUpgradeArrows = StationPieces.GatherArrows(world, UpgradeUIType.Hats);
        root.helpersUpgradeArrows = StationPieces.GatherArrows(world, UpgradeUIType.Helpers);
        world.Adopt(new Surroundings(plan, rooms, seed: index).Build());
        return world;
    }

    public static WorldUpgradesLimitsSettings LimitsOf(WorldDescription world) => new()
    {
        upgradeLimitSettings = [.. world.WeaponLimits.Select(limit => new UpgradeLimitSettings(limit.Key, limit.Value))],
    };

    private static WorldGlobalSettings SettingsOf(WorldDescription world) => new()
    {
        lootTypes = world.Loot,
        worldComplexitySettings = new() { mobHPMul = world.EnemyHealth, lootDropDiv = world.LootFactor },
        worldUpgradesLimitsSettings = LimitsOf(world),
    };

    private static Dictionary<RoomPlan, Room> AddRooms(SceneObject world, WorldPlan plan)
    {
        var parent = world.AddChild("Rooms");
        parent.Add(new Rooms());

        // Barriers and zones refer to neighbours, so every room exists before the first is filled.
        var rooms = plan.Rooms.ToDictionary(room => room, room => AddEmptyRoom(parent, room));
        var wiring = new WorldWiring(plan, world, rooms);
        var pieces = plan.Rooms.ToDictionary(room => room, room => new RoomPieces(room, wiring));
        foreach (var room in plan.Rooms)
        {
            rooms[room].passages =
            [
                .. room.Doors.Select(door =>
                    new Passage(rooms[door.Other], room.Center + door.Position, room.Center + door.FarEnd)),
            ];
            new RoomShell(plan.Theme, room, rooms).Build();
            pieces[room].Build();
        }

        wiring.AddObjects(world.AddChild("Objects"), room: null, plan.Description.Objects);
        wiring.Connect();
        foreach (var room in plan.Rooms) pieces[room].Connect();
        if (plan.IsRehearsed && string.Join('\n', new Rehearsal(wiring.Sites).Faults()) is { Length: > 0 } faults)
            throw new InvalidDataException(faults);

        Vector3[] goals = [.. RoomFraming.GoalsOf(world).Select(goal => goal.Transform.Position.Flat())];
        foreach (var room in plan.Rooms) rooms[room].followCameraSettings = ViewOf(room, goals);

        if (world.Require<World>().worldNumber > 0) PiggyRaceContent.AddScoring(world, wiring.Sites);
        if (App.IsDevelopment) rooms.Values.ToList().ForEach(DebugContent.AddRoomName);
        return rooms;
    }

    private static Room AddEmptyRoom(SceneObject parent, RoomPlan plan)
    {
        var room = parent.AddChild(plan.Name, plan.Center);
        return room.Add(new Room
        {
            isOpenOnStart = plan.Entrance is null,
            isSafeRoom = plan.Description is { Enemies.Count: 0, Boss: null },
            area = plan.Area,
            staticObjects = room.AddChild("Static"),
            dynamicObjects = room.AddChild("Dynamic"),
            floorCollides = room.AddChild("Colliders"),
            borderColliders = room.AddChild("Borders"),
            roomStartTransform = room.AddChild("Start", plan.Entrance?.FarEnd ?? default).Transform,
            bottomDropsCount = 0,
        });
    }

    /// <summary>
    /// The camera steps back from a large room as far as the hero stays easy to see, further if that shows him a goal
    /// from the other side of the room, and furthest if it shows him one as he comes in.
    /// </summary>
    private static FollowCameraSettings ViewOf(RoomPlan plan, Vector3[] goals)
    {
        var distance = Math.Clamp(MathF.Min(plan.Size.X * 2.7f, plan.Size.Z * 3.6f), 30, 39);
        foreach (var goal in goals.Where(plan.Area.Contains))
        {
            var across = new Vector3(MathF.Abs(goal.X - plan.Center.X) + plan.Size.X / 2 - WallGap, 0, 0);
            distance = MathF.Max(distance, MathF.Min(RoomFraming.DistanceFor(across), 44));
            if (plan.Entrance is not { } door) continue;

            var arrival = plan.Center + door.Position - door.Side.Outwards * WallGap;
            distance = MathF.Max(distance, MathF.Min(RoomFraming.DistanceFor(goal - arrival), 50));
        }

        return new() { distance = distance, armedEnemiesDistance = distance };
    }
}
