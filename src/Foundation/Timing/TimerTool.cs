namespace TimerTools;

/// <summary>Countdowns of a fixed length that survive a restart: the preferences hold their start.</summary>
public static class TimerTool
{
    public static void ResetTime(string key) => StoredInstant.WriteUtc(key, StoredInstant.Now);

    public static void CompleteTimer(string key, int maxSeconds) =>
        StoredInstant.WriteUtc(key, StoredInstant.Now.AddSeconds(-maxSeconds));

    /// <summary>The time that is left, despite the name. A countdown that was never started starts now.</summary>
    public static TimeSpan GetSpentTime(string key, int maxSeconds)
    {
        var passed = StoredInstant.Now - StoredInstant.Read(key);
        if (passed is null || WrongDate.Explains(-passed.Value))
        {
            ResetTime(key);
            passed = TimeSpan.Zero;
        }

        var left = TimeSpan.FromSeconds(maxSeconds) - passed.Value;
        return left > TimeSpan.Zero ? left : TimeSpan.Zero;
    }
}

/// <summary>Countdowns of any length that survive a restart: the preferences hold their end.</summary>
public static class TimerToolTimeSpan
{
    public static void ResetTime(string key, TimeSpan additiveTimeSpan) =>
        StoredInstant.WriteUtc(key, StoredInstant.Now + additiveTimeSpan);

    /// <summary>Zero when the end has passed, or none was set.</summary>
    public static TimeSpan GetRemainTime(string key) =>
        StoredInstant.Read(key) - StoredInstant.Now is { Ticks: > 0 } left ? left : TimeSpan.Zero;
}
