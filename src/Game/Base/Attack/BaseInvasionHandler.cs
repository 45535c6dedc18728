namespace Grimhold.Base;

/// <summary>Stand-in for the base that is being invaded: it has the first layout.</summary>
public sealed class BaseInvasionHandler : StandIn<BaseInvasionHandler>
{
    public int WorldIndex;

    public UserBaseRankedData? Current { get; set; }

    public int GetInvasionWorldIndex() => WorldIndex;
}
