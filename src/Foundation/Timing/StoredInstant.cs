using System.Globalization;

namespace Grimhold.Foundation;

/// <summary>An instant in the preferences, as round-trip text.</summary>
public static class StoredInstant
{
    public static DateTimeOffset Now => Time.Device.GetUtcNow();

    public static void WriteUtc(string key, DateTimeOffset instant) =>
        Prefs.SetString(key, instant.UtcDateTime.ToString("O"));

    public static void WriteLocalNow(string key) => Prefs.SetInstant(key, Time.Device.GetLocalNow());

    /// <summary>Null when absent. A text that cannot be read is logged and dropped.</summary>
    public static DateTimeOffset? Read(string key)
    {
        if (!Prefs.Has(key)) return null;
        if (DateTimeOffset.TryParseExact(
            Prefs.GetString(key), "O", CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out var instant))
            return instant;

        Log.Warning($"The stored time '{key}' cannot be read and counts as absent.");
        Prefs.Delete(key);
        return null;
    }
}
