/*
 * Tests one Agent on a bare Surface, without a scene. The constructor lays a 40 by 40 floor with a
 * wall at its middle; what is added counts from the next Step, so the surface is stepped once,
 * with no time passing, before the agent comes. A test then sets a goal or changes the surface and
 * lets Run pass time in frames of 1/60 s.
 */
using Grimhold.Engine.Wayfinding;

namespace Grimhold.Tests;

public sealed class AgentTests
{
    private readonly Surface _surface = new(new Area(-20, -20, 20, 20));
    private readonly Agent _agent;

    public AgentTests()
    {
        _surface.Add(new FloorPatch(new Area(-20, -20, 20, 20)));
        _surface.Add(Obstacle.Box(Vector3.Zero, new(1, 1, 10)));
        _surface.Step(0);
        _agent = _surface.AddAgent(new(-5, 0, 0));
        _agent.StoppingDistance = 0.1f;
    }

    [Fact]
    public void It_walks_around_a_wall_to_its_goal()
    {
        Assert.True(_agent.SetDestination(new(5, 0, 0)));
        // The goal is taken at once, but the way is found in a later step, and until then the
        // distance is infinite.
        Assert.Equal(float.PositiveInfinity, _agent.RemainingDistance);

        Run(seconds: 0.1f);
        // Around the wall's end, at about (±0.9, 5.4), the way is some 15.4 long.
        Assert.InRange(_agent.RemainingDistance, 14, 16);

        Run(seconds: 5);
        AssertAt(new(5, 0, 0));
    }

    [Theory]
    [InlineData(0.7f, true)]
    [InlineData(0, false)]
    public void A_goal_off_the_surface_is_refused_but_a_near_one_is_corrected(float x, bool isTaken)
    {
        Assert.Equal(isTaken, _agent.SetDestination(new(x, 0, 0)));
        Assert.Equal(isTaken, _surface.Contains(_agent.Destination) && _agent.Destination != _agent.Position);
    }

    [Fact]
    public void It_stays_wherever_it_is_put_and_goes_on_from_the_surface()
    {
        _agent.SetDestination(new(-15, 0, 0));
        foreach (var place in new Vector3[] { new(-5, 3, 0), new(0, 0, 0), new(50, 0, 0) })
        {
            _agent.Position = place;
            Run(seconds: 1);
            Assert.Equal(place, _agent.Position);
            Assert.False(_agent.IsOnSurface);
        }

        _agent.Position = new(-10, 0, 5);
        Run(seconds: 3);
        AssertAt(new(-15, 0, 0));
    }

    [Fact]
    public void It_gets_out_from_under_a_new_obstacle()
    {
        _surface.Add(Obstacle.Capsule(_agent.Position, radius: 1));
        Run(seconds: 0.1f);

        Assert.True(_agent.IsOnSurface);
        // The middle of a free cell is at least 1 + 0.4 away, but its nearest corner may be 0.18
        // closer.
        Assert.InRange(Vector3.Distance(new(-5, 0, 0), _agent.Position), 1.2f, 2);
    }

    [Fact]
    public void It_finds_another_way_when_a_door_closes()
    {
        _agent.SetDestination(new(5, 0, 0));
        Run(seconds: 1);
        // The agent has chosen a side by now. The box covers 4 to 20 on that side, from the wall
        // to the floor's edge, so the other side is the way left.
        _surface.Add(Obstacle.Box(new(0, 0, _agent.Position.Z > 0 ? 12 : -12), new(1, 1, 16)));
        Run(seconds: 12);

        AssertAt(new(5, 0, 0));
    }

    [Fact]
    public void It_climbs_a_ramp_and_does_not_jump_from_its_end()
    {
        _surface.Add(new FloorPatch(new Area(-10, -10, -6, 0), RiseZ: 0.3f));
        _agent.Position = new(-8, 0, -12);

        Run(seconds: 0.1f);
        _agent.SetDestination(new(-8, 2.7f, -1));
        Run(seconds: 5);
        AssertAt(new(-8, 2.7f, -1));

        // The ramp ends at z = 0 with a height of 3. The goal lies just past that drop, so the
        // agent has to walk back down first.
        _agent.SetDestination(new(-8, 0, 2));
        Run(seconds: 3);
        Assert.InRange(_agent.Position.Y, 0, 1);
        Run(seconds: 7);
        AssertAt(new(-8, 0, 2));
    }

    private void Run(float seconds)
    {
        for (var i = 0; i < MathF.Round(seconds * 60); i++) _surface.Step(1 / 60f);
    }

    private void AssertAt(Vector3 expected) =>
        AssertNear(expected, _agent.Position, 0.2f);
}
