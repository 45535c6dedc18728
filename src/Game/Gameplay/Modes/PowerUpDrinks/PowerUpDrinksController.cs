namespace Grimhold.Gameplay;

/// <summary>Stand-in for the power-up drinks: the feature is off.</summary>
public static class PowerUpDrinksController
{
    static PowerUpDrinksController() => Statics.OnReset(() => IsEnabled = false);

    public static bool IsEnabled { get; set; }
}

/// <summary>Stand-in for the looks of the drinks: nothing burns.</summary>
public static class PowerUpDrinksVisualHandler
{
    public static bool IsFireDrinkActive => PowerUpDrinksStatsHandler.IsFireActive;
}
