/*
 * Sets the label each frame to the start plus a linear share of the amount, worked out from the
 * elapsed time, so the frame rate doesn't change the pace.
 */
namespace Util.Extensions;

/// <summary>Routines that count an amount up in a label, in game time unless told otherwise.</summary>
public static class UIExtensions
{
    public static IEnumerator<Wait> AddPointsSlowly(
        this Label text, long start, long amount, float duration = 0.5f, bool inRealTime = false) =>
        text.AddPointsSlowlyWithIcon(start, amount, "", duration, inRealTime);

    public static IEnumerator<Wait> AddPointsSlowlyWithIcon(
        this Label text, long start, long amount, string suffix, float duration = 0.5f, bool inRealTime = false)
    {
        var clock = inRealTime ? Time.Real : Time.Game;
        var began = clock.Seconds;
        // A duration of zero or less skips the loop, so the division below never meets a zero.
        for (var elapsed = 0.0; elapsed < duration; elapsed = clock.Seconds - began)
        {
            text.Text = (start + (long)Math.Round(elapsed * amount / duration)).ReturnWithUnit() + suffix;
            yield return Wait.NextFrame();
        }

        // The loop ends without showing the full share, so the exact total is written here.
        text.Text = (start + amount).ReturnWithUnit() + suffix;
    }
}
