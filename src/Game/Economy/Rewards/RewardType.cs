namespace Grimhold.Economy;

/// <summary>The kinds of thing that the game hands out. Data holds the numbers: never change them.</summary>
public enum RewardType : byte
{
    None,
    Currency,
    NoAds,
    Random,
    Shard,
    LootBox,
    Loot,
    DynamicLoot,
    Skin,
    PlayerLife,
    PowerUpDrink,
    Hat,
    Weapon,
    RogueliteBuff,
}

/// <summary>Names one thing that can be rewarded, whatever the amount.</summary>
public readonly record struct RewardIdentifier(RewardType RewardType, string? StringIdentifier)
{
    public static RewardIdentifier Of(LootType loot) => new(RewardType.Loot, loot.ToString());

    public static RewardIdentifier Of(CurrencyType currency) => new(RewardType.Currency, currency.ToString());
}
