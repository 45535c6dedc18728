using System.Diagnostics;
using Raylib_cs;

namespace Grimhold.Desktop;

/// <summary>Keeps the loop at sixty frames a second on every screen, and tells how long each frame was.</summary>
internal sealed class Pace
{
    private readonly Stopwatch _watch = Stopwatch.StartNew();
    private double _lastFrame;
    private double _due;

    /// <summary>Seconds since the first frame.</summary>
    public double Now => _watch.Elapsed.TotalSeconds;

    /// <summary>Sleeps until the next frame is due, and returns the seconds since the last one.</summary>
    public double WaitForFrame()
    {
        if (_due - Now is var early and > 0) Raylib.WaitTime(early);

        // A small delay is made up by the next frame; a long one is not caught up.
        var now = Now;
        _due = Math.Max(_due, now - Time.FrameLength / 2) + Time.FrameLength;

        var elapsed = now - _lastFrame;
        _lastFrame = now;
        return elapsed;
    }

    /// <summary>The time until now belongs to no frame.</summary>
    public void Skip() => _lastFrame = Now - Time.FrameLength;
}
