namespace HelperSystems;

/// <summary>Stops the world for as long as any owner wants it stopped, and eases it into slow motion.</summary>
public static class TimeManager
{
    private static Tween? _timeSeq;

    static TimeManager() => Statics.OnNewRun(() => _timeSeq = null);

    public static bool IsPaused => Time.IsPaused;

    /// <summary>Lasts until the owner has unpaused as often as it paused, is destroyed, or a scene is loaded.</summary>
    public static void Pause(object? target)
    {
        if (target.IsAlive()) Time.Pause(target);
    }

    public static void Unpause(object? target)
    {
        if (target is not null) Time.Release(target);
    }

    /// <param name="duration">In seconds of real time.</param>
    public static void SetTimeScale(float targetScale, float duration, Ease easeType = Ease.OutQuad)
    {
        _timeSeq?.Finish();
        _timeSeq = Tween.Number(Time.Scale, targetScale, duration, static scale => Time.Scale = scale)
            .SetEase(easeType).InRealTime();
    }

    public static void ResetTimeScale()
    {
        _timeSeq?.Finish();
        Time.Scale = 1;
    }
}
