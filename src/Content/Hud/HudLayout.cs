namespace Grimhold.Content;

/// <summary>Who has which part of the screen's upper end, in units from the top.</summary>
public static class HudLayout
{
    /// <summary>Between the display and the edges of the screen.</summary>
    public const float Margin = 24;

    /// <summary>The middle of the bar below the top row: the world's progress, or the health of a boss.</summary>
    public const float BarLine = 190;

    public const float BarWidth = 460;

    /// <summary>Where the display ends, and the game has the screen to itself.</summary>
    public const float Height = 300;
}
