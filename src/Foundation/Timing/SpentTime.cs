namespace Grimhold.Foundation;

/// <summary>Stopwatches that run on while the game is closed.</summary>
public static class SpentTime
{
    /// <summary>Returns the time since the last start, and restarts the stopwatch; zero the first time.</summary>
    public static TimeSpan GetSpentTime(string key)
    {
        var spent = ReadSpentTime(key);
        SaveSpentTime(key);
        return spent;
    }

    /// <summary>Negative after a clock was set back.</summary>
    public static TimeSpan ReadSpentTime(string key) => StoredInstant.Read(key) is { } start
        ? TimeSpan.FromSeconds(WrongDate.AbsenceOrNone((StoredInstant.Now - start).TotalSeconds))
        : TimeSpan.Zero;

    public static void SaveSpentTime(string key) => StoredInstant.WriteLocalNow(key);

    public static void Reset(string key) => SaveSpentTime(key);

    public static void Delete(string key) => Prefs.Delete(key);
}
