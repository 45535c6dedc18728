namespace Gameplay.LimitedLivesSystem.Data.Save;

/// <summary>The lives left in each mode.</summary>
public sealed class LimitedLivesSystemDataContainer : DataContainer;
