namespace Grimhold.Gameplay;

/// <summary>Stand-in for the offer to go on with a lost run: no run has perks to lose, so it never opens.</summary>
public sealed class RogueliteLosePanel : StandIn<RogueliteLosePanel>
{
    public bool HasPerksToLose { get; set; }

    /// <summary>If it opens, it later ends the hero's death or revives him.</summary>
    public bool TryOpen() => HasPerksToLose;
}
