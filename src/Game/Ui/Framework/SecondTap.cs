namespace Corvane.UIFramework;

/// <summary>
/// A further tap in a quick row in one place. The first has just bought something, built, or opened the shop, so the
/// player wants neither to undo that, nor to pay in gems, with a ticket or by a video, nor to be led to the shop.
/// </summary>
public static class SecondTap
{
    private static double _end = double.NegativeInfinity;
    private static Vector2 _place;

    static SecondTap() => Statics.OnNewRun(() => _end = double.NegativeInfinity);

    /// <summary>Whether the tap that asks is one. Then the next one is, too, if it comes as quickly.</summary>
    public static bool Refuse()
    {
        var isLikely = Time.Real.Seconds < _end
            && Vector2.Distance(Input.Pointer.Position, _place) < Pointers.DoubleClickInches * Screen.Dpi;
        if (isLikely) Expect();
        return isLikely;
    }

    public static void Expect() => Expect(Pointers.DoubleClickSeconds);

    /// <summary>
    /// Where the next tap meets another price: the one that follows a free offer, that of a screen which has just opened,
    /// or what a closing screen has covered, which may have changed meanwhile, as after the last key.
    /// </summary>
    public static void ExpectOnNewPrice() => Expect(UIScreenBase.TimeToRead);

    /// <summary>For each frame: a tap that reaches no price belongs to the row, too.</summary>
    internal static void FollowTaps()
    {
        if (Input.Pointer.WentDown) Refuse();
    }

    private static void Expect(double seconds) =>
        (_end, _place) = (Math.Max(_end, Time.Real.Seconds + seconds), Input.Pointer.Position);
}
