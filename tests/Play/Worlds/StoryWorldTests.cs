/*
 * Holds the plan of each story world against the game that is built from it: plots are cleared,
 * goals can be walked to, and prices can be paid. The first two theories enter the world and open
 * its rooms in the order of the plan, so each check sees the world as a player does who has come
 * that far. The third enters no world and compares the plans with the table of enemies.
 */
using Grimhold.Content;

namespace Grimhold.Tests;

public sealed class StoryWorldTests
{
    /// <summary>
    /// Worlds count from one and files from zero, so world 1 is read from Files[0], and the tests
    /// subtract one.
    /// </summary>
    public static TheoryData<int> Numbers => [.. Enumerable.Range(1, WorldPlan.Files.Length)];

    [Theory]
    [MemberData(nameof(Numbers))]
    public void What_grows_on_a_plot_is_gone_once_its_room_stands(int number)
    {
        using var stage = Enter();
        stage.GoToWorld(number);
        var world = WorldPlan.Read(WorldPlan.Files[number - 1]);
        string[] wild = [.. world.Theme.OutdoorProps, .. world.Theme.GroundCover];

        foreach (var plan in world.Rooms.Skip(1))
        {
            var room = RoomNamed(plan.Name);
            // Plants that hang directly below the room's staticObjects are its own furnishing and
            // do not count. Only a small box around a plant's position is tested, so leaves that
            // reach over the edge from outside do not matter.
            bool GrowsThere(MeshRenderer plant) => wild.Contains(plant.Object.Name)
                && plant.Object.Parent != room.staticObjects
                && plan.Area.Touches(Bounds.Around(plant.Transform.Position, 0.1f));

            // Makes sure that there is something to clear. On a bare plot the check after the
            // opening would pass without proving anything.
            Assert.Contains(Current.FindAllBelow<MeshRenderer>(), GrowsThere);
            room.OpenRoom();
            Assert.DoesNotContain(Current.FindAllBelow<MeshRenderer>(), GrowsThere);
        }
    }

    [Theory]
    [MemberData(nameof(Numbers))]
    public void Room_by_room_every_zone_spawn_and_fixture_can_be_walked_to(int number)
    {
        using var stage = Enter();
        stage.GoToWorld(number);
        PlayerHealth.instance.Protect(this);
        var home = Current.respawnPointsController.GetMainRespawnPoint();
        // AssertWay reads this variable when it is called, so each assignment below moves the
        // beginning of the ways that follow.
        var start = home;

        foreach (var plan in WorldPlan.Read(WorldPlan.Files[number - 1]).Rooms)
        {
            var room = RoomNamed(plan.Name);
            // The zone is paid while its room is still closed, so the way to it begins on the side
            // from which the door leads. PierOf goes back from door to door until it meets one
            // over water. If it meets none, the way begins at the respawn point.
            if (plan.Entrance is { } door) start = PierOf(door.Other) ?? home;
            foreach (var opener in room.openerDatas) AssertWay(opener.lootDropArea.Transform.Position, plan.Name);

            start = PierOf(plan) ?? home;
            room.OpenRoom();
            // The pause comes before the wait because IsReady could still be true from before the
            // opening.
            stage.Run(0.5);
            stage.RunUntil(() => Current.navigationController!.IsReady);

            foreach (var spawn in plan.Description.Spawns) AssertWay(plan.Center + spawn.Position, plan.Name);
            foreach (var (fixture, spots) in plan.Description.Fixtures)
            {
                // A weapon bench is used from the front, so the goal lies 1.8 before it: at Turn 0
                // that is 1.8 against Forward, at Turn 180 it is 1.8 along it. Other fixtures are
                // tested at their own spot.
                var distance = fixture == Fixture.WeaponBench ? 1.8f : 0;
                foreach (var spot in spots)
                {
                    var inFront = Quaternion.Euler(0, spot.Turn, 0).Rotate(Vector3.Forward * -distance);
                    AssertWay(plan.Center + spot.Position + inFront, plan.Name);
                }
            }
        }

        // Nobody walks over water: on an island the way begins where its ferry lands.
        static Vector3? PierOf(RoomPlan plan) => plan.Entrance switch
        {
            null => null,
            { IsWater: true } pier => plan.Center + pier.ZonePlace,
            var door => PierOf(door.Other),
        };

        // The goal must lie on the surface itself and the path must be complete, so a way that
        // ends somewhere near the goal is not enough.
        void AssertWay(Vector3 goal, string room) => Assert.True(
            NavSurface.Contains(goal) && NavSurface.FindPath(start, goal, []) == PathKind.Complete,
            $"No way to {goal} for {room}.");
    }

    [Theory]
    [MemberData(nameof(Numbers))]
    public void What_a_room_costs_is_dropped_or_made_in_the_three_fighting_rooms_before_it(int number)
    {
        using var stage = TestGame.Launch();
        var catalogue = Assets.Get<EnemyTable>();
        var rooms = WorldPlan.Read(WorldPlan.Files[number - 1]).Rooms.ConvertAll(room => room.Description);

        foreach (var (index, room) in rooms.Index())
        {
            // Rooms without enemies are dropped before the three are counted. If rooms 0, 1, 3 and
            // 4 have enemies, room 6 may ask for drops from 1, 3 and 4. Take(index) leaves out the
            // room itself, so the first room can ask for nothing.
            var dropped = rooms.Take(index).Where(before => before.Enemies.Count > 0).TakeLast(3)
                .SelectMany(before => before.Enemies.Keys)
                .SelectMany(type => catalogue.Find(type)!.Drops.Keys);
            // Beds and exchangers count from all earlier rooms, not just from the last three with
            // enemies.
            var objects = rooms.Take(index).SelectMany(before => before.Objects).ToList();
            var made = objects.OfType<BedDescription>().Select(bed => bed.Loot)
                .Concat(objects.OfType<ExchangerDescription>().SelectMany(machine => machine.Gives.Keys));

            // Each missing loot becomes a text with its room, so that a failure lists what cannot
            // be paid and where.
            Assert.Empty(room.Price.Keys.Except(dropped.Concat(made)).Select(loot => $"{loot} for {room.Name}"));
        }
    }
}
