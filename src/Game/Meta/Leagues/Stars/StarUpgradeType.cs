/*
 * Tags a gain with its source, by which its plate finds text and icon.
 */
namespace Grimhold.Meta;

/// <summary>What has earned stars.</summary>
public enum StarUpgradeType
{
    /// <summary>
    /// As the zero value, it also accompanies updates without a gain.
    /// </summary>
    Debug,
    KillMob,
    Upgrade,
    Piggy,
    Hat,
    Level,
    BaseInvasion,
    Boss,
    Helpers,
    BaseUpgrade,
}
