namespace Gameplay.LimitedLivesSystem.Data.Save;

/// <summary>The lives left in each mode.</summary>
public sealed class LimitedLivesSystemDataContainer : DataContainer
{
    /// <summary>Stand-in for the count: no mode has lives.</summary>
    public uint GetRemainingLife(GameMode mode) => 0;
}
