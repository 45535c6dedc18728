using Gameplay.PowerUpDrinks.Data.Save;

namespace Grimhold.Gameplay;

/// <summary>In which modes and from which level drinks are available.</summary>
public static class PowerUpDrinksController
{
    public static bool IsEnabled => Config.IsEnabled && HeroStats.IsInStoryWorld;

    /// <summary>The player has claimed a free drink, and so knows what they are.</summary>
    public static bool IsAnyDrinkBought => Data.AnyFreeObtained();

    /// <summary>The level from which the machine stands in the worlds.</summary>
    public static int EnableLevel => ConfigManager.Instance.Get<PowerUpDrinksLevelConfig>().StartLevel;

    internal static PowerUpDrinksConfig Config => ConfigManager.Instance.Get<PowerUpDrinksConfig>();

    internal static PowerUpDrinksData Data => DataManager.Instance.Get<PowerUpDrinksData>();
}
