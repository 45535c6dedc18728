/*
 * Exposes a drop area's key, completion flag and completion event; its own methods raise no event
 * and leave the flag alone, so both are driven from outside.
 */
namespace Grimhold.Gameplay;

public sealed class LootDropArea : SceneComponent
{
    [Authored] public readonly WiredEvent onComplete = new();
    public string key = "";
    public void CustomInit() { }
    /// <summary>
    /// Leaves the dictionary as the caller passed it.
    /// </summary>
    public void GetLootReqForAnalytics(Dictionary<LootType, BigInteger> requiredLootDict) { }
    public bool isComplete;
    public RoomObjective? Objective => null;
    public void ResetDatas() { }
}
