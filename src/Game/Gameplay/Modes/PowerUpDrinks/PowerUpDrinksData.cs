namespace Gameplay.PowerUpDrinks.Data.Save;

/// <summary>The drinks that the player owns.</summary>
public sealed class PowerUpDrinksData : DataContainer;
