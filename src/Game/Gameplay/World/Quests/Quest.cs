namespace Grimhold.Gameplay;

/// <summary>Stand-in for a task in a world: no world has one.</summary>
public sealed class Quest : SceneComponent
{
    public bool isComplete;
}
