using Newtonsoft.Json;

namespace Meta.PiggyRace;

/// <summary>The race that the player has joined.</summary>
public sealed class PiggyRaceDataContainer : DataContainer
{
    /// <summary>Daily and weekly missions completed since the player joined.</summary>
    [JsonProperty("tracking_quests_completed")]
    public int TrackingQuestsCompleted { get; set => Set(ref field, value); }
}
