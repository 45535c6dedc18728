namespace Util.Helpers;

/// <summary>A span of time in the units that a designer thinks in.</summary>
public record struct SerializableTimeSpan(uint days = 0, uint hours = 0, uint minutes = 0, uint seconds = 0)
{
    public readonly TimeSpan TimeSpan() => new((int)days, (int)hours, (int)minutes, (int)seconds);
}
