/*
 * Checks which touches a step of the collision world reports for triggers, in which phase and in
 * which order. The local Step advances the world by one step and returns the touches of that step
 * alone. Many tests therefore step once to establish a touch, change something and judge the
 * second step. Layers, exceptions and the moves flag decide which pairs are noticed at all.
 */
using Grimhold.Engine.Collision;
using static Grimhold.Tests.Place;

namespace Grimhold.Tests;

public sealed class TriggerTests
{
    private const int ZoneLayer = 1;
    private const int EnemyLayer = 2;
    private const int GhostLayer = 3;

    private readonly CollisionWorld _world = new();

    /// <summary>
    /// One change to the world between two steps; the discards in the table show which of the
    /// arguments it leaves alone.
    /// </summary>
    public delegate void Change(CollisionWorld world, ColliderId zone, ColliderId enemy);

    /// <summary>
    /// The phase is what the step after the change must report. Null means no report: a collider
    /// that is off or gone gets no exit, and one that went off and on again enters anew.
    /// </summary>
    public static TheoryData<string, Change, TouchPhase?> Changes => new()
    {
        { "nothing", (_, _, _) => { }, TouchPhase.Stay },
        { "zone shrinks", (world, zone, _) => world.SetShape(zone, Shape.Sphere(0.1f)), TouchPhase.Exit },
        { "zone turns solid", (world, zone, _) => world.SetTrigger(zone, false), TouchPhase.Exit },
        { "enemy changes its layer", (world, _, enemy) => world.SetLayer(enemy, GhostLayer), TouchPhase.Exit },
        { "zone makes exceptions", (world, zone, _) => world.SetExceptions(zone, 0, LayerTable.All), TouchPhase.Exit },
        { "zone goes off", (world, zone, _) => world.SetActive(zone, false), null },
        { "enemy goes off", (world, _, enemy) => world.SetActive(enemy, false), null },
        { "enemy is removed", (world, _, enemy) => world.Remove(enemy), null },
        { "zone goes off and on", (world, zone, _) => Restart(world, zone), TouchPhase.Enter },
        { "enemy goes off and on", (world, _, enemy) => Restart(world, enemy), TouchPhase.Enter },
    };

    [Theory]
    [MemberData(nameof(Changes))]
    public void What_happens_to_an_enemy_in_a_zone_is_told_once(string name, Change change, TouchPhase? expected)
    {
        // Set before anything is added; the enemy has another layer at first and falls under this
        // rule only when a change moves it there.
        _world.Layers[ZoneLayer, GhostLayer] = false;
        var zone = _world.Add(Shape.Sphere(1), At(0), ZoneLayer, isTrigger: true);
        // Centre distance 1 against radii of 1 and 0.5 makes them overlap. Once the zone shrinks
        // to 0.1, the sum of 0.6 no longer reaches.
        var enemy = _world.Add(Shape.Sphere(0.5f), At(1), EnemyLayer, moves: true);
        Step();

        change(_world, zone, enemy);

        // The pattern matches a list of exactly one touch, so a change that is told twice fails
        // the rows that expect a phase.
        TouchPhase? told = Step() is [var touch] ? touch.Phase : null;
        Assert.Equal((name, expected), (name, told));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_enemy_moved_through_a_zone_enters_stays_and_leaves(bool zoneMoves)
    {
        _world.Add(Shape.Box(new(2)), At(0), isTrigger: true, moves: zoneMoves);
        // Added without the moves flag. Beside a fixed zone it is noticed because Move is called
        // on it.
        var enemy = _world.Add(Shape.Capsule(0.4f, 1.8f), At(-5));

        var told = new List<TouchPhase>();
        for (var i = -50; i < 50; i++)
        {
            _world.Move(enemy, At(i * 0.1f));
            told.AddRange(Step().Select(touch => touch.Phase));
        }

        var stays = Enumerable.Repeat(TouchPhase.Stay, told.Count - 2);
        Assert.Equal([TouchPhase.Enter, .. stays, TouchPhase.Exit], told);
        // Box and capsule overlap while x is between -1.4 and 1.4. That makes 27 positions
        // strictly inside, or 29 if both exact contacts count, and the exit adds one.
        Assert.InRange(told.Count, 28, 30);
    }

    [Theory]
    [InlineData("fixed trigger", "fixed solid", false)]
    [InlineData("fixed trigger", "moving solid", true)]
    [InlineData("moving trigger", "fixed solid", true)]
    [InlineData("fixed trigger", "fixed trigger", false)]
    [InlineData("fixed trigger", "moving trigger", true)]
    [InlineData("moving trigger", "moving trigger", true)]
    [InlineData("moving solid", "moving solid", false)]
    public void Triggers_notice_what_moves_and_each_other(string first, string second, bool expected)
    {
        // The rows amount to one rule: a pair is told when at least one of the two is a trigger
        // and at least one moves. Two moving triggers still give one touch, not two.
        Add(first);
        Add(second);

        Assert.Equal(expected ? 1 : 0, Step().Length);

        void Add(string kind) =>
            _world.Add(Shape.Sphere(1), At(0), isTrigger: kind.EndsWith("trigger"), moves: kind.StartsWith("moving"));
    }

    [Theory]
    [InlineData(true, 0, 0, true)]
    [InlineData(false, 0, 0, false)]
    [InlineData(false, 1, 0, true)]
    [InlineData(true, 0, 1, false)]
    [InlineData(true, 1, 1, false)]
    public void A_single_collider_may_differ_from_the_table(bool table, uint alsoMeets, uint neverMeets, bool expected)
    {
        _world.Layers[0, EnemyLayer] = table;
        _world.Add(Shape.Sphere(1), At(0), isTrigger: true);
        var enemy = _world.Add(Shape.Sphere(1), At(0), EnemyLayer, moves: true);
        // The numbers are layer masks, and 1 is the bit of layer 0, where the zone is. In the last
        // row both masks name it, and neverMeets wins.
        _world.SetExceptions(enemy, alsoMeets, neverMeets);

        Assert.Equal(expected ? 1 : 0, Step().Length);
    }

    [Fact]
    public void Exits_come_first_then_entries_then_stays_each_in_order_of_creation()
    {
        var removed = _world.Add(Shape.Sphere(1), At(0));
        var zone = _world.Add(Shape.Sphere(1), At(0), isTrigger: true);
        var leaving = _world.Add(Shape.Sphere(1), At(0), moves: true);
        var staying = _world.Add(Shape.Sphere(1), At(0), moves: true);
        // Frees a place before alsoLeaving is added, so creation order and the order of reused
        // places can differ.
        _world.Remove(removed);
        var alsoLeaving = _world.Add(Shape.Sphere(1), At(0), moves: true);
        var entering = _world.Add(Shape.Sphere(1), At(9), moves: true);
        Step();

        // Moved in another order than they were created, so the order of these calls cannot pass
        // for the expected one.
        _world.Move(alsoLeaving, At(9));
        _world.Move(leaving, At(9));
        _world.Move(entering, At(0));

        Assert.Equal(
            [
                new Touch(zone, leaving, TouchPhase.Exit),
                new Touch(zone, alsoLeaving, TouchPhase.Exit),
                new Touch(zone, entering, TouchPhase.Enter),
                new Touch(zone, staying, TouchPhase.Stay),
            ],
            Step());
    }

    [Fact]
    public void Nothing_is_told_while_the_game_stands_still()
    {
        _world.Add(Shape.Sphere(1), At(0), isTrigger: true, moves: true);
        _world.Add(Shape.Sphere(1), At(0));
        // Leaves an entry in the list, which the step of zero length then has to clear.
        Step();

        _world.Step(0);

        Assert.Equal(0, _world.TriggerTouches.Length);
    }

    private static void Restart(CollisionWorld world, ColliderId collider)
    {
        // No step lies between the two calls, so the world has to remember that the collider was
        // off.
        world.SetActive(collider, false);
        world.SetActive(collider, true);
    }

    private Touch[] Step()
    {
        _world.Step(StepClock.StepTime);
        // The copy stays valid when a later step changes the world's own list.
        return _world.TriggerTouches.ToArray();
    }
}
