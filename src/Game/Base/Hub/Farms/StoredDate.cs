using System.Globalization;

namespace Grimhold.Base;

/// <summary>A moment in the preferences, as the decimal text of the binary form of a local date.</summary>
internal static class StoredDate
{
    /// <summary>The binary form holds the ticks of UTC; its top bit says that they stand for a local time.</summary>
    private const long LocalMark = long.MinValue;

    private const long TickBits = long.MaxValue >> 1;

    /// <summary>In UTC; null if the key is empty or unreadable.</summary>
    public static DateTime? Read(string key) =>
        long.TryParse(Prefs.GetString(key), CultureInfo.InvariantCulture, out var binary)
        && (binary & TickBits) <= DateTime.MaxValue.Ticks
            ? new DateTime(binary & TickBits, DateTimeKind.Utc)
            : null;

    public static void Write(string key, DateTime utc) =>
        Prefs.SetString(key, (utc.Ticks | LocalMark).ToString(CultureInfo.InvariantCulture));
}
