/*
 * Turns the announcement's settings into finished strings and sprites, which the popup only has to
 * assign. Both captions are available at once and depend on the prestige flag alone. The weapon
 * and hat figures come from scene controllers, so their methods first wait for the controller to
 * exist and stop waiting through the caller's token.
 */
namespace Grimhold.Meta;

/// <summary>The texts and pictures of the announcement of the last world.</summary>
public sealed class Level11AnnouncementPresenter(
    bool isAbovePrestigeOne, WeaponType winterWeaponType, IReadOnlyList<Level11ItemData> hats,
    RewardableContainer rewardables, double liningPercent)
{
    public string GetDescriptionText() => LocaHelper.GetText(
        isAbovePrestigeOne ? "level_11_promotion_description_1" : "level_11_promotion_description_2");

    public string GetButtonText() =>
        LocaHelper.GetText(isAbovePrestigeOne ? "level_11_promotion_button" : "general_got_it");

    public async Task<string> GetWeaponDpsText(CancellationToken token)
    {
        await Wait.Until(() => WeaponsController.instance is not null, token);
        // Only the first level's DPS is shown. A weapon without levels is treated like an unknown
        // one: a warning and an empty text.
        if (WeaponsController.instance.GetWeaponDataByType(winterWeaponType) is { weaponLevelDatas: [var first, ..] })
            return StringFormats.FormatBigInt(first.GetDPS()) + TimeUnits.PerSecond;

        Log.Warning($"Weapon data not found for type: {winterWeaponType}");
        return "";
    }

    public async Task<List<Level11DisplayData>> GetHatsDisplayData(CancellationToken token)
    {
        await Wait.Until(() => HatsController.instance is not null, token);
        // OfType drops the nulls of hats without data, so the result can be shorter than the list.
        return [.. hats.Select(item => GetHatData(item.hatId)).OfType<Level11DisplayData>()];
    }

    public Level11DisplayData? GetHatData(int hatId)
    {
        if (HatsController.instance?.GetDataByID(hatId) is not { } hat)
        {
            Log.Warning($"Hat data not found for ID: {hatId}");
            return null;
        }

        var look = rewardables.GetByIdentifier(new RewardIdentifier(RewardType.Hat, hatId.ToString()));
        // The lining percentage replaces the hat's own bonus while upgrades are in use.
        var health = HeroStats.UsesUpgrades ? liningPercent.Percent() : $"{hat.GetPlusHpValue()}";
        return new(hatId, LocaHelper.GetText("classic_hat_health", health), look?.RewardsSprites.ShopSprite);
    }

    public sealed record Level11DisplayData(int HatId, string HpText, Sprite? HatIconSprite);
}
