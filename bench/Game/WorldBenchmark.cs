/*
 * Measures two waits in a world: the longest frame while a room opens, as a median over the rooms,
 * and the move to world 2. Both use one stage, and the rooms come first because the move leaves
 * their world.
 */
using Grimhold.Content;
using Grimhold.Tests;

namespace Grimhold.Bench;

/// <summary>What the player waits for in a world: a room that opens, and the step to the next world.</summary>
public sealed class WorldBenchmark : IBenchmark
{
    private const int BuildUpFrames = 150;

    public Subject Subject => Subject.Game;

    public IEnumerable<Figure> Measure()
    {
        // Waiting here keeps the warm-up out of both figures.
        GrimholdGame.WarmUp().Wait();
        using var stage = WorldPlay.Enter();
        PlayerHealth.instance.Protect(this);

        var closed = WorldPlay.Current.rooms.roomsArray.Skip(1);
        // The query is lazy; the median runs through it here, so the rooms open one after another
        // before the world changes.
        var opening = Meter.Median(closed.Select(room => LongestFrameOfOpening(stage, room)));
        var entering = Meter.MillisecondsOf(() => stage.GoToWorld(2));

        return
        [
            new("a room opens: its longest frame, median of a world's rooms", opening, "ms", 8),
            new("building and entering a new world: work", entering, "ms", 500),
        ];
    }

    /// <summary>
    /// The opening call is added to the slowest of the 150 frames after it: 2 ms and 5 ms give 7
    /// ms.
    /// </summary>
    private static double LongestFrameOfOpening(Stage stage, Room room) =>
        Meter.MillisecondsOf(room.OpenRoom)
        + Enumerable.Range(0, BuildUpFrames).Max(_ => Meter.MillisecondsOf(() => stage.Step()));
}
