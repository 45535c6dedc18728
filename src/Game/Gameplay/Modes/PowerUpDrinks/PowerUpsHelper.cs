/*
 * Joins the configured numbers of the drinks with the saved supply, so that callers need only name
 * a kind. Pick selects the number for that kind, and the supply methods change PowerUpDrinksData
 * first and then raise OnPowerUpCountUpdate, so listeners read the new amount. Changing the supply
 * directly in the data would leave them with an old count.
 */
using static Grimhold.Gameplay.PowerUpDrinksController;

namespace Grimhold.Gameplay;

/// <summary>The numbers of each drink, and the player's supply of it.</summary>
public static class PowerUpsHelper
{
    /// <summary>
    /// A static event outlives the panels that subscribe to it, so its listeners are dropped for a
    /// new run.
    /// </summary>
    static PowerUpsHelper() => Statics.OnNewRun(() => OnPowerUpCountUpdate = null);

    /// <summary>Raised for every addition and removal, even one that changed nothing.</summary>
    public static event Action<PowerUpDrinkType>? OnPowerUpCountUpdate;

    internal static PowerUpStatsConfig Stats => Config.GetDeserialized().PowerUpStats;

    /// <summary>In seconds of game time.</summary>
    public static float GetPowerUpDuration(PowerUpDrinkType drink) =>
        Pick(drink, Stats.AdrenalineDuration, Stats.MagnetoDuration, Stats.FireDuration);

    /// <summary>In gems.</summary>
    public static int GetPowerUpPrice(PowerUpDrinkType drink) =>
        Pick(drink, Stats.AdrenalinePrice, Stats.MagnetoPrice, Stats.FirePrice);

    /// <summary>Seconds between two drinks that cost no gems.</summary>
    public static float GetRewardedDuration(PowerUpDrinkType drink) => ZKAdsManager.Instance.IsVip
        ? Pick(drink, Stats.AdrenalineFreeWaitDuration, Stats.MagnetoFreeWaitDuration, Stats.FireFreeWaitDuration)
        : Pick(drink, Stats.AdrenalineRewardedDuration, Stats.MagnetoRewardedDuration, Stats.FireRewardedDuration);

    /// <summary>
    /// Not a pure read: if the remaining wait, compared with its full length, is put down to a
    /// wrong date, a full wait is started from now and saved in the data. The time is therefore
    /// read again for the result.
    /// </summary>
    public static DateTime GetRewardedEnableTime(PowerUpDrinkType drink)
    {
        var wait = Data.GetEnableTime(drink) - StringFormats.GetCurrentUtcDateTime();
        if (WrongDate.Explains(wait, TimeSpan.FromSeconds(GetRewardedDuration(drink)))) SetRewardedEnableTime(drink);
        return Data.GetEnableTime(drink);
    }

    /// <summary>Starts the wait for the next drink that costs no gems.</summary>
    public static void SetRewardedEnableTime(PowerUpDrinkType drink) =>
        Data.SetEnableTime(drink, StringFormats.GetCurrentUtcDateTime().AddSeconds(GetRewardedDuration(drink)));

    public static int GetPowerUpAmount(PowerUpDrinkType drink) => Data.GetDrinkAmount(drink);

    public static void AddSupply(PowerUpDrinkType drink, AnalyticsPlacement placement, int amount = 1)
    {
        Data.AddDrink(drink, amount, placement);
        OnPowerUpCountUpdate?.Invoke(drink);
    }

    public static void ReduceSupply(PowerUpDrinkType drink, AnalyticsPlacement placement, int amount = 1)
    {
        Data.RemoveDrink(drink, amount, placement);
        OnPowerUpCountUpdate?.Invoke(drink);
    }

    /// <summary>
    /// The caller evaluates all three values before one is chosen. An unknown kind gives zero, so a
    /// new drink needs its own arm here.
    /// </summary>
    private static T Pick<T>(PowerUpDrinkType drink, T adrenaline, T magneto, T fire) where T : struct => drink switch
    {
        PowerUpDrinkType.Adrenaline => adrenaline,
        PowerUpDrinkType.Magneto => magneto,
        PowerUpDrinkType.Fire => fire,
        _ => default,
    };
}
