namespace Grimhold.Base;

/// <summary>Stand-in for the base that is being invaded: it has the first layout.</summary>
public sealed class BaseInvasionHandler : StandIn<BaseInvasionHandler>
{
    public int WorldIndex;

    public UserBaseRankedData? Current { get; set; }

    public BaseAttackScoring Scoring { get; set; } = new();

    public int GetInvasionWorldIndex() => WorldIndex;
}

/// <summary>Stand-in for the scoring of an attack: it holds what the brain tube reads.</summary>
public sealed class BaseAttackScoring
{
    /// <summary>The orbs to collect for each rating, ascending.</summary>
    public int[] Milestones = [10, 20, 30];
}
