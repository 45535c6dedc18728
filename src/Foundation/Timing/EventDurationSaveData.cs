using System.Globalization;
using Newtonsoft.Json;

namespace Util.Helpers;

/// <summary>A saved time window, from one instant to another in Unix seconds.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed record EventDurationSaveData(
    [property: JsonProperty("start_utc")] long StartSeconds,
    [property: JsonProperty("end_utc")] long EndSeconds)
{
    public DateTimeOffset Start => DateTimeOffset.FromUnixTimeSeconds(StartSeconds);

    public DateTimeOffset End => DateTimeOffset.FromUnixTimeSeconds(EndSeconds);

    public TimeSpan TotalDuration => End - Start;

    /// <summary>Negative once the end has passed.</summary>
    public TimeSpan RemainingDuration(ITimeProvider timeProvider) => End.UtcDateTime - timeProvider.UtcNow;

    /// <summary>Whether the end lies ahead; a window that has not begun counts as active too.</summary>
    public bool IsActive(ITimeProvider timeProvider) => RemainingDuration(timeProvider) > TimeSpan.Zero;

    /// <summary>The window itself or, if only a wrong date explains it, one of the same length from now on.</summary>
    public EventDurationSaveData PutRight(ITimeProvider timeProvider) =>
        WrongDate.Explains(RemainingDuration(timeProvider), TotalDuration) ? BeginAgain(timeProvider) : this;

    /// <summary>A window of the same length from now on.</summary>
    public EventDurationSaveData BeginAgain(ITimeProvider timeProvider)
    {
        var now = timeProvider.Instant.ToUnixTimeSeconds();
        return new(now, now + EndSeconds - StartSeconds);
    }

    /// <summary>Names the window in saves, so it reads the same in every language.</summary>
    public string GetTimeIntervalIdentifier() => string.Create(
        CultureInfo.InvariantCulture, $"{Start.UtcDateTime}.{Start.Year}-{End.UtcDateTime}.{End.Year}");
}
