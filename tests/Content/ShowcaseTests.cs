/*
 * Opens each showcase by name in a fresh stage, lets it run and checks that a gathered frame is
 * not empty; the crowd is also held to its counts of agents, pickups and particles, and to a wall
 * that stops the hero.
 */
using Grimhold.Content;
using Grimhold.Content.Art;

namespace Grimhold.Tests;

public sealed class ShowcaseTests
{
    public static TheoryData<string> Names => [.. Showcases.All.Keys];

    [Theory]
    [MemberData(nameof(Names))]
    public void Every_showcase_runs_and_shows_something(string name)
    {
        using var stage = Stage.Start();
        Showcases.Open(name);
        stage.Run(0.5);

        var frame = new Frame();
        frame.Gather(QualityLevel.High);

        Assert.True(frame.Models.Count + frame.WorldQuads.Count + frame.CanvasQuads.Count > 0);
    }

    [Fact]
    public void The_crowd_is_as_busy_as_the_budget_says_and_its_walls_hold_the_hero()
    {
        using var stage = Stage.Start();
        Showcases.Open("crowd");
        stage.Run(3);

        Assert.Equal(60, Scenes.FindAll<NavAgent>().Count(agent => agent.HasPath));
        Assert.Equal(150, Scenes.FindAll<PickupRenderer>().Count);
        Assert.True(Scenes.FindAll<Effect>().Sum(effect => effect.Count) >= 295);

        // The key is not released, so the hero pushes on for the whole run and has to be stopped
        // within the range below.
        Input.Inject(InputEvent.KeyDown(Key.S));
        stage.Run(3);
        Assert.InRange(Scenes.Find<Body>()!.Transform.Position.Z, -7.5f, -6.5f);
    }
}
