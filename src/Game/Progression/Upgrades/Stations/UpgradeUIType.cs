namespace Grimhold.Progression;

/// <summary>The kinds of stations.</summary>
public enum UpgradeUIType
{
    Weapons = 0,
    Hats = 1,
    Helpers = 2,

    /// <summary>Sells those upgrades of the bench group that are for the hero himself.</summary>
    Hero = 3,
}
