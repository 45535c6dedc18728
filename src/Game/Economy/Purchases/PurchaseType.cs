namespace Grimhold.Economy;

/// <summary>The ways of paying for something.</summary>
public enum PurchaseType
{
    None = 0,
    Currency = 1,
    Shard = 2,
    IAP = 3,
    Loot = 4,
    Free = 5,
    RewardedVideo = 6,
}
