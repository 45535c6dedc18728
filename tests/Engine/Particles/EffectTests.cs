/*
 * Runs particle effects, flights to an attractor, shared effects and trails on a stage that the
 * tests advance by hand, in steps or in seconds. xUnit builds a new instance for each case, so
 * stage and room start fresh and disposing ends the stage. The effects vary one emission, a burst
 * of three that lives for one second, and the tests compare particle counts or positions before
 * and after that life has passed.
 */
namespace Grimhold.Tests;

public sealed class EffectTests : IDisposable
{
    private static readonly Emission Still = new() { Burst = 3, Life = 1 };

    private readonly Stage _stage = Stage.Start();
    private readonly SceneObject _room = new("Room");

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void Stop_reaches_the_effects_below_and_lets_living_particles_finish()
    {
        // The second emission goes to the first child. At 20 a second it makes 10 particles in
        // 0.51 seconds. At 0.81 none of them is a second old yet, at 1.61 even the youngest, born
        // near 0.5, is gone.
        var effect = _room.AddEffect("Fire", Still, Still with { Burst = 0, Rate = 20 });
        var below = effect.Object.ChildAt(0).Require<Effect>();

        effect.Play();
        Assert.Equal(3, effect.Count);
        _stage.Run(0.51);
        effect.Stop();
        _stage.Run(0.3);
        Assert.Equal((false, 10), (below.IsEmitting, below.Count));

        _stage.Run(0.8);
        Assert.Equal((0, 0), (effect.Count, below.Count));
    }

    [Fact]
    public void An_effect_that_is_moved_and_played_again_leaves_its_particles_where_they_are()
    {
        var effect = _room.AddEffect("Hit", Still with { Burst = 1 });

        effect.Play();
        effect.Transform.Position = new Vector3(5, 0, 0);
        effect.Play();
        _stage.Step(2);

        Assert.Equal([0f, 5f], effect.Particles.ToArray().Select(particle => particle.Position.X));
    }

    [Theory]
    [InlineData(false, 3)]
    [InlineData(true, 0)]
    public void Only_effects_in_real_time_go_on_in_a_pause(bool inRealTime, int left)
    {
        var effect = _room.AddEffect("Hit", Still);
        effect.InRealTime = inRealTime;

        Time.Pause(this);
        effect.Play();
        // Two seconds are twice the life, so three particles left mean that the effect has not
        // aged at all.
        _stage.Run(2);

        Assert.Equal(left, effect.Count);
    }

    [Fact]
    public void Particles_reach_an_attractor_that_moves_and_each_arrival_is_told_before_the_end()
    {
        var effect = _room.AddEffect("Coins", Still with { Speed = 4 });
        var purse = _room.AddChild("Purse", new Vector3(10, 0, 0)).Add<Attractor>();
        // Starting at -1 tells a flight that never ended from one that ended before its first
        // arrival.
        var (arrivals, arrivalsAtEnd) = (0, -1);
        purse.OnArrived.Add(() => arrivals++);

        purse.Fly(effect, 5, () => arrivalsAtEnd = arrivals);
        _stage.Step(30);
        purse.Transform.Position = new Vector3(0, 10, 0);
        _stage.Step(29);
        Assert.InRange(Vector3.Distance(effect.Particles[0].Position, purse.Transform.Position), 0, 1);

        _stage.Step(2);
        Assert.Equal(5, arrivalsAtEnd);
    }

    [Theory]
    [InlineData("target destroyed")]
    [InlineData("effect destroyed")]
    [InlineData("effect cleared")]
    [InlineData("effect hidden before")]
    public void A_flight_ends_in_its_callback_once_whatever_happens(string mishap)
    {
        var effect = _room.AddEffect("Coins", Still);
        var purse = _room.AddChild("Purse").Add<Attractor>();
        var calls = 0;

        // This mishap comes before the flight begins, the others strike while it is under way.
        if (mishap == "effect hidden before") effect.Object.SetActive(false);
        purse.Fly(effect, 5, () => calls++);
        if (mishap == "target destroyed") purse.Object.Destroy();
        if (mishap == "effect destroyed") effect.Object.Destroy();
        if (mishap == "effect cleared") effect.Clear();
        _stage.Run(2);

        Assert.Equal(1, calls);
    }

    [Fact]
    public void Shared_effects_make_no_garbage_and_draw_nothing_from_the_dice_of_play()
    {
        Assets.Register("Hit", () => SceneObject.Template("Effects").AddEffect("Hit", Still, Still with { Speed = 3 }));

        // The first run may allocate, as it builds the shared effect.
        Assert.Equal(0, Garbage.Of(Shoot, warmUps: 1));
        // Two is the effect and its one child, so all shots came from a single instance.
        Assert.Equal(2, Scenes.FindAll<Effect>().Count(effect => effect.Count > 0));
        // The shared generator still gives the first number of seed 1, which holds only if nothing
        // has drawn from it.
        Assert.Equal(new Rng(1).Float(), Rng.Shared.Float());

        void Shoot()
        {
            for (var frame = 0; frame < 120; frame++)
            {
                SharedEffects.Play("Hit", new Vector3(frame, 0, 0));
                _stage.Step();
            }
        }
    }

    [Fact]
    public void A_trail_runs_out_when_it_stops_emitting_and_a_reused_one_begins_empty()
    {
        var trail = _room.Add(new Trail { Seconds = 0.5f });
        _stage.Step(20);
        Assert.True(trail.Count > 1);

        _room.Restart();
        Assert.Equal(0, trail.Count);

        _stage.Step(20);
        trail.IsEmitting = false;
        // Longer than the 0.5 seconds that a point of the trail lasts.
        _stage.Run(0.6);
        Assert.Equal(0, trail.Count);
    }
}
