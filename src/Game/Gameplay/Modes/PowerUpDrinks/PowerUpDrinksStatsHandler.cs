namespace Grimhold.Gameplay;

/// <summary>Stand-in for the effects of the drinks: none is active, and no factor changes anything.</summary>
public static class PowerUpDrinksStatsHandler
{
    static PowerUpDrinksStatsHandler()
    {
        Reset();
        Statics.OnReset(Reset);
    }

    public static bool IsAdrenalineActive { get; set; }

    public static bool IsMagnetoActive { get; set; }

    public static bool IsFireActive { get; set; }

    public static float AdrenalineSpeedFactor { get; set; }

    /// <summary>The share of each hit on the hero that is taken away.</summary>
    public static float AdrenalineArmorFactor { get; set; }

    public static float MagnetoLootFactor { get; set; }

    public static float MagnetoRangeFactor { get; set; }

    public static float FireDamageFactor { get; set; }

    public static float FireSpawnFactor { get; set; }

    private static void Reset()
    {
        IsAdrenalineActive = IsMagnetoActive = IsFireActive = false;
        AdrenalineSpeedFactor = MagnetoLootFactor = MagnetoRangeFactor = FireDamageFactor = FireSpawnFactor = 1;
        AdrenalineArmorFactor = 0;
    }
}
