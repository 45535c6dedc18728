/*
 * Names the spots where an ad is offered, for the ad signals and the strings in AdsPlaces.
 */
namespace Grimhold.Publisher;

/// <summary>Where an ad is offered. The SDK is told the name.</summary>
public enum AdsPlacementType
{
    /// <summary>
    /// Numbers run from 0 in order, so a member inserted midway shifts those after it.
    /// </summary>
    None,
    ShopShardLootbox,
    OutOfLivesScreenExtraLife,
    PowerUpDrinks,
    ReviveDM,
    X2GemsDM,
    TakeFullHelper,
    TakeFullChest,
    ResetMissionDM,
    ShopFreeGems,
    DeathMenuLootSave,
    ResetMissionProtector,
    ReviveMissionProtector,
    BossAttackResetMission,
    X2RewardProtector,
    LootPallet,
    CoffeeMenuAutoOpen,
    ReviveLoot,
    HelperExtension,
    CoffeeMenuAfterBaseAttack,
    ReviveWithPerks,
    RogueliteDoubleBuff,
    LuckyWheel,
    SkipBaseUpgradeTime,
    BaseAttackMultiply,
}
