using System.Globalization;
using Newtonsoft.Json;

namespace Meta.DaisyChain.Data;

/// <summary>When the chain of free gems begins again.</summary>
public sealed class DaisyChainDataContainer : DataContainer
{
    private const string Format = "yyyy/MM/dd HH:mm:ss.fff zzz";

    /// <summary>Older versions wrote no zone; theirs is the device's.</summary>
    private static readonly string[] ReadFormats = [Format, "yyyy/MM/dd HH:mm:ss.fff"];

    [JsonProperty("date_string")] private string _dateString = "";

    private static TimeSpan Period => ConfigManager.Instance.Get<DaisyChainConfig>().Period;

    public void SaveNextReset(DateTimeOffset reset)
    {
        _dateString = reset.ToString(Format, CultureInfo.InvariantCulture);
        SetDirty();
    }

    /// <summary>The stored time, which may have passed. Without a sound one, a period begins now.</summary>
    public DateTimeOffset GetResetDateTime(ITimeProvider clock)
    {
        var isReadable = DateTimeOffset.TryParseExact(
            _dateString, ReadFormats, CultureInfo.InvariantCulture, DateTimeStyles.AssumeLocal, out var stored);
        if (isReadable && !WrongDate.Explains(stored - clock.Instant, Period)) return stored;

        var first = clock.Instant + Period;
        SaveNextReset(first);
        return first;
    }

    /// <summary>Moves the stored time on by whole periods, until it is no longer in the past.</summary>
    public DateTimeOffset GetNextResetDateTime(ITimeProvider clock)
    {
        var (reset, period) = (GetResetDateTime(clock), Period.Ticks);
        var overdue = (clock.Instant - reset).Ticks;
        if (overdue <= 0) return reset;

        reset = reset.AddTicks((overdue + period - 1) / period * period);
        SaveNextReset(reset);
        return reset;
    }
}
