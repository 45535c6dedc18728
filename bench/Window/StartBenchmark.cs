namespace Grimhold.Bench;

/// <summary>From the start of the process, with an empty user folder.</summary>
public sealed class StartBenchmark : IBenchmark
{
    private const double Budget = 3;

    public Subject Subject => Subject.Window;

    public int Runs => 3;

    public IEnumerable<Figure> Measure()
    {
        var start = RealProgram.Play(seconds: 4);
        var steerable = start.GetValueOrDefault("seconds until the hero can be steered", double.PositiveInfinity);
        return
        [
            new("the first start: until the first picture", start["seconds to the first picture"], "s", Budget),
            new("the first start: until the hero can be steered", steerable, "s", Budget),
        ];
    }
}
