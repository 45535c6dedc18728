namespace Corvane.UIFramework;

/// <summary>Refuses the presses that were meant for whatever an offer has just replaced.</summary>
public struct ReadingTime
{
    private double _end;

    public void Begin() => _end = Time.Real.Seconds + UIScreenBase.TimeToRead;

    /// <summary>Whether a press counts. If one comes too early, a second quick one doesn't either.</summary>
    public bool TakesPress()
    {
        var now = Time.Real.Seconds;
        if (now >= _end) return true;

        _end = Math.Max(_end, now + Pointers.DoubleClickSeconds);
        return false;
    }
}
