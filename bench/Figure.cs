namespace Grimhold.Bench;

/// <summary>One row of the table: what was measured, and the most that it may be.</summary>
public sealed record Figure(string Name, double Value, string Unit, double Budget)
{
    /// <summary>Milliseconds of one frame in sixty a second.</summary>
    public const double Frame = 16.6;

    /// <summary>Bytes that a shot, a hit, a kill or a pickup may leave behind.</summary>
    public const double EventGarbage = 1024;

    /// <summary>Set for figures where more is better: the budget is then the least that it may be.</summary>
    public bool AtLeast { get; init; }

    public bool IsMet => AtLeast ? Value >= Budget : Value <= Budget;

    public override string ToString() =>
        $"  {Name,-76} {Value,10:0.###} {Unit,-5} {(AtLeast ? "≥" : "≤")} {Budget}{(IsMet ? "" : "  MISSED")}";
}
