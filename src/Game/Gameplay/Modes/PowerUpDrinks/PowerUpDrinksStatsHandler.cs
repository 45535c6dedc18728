namespace Grimhold.Gameplay;

/// <summary>
/// Runs the drinks in game time, and holds the factors that gameplay reads. A drink outlasts a restart of the world,
/// but not a change to a mode without drinks.
/// </summary>
public sealed class PowerUpDrinksStatsHandler(SignalBus signalBus) : IInitializableAfterData, ITickable, IDisposable
{
    private static readonly PowerUpDrinkType[] Drinks = Enum.GetValues<PowerUpDrinkType>();

    /// <summary>For each kind that is running, the game time at which it was drunk.</summary>
    private static readonly double?[] Starts = new double?[Drinks.Length];

    private IDisposable? _drinking;

    static PowerUpDrinksStatsHandler()
    {
        Statics.OnReset(ResetFactors);
        Statics.OnNewRun(() => OnPowerUpDrinkUpdate = null);
    }

    /// <summary>Raised in every frame for each running drink, with the seconds since it was drunk.</summary>
    public static event Action<PowerUpDrinkType, float>? OnPowerUpDrinkUpdate;

    public static bool IsAdrenalineActive => IsActive(PowerUpDrinkType.Adrenaline);

    public static bool IsMagnetoActive => IsActive(PowerUpDrinkType.Magneto);

    public static bool IsFireActive => IsActive(PowerUpDrinkType.Fire);

    public static float AdrenalineSpeedFactor { get; internal set; } = 1;

    /// <summary>The share of each hit on the hero that is taken away.</summary>
    public static float AdrenalineArmorFactor { get; internal set; }

    public static float MagnetoLootFactor { get; internal set; } = 1;

    public static float MagnetoRangeFactor { get; internal set; } = 1;

    public static float FireDamageFactor { get; internal set; } = 1;

    public static float FireSpawnFactor { get; internal set; } = 1;

    public static bool IsActive(PowerUpDrinkType drink) => Starts[(int)drink] is not null;

    public void OnInitFinishedFor(DataManager source)
    {
        ResetFactors();
        if (!PowerUpDrinksController.Config.IsEnabled) return;

        _drinking = signalBus.Subscribe<PowerUpDrinkEnableSignal>(signal => EnablePowerUp(signal.PowerUpDrink));
        LevelController.OnWorldCreated += OnWorldCreated;
    }

    public void Tick()
    {
        foreach (var drink in Drinks)
        {
            if (Starts[(int)drink] is not { } start) continue;

            var elapsed = (float)(Time.Game.Seconds - start);
            if (elapsed < PowerUpsHelper.GetPowerUpDuration(drink)) OnPowerUpDrinkUpdate?.Invoke(drink, elapsed);
            else DisablePowerUp(drink);
        }
    }

    public void Dispose()
    {
        _drinking?.Dispose();
        LevelController.OnWorldCreated -= OnWorldCreated;
    }

    private static void ResetFactors()
    {
        Array.Clear(Starts);
        foreach (var drink in Drinks) SetFactors(drink, new PowerUpStatsConfig());
    }

    /// <param name="stats">Empty ones give the neutral factors.</param>
    private static void SetFactors(PowerUpDrinkType drink, PowerUpStatsConfig stats)
    {
        switch (drink)
        {
            case PowerUpDrinkType.Adrenaline:
                AdrenalineSpeedFactor = 1 + stats.AdrenalineSpeedIncreaseRatio;
                AdrenalineArmorFactor = stats.AdrenalineArmorBlockRatio;
                break;
            case PowerUpDrinkType.Magneto:
                MagnetoLootFactor = 1 + stats.MagnetoLootIncreaseRatio;
                MagnetoRangeFactor = 1 + stats.MagnetoRangeIncreaseRatio;
                break;
            case PowerUpDrinkType.Fire:
                FireDamageFactor = 1 + stats.FireDamageIncreaseRatio;
                FireSpawnFactor = 1 + stats.FireSpawnIncreaseRatio;
                break;
        }
    }

    private static void EnablePowerUp(PowerUpDrinkType drink)
    {
        Starts[(int)drink] = Time.Game.Seconds;
        SetFactors(drink, PowerUpsHelper.Stats);
    }

    private void DisablePowerUp(PowerUpDrinkType drink)
    {
        Starts[(int)drink] = null;
        SetFactors(drink, new PowerUpStatsConfig());
        signalBus.Fire(new PowerUpDrinkDisableSignal(drink));
    }

    private void OnWorldCreated()
    {
        if (PowerUpDrinksController.IsEnabled) return;

        foreach (var drink in Drinks.Where(IsActive)) DisablePowerUp(drink);
    }
}
