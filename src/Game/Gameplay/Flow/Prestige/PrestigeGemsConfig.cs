namespace Grimhold.Publisher;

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
