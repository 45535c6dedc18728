namespace Grimhold.Meta;

/// <summary>Stand-in for the calendar of seasonal events: none runs.</summary>
public sealed class GlobalTimedEventsConfiguration : StandIn<GlobalTimedEventsConfiguration>
{
    public readonly HashSet<string> RunningEvents = [];

    public bool IsEventActive(string eventId, ITimeProvider timeProvider) => RunningEvents.Contains(eventId);
}
