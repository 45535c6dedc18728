namespace Grimhold.Progression;

/// <summary>Stand-in for the levels of a weapon at the older station: none is ever bought.</summary>
public static class Upgrade
{
    /// <summary>Raised with the weapon and its new level.</summary>
    public static event Action<WeaponType, int>? OnUpgrade { add { } remove { } }
}
