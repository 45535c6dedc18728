using System.Globalization;
using Newtonsoft.Json;

namespace Meta.DaisyChain.Data;

/// <summary>When the chain of free gems begins again, in local time.</summary>
public sealed class DaisyChainDataContainer : DataContainer
{
    private const string Format = "yyyy/MM/dd HH:mm:ss.fff";

    [JsonProperty("date_string")] private string _dateString = "";

    private static TimeSpan Period => ConfigManager.Instance.Get<DaisyChainConfig>().Period;

    public void SaveNextReset(DateTime dateTime)
    {
        _dateString = dateTime.ToString(Format, CultureInfo.InvariantCulture);
        SetDirty();
    }

    /// <summary>The stored time, which may have passed. Without a readable one, a period begins now.</summary>
    public DateTime GetResetDateTime(ITimeProvider clock)
    {
        if (DateTime.TryParseExact(_dateString, Format, CultureInfo.InvariantCulture, default, out var stored))
            return stored;

        var first = clock.Now + Period;
        SaveNextReset(first);
        return first;
    }

    /// <summary>Moves the stored time on by whole periods, until it is no longer in the past.</summary>
    public DateTime GetNextResetDateTime(ITimeProvider clock)
    {
        var (reset, period) = (GetResetDateTime(clock), Period.Ticks);
        var overdue = (clock.Now - reset).Ticks;
        if (overdue <= 0) return reset;

        reset = reset.AddTicks((overdue + period - 1) / period * period);
        SaveNextReset(reset);
        return reset;
    }
}
