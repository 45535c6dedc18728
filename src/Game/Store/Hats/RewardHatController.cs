/*
 * Unlocks and equips a reward hat through the scene's controller; without one it only marks the
 * save, which LoadOpenSkins reads later.
 */
namespace Grimhold.Store;

/// <summary>Gives the hats that come as rewards.</summary>
public static class RewardHatController
{
    public static void EnableRewardHat(int rewardHatId, AnalyticsPlacement placement)
    {
        if (HatsController.instance is { } hats) hats.EnableRewardHat(rewardHatId);
        else HatsController.HatProgressData.SetUnlocked(rewardHatId);

        ZKAnalytics.SendRewardHatClaimed(rewardHatId, placement);
    }
}
