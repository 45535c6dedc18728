namespace Grimhold.Publisher;

/// <summary>Allows alternate room prices, together with <see cref="RoomRequirementAlternateConfig"/>.</summary>
public sealed class RoomOpenRequirementConfig
{
    public bool isEnabled;
}

/// <summary>A link to the shop beside the price of a locked door.</summary>
public sealed class DoorOpeningHelperConfig
{
    /// <summary>The first world that shows the link.</summary>
    public int startAtWorld = 2;

    public bool enableLinkToShop;

    public bool LinkToShopIsEnabled() =>
        enableLinkToShop && DataManager.Instance.Get<ProgressData>().StoryWorldIndex >= startAtWorld;
}

/// <summary>The gems that come with prestige.</summary>
public sealed class PrestigeGemsConfig
{
    /// <summary>Gems for each prestige level, from level 1; the last entry serves all further ones.</summary>
    public int[] prestigeGemsReward = [1000, 2000, 4000, 6000, 8000];

    /// <summary>Factor on the time between two gems dropped by enemies.</summary>
    public float gemDropTimeMultiplier = 1;

    public ulong GetPrestigeGemsReward(int prestigeLevel) =>
        (ulong)prestigeGemsReward[Math.Clamp(prestigeLevel - 1, 0, prestigeGemsReward.Length - 1)];
}

/// <summary>Shortens the chain of story worlds.</summary>
public sealed class LevelsLimitConfig
{
    public bool hasLimit;

    /// <summary>The most worlds that count while the limit is on.</summary>
    public int levelsAvailableCount;
}

/// <summary>Music plays only while this and the player's own setting are on.</summary>
public sealed class MusicSettingsConfig
{
    public bool enabled;
}

/// <summary>When the side missions unlock.</summary>
public sealed class MissionLadderConfig
{
    public bool protectorEnabled = true;

    /// <summary>The level that unlocks the protector mission.</summary>
    public int protectorVisibleAtLevel = 3;

    /// <summary>The level that unlocks the timed survival.</summary>
    public int dmvisibleAtLevel = 2;
}

/// <summary>Switches the boss-attack mission on.</summary>
public sealed class MissionBossAttackConfig
{
    public bool isEnabled;
}
