/*
 * Tests navigation inside a running scene, where floors and obstacles are scene objects, a
 * NavSurface on the World object makes the walkable surface from them, and NavAgent components
 * walk on it. A test lays out its scenery, steps the stage so that the surface is built, then sets
 * goals or changes the scene and steps on. Queries such as TryNearest are static and find nothing
 * before the first build, so the order of these steps matters.
 */
using static Grimhold.Tests.Scenery;

namespace Grimhold.Tests;

public sealed class NavigationTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();
    /// <summary>
    /// Initialisers run from top to bottom, so the stage is started before the surface is made.
    /// </summary>
    private readonly NavSurface _surface = Thing("World", Vector3.Zero).Add<NavSurface>();

    private SceneObject World => _surface.Object;

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void The_surface_answers_empty_at_first_and_holds_the_floor_once_ready()
    {
        Floor(10, parent: World);
        var above = new Vector3(1, 2, 1);
        Assert.False(NavSurface.TryNearest(above, 5, out var unchanged) || _surface.IsReady);
        Assert.Equal(above, unchanged);

        _stage.RunUntil(() => _surface.IsReady, 1);
        Assert.True(NavSurface.TryNearest(above, 5, out var nearest));
        AssertNear(new Vector3(1, 0, 1), nearest, 0.03f);
    }

    /// <summary>
    /// Yaw 45 lays the 12 long plank along x = z: (3, 3) is 4.24 from its middle and on it, while
    /// (3, -3) is 4.24 to the side, where the half width is 1.5. A pitch of -20 moves a point 3
    /// along the plank by 3 * tan 20° = 1.09. The other 0.03 in both tilted rows fits a 1 thick
    /// plank that turns about its middle: 0.5 / cos 20° - 0.5.
    /// </summary>
    [Theory]
    [InlineData(0, 45, 3, 3, 0f)]
    [InlineData(0, 45, 3, -3, null)]
    [InlineData(-20, 0, 0, 3, 1.12f)]
    [InlineData(-20, 90, -3, 0, -1.06f)]
    public void Floors_may_be_turned_and_tilted(float pitch, float yaw, float x, float z, float? height)
    {
        var plank = Floor(1, parent: World);
        plank.Size = new Vector3(3, 1, 12);
        plank.Transform.Rotation = Quaternion.Euler(pitch, yaw, 0);
        _stage.Step(2);

        var place = new Vector3(x, height ?? 0, z);
        Assert.Equal(height is not null, NavSurface.TryNearest(place, 0.03f, out _));
    }

    [Fact]
    public void An_agent_walks_around_an_obstacle_faces_its_way_and_stops_on_its_goal()
    {
        Floor(20, parent: World);
        Obstacle(Vector3.Zero, new Vector3(1, 1, 8));
        var agent = Agent(new Vector3(-5, 0, 0));
        _stage.Step(2);

        Assert.False(agent.SetDestination(new Vector3(15, 0, 0)));
        Assert.True(agent.SetDestination(new Vector3(5, 0, 0)));
        Assert.True(agent.IsSeeking);
        _stage.Step(60);
        // The way bends around the wall's end at about (±0.9, 4.4), half the wall plus 0.4 of
        // clearance, and measures some 13.8 where the straight line has 10.
        Assert.InRange(agent.RemainingDistance, 9, 12);
        Assert.True(agent.Transform.Forward.AngleTo(agent.Velocity) < 15);

        _stage.Step(300);
        AssertNear(new Vector3(5, 0, 0), agent.Transform.Position, 0.08f);
        Assert.True(agent.Velocity.Length() < 0.01f);
    }

    [Fact]
    public void An_agent_stays_where_it_is_put_and_goes_on_when_it_is_back_on_the_surface()
    {
        Floor(20, parent: World);
        var agent = Agent(Vector3.Zero);
        agent.StoppingDistance = 2;
        agent.Chase(Thing("Hero", new Vector3(8, 0, 0)).Transform);
        _stage.Step(10);

        agent.Transform.Position = new Vector3(-12, 0, 0);
        _stage.Step(10);
        Assert.Equal((new Vector3(-12, 0, 0), false), (agent.Transform.Position, agent.IsOnSurface));

        // The floor ends at x = -10, so this has to find the surface about 2 away and put the
        // agent there. Its chase was never ended, so it walks on and stops some 2 short of the
        // hero at 8.
        Assert.True(agent.Warp(agent.Transform.Position));
        _stage.Step(360);
        Assert.InRange(agent.Transform.Position.X, 6, 6.6f);
    }

    [Fact]
    public void An_obstacle_cuts_only_while_it_rests_and_puts_aside_whom_it_catches()
    {
        Floor(20, parent: World);
        var crate = Obstacle(new Vector3(-6, 0, 0), new Vector3(2));
        var agent = Agent(new Vector3(0, 0, 0.5f));
        _stage.Step(2);

        crate.Transform.TweenX(0, 1).SetEase(Ease.Linear);
        _stage.Step(30);
        Assert.True(NavSurface.Contains(new Vector3(-6, 0, 0)) && NavSurface.Contains(crate.Transform.Position));

        _stage.Step(35);
        Assert.True(agent.IsOnSurface);
        // The crate reaches 1 from its middle and keeps agents 0.4 off, so a cell is free from 1.4
        // on. With cells of 0.25 the middle at 1.375 is too near and the one at 1.625 is free.
        // That cell begins at 1.5, the nearest place to stand.
        AssertNear(new Vector3(0, 0, 1.5f), agent.Transform.Position, 0.03f);
    }

    [Fact]
    public void Chasers_go_on_when_floor_appears_beyond_the_known_world()
    {
        Floor(20, parent: World);
        var agent = Agent(Vector3.Zero);
        agent.Chase(Thing("Hero", new Vector3(25, 0, 0)).Transform);
        _stage.Step(10);

        // This floor spans x = 10 to 30 and is not put under World, yet the surface has to take it
        // in and the running chase has to notice.
        Floor(20, x: 20);
        _stage.Step(600);
        AssertNear(new Vector3(25, 0, 0), agent.Transform.Position, 0.2f);
    }

    [Fact]
    public void While_a_room_builds_itself_up_no_chaser_jumps_or_leaves_the_surface_and_no_frame_allocates()
    {
        Floor(40, parent: World);
        var door = Obstacle(new Vector3(20, 0, 0), new Vector3(1, 2, 40));
        var room = Floor(40, x: 40, World).Object;
        Obstacle(new Vector3(26, 0, 0), new Vector3(2)).Object.SetParent(room);
        room.SetActive(false);
        var hero = Thing("Hero", new Vector3(18, 0, 0)).Transform;
        var agents = Enumerable.Range(0, 200).Select(i => Agent(new Vector3(i / 20 - 18, 0, i % 20 - 10))).ToArray();
        foreach (var agent in agents) agent.Chase(hero);
        _stage.Step(60);

        door.Object.SetActive(false);
        room.Transform.LocalScale = Vector3.Zero;
        room.SetActive(true);
        room.Transform.TweenScale(1, 0.5f);
        hero.TweenX(50, 4).SetDelay(0.5f);
        // One frame passes before the count begins, so that what the switch itself allocates is
        // left out.
        _stage.Step(1);

        var places = agents.Select(agent => agent.Transform.Position).ToArray();
        // The tuple is filled from left to right, so the byte count is read last, after the array
        // of places is made. The loop below uses plain indexing and that one array, as its own
        // garbage would be counted too.
        var (longestStep, strays, bytesBefore) = (0f, 0, GC.GetAllocatedBytesForCurrentThread());
        for (var frame = 0; frame < 1200; frame++)
        {
            _stage.Step(1);
            for (var i = 0; i < agents.Length; i++)
            {
                longestStep = MathF.Max(longestStep, Vector3.Distance(places[i], agents[i].Transform.Position));
                places[i] = agents[i].Transform.Position;
                if (!agents[i].IsOnSurface) strays++;
            }
        }

        Assert.Equal((0, 0), (GC.GetAllocatedBytesForCurrentThread() - bytesBefore, strays));
        Assert.InRange(longestStep, 0, 0.3f);
        Assert.All(places, place => Assert.InRange(place.X, 30, 60));
    }

    [Fact]
    public void An_agent_is_as_fast_in_long_frames_as_in_short_ones()
    {
        Floor(30, parent: World);
        var agent = Thing("Runner", new Vector3(-12, 0, 0)).Add(new NavAgent { Speed = 6 });
        _stage.RunUntil(() => agent.SetDestination(new Vector3(12, 0, 0)));
        _stage.Run(1);
        // The agent has gained its speed by now. Ten frames of 0.1 make one second, so 6 units,
        // and the goal lies 24 from the start, too far for braking to matter.
        var start = agent.Transform.Position.X;

        _stage.Step(10, dt: 0.1);

        Assert.Equal(6, agent.Transform.Position.X - start, 0.2f);
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(1, 0)]
    public void Where_floors_overlap_the_higher_one_counts(float firstHeight, float secondHeight)
    {
        Floor(10, parent: World).Transform.Position += Vector3.Up * firstHeight;
        Floor(10, parent: World).Transform.Position += Vector3.Up * secondHeight;
        _stage.RunUntil(() => _surface.IsReady, 1);

        // The point asked for lies right on the lower floor, yet the answer is 1 higher. The lower
        // floor is no part of the surface there, whichever was laid first.
        Assert.True(NavSurface.TryNearest(Vector3.Zero, 5, out var nearest));
        AssertNear(Vector3.Up, nearest, 0.03f);
    }

    [Fact]
    public void An_agent_whose_floor_leaves_is_not_put_on_the_floor_beside_it()
    {
        Floor(4, parent: World);
        var ferry = Floor(4, x: 4, parent: World);
        var agent = Thing("Passenger", new Vector3(4, 0, 0)).Add<NavAgent>();
        _stage.RunUntil(() => agent.IsOnSurface, 1);

        // The ferry covers x = 2 to 6, so the floor that remains ends 2 away. An obstacle pushes
        // an agent aside, but one whose floor is gone keeps its place.
        ferry.Object.SetActive(false);
        _stage.Step(5);

        Assert.Equal((false, new Vector3(4, 0, 0)), (agent.IsOnSurface, agent.Transform.Position));
    }

    [Theory]
    [InlineData("quarry")]
    [InlineData("agent")]
    [InlineData("obstacle")]
    [InlineData("floor")]
    [InlineData("speed")]
    public void One_value_that_is_not_a_number_stops_neither_the_frame_nor_the_other_agents(string what)
    {
        Floor(20, parent: World);
        var goal = Thing("Goal", new Vector3(5, 0, 0)).Transform;
        // The other agent starts one unit ahead on the same line, so its broken values sit right
        // beside the sound one.
        var (sound, other) = (Chaser(-5, goal), Chaser(-4, Thing("Quarry", Vector3.Forward * 5).Transform));
        var broken = what switch
        {
            "quarry" => Scenes.Active.Objects.Single(thing => thing.Name == "Quarry"),
            "agent" => other.Object,
            "obstacle" => Thing("Crate", Vector3.Forward * -5).Add<NavObstacle>().Object,
            "floor" => Floor(4, x: 12, parent: World).Object,
            _ => null,
        };
        _stage.Step(10);

        if (broken is null) other.Speed = float.NaN;
        else broken.Transform.Position = Vector3.NaN;

        _stage.RunUntil(() => Vector3.Distance(sound.Transform.Position, goal.Position) < 1);

        static NavAgent Chaser(float x, Transform quarry)
        {
            var agent = Thing("Chaser", new Vector3(x, 0, 0)).Add<NavAgent>();
            agent.Chase(quarry);
            return agent;
        }
    }

    private static NavAgent Agent(Vector3 position) => Thing("Agent", position).Add<NavAgent>();

    private NavObstacle Obstacle(Vector3 position, Vector3 size)
    {
        var obstacle = Thing("Obstacle", position, parent: World).Add<NavObstacle>();
        obstacle.Size = size;
        return obstacle;
    }
}
