/*
 * Grants the weapon first and the hats second, each through its scene controller. A missing
 * controller skips only its own half, so one reward can be given without the other.
 */
namespace Grimhold.Meta;

/// <summary>Equips a player who is taken to the last world: a weapon, and the first ordinary hats.</summary>
public sealed class Level11RewardHandler(
    WeaponType rewardWeaponType, int rewardWeaponLevel, IEnumerable<int> excludedHatIds)
{
    public const int MaxHatsToUnlock = 10;

    private readonly HashSet<int> _excludedHatIds = [.. excludedHatIds];

    public void GrantRewards()
    {
        GiveWeaponReward();
        GiveHatsReward();
    }

    public void GiveWeaponReward()
    {
        if (WeaponsController.instance is not { } weapons)
        {
            Log.Error("WeaponsController instance is null. Can not grant weapon reward.");
            return;
        }

        var level = DataManager.Instance.Get<CoreWeaponProgressData>().GetWeaponLevel(rewardWeaponType);
        var levelCount = weapons.GetWeaponDataByType(rewardWeaponType)?.weaponLevelDatas.Length ?? 0;
        // An unknown weapon has no levels, so the target becomes 0 and nothing is granted. The
        // check below also keeps a better weapon from being lowered.
        var target = Math.Min(rewardWeaponLevel, levelCount);
        if (level >= target) return;

        if (level > 0) weapons.OnWeaponUpgraded(rewardWeaponType, target);
        else weapons.OnWeaponPurchased(rewardWeaponType, target);
    }

    /// <summary>Hats that are owned already count towards the limit.</summary>
    public void GiveHatsReward()
    {
        if (HatsController.instance is not { } hats) return;

        var gifts = hats.skinDatas.Where(hat => !hat.isPremium && !_excludedHatIds.Contains(hat.skinID));
        // The limit applies before the ownership check: if 4 of the first 10 are open, 6 are
        // given. ToList completes the selection before any hat is opened.
        foreach (var hat in gifts.Take(MaxHatsToUnlock).ToList())
        {
            if (!hat.isOpen) hats.EnableRewardHat(hat.skinID);
        }

        DataManager.Instance.SaveNextFrame();
    }
}
