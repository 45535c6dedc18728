namespace Grimhold.Economy;

/// <summary>Stand-in for the catalogue of how rewards look. It is empty.</summary>
public sealed class RewardableContainer
{
    internal Dictionary<RewardIdentifier, Sprite> SharedSprites { get; } = [];

    public Sprite? GetSharedSprite(RewardIdentifier identifier) => SharedSprites.GetValueOrDefault(identifier);
}
