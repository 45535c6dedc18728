namespace Zentar.Utils;

public enum TimeType
{
    Trusted = 0,
    Device = 1,
    Manual = 2,
}

/// <summary>
/// A tester's stored choice of clock. The type applies from the next start or reload, the offset at once.
/// </summary>
public static class SystemTimeDebugUtil
{
    private const string TimeTypeKey = "DebugTimeType";
    private const string ManualOffsetKey = "ManualOffsetSecs";

    public static TimeType GetTimeType() => (TimeType)Prefs.GetInt(TimeTypeKey);

    public static void SetTimeType(TimeType type) => Prefs.SetInt(TimeTypeKey, (int)type);

    public static TimeSpan GetManualOffset() => TimeSpan.FromSeconds(Prefs.GetFloat(ManualOffsetKey));

    public static void SetManualOffset(TimeSpan offset) => Prefs.SetFloat(ManualOffsetKey, (float)offset.TotalSeconds);
}
