namespace Grimhold.Gameplay;

/// <summary>Stand-in for the results of the timed survival: there is nothing to claim.</summary>
public sealed class DMResultsController : StandIn<DMResultsController>
{
    public void RewardedClaimX2() { }
}
