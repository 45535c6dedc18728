using Grimhold.Content;

namespace Grimhold.Tests;

public sealed class WorldFileTests
{
    private const string Small = """
        { "theme": "school", "loot": ["Brick_1"], "rooms": [
          { "name": "porch", "width": 10, "length": 12, "floor": "tiles", "fixtures": { "respawn": "0,-4" },
            "props": { "crate": "-3,0 3,0,45" } },
          { "name": "hall", "width": 10, "length": 10, "floor": "tiles", "fixtures": { "exit": "0,2" },
            "entrance": { "from": "porch", "side": "east", "at": 3, "shift": 1 }, "price": { "Brick_1": 5 } } ] }
        """;

    public static TheoryData<string> Shipped => [.. WorldPlan.Files];

    [Fact]
    public void A_room_lies_beside_the_door_that_leads_to_it()
    {
        var (porch, hall) = (Plan(Small).Rooms[0], Plan(Small).Rooms[1]);

        Assert.Equal(new Vector3(12, 0, 4), hall.Center);
        Assert.Equal(new Vector3(5, 0, 3), porch.Doors.Single().Position);
        Assert.Equal(new Vector3(-5, 0, -1), hall.Entrance!.Position);
    }

    [Theory]
    [InlineData("\"school\"", "\"moon\"", "data/test.json: expected one of the themes school")]
    [InlineData("\"from\": \"porch\"", "\"from\": \"attic\"", "room \"hall\": expected an earlier room, not \"attic\"")]
    [InlineData("\"name\": \"hall\"", "\"name\": \"porch\"", "room \"porch\": expected a name of its own")]
    [InlineData("\"at\": 3", "\"at\": 4", "room \"porch\": expected the door to \"hall\" 1 m from the corner")]
    [InlineData("\"Brick_1\": 5", "\"Tube_1\": 5", "room \"hall\": expected a price above 0 in the world's own loot")]
    [InlineData("\"crate\"", "\"piano\"", "room \"porch\": expected a known prop, not \"piano\"")]
    [InlineData("-3,0 ", "2,3 ", "expected the crate at 2,3 clear of the way to \"hall\"")]
    [InlineData("-3,0 ", "-4.8,0 ", "expected the crate at -4.8,0 inside the walls")]
    [InlineData("\"exit\"", "\"respawn\"", "data/test.json: expected a room with an exit")]
    public void A_faulty_world_is_refused_with_the_place_and_what_was_expected(string good, string bad, string message)
    {
        var error = Assert.Throws<InvalidDataException>(() => Plan(Small.Replace(good, bad)));

        Assert.Contains(message, error.Message);
    }

    [Theory]
    [InlineData("-3;0", "two or three numbers in \"-3;0\" at rooms[0].props.crate")]
    [InlineData("-3,up", "a number, not \"up\", at rooms[0].props.crate")]
    public void A_misspelt_spot_is_named(string spot, string message) =>
        Assert.Contains(message, Assert.ThrowsAny<Exception>(() => Plan(Small.Replace("-3,0", spot))).Message);

    [Theory]
    [MemberData(nameof(Shipped))]
    public void A_shipped_world_has_benches_early_and_late_and_its_exit_behind_a_boss(string file)
    {
        var rooms = WorldPlan.Read(file).Rooms;
        var benches = rooms.Index().Where(room => room.Item.Description.Fixtures.ContainsKey(Fixture.UpgradeBench));
        var exit = rooms.Single(room => room.Description.Fixtures.ContainsKey(Fixture.Exit));

        Assert.True(benches.First().Index <= 2 && benches.Last().Index >= rooms.Count / 2);
        Assert.NotNull(exit.Entrance!.Other.Description.Boss);
        Assert.Empty(exit.Description.Price);
    }

    /// <summary>Saves know a room only by its number. At a release, add the new rooms to the list.</summary>
    [Fact]
    public void Worlds_and_rooms_keep_the_names_and_the_order_of_the_last_release()
    {
        using var stage = TestGame.Launch();

        foreach (var (world, released) in DataFiles.Read<Dictionary<string, string[]>>("released-rooms.json"))
        {
            var rooms = Assets.Get<SceneObject>(world).FindAllBelow<Room>(includeInactive: true);

            Assert.Equal(released.Index(), rooms.Take(released.Length).Select(PlaceOf));
        }

        static (int, string) PlaceOf(Room room) => (room.Object.SiblingIndex, room.Object.Name);
    }

    private static WorldPlan Plan(string text) => new("test.json", Json.Read<WorldDescription>(text));
}
