/*
 * Checks that a duplicate of a long-lived service removes itself before it starts, and that a
 * restart, a change of world and a reload leave no subscription of a destroyed object behind. The
 * second test reads this from the log, where such a leftover shows as "dead subscriber".
 */
namespace Grimhold.Tests;

public sealed class SurvivorTests
{
    [Fact]
    public void A_second_copy_of_a_surviving_service_vanishes_unstarted_and_leaves_the_first_in_charge()
    {
        using var stage = TestGame.Boot();
        var first = NotificationsController.Instance;

        var second = new SceneObject("Second").Add<NotificationsController>();
        stage.Step(2);

        Assert.Equal((false, false), (second.IsAlive(), second.HasStarted));
        Assert.True(first.IsAlive());
        Assert.Same(first, NotificationsController.Instance);
    }

    [Fact]
    public void Nobody_listens_on_after_a_restart_another_world_or_a_reload()
    {
        using var stage = Enter();
        App.IsDevelopment = true;

        stage.Run(5);
        stage.RestartWorld();
        stage.GoToWorld(2);
        stage.Await(ApplicationState.ReloadGameAsync());
        stage.RunUntilInCoreScene();

        Assert.Empty(stage.Lines.Select(line => line.Text).Where(text => text.Contains("dead subscriber")).Distinct());
    }
}
