namespace Grimhold.Publisher;

/// <summary>The stat upgrades that are bought at stations.</summary>
public sealed class UpgradeSystemConfig
{
    public bool enabled = true;

    /// <summary>Caps the damage upgrades at the number of the current world.</summary>
    public bool lockWeaponsPerWorld;

    /// <summary>Factor on all upgrade prices.</summary>
    public float priceMultiplication = 1;
}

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

/// <summary>Switches the gear on.</summary>
public sealed class GearsRemoteConfig
{
    public bool IsEnable;
}

/// <summary>The daily and weekly missions and the achievements.</summary>
public sealed class MissionsAchivementsConfig
{
    public bool enabled = true;

    /// <summary>The level from which their button shows.</summary>
    public int visibleAtLevel = 2;

    /// <summary>Factor on the gems of achievements.</summary>
    public float GemMultiplier = 1;
}

/// <summary>The battle pass.</summary>
public sealed class BattlePassConfig
{
    public bool enabled = true;

    /// <summary>Buying the VIP line opens the premium line too.</summary>
    public bool VipLineUnlocksPremiumLine;

    /// <summary>The level from which its button shows.</summary>
    public int visibleAtLevel = 2;

    /// <summary>Larger gem rewards are rounded down to a multiple of this; 0 leaves them as they are.</summary>
    public int GemRewardStep;

    /// <summary>Factor on the gems of the VIP line, rounded up.</summary>
    public float VIPGemsMultiplier = 1;
}

/// <summary>Which variant of the base the player has.</summary>
public sealed class BaseSystemConfig
{
    public bool IsEnable;

    /// <summary>Chooses the variant with an inventory.</summary>
    public bool UseInventory;

    /// <summary>Shows the button that leads to the base.</summary>
    public bool UIButton;
}

/// <summary>The champions' league.</summary>
public sealed class ChampionsLeagueConfig
{
    public bool Enabled;

    /// <summary>The league tiers, as JSON text.</summary>
    public string? PromotionLeagues;

    /// <summary>Players shown on the page of each league.</summary>
    public int[]? MinShownPlayers;
}
