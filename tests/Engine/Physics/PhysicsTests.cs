/*
 * Tests physics through scene objects: colliders, bodies and the notices that components receive.
 * Listener components write what they are told into one shared list, as a sentence with the
 * listener's object first and the other collider's object last, and the tests compare that list.
 * The stage runs the steps, while queries go straight to Physics and must be right even between
 * steps. HeroInZone builds the scene that several tests begin with.
 */
using static Grimhold.Tests.Scenery;

namespace Grimhold.Tests;

public sealed class PhysicsTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();
    private readonly List<string> _told = [];

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_zone_that_goes_off_and_on_causes_no_exit_and_one_new_entry()
    {
        var (_, zone) = HeroInZone();

        zone.Enabled = false;
        // Three steps with the zone off would give an exit time to appear; the list below has
        // none.
        _stage.Step(3);
        zone.Enabled = true;
        _stage.Step(3);
        // The body sits on Hero and its collider on the child Form. The body's object hears the
        // notice, but the zone is told of the collider.
        Assert.Equal(["Hero enters Zone", "Zone enters Form"], _told);
    }

    [Fact]
    public void Walking_out_is_told_to_the_zone_and_to_the_object_of_the_body()
    {
        var (hero, _) = HeroInZone();

        hero.Velocity = new Vector3(6, 0, 0);
        // Half a second at 6 carries the hero 3 to the side, out of a zone that reaches only 1
        // from its middle.
        _stage.Step(30);
        Assert.Equal(["Hero leaves Zone", "Zone leaves Form"], _told);
    }

    [Fact]
    public void Whoever_is_destroyed_by_a_notice_is_named_in_no_further_one()
    {
        var coin = Box("Coin", Vector3.Zero, Vector3.One, Layers.Loot);
        coin.IsTrigger = true;
        foreach (var name in (string[])["First", "Second"])
        {
            var collector = Figure(name, Vector3.Zero, Layers.Player).Object;
            // There is no floor here, so being moved by hand keeps the collectors from falling
            // away from the coin.
            collector.Add<Body>().IsMovedByHand = true;
            Listen(collector).Entered = other => other.Object.Destroy();
        }

        // The second step would bring out a notice that was merely late.
        _stage.Step(2);
        Assert.Equal(["First enters Coin"], _told);
    }

    [Fact]
    public void A_pause_takes_no_steps()
    {
        var (hero, _) = HeroInZone();
        Time.Pause(this);

        // Far outside the zone, so a single step would report an exit.
        hero.Transform.Position = new Vector3(5, 0, 0);
        _stage.Step(5);
        Assert.Empty(_told);
    }

    [Fact]
    public void A_bullet_that_starts_inside_a_wall_hits_the_enemy_in_front()
    {
        Box("Wall", new Vector3(0, 1, -0.6f), new Vector3(4, 2, 1), Layers.Wall);
        var enemy = Figure("Enemy", new Vector3(0, 0, 0.5f), Layers.Enemy);

        // The wall reaches from z = -1.1 to -0.1, so the cast starts inside it and passes over it.
        // The sphere's front ends at -0.7 + 0.85 + 0.1 = 0.25, just before the enemy's middle at
        // 0.5.
        Assert.True(Physics.SphereCast(new Vector3(0, 1, -0.7f), 0.1f, Vector3.Forward, 0.85f, out var hit));
        Assert.Same(enemy, hit.Collider);
        AssertNear(-Vector3.Forward, hit.Normal, 0.03f);
    }

    [Theory]
    [InlineData("nothing", 4.5f)]
    [InlineData("parent moved", 6.5f)]
    [InlineData("parent scaled", 9f)]
    [InlineData("resized", 4f)]
    [InlineData("other layer", null)]
    [InlineData("made a trigger", null)]
    [InlineData("parent hidden", null)]
    [InlineData("parent destroyed", null)]
    [InlineData("removed", null)]
    public void A_query_sees_each_change_at_once(string change, float? distance)
    {
        var room = Thing("Room", Vector3.Zero);
        var wall = Box("Wall", new Vector3(0, 0, 5), Vector3.One, Layers.Wall, room);
        // Lets the world take in the wall as it was. No step follows the change, so the query
        // itself must see it.
        _stage.Step(1);

        switch (change)
        {
            case "parent moved": room.Transform.Position = new Vector3(0, 0, 2); break;
            // Scaling doubles both place and size: the middle moves to 10 and the near face to 10
            // - 1 = 9.
            case "parent scaled": room.Transform.LocalScale = new Vector3(2); break;
            case "resized": wall.Size = new Vector3(2); break;
            case "other layer": wall.Object.Layer = Layers.Prop; break;
            case "made a trigger": wall.IsTrigger = true; break;
            case "parent hidden": room.SetActive(false); break;
            case "parent destroyed": room.Destroy(); break;
            case "removed": wall.Object.Remove(wall); break;
        }

        var walls = Layers.Mask(Layers.Wall);
        var isHit = Physics.Ray(Vector3.Zero, Vector3.Forward, 20, out var hit, walls, triggers: false);
        Assert.Equal(distance, isHit ? MathF.Round(hit.Distance, 2) : null);
    }

    [Fact]
    public void A_copy_has_the_form_of_its_original_and_is_found_after_it()
    {
        var original = Figure("Enemy", Vector3.Zero, Layers.Enemy);
        var copy = original.Object.Copy().Get<Collider>()!;
        // Room for three, so the count of two shows that nothing else was found.
        var found = new Collider[3];

        Assert.Equal(2, Physics.Overlap(Vector3.Up, 1, found));
        Assert.Equal([original, copy], found[..2]);
        Assert.Equal(original.Bounds, copy.Bounds);
    }

    [Fact]
    public void A_body_is_stopped_by_a_wall_and_carried_by_its_parent()
    {
        var ferry = Floor(10).Object;
        Listen(Box("Wall", new Vector3(3, 1, 0), new Vector3(1, 2, 4), Layers.Wall, ferry).Object);
        var hero = Figure("Hero", Vector3.Zero, Layers.Player, ferry).Object.Add<Body>();
        hero.Velocity = new Vector3(6, 0, 0);
        _stage.Step(60);
        // The hero would cover 6 in this time but is stopped on the way. Pressing on against the
        // wall must add no second notice.
        Assert.Equal(["Wall hits Hero"], _told);

        ferry.Transform.TweenZ(8, 1);
        // The tween takes one second, and the steps beyond 60 leave time for it to end.
        _stage.Step(70);
        // The wall's face is at 2.5, and the figure's radius of 0.4 leaves the hero at 2.1.
        AssertNear(new Vector3(2.1f, 0, 8), hero.Transform.Position, 0.03f);
    }

    [Fact]
    public void A_rock_tumbles_to_rest_with_its_object_unless_it_is_held()
    {
        Floor(20);
        var rock = Box("Rock", new Vector3(0, 3, 0), Vector3.One, Layers.Prop);
        // Shifts the form away from the object's origin, so the turning of the body has to be
        // carried over to a position that is not its middle.
        rock.Center = Vector3.Right;
        rock.Transform.Rotation = Quaternion.Euler(20, 0, 30);
        var body = rock.Object.Add<Body>();
        body.IsMovedByHand = true;
        _stage.Step(10);
        Assert.Equal(3, rock.Transform.Position.Y);

        body.IsMovedByHand = false;
        _stage.Step(300);
        // Measured at the middle of the bounds, because the object's origin lies beside the rock.
        // A cube of side 1 has its middle at 0.5 on any side.
        Assert.Equal(0.5f, rock.Bounds.Center.Y, 0.03f);
        Assert.Equal(Vector3.Zero, body.Velocity);
    }

    [Fact]
    public void Bounds_are_read_by_layer_and_without_triggers()
    {
        var room = Thing("Room", Vector3.Zero);
        Floor(10, parent: room);
        // Larger than the floor that counts, so the result would show if the trigger were
        // included; the wall does the same for the layer.
        Floor(30, parent: room).IsTrigger = true;
        Box("Wall", Vector3.Zero, new Vector3(20), Layers.Wall, room);

        Assert.Equal(new Vector3(10, 1, 10), Physics.BoundsOf(room, Layers.Mask(Layers.Floor))?.Size);
    }

    private (Body Hero, Collider Zone) HeroInZone()
    {
        Floor(20);
        var hero = Thing("Hero", Vector3.Zero).Add<Body>();
        Figure("Form", Vector3.Zero, Layers.Player, hero.Object);
        var zone = Box("Zone", Vector3.Up, new Vector3(2), Layers.Zone);
        zone.IsTrigger = true;
        // The first entry happens in these steps, before anyone listens, so the list is still
        // empty when a test begins.
        _stage.Step(5);

        Listen(hero.Object);
        Listen(zone.Object);
        return (hero, zone);
    }

    private Listener Listen(SceneObject listening)
    {
        var listener = listening.Add<Listener>();
        // Replaces the listener's own list with the shared one, which keeps the notices of several
        // listeners in the order they came.
        listener.Told = _told;
        return listener;
    }

    private sealed class Listener : SceneComponent
    {
        public List<string> Told = [];
        public Action<Collider>? Entered;

        protected override void OnTriggerEnter(Collider other)
        {
            Note("enters", other);
            // Called after the note is written, since the callback may destroy the other object.
            Entered?.Invoke(other);
        }

        protected override void OnTriggerExit(Collider other) => Note("leaves", other);

        protected override void OnCollisionEnter(Collider other) => Note("hits", other);

        private void Note(string what, Collider other) => Told.Add($"{Object.Name} {what} {other.Object.Name}");
    }
}
