namespace Grimhold.Progression;

/// <summary>How rare a piece of gear is.</summary>
public enum Rarity
{
    Common = 0,
    Magic = 1,
    Rare = 2,
    Epic = 3,
    Legendary = 4,
    Ultimate = 5,
}

/// <summary>What a list of gear is sorted by.</summary>
public enum SortType
{
    Rarity = 0,
    Type = 1,
    Level = 2,
}
