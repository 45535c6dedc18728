/*
 * Builds a one-room arena from JSON entries, as a world's file would hold them, and plays it:
 * Place reads the entries into the room, the tests move the hero by setting his position, and the
 * stage is run so that the hazards can react. Several tests wire a hazard's event to prize.show,
 * so IsPrizeShown tells whether that event went through. The test of refused entries starts no
 * arena; it hands a room description to WorldBuilder.Build and reads the message of the exception.
 */
using Grimhold.Content;

namespace Grimhold.Tests;

/// <summary>Hazards as a world's file places and wires them.</summary>
public sealed class PlacedHazardTests
{
    /// <summary>
    /// Starts hidden, so it can only be seen after some entry's event has called prize.show. An
    /// entry wired to it needs this one in the same room.
    /// </summary>
    private const string Prize = """{ "kind": "area", "id": "prize", "at": "9,-9", "hidden": true }""";

    /// <summary>
    /// One wave of two enemies, one second after the start, with paths from both far corners.
    /// Nothing in the entry starts it: a test needs a trigger wired to siege.start or a direct call
    /// of Begin.
    /// </summary>
    private const string Waves = """
        { "kind": "waves", "id": "siege", "paths": ["-15,15", "15,15"], "on": { "cleared": "prize.show" },
          "waves": [{ "delay": 1, "enemies": { "Enemie_L1_Green_Small": 2 } }] }
        """;

    /// <summary>
    /// Find passes over inactive objects unless told otherwise, so a hidden area counts as not
    /// there.
    /// </summary>
    private static bool IsPrizeShown => Scenes.Find<ActionArea>() is not null;

    [Fact]
    public void A_dead_turret_reports_itself_after_a_restart_and_comes_back_with_a_level_reset()
    {
        using var arena = Place(
            Prize, """{ "kind": "turret", "at": "0,15", "health": 5, "on": { "dead": "prize.show" } }""");
        // The hit equals the turret's health of 5, so a single one kills it.
        Scenes.Find<Turret>()!.Require<EnemyHitable>().GetHit(5, fromPlayer: true);
        Assert.True(IsPrizeShown);

        arena.Stage.RestartWorld();
        // The turret is gone after the restart, yet the prize is shown again: the remembered death
        // has to raise the dead event anew, or whatever it opened would stay shut.
        Assert.Equal((true, null), (IsPrizeShown, Scenes.Find<Turret>()));
        Assert.False(AllRooms[0].isSafeRoom);

        // A level reset, unlike a restart, forgets the death, so the prize is hidden again and the
        // turret is back alive.
        GameController.instance.ResetAndRestart();
        arena.Stage.RunUntilPlayable();
        Assert.Equal((false, false), (IsPrizeShown, Scenes.Find<Turret>()!.isKilled));
    }

    [Fact]
    public void An_ambush_starts_once_hunts_across_the_room_and_is_cleared_by_its_last_kill()
    {
        using var arena = Place(
            Prize,
            Waves,
            """{ "kind": "trigger", "at": "5,0", "reusable": true, "on": { "entered": "siege.start" } }""");
        var bar = UI.Legacy.UIManager.waveSpawner!.enemiesWaveSpawnUIBar.body;
        // The hero enters the reusable trigger twice, which asks for siege.start twice. The four
        // stops take about 0.8 seconds, less than the wave's delay of 1, so the bar is still
        // active after them.
        foreach (var x in new[] { 5, 0, 5, 0 })
        {
            Hero.Position = Vector3.Right * x;
            arena.Stage.Run(0.2);
        }

        Assert.True(bar.IsActive);
        arena.Stage.Run(3);
        var enemies = Scenes.FindAll<Enemie>();
        // Two enemies, not four, show that the second start was ignored. Both are raged although
        // the hero stands in the middle and they come from the far corners.
        Assert.Equal([true, true], enemies.Select(enemie => enemie.IsRaged));
        Assert.False(bar.IsActive);

        foreach (var enemie in enemies)
        {
            // Checked before each kill, so the first death alone must not clear the fight. The
            // step after a kill gives the fight time to notice it.
            Assert.False(IsPrizeShown);
            EnemyArena.Kill(enemie);
            arena.Stage.Step();
        }

        Assert.True(IsPrizeShown);
    }

    [Theory]
    [InlineData(Waves)]
    [InlineData("""{ "kind": "boss", "at": "0,15", "type": "Enemie_L2_Red_Boss" }""")]
    public void Whom_the_hero_must_kill_comes_back_after_losing_him_elsewhere(string fight)
    {
        using var arena = Place(Prize, fight, """{ "kind": "prop", "prop": "barrel", "at": "15,14.4" }""");
        // The boss case has no WaveFight and skips this call; the waves have no trigger here and
        // must be begun by hand.
        Scenes.Find<WaveFight>()?.Begin();
        arena.Stage.Run(4);
        var enemies = Scenes.FindAll<Enemie>();
        Assert.All(enemies, enemie => Assert.True(enemie.IsRaged));

        // The enemies are put at the opposite side, and the safe room makes them lose the hero.
        // Within 20 seconds they have to walk back to the side where the fight began, around Z 15,
        // past the barrel that stands close to one path's start.
        foreach (var enemie in enemies) enemie.Transform.Position = new Vector3(0, 0, -15);
        AllRooms[0].isSafeRoom = true;
        arena.Stage.Run(20);

        Assert.All(enemies, enemie => Assert.InRange(enemie.Transform.Position.Z, 5, 20));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_alarm_starts_a_countdown_that_elapses_unless_it_is_stopped(bool isStopped)
    {
        using var arena = Place(
            Prize,
            """{ "kind": "alarm", "at": "0,4", "on": { "tripped": "bell.start" } }""",
            """{ "kind": "trigger", "at": "0,8", "on": { "entered": "bell.stop" } }""",
            """{ "kind": "countdown", "id": "bell", "at": "6,6", "seconds": 2, "on": { "elapsed": "prize.show" } }""");

        // The alarm starts the two-second countdown. At 1.5 seconds it is still running, and one
        // more second takes it to 2.5, past its end, unless the trigger at Z 8 has stopped it.
        Hero.Position = new Vector3(0, 0, 4);
        arena.Stage.Run(1.5);
        Assert.False(IsPrizeShown);
        if (isStopped) Hero.Position = new Vector3(0, 0, 8);
        arena.Stage.Run(1);

        Assert.Equal(!isStopped, IsPrizeShown);
    }

    [Fact]
    public void A_dead_hero_sets_nothing_off_on_his_way_back()
    {
        using var arena = Place(
            Prize,
            """{ "kind": "alarm", "at": "0,4", "on": { "tripped": "prize.show" } }""",
            """{ "kind": "button", "at": "0,8", "reusable": true, "on": { "pressed": "prize.show" } }""");
        // From Z 12 the straight way back to the start leads over both the button at 8 and the
        // alarm at 4, so a dead hero who still set things off would show the prize.
        Hero.Position = new Vector3(0, 0, 12);
        arena.Stage.Step(2);

        PlayerHealth.instance.GetDamage(int.MaxValue, useHaptic: false);
        arena.Stage.RunUntil(() => !PlayerHealth.instance.isDead);
        Assert.InRange(Hero.Position.Length(), 0, 0.5f);
        Assert.False(IsPrizeShown);

        // Stepping on the button alive must work, which proves that the silence before was not due
        // to broken wiring.
        Hero.Position = new Vector3(0, 0, 8);
        arena.Stage.RunUntil(() => IsPrizeShown, limit: 1);
    }

    [Fact]
    public void A_boulder_carries_its_field_along_its_path_and_back()
    {
        using var arena = Place(
            """{ "kind": "boulder", "at": "-6,0,90", "path": "6,0", "speed": 4, "damage": 3, "interval": 0.5 }""");
        var field = Scenes.Find<PeriodicAreaDamage>()!.Transform;

        // The field crosses the hero once on the way out and once on the way back, 12 units each
        // at speed 4. It must hit once per crossing, so the count is 1 at the far end and 2 near
        // the start.
        arena.Stage.RunUntil(() => Vector3.Distance(field.Position, new Vector3(6, 0, 0)) < 0.01f);
        Assert.Single(arena.Hits);
        arena.Stage.RunUntil(() => field.Position.X < -5.9f);
        Assert.Equal(2, arena.Hits.Count);
    }

    [Fact]
    public void A_freed_guide_walks_ahead_and_waits_for_the_hero()
    {
        using var arena = Place(
            """{ "kind": "guide", "id": "man", "at": "2,2", "route": "goal" }""",
            """{ "kind": "trigger", "id": "goal", "at": "2,18" }""",
            """{ "kind": "trigger", "at": "-3,0", "on": { "entered": "man.free" } }""");
        var man = Scenes.Find<WalkingGuy>()!.Transform;
        // Without the trigger the guide stays at Z 2, even with the hero near.
        arena.Stage.Run(1);
        Assert.Equal(2, man.Position.Z, 0.1);

        Hero.Position = new Vector3(-3, 0, 0);
        // Once freed he walks ahead but stops between 3 and 8, far from his goal at 18, until the
        // hero catches up.
        arena.Stage.Run(5);
        Assert.InRange(man.Position.Z, 3, 8);

        Hero.Position = new Vector3(0, 0, 14);
        arena.Stage.RunUntil(() => man.Position.Z > 16);
    }

    [Fact]
    public void A_brain_tube_sheds_exactly_the_last_milestone_however_the_hits_fall()
    {
        using var arena = Place("""{ "kind": "brainTube", "at": "0,15", "health": 1000, "hidden": true }""");
        // The raid and its scoring are set while the tube is still hidden; it is activated only
        // afterwards, so it starts with these milestones.
        RaidPlay.PretendRaid();
        RaidPlay.Invasion.Scoring = new(Price: 0, Milestones: [10, 50, 100]);
        var tube = Scenes.Find<DestructibleProp>(includeInactive: true)!;
        tube.Object.Parent!.SetActive(true);
        arena.Stage.Step();

        // Ten hits of 7 take 70 of 1000 health, and the same share of the last milestone is 100 *
        // 70 / 1000 = 7 orbs. The hit of 5000 goes far beyond the remaining health, yet the total
        // stops at 100.
        for (var hit = 0; hit < 10; hit++) tube.OnHit(7);
        Assert.Equal(7, OrbsOnTheFloor());
        tube.OnHit(5000);
        Assert.Equal(100, OrbsOnTheFloor());

        // Sums amounts, not pieces, because one piece of loot can stand for several orbs. Orbs
        // from earlier hits are still lying there, so the second count includes the first.
        int OrbsOnTheFloor()
        {
            arena.Stage.Run(1);
            return Scenes.FindAll<LootView>().Sum(loot => loot.lootType == LootType.BrainOrb ? (int)loot.amount : 0);
        }
    }

    /// <summary>
    /// The floor is at 0 and the highest step up is 0.5: a drop of 3 is followed, a rise of 0.4
    /// too, but a rise of 0.6 leaves the follower where it was.
    /// </summary>
    [Theory]
    [InlineData(3, 0)]
    [InlineData(-0.4f, 0)]
    [InlineData(-0.6f, -0.6f)]
    public void What_follows_the_floor_takes_any_step_down_but_only_low_ones_up(float from, float to)
    {
        using var arena = new EnemyArena();
        var floor = PlayerController.instance.roomChecker;
        var follower = new SceneObject("Eye")
            .Add(new YUpdater { speed = 10, maxStepHeight = 0.5f, roomChecker = floor });
        follower.Transform.Position = Vector3.Up * from;

        arena.Stage.Run(0.5);

        Assert.Equal(to, follower.Transform.Position.Y, 0.01);
    }

    /// <summary>
    /// The second value is a part of the expected message, so a refusal for some other reason does
    /// not pass. The room is 20 by 20, which puts 5,20 outside its walls, and the world lists no
    /// loot, so gas finds no Oxygen_1.
    /// </summary>
    [Theory]
    [InlineData("""{ "kind": "turret", "at": "5,5", "type": "catapult" }""", "one of the types gun")]
    [InlineData("""{ "kind": "vent", "at": "5,5", "damage": 1, "interval": 0 }""", "interval and damage above 0")]
    [InlineData("""{ "kind": "gas", "damage": 1 }""", "Oxygen_1 among the world's loot")]
    [InlineData("""{ "kind": "fire", "at": "5,5", "price": { "Fire_Source_1": 1 } }""", "the world's own loot")]
    [InlineData("""{ "kind": "boulder", "at": "5,5", "damage": 1, "path": "5,20" }""", "5,20 inside the walls")]
    [InlineData("""{ "kind": "waves", "paths": ["1,1"], "waves": [{ "delay": 0 }] }""", "a delay above 0")]
    [InlineData("""{ "kind": "guide", "at": "5,5", "route": "attic" }""", "a room named \"attic\"")]
    public void A_hazard_that_could_not_work_is_refused(string entry, string expected)
    {
        using var stage = TestGame.Launch();
        var room = new RoomDescription { Name = "yard", Width = 20, Length = 20, Floor = "tiles" };
        room.Objects = Read(entry);
        room.Fixtures[Fixture.Respawn] = [new(0, 0)];
        var plan = new WorldPlan("test", new WorldDescription { Theme = "school", Rooms = [room] }, isStory: false);

        Assert.Contains(expected, Assert.Throws<InvalidDataException>(() => WorldBuilder.Build(plan, "test")).Message);
    }

    private static ObjectDescription[] Read(params string[] entries) =>
        [.. entries.Select(entry => Json.Read<ObjectDescription>(entry))];

    private static EnemyArena Place(params string[] entries) => new(room => room.Objects = Read(entries));
}
