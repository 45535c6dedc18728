namespace Corvane.Utility.UICrawler;

/// <summary>Whether a player's finger could get at a button.</summary>
internal static class ButtonReach
{
    /// <summary>Corners are tested slightly inside, so that rounding cannot put them outside the button.</summary>
    private const float CornerInset = 0.5f;

    /// <summary>A pixel at which a press would reach it: its middle or a corner.</summary>
    public static Vector2? PointOn(Button button)
    {
        if (Input.IsBlocked || !button.IsActiveAndEnabled || !button.IsInteractable) return null;
        if (button.FindAbove<Canvas>() is not { Enabled: true, TakesInput: true }) return null;

        var (min, max) =
            (button.Rect.Box.Min + new Vector2(CornerInset), button.Rect.Box.Max - new Vector2(CornerInset));
        foreach (var local in (ReadOnlySpan<Vector2>)[(min + max) / 2, new(min.X, max.Y), max, min, new(max.X, min.Y)])
        {
            var pixel = button.Rect.LocalToScreen(local);
            if (IsOnScreen(pixel) && Pointers.HitsAt(pixel) is [var top, ..] && top.Object.IsWithin(button.Object))
                return pixel;
        }

        return null;
    }

    private static bool IsOnScreen(Vector2 pixel) =>
        pixel.X >= 0 && pixel.X <= Screen.Width && pixel.Y >= 0 && pixel.Y <= Screen.Height;
}
