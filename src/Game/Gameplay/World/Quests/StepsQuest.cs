namespace Grimhold.Gameplay;

/// <summary>Stand-in for a task of several steps: no world has one.</summary>
public sealed class StepsQuest : SceneComponent
{
    public bool isComplete;
}
