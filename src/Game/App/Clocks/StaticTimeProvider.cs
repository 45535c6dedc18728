namespace Util;

/// <summary>One frozen instant, for a computation that must not see time pass.</summary>
public sealed class StaticTimeProvider(DateTime utcNow) : ITimeProvider
{
    public DateTime UtcNow => utcNow;
}
