namespace Grimhold.Bench;

/// <summary>The parts of the table, in their order. Each has a folder.</summary>
public enum Subject
{
    /// <summary>The real program on a virtual screen.</summary>
    Window,

    /// <summary>The real game on a stage, without drawing.</summary>
    Game,

    /// <summary>The engine alone, in scenes made for the purpose.</summary>
    Engine,
}

/// <summary>A group of measurements. Every class that implements this is found and run.</summary>
public interface IBenchmark
{
    Subject Subject { get; }

    /// <summary>How often it is measured. The table shows the median of each figure.</summary>
    int Runs => 1;

    IEnumerable<Figure> Measure();
}
