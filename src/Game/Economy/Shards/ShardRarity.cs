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
