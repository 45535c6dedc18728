using Newtonsoft.Json;

namespace Grimhold.Meta;

/// <summary>A seasonal event, and the days of each year on which it runs.</summary>
public sealed class GlobalTimedEventConfig : IIdentifiableData
{
    [JsonProperty("id")] public string EventId { get; init; } = "Halloween";

    [JsonProperty("activation_interval")]
    public TimeIntervalData ActivationInterval { get; init; } = new("20.10", "14.11");

    public string Identifier => EventId;
}
