namespace Grimhold.Meta;

/// <summary>Stand-in for the battle pass: it is ready at once and never gives a bonus.</summary>
public sealed class BattlePassManager : StandIn<BattlePassManager>
{
    public readonly WiredEvent onInit = new();
    public readonly WiredEvent onBonusUpdate = new();

    public bool IsInitialized { get; set; } = true;
}
