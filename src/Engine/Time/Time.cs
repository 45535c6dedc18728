namespace Grimhold.Engine;

/// <summary>The clocks of the loop, the length of the frame, and who has paused the game.</summary>
public static class Time
{
    /// <summary>The length of a frame at full speed, in seconds.</summary>
    public const float FrameLength = 1 / 60f;

    private const float LongestFrame = 0.1f;

    private static readonly List<object> Pausers = [];
    private static bool _followsGap;

    /// <summary>Scaled time. It stands still in a pause and goes on across scenes.</summary>
    public static LoopClock Game { get; } = new();

    /// <summary>
    /// Time that is neither scaled nor clamped. To measure real durations, take differences of this clock.
    /// </summary>
    public static LoopClock Real { get; } = new();

    /// <summary>The one source of the wall clock.</summary>
    public static TimeProvider Device { get; set; } = TimeProvider.System;

    /// <summary>Seconds of game time since the program began.</summary>
    public static double Now => Game.Seconds;

    /// <summary>Seconds of game time in this frame. It is 0 in a pause: never divide by it.</summary>
    public static float Delta { get; private set; }

    public static float RealDelta { get; private set; }

    public static int Frame { get; private set; }

    /// <summary>How fast the game runs while nobody pauses it.</summary>
    public static float Scale { get; set => field = MathF.Max(value, 0); } = 1;

    public static bool IsPaused => Pausers.Exists(Lives.IsAlive);

    /// <summary>For finding out why the game stands still.</summary>
    public static IEnumerable<object> PausedBy => Pausers.Where(Lives.IsAlive);

    public static float ScaleInForce => IsPaused || App.IsClosing ? 0 : Scale;

    /// <summary>Holds game time until the owner releases it as often as it paused, or is destroyed.</summary>
    public static void Pause(object owner) => Pausers.Add(owner);

    /// <summary>Called each frame by an owner that outlives scene loads, since those release every pause.</summary>
    public static void KeepPaused(object owner)
    {
        if (!IsPausedBy(owner)) Pause(owner);
    }

    public static void Release(object owner) => Pausers.Remove(owner);

    public static bool IsPausedBy(object owner) => Pausers.Contains(owner);

    /// <summary>Calls after a span of game time, whatever becomes of the caller.</summary>
    public static Delay After(float seconds, Action call) => Game.Timers.Add(seconds, null, call);

    /// <summary>Calls a static lambda with its subject, unless that is destroyed by then. Allocates nothing.</summary>
    public static Delay After<T>(float seconds, T subject, Action<T> call) where T : class =>
        Game.Timers.Add(seconds, subject, subject, call);

    internal static void BeginFrame(double elapsed)
    {
        Frame++;
        RealDelta = _followsGap ? FrameLength : MathF.Min((float)elapsed, LongestFrame);
        Delta = MathF.Min(RealDelta * ScaleInForce, LongestFrame);
        _followsGap = false;
        Real.Seconds += elapsed;
        Game.Seconds += Delta;
    }

    /// <summary>The next frame counts as an ordinary one, however long a load or a suspension took.</summary>
    internal static void SkipGap() => _followsGap = true;

    internal static void RunFreely()
    {
        Pausers.Clear();
        Scale = 1;
    }

    internal static void Reset()
    {
        RunFreely();
        Game.Reset();
        Real.Reset();
        Device = TimeProvider.System;
        (Frame, Delta, RealDelta, _followsGap) = (0, 0, 0, false);
    }
}
