namespace Grimhold.Publisher;

/// <summary>Shortens the chain of story worlds.</summary>
public sealed class LevelsLimitConfig
{
    public bool hasLimit;

    /// <summary>The most worlds that count while the limit is on.</summary>
    public int levelsAvailableCount;
}
