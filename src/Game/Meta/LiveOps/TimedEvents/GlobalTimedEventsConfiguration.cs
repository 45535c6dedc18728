/*
 * Holds the calendar that each GlobalEventReference asks whether its season runs, and two flags
 * that let the image customizer and the object switcher skip their work.
 */
namespace HelperSystems.TimedEvents.Data.Configuration.Global;

/// <summary>The calendar of the seasons, and what they may change.</summary>
public sealed class GlobalTimedEventsConfiguration
    : DeserializedConfiguration<GlobalTimedEventsConfigurationDeserialized>
{
    /// <summary>
    /// Read once, as an image wakes, so a later change does not reach it.
    /// </summary>
    public bool CustomizableImagesEnabled = true;
    public bool CustomizableGameObjectsEnabled = true;
}

/// <summary>The days of each season.</summary>
public sealed class GlobalTimedEventsConfigurationDeserialized
{
    [CdnJsonProvider("events")] public DataDictionary<GlobalTimedEventConfig>? Events;

    public bool IsEventActive(string eventId, ITimeProvider? timeProvider)
    {
        if (timeProvider is null)
        {
            Log.Error("TimeProvider is null!");
            return false;
        }

        // A season that the calendar lacks counts as not running.
        return Events is not null && Events.TryGetData(eventId, out var season)
            && season.ActivationInterval.IsInInterval(timeProvider);
    }
}
