namespace Meta.PiggyRace;

/// <summary>The race that the player has joined.</summary>
public sealed class PiggyRaceDataContainer : DataContainer;
