/*
 * Plays the rooms of a launched world and checks what happens when they open, are restored from a
 * save, or are reset. Each test enters a stage of its own, finds rooms by the names of the plan,
 * and drives the clock with Step, Run or RunUntil, because a room is built up over time and not
 * within OpenRoom. RestartWorld stands for leaving and loading again, so tests that use it look
 * their rooms up anew afterwards.
 */
namespace Grimhold.Tests;

public sealed class RoomTests
{
    [Fact]
    public void An_opened_room_offers_its_neighbours_builds_itself_up_and_stays_open()
    {
        using var stage = Enter();
        var (hall, classroom) = (RoomNamed("hall"), RoomNamed("classroom").openerDatas[0]);
        // Noted before the opening, so that the last comparison shows that each part ends at
        // exactly the height where it stood.
        var heights = hall.sortedObjectsToDrop.ConvertAll(part => part.Position.Y);
        var events = new List<string>();
        Current.onRoomOpen.Add(_ => events.Add("opened"));
        hall.onRoomSpawned.Add(() => events.Add("built"));
        Assert.False(classroom.openerObject.IsActive);

        hall.OpenRoom();
        // The second call must do nothing: had it any effect, "opened" or "built" would stand
        // twice in the events compared below.
        hall.OpenRoom();

        Assert.False(hall.openerDatas[0].openerObject.IsActive);
        Assert.True(classroom.openerObject.IsActive);
        // Rooms are counted from one in the key, but zones from zero: the third room's
        // openerDatas[0] gives Room_3 and dropArea_0.
        Assert.Equal("World_1_Room_3_dropArea_0", classroom.lootDropArea.key);
        Assert.Empty(hall.staticObjects.FindAllBelow<MeshRenderer>());
        Assert.Same(hall.Get<CameraFocuser>(), CameraFocuser.ActiveFocuser);

        // RunUntil returns the time that passed, so this bounds how long the building takes as
        // well as waiting for it.
        Assert.InRange(stage.RunUntil(() => events.Contains("built")), 0.8, 2.5);
        stage.Run(1);
        Assert.NotSame(hall.Get<CameraFocuser>(), CameraFocuser.ActiveFocuser);
        Assert.Equal(["opened", "built"], events);
        Assert.Equal(heights, hall.sortedObjectsToDrop.ConvertAll(part => part.Position.Y));

        // Nothing is opened by hand after this, so the hall can only be active because its opening
        // was saved.
        stage.RestartWorld();
        Assert.True(RoomNamed("hall").staticObjects.IsActive);
        Assert.False(RoomNamed("classroom").staticObjects.IsActive);
    }

    [Fact]
    public void The_next_zone_is_seen_only_once_the_floor_under_it_has_risen()
    {
        using var stage = Enter();
        var plate = ZoneOf("classroom").FindBelow<GroundDecal>(true)!.Object.Parent!.Transform;

        RoomNamed("hall").OpenRoom();
        // Building needs a step to begin. If IsBuilding were still false here, the loop would end
        // without a single check.
        stage.Step();
        while (RoomDropController.instance.IsBuilding)
        {
            Assert.InRange(plate.LocalScale.X, 0, 0.01);
            stage.Step();
        }

        stage.Run(0.6);
        Assert.Equal(Vector3.One, plate.LocalScale);
    }

    [Fact]
    public void A_zone_that_was_saved_full_opens_its_room_once_the_world_has_started()
    {
        using var stage = Enter();
        // No time runs between the filling and the restart, so the opening under test is the one
        // that the restarted world makes from its saved loot.
        ZoneOf("hall").AddLoot(LootType.Brick_1, 1000);
        var wasStartedAtOpening = new List<bool>();
        // onRoomOpen belongs to one world, and a restart replaces that world. Subscribing from the
        // change event reaches the new one before its rooms open.
        WorldsController.OnActiveWorldChanged += () =>
            Current.onRoomOpen.Add(_ => wasStartedAtOpening.Add(WorldsController.IsInitialized));

        stage.RestartWorld();
        stage.Run(2);

        // One value means one opening, and true means that it waited for the start. An opening
        // during loading would have added false.
        Assert.Equal([true], wasStartedAtOpening);
        Assert.True(NavSurface.Contains(RoomNamed("hall").Transform.Position));
        Assert.True(RoomNamed("classroom").openerDatas[0].openerObject.IsActive);
    }

    [Fact]
    public void The_hero_gets_through_a_door_only_when_the_room_is_open()
    {
        using var stage = Enter();
        var hero = PlayerController.instance;
        PlayerHealth.instance.Protect(this);
        stage.Run(4);
        // No key-up follows, so the hero keeps pushing against the closed door and walks on by
        // himself once it opens.
        Input.Inject(InputEvent.KeyDown(Key.W));

        stage.Run(5);
        // The difference is what separates him from the far edge of the porch: 1 means just before
        // the door, while a negative value would mean that he had passed it.
        Assert.InRange(RoomNamed("porch").area.Max.Z - hero.Transform.Position.Z, 0, 2);
        Assert.Same(RoomNamed("porch"), hero.roomChecker.currentRoom);

        RoomNamed("hall").OpenRoom();
        stage.RunUntil(() => hero.roomChecker.currentRoom == RoomNamed("hall"));
    }

    [Fact]
    public void A_reset_closes_all_rooms_but_the_first()
    {
        using var stage = Enter();
        RoomNamed("hall").OpenRoom();

        GameController.instance.ResetWorldSave();
        stage.RestartWorld();

        // The porch is open although the test never opened it, so a reset save still leaves a
        // place to begin.
        Assert.Equal([RoomNamed("porch")], AllRooms.Where(room => room.IsOpen));
    }

    /// <summary>
    /// With false the kill itself must open the room in the running world. With true the room is
    /// saved as closed after the kill and the world restarted, so that only the saved death of the
    /// boss can open it.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_way_out_opens_when_the_boss_is_dead(bool onlyTheKillWasSaved)
    {
        using var stage = Enter();
        // The last room is left out, because it is the way home, which must stay closed until the
        // kill.
        foreach (var room in AllRooms.SkipLast(1)) room.OpenRoom();
        var lair = RoomNamed("gym").FindBelow<BossRoomSpawner>()!;
        var isAwake = false;
        lair.onSpawned.Add(() => isAwake = true);
        PlayerHealth.instance.Protect(this);
        Hero.Position = RoomNamed("gym").Transform.Position - Vector3.Forward * 5;
        stage.RunUntil(() => isAwake);
        // Time passes with the boss awake and alive, which shows that his appearance alone does
        // not open the way.
        stage.Run(2);
        Assert.False(RoomNamed("way-home").IsOpen);

        EnemyArena.Kill(lair.enemie!);
        if (onlyTheKillWasSaved)
        {
            RoomProgressMigrationHelper.SetRoomClosed(
                DataManager.Instance.Get<RoomProgressDataContainer>(), RoomNamed("way-home").roomName);
            stage.RestartWorld();
        }

        Assert.True(RoomNamed("way-home").IsOpen);
    }

    [Fact]
    public void Only_open_rooms_tell_again_that_they_stand()
    {
        using var stage = Enter();
        RoomNamed("hall").OpenRoom();
        var told = new List<string>();
        foreach (var name in (string[])["hall", "classroom"]) RoomNamed(name).onRoomSpawned.Add(() => told.Add(name));

        // The hall takes a while to build and no time has run since it was opened, so the one
        // entry expected below comes from this call and not from the end of the building.
        Current.FindBelow<Rooms>()!.UpdateAllSpawnOnStart();

        Assert.Equal(["hall"], told);
    }
}
