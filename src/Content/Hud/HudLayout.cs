namespace Grimhold.Content;

/// <summary>The upper end of the screen, in units from the top. The first row is the loot bars'.</summary>
public static class HudLayout
{
    /// <summary>The middle of the second row: the world's progress, or the health of a boss.</summary>
    public const float BarLine = 172;

    public const float BarWidth = 620;
    public const float BarHeight = 56;

    /// <summary>Where the display ends, and the game has the screen to itself.</summary>
    public const float Height = 280;
}
