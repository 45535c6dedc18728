namespace Meta.LuckyWheel;

/// <summary>The spins of the lucky wheel.</summary>
public sealed class LuckyWheelDataContainer : DataContainer;
