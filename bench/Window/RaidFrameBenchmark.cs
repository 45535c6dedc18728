namespace Grimhold.Bench;

/// <summary>Frames of a raid on the largest and fullest base, from the input to the picture on the screen.</summary>
public sealed class RaidFrameBenchmark : IBenchmark
{
    public Subject Subject => Subject.Window;

    public IEnumerable<Figure> Measure()
    {
        var raid = RealProgram.Play(seconds: 18, "--raid");
        return
        [
            new("a raid on the fullest base: a frame", raid["median frame in ms"], "ms", Figure.Frame),
            new("  garbage of a frame under fire", raid["median garbage of a frame in bytes"], "B", 1024),
        ];
    }
}
