namespace Grimhold.Gameplay;

/// <summary>A component that saves progress in its world, which a level reset takes away.</summary>
public interface IWorldProgress
{
    /// <summary>Also called on objects that have never been active.</summary>
    void ResetData();
}
