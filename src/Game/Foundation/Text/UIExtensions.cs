/*
 * Writes a rising amount into a label once a frame until the duration has passed, then writes the
 * exact total.
 */
namespace Util.Extensions;

/// <summary>Routines that count an amount up in a label, in game time.</summary>
public static class UIExtensions
{
    public static IEnumerator<Wait> AddPointsSlowly(this Label text, long start, long amount, float duration = 0.5f) =>
        text.AddPointsSlowlyWithIcon(start, amount, "", duration);

    public static IEnumerator<Wait> AddPointsSlowlyWithIcon(
        this Label text, long start, long amount, string suffix, float duration = 0.5f)
    {
        var began = Time.Now;
        // A duration of 0 or less skips the loop, and with it the division.
        for (var elapsed = 0.0; elapsed < duration; elapsed = Time.Now - began)
        {
            // From 100 with an amount of 50 over 0.5 seconds, 0.2 seconds in shows 120.
            text.Text = (start + (long)Math.Round(elapsed * amount / duration)).ReturnWithUnit() + suffix;
            yield return Wait.NextFrame();
        }

        text.Text = (start + amount).ReturnWithUnit() + suffix;
    }
}
