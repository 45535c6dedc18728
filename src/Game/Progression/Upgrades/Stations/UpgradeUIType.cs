namespace Grimhold.Progression;

/// <summary>The kinds of stations.</summary>
public enum UpgradeUIType
{
    Weapons = 0,
    Hats = 1,
    Helpers = 2,
}
