/*
 * Feeds frame times to a StepClock and compares the number of physics steps it returns for each
 * frame.
 */
using Grimhold.Engine.Collision;

namespace Grimhold.Tests;

public sealed class StepClockTests
{
    [Theory]
    [InlineData("uneven frames at full speed", new[] { 16.2f, 17.1f, 16.9f, 16.4f, 16.8f }, new[] { 1, 1, 1, 1, 1 })]
    [InlineData("slow motion", new[] { 4.167f, 4.167f, 4.167f, 4.167f, 4.167f }, new[] { 0, 0, 0, 1, 0 })]
    [InlineData("a pause", new[] { 12f, 0f, 0f, 12f }, new[] { 1, 0, 0, 1 })]
    [InlineData("a long frame", new[] { 100f, 16.7f }, new[] { 6, 1 })]
    public void Steps_follow_game_time(string name, float[] milliseconds, int[] expected)
    {
        var clock = new StepClock();

        // The clock keeps state between frames, so this lazy sequence must be read once only, as
        // the join below does.
        var steps = milliseconds.Select(frame => clock.StepsFor(frame / 1000));

        Assert.Equal((name, string.Join(' ', expected)), (name, string.Join(' ', steps)));
    }
}
