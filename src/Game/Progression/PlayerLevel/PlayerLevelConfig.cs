namespace Grimhold.Publisher;

/// <summary>The player level and its reward track.</summary>
public sealed class PlayerLevelConfig
{
    private const int XpWithoutTable = 100;

    public bool enabled;

    /// <summary>The total level from which the track shows.</summary>
    public int visibleAtLevel = 2;

    /// <summary>Experience for a kill.</summary>
    public int xpPerEnemy = 1;

    /// <summary>Experience needed to leave each level, from level 1; the last entry serves all further ones.</summary>
    public int[]? xpRequiredPerLevel = [20, 40, 80, 150, 190, 240, 300, 470, 550, 700, 900, 1150, 1400, 1750, 2250];

    public int GetNextLevelXP(int currentLevel) => xpRequiredPerLevel is { Length: > 0 } table
        ? table[Math.Clamp(currentLevel - 1, 0, table.Length - 1)]
        : XpWithoutTable;
}
