namespace Grimhold.Economy;

/// <summary>How rare the shards of a base unit are.</summary>
public enum ShardRarity
{
    Common,
    Uncommon,
    Rare,
    Epic,
    Legendary,
}

public static class ShardRarityHelper
{
    /// <summary>From the commonest to the rarest.</summary>
    public static readonly IReadOnlyList<ShardRarity> Order = Enum.GetValues<ShardRarity>();
}
