namespace Grimhold.Bench;

/// <summary>From the start of the process, with an empty user folder and with a late game in it.</summary>
public sealed class StartBenchmark : IBenchmark
{
    private const double Budget = 3;

    public Subject Subject => Subject.Window;

    public int Runs => 3;

    public IEnumerable<Figure> Measure() =>
    [
        .. FiguresOf("the first start", RealProgram.Play(seconds: 4)),
        .. FiguresOf("a start with a late game", RealProgram.PlayLateGame(seconds: 4)),
    ];

    private static Figure[] FiguresOf(string name, Dictionary<string, double> start)
    {
        var steerable = start.GetValueOrDefault("seconds until the hero can be steered", double.PositiveInfinity);
        return
        [
            new($"{name}: until the first picture", start["seconds to the first picture"], "s", Budget),
            new($"{name}: until the hero can be steered", steerable, "s", Budget),
        ];
    }
}
