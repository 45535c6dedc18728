namespace Grimhold.Publisher;

/// <summary>Counts the slow frames of a game, for the performance event at its end.</summary>
internal static class FrameMeter
{
    private const float BadFrameSeconds = 1 / 30f;
    private const float TerribleFrameSeconds = 1 / 15f;

    private static int _badFrames;
    private static int _terribleFrames;

    static FrameMeter() => Statics.OnNewRun(() => _badFrames = _terribleFrames = 0);

    /// <summary>Sends the counts and begins again.</summary>
    public static void Report()
    {
        ZentarKit.Track(
            ZanEventName.performance_metrics, ("bad_frames", _badFrames), ("terrible_frames", _terribleFrames));
        SdkEvents.Instance.Raise(new PerformanceMetricsEvent(_badFrames, _terribleFrames));
        _badFrames = _terribleFrames = 0;
    }

    public static void CountFrame()
    {
        if (Time.RealDelta > TerribleFrameSeconds) _terribleFrames++;
        else if (Time.RealDelta > BadFrameSeconds) _badFrames++;
    }
}
