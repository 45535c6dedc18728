namespace Corvane.UIFramework;

/// <summary>
/// A further tap in a quick row in one place. The first has just bought something, built, or opened or closed a screen.
/// So the player wants neither to undo that, nor to pay in gems, with a ticket or by a video, nor to be led to the
/// shop.
/// </summary>
public static class SecondTap
{
    /// <summary>Real seconds after a tap in which it may still open or close a screen.</summary>
    private const double TimeToAct = 2;

    private static double _end, _newPriceEnd;
    private static Vector2 _place;
    private static (Vector2 Place, double Time) _lastTap;

    static SecondTap() => Statics.OnNewRun(() => (_end, _newPriceEnd, _lastTap) = (0, 0, default));

    /// <summary>Whether the tap that asks is one. Then the next one is, too, if it comes as quickly.</summary>
    public static bool Refuse()
    {
        var isRefused = IsLikely(until: _end);
        if (isRefused) Expect();
        return isRefused;
    }

    public static void Expect() => (_end, _place) = (Time.Real.Seconds + Pointers.DoubleClickSeconds, _lastTap.Place);

    /// <summary>
    /// Where the next tap meets another price: the one that follows a free offer, that of a screen which has just come,
    /// or what one that goes had covered. The tap that has led there may still pay, as after a loading popup.
    /// </summary>
    public static void ExpectOnNewPrice()
    {
        var now = Time.Real.Seconds;
        if (now < _lastTap.Time + TimeToAct) (_newPriceEnd, _place) = (now + UIScreenBase.TimeToRead, _lastTap.Place);
    }

    /// <summary>For each frame: a tap that reaches no price belongs to the row, too.</summary>
    internal static void FollowTaps()
    {
        var pointer = Input.Pointer;
        if (pointer.IsHeld || pointer.WentUp) _lastTap = (pointer.Position, Time.Real.Seconds);
        if (pointer.WentDown && IsLikely(until: Math.Max(_end, _newPriceEnd))) Expect();
    }

    private static bool IsLikely(double until) => Time.Real.Seconds < until
        && Vector2.Distance(_lastTap.Place, _place) < Pointers.DoubleClickInches * Screen.Dpi;
}
