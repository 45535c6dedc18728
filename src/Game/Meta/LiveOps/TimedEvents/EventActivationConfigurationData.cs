/*
 * Tells whether an event may run at the moment a clock gives: inside its intervals or, without a
 * time limit, all year. CanBeActivated and TryGetActiveIntervals both rest on GetIntervals, which
 * filters the intervals by their state. RegulateData runs around each JSON read and write and
 * keeps the limit flag and the list in agreement, which GetIntervals relies on.
 */
using System.Runtime.Serialization;
using Newtonsoft.Json;
using static Grimhold.Meta.TimeIntervalData;

namespace Grimhold.Meta;

/// <summary>When an event may run, and which others it excludes.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed record EventActivationConfigurationData : IScheduledEvent
{
    private const DefaultValueHandling SkipZero = DefaultValueHandling.Ignore;

    /// <summary>
    /// Stands in for the missing limit, so that an event without one still hands its callers an
    /// interval.
    /// </summary>
    private static readonly IReadOnlyList<TimeIntervalData> AllYear = [new("01.01", "31.12")];

    [JsonProperty("id")] public string Identifier { get; set; } = "";

    [JsonProperty("is_standalone", DefaultValueHandling = SkipZero)]
    public bool IsStandalone { get; init; }

    [JsonProperty("priority", DefaultValueHandling = SkipZero)]
    public int Priority { get; init; }

    /// <summary>It runs only inside its intervals; otherwise all year.</summary>
    [JsonProperty("is_time_limited", DefaultValueHandling = SkipZero)]
    public bool IsTimeLimited { get; set; }

    /// <summary>It runs once in each occurrence of an interval.</summary>
    [JsonProperty("once_per_year", DefaultValueHandling = SkipZero)]
    public bool OncePerActivation { get; init; }

    [JsonProperty("start_date", NullValueHandling = NullValueHandling.Ignore)]
    public List<TimeIntervalData>? ActiveIntervals { get; set; }

    public IReadOnlyList<TimeIntervalData> Intervals => ActiveIntervals ?? [];

    public bool CanBeActivated(ITimeProvider clock) => TryGetActiveIntervals(clock, out _);

    public bool TryGetActiveIntervals(ITimeProvider clock, out IReadOnlyList<TimeIntervalData> intervals) =>
        GetIntervals(clock, DateState.IntervalActive, out intervals) > 0;

    /// <summary>Returns how many intervals are in that state.</summary>
    public int GetIntervals(ITimeProvider clock, DateState state, out IReadOnlyList<TimeIntervalData> intervals)
    {
        // Filtering keeps the order by start that RegulateData made. Without a limit the count is
        // 1 for IntervalActive and 0 for any other state.
        if (IsTimeLimited) intervals = [.. Intervals.Where(interval => interval.GetDateState(clock) == state)];
        else intervals = state == DateState.IntervalActive ? AllYear : [];

        return intervals.Count;
    }

    /// <summary>Repairs the record. It runs after reading and before writing.</summary>
    public void RegulateData()
    {
        var now = Time.Device.GetLocalNow().DateTime;
        // A limit without intervals is lifted: with the flag on and an empty list, GetIntervals
        // would find nothing and the event could not run, whereas now it runs all year. The sort
        // measures every start from the same moment, so its comparisons agree with each other.
        if (!IsTimeLimited) ActiveIntervals = null;
        else if (ActiveIntervals is not { Count: > 0 }) IsTimeLimited = false;
        else ActiveIntervals.Sort((a, b) => a.Window.Start(now).CompareTo(b.Window.Start(now)));

        Identifier = UsableIdentifier(Identifier, nameof(EventActivationConfigurationData));
    }

    internal static string UsableIdentifier(string? identifier, string owner)
    {
        if (!string.IsNullOrWhiteSpace(identifier)) return identifier;

        Log.Exception(
            new ArgumentException($"Identifier for {owner} is not valid! ID:{identifier}", nameof(Identifier)));
        // Blank ids all become this one, so two such records share an id.
        return "event";
    }

    [OnDeserialized]
    private void AfterReading(StreamingContext context) => RegulateData();

    [OnSerializing]
    private void BeforeWriting(StreamingContext context) => RegulateData();
}
