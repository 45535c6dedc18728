namespace Grimhold.Bench;

/// <summary>Frames of a raid on the largest and fullest base, from the input to the picture on the screen.</summary>
public sealed class RaidFrameBenchmark : IBenchmark
{
    public Subject Subject => Subject.Window;

    public IEnumerable<Figure> Measure()
    {
        var frame = RealProgram.Play(seconds: 18, "--raid")["median frame in ms"];
        return [new("a raid on the fullest base: a frame", frame, "ms", Figure.Frame)];
    }
}
