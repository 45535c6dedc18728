/*
 * Checks the shipped worlds as a whole against the tables and settings they depend on. The game is
 * launched and every world plan is read for each test, and most checks then gather the offenders
 * into a list that must be empty, so that a failure names them. Some work on the plans alone,
 * while the check of what the camera sees builds the worlds and projects points to the screen.
 */
using Gameplay.NewRoomEnemyConfig.Config;
using Grimhold.Content;

namespace Grimhold.Tests;

/// <summary>What the shipped story must hold, whatever its tuning.</summary>
public sealed class StoryContentTests : IDisposable
{
    private readonly Stage _stage = TestGame.Launch();
    private readonly List<WorldPlan> _worlds = [.. WorldPlan.Files.Select(WorldPlan.Read)];

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void Every_kind_of_object_on_the_lawn_is_met_in_the_story_but_those_for_raids_and_developers()
    {
        var green = DataFiles.Read<WorldDescription>(ObjectsContent.GreenWorldFile);
        // Objects may belong to a room or to the world itself, so both are joined before the types
        // are compared.
        var shown = green.Rooms.SelectMany(room => room.Objects).Concat(green.Objects).Select(thing => thing.GetType());
        var met = _worlds.SelectMany(world => world.Objects).Select(thing => thing.GetType());

        Type[] forDevelopers =
        [
            typeof(ExhibitDescription), typeof(SkittleDescription), typeof(NoticeDescription),
            typeof(DropperDescription),
        ];
        // What remains is a kind that stands on the lawn, is absent from the story and is not
        // excused. A new kind therefore has to be placed in a world or added to the exceptions.
        Assert.Empty(shown.Except(met).Except([typeof(BrainTubeDescription), .. forDevelopers]));
    }

    [Fact]
    public void Every_attack_modifier_and_boss_move_is_met_in_the_story()
    {
        var rooms = _worlds.SelectMany(world => world.Description.Rooms).ToList();
        // Enemies come from three places: the crowds of rooms, a room's boss and boss objects.
        // OfType drops the rooms whose boss is null.
        var met = rooms.SelectMany(room => room.Enemies.Keys)
            .Concat(rooms.Select(room => room.Boss).OfType<EnemieType>())
            .Concat(_worlds.SelectMany(world => world.Objects).OfType<BossDescription>().Select(boss => boss.Type))
            .Select(type => Assets.Get<EnemyTable>().Find(type)!).ToList();

        Func<EnemyRow, object?>[] modifiers =
            [row => row.Flame, row => row.Burst, row => row.Blast, row => row.Whirlwind, row => row.SpinAndSummon];
        // One enemy with the modifier is enough, but each modifier needs one.
        Assert.All(modifiers, modifier => Assert.Contains(met, row => modifier(row) is not null));
        Assert.Empty(Enum.GetValues<BossMoveKind>().Except(met.SelectMany(row => row.Attacks).Select(it => it.Kind)));
    }

    [Fact]
    public void Every_weapon_comes_from_the_start_a_bench_a_level_pack_or_an_offer()
    {
        // Single fails unless exactly one file name fits, so a second file of offers cannot slip
        // in unnoticed.
        var offers = DataFiles.ReadText(DataFiles.List("Configs").Single(file => file.Contains("InfiniteOffer")));
        // A weapon counts as sourced if it has a start level, or if it is not premium and some
        // level of it has a bench.
        var sourced = Assets.Get<WeaponRow[]>()
            .Where(row => row.startLevel > 0 || (!row.premium && row.levels.Any(level => level.bench > 0)))
            .Select(row => row.type)
            .Concat(LevelPackTable.Read().packs.Select(pack => pack.WeaponType))
            .Concat(Enum.GetValues<WeaponType>().Where(type => offers.Contains($"\"Weapon-{type}\"")));

        Assert.Empty(Enum.GetValues<WeaponType>().Except(sourced));
    }

    [Fact]
    public void A_death_sends_the_hero_back_by_two_doors_at_most()
    {
        Assert.Empty(
            from world in _worlds
            from room in world.Rooms
            where !HasRespawnWithin(room, doors: 2) && !room.Description.Fixtures.ContainsKey(Fixture.Exit)
            select $"{world.Description.Theme}: {room.Name}");

        // Walks back through the entrances and spends one door on each step. With 2 doors it looks
        // at the room itself, the one before it and the one before that; a room without an
        // entrance ends the walk.
        static bool HasRespawnWithin(RoomPlan room, int doors) => room.Description.Fixtures.ContainsKey(Fixture.Respawn)
            || (doors > 0 && room.Entrance is { } door && HasRespawnWithin(door.Other, doors - 1));
    }

    /// <summary>All goals count, as if none were done yet.</summary>
    [Fact]
    public void A_hero_who_comes_into_a_room_or_stands_in_its_middle_sees_all_its_goals()
    {
        // A goal has to appear inside this part of the reference canvas, clear of the margins and
        // of the status rows.
        var free = new Box2(Vector2.Zero, Canvas.ReferenceSize)
            .Inset(new(40, HudLayout.RowsTop + HudLayout.StatusHeight, 40, 80));

        Assert.Empty(
            from plan in _worlds
            let world = WorldBuilder.Build(plan, index: 0)
            from pair in plan.Rooms.Zip(world.FindAllBelow<Room>(includeInactive: true))
            let goals = GoalsIn(world, pair.First)
            from hero in PlacesIn(pair.First)
            from goal in goals
            let pixel = View(pair.Second, hero, goals).WorldToScreen(goal).AsVector2()
            where !free.Contains(pixel)
            select $"{plan.Theme.Key}: {pair.First.Name}, {goal} from {hero}, at {pixel}");

        // Goals are found in the whole world and kept if their place on the ground lies in the
        // room's area.
        static List<Vector3> GoalsIn(SceneObject world, RoomPlan room) =>
            [.. RoomFraming.GoalsOf(world).Select(it => it.Transform.Position.Flat()).Where(room.Area.Contains)];

        // The second place is just inside the entrance: the door's position counts from the room's
        // centre, and taking away the outward direction steps back in.
        static IEnumerable<Vector3> PlacesIn(RoomPlan room) => room.Entrance is { } door
            ? [room.Center, room.Center + door.Position - door.Side.Outwards]
            : [room.Center];

        // Rebuilds the follow camera's view at rest. It aims at the hero, shifted by the room's
        // goals, from the set distance back along the set angle. The aim depends on the goals, so
        // they must be the same ones that are then projected.
        static View View(Room room, Vector3 hero, List<Vector3> goals)
        {
            var settings = room.followCameraSettings;
            var aim = hero + RoomFraming.ShiftFor(hero, room.area, goals, settings.distance);
            var toAim = Quaternion.Euler(settings.angle).Rotate(Vector3.Forward) * settings.distance;
            var turn = Quaternion.LookAlong(toAim);
            return new(aim - toAim, turn, Camera.UsualFieldOfView, Canvas.ReferenceSize, near: 1, far: 120);
        }
    }

    [Fact]
    public void Classic_has_a_crowd_for_each_fighting_room_that_drops_what_its_world_counts_on()
    {
        const int classicWorlds = 5;
        var config = new NewRoomEnemyConfig();
        config.InitializeConfig();

        foreach (var (index, world) in _worlds.Take(classicWorlds).Index())
        {
            foreach (var (place, room) in world.Description.Rooms.Index())
            {
                // The name stands on both sides so that a failure tells which room differs. The
                // settings count worlds and rooms from 1, the loops from 0.
                Assert.Equal((room.Name, room.Enemies.Count > 0), (room.Name, config.RoomExists(index + 1, place + 1)));
                if (room.Enemies.Count == 0) continue;

                var dropped = DropsOf(config.GetEnemySpawnDatas(index + 1, place + 1).Select(line => line.enemieType));
                // Two rules in one list: the crowd must drop all that the plan's enemies drop, and
                // nothing outside the world's loot. If the plan's enemies drop A and B, the crowd
                // A and C, and the loot is A and B, then B and C are reported.
                Assert.Empty(DropsOf(room.Enemies.Keys).Except(dropped).Concat(dropped.Except(world.Description.Loot)));
            }
        }

        static List<LootType> DropsOf(IEnumerable<EnemieType> kinds) =>
            [.. kinds.SelectMany(type => Assets.Get<EnemyTable>().Find(type)!.Drops.Keys)];
    }
}
