using System.Runtime.Serialization;
using Newtonsoft.Json;

namespace Grimhold.Meta;

/// <summary>An event that runs one offer after another, all year or within a window of the local calendar.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed record InfiniteOfferEventConfiguration : IScheduledEvent
{
    public const string DefaultIdentifier = "default";

    private const DefaultValueHandling SkipZero = DefaultValueHandling.Ignore;

    /// <summary>A placeholder year: only the day and the month matter.</summary>
    private const int ReferenceYear = 1945;

    /// <summary>Also selects the look of the event, and keys its saved progress.</summary>
    [JsonProperty("id")]
    public string Identifier
    {
        get => string.IsNullOrWhiteSpace(field) ? DefaultIdentifier : field;
        init;
    }

    /// <summary>How many steps of each queue are shown at once; 0 counts as 1.</summary>
    [JsonProperty("steps_to_reveal")] public uint StepsToReveal { get; init; }

    [JsonProperty("duration")] public uint OfferDurationInSeconds { get; set; }

    [JsonProperty("cooldown")] public uint OfferCooldownInSeconds { get; set; }

    [JsonProperty("is_time_limited", DefaultValueHandling = SkipZero)]
    public bool IsTimeLimited { get; init; }

    /// <summary>"dd.MM", or "MM" for the first day of a month.</summary>
    [JsonProperty("start_date", NullValueHandling = NullValueHandling.Ignore)]
    public string? StartDate { get; set; }

    /// <summary>The first day outside the window, in the same forms. Equal dates mean all year.</summary>
    [JsonProperty("end_date", NullValueHandling = NullValueHandling.Ignore)]
    public string? EndDate { get; set; }

    /// <summary>In the order in which they are shown.</summary>
    [JsonProperty("queue_ids")] public List<string>? QueueIds { get; init; }

    [JsonProperty("is_standalone", DefaultValueHandling = SkipZero)]
    public bool IsStandalone { get; init; }

    [JsonProperty("priority", DefaultValueHandling = SkipZero)]
    public int Priority { get; init; }

    /// <summary>A finished offer ends the event until its next year.</summary>
    [JsonProperty("once_per_year", DefaultValueHandling = SkipZero)]
    public bool OncePerYear { get; init; }

    public IReadOnlyList<string> IncludedQueueIds => QueueIds ?? [];

    public DateTime EventStart => Parse(StartDate);

    public DateTime EventEnd => Parse(EndDate);

    public bool IsEndDateOnNextYear => Window.Wraps;

    internal YearlyWindow Window => new(EventStart, EventEnd);

    /// <summary>A missing day or month counts as 1, in an end date too.</summary>
    public static DateTime Parse(string? text)
    {
        var parts = (text ?? "").Split('.');
        return parts.Length > 1
            ? YearlyWindow.DateOf(ReferenceYear, NumberOf(parts[1]), NumberOf(parts[0]))
            : YearlyWindow.DateOf(ReferenceYear, NumberOf(parts[0]), 1);

        static int NumberOf(string part) => int.TryParse(part, out var number) ? number : 1;
    }

    public bool CanBeActivated(ITimeProvider clock) =>
        !IsTimeLimited || EventStart == EventEnd || (Start(clock) < clock.Now && clock.Now < End(clock));

    public DateTime Start(ITimeProvider clock) => Window.Start(clock.Now);

    public DateTime End(ITimeProvider clock) => Window.End(clock.Now);

    public bool IsEventIntervalPassed(ITimeProvider clock) => Window.IsPassed(clock.Now);

    [OnSerializing]
    private void BeforeWriting(StreamingContext context)
    {
        if (!IsTimeLimited) (StartDate, EndDate) = (null, null);
    }
}
