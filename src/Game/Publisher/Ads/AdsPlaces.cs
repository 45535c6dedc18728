/*
 * Exposes some of the AdsPlacementType names as compile-time string constants. Because nameof ties
 * each to its enum member, removing a member stops the build, while renaming one through
 * refactoring changes the string reported.
 */
namespace Grimhold.Publisher;

/// <summary>The places of the older features' videos, as the strings that they report.</summary>
public static class AdsPlaces
{
    /// <summary>
    /// The text takes the enum's spelling, not the constant's: this one is "ReviveDM" with a
    /// capital R.
    /// </summary>
    public const string reviveDM = nameof(AdsPlacementType.ReviveDM);
    public const string x2GemsDM = nameof(AdsPlacementType.X2GemsDM);
    public const string takeFullHelper = nameof(AdsPlacementType.TakeFullHelper);
    public const string takeFullChest = nameof(AdsPlacementType.TakeFullChest);
    public const string resetMissionDM = nameof(AdsPlacementType.ResetMissionDM);
    public const string shopFreeGems = nameof(AdsPlacementType.ShopFreeGems);
    public const string deathMenuLootSave = nameof(AdsPlacementType.DeathMenuLootSave);
    public const string resetMissionProtector = nameof(AdsPlacementType.ResetMissionProtector);
    public const string reviveMissionProtector = nameof(AdsPlacementType.ReviveMissionProtector);
    public const string bossAttackResetMission = nameof(AdsPlacementType.BossAttackResetMission);
    public const string x2RewardProtector = nameof(AdsPlacementType.X2RewardProtector);
}
