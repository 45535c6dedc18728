namespace Grimhold.Gameplay;

/// <summary>The hero drinks. If that kind is still active, its time restarts.</summary>
public readonly record struct PowerUpDrinkEnableSignal(PowerUpDrinkType PowerUpDrink);

/// <summary>A drink has worn off.</summary>
public readonly record struct PowerUpDrinkDisableSignal(PowerUpDrinkType PowerUpDrink);

/// <summary>Binds the services of the drinks.</summary>
public static class PowerUpDrinksInstaller
{
    public static void Install(Container container)
    {
        container.DeclareSignal<PowerUpDrinkEnableSignal>();
        container.DeclareSignal<PowerUpDrinkDisableSignal>();
        container.BindService<PowerUpDrinksStatsHandler>();
    }
}
