namespace Grimhold.Progression;

/// <summary>Stand-in for the player's level: experience is counted, not saved, and buys nothing.</summary>
public sealed class PlayerLevelManager : StandIn<PlayerLevelManager>
{
    public long Experience { get; private set; }

    public void IncreaseExperience(int amount) => Experience += Math.Max(amount, 0);
}
