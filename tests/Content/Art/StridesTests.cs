/*
 * Measures how far an enemy travels in one pass of its Walk state, by pushing it forward at a
 * fixed speed until the state's time reaches 5 and dividing the distance by 5.
 */
using Grimhold.Content.Art;

namespace Grimhold.Tests;

public sealed class StridesTests
{
    [Theory]
    [InlineData("shambler", 1, 0.8f, 1.4f)]
    [InlineData("shambler", 4, 1.3f, 2)]
    [InlineData("headmaster", 3.3f, 2.8f, 4)]
    public void Two_steps_cover_what_the_legs_can_reach(string key, float speed, float least, float most)
    {
        using var stage = Stage.Start();
        var template = Bodies.Enemy(key);
        Bodies.AddStrides(template, key);
        var animator = template.Require<Animator>().Copy();
        animator.Play("Walk");

        while (animator.Current().Time < 5)
        {
            // At speed 1 a step adds 1/60, so a result of 0.8 to 1.4 means that one pass lasts
            // about 48 to 84 steps.
            animator.Transform.Position += Vector3.UnitZ * speed / 60;
            stage.Step();
        }

        Assert.InRange(animator.Transform.Position.Z / 5, least, most);
    }
}
