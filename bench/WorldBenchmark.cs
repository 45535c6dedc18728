/*
 * Measures the longest frame while a room opens, as a median over the rooms, and the time to move
 * to world 2. Both use the same stage, with the player protected throughout.
 */
using System.Diagnostics;
using Grimhold.Tests;

namespace Grimhold.Bench;

/// <summary>What the player waits for in a world: a room that opens, and the step to the next world.</summary>
public sealed class WorldBenchmark : IBenchmark
{
    private const int BuildUpFrames = 150;

    public IEnumerable<Figure> Measure()
    {
        using var stage = WorldPlay.Enter();
        PlayerHealth.instance.Protect(this);
        var closed = WorldPlay.Current.rooms.roomsArray.Skip(1);
        // The array forces all rooms to be opened here, before the move to another world. Of 8
        // sorted values the median taken is the fifth.
        var openings = closed.Select(room => LongestFrameOfOpening(stage, room)).Order().ToArray();

        return
        [
            new("a room opens: its longest frame", openings[openings.Length / 2], "ms", 8),
            new("building and entering a new world: work", MillisecondsOf(() => stage.GoToWorld(2)), "ms", 500),
        ];
    }

    /// <summary>
    /// The call that opens the room counts on top of the slowest of the 150 frames after it, as if
    /// both fell into one.
    /// </summary>
    private static double LongestFrameOfOpening(Stage stage, Room room) =>
        MillisecondsOf(room.OpenRoom) + Enumerable.Range(0, BuildUpFrames).Max(_ => MillisecondsOf(() => stage.Step()));

    private static double MillisecondsOf(Action call)
    {
        var start = Stopwatch.GetTimestamp();
        call();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
