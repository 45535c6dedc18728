/*
 * Lets crowds of agents loose in a RoomWorld, most of them after one shared ChaseTarget, and
 * checks that they arrive, spread out and allocate nothing. The agents under test are kept in
 * _agents, and Run looks at them after each frame: they must be on the surface and must not have
 * jumped. So a test that uses Run has these checks built in and asserts just the state at its end.
 */
using Grimhold.Engine.Wayfinding;

namespace Grimhold.Tests;

public sealed class CrowdTests
{
    private const float FrameTime = 1 / 60f;

    private readonly RoomWorld _world = new();
    private readonly Surface _surface;
    private readonly ChaseTarget _target;
    private readonly List<Agent> _agents = [];

    public CrowdTests()
    {
        _surface = _world.Surface;
        // Home and RandomPlace search the surface, which is empty until this first step.
        _surface.Step(0);
        _target = _surface.AddTarget(_world.Home);
    }

    [Fact]
    public void Chasers_need_no_longer_than_their_way_takes()
    {
        AddChasers(12);
        Run(seconds: 0.5f);
        var longest = _agents.Max(agent => agent.RemainingDistance / agent.Speed);

        // The time is that of the slowest way at full speed, with a tenth and one second to spare
        // for crowding at doors.
        Run(longest * 1.1f + 1);

        Assert.All(_agents, agent => Assert.InRange(agent.RemainingDistance, 0, 3));
    }

    [Fact]
    public void Two_hundred_chasers_get_through_all_doors_and_stand_side_by_side()
    {
        AddChasers(200);

        Run(seconds: 100);

        Assert.All(_agents, agent => Assert.InRange(Vector3.Distance(agent.Position, _target.Position), 0, 12));
        // They are 0.8 m wide. Only where the press is greatest do a few overlap by more than a quarter.
        Assert.InRange(_agents.Count(agent => DistanceToNextOf(agent) < 0.6f), 0, 20);
    }

    [Fact]
    public void A_room_opens_during_a_chase_and_nobody_freezes_jumps_or_leaves_the_surface()
    {
        AddChasers(60);
        Run(seconds: 3);

        _world.OpenRoom();
        _target.Position = _world.ClosedRoom;
        Run(seconds: 60);

        Assert.All(_agents, agent => Assert.InRange(Vector3.Distance(agent.Position, _world.ClosedRoom), 0, 8));
    }

    [Fact]
    public void Latecomers_get_a_way_though_the_target_stands_still()
    {
        // This chaser stands on the target, so the chase is already running, with a way of no
        // length, when the others join from afar. It is not in _agents, so Run does not check it.
        _surface.AddAgent(_target.Position).Chase(_target);
        Run(seconds: 1);

        AddChasers(20);
        Run(seconds: 1);

        Assert.All(_agents, agent => Assert.True(float.IsFinite(agent.RemainingDistance)));
    }

    [Fact]
    public void All_who_have_a_goal_of_their_own_get_their_way_in_turn()
    {
        for (var i = 0; i < 100; i++)
        {
            var agent = _surface.AddAgent(_world.RandomPlace());
            agent.SetDestination(_world.RandomPlace());
            _agents.Add(agent);
        }

        // Ways for separate goals may take several frames to be found; 100 agents have 240 frames
        // for it.
        Run(seconds: 4);
        Assert.All(_agents, agent => Assert.True(float.IsFinite(agent.RemainingDistance)));
        Run(seconds: 80);
        Assert.All(_agents, agent => Assert.InRange(agent.RemainingDistance, 0, 3));
    }

    [Fact]
    public void A_chase_allocates_nothing_even_while_a_room_opens()
    {
        AddChasers(200);
        Run(seconds: 3);
        _world.OpenRoom();
        _target.Position = _world.ClosedRoom;

        // The surface is stepped directly here, since Run makes lists of places that would be
        // counted as garbage. The room is opened before the count for the same reason.
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 300; i++) _surface.Step(FrameTime);

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    private float DistanceToNextOf(Agent agent) =>
        _agents.Where(other => other != agent).Min(other => Vector3.Distance(other.Position, agent.Position));

    private void AddChasers(int count)
    {
        for (var i = 0; i < count; i++)
        {
            var agent = _surface.AddAgent(_world.RandomPlace());
            // The speeds go 3.5, 3.75, 4, 4.25, 4.5 and start over, so faster agents come up
            // behind slower ones.
            agent.Speed = 3.5f + i % 5 * 0.25f;
            agent.Chase(_target);
            _agents.Add(agent);
        }
    }

    private void Run(float seconds)
    {
        for (var i = 0; i < seconds / FrameTime; i++)
        {
            var before = _agents.ConvertAll(agent => agent.Position);
            _surface.Step(FrameTime);
            foreach (var (agent, place) in _agents.Zip(before))
            {
                Assert.True(agent.IsOnSurface);
                // At the top speed of 4.5 a frame covers 0.075, so 0.5 leaves room for being
                // pushed and still catches a jump.
                AssertNear(agent.Position, place, 0.5f);
            }
        }
    }
}
