/*
 * Adds supply of the drink chosen in PowerUpDrink, and does nothing until the saved game has
 * loaded.
 */
namespace Grimhold.Debug;

public sealed partial class SROptions
{
    private const string DrinksCategory = "PowerUps";

    [Option(DrinksCategory, 100)]
    public PowerUpDrinkType PowerUpDrink { get; set; }

    [Option(DrinksCategory, 100)]
    public void AddSupply()
    {
        if (IsLoaded) PowerUpsHelper.AddSupply(PowerUpDrink, new(Placement.debug));
    }
}
