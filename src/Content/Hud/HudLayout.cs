namespace Grimhold.Content;

/// <summary>The upper end of the screen, in units from the top. The first row is the loot bars'.</summary>
public static class HudLayout
{
    /// <summary>The middle of the second row: the world's progress, or the health of a boss.</summary>
    public const float BarLine = 172;

    public const float BarWidth = 620;
    public const float BarHeight = 56;

    /// <summary>The side of a button in the columns and in the drawer.</summary>
    public const float ButtonSize = 104;

    /// <summary>From the columns to the sides of the screen.</summary>
    public const float Edge = 14;

    public const float ColumnTop = 140;

    /// <summary>Where the rows below the world's progress and goal begin.</summary>
    public const float RowsTop = 290;

    public const float StatusHeight = 80;
}
