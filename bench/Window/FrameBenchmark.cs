using Grimhold.Content;
using Grimhold.Debug;

namespace Grimhold.Bench;

/// <summary>Frames at the quality that a new player gets, from the input to the picture on the screen.</summary>
public sealed class FrameBenchmark : IBenchmark
{
    private const string MedianFrame = "median frame in ms";

    public Subject Subject => Subject.Window;

    public IEnumerable<Figure> Measure() =>
    [
        .. Enumerable.Range(Siege.GreenWorld, WorldPlan.Files.Length + 1).SelectMany(MeasureSiege),
        MeasureHub(),
        .. MeasureCrowd(),
        .. MeasureFirsts(),
    ];

    private static Figure[] MeasureSiege(int world)
    {
        var siege = RealProgram.Play(seconds: 18, "--siege", $"{world}");
        var scene = world == Siege.GreenWorld
            ? "a siege with 10 turrets, 4 helpers and a ferry"
            : $"a siege in world {world}, all rooms open";
        return
        [
            new($"{scene}: a frame", siege[MedianFrame], "ms", Figure.Frame),
            new($"{scene}: enemies in view", siege["median of the besiegers in view"], "", Siege.Crowd)
            {
                AtLeast = true,
            },
        ];
    }

    private static Figure MeasureHub() => new(
        "the hub, fully built and with full farms: a frame", RealProgram.Play(seconds: 10, "--hub")[MedianFrame],
        "ms", Figure.Frame);

    private static Figure[] MeasureCrowd()
    {
        const string scene = "a showcase of 60 enemies, 150 pickups, 300 particles";

        // A showcase has no settings, from which the game itself would take the quality.
        var crowd = RealProgram.Play(seconds: 10, "--scene", "crowd", "--quality", "medium");
        return
        [
            new($"{scene}: a frame", crowd[MedianFrame], "ms", Figure.Frame),
            new($"{scene}: garbage of a frame", crowd["mean garbage of a frame in bytes"], "B", 0),
        ];
    }

    /// <summary>The first enemy, shot, kill, pickup, deposit and save all fall into this time.</summary>
    private static Figure[] MeasureFirsts()
    {
        var longest = RealProgram.Play(seconds: 20, "--autoplay")["longest frame of play in ms"];
        return [new("a new player's first 20 seconds: the longest frame", longest, "ms", 50)];
    }
}
