namespace Grimhold.Bench;

/// <summary>The scripted player through all worlds, drawn once a minute. The driver's memory counts too.</summary>
public sealed class MemoryBenchmark : IBenchmark
{
    private const int Minutes = 160;

    public Subject Subject => Subject.Window;

    public IEnumerable<Figure> Measure()
    {
        var end = RealProgram.Follow(folder => $"autoplay on; pictures {Minutes} 60 {folder}");
        return [new($"resident memory after {Minutes} minutes of play", end["resident memory in MB"], "MB", 350)];
    }
}
