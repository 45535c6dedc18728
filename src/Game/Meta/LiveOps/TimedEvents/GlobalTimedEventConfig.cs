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

/// <summary>A stretch of the calendar that returns every year. Both ends read "dd.MM" or "MM".</summary>
public sealed record TimeIntervalData(
    [property: JsonProperty("start_date", NullValueHandling = NullValueHandling.Ignore)] string? StartDate,
    [property: JsonProperty("end_date", NullValueHandling = NullValueHandling.Ignore)] string? EndDate);
