namespace Grimhold.Gameplay;

/// <summary>Binds the services of the drinks.</summary>
public static class PowerUpDrinksInstaller
{
    public static void Install(Container container) { }
}
