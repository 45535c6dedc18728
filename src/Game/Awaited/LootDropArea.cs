namespace Grimhold.Gameplay;

public sealed class LootDropArea : SceneComponent
{
    public readonly WiredEvent onComplete = new();
    public bool isComplete;
    public RoomObjective? Objective => null;
    public void ResetDatas() { }
}
