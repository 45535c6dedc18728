using HelperSystems.TimedEvents.Data.Configuration.Global;

namespace Grimhold.Meta;

/// <summary>Names a season of the calendar. Derived records add what that season changes.</summary>
public record GlobalEventReference(string EventID)
{
    public const string Halloween = "Halloween", Christmas = "Christmas", Easter = "Easter", Summer = "Summer";

    internal static GlobalTimedEventsConfiguration Calendar =>
        ConfigManager.Instance.Get<GlobalTimedEventsConfiguration>();

    public bool IsRunning(ITimeProvider clock) => Calendar.GetDeserialized().IsEventActive(EventID, clock);
}
