namespace Grimhold.Gameplay;

/// <summary>Stand-in for the revive offer of the missions: it never opens.</summary>
public sealed class ReviveController : StandIn<ReviveController>
{
    /// <summary>While the offer is open, nobody shoots or strikes.</summary>
    public bool canRevive;

    public void Revive() { }

    public void NoThanks() { }
}
