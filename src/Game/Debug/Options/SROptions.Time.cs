/*
 * Shows and shifts the game's time. SystemTimeDebugUtil keeps the offset; ManualTime displays the
 * device's local time plus it.
 */
using System.Globalization;

namespace Grimhold.Debug;

public sealed partial class SROptions
{
    private const string TimeCategory = "Time Settings";
    private const string TimeFormat = "d/M/yyyy H:mm";

    [Option(TimeCategory, 6)]
    public TimeType TimeType
    {
        get => SystemTimeDebugUtil.GetTimeType();
        set => SystemTimeDebugUtil.SetTimeType(value);
    }

    [Option(TimeCategory, 6)]
    public string ManualTime
    {
        get => (LocalNow + SystemTimeDebugUtil.GetManualOffset()).ToString(TimeFormat);
        set
        {
            // Only the difference from now is stored, so the set time runs on: 12:30 typed at
            // 10:00 for the same day gives 2 hours 30 minutes. Text in another format keeps the
            // old offset.
            if (DateTime.TryParseExact(value, TimeFormat, CultureInfo.InvariantCulture, default, out var time))
                SystemTimeDebugUtil.SetManualOffset(time - LocalNow);
        }
    }

    [Option(TimeCategory, 6)]
    public string TrustedNow => TimeZoneInfo
        .ConvertTimeFromUtc(TrustedTime.DateTimeFromTimestamp(TrustedTime.Timestamp), Time.Device.LocalTimeZone)
        .ToString(TimeFormat + ":ss");

    private static DateTime LocalNow => Time.Device.GetLocalNow().DateTime;
}
