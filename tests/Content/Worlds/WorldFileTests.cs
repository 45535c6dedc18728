/*
 * Checks how world files are read, validated and built, first with two small worlds written in the
 * code and then with the shipped ones. The faulty cases take a sound text, replace one snippet in
 * it and expect an error that names the place and what was expected. Faults in the layout show up
 * when the plan is made, without a stage; those in objects and wires need a launched game and a
 * built world. The shipped worlds are also held to rules of play and to the room order that saved
 * games rely on.
 */
using Grimhold.Content;
using Util.Helpers.PhysicsUtil;

namespace Grimhold.Tests;

public sealed class WorldFileTests
{
    /// <summary>
    /// The cases below replace snippets of this text, so spacing and spelling matter: a snippet
    /// that is no longer found leaves the world sound, and its case fails because nothing is
    /// thrown.
    /// </summary>
    private const string Small = """
        { "theme": "school", "loot": ["Brick_1"], "rooms": [
          { "name": "porch", "width": 10, "length": 12, "floor": "tiles", "fixtures": { "respawn": "0,-4" },
            "props": { "crate": "-3,0 3,0,45" } },
          { "name": "hall", "width": 10, "length": 10, "floor": "tiles", "fixtures": { "exit": "0,2" },
            "entrance": { "from": "porch", "side": "east", "at": 3, "shift": 1 }, "price": { "Brick_1": 5 } } ] }
        """;

    /// <summary>
    /// One entry per file gives every shipped world a test result of its own.
    /// </summary>
    public static TheoryData<string> Shipped => [.. WorldPlan.Files];

    [Fact]
    public void A_room_lies_beside_the_door_that_leads_to_it()
    {
        var (porch, hall) = (Plan(Small).Rooms[0], Plan(Small).Rooms[1]);

        // Eastwards, half the porch (5), a gap of 2 and half the hall (5) make 12. The door sits
        // at 3 and the hall is shifted by 1 more, which gives 4.
        Assert.Equal(new Vector3(12, 0, 4), hall.Center);
        Assert.Equal(new Vector3(5, 0, 3), porch.Doors.Single().Position);
        // Door positions count from the centre of their own room, so the same door is at 3 in the
        // porch and at 3 - 4 = -1 in the hall.
        Assert.Equal(new Vector3(-5, 0, -1), hall.Entrance!.Position);
    }

    /// <summary>
    /// Each row holds the sound snippet, its faulty replacement and a part of the expected message.
    /// The blank in "-3,0 " marks the end of the crate's first spot. The crate at 2,3 stands before
    /// the door at 5,3, and the one at -4.8,0 has its centre inside the wall at -5 but not its
    /// whole body.
    /// </summary>
    [Theory]
    [InlineData("\"school\"", "\"moon\"", "data/test.json: expected one of the themes school")]
    [InlineData("\"from\": \"porch\"", "\"from\": \"attic\"", "room \"hall\": expected an earlier room, not \"attic\"")]
    [InlineData("\"name\": \"hall\"", "\"name\": \"porch\"", "room \"porch\": expected a name of its own")]
    [InlineData("\"at\": 3", "\"at\": 4", "room \"porch\": expected the door to \"hall\" 1 m from the corner")]
    [InlineData("\"Brick_1\": 5", "\"Tube_1\": 5", "room \"hall\": expected a price above 0 in the world's own loot")]
    [InlineData("\"price\"", "\"alternatePriceShare\": 0, \"price\"", "an alternatePriceShare above 0")]
    [InlineData("\"crate\"", "\"piano\"", "room \"porch\": expected a known prop, not \"piano\"")]
    [InlineData("-3,0 ", "2,3 ", "expected the crate at 2,3 clear of the way to \"hall\"")]
    [InlineData("-3,0 ", "-4.8,0 ", "expected the crate at -4.8,0 inside the walls")]
    [InlineData("\"exit\"", "\"respawn\"", "data/test.json: expected a room with an exit")]
    public void A_faulty_world_is_refused_with_the_place_and_what_was_expected(string good, string bad, string message)
    {
        var error = Assert.Throws<InvalidDataException>(() => Plan(Small.Replace(good, bad)));

        Assert.Contains(message, error.Message);
    }

    /// <summary>
    /// Besides misspelt names, the rows cover worlds that are well formed but cannot be finished.
    /// With 'steps' at 2, the single step that the delay sends never completes the count, so the
    /// exit stays hidden; with a price of 2 Key_1, the one pickup is not enough.
    /// </summary>
    [Theory]
    [InlineData("'button'", "'lever'", "one of the kinds")]
    [InlineData("'at': '3,-3'", "'at': '3,-3', 'colour': 1", "colour")]
    [InlineData("'id': 'gate'", "'id': 'porch'", "an id of its own for the gate \"porch\"")]
    [InlineData("'at': '3,-3'", "'at': '-2.5,-3'", "the button at -2.5,-3 clear of the pickup at -3,-3")]
    [InlineData("gate.open", "door.open", "for the button an object or a room named \"door\"")]
    [InlineData("gate.open", "gate.lift", "one of the actions [show, hide, open, close] of the gate")]
    [InlineData("'done': 'gate", "'pushed': 'gate", "one of the events [pressed, done], not \"pushed\"")]
    [InlineData("'ended'", "'over'", "one of the events [ended]")]
    [InlineData("'seconds': 1", "'seconds': 0", "for the delay \"wait\" seconds above 0")]
    [InlineData("wait.start", "count.step", "no wire from \"done\", which is raised at every load")]
    [InlineData("hall.open", "", "room \"hall\": expected a price, a wire, or a boss")]
    [InlineData("gate.open", "", "room \"hall\": expected a wire that comes to clear the way to it")]
    [InlineData("'Key_1': 1", "'Key_1': 2", "for the zone a way to get 2 Key_1")]
    [InlineData("'loot': 'Key_1'", "'loot': 'Key_1', 'hidden': true", "for the zone a way to get 1 Key_1")]
    [InlineData("'steps': 1", "'steps': 2", "for the exit \"out\" a wire that comes to show it")]
    public void Faulty_objects_and_wires_are_named(string good, string bad, string message)
    {
        // The way through this world is one chain. The pickup pays for the zone, the zone opens
        // the hall and starts the delay, the delay steps the counter, and the counter shows the
        // exit. Apart from that, the button opens the gate that bars the hall. Cutting any link
        // should be noticed.
        const string wired = """
            { 'theme': 'school', 'objects': [
              { 'kind': 'delay', 'id': 'wait', 'seconds': 1, 'on': { 'ended': 'count.step' } },
              { 'kind': 'steps', 'id': 'count', 'steps': 1, 'on': { 'done': 'out.show' } } ], 'rooms': [
              { 'name': 'porch', 'width': 10, 'length': 12, 'floor': 'tiles', 'fixtures': { 'respawn': '0,-4' },
                'objects': [
                  { 'kind': 'pickup', 'at': '-3,-3', 'loot': 'Key_1' },
                  { 'kind': 'zone', 'at': '-3,2', 'price': { 'Key_1': 1 }, 'on': { 'done': 'hall.open wait.start' } },
                  { 'kind': 'button', 'at': '3,-3', 'on': { 'done': 'gate.open' } },
                  { 'kind': 'gate', 'id': 'gate', 'to': 'hall' } ] },
              { 'name': 'hall', 'width': 10, 'length': 10, 'floor': 'tiles',
                'entrance': { 'from': 'porch', 'side': 'north' },
                'objects': [{ 'kind': 'exit', 'id': 'out', 'at': '0,2', 'hidden': true }] } ] }
            """;
        using var stage = TestGame.Launch();
        // Building the unchanged text first proves it sound, so the error that follows comes from
        // the replaced snippet.
        Build(wired);

        Assert.Contains(message, Assert.ThrowsAny<Exception>(() => Build(wired.Replace(good, bad))).Message);

        // Parsing and building both happen inside this call, so a fault counts whichever of the
        // two finds it.
        static void Build(string text) => WorldBuilder.Build(
            new WorldPlan("test.json", DataFiles.Parse<WorldDescription>("test.json", text)) { IsRehearsed = true }, 0);
    }

    [Fact]
    public void Every_shipped_world_can_be_built_and_played_through_on_paper()
    {
        using var stage = TestGame.Launch();
        var green = DataFiles.Read<WorldDescription>(ObjectsContent.GreenWorldFile);

        // Nothing is asserted about the result: a world that cannot be built or finished throws,
        // and that fails the test. All files are tried even if one fails.
        Assert.All(WorldPlan.Files, file => WorldBuilder.Build(WorldPlan.Read(file), 0));
        WorldBuilder.Build(new WorldPlan(ObjectsContent.GreenWorldFile, green) { IsRehearsed = true }, 0);
    }

    [Fact]
    public void The_green_world_holds_every_small_behaviour()
    {
        using var stage = TestGame.Launch();
        var green = DataFiles.Read<WorldDescription>(ObjectsContent.GreenWorldFile);
        // The list is kept by hand, so a behaviour missing here is not looked for.
        Type[] behaviours =
        [
            typeof(AlarmController), typeof(AnimationEventsHelper), typeof(CanvasGroupHideByDistance),
            typeof(CircularTextMeshProXZ), typeof(CollisionEnterAgent), typeof(CopyRotation), typeof(CopyTransform),
            typeof(CountDown), typeof(DelayDestroy), typeof(DelayDisable), typeof(DemoButton), typeof(DemoObject),
            typeof(DistanceLODParticles), typeof(MaterialValueByPlayerDistance), typeof(OpacityChanger),
            typeof(RageAnimator), typeof(SpriteAlphaByPlayerDistance), typeof(TrackCamera), typeof(TriggerEventRelay),
            typeof(VfxToggleHelper), typeof(WalkingGuy), typeof(WalkingGuyAnims), typeof(WaterFloat), typeof(YUpdater),
            typeof(CollisionDetector3D), typeof(LayoutGroupUpdater), typeof(LayoutRebuilderOnStart),
            typeof(LookAtTransform), typeof(MaterialColorChangeWithTime), typeof(MaterialPropertyChangeWithTime),
            typeof(MoveByBazier), typeof(MoveByBezierLoop), typeof(ParticleDelayedPlay),
            typeof(ParticlePlayStopOnStart), typeof(PauseOnEnable), typeof(ResetRotationLateUpdate),
            typeof(ResetTrailRendererOnDisable), typeof(RotateByAxisMovement), typeof(Rotator), typeof(RotatorCustom),
            typeof(SinFader), typeof(SinMovement), typeof(SinMover), typeof(SinScaler), typeof(SinSpriteColorChanger),
            typeof(TransformChangeWithTimeAction), typeof(TriggerAnimationOnStart), typeof(TriggerEnterAgent),
        ];

        var world = WorldBuilder.Build(new WorldPlan(ObjectsContent.GreenWorldFile, green, isStory: false), "Green");

        // Types are compared exactly, so a derived component does not stand in for its base.
        // Inactive objects count too.
        Assert.Empty(behaviours.Except(
            world.FindAllBelow<SceneComponent>(includeInactive: true).Select(part => part.GetType())));
    }

    /// <summary>
    /// Commas part the numbers of a spot and blanks part the spots, so "-3;0" is read as one
    /// malformed spot. The message has to give the path to it within the file.
    /// </summary>
    [Theory]
    [InlineData("-3;0", "two or three numbers in \"-3;0\" at rooms[0].props.crate")]
    [InlineData("-3,up", "a number, not \"up\", at rooms[0].props.crate")]
    public void A_misspelt_spot_is_named(string spot, string message) =>
        Assert.Contains(message, Assert.ThrowsAny<Exception>(() => Plan(Small.Replace("-3,0", spot))).Message);

    [Theory]
    [MemberData(nameof(Shipped))]
    public void A_shipped_world_has_benches_early_and_again_later_and_an_exit_that_cannot_be_bought(string file)
    {
        var world = WorldPlan.Read(file);
        var rooms = world.Rooms.ConvertAll(room => room.Description);
        // Index pairs each room with its number before the filter, so the number is still the
        // place in the world.
        var benches = rooms.Index().Where(room => room.Item.Fixtures.ContainsKey(Fixture.WeaponBench)).ToList();

        // The count is checked first, which keeps benches[0] from failing on an empty list. Index
        // 2 at most means one of the first three rooms.
        Assert.True(benches.Count >= 2 && benches[0].Index <= 2);
        // A boss may be set on the room or placed as an object; either will do.
        Assert.True(rooms.Exists(room => room.Boss is not null) || world.Objects.OfType<BossDescription>().Any());
        Assert.All(rooms.Where(room => room.Fixtures.ContainsKey(Fixture.Exit)), room => Assert.Empty(room.Price));
        // An exit object has to start hidden, so that something in the world must show it first.
        Assert.All(world.Objects.OfType<ExitDescription>(), exit => Assert.True(exit.Hidden));
    }

    [Fact]
    public void Nobody_returns_next_to_a_place_where_enemies_come_out()
    {
        using var stage = TestGame.Launch();

        Assert.All(WorldPlan.Files, file =>
        {
            var world = WorldBuilder.Build(WorldPlan.Read(file), 0);
            var spawns = world.FindAllBelow<EnemieSpawner>(includeInactive: true);
            // Every pad is measured against every spawner of the same world, active or not, and
            // must be at least 4 away; the message names the pair.
            Assert.All(world.FindAllBelow<RespawnPoint>(includeInactive: true), pad => Assert.All(spawns, spawn =>
                Assert.True(Vector3.Distance(pad.Transform.Position, spawn.Transform.Position) >= 4, $"{pad}, {spawn}")));
        });
    }

    /// <summary>Saves know a room only by its number. At a release, add the new rooms to the list.</summary>
    [Fact]
    public void Worlds_and_rooms_keep_the_names_and_the_order_of_the_last_release()
    {
        using var stage = TestGame.Launch();

        foreach (var (world, released) in DataFiles.Read<Dictionary<string, string[]>>("released-rooms.json"))
        {
            var rooms = Assets.Get<SceneObject>(world).FindAllBelow<Room>(includeInactive: true);

            // Only as many rooms as were released are compared, so new ones may follow at the end.
            // If "yard" were put between the released "porch" and "hall", place 1 would hold
            // "yard" instead of "hall" and the test would fail.
            Assert.Equal(released.Index(), rooms.Take(released.Length).Select(PlaceOf));
        }

        // The place among the siblings is compared as well, so another object put before the rooms
        // is noticed too.
        static (int, string) PlaceOf(Room room) => (room.Object.SiblingIndex, room.Object.Name);
    }

    /// <summary>
    /// Making the plan already checks the layout, which is why the tests that use this need no
    /// stage.
    /// </summary>
    private static WorldPlan Plan(string text) => new("test.json", Json.Read<WorldDescription>(text));
}
