namespace Grimhold.Gameplay;

/// <summary>
/// A component whose progress in the world a restart takes, though it is not saved under the world's name, or is still
/// on its way into the save.
/// </summary>
public interface IWorldProgress
{
    /// <summary>Also called on objects that have never been active.</summary>
    void ResetData();
}
