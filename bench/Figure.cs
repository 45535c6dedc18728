namespace Grimhold.Bench;

/// <summary>One row of the table: what was measured, and the most that it may be.</summary>
public sealed record Figure(string Name, double Value, string Unit, double Budget)
{
    /// <summary>Set for figures where more is better: the budget is then the least that it may be.</summary>
    public bool AtLeast { get; init; }

    public bool IsMet => AtLeast ? Value >= Budget : Value <= Budget;
}

/// <summary>A group of measurements. Every class that implements this is found and run.</summary>
public interface IBenchmark
{
    IEnumerable<Figure> Measure();
}
